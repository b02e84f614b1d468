/*
 * Collects display entries in the order in which its methods are called. Nearly all of them end in
 * Thing, which appends an entry and returns it so that the caller can fill in level, rarity or
 * subValue. Amount also notes its type, and OtherCurrencies relies on those notes to add only what
 * is left. Named comes last, as it writes the display names into the entries gathered so far.
 */
using System.Runtime.InteropServices;

namespace Velduran;

/// <summary>Builds the entries that reward popups show; whatever is not there leaves no entry.</summary>
sealed class RewardList
{
    readonly List<ItemRewardData> entries = [];
    readonly HashSet<RewardType> named = [];

    /// <summary>The entries, each with its name in the player's language.</summary>
    public List<ItemRewardData> Named()
    {
        foreach (ItemRewardData entry in entries) entry.display_name = entry.GetRewardName();
        // This is the builder's own list, not a copy; an entry added later would appear in it
        // without a display name.
        return entries;
    }

    public void Amounts<T>(T record, params ReadOnlySpan<RewardType> types)
    {
        foreach (RewardType type in types) Amount(type, RewardNumbers<T>.Get(record, type));
    }

    /// <summary>Whatever was not named before, so that a new currency is seen without being listed anywhere.</summary>
    public void OtherCurrencies<T>(T record, params RewardType[] except)
    {
        // Has keeps out currencies for which the record has no number, where Get would throw. The
        // spread copies the named types before the loop starts, so Amount can add to the set
        // meanwhile.
        foreach (RewardType type in Currency.All.Select(static currency => currency.Type).Where(RewardNumbers<T>.Has).Except([.. named, .. except]))
            Amount(type, RewardNumbers<T>.Get(record, type));
    }

    public void Amount(RewardType type, double count)
    {
        // Noted even when the count is 0, so the type counts as dealt with.
        named.Add(type);
        if (count > 0) Thing(type, type.ToString(), count, type.ToString());
    }

    public void Things(RewardType type, Dictionary<string, int> amounts, string namePrefix = "", bool random = false)
    {
        foreach ((string code, int amount) in amounts)
        {
            if (amount < 1) continue;
            // Only the display code takes the prefix: with "m_", the code "iron" shows as "m_iron"
            // and stays "iron" in e_name_code.
            ItemRewardData entry = Thing(type, code, amount, namePrefix + code);
            (entry.subValue, entry.random_item) = (code, random);
        }
    }

    public ItemRewardData Thing(RewardType type, string code, double count, string displayCode)
    {
        var entry = new ItemRewardData { type = type, e_name_code = code, count = count, display_name_code = displayCode };
        entries.Add(entry);
        return entry;
    }

    public void Shards(Dictionary<string, (string type, int count, int rarity)> shards)
    {
        foreach ((string code, var shard) in shards)
            if (shard.count >= 1) Shard(code, shard, shard.count);
    }

    /// <summary>One entry for every single shard, shuffled.</summary>
    public void SingleShards(Dictionary<string, (string type, int count, int rarity)> shards)
    {
        // Entries made before this call keep their places; only those from this index on are
        // shuffled.
        int first = entries.Count;
        foreach ((string code, var shard) in shards)
            for (int i = 0; i < shard.count; i++) Shard(code, shard, 1);
        Dice.Shuffle(CollectionsMarshal.AsSpan(entries)[first..]);
    }

    /// <summary>Every named item is an entry; those still to be drawn are counted together by rarity.</summary>
    public void Items(RewardType type, IEnumerable<(string code, int level, ItemRarity rarity)> items)
    {
        var unnamed = new Dictionary<ItemRarity, ItemRewardData>();
        foreach ((string code, int level, ItemRarity rarity) in items)
        {
            // The first unnamed item of a rarity sets the level and place of the shared entry:
            // levels 1 and 5 become one entry of level 1 with a count of 2.
            if (code == "" && unnamed.TryGetValue(rarity, out ItemRewardData? same))
            {
                same.count++;
                continue;
            }
            ItemRewardData entry = Thing(type, code, 1, code);
            (entry.level, entry.rarity) = (level, rarity);
            if (code == "") unnamed[rarity] = entry;
        }
    }

    void Shard(string code, (string type, int count, int rarity) shard, int count)
    {
        ItemRewardData entry = Thing(RewardType.shard, code, count, "shard_" + code);
        (entry.subValue, entry.rarity) = (shard.type, (ItemRarity)shard.rarity);
    }
}
