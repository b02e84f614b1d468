namespace Velduran;

/// <summary>
/// The rows of one table in memory, in the order in which their keys came. Rows are shared, never copied: a change made
/// by one reader is seen by all.
/// </summary>
sealed class CacheTable<T> where T : class, CachableObject
{
    readonly OrderedDictionary<string, T> data = [];
    readonly Dictionary<object, object> derived = [];
    bool isComplete;

    /// <summary>False once all rows are here, even when there are none.</summary>
    public bool NeedReload() => !isComplete;

    /// <summary>Takes the rows of the database. A row that is already here is newer and stays.</summary>
    public void Fill(IEnumerable<T> storedRows)
    {
        T[] newer = [.. data.Values];
        ReplaceItems(storedRows);
        foreach (T row in newer) SaveItem(row);
    }

    /// <summary>A row without a key is not kept.</summary>
    public void SaveItem(T? item)
    {
        if (item?.getId() is not { Length: > 0 } key) return;
        data[key] = item;
        derived.Clear();
    }

    public void AddItems(IEnumerable<T>? listItems)
    {
        foreach (T item in listItems ?? []) SaveItem(item);
    }

    /// <summary>These are all rows from now on.</summary>
    public void ReplaceItems(IEnumerable<T>? listItems)
    {
        ClearItems();
        AddItems(listItems);
        isComplete = true;
    }

    /// <summary>As <see cref="ReplaceItems"/>, but no list changes nothing.</summary>
    public void SaveConfigs(IEnumerable<T>? listItems)
    {
        if (listItems != null) ReplaceItems(listItems);
    }

    public T? GetItem(string? id) => id == null ? null : data.GetValueOrDefault(id);

    /// <summary>A new list of all rows; none when there are no rows.</summary>
    public List<T>? GetListItems() => data.Count == 0 ? null : [.. data.Values];

    /// <summary>Something worked out from all rows, such as an index; made anew once a row was written.</summary>
    public TResult Derive<TResult>(object name, Func<IEnumerable<T>, TResult> make) where TResult : class
    {
        if (!derived.TryGetValue(name, out object? known)) derived[name] = known = make(data.Values);
        return (TResult)known;
    }

    public void DeleteId(string? itemId)
    {
        if (itemId == null) return;
        data.Remove(itemId);
        derived.Clear();
    }

    public void DeleteIds(IEnumerable<string>? ids)
    {
        foreach (string id in ids ?? []) DeleteId(id);
    }

    /// <summary>Forgets the rows; the database still has them.</summary>
    public void ClearItems()
    {
        data.Clear();
        derived.Clear();
        isComplete = false;
    }
}
