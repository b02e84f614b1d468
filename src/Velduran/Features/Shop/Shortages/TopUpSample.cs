/*
 * Maps short names to functions that each open one way out of a shortage with fixed figures, and
 * wraps them in a Sample that Room lists.
 */
namespace Velduran;

/// <summary>What is offered to a player who is short of something.</summary>
static class TopUpSample
{
    public static readonly Sample Sample = Sample.OverHome("topup", static () => SamplePlayer.At(1, 3, 5), new()
    {
        ["gold"] = static _ => PopupBuyGold.getInstance().Show(125_000),
        ["ruby"] = static _ => PopupBuyRuby.getInstance().Show(1500),
        ["free rubies"] = static _ => PopupHomeAdsRuby.getInstance().Show(),
        ["material"] = static _ => HeroUtils.ShowWhereToGet(forPromotion: false),
        ["shards"] = static _ => PopupNotEnoughResource.getInstance().ShowShards(12, DBHelper.GetHeroByNameCode("Ninja")!, static () => { }),
        ["earn"] = static _ => PopupNotEnoughResource.getInstance().Show(5000, RewardType.gold),
    });

    /// <summary>
    /// Must stay below Sample, since static fields are set in textual order. Both names at the end
    /// are keys of its table and must change with them.
    /// </summary>
    public static readonly BackRoom Room = new(Wing.Shop, "More rubies and gold", Sample, "free rubies", "earn");
}
