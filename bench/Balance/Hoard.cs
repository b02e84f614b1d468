namespace Velduran.Balance;

/// <summary>What a player has gathered by the end of a day, and how much of it is of use.</summary>
/// <param name="Keys">Unused ones, in the order of the dungeons.</param>
/// <param name="Studies">How many of the dearest study that is open the souls in hand would pay.</param>
/// <param name="GoldFrom">Earned so far, by source.</param>
/// <param name="Worn">How rare the worn weapon, armour, and best skill and pet are, and the rarest that is owned of each kind.</param>
sealed record Hoard(int[] Keys, double Souls, double Studies, IReadOnlyDictionary<string, double> GoldFrom, (int Worn, int Owned)[] Rarities)
{
    public static readonly int[] DaysToLookAt = [3, 7, 14, 30];

    /// <summary>Of weapon and armour: a rare find that nobody wears is no feast.</summary>
    public int GradesLeftAtHome => Rarities.Take(2).Max(static kind => kind.Owned - kind.Worn);

    /// <summary>Of all gold so far.</summary>
    public double PartBesidePatrol => 1 - GoldFrom.Where(static source => source.Key.EndsWith("patrol", StringComparison.Ordinal)).Sum(static source => source.Value) / GoldFrom.Values.Sum();

    static readonly ItemCollection[] kinds = [ItemCollection.Weapons, ItemCollection.Armor, ItemCollection.Skills, ItemCollection.Pets];

    public static Hoard Count(Ledger ledger)
    {
        double souls = DBHelper.GetGameData()!.data!.research_material;
        return new([.. DungeonKind.All.Select(static kind => kind.Keys)], souls,
            CastleResearchUtils.OpenLevels.Select(static level => (double)level.cost).DefaultIfEmpty().Max() is > 0 and var dearest ? souls / dearest : 0,
            ledger.Of("gold").Where(static entry => entry.Sum > 0).ToDictionary(static entry => entry.Place, static entry => entry.Sum),
            [.. kinds.Select(RarityOf)]);
    }

    static (int Worn, int Owned) RarityOf(ItemCollection items)
    {
        CollectionModel[] owned = [.. items.LoadOwned()];
        return (owned.Where(item => items.Worn.Values.Contains(item.namecode)).Select(static item => (int)item.m_Rarity).DefaultIfEmpty(-1).Max(),
            owned.Select(static item => (int)item.m_Rarity).DefaultIfEmpty(-1).Max());
    }
}
