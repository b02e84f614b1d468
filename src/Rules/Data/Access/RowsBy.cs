namespace Velduran;

/// <summary>The rows of a table by the value of one of their columns, found without searching.</summary>
sealed class RowsBy<T, TKey>(Func<T, TKey> column, IEqualityComparer<TKey>? comparer = null)
    where T : class, CachableObject, new() where TKey : notnull
{
    readonly Func<IEnumerable<T>, Dictionary<TKey, List<T>>> sort =
        rows => rows.Where(row => column(row) is not null).GroupBy(column, comparer).ToDictionary(same => same.Key, same => same.ToList(), comparer);

    /// <summary>A name that is null is nobody's.</summary>
    public T? First(TKey? key) => All(key) is [var first, ..] ? first : null;

    public IReadOnlyList<T> All(TKey? key) => key is not null && DBHelper.Derive(this, sort).TryGetValue(key, out List<T>? rows) ? rows : [];
}
