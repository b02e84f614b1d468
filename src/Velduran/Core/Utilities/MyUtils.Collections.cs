/*
 * Merges key-value pairs into a dictionary, with or without overwriting, and shuffles lists in
 * place.
 */
using System.Runtime.InteropServices;

namespace Velduran;

static partial class MyUtils
{
    /// <summary>Existing values are replaced.</summary>
    public static void AddRange<TKey, TValue>(this IDictionary<TKey, TValue> dic, IEnumerable<KeyValuePair<TKey, TValue>> dicToAdd)
    {
        // If a key comes twice in the added pairs, the last value wins.
        foreach (var (key, value) in dicToAdd) dic[key] = value;
    }

    /// <summary>
    /// Existing values stay; of a key that comes twice, the first counts.
    /// </summary>
    public static void AddRangeNewOnly<TKey, TValue>(this IDictionary<TKey, TValue> dic, IEnumerable<KeyValuePair<TKey, TValue>> dicToAdd)
    {
        foreach (var (key, value) in dicToAdd) dic.TryAdd(key, value);
    }

    /// <summary>Shuffles in place.</summary>
    public static void MixRandom<T>(List<T> list) => Random.Shared.Shuffle(CollectionsMarshal.AsSpan(list));
}
