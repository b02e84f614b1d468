/*
 * Checks that rewards are paid once, that prices and payouts reach the disk together, and that
 * what cannot be paid in full stays unclaimed. The tests share a fresh session and its record. For
 * storage they use AfterKill.See, which starts a second game on a copy of the session's folder and
 * reads from there, so the running game is not changed by the look. The claims table is run as a
 * whole by the first test, which fills the needed configs beforehand. The remaining tests cover
 * stakes, summons, counting and gift codes.
 */
namespace Velduran.Tests;

public sealed class ClaimTests : IDisposable
{
    readonly TemporarySession session = new();
    /// <summary>
    /// Initialisers run from top to bottom, so the session already exists when the record is made.
    /// Swapping the two would create the record outside the temporary folder.
    /// </summary>
    readonly DBGameData record = OfflineMgr.InitData("");
    DBUserProperty Player => record.data!;

    static List<ItemRewardDataConfig> Rubies(int amount) => [new() { item_type = "ruby", amount = amount }];

    public void Dispose() => session.Dispose();

    /// <summary>Each pays 5 rubies.</summary>
    static readonly (string what, Func<BaseResponse> claim)[] claims =
    [
        ("a step of the growth fund", () => OfflineLogic.ClaimGFReward(new() { fundId = 1, reward_free = Rubies(5) }, GrowthFundType.Free)),
        ("a mail", () => OfflineLogic.ReceiveMailReward(Mail(12, Rubies(5)))),
        ("more mails", () => OfflineLogic.ReceiveMailRewards([Mail(12, Rubies(5)), Mail(2, Rubies(5)), Mail(3, [])])),
        ("a quest of the season", () => OfflineLogic.ClaimSeasonEventQuest(SeasonEventQuestType.Login, 1)),
        ("the chest of the season", () => OfflineLogic.ClaimSeasonEventChest()),
        ("a payment for an article", () => OfflineLogic.PurchaseShopItem(new() { iap_id = "pack", transactionId = "one" }, new() { name_code = "Pack", box = "five" })),
        ("a payment for the pass", () => OfflineLogic.PurchaseBPPremium(BPPurchaseType.Normal, new() { iap_id = "bp", transactionId = "two" })),
        ("a payment for what ran out", () => OfflineLogic.Deliver(new() { transactionId = "three" }, new() { name_code = "More" },
            () => OfflineLogic.ClaimDailyResourceReward(new() { resourceType = RewardType.ruby, purchaseRewardCount = 5 }))),
    ];

    static DBMail Mail(int id, List<ItemRewardDataConfig> gift) => new() { id = id, gift = gift, expire_time = GameTime.Now.AddDays(1) };

    [Fact]
    public void Everything_is_paid_once_and_stored_before_the_answer()
    {
        // Prepares what the claims rely on: boxes of five rubies, the article behind the pass, a
        // login quest of the season with its visit counted, and enough spins for the chest.
        DBHelper.SaveConfigs<DBGachaBox>([new() { id = 1, boxId = "five", item = "Ruby", min = 5 }, new() { id = 2, boxId = "SeasonEventSummerChest", item = "Ruby", min = 5 }]);
        DBHelper.SaveConfigs<DBShopItem>([new() { name_code = "BattlePassNormalPack", box = "five" }]);
        DBHelper.SaveConfigs<DBSeasonEventQuest>([new() { questId = "q", variable = "Login", value = 1, rewards = Rubies(5) }]);
        DBHelper.CheckDailyLoginSeasonEvent();
        SeasonEventUtils.Enter().total_spin_time = SeasonEventUtils.SpinsForChest;

        // The order of the table matters. Mail 12 is already taken when the entry with several
        // mails comes, and mail 3 is empty, so only mail 2 pays there and the sum is again five.
        Assert.All(claims, claim =>
        {
            double before = record.ruby;
            Assert.Equal(1, claim.claim().success);
            // Read from a copy as if the game had been killed right after the answer. A reward
            // that was only in memory would be missing here.
            Assert.Equal((claim.what, before + 5), (claim.what, AfterKill.See(session, () => DBHelper.GetGameData()!.ruby)));
            // The answer to the repeat is not looked at, only the balance, which must not rise
            // again.
            claim.claim();
            Assert.Equal((claim.what, before + 5), (claim.what, record.ruby));
        });
    }

