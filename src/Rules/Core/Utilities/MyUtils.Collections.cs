using System.Reflection;
using System.Runtime.InteropServices;

namespace Velduran;

static partial class MyUtils
{
    /// <summary>Existing values are replaced.</summary>
    public static void AddRange<TKey, TValue>(this IDictionary<TKey, TValue> dic, IEnumerable<KeyValuePair<TKey, TValue>> dicToAdd)
    {
        foreach (var (key, value) in dicToAdd) dic[key] = value;
    }

    public static void AddRangeNewOnly<TKey, TValue>(this IDictionary<TKey, TValue> dic, IEnumerable<KeyValuePair<TKey, TValue>> dicToAdd)
    {
        foreach (var (key, value) in dicToAdd) dic.TryAdd(key, value);
    }

    /// <summary>Copies every public field that both have under the same name and with a fitting type.</summary>
    public static T Map<T>(T target, object source) where T : class
    {
        foreach (FieldInfo field in target.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
            if (source.GetType().GetField(field.Name) is { } twin && field.FieldType.IsAssignableFrom(twin.FieldType))
                field.SetValue(target, twin.GetValue(source));
        return target;
    }

    /// <summary>Shuffles in place.</summary>
    public static void MixRandom<T>(List<T> list) => Dice.Shuffle(CollectionsMarshal.AsSpan(list));
}
