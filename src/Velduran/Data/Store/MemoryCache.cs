/*
 * Holds one CacheTable per row type, made on first request and made anew after ClearCache.
 */
using System.Collections.Concurrent;

namespace Velduran;

/// <summary>The tables that were read so far.</summary>
sealed class MemoryCache
{
    readonly ConcurrentDictionary<Type, object> tables = [];

    /// <summary>
    /// Racing threads may both run make, but all get the one table that was stored.
    /// </summary>
    public CacheTable<T> GetCacheTable<T>(Func<CacheTable<T>> make) where T : class, CachableObject =>
        (CacheTable<T>)tables.GetOrAdd(typeof(T), static (_, make) => make(), make);

    public void ClearCache() => tables.Clear();
}
