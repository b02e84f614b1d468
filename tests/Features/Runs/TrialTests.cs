/*
 * Follows trials from the list on the home screen to the prize, and the ways a run can be left
 * early. Some tests call OfflineLogic and TrialUtils directly to check the rules of opening and
 * paying; others tap through the screens and let WinUntil play the rooms. Both read the outcome
 * from the same player record and trial states. Trials have to be finished in order, because a win
 * is what opens the next one.
 */
using Velduran.Engine;
using static Velduran.TrialState;

namespace Velduran.Tests;

public sealed class TrialTests : RunScreenTest
{
    static TrialState[] StatesOfFirstWorld => [.. DBHelper.GetlistChallengeByChapter(1).Select(TrialUtils.StateOf)];

    static DBChallengeMode Easy => DBHelper.GetChallengeByIndex(1)!;

    /// <summary>
    /// BEST_WORLD is one ahead of the worlds won: 4 lists worlds 1 to 3, and 1 lists none and keeps
    /// the feature locked. With world 3 taken out of the table, 6 lists only 1 and 2, not 4 and 5.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0, "no world is won")]
    [InlineData(4, 0, 3, "those left behind")]
    [InlineData(40, 0, 6, "as far as the table goes")]
    [InlineData(6, 3, 2, "a gap ends the list")]
    public void The_list_has_the_worlds_that_are_won(int bestWorld, int missingWorld, int listed, string why)
    {
        UserData.SetDataInt(UserData.BEST_WORLD, bestWorld);
        DBHelper.SaveConfigs(DBHelper.GetListChallenge().FindAll(trial => trial.world != missingWorld));
        Assert.True(Enumerable.Range(1, listed).SequenceEqual(TrialUtils.Worlds) && RunsHome.Trials.IsUnlocked == listed > 0, why);
    }

    [Fact]
    public void A_card_promises_what_is_paid_also_to_whoever_has_outgrown_its_prize()
    {
        GameFeaturesUtils.Unlock(GameFeature.SummonPet);
        // Every pet of this rarity is owned at its highest level, so shards would be useless and
        // the prize has to turn into rubies.
        foreach (DBPet pet in DBHelper.GetListDBPetByRarity((int)ItemRarity.UnCommon)) Record.data!.list_owned_pet[pet.namecode] = DBHelper.GetPetMaxLevelConfig();
        OpenHome();
        UITrials.getInstance().Show();
        // The promise is read from the card before anything is won, so the payment is held against
        // what the player saw.
        ItemRewardData promised = KitTests.All<ItemReward>(UITrials.getInstance().Find("trial_3")!).Single().data;
        for (int trial = 1; trial <= 3; trial++) OfflineLogic.FinishTrial(DBHelper.GetChallengeMissionModelByIndex(trial), isWin: true, new());
        BaseRewardData paid = OfflineLogic.ClaimTrial(DBHelper.GetChallengeByIndex(3)!).data!;
        Assert.Equal((RewardType.ruby, promised.count, 0), (promised.type, paid.ruby, paid.shards.Count));
    }

    [Fact]
    public void Only_a_win_opens_the_next_trial_and_its_prize_is_paid_once_also_after_a_kill()
    {
        double rubies = Record.ruby;
        // A loss changes no state: the next trial stays locked and there is nothing to claim.
        OfflineLogic.FinishTrial(DBHelper.GetChallengeMissionModelByIndex(1), isWin: false, new());
        Assert.Equal([Open, Locked, Locked], StatesOfFirstWorld);
        Assert.Equal(0, OfflineLogic.ClaimTrial(Easy).success);

        OfflineLogic.FinishTrial(DBHelper.GetChallengeMissionModelByIndex(1), isWin: true, new());
        Assert.Equal([Won, Open, Locked], StatesOfFirstWorld);
        // The tuple is evaluated from left to right: a prize waits, the claim in the middle takes
        // it, and then none waits.
        Assert.Equal((true, 1, false), (TrialUtils.HasPrizeWaiting(), OfflineLogic.ClaimTrial(Easy).success, TrialUtils.HasPrizeWaiting()));
        // The second claim fails and the rubies have risen by 200 once, so both the payment and
        // its mark were saved.
        Assert.Equal((0, rubies + 200), AfterKill.See(session, () => (OfflineLogic.ClaimTrial(Easy).success, Record.ruby)));
    }

