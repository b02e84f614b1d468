namespace Velduran;

/// <summary>The rows of a table by the value of one of their columns, found without searching.</summary>
sealed class RowsBy<T, TKey>(Func<T, TKey> column, IEqualityComparer<TKey>? comparer = null)
    where T : class, CachableObject, new() where TKey : notnull
{
    public T? First(TKey key) => All(key) is [var first, ..] ? first : null;

    public IReadOnlyList<T> All(TKey key) => Index.GetValueOrDefault(key, []);

    Dictionary<TKey, List<T>> Index => DBHelper.Derive<T, Dictionary<TKey, List<T>>>(this,
        rows => rows.GroupBy(column, comparer).ToDictionary(same => same.Key, same => same.ToList(), comparer));
}
