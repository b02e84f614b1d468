/*
 * Summons, enhances and equips in that order; the single | runs the later steps even when an
 * earlier one has succeeded. Owned reads the player's relics anew each time, so a relic just
 * summoned can be enhanced and worn in the same look.
 */
namespace Velduran.Balance;

/// <summary>Summons when it can, raises whatever costs less than a tenth of the next summon, and wears the most useful of each class.</summary>
sealed class RelicCare() : Habit(GameFeature.Relic, Turn.Spend)
{
    static readonly string[] favourites =
        ["bonded_mask", "amber_stone", "metamorphic_crystal", "summoning_book", "energy_statue", "crimson_necklace", "elder_dragon_scale"];

    static IEnumerable<RelicModel> Owned => Player.list_owned_relic.Keys.Select(RelicUtils.GetRelicModel).OfType<RelicModel>();

    public override bool Look(Visit visit) => Repeat(static () => RelicUtils.CanSummonRelic() && OfflineLogic.DoSummonRelic().success > 0)
        | Repeat(EnhanceCheapest)
        | TryEach(Owned.Where(static relic => favourites.Contains(relic.namecode) && !relic.IsWorn),
            static relic => OfflineLogic.DoEquipRelic(relic.Config.relic_class, relic.namecode));

    static bool EnhanceCheapest()
    {
        // A summon cost of 500 sets the limit at 50; a cost of 0 sets none.
        double most = RelicUtils.GetRelicSummonCost() is > 0 and var summon ? summon / 10 : double.MaxValue;
        // Testing the cheapest is enough: if it is over the limit, so are the rest.
        return Owned.Where(static relic => relic.CanEnhance).MinBy(PriceOf) is { } cheapest && PriceOf(cheapest) <= most
            && OfflineLogic.DoEnhanceRelic(cheapest.namecode).success > 0;
    }

    static double PriceOf(RelicModel relic) => OfflineLogic.CheckUpgradeRelic(relic.Config).material_require;
}
