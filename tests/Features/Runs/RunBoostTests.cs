/*
 * Checks the two helps that reach beyond a single room: the boost offered between rooms and the
 * extra life after a death. Both tests start a trial with Begin, let WinUntil clear the rooms up
 * to the moment of interest, and compare hero values or coins before and after. Some values are
 * read through AfterKill, so they must already be saved at that point.
 */
namespace Velduran.Tests;

public sealed class RunBoostTests : RunScreenTest
{
    static PopupAdBoost Offer => PopupAdBoost.getInstance();

    static HeroModel Hero => Battle.hero.m_HeroDataCurrent;

    [Theory]
    [InlineData("adboost_atk", 1.3, 1, 0)]
    [InlineData("adboost_hp", 1, 1.3, 0)]
    [InlineData("adboost_crit", 1, 1, 0.1)]
    public void A_boost_between_two_rooms_acts_until_the_run_ends_also_after_a_kill(string boost, double attack, double health, double luck)
    {
        DBHelper.GetListGachaBox("AdBoostVisit")[0].chance = 10_000;
        // The wanted boost alone keeps a weight, so the spin has nothing else to land on.
        foreach (DBAdBoost row in DBHelper.GetListAdBoost()) row.weight = row.name_code == boost ? 100 : 0;
        (Record.level, Record.data!.skip_ads_token) = (3, 1);
        Begin(RunSample.Trial);
        // Attack and health are compared as ratios to the hero's own values, luck as a difference,
        // because that boost is added: 0.1 more, not 1.1 times. Rounding hides float noise.
        static (double, double, double) Stats() => (Math.Round(Hero.m_Dmg / Battle.hero.m_HeroData.m_Dmg, 3), Math.Round(Hero.m_MaxHP / Battle.hero.m_HeroData.m_MaxHP, 3),
            Math.Round(Hero.m_CritChance - Battle.hero.m_HeroData.m_CritChance, 3));
        WinUntil(() => PopupAdBoost.Existing is { IsShown: true });
        Run.m_ListPassivePerks.Clear(); // theirs would be counted, too
        TapWhenCalm(Offer, "btnSpin");
        DBHelper.SaveWhatIsDue();
        // The boost must already be in the save after the spin, before btnClaim is tapped.
        Assert.Equal(boost, AfterKill.See(session, () =>
        {
            Run.InitRoom(isTest: false);
            return Run.m_AdBoost?.name_code;
        }));
        Wait(4);
        TapWhenCalm(Offer, "btnClaim");
        Until(() => Battle.roomModel.m_RoomId == "1_8_7");
        Assert.Equal((attack, health, luck), Stats());
        PerkRun.Current!.Quit();
        Wait(0.5f);
        Assert.Equal((1.0, 1.0, 0.0), Stats());
    }

    [Fact]
    public void An_extra_life_brings_the_hero_back_into_the_same_room_once_a_trial()
    {
        Record.revive = 3;
        Begin(RunSample.Trial);
        WinUntil(() => Run.m_KilledMobTotal >= 2);
        float coins = Run.m_CoinCollected;
        Battle.hero.DoDie();
        // The life is taken at the death itself, 3 to 2, and the second attempt counts its coins
        // from 0.
        Assert.Equal((2, 0), (AfterKill.See(session, () => Record.revive), Run.m_CoinCollected));
        Until(() => Battle.hero.IS_ALIVE, seconds: 3);
        Assert.Equal(("1_8_6", true), (Battle.roomModel.m_RoomId, PerkRun.IsOn));
        DBHelper.PersitGameData();
        // The resumed run has used its life, so this death ends it, and the first attempt's coins
        // must have outlived the kill.
        Assert.Equal(coins, AfterKill.See(session, () =>
        {
            GoOnWithRun();
            Battle.hero.DoDie();
            return Run.m_CoinCollected;
        }));
        WinUntil(() => Run.m_KilledMobTotal >= 3);
        Battle.hero.DoDie();
        Until(() => IsSummaryShown);
        // Two lives are left but stay at 2, since a trial takes only one.
        Assert.Equal((2, coins), (Record.revive, Run.m_CoinCollected)); // the better of two attempts, not both
    }
}
