namespace Velduran;

/// <summary>
/// The tables in memory. It knows nothing of the database: whoever owns both changes them in one step, holding
/// <see cref="DBService.Gate"/>.
/// </summary>
sealed class MemoryCache
{
    readonly Dictionary<Type, object> cacheTableDict = [];

    /// <summary>The table of a record class, empty when it is first asked for.</summary>
    public CacheTable<T> GetCacheTable<T>() where T : class, CachableObject
    {
        if (!cacheTableDict.TryGetValue(typeof(T), out object? table))
            cacheTableDict[typeof(T)] = table = new CacheTable<T>();
        return (CacheTable<T>)table;
    }

    /// <summary>Whether the rows have yet to be read from the database.</summary>
    public bool NeedReloadCache<T>() where T : class, CachableObject =>
        !cacheTableDict.TryGetValue(typeof(T), out object? table) || ((CacheTable<T>)table).NeedReload();

    public void ClearCache() => cacheTableDict.Clear();

    public void Fill<T>(IEnumerable<T> storedRows) where T : class, CachableObject => GetCacheTable<T>().Fill(storedRows);
    public void SaveItem<T>(T? item) where T : class, CachableObject => GetCacheTable<T>().SaveItem(item);
    public void AddItems<T>(IEnumerable<T>? listItems) where T : class, CachableObject => GetCacheTable<T>().AddItems(listItems);
    public void ReplaceItems<T>(IEnumerable<T>? items) where T : class, CachableObject => GetCacheTable<T>().ReplaceItems(items);
    public void SaveConfigs<T>(IEnumerable<T>? items) where T : class, CachableObject => GetCacheTable<T>().SaveConfigs(items);
    public T? GetItem<T>(string id) where T : class, CachableObject => GetCacheTable<T>().GetItem(id);
    public List<T>? GetListItems<T>() where T : class, CachableObject => GetCacheTable<T>().GetListItems();
    public void DeleteId<T>(string id) where T : class, CachableObject => GetCacheTable<T>().DeleteId(id);
    public void DeleteIds<T>(IEnumerable<string>? ids) where T : class, CachableObject => GetCacheTable<T>().DeleteIds(ids);
}
