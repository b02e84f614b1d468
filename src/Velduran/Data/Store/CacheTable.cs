namespace Velduran;

/// <summary>All rows of one table, read when first asked for. They are never copied: who changes one changes it for all.</summary>
sealed class CacheTable<T>(Lock gate, Func<List<T>> read) where T : class, CachableObject
{
    OrderedDictionary<string, T>? rows;

    OrderedDictionary<string, T> Rows
    {
        get
        {
            if (rows == null)
            {
                List<T> stored = read();
                rows = new(stored.Count);
                Keep(stored);
            }
            return rows;
        }
    }

    public T? GetItem(string id)
    {
        lock (gate) return Rows.GetValueOrDefault(id);
    }

    public List<T> GetListItems()
    {
        lock (gate) return [.. Rows.Values];
    }

    /// <summary>A row of a known key takes the place of the old one; a row without a key is not kept.</summary>
    public void AddItems(List<T> items)
    {
        lock (gate)
        {
            _ = Rows;
            Keep(items);
        }
    }

    public void ReplaceItems(List<T> items)
    {
        lock (gate)
        {
            rows = new(items.Count);
            Keep(items);
        }
    }

    void Keep(List<T> items)
    {
        foreach (T item in items)
            if (item.getId() is { Length: > 0 } key) rows![key] = item;
    }
}
