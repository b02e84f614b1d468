/*
 * Remembers which tracks of a growth fund step were claimed, in one GrowthFundItem per fundId.
 */
namespace Velduran;

/// <summary>The steps of the growth fund that were claimed, on each of its tracks.</summary>
static partial class GrowthFundUtils
{
    /// <summary>
    /// Without a player or an entry nothing is claimed. A track other than Fund1 and Fund2 reads
    /// the free flag, just as SetClaim writes it.
    /// </summary>
    public static bool IsClaim(DBGrowthFund step, GrowthFundType track) =>
        DBHelper.GetGameData()?.data?.growth_fund_items.GetValueOrDefault(step.fundId) is { } claimed && track switch
        {
            GrowthFundType.Fund1 => claimed.fund1_claim,
            GrowthFundType.Fund2 => claimed.fund2_claim,
            _ => claimed.free_claim,
        };

    public static void SetClaim(DBGrowthFund step, GrowthFundType track)
    {
        if (DBHelper.GetGameData()?.data is not { } player) return;
        // The entry comes into being with the first claim on a step; later claims on other tracks
        // share it.
        if (!player.growth_fund_items.TryGetValue(step.fundId, out GrowthFundItem? claimed))
            player.growth_fund_items[step.fundId] = claimed = new() { growthId = step.fundId };
        if (track == GrowthFundType.Fund1) claimed.fund1_claim = true;
        else if (track == GrowthFundType.Fund2) claimed.fund2_claim = true;
        else claimed.free_claim = true;
    }
}

enum GrowthFundType { Free, Fund1, Fund2 }
