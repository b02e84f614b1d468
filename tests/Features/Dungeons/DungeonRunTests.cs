/*
 * Plays the dungeons that cost keys, from the door through the fight to the prize, and checks what
 * each ending pays, costs and shows. Enter starts a fight and WinLevel wins it; the prize is paid
 * and the key taken with the win, while the popups afterwards only tell of it. With auto sweep on,
 * a win leads straight into the next level as long as a key is left, and the sum of the chain is
 * shown at its end. Several tests skip a day or press a button at an awkward moment, where keys
 * and prizes could be counted twice or lost.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class DungeonRunTests : DungeonScreenTest
{
    static readonly DungeonKind rush = DungeonKind.Of(GameMode.GoldRush);

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Swept_levels_chain_by_themselves_and_a_video_multiplies_their_sum_once(float speed)
    {
        // The present configs are written back along with the new one, which lets a video multiply
        // the Gold Rush prize by 3.
        DBHelper.SaveConfigs<DBGameConfig>([.. DBHelper.GetList<DBGameConfig>(), new() { id = 9001, name = "cf_bonus_reward_game_mode", value = "GoldRush-(1_3)" }]);
        stage.Clock.SetSpeed("test", speed);
        DungeonUtils.SetAutoSweep(true);
        (Player.keys["GoldRush"], Player.skip_ads_token) = (3, 2);
        Enter(GameMode.GoldRush);
        double gold = record.gold, sum = rush.PrizeOf(1) + rush.PrizeOf(2) + rush.PrizeOf(3);

        WinLevel();
        // Checked before the chain goes on: the first prize, the key and the next level must
        // already be stored when the first fight is won.
        Assert.Equal((gold + rush.PrizeOf(1), 2, 2), AfterKill.See(session, () => (DBHelper.GetGameData()!.gold, rush.Keys, DBHelper.GetDungeonBestLevel(rush.Mode))));
        WinLevel();
        WinLevel();
        UntilShown<PopupDungeonVictory>();
        // Ten seconds without a key must not start a fourth level.
        Wait(10);
        Assert.Equal(("GoldRush 3", 0, gold + sum), ($"{Battle.Mode}", rush.Keys, record.gold));

        Press("PopupDungeonVictory/btnOk");
        UntilShown<PopupDungeonReward>();
        Press("btnBonusReward");
        Assert.Null(TutorialTarget.Find("btnBonusReward"));
        // The sum was paid during the chain, so the video adds two more of it to make three.
        Assert.Equal(gold + 3 * sum, AfterKill.See(session, () => DBHelper.GetGameData()!.gold));
        Press("PopupDungeonReward/btnOk");
        // With the last key spent the door does not open again. The play button returns only after
        // a win that leaves a key.
        Assert.Equal((true, HomeSubScreen.Dungeon, null), (IsInStory, home.m_CurHomeSubScreen, TutorialTarget.Find("GoldRush_BtnPlay")));
    }

    [Fact]
    public void After_a_long_dungeon_the_tap_that_closes_its_prize_leads_to_the_double_speed()
    {
        GameFeaturesUtils.Unlock(GameFeature.X2Speed);
        Enter(GameMode.FallenWarrior);
        WinLevel();
        UntilShown<PopupDungeonReward>();
        var ok = (UiNode)TutorialTarget.Find("PopupDungeonReward/btnOk")!;
        Wait(1);
        // Goes on tapping where the OK button was. The first tap closes the prize, and those that
        // follow must not close the offer that takes its place.
        KeepTapping(ok.PointIn(ok.Canvas!, At.Middle), 0.1f);
        Wait(1);
        Assert.True(PopupPurchaseDoubleSpeed.Existing is { IsShown: true });
    }

    [Theory]
    [InlineData(GameMode.GoldRush, true), InlineData(GameMode.BossRaid, false), InlineData(GameMode.FallenWarrior, false)]
    internal void Only_those_with_gold_burst_into_coins(GameMode dungeon, bool haveGold)
    {
        // The story drops gold, so the answer after Enter comes from the dungeon and not from a
        // default.
        Assert.True(InGameBase.DropsGold);
        Enter(dungeon);
        Assert.Equal(haveGold, InGameBase.DropsGold);
    }

    [Fact]
    public void Numbers_of_a_crowd_that_is_hit_at_once_do_not_lie_on_each_other()
    {
        Enter(GameMode.FallenWarrior);
        Vector2 crowd = Battle.hero.Node.ScenePosition + new Vector2(3, 1);
        // Thirty hits fall on five spots, 0.1 apart, too close for the numbers to stand side by
        // side.
        for (int hit = 0; hit < 30; hit++) TextDMGEffect.Spawn(crowd + new Vector2(hit % 5 * 0.1f, 0), -300_000, isCrit: false, is_hero: false, isSkill: false);

        float[] heights = [.. GamePrefabManager.getInstance().m_PrefTextDMGNew.InUse.Select(number => number.Position.Y).Order()];
        // The numbers must be merged or reused down to three to five; sorted by height, neighbours
        // must then be more than 0.35 apart.
        Assert.InRange(heights.Length, 3, 5);
        Assert.All(heights.Zip(heights.Skip(1)), pair => Assert.True(pair.Second - pair.First > 0.35f));
    }

    [Fact]
    public void Nothing_begins_between_a_won_fight_and_its_prize()
    {
        Enter(GameMode.GoldRush);
        WinLevel();
        // Both another dungeon and a change of hero must be refused while the win is still being
        // settled. Once the prize is closed, the same start succeeds.
        Assert.False(DungeonRun.Start(DungeonKind.Of(GameMode.BossRaid), level: 1).Result() || HeroUtils.Equip(DBHelper.GetCurrentHero()!).Result());
        UntilShown<PopupDungeonReward>();
        Press("PopupDungeonReward/btnOk");
        Assert.True(DungeonRun.Start(DungeonKind.Of(GameMode.BossRaid), level: 1).Result());
    }

    [Fact]
    public void Without_a_key_a_video_goes_on_and_a_failed_one_leaves_the_choice_open()
    {
        DungeonUtils.SetAutoSweep(true);
        Player.keys["GoldRush"] = 1;
        Enter(GameMode.GoldRush);
        WinLevel();
        UntilShown<PopupDungeonVictory>();

        Press("PopupDungeonVictory/btnWatchAd");
        // Hiding the break before it ends stands for a video that failed. It must give no key and
        // leave the popup open for another try.
        PopupAdBreak.getInstance().Hide();
        Wait(5);
        Assert.Equal((true, "GoldRush 1", 0), (PopupDungeonVictory.getInstance().IsShown, $"{Battle.Mode}", rush.Keys));

        Press("PopupDungeonVictory/btnWatchAd");
        Until(() => $"{Battle.Mode}" == "GoldRush 2");
        // The video's key is still there in level 2, because a fight takes its key when it is won
        // and not when it starts.
        Assert.Equal(1, rush.Keys);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_chain_that_waits_for_a_key_goes_on_with_those_of_the_new_day(bool isVideoLeft)
    {
        DungeonUtils.SetAutoSweep(true);
        Player.keys["GoldRush"] = 1;
        Enter(GameMode.GoldRush);
        WinLevel();
        UntilShown<PopupDungeonVictory>();
        // In this case the day turns while the video is open, and the video then fails. The chain
        // must go on with the new keys all the same; in the other case the waiting popup has to
        // notice the new day unaided.
        if (isVideoLeft) Press("PopupDungeonVictory/btnWatchAd");
        session.Calendar.Skip(TimeSpan.FromDays(1));
        if (isVideoLeft)
        {
            home.CheckNewDay();
            PopupAdBreak.getInstance().Hide();
        }
        Until(() => $"{Battle.Mode}" == "GoldRush 2");
        Assert.Equal(2, rush.Keys);
    }

    /// <summary>
    /// One key is filled up to the daily two and the old fight takes none of them, so 2 stay. Five
    /// are above that and are not refilled, so the fight takes one and leaves 4.
    /// </summary>
    [Theory]
    [InlineData(1, 2)]
    [InlineData(5, 4)] // a larger stock stays over midnight, and the fight takes its key from that
    public void A_fight_that_ends_after_midnight_takes_none_of_the_new_keys(int before, int after)
    {
        Player.keys["GoldRush"] = before;
        Enter(GameMode.GoldRush);
        session.Calendar.Skip(TimeSpan.FromDays(1));
        home.CheckNewDay();
        WinLevel();
        Assert.Equal(after, rush.Keys);

        UntilShown<PopupDungeonReward>();
        Press("PopupDungeonReward/btnOk");
        Press("GoldRush_BtnPlay");
        Until(() => $"{Battle.Mode}" == "GoldRush 2");
        WinLevel();
        // The second fight began on the new day and pays in the normal way.
        Assert.Equal(after - 1, rush.Keys);
    }

    [Theory]
    [InlineData("dungeon", false, "GoldRush 1")]
    [InlineData("dungeon", true, "BossRaid 1")]
    [InlineData("hero", false, "GoldRush 1")]
    [InlineData("hero", true, "chapter 1_10_2")]
    public void Another_dungeon_or_hero_takes_the_place_of_a_fight_only_when_the_player_is_sure(string other, bool isSure, string battle)
    {
        BalrogSample.Recruit(heroes: 2);
        string fighter = DBHelper.GetCurrentHero()!.m_NameCode;
        Enter(GameMode.GoldRush);
        home.panelBottom.Open(HomePlace.DungeonTab);
        Wait(0.5f);
        // The result is not waited for here: it depends on the question, which is answered further
        // down.
        if (other == "hero") HeroUtils.Equip(DBHelper.GetListUnlockedHero().Find(hero => hero.m_NameCode != fighter)!);
        else
        {
            Press("Dungeon_BtnEnterBossRaid");
            Press("BossRaid_BtnPlay");
        }
        // The fight must stand still while the question is open, so its time is compared after two
        // seconds.
        float left = Battle.m_CurrentBossTime;
        Wait(2);
        Assert.Equal(("GoldRush 1", left), ($"{Battle.Mode}", Battle.m_CurrentBossTime));

        Press(isSure ? "PopupMessage/btnRight" : "PopupMessage/btnLeft");
        Wait(2);
        // Only a confirmed change of hero swaps the fighter, and it leads back to the story. A
        // confirmed dungeon replaces the fight and keeps the hero.
        Assert.Equal((battle, other == "hero" && isSure), ($"{Battle.Mode}", DBHelper.GetCurrentHero()!.m_NameCode != fighter));
    }

    [Fact]
    public void The_last_level_is_played_for_as_long_as_there_are_keys()
    {
        DungeonUtils.SetAutoSweep(true);
        // Level 172 is the last one, so a win has nowhere to go on to. The chain must repeat it
        // until the keys are gone.
        Player.SetDungeonBestLevel(GameMode.GoldRush, 172);
        Enter(GameMode.GoldRush);
        WinLevel();
        WinLevel();
        UntilShown<PopupDungeonVictory>();
        Assert.Equal(("GoldRush 172", 0), ($"{Battle.Mode}", rush.Keys));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Running_away_and_losing_cost_no_key_and_clear_the_sum(bool runsAway)
    {
        DungeonUtils.SetAutoSweep(true);
        Enter(GameMode.GoldRush);
        WinLevel();
        // The first win has taken one of two keys; from here the chain's second level is under
        // way.
        Until(() => !Battle.END_GAME);
        // Without this press the fight is left alone until it is lost, and both endings must look
        // the same afterwards.
        if (runsAway) Press("btnRunAway");
        Until(() => IsInStory);
        Assert.Equal((1, 0), (rush.Keys, PopupManager.getInstance().m_PopupShowCount));

        DungeonUtils.SetAutoSweep(false);
        Enter(GameMode.GoldRush);
        WinLevel();
        Press("btnRunAway"); // too late
        UntilShown<PopupDungeonReward>();
        // Just the prize of level 2 may be shown. The prize of level 1 belonged to the broken
        // chain and must not be added to the new sum.
        Assert.NotNull(FindText(PopupDungeonReward.getInstance(), Readable.Coins(rush.PrizeOf(2))));
    }

    [Fact]
    public void The_back_key_leaves_only_if_the_player_is_sure()
    {
        Enter(GameMode.GoldRush);
        PressBack();
        Assert.True(PopupMessage.getInstance().IsShown);
        // The second press answers the question with no: it closes the popup and the fight goes
        // on.
        PressBack();
        Assert.False(PopupMessage.getInstance().IsShown || IsInStory);

        PressBack();
        Press("PopupMessage/btnRight");
        Until(() => IsInStory);

        void PressBack()
        {
            stage.Interface.GoBack();
            Wait(0.5f);
        }
    }

    /// <summary>
    /// Two blessings of 0.25 add up to 0.5 before they are applied, not 1.25 times 1.25. Attack is
    /// multiplied by 1.5 and critical chance gains 0.5. Boss damage is a bonus on top of 1, so 0.2
    /// becomes 1.2 times 1.5 less 1, which is 0.8.
    /// </summary>
    [Theory]
    [InlineData("ATK", 1.5, 0)]
    [InlineData("CritChance", 1, 0.5)]
    [InlineData("BossDmg", 1.5, 0.5)]
    public void Blessings_add_up_and_end_with_their_level(string name, double times, double plus)
    {
        var stat = Enum.Parse<HeroMainStat>(name);
        // With a single blessing in the list, each beaten wave must bring this one, so the outcome
        // does not hang on chance.
        DBHelper.SaveConfigs<DBFallenWarriorBoost>([new() { id = 1, name_code = "mean_look", boost_type = name, value = 0.25f, chance_weight = 1 }]);
        double own = HeroStats.GetHeroMainStat(stat), attack = Battle.hero.m_HeroData.m_Dmg;
        Enter(GameMode.FallenWarrior);
        BeatWave();
        BeatWave();
        Assert.Equal(own * times + plus, HeroStats.GetHeroMainStat(stat), precision: 6);
        // The hero in battle carries a copy of the attack, which has to follow the blessings and
        // fall back when the run ends.
        Assert.Equal(HeroStats.GetHeroMainStat(HeroMainStat.ATK), Battle.hero.m_HeroData.m_Dmg);

        Press("btnRunAway");
        Assert.Equal((own, attack), (HeroStats.GetHeroMainStat(stat), Battle.hero.m_HeroData.m_Dmg));
    }

    [Fact]
    public void The_fallen_warrior_pays_rune_shards_and_is_followed_by_the_offer_of_speed()
    {
        Enter(GameMode.FallenWarrior);
        WinLevel();
        UntilShown<PopupDungeonReward>();
        Press("PopupDungeonReward/btnOk");
        // One key is left after the win, which is why the door is open again once the offer of
        // speed is closed.
        Assert.Equal((40, 1), (Player.relic_material, Player.GetDungeonKey(GameMode.FallenWarrior)));
        Press("PopupPurchaseDoubleSpeed/btnClose");
        Press("FallenWarrior_BtnPlay");
        Until(() => $"{Battle.Mode}" == "FallenWarrior 2");
    }

    [Fact]
    public void Go_on_the_quest_leads_to_the_door_and_the_win_finishes_it()
    {
        Player.SetNewQuestQueue(43);
        NotificationCenter.PostNotification(this, GameEvent.EVENT_LOCALIZE_CHANGE); // the quest is read anew
        Press("btnQuestQueue");
        Press("BossRaid_BtnPlay");
        Until(() => !IsInStory);
        // Read after the fight has begun, so the 80 rubies can come only from the win that
        // completes the quest.
        double rubies = record.ruby;
        WinLevel();
        Assert.True(QuestQueueUtils.IsComplete(DBHelper.GetCurrentDBQuestQueue()!));
        Assert.Equal(rubies + 80, record.ruby);
    }

    [Fact]
    public void Only_levels_that_were_reached_can_be_chosen_and_only_with_a_key()
    {
        Player.SetDungeonBestLevel(GameMode.GoldRush, 2);
        Player.keys["GoldRush"] = 0;
        PopupDungeonEntry entry = PopupDungeonEntry.getInstance();
        entry.Show(GameMode.GoldRush);
        Wait(0.5f);
        // Level 2 is the highest reached, so the button must not lead past it. Going back twice
        // must likewise stop at level 1.
        Press("btnNextLevel");
        Assert.NotNull(FindText(entry, "Level 2"));
        Press("btnPrevLevel");
        Press("btnPrevLevel");
        Assert.NotNull(FindText(entry, "Level 1"));

        Press("GoldRush_BtnPlay");
        Wait(2);
        Assert.True(IsInStory && PopupNotEnoughResource2.getInstance().IsShown);
        stage.Interface.GoBack();
        // The popup stays open over midnight. The new keys must count without reopening it, and
        // the chosen level 1 must be kept.
        session.Calendar.Skip(TimeSpan.FromDays(1));
        Wait(10);
        Press("GoldRush_BtnPlay");
        Until(() => $"{Battle.Mode}" == "GoldRush 1");
    }

    [Theory]
    [InlineData(GameFeature.BossRaid)]
    [InlineData(GameFeature.GoldRush)]
    [InlineData(GameFeature.FallenWarrior)]
    [InlineData(GameFeature.TyrantDragon)]
    internal void The_hand_leads_into_each_dungeon(GameFeature feature)
    {
        Assert.True(TutorialMgr.ShowTutorial($"{feature}"));
        // Looks twice a second for up to 20 seconds and does what the tutorial asks: taps its
        // target, or anywhere when it only shows text. The limit keeps a stuck tutorial from
        // looping without end.
        for (int looks = 0; looks < 40 && IsInStory; looks++)
        {
            Wait(0.5f);
            if (PopupTutorialMask.getInstance().Target is { } target) Finger.Tap(target);
            else if (PopupTutorialMask.getInstance().Below<TutorialText>()!.IsAwake) Finger.Tap(Microsoft.Xna.Framework.Vector2.One);
        }
        Assert.Equal(($"{feature} 1", false), ($"{Battle.Mode}", PopupTutorialMask.m_IsShowing));
    }

    /// <summary>
    /// Searches the tree from the top down and returns the first awake label with exactly this
    /// text, or null if there is none. Labels that are not awake are passed over, so a find means
    /// the player can see it.
    /// </summary>
    static Label? FindText(Node screen, string text) =>
        screen is Label { IsAwake: true } label && label.Text == text ? label : screen.Children.Select(child => FindText(child, text)).FirstOrDefault(found => found != null);
}
