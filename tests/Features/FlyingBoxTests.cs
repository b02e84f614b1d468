/*
 * Tests the three kinds of flying box: ruby, gold and quicker skills. A shortage notes a wish
 * through the Offer calls or a summon that costs too much, FlyingBoxUtils.Launch turns it into a
 * box if pause and daily limit allow, and Claim pays it. The scene's FlyingBoxObject decides when
 * a box flies, which depends on the state of the battle. Tests of the rules call FlyingBoxUtils
 * directly, the others run the home scene and tap.
 */
using static Velduran.FlyingBoxType;

namespace Velduran.Tests;

public sealed class FlyingBoxTests : ScreenTest
{
    public FlyingBoxTests()
    {
        SamplePlayer.At(1, 3, 8);
        // Forgets when boxes last came, so that no pause stands in the way of the first launch.
        Player.flying_box_time.Clear();
    }

    static DBGameData Record => DBHelper.GetGameData()!;

    static DBUserProperty Player => Record.data!;

    static FlyingBoxObject Sky => SceneHome.instance!.flyingBox;

    static BattleController Battle => InGameBase.instance!.m_BattleController;

    static bool IsOpen => PopupFlyingBox.Existing is { IsShown: true };

    void Pass(double minutes) => session.Calendar.Skip(TimeSpan.FromMinutes(minutes));

    void GoHome()
    {
        HomeFeatures.Replace(FlyingBoxHome.Ruby, FlyingBoxHome.Gold, FlyingBoxHome.Cooldown);
        SceneConfig.LoadScene(new SceneHome());
        Wait(1);
    }

    /// <summary>
    /// The box holds what was lacking times the multiplier, 100 × 20 = 2000, as long as the player
    /// has fewer than 1500 rubies.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 0, 0, "nobody was short of gold")]
    [InlineData(true, 100, 1499, 2000, "many times what was lacking")]
    [InlineData(true, 100, 1500, 0, "rubies enough to summon")]
    [InlineData(true, 0, 0, 0, "never an empty one")]
    public void A_gold_box_comes_to_who_needs_it(bool isWanted, double lacked, int rubies, double holds, string why)
    {
        (Player.flying_box_show_gold_next, Player.flying_box_gold_reward, Player.flying_box_gold_multiplier, Record.ruby) = (isWanted ? 1 : 0, lacked, 20, rubies);
        // No box at all counts as one that holds 0.
        Assert.True(holds == (FlyingBoxUtils.Launch(Gold)?.Amount ?? 0), why);
        Assert.Null(FlyingBoxUtils.Launch(Gold));
    }

    [Fact]
    public void A_kind_keeps_its_pause_and_its_daily_limit_until_midnight()
    {
        FlyingBoxUtils.CheckNewDay();
        double rubies = Record.ruby;
        // Launches at minute 0, is too early after 14, and comes at 15.1, past the pause. The next
        // 16 minutes bring the third box, and after 16 more the daily limit of three refuses.
        bool[] came = [.. new[] { 0, 14, 1.1, 16, 16 }.Select(TakeAfter)];
        Assert.Equal([true, false, true, true, false], came);
        Assert.Equal((false, true), (FlyingBoxUtils.IsFlyingBoxBeingPrioritized(Ruby), FlyingBoxUtils.IsFlyingBoxBeingPrioritized(Gold)));
        // Three boxes at 300 rubies make 900. The limit is saved as well, so a killed game offers
        // no fourth.
        Assert.Equal((rubies + 900, null), AfterKill.See(session, () => (Record.ruby, FlyingBoxUtils.Launch(Ruby))));
        Pass(24 * 60);
        // The new day has to be begun before the launch, and the operator keeps that order.
        Assert.True(FlyingBoxUtils.CheckNewDay() && TakeAfter(0));

        bool TakeAfter(double minutes)
        {
            Pass(minutes);
            OfflineLogic.OfferRubyBox();
            return FlyingBoxUtils.Launch(Ruby) is { } box && FlyingBoxUtils.Claim(box).success > 0;
        }
    }

