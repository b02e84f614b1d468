/*
 * Tests the blessings of the spirits: what each changes, how long it runs, how visits raise its
 * level, and when the popup invites the player. Claims go through OfflineLogic.ClaimFavour or the
 * popup's buttons, and effects are read back from the hero's stats. Two kinds of time matter: Pass
 * moves the calendar, and Wait then runs the game so that it can notice. Tests that check an
 * expiry on screen therefore need both, in that order.
 */
using Velduran.Engine;
using static Velduran.FavourType;

namespace Velduran.Tests;

public sealed class FavourTests : ScreenTest
{
    public FavourTests() => SamplePlayer.At(1, 3, 5);

    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    static HeroMainStatModel Hero => GameDataManager.getInstance().m_HeroMainStat;

    /// <summary>
    /// The three stats are read together, so a blessing that touches a stat other than its own
    /// fails the comparison.
    /// </summary>
    static (double Gold, double Attack, double Cooldown) Stats =>
        (Hero.GoldFactor, Hero.GetHeroMainStat(HeroMainStat.ATK), Hero.GetHeroMainStat(HeroMainStat.SkillCooldown));

    static bool IsOpen => PopupFavour.Existing is { IsShown: true };

    void Pass(double minutes) => session.Calendar.Skip(TimeSpan.FromMinutes(minutes));

    void GoHome()
    {
        HomeFeatures.Replace(FavourHome.Button);
        SceneConfig.LoadScene(new SceneHome());
        Wait(1);
    }

    [Theory]
    [InlineData(0, 1.5, 1, 0)]
    [InlineData(1, 1, 1.3, 0)]
    [InlineData(2, 1, 1, 0.1)]
    public void A_blessing_changes_its_stat_and_leaves_nothing_behind(int spirit, double gold, double attack, double cooldown)
    {
        var type = (FavourType)spirit;
        GoHome();
        var before = Stats;
        // The second claim is refused, because the blessing is still running.
        Assert.Equal((1, 0), (OfflineLogic.ClaimFavour(type).success, OfflineLogic.ClaimFavour(type).success));
        // Gold and attack are compared as ratios to their values before, the cooldown as it
        // stands, because it starts at 0. Rounding keeps floating-point noise out of the attack.
        Assert.Equal((gold, attack, cooldown), (Stats.Gold / before.Gold, Math.Round(Stats.Attack / before.Attack, 6), Stats.Cooldown));
        Pass(15);
        Wait(1.1f);
        Assert.Equal(before, Stats);
    }

    [Theory]
    [InlineData(5, 1, 10, "it runs on while the game is closed")]
    [InlineData(20, 1, 0, "and ends there")]
    [InlineData(-600, 1, 15, "a clock set back adds nothing")]
    [InlineData(20, 0, 15, "the configuration lets it rest")]
    public void The_time_survives_a_restart(double away, int runsWhileClosed, int minutesLeft, string why)
    {
        OfflineLogic.ClaimFavour(midas);
        session.Restart(() => Pass(away));
        // The setting is saved only after the restart, so the stats and the blessings have to be
        // brought up to date by hand below. Of 15 minutes, 5 away leave 10 and 20 leave none; with
        // the setting at 0 the same 20 cost nothing.
        DBHelper.SaveConfigs<DBGameConfig>([new() { id = 9000, name = "cf_favour_active_offline", value = $"{runsWhileClosed}" }]);
        Hero.LoadAllStat();
        FavourManager.UpdateFavourStatus();
        Assert.True(minutesLeft == Math.Round(DBHelper.GetFavourTimeRemain(midas).TotalMinutes), why);
        Assert.Equal(minutesLeft > 0 ? 1.5 : 1, Hero.GoldFactor);
    }

    [Theory]
    [InlineData(2, 1, 1, 2, 3)]
    [InlineData(3, 2, 1, 0, 5)]
    [InlineData(4, 2, 2, 1, 5)]
    [InlineData(30, 5, 4, 0, 0)]
    [InlineData(50, 5, 5, 0, 0)]
    [InlineData(51, 5, 5, 0, 0)]
    public void Visits_raise_the_level_for_the_next_ones(int visits, int level, int running, int made, int needed)
    {
        // Notes all visits but the last, which the claim then makes. A claim runs at the level
        // held before it: the third visit raises the level to 2 with 0 of 5 made, yet its own
        // blessing runs at 1, and the fourth is the first at 2. Level 5 is the last, so nothing
        // more is needed there.
        for (int visit = 1; visit < visits; visit++) Player.SetFavourAdsCount(kratos, visit);
        OfflineLogic.ClaimFavour(kratos);
        Assert.Equal((level, running, (made, needed)), (Player.GetFavourLevel(kratos), FavourUtils.RunningLevel(kratos), FavourUtils.Progress(kratos)));
    }

