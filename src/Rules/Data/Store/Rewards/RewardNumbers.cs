/*
 * Reads and writes the number fields of a record by the name of a RewardType, so that bundles,
 * player records and display lists need no switch over the types. The fields are looked up once
 * for each T and then serve all calls. Amounts pass through as double and are converted back to
 * the field's own type in the private Set. RewardMaps does the matching sums and multiplications
 * for amounts kept in dictionaries.
 */
using System.Numerics;
using System.Reflection;

namespace Velduran;

/// <summary>The plain amounts of a record, which are named like their <see cref="RewardType"/>.</summary>
static class RewardNumbers<T>
{
    /// <summary>
    /// Only public fields of exactly these three types are found; properties, maps and nullable
    /// numbers are not.
    /// </summary>
    static readonly Dictionary<string, FieldInfo> fields = typeof(T).GetFields()
        .Where(static field => field.FieldType == typeof(int) || field.FieldType == typeof(long) || field.FieldType == typeof(double))
        .ToDictionary(field => field.Name);

    /// <summary>
    /// Ask this first when a type may be missing, because Get and Set throw KeyNotFoundException
    /// then.
    /// </summary>
    public static bool Has(RewardType type) => fields.ContainsKey(type.ToString());

    public static double Get(T record, RewardType type) => Value(record, fields[type.ToString()]);

    /// <summary>A whole number takes no part of one.</summary>
    public static void Set(T record, RewardType type, double value) => Set(record, fields[type.ToString()], value);

    /// <summary>
    /// Counts kinds, not amounts: 500 gold and 3 rubies make 2.
    /// </summary>
    public static int CountHeld(T record, params string[] except) =>
        fields.Values.Count(field => Value(record, field) > 0 && !except.Contains(field.Name));

    public static void Add(T record, T more, params string[] except)
    {
        // Only zero is passed over; a negative amount is added too.
        foreach (FieldInfo field in fields.Values)
            if (!except.Contains(field.Name) && Value(more, field) is not 0 and double added)
                Set(record, field, Value(record, field).Plus(added));
    }

    /// <summary>
    /// The cast to object keeps each arm's own type. Without it the arms would all become double,
    /// which SetValue refuses for an int field. Fractions are cut towards zero: 2.9 is stored as 2.
    /// </summary>
    static void Set(T record, FieldInfo field, double value) => field.SetValue(record, Type.GetTypeCode(field.FieldType) switch
    {
        TypeCode.Int32 => (object)(int)value,
        TypeCode.Int64 => (long)value,
        _ => value,
    });

    static double Value(T record, FieldInfo field) => Convert.ToDouble(field.GetValue(record));
}

/// <summary>Sums of what rewards hold by name code.</summary>
static class RewardMaps
{
    public static int CountHeld(this Dictionary<string, int> amounts) => amounts.Values.Count(amount => amount > 0);

    public static void AddDict<TKey, TNumber>(this Dictionary<TKey, TNumber> amounts, Dictionary<TKey, TNumber> more)
        where TKey : notnull where TNumber : struct, INumber<TNumber>
    {
        // A key that is not there yet starts from 0.
        foreach ((TKey key, TNumber amount) in more) amounts[key] = amounts.GetValueOrDefault(key).Plus(amount);
    }

    /// <summary>A shard that is already there keeps its type and rarity.</summary>
    public static void AddDict(this Dictionary<string, (string type, int count, int rarity)> shards,
        Dictionary<string, (string type, int count, int rarity)> more)
    {
        foreach ((string code, var added) in more)
            shards[code] = shards.TryGetValue(code, out var held) ? held with { count = held.count.Plus(added.count) } : added;
    }

    public static void MultipleDict<TKey, TNumber>(this Dictionary<TKey, TNumber> amounts, TNumber mul)
        where TKey : notnull where TNumber : struct, INumber<TNumber>
    {
        // Writes only to keys that exist, which a dictionary permits while it is being enumerated;
        // adding a key here would make the loop throw.
        foreach ((TKey key, TNumber amount) in amounts) amounts[key] = amount.Times(mul);
    }

    public static void MultipleDict(this Dictionary<string, (string type, int count, int rarity)> shards, int mul)
    {
        foreach ((string code, var shard) in shards) shards[code] = shard with { count = shard.count.Times(mul) };
    }
}