    [Fact]
    public void A_trials_card_tells_by_the_story_how_strong_it_is()
    {
        int[] chapters = [.. DBHelper.GetListChallenge().Select(trial => TrialBattle.HardestBelow(trial)!.id)];
        // The chapters must never fall from one trial to the next, and each must lie near its own
        // world: for world 1 between 80 and 150.
        Assert.Equal(chapters.Order(), chapters);
        Assert.All(DBHelper.GetListChallenge().Zip(chapters), card => Assert.InRange(card.Second, card.First.world * 100 - 20, card.First.world * 100 + 50));

        OpenHome();
        UITrials.getInstance().Show();
        Wait(0.5f);
        Assert.Contains("Stronger than\nDawn 9 - 4", KitTests.All<Label>(UITrials.getInstance().Find("trial_1")!).Select(label => label.Text));
    }

    [Fact]
    public void By_taps_alone_a_trial_is_begun_won_and_claimed_and_the_story_goes_on_as_before()
    {
        DBHelper.GetListGachaBox("MerchantVisit")[0].chance = 10_000;
        (Record.level, Record.ruby) = (5, 100);
        OpenHome();
        // Taken before the run and compared again at the very end, to show that no perk or run
        // value leaks into the story.
        var before = (Battle.Mode.ToString(), Battle.hero.m_HeroDataCurrent.m_MaxHP, Record.total_power);
        TapWhenCalm(stage.Root, "btnMenu");
        TapWhenCalm(PopupMainMenu.getInstance(), "btnTrials");
        TapWhenCalm(UITrials.getInstance().Find("trial_1")!, "btnPlay");

        WinUntil(() => PopupLuckyWheel.Existing is { IsShown: true });
        int levels = OwnedNow.Sum(perk => perk.Item2);
        // The wheel grants exactly one perk level without a tap, and the battle stands still until
        // btnContinue is tapped.
        Wait(5);
        Assert.Equal((levels + 1, 0f), (OwnedNow.Sum(perk => perk.Item2), stage.Clock.Scale));

        WinUntil(() => PopupBlackMarket.Existing is { IsShown: true });
        MerchantData lot = PopupBlackMarket.getInstance().currentMerchantItems[1];
        // A perk that is not owned yet counts as level 0, so the sum below holds for new and known
        // perks alike.
        int level = Run.Owned(Enum.Parse<PerkType>(lot.item_id))?.currentStacking ?? 0;
        // The second tap must do nothing: one level more, and the price is taken once.
        for (int taps = 0; taps < 2; taps++) TapWhenCalm(PopupBlackMarket.getInstance().Find("lot_" + lot.item_id)!, "btnBuy");
        Assert.Equal((level + 1, 100.0 - lot.price), (Run.Owned(Enum.Parse<PerkType>(lot.item_id))!.currentStacking, Record.ruby));

        WinUntil(() => IsSummaryShown);
        Assert.Contains(KitTests.All<ItemReward>(UIMissionComplete.getInstance()), cell => cell.data is { type: RewardType.ruby, count: 200 });
        CollectAndGoHome();
        Wait(0.3f); // the player knows where he was
        // The button's place is worked out once, before the taps, so they go on hitting the same
        // spot after the claim has changed the card.
        KeepTapping(((UiNode)UITrials.getInstance().Find("trial_1")!.Find("btnClaim")!).PointIn(UITrials.getInstance(), At.Middle), 0.05f);
        Assert.Equal([Claimed, Open, Locked], StatesOfFirstWorld);
        // 100 rubies at the start, less the lot's price, plus the prize of 200 once, however often
        // the spot was tapped.
        Assert.Equal(300.0 - lot.price, Record.ruby);
        Assert.Equal(before, (Battle.Mode.ToString(), Battle.hero.m_HeroDataCurrent.m_MaxHP, Record.total_power));
    }

