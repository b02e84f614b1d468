/*
 * Covers the life of a relic: summoning it, raising its level and wearing it. Summoning and
 * enhancing check first, then set the new level, and leave payment, tracking and saving to
 * KeepRelics. CheckUpgradeRelic changes nothing and is also what RelicModel asks, so the display
 * and the actual upgrade follow the same rule. Equipping costs nothing and therefore does not go
 * through KeepRelics.
 */
namespace Velduran;

/// <summary>Relics: every one exists once, class by class. They rise with a material of theirs.</summary>
static partial class OfflineLogic
{
    const string NoMoreRelics = "FULL";
    const int HighestRelicLevel = 100, RelicPromotionPrice = 10;

    /// <summary>Every relic is there, at its highest level.</summary>
    public static bool AreRelicsComplete => DBHelper.GetListDBRelic().TrueForAll(static relic => Player.list_owned_relic.GetValueOrDefault(relic.namecode) >= HighestRelicLevel);

    /// <summary>A class is completed before the next one begins; "FULL" when there is nothing left.</summary>
    public static string GetNextRelicSummon()
    {
        // With relics missing from classes 1, 1 and 2, the lowest class is 1 and the pick is made
        // between its two.
        var missing = DBHelper.GetListDBRelic().FindAll(relic => !Player.list_owned_relic.ContainsKey(relic.namecode));
        if (missing.Count == 0) return NoMoreRelics;
        int nextClass = missing.Min(static relic => relic.relic_class);
        return Dice.Pick(missing.FindAll(relic => relic.relic_class == nextClass)).namecode;
    }

    public static RelicSummonResponse DoSummonRelic()
    {
        string namecode = GetNextRelicSummon();
        if (namecode == NoMoreRelics) return Refuse<RelicSummonResponse>(ErrorCode.RELIC_ALL_OWNED);
        // Must be read before the relic is added, because the price follows from the number of
        // relics owned. The refusal below carries it too, so the caller can tell what was needed.
        double price = RelicUtils.GetRelicSummonCost();
        if (Player.relic_material < price) return new() { error_code = ErrorCode.RELIC_NOT_ENOUGH_MATERIAL, material_require = price };

        Player.SetRelicLevel(namecode, 1);
        int relic_class = DBHelper.GetDBRelicByNamecode(namecode)!.relic_class;
        // TryAdd fills the place of this class only when it is empty; a relic that is already worn
        // stays.
        if (Player.GetCurrentRelicLoadout() is { } loadout) loadout.equipped_relic.TryAdd(relic_class, namecode);
        KeepRelics(price, "summon_relic");
        return new() { success = 1, namecode = namecode, material_require = price };
    }

    public static RelicUpgradeStatus CheckUpgradeRelic(DBRelic relic)
    {
        int level = Player.GetRelicLevel(relic.namecode);
        // The price of leaving the current level: by the formula 5 * 1.11 ^ (level - 1), level 3
        // costs 6.16, rounded to 6.
        double price = RelicUtils.GetRelicEnhanceCost(relic.relic_class, level);
        // The highest level is checked first, so a relic at 100 reports promotion even when
        // material is short as well.
        int error_code = level >= HighestRelicLevel ? ErrorCode.RELIC_NEEDS_PROMOTION
            : Player.relic_material < price ? ErrorCode.RELIC_NOT_ENOUGH_MATERIAL
            : 0;
        return new()
        {
            relic_status = level >= HighestRelicLevel ? RelicStatus.Promotion : RelicStatus.LevelUp,
            error_code = error_code,
            material_require = price,
            promotion_material_require = RelicPromotionPrice,
        };
    }

    /// <summary>One level more.</summary>
    public static BaseResponse DoEnhanceRelic(string namecode)
    {
        if (!Player.list_owned_relic.TryGetValue(namecode, out int level) || DBHelper.GetDBRelicByNamecode(namecode) is not { } relic)
            return Refuse<BaseResponse>();
        RelicUpgradeStatus status = CheckUpgradeRelic(relic);
        if (!status.can_upgrade) return Refuse<BaseResponse>(status.error_code);
        Player.SetRelicLevel(namecode, level + 1);
        KeepRelics(status.material_require, "enhance_relic");
        return new() { success = 1 };
    }

    /// <summary>In the set of relics that is in use.</summary>
    public static BaseResponse DoEquipRelic(int relic_class, string namecode)
    {
        // Also refuses a relic that is not in the table, since a null class never equals the one
        // asked for.
        if (!Player.list_owned_relic.ContainsKey(namecode) || DBHelper.GetDBRelicByNamecode(namecode)?.relic_class != relic_class)
            return Refuse<BaseResponse>();
        Player.SetEquippedRelic(relic_class, namecode);
        RelicUtils.TellChange();
        return Done<BaseResponse>();
    }

    /// <param name="amount">The material that the change of the relics has cost.</param>
    static void KeepRelics(double amount, string location)
    {
        // Tracked before the deduction, because it reports the material held until now. The
        // callers have set the relic's level already, so Keep saves level and payment together.
        TrackSpent("relic_material", location, Player.relic_material, amount);
        Player.relic_material -= amount;
        RelicUtils.TellChange();
        Keep();
    }
}

enum RelicStatus { Unlock, LevelUp, Promotion }

sealed class RelicUpgradeStatus : UpgradeCheck
{
    /// <summary>
    /// Follows from the level alone: a relic at level 40 is LevelUp even when the material is
    /// lacking, which error_code tells.
    /// </summary>
    public RelicStatus relic_status;
    public double material_require;
    public int promotion_material_require;
}
