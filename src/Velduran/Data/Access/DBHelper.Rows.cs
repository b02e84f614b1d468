using Newtonsoft.Json;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Rows of any table, from memory. The rows handed out are the ones that everybody has: whoever changes one of the
/// player's stores it with <see cref="AddNewItem{T}"/>; nobody changes the configuration.
/// </summary>
static partial class DBHelper
{
    static DBService Database => GameSession.Current.Get<DBService>();
    static MemoryCache Memory => GameSession.Current.Get<MemoryCache>();

    /// <summary>All rows in their order; the list is the caller's own.</summary>
    public static List<T> GetList<T>() where T : class, CachableObject, new() => Rows<T>().GetListItems();

    public static T? GetItemById<T>(string itemId) where T : class, CachableObject, new() => Rows<T>().GetItem(itemId);

    /// <summary>Adds the row, or stores it again. It reaches the disk together with the player's record.</summary>
    public static void AddNewItem<T>(T item) where T : class, CachableObject, new() => AddNewItems([item]);

    public static void AddNewItems<T>(List<T> items) where T : class, CachableObject, new()
    {
        if (items.Count == 0) return;
        Database.HoldBack();
        Database.AddNewItems(items);
        Rows<T>().AddItems(items);
    }

    /// <summary>The list becomes the whole table.</summary>
    public static void ReplaceItems<T>(List<T> items) where T : class, CachableObject, new()
    {
        Database.HoldBack();
        Database.ReplaceItems(items);
        Rows<T>().ReplaceItems(items);
    }

    /// <summary>A table of the configuration, as the server sent it; none changes nothing.</summary>
    public static void SaveConfigs<T>(List<T>? items) where T : class, CachableObject, new()
    {
        if (items != null) ReplaceItems(items);
    }

    /// <summary>Everything is read again when it is next asked for.</summary>
    public static void ClearCache() => Memory.ClearCache();

    static CacheTable<T> Rows<T>() where T : class, CachableObject, new() =>
        Memory.GetCacheTable(static () => new CacheTable<T>(Database.Gate, Read<T>));

    /// <summary>
    /// A table of the configuration that cannot be read is an empty one. The player's tables are never taken for empty:
    /// their last good copy takes their place.
    /// </summary>
    static List<T> Read<T>() where T : class, new()
    {
        try { return Database.GetList<T>(); }
        catch (Exception error) when (error is DatabaseException or JsonException)
        {
            Log.Error($"{typeof(T).Name} cannot be read", error);
            if (!PlayerTables.All.Contains(typeof(T))) return [];
            if (!Store.RestoreCopy()) throw;
            return Database.GetList<T>();
        }
    }
}