    [Fact]
    public void A_gift_of_an_unknown_kind_waits_for_a_newer_version_and_holds_up_no_other()
    {
        // The first mail mixes rubies with a kind the game does not know. It is held back whole,
        // so the balance rises by 7 and not by 12, and gold stays equal because the unknown 500
        // must not turn into something else.
        DBMail egg = Mail(1, [.. Rubies(5), new() { item_type = "dragon_egg", amount = 500 }]), rubies = Mail(2, Rubies(7));
        egg.email_type = rubies.email_type = MailUtils.GiftMail;
        DBHelper.AddNewItems([egg, rubies]);
        double gold = record.gold, ruby = record.ruby;
        Assert.Equal(1, MailUtils.ClaimAll().success);
        // Only the mail with the egg is left, so this second call has nothing it could pay and
        // names the reason.
        Assert.Equal(ErrorCode.GIFT_UNKNOWN, MailUtils.ClaimAll().error_code);
        Assert.Equal((false, gold, ruby + 7), (MailUtils.IsClaimed(egg), record.gold, record.ruby));
    }

    [Fact]
    public void A_step_for_life_that_pays_what_only_a_newer_version_knows_waits_for_it()
    {
        // The known rubies must not be paid ahead of the egg. The step stays unmarked and raises
        // no notice, as nothing could be collected yet.
        DBGameAchievement tier = new() { questId = "egg", variable = "WatchAds", rewards = [.. Rubies(5), new() { item_type = "dragon_egg", amount = 1 }] };
        DBHelper.SaveConfigs<DBGameAchievement>([tier]);
        Assert.Equal((ErrorCode.GIFT_UNKNOWN, false, false),
            (OfflineLogic.ClaimGameAchievement(tier).error_code, DBHelper.IsGameAchievementClaim("egg"), DBHelper.HasGameAchievementUnclaim()));
    }

    /// <summary>Its row waits, unmarked, for better tables, and no notice calls for it; the others are paid.</summary>
    [Fact]
    public void What_has_no_reward_is_not_claimed()
    {
        GameFeaturesUtils.Unlock(GameFeature.BeginnerChallenge);
        GameFeaturesUtils.Unlock(GameFeature.DailyMission);
        ItemRewardDataConfig tokens = new() { item_type = "challenge_token", amount = 3 };
        // Both quests reach their goal below, but the second has no challenge tokens among its
        // rewards and so counts as incomplete. Claimed in one call, the first pays 5 rubies and 3
        // tokens, and the second stays open.
        DBChallengePeriod whole = new() { id = 1, quest_id = 1, day = 1, quest_type = "WATCH_ADS", quest_goal = 1, rewards = [.. Rubies(5), tokens] },
            half = new() { id = 2, quest_id = 2, day = 1, quest_type = "WATCH_ADS", quest_goal = 1, rewards = Rubies(5) };
        DBHelper.SaveConfigs<DBChallengePeriod>([whole, half]);
        Challenge7DaysUtils.RecordAddChallengeQuest(ChallengeQuestType.WATCH_ADS, 1);
        double before = record.ruby;
        OfflineLogic.ClaimChallengeQuests(whole, half);
        Assert.Equal((before + 5, 3, true, false), (record.ruby, DBHelper.GetChallengeToken(), DBHelper.IsChallengeQuestClaim("1"), DBHelper.IsChallengeQuestClaim("2")));
        Assert.False(Challenge7DaysUtils.ShowChallengeNoti() || RookieTasks.OfDay(1).Any(static task => task.State == ClaimState.Ready));

        DBDailyQuest quest = new() { questId = "ads", type = "DailyQuest", variable = "WatchAds", value = 1 };
        DBHelper.SaveConfigs<DBDailyQuest>([quest]);
        DailyQuestUtils.RecordAddDailyQuest(DailyQuestVariable.WatchAds, 1);
        Assert.Equal((0, false, false), (OfflineLogic.ClaimDailyQuest(quest).success, DBHelper.IsDailyQuestClaim("ads"), DBHelper.HasDailyQuestUnclaim()));
        // The refused claim left no mark, so the progress made earlier is enough once the reward
        // is there. Ten rubies in all: five from the challenge and five from this quest.
        quest.rewards = Rubies(5);
        Assert.Equal((1, before + 10), (OfflineLogic.ClaimDailyQuest(quest).success, record.ruby));

        DBHelper.SaveConfigs<DBDailyGift>([new() { reward_id = "first", type = "daily", day = 1 }]);
        Player.daily_reward_total_day = 1;
        Assert.Equal((0, false), (OfflineLogic.ClaimDailyReward(1).success, DBHelper.HasDailyRewardUnclaimed()));
    }