    [Fact]
    public void The_first_visit_is_free_and_later_ones_take_a_whole_video()
    {
        GoHome();
        Assert.True(Tap(SceneHome.instance!, "btnFavour"));
        Wait(0.5f);
        Node card = PopupFavour.getInstance().Find("kratos")!;
        Assert.True(Tap(card, "btnFirstClaim"));
        // Only the claimed blessing has its coloured icon, the two others stay grey.
        Assert.Equal(["icons/features/blessing_gold_grey", "icons/features/blessing_attack", "icons/features/blessing_skill_grey"], FavourHome.Button.Icons!());
        Pass(15);
        Wait(1.1f);

        Assert.True(Tap(card, "btnWatchAd"));
        Wait(2);
        // Leaving the video after two seconds counts no visit, and the blessing can still be
        // claimed.
        PopupAdBreak.getInstance().Hide();
        Wait(0.5f);
        Assert.Equal((1, true), (Player.GetFavourAdsCount(kratos), DBHelper.IsReadyClaimFavour(kratos)));

        Assert.True(Tap(card, "btnWatchAd"));
        // Six seconds let the video run to its end, and the visit is then in the saved record.
        Wait(6);
        Assert.Equal((2, false), AfterKill.See(session, () => (Player.GetFavourAdsCount(kratos), DBHelper.IsReadyClaimFavour(kratos))));
    }

    [Fact]
    public void Three_visits_finish_the_challenges_quest_for_them()
    {
        DBChallengePeriod quest = DBHelper.Get7DaysChallengeData().Single(static row => row.quest_type == nameof(ChallengeQuestType.RECEIVE_FAVOUR));
        DBHelper.SetCurrentDayChallenge(quest.day);
        foreach (FavourType spirit in FavourUtils.Blessings)
        {
            Assert.False(Challenge7DaysUtils.CanClaim(quest));
            // Each spirit is asked twice, but the refused second claim must not count. Four taps
            // on two spirits therefore leave the quest open, and the third spirit finishes it.
            for (int tap = 0; tap < 2; tap++) OfflineLogic.ClaimFavour(spirit);
        }
        Assert.True(AfterKill.See(session, () => Challenge7DaysUtils.CanClaim(quest)));
    }

    [Fact]
    public void Watched_and_skipped_videos_raise_the_vip_level_at_once()
    {
        (Player.ad_watched, Player.favour_remove_ad_watched, Player.skip_ads_token) = (2, 2, 1);
        GoHome();
        double health = Hero.GetHeroMainStat(HeroMainStat.HP);
        // The task is not awaited: level and health have to be right as soon as the call returns.
        QZAdUtils.ShowAdsAsync("test").Forget();
        Assert.Equal(2, FavourUtils.Vip.level);
        // The old level's factor 1.02 is divided out and the new 1.05 put in, so 1020 health would
        // become 1050.
        Assert.Equal(health / 1.02 * 1.05, Hero.GetHeroMainStat(HeroMainStat.HP), tolerance: 0.001);
    }

    [Fact]
    public void The_spirits_invite_once_an_hour_and_only_when_one_has_something_to_give()
    {
        Pass(59);
        GoHome();
        Assert.False(IsOpen);
        // 59 and 2 minutes make 61, so the hour is over. With all blessings running there is
        // nothing to give, and the popup stays away until they end 15 minutes later.
        Pass(2);
        foreach (FavourType type in FavourUtils.Blessings) OfflineLogic.ClaimFavour(type);
        SceneHome.instance!.CheckForceShowPopup();
        Assert.False(IsOpen);
        Pass(15);
        Wait(2);
        Assert.True(IsOpen);
    }

    [Fact]
    public void A_defeat_leads_to_the_spirits_when_nothing_else_helps()
    {
        GoHome();
        PopupDefeated.getInstance().Show("Knight", null, BattleController.LandOf(InGameBase.instance!.m_BattleController.roomModel), stepsBack: true);
        Wait(0.5f);
        Assert.True(Tap(PopupDefeated.getInstance(), "btnGo") && IsOpen);
    }

    /// <summary>
    /// Only the larger unit is named, and it is rounded down: 899 seconds are 14 minutes and 59
    /// seconds, told as 14 minutes.
    /// </summary>
    [Theory]
    [InlineData(59, "59 seconds")]
    [InlineData(61, "1 minute")]
    [InlineData(899, "14 minutes")]
    public void The_time_left_is_told_in_one_unit(double seconds, string text) => Assert.Equal(text, FavourItem.WriteTime(seconds));
}
