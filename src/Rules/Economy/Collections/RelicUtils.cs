using System.Globalization;

namespace Velduran;

/// <summary>The rules of relics.</summary>
static class RelicUtils
{
    const int FirstLateLevel = 100;
    const int PetsForNecklace = 4;

    static readonly ConfigFormula
        effect = new("fn_relic_stat_0", "(0.44013 + 0.02216428 * (level - 1)) * 1.5 ^ relic_class", "level", "relic_class"),
        lateEffect = new("fn_relic_stat_2", "(180 * 1.022077105 ^ (level - 100)) * 1.07 ^ relic_class", "level", "relic_class");

    static readonly ConfigFormula[] enhanceCosts =
        [.. Enumerable.Range(0, 7).Select(relic_class => new ConfigFormula($"fn_relic_enhance_cost_{relic_class}", "5 * 1.11 ^ (level - 1)", "level"))];

    static DBUserProperty? Player => DBHelper.GetGameData()?.data;

    /// <summary>At the level that the player has brought it to, 1 before it is found; none for an unknown name.</summary>
    public static RelicModel? GetRelicModel(string namecode) => DBHelper.GetDBRelicByNamecode(namecode) is { } row ? GetRelicModel(row) : null;

    /// <summary>All of a class, found or not.</summary>
    public static List<RelicModel> GetRelicModels(RelicClass relic_class) => [.. DBHelper.getListDBRelicByClass((int)relic_class).Select(GetRelicModel)];

    /// <summary>What the relic does while it is worn, in words.</summary>
    public static string GetRelicDesc(RelicModel relic)
    {
        RelicSkillData skill = relic.Config.skill_data;
        object[] values = [.. skill.fn_value.Split('|').Select((_, index) => Write(ValueOf(skill, relic.level, index)))];
        return string.Format(LanguageUtils.GetLocalizeShort(relic.namecode + "_desc", LanguageCategory.Relic), values);

        string Write(double value) => skill.value_type switch
        {
            "percent" => Readable.Short(Math.Round(value * 100)),
            "flat" => $"{value:0}",
            _ => $"{value:0.00}",
        };
    }

    /// <summary>Every relic that the player has raises attack and health alike; some raise one stat more while they are worn.</summary>
    public static void ApplyRelicStat(HeroMainStatModel stats)
    {
        stats.atk_relic.value = stats.hp_relic.value = Player?.GetSumRelicOwnedEffect() ?? 0;
        foreach ((RelicNamecode relic, MainStatModel source) in stats.worn_relics) source.value = WornValue(relic);
    }

    /// <summary>A relic was found, raised or put on: the stats, the running battle and the screens follow at once.</summary>
    public static void TellChange()
    {
        GameSession.Current.Get<HeroMainStatModel>().UpdateRelicStat();
        NotificationCenter.PostNotification(null, GameEvent.EVENT_RELOAD_RELIC);
    }

    public static double EffectOf(string namecode, int level) =>
        DBHelper.GetDBRelicByNamecode(namecode) is { } relic ? (level < FirstLateLevel ? effect : lateEffect).Evaluate(level, relic.relic_class) : 0;

    public static bool CanSummonRelic() => GetRelicSummonCost() is > 0 and var price && price <= Player?.relic_material;

    public static bool CanEnhanceAnyRelic() => Player?.list_owned_relic.Keys.Any(static namecode => GetRelicModel(namecode)?.CanEnhance == true) == true;

    public static bool ShouldShowNotiRelic() => Player?.IsUnlockedFeature(GameFeature.Relic) == true && (CanSummonRelic() || CanEnhanceAnyRelic());

    /// <summary>The next relic costs more than the last one, whichever it turns out to be. 0 when the player has them all.</summary>
    public static double GetRelicSummonCost()
    {
        int owned = Player?.list_owned_relic.Count ?? 0;
        return AbbrevationUtils.StringToNumber(DBHelper.GetListDBRelic().ElementAtOrDefault(owned)?.unlock_cost.cost);
    }

    /// <summary>From a level to the next, in whole pieces.</summary>
    public static double GetRelicEnhanceCost(int relic_class, int level) => Math.Round(enhanceCosts[relic_class].Evaluate(level));

    /// <summary>What a player who lacks material is offered: so many times the prize of the last level won.</summary>
    public static DailyResourceData GetMaterialRequest()
    {
        double prize = DBHelper.GetFallenWarriorReward(Math.Max(DBHelper.GetDungeonBestLevel(GameMode.FallenWarrior) - 1, 1));
        return new()
        {
            resourceType = RewardType.relic_material, targetGameFeature = nameof(GameFeature.FallenWarrior),
            purchaseRewardCount = Math.Round(prize * GameConfigManager.NOT_ENOUGH_RESOURCE_RELIC_MATERIAL_MULTIPLIER),
            watchAdRewardCount = Math.Round(prize * GameConfigManager.NOT_ENOUGH_RESOURCE_RELIC_MATERIAL_AD_MULTIPLIER),
        };
    }

    /// <summary>The level of a relic that is worn; 0 for every other.</summary>
    public static int WornLevel(RelicNamecode relic)
    {
        DBUserProperty? player = Player;
        string namecode = relic.ToString();
        return player?.GetCurrentRelicLoadout()?.equipped_relic.ContainsValue(namecode) == true ? player.GetRelicLevel(namecode) : 0;
    }

    /// <summary>How much a relic does while it is worn; 0 for every other.</summary>
    /// <param name="index">Some do two things.</param>
    public static double WornValue(RelicNamecode relic, int index = 0)
    {
        int level = WornLevel(relic);
        return level > 0 && DBHelper.GetDBRelicByNamecode(relic.ToString())?.skill_data is { } skill ? ValueOf(skill, level, index) : 0;
    }

    /// <summary>What the necklace adds to the attack: enough rare pets at once wake it, also where they must stay behind.</summary>
    public static double CheckRelicAncientNecklace(IEnumerable<string> pets) =>
        pets.Count(static namecode => DBHelper.GetDBPetByNamecode(namecode)?.rarity > (int)ItemRarity.Legendary) >= PetsForNecklace
            ? WornValue(RelicNamecode.ancient_necklace) : 0;

    static RelicModel GetRelicModel(DBRelic row) => new(row, Player?.GetRelicLevel(row.namecode) ?? 1);

    static double ValueOf(RelicSkillData skill, int level, int index)
    {
        double value = MyUtils.ParseFunc(skill.fn_value.Split('|').ElementAtOrDefault(index) ?? "", "level").Evaluate(level);
        return double.TryParse(skill.max_value.Split('|').ElementAtOrDefault(index), CultureInfo.InvariantCulture, out double most) && most > 0
            ? Math.Min(value, most) : value;
    }
}