    [Fact]
    public void A_game_that_is_cut_off_gives_its_fare_back_and_one_that_has_ended_does_not()
    {
        // Three tickets: the first goes into a finished fight, the second into one still open. The
        // next start gives back only the second, which makes two. The running game still has one,
        // and giving up makes that loss final. The token game is open after that, so its token
        // returns while the tickets stay at one.
        Player.arena_ticket = 3;
        Player.SetUnlockedFeature(GameFeature.DizOzev);
        MiniEventUtils.Begin(MiniEventType.DizOzev);
        OfflineLogic.SpendArenaTicket();
        OfflineLogic.FinishArenaFight(isWin: true, 1, 1);
        OfflineLogic.SpendArenaTicket();
        int tokens = MiniEventUtils.TokensOf(MiniEventType.DizOzev);
        Assert.Equal((2, tokens), AfterNextStart());
        OfflineLogic.GiveUpGame();
        OfflineLogic.PlayDizOzevGameByToken();
        Assert.Equal((1, tokens), AfterNextStart());

        (int, int) AfterNextStart() => AfterKill.See(session, static () =>
        {
            // Called twice on purpose: the stake is cleared when it is returned, so the second
            // call adds nothing.
            OfflineLogic.ReturnStake();
            OfflineLogic.ReturnStake();
            return (DBHelper.GetGameData()!.data!.arena_ticket, MiniEventUtils.TokensOf(MiniEventType.DizOzev));
        });
    }

    [Fact]
    public void A_summon_and_its_price_are_stored_together()
    {
        record.ruby = 700;
        OfflineLogic.GetSummonPetShard(1, 11, 600);
        // 700 rubies less 600 leave 100, and eleven shards are there in the same stored state.
        // Neither a paid summon without shards nor shards without payment may survive a kill.
        Assert.Equal((100, 11), AfterKill.See(session, () => (DBHelper.GetGameData()!.ruby, DBHelper.GetGameData()!.data!.shard_pet.Values.Sum())));
        OfflineLogic.GetSummonHelmet(1, 3, 30);
        Assert.Equal((70, 3), AfterKill.See(session, () => (DBHelper.GetGameData()!.data!.helmet_summon_material, DBHelper.GetListDBPlayerHelmet().Count)));
    }

    [Fact]
    public void The_end_of_a_gold_rush_counts_under_the_world_in_which_it_began()
    {
        GameDataManager.getInstance().m_CurWorld = 3;
        OfflineLogic.FinishGoldRush(isWin: true, new());
        // Single also fails if the win was entered under a second world.
        Assert.Equal(("GoldRush-3", 1), Player.game_play_count.Select(count => (count.Key, count.Value.m_WinCount)).Single());
    }

    [Fact]
    public void The_week_counts_nothing_before_its_quests_open()
    {
        // These ten are lost, not saved up: after the feature is unlocked the count starts with
        // the next chest.
        WeeklyQuestUtils.RecordAddWeeklyQuest(WeeklyQuestVariable.OpenChest, 10);
        Player.SetUnlockedFeature(GameFeature.DailyMission);
        WeeklyQuestUtils.RecordAddWeeklyQuest(WeeklyQuestVariable.OpenChest, 1);
        Assert.Equal(1, Player.GetWeeklyQuestPoint("OpenChest"));
    }

    [Fact]
    public void A_gift_code_pays_once_also_when_the_button_was_pressed_twice()
    {
        Answers.PlayUntilTold();
        File.WriteAllText(Path.Combine(session.Folder, "server", "gift_codes.json"), """{"HELLO":{"ruby":50}}""");
        // Both requests are under way before either answer is awaited, as with a double press.
        // Either may come first, so the error codes are sorted before they are compared.
        Task<RedeemGiftCodeResponse> first = OfflineLogic.RedeemGiftCode("HELLO"), second = OfflineLogic.RedeemGiftCode("HELLO");
        Assert.Equal([0, 1401], new[] { first.Result().error_code, second.Result().error_code }.Order());
        Assert.Equal(0, OfflineLogic.RedeemGiftCode("WRONG").Result().success);
        Assert.Equal(200, record.ruby);
    }
}
