namespace Velduran;

/// <summary>
/// Rows of any table, from memory. The rows handed out are the ones that everybody has: whoever changes one of the
/// player's stores it with <see cref="AddNewItem{T}"/>, and nobody changes the configuration.
/// </summary>
static partial class DBHelper
{
    /// <summary>All rows in their order; the list is the caller's own.</summary>
    public static List<T> GetList<T>() where T : class, CachableObject, new() => Rows<T>().GetListItems();

    public static T? GetItemById<T>(string itemId) where T : class, CachableObject, new() => Rows<T>().GetItem(itemId);

    public static void AddNewItem<T>(T item) where T : class, CachableObject, new() => AddNewItems([item]);

    public static void AddNewItems<T>(List<T> items) where T : class, CachableObject, new()
    {
        if (items.Count == 0) return;
        Rows<T>().AddItems(items);
        Store.Write(service => service.AddNewItems(items));
    }

    /// <summary>The list becomes the whole table.</summary>
    public static void ReplaceItems<T>(List<T> items) where T : class, CachableObject, new()
    {
        Store.Write(service => service.ReplaceItems(items));
        Rows<T>().ReplaceItems(items);
    }
}
