/*
 * Puts the growth fund on the home screen: a button with a notice that opens the page, and sample
 * scenes of it. A sample first writes a level, purchases and claims into the player's records,
 * then opens the page by the same handler as the button. The records have to be ready by then,
 * because the page reads them as it opens.
 */
namespace Velduran;

/// <summary>The growth fund on the home screen.</summary>
static class FundHome
{
    public static readonly HomeFeature Button = new(HomePlace.GrowthFund)
    {
        Open = OnClickGrowthFund, Notice = static () => Badges.NoticeIf(GrowthFundUtils.ShouldShowGrowthNoti()),
    };

    public static readonly Sample Sample = Sample.OverHome("fund", static () => SamplePlayer.At(1, 3, 5, GameFeature.GrowthFund), new()
    {
        ["steps"] = static _ => Show(level: 17),
        ["planted"] = static _ => Show(level: 31, GrowthFundType.Fund1),
        ["grown"] = static _ => Show(level: 300, GrowthFundType.Fund1, GrowthFundType.Fund2),
    });

    static void OnClickGrowthFund()
    {
        QZGameLog.LogEvent(QZGameLogCode.growth_fund_click_home);
        PopupGrowthFund.ShowPopupGrowth();
    }

    /// <summary>Of a player who has claimed all but the two newest steps.</summary>
    static void Show(int level, params GrowthFundType[] bought)
    {
        DBHelper.GetGameData()!.level = level;
        Array.ForEach(bought, GrowthFundUtils.SetPurchaseGF);
        // TakeWhile ends at the first step out of reach. With 10 steps reached the first 8 are
        // claimed and 2 stay open; with two or fewer none is claimed.
        foreach (DBGrowthFund step in DBHelper.GetListDBGrowthFund().TakeWhile(GrowthFundUtils.OnEnableReward).SkipLast(2))
            foreach (GrowthFundType track in bought.Append(GrowthFundType.Free)) GrowthFundUtils.SetClaim(step, track);
        OnClickGrowthFund();
    }
}
