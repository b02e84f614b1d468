using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Rows of any table, from memory. The rows handed out are the ones that everybody has: whoever changes one of the
/// player's stores it with <see cref="AddNewItem{T}"/>; nobody changes the configuration.
/// </summary>
static partial class DBHelper
{
    static DBService Database => DBService.getInstance();
    static MemoryCache Memory => GameSession.Current.Get<MemoryCache>();

    /// <summary>All rows in their order; the list is the caller's own.</summary>
    public static List<T> GetList<T>() where T : class, CachableObject, new()
    {
        lock (Database.Gate) return Rows<T>().GetListItems() ?? [];
    }

    public static T? GetItemById<T>(string itemId) where T : class, CachableObject, new()
    {
        lock (Database.Gate) return Rows<T>().GetItem(itemId);
    }

    /// <summary>Something worked out from all rows of a table; see <see cref="CacheTable{T}.Derive"/>.</summary>
    public static TResult Derive<T, TResult>(object name, Func<IEnumerable<T>, TResult> make)
        where T : class, CachableObject, new() where TResult : class
    {
        lock (Database.Gate) return Rows<T>().Derive(name, make);
    }

    /// <summary>Adds the row, or stores it again. It reaches the disk together with the player's record.</summary>
    public static void AddNewItem<T>(T item) where T : class, CachableObject, new() => AddNewItems([item]);

    public static void AddNewItems<T>(IReadOnlyCollection<T> items) where T : class, CachableObject, new()
    {
        T[] added = [.. items];
        if (added.Length > 0) Change(database => database.AddNewItems(added), Rows<T>, rows => rows.AddItems(added));
    }

    public static Task AddNewItemAsync<T>(T item) where T : class, CachableObject, new() => AtOnce(() => AddNewItem(item));

    /// <summary>The list becomes the whole table.</summary>
    public static void ReplaceItems<T>(IReadOnlyCollection<T> items) where T : class, CachableObject, new()
    {
        T[] all = [.. items];
        Change(database => database.ReplaceItems(all), Memory.GetCacheTable<T>, rows => rows.ReplaceItems(all));
    }

    /// <summary>A table of the configuration, as the server sent it; none changes nothing.</summary>
    public static void SaveConfigs<T>(IReadOnlyCollection<T>? items) where T : class, CachableObject, new()
    {
        if (items != null) ReplaceItems(items);
    }

    /// <summary>Everything is read again when it is next asked for.</summary>
    public static void ClearCache()
    {
        lock (Database.Gate) Memory.ClearCache();
    }

    /// <summary>The record and all rows that were written since the last save reach the disk, or none of them.</summary>
    internal static void StoreWith(DBGameData? record)
    {
        lock (Database.Gate)
        {
            Memory.SaveItem(record);
            Database.StoreTogether(record);
        }
    }

    static void Delete<T>(List<string> uids, Action<DBService, string[]> delete) where T : class, CachableObject, new()
    {
        string[] gone = [.. uids];
        Change(database => delete(database, gone), Rows<T>, rows => rows.DeleteIds(gone));
    }

    /// <summary>Memory follows the database: what could not be written is not there either.</summary>
    static void Change<T>(Action<DBService> write, Func<CacheTable<T>> rows, Action<CacheTable<T>> keep) where T : class, CachableObject
    {
        lock (Database.Gate)
        {
            Database.WriteWithNextSave(write);
            keep(rows());
        }
    }

    static CacheTable<T> Rows<T>() where T : class, CachableObject, new()
    {
        if (Memory.NeedReloadCache<T>()) Memory.Fill(Read<T>());
        return Memory.GetCacheTable<T>();
    }

    /// <summary>
    /// A table of the configuration that cannot be read is the packaged one. The player's rows are never taken for missing:
    /// when they are damaged the last good copy of everything takes their place, and a trouble that may pass is thrown.
    /// </summary>
    static List<T> Read<T>() where T : class, new()
    {
        try { return Database.GetList<T>(); }
        catch (DatabaseException error)
        {
            Log.Error($"{typeof(T).Name} cannot be read", error);
            if (ConfigurationTables.Packaged.Contains(typeof(T))) return Database.ReturnToPackaged<T>();
            if (!error.FileIsDamaged || !Database.ReturnToGoodCopy()) throw;
            Memory.ClearCache();
            return Database.GetList<T>();
        }
    }
}