    [Fact]
    public void The_first_gold_box_pays_what_it_showed_once_and_only_for_a_whole_video()
    {
        Player.flying_box_gold_first_time = 1;
        GoHome();
        FlyingBox box = Sky.Flying!;
        Assert.Equal(new(Gold, Math.Floor(DBHelper.GetPatrolSpeed() * 2)), box);
        Wait(1.5f);
        Assert.True(IsOpen, "it opens by itself");
        PopupFlyingBox.getInstance().Hide();
        Wait(1.5f);
        Assert.False(IsOpen, "but only once");

        Assert.True(Tap(Sky, "btnFlyingBox"));
        Wait(0.6f);
        // Stops the battle, because gold from kills would spoil the sums below.
        stage.Clock.SetSpeed("no kills", 0);
        double gold = Record.gold;
        Assert.True(Tap(PopupFlyingBox.getInstance(), "btnWatchAdGold"));
        Wait(2);
        PopupAdBreak.getInstance().Hide();
        Wait(0.5f);
        // The broken-off video pays nothing. The box has left the sky, but the popup still offers
        // it.
        Assert.Equal((gold, null), (Record.gold, Sky.Flying));

        Player.skip_ads_token = 2;
        // The first tap spends one of two tickets and pays the amount shown at the start; the
        // second finds nothing left to claim.
        Assert.Equal((true, false), (Tap(PopupFlyingBox.getInstance(), "btnWatchAdGold"), Tap(PopupFlyingBox.getInstance(), "btnWatchAdGold")));
        Assert.Equal((gold + box.Amount, 0, 1), (Record.gold, Player.flying_box_gold_first_time, Player.skip_ads_token));
    }

    [Fact]
    public void A_box_follows_a_lost_boss_and_makes_way_for_the_next_and_for_a_dungeon()
    {
        GoHome();
        OfflineLogic.OfferRubyBox();
        // The wish alone launches nothing: the box waits until a boss has been lost.
        Assert.Null(Sky.Flying);
        Battle.DoAttackBoss();
        // The defeat is announced by its notification and not fought out.
        NotificationCenter.PostNotification(Battle.hero, NotificationKey.OnHeroDie);
        Wait(1.1f);
        Assert.Equal(Ruby, Sky.Flying?.Type);
        Wait(2);
        Battle.DoAttackBoss();
        Wait(0.1f);
        Assert.Null(Sky.Flying);

        Assert.True(Sky.TryTriggerFlyingBox(Cooldown));
        InGameBase.instance!.StartBattleDungeon(new GoldRushBattle(1));
        Wait(1.2f);
        // The pause is cleared, so only the dungeon can be the reason for the refusal.
        Player.flying_box_time.Clear();
        Assert.Equal((null, false), (Sky.Flying, Sky.TryTriggerFlyingBox(Cooldown)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_is_stuck_and_short_of_something_gets_its_box(bool lacksGold)
    {
        GoHome();
        (Battle.m_LoopNormalWave, Record.gold) = (true, 0);
        // With no gold in hand a price of 100 cannot be paid, and in the other case the summon
        // costs 600 rubies. Each notes the wish for its own kind.
        if (lacksGold) OfflineLogic.OfferGoldBox(price: 100);
        else OfflineLogic.GetSummonPetShard(1, 11, ruby_price: 600);
        // Refreshing the header is what makes the waiting box fly while the player repeats a wave.
        UIHeader.getInstance().UpdateUI();
        Assert.Equal(lacksGold ? Gold : Ruby, Sky.Flying?.Type);
    }

    [Fact]
    public void Asking_for_a_gold_box_after_a_kill_leaves_no_garbage()
    {
        GoHome();
        Battle.m_LoopNormalWave = true;
        FlyingBoxUtils.OnFinishKillFlyingBox(Gold);
        OfflineLogic.OfferGoldBox(price: 100);
        // The state of a kill with an open wish is prepared first, so that only the request itself
        // is measured, and it may allocate nothing.
        Assert.Equal(0, Garbage.Of(() => Sky.TryWhileStuck(Gold)));
    }

    [Fact]
    public void Quicker_skills_begin_at_once_and_last_for_time_of_play()
    {
        FlyingBoxUtils.Claim(FlyingBoxUtils.Launch(Cooldown)!);
        Assert.Equal(0.4, Share());
        session.Restart(() => Pass(600));
        // Ten hours with the game closed take nothing from the 15 minutes, as only time of play
        // counts.
        Assert.Equal(15, Player.flying_box_buff_time_remain.TotalMinutes);
        Player.flying_box_buff_time_remain = TimeSpan.FromSeconds(2);
        GameDataManager.getInstance().m_HeroMainStat.LoadAllStat();
        FlyingBoxManager.UpdateBehavior();
        Assert.Equal(0.4, Share());
        // 120 steps of 0.02 seconds make 2.4 seconds, just past the two that were left.
        for (int step = 0; step < 120; step++) GameSession.Current.Stage.Advance(0.02f);
        Assert.Equal(0, Share());

        static double Share() => GameDataManager.getInstance().m_HeroMainStat.GetHeroMainStat(HeroMainStat.SkillCooldown);
    }
}
