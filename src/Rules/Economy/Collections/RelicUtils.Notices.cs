/*
 * Decides when relics deserve a notice: the feature is unlocked and the material pays for a summon
 * or an upgrade.
 */
namespace Velduran;

// Where the player's material is enough for something.
static partial class RelicUtils
{
    /// <summary>
    /// A price of 0 means that no relic is left to summon. Without a player the comparison with
    /// null is false.
    /// </summary>
    public static bool CanSummonRelic() => GetRelicSummonCost() is > 0 and var price && price <= Player?.relic_material;

    public static bool CanEnhanceAnyRelic() => Player?.list_owned_relic.Keys.Any(static namecode => GetRelicModel(namecode)?.CanEnhance == true) == true;

    public static bool ShouldShowNotiRelic() => Player?.IsUnlockedFeature(GameFeature.Relic) == true && (CanSummonRelic() || CanEnhanceAnyRelic());
}