    [Fact]
    public void A_lost_trial_says_in_which_room_and_how_much_its_boss_had_left()
    {
        Begin(RunSample.Trial);
        // WinUntil asks its condition before it fells anything, so it stops with the boss still
        // alive. Choice must be null so that no page of cards is open over the fight.
        WinUntil(() => Battle.IsLastWave && Battle.listAliveEnemy.Count > 0 && Choice == null);
        EnemyController boss = Battle.listAliveEnemy[0];
        // Raises the full health instead of wounding the boss, which leaves him exactly 35.5%. The
        // summary must show that as 36%, not 35%.
        boss.m_EnemyData.m_HP = boss.m_HP / 0.355;
        Battle.hero.DoDie();
        Until(() => IsSummaryShown);
        Assert.Contains("Your hero fell in room 1 of 5. The boss had 36% of his health left.", KitTests.All<Label>(UIMissionComplete.getInstance()).Select(label => label.Text));
    }

    [Fact]
    public void A_run_offers_double_speed_only_while_it_is_off()
    {
        Begin(RunSample.Trial);
        Wait(0.1f);
        Node faster = SceneHome.instance!.Find("btnSpeedUp")!;
        Assert.True(faster.Active);
        // The button shows at first because no time of double speed is left; five minutes of it
        // must hide the button at once.
        Record.data!.remain_x2_speed = TimeSpan.FromMinutes(5);
        Wait(0.1f);
        Assert.False(faster.Active);
    }

    [Theory]
    [InlineData(GameMode.StoryMode, "\"perk1\":\"3\".*\"run_quit\"")]
    [InlineData(GameMode.GoldRush, "\"quit\"")]
    internal void Leaving_by_the_gear_clears_the_save_pays_nothing_and_the_story_runs(GameMode mode, string report)
    {
        Begin(mode == GameMode.GoldRush ? SceneHome.DoStartGoldRush : RunSample.Trial);
        // Coins are in hand before leaving, so a payment by mistake would show up in the gold.
        Run.CollectCoin(5000);
        double gold = Record.gold;
        LeaveByTheGear();
        Assert.Equal((false, false, gold), (GameDataManager.IsSavedMission(), PerkRun.IsOn, Record.gold));
        // Reports restarts the session to get the log written, so the state has to be checked
        // before it.
        Assert.Matches(report, Reports());
    }

    [Fact]
    public void A_dungeon_is_left_by_the_gear_too_and_keeps_its_key()
    {
        OpenHome();
        DungeonKind kind = DungeonKind.All.First(static each => each.Mode == GameMode.GoldRush);
        int keys = kind.Keys;
        DungeonRun.Start(kind, level: 50);
        Until(() => Battle is { Mode: DungeonBattle, END_GAME: false });
        LeaveByTheGear();
        // The keys were counted before the start, so this covers both entering and leaving.
        Assert.Equal(keys, kind.Keys);
        Assert.Contains("\"run_quit\"", Reports());
    }

    /// <summary>
    /// Leaves a run or a dungeon as a player would: gear, exit, then yes to the question. The clock
    /// must stand at 0 while the question is open, and the story must be back at normal speed
    /// within two seconds.
    /// </summary>
    void LeaveByTheGear()
    {
        TapWhenCalm(UIHeader.getInstance(), "btnSetting");
        TapWhenCalm(PopupSettingInGame.getInstance(), "btnExit");
        Assert.Equal(0, stage.Clock.Scale);
        TapWhenCalm(PopupMessage.getInstance(), "btnRight");
        Until(() => Battle.Mode is StoryBattle && stage.Clock.Scale == 1, seconds: 2);
    }
}
