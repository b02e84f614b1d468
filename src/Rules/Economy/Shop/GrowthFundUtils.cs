/*
 * Decides which growth fund rewards the player can take and keeps what was bought and claimed in
 * the player's own data. CanClaim joins the tests for level, content, purchase and earlier claim,
 * and the wider questions are built on it. SetPurchaseGF and SetClaim only write the marks that
 * these tests read; paying out is left to the caller.
 */
namespace Velduran;

enum GrowthFundType { Free, Fund1, Fund2 }

/// <summary>The growth fund: steps that the player's level reaches, each with a reward on the free track and on two bought ones.</summary>
static class GrowthFundUtils
{
    public static readonly GrowthFundType[] Tracks = Enum.GetValues<GrowthFundType>();

    static DBUserProperty? Player => DBHelper.GetGameData()?.data;

    public static List<ItemRewardDataConfig> RewardsOf(DBGrowthFund step, GrowthFundType track) => track switch
    {
        GrowthFundType.Fund1 => step.reward_fund1,
        GrowthFundType.Fund2 => step.reward_fund2,
        _ => step.reward_free,
    } ?? [];

    /// <summary>
    /// The number is the enum's value, so Fund2 gives "growth_fund_iap_2"; reordering
    /// GrowthFundType would change the store ids.
    /// </summary>
    public static string GetGrowthFundIapId(GrowthFundType track) => track == GrowthFundType.Free ? "" : $"growth_fund_iap_{(int)track}";

    /// <summary>What the store sells to open a track. Without a row in the shop its price is the configuration's.</summary>
    public static DBShopItem ArticleOf(GrowthFundType track)
    {
        string id = GetGrowthFundIapId(track);
        return DBHelper.GetShopItemByNameCode(id) ?? new()
        {
            name_code = id, data = new() { price_unit = "usd", iap_id = id, price = DBHelper.GetConfigFloat(id + "_price", track == GrowthFundType.Fund2 ? 19.99f : 4.99f) },
        };
    }

    public static bool IsPurchasedGF(GrowthFundType track) => track == GrowthFundType.Free || Player?.growth_fund_purchase.GetValueOrDefault(track.ToString()) == true;

    /// <summary>For good: a track is never taken away.</summary>
    public static void SetPurchaseGF(GrowthFundType track)
    {
        // The free track counts as bought and so is never stored.
        if (!IsPurchasedGF(track)) Player?.growth_fund_purchase[track.ToString()] = true;
    }

    /// <summary>
    /// Without game data the level is null, the comparison is false and no step is reached.
    /// </summary>
    public static bool OnEnableReward(DBGrowthFund step) => DBHelper.GetGameData()?.level >= step.level;

    public static bool CanClaim(DBGrowthFund step, GrowthFundType track) =>
        OnEnableReward(step) && RewardsOf(step, track).Count > 0 && IsPurchasedGF(track) && !IsClaim(step, track);

    public static bool CanClaimAny(DBGrowthFund step) => Tracks.Any(track => CanClaim(step, track));

    /// <summary>
    /// The search ends at the first step above the player's level, so the list has to be sorted by
    /// rising level: with steps 5, 20, 10 a player at level 10 would miss the last.
    /// </summary>
    public static bool CanGetGrowthFund() => DBHelper.GetListDBGrowthFund().TakeWhile(OnEnableReward).Any(CanClaimAny);

    public static bool ShouldShowGrowthNoti() => CanGetGrowthFund();

    /// <summary>
    /// A step without a record has had no claim on any track.
    /// </summary>
    public static bool IsClaim(DBGrowthFund step, GrowthFundType track) =>
        Player?.growth_fund_items.GetValueOrDefault(step.fundId) is { } claimed && track switch
        {
            GrowthFundType.Fund1 => claimed.fund1_claim,
            GrowthFundType.Fund2 => claimed.fund2_claim,
            _ => claimed.free_claim,
        };

    public static void SetClaim(DBGrowthFund step, GrowthFundType track)
    {
        if (Player is not { } player) return;
        // One record holds the claims of all three tracks, so it is created at the first claim and
        // reused afterwards.
        if (!player.growth_fund_items.TryGetValue(step.fundId, out GrowthFundItem? claimed))
            player.growth_fund_items[step.fundId] = claimed = new() { growthId = step.fundId };
        if (track == GrowthFundType.Fund1) claimed.fund1_claim = true;
        else if (track == GrowthFundType.Fund2) claimed.fund2_claim = true;
        else claimed.free_claim = true;
    }
}
