using static Velduran.ItemRarity;
using static Velduran.RewardType;

namespace Velduran;

/// <summary>
/// What is fixed about something of which the player holds an amount. Its type names it everywhere: in bundles, in the player's
/// record, texts, pictures and reports. Whether it comes in whole pieces is said by the numbers that are declared there.
/// </summary>
sealed record Currency(RewardType Type, Func<DBGameData, double> Read, Action<DBGameData, double> Write)
{
    /// <summary>In the order in which a bundle pays them.</summary>
    public static readonly Currency[] All =
    [
        new(gold, static record => record.gold, static (record, amount) => record.gold = amount) { Picture = "Images/UI/icon_gold", Rarity = Common },
        new(ruby, static record => record.ruby, static (record, amount) => record.ruby = amount) { Picture = "Images/UI/icon_ruby" },
        new(hero_material),
        new(hero_upgrade) { Rarity = Legendary },
        new(research_material),
        new(graveyard_shovel) { Rarity = UnCommon },
        new(graveyard_sword) { Rarity = UnCommon },
        new(graveyard_TNT) { Rarity = UnCommon },
        new(relic_material),
        new(trait_material),
        new(gloves_material),
        new(luminous),
        new(hero_stone) { Rarity = Common },
        In(challenge_token, static player => player.challenge_7days) with { Rarity = Epic },
        In(daily_quest_token, static player => player.daily_quest_record) with { Rarity = Epic },
        In(weekly_quest_token, static player => player.weekly_quest_record) with { Rarity = Epic },
        new(season_event_token, static _ => DBHelper.GetUserEventToken(), static (_, amount) => SeasonEventUtils.Enter().season_event_token = (int)amount) { Rarity = Epic },
        new(bp_token) { Picture = "Images/UI/BattlePass/ic_bp_token", Asset = "battle_pass_token" },
        new(mastery_point_common) { Picture = "Images/UI/mastertree_common_point" },
        new(mastery_point_promotion) { Picture = "Images/UI/mastertree_promotion_point" },
        new(arena_ticket),
        new(arena_token),
        new(arena_point),
        new(helmet_material),
        new(helmet_summon_material),
        new(skip_ads_token) { Picture = "Images/UI/icon_skip_ads_token" },
    ];

    static readonly Dictionary<RewardType, Currency> byType = All.ToDictionary(static currency => currency.Type);

    /// <summary>One that the player's record holds under its own name.</summary>
    Currency(RewardType type) : this(type,
        record => RewardNumbers<DBUserProperty>.Get(record.data!, type), (record, amount) => RewardNumbers<DBUserProperty>.Set(record.data!, type, amount))
    { }

    public string Name => "Currency/" + Type.ToString().ToLowerInvariant();

    public string Picture { get; init; } = $"Images/UI/{Type}";

    public ItemRarity Rarity { get; init; } = Rare;

    /// <summary>Its name in the reports.</summary>
    public string Asset { get; init; } = $"{Type}";

    /// <summary>None for what is no plain amount: heroes, shards, keys, boxes.</summary>
    public static Currency? Of(RewardType type) => byType.GetValueOrDefault(type);

    static Currency In<T>(RewardType type, Func<DBUserProperty, T> purse) => new(type,
        record => RewardNumbers<T>.Get(purse(record.data!), type), (record, amount) => RewardNumbers<T>.Set(purse(record.data!), type, amount));
}
