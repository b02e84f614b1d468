namespace Velduran;

/// <summary>One relic of each class can be worn. They are found in this order, and later ones are worth more.</summary>
enum RelicClass { Mask, Fossil, Treasure, Book, Statue, Necklace, Core }

/// <summary>A relic at one of its levels.</summary>
sealed record RelicModel(DBRelic Config, int level)
{
    public string namecode => Config.namecode;

    public RelicClass relic_class => (RelicClass)Config.relic_class;

    /// <summary>The share by which owning it raises attack and health.</summary>
    public double ATK => RelicUtils.EffectOf(namecode, level);

    public bool IsOwned => Player?.list_owned_relic.ContainsKey(namecode) == true;

    public bool IsWorn => Player?.IsEquippedRelic(namecode, Config.relic_class) == true;

    public bool CanEnhance => IsOwned && OfflineLogic.CheckUpgradeRelic(Config).can_upgrade;

    public string Name => "Relic/" + namecode;

    public string Picture => $"Images/UI/Relic/RelicIcon/{relic_class}/relic_{namecode}";

    static DBUserProperty? Player => DBHelper.GetGameData()?.data;
}
