/*
 * Checks keys, bonuses, quest counts and the setup of the dungeons by playing them on a freshly
 * loaded record. Each test case gets its own instance: the session field is built first, the
 * constructor then loads the record, and Dispose ends the session. The tests arrange through
 * DBHelper and Player, act through OfflineLogic and read the outcome back, some of them after
 * session.Restart so that what was stored is what counts. CheckNewDayDungeon has to run before a
 * test relies on the keys of the day.
 */
namespace Velduran.Tests;

public sealed class DungeonRuleTests : IDisposable
{
    readonly TemporarySession session = new();

    public DungeonRuleTests() => OfflineMgr.InitData("");

    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    /// <summary>
    /// Read anew at each use, so a tuple taken after a restart or a new day shows the counts of
    /// that moment.
    /// </summary>
    static (int Raid, int Rush, int March) Keys =>
        (DungeonKind.Of(GameMode.BossRaid).Keys, DungeonKind.Of(GameMode.GoldRush).Keys, DungeonKind.Of(GameMode.DungeonChallengeBalrog).Keys);

    public void Dispose() => session.Dispose();

    [Fact]
    public void Gloves_and_the_key_of_a_march_reach_the_disk_together()
    {
        DBHelper.CheckNewDayDungeon();
        var run = new GlovesInTheMaking(10, new(bonus_level: 2, bonus_grade: 3));
        foreach (string bonus in (string[])["hp_1", "atk_2"]) run.Take(GlovesUtils.GetGloveBonusModel(bonus, run.Level)!);
        OfflineLogic.FinishChallengeBalrog(run);
        session.Restart();

        DBPlayerGloves gloves = Assert.Single(DBHelper.GetListDBPlayerGloves());
        // Level 10 plus the bonus of 2 makes 12, and the grade of 3 becomes the rarity. The march
        // has spent the one key of the day, hence the 0.
        Assert.Equal((12, 3, 0), (gloves.level, gloves.rarity, Keys.March));
        Assert.Equal([("HP", 44), ("ATK", 66)], gloves.bonus_stat);
    }

    [Fact]
    public void A_store_of_keys_calls_the_player_only_until_those_of_the_day_are_used()
    {
        DungeonKind rush = DungeonKind.Of(GameMode.GoldRush);
        DBHelper.CheckNewDayDungeon();
        GameFeaturesUtils.Unlock(GameFeature.GoldRush);
        // Far more than the 2 keys of the day, to tell a used-up day from an empty store: 48 are
        // left when HasKeyToUse turns false.
        Player.SetDungeonKey(rush.Mode, 50);
        for (int used = 0; used < rush.KeysOfDay; used++)
        {
            Assert.True(DungeonUtils.HasKeyToUse());
            OfflineLogic.WinDungeon(rush.Mode, 1);
        }
        Assert.Equal((false, true), (DungeonUtils.HasKeyToUse(), rush.Keys > 0));
        session.Calendar.Skip(TimeSpan.FromDays(1));
        DBHelper.CheckNewDayDungeon();
        Assert.True(DungeonUtils.HasKeyToUse());
    }

    [Fact]
    public void Keys_come_once_a_day_and_none_are_taken_away()
    {
        Assert.True(DBHelper.CheckNewDayDungeon());
        Assert.Equal((2, 2, 1), Keys);
        Player.SetDungeonKey(GameMode.GoldRush, 5);
        // Three wins on two keys: the count ends at 0, not at -1.
        for (int runs = 0; runs < 3; runs++) OfflineLogic.WinDungeon(GameMode.BossRaid, 1);
        session.Restart();
        // False after a restart, because the day of the last refill is stored and starting the
        // game again must not bring keys.
        Assert.False(DBHelper.CheckNewDayDungeon());
        Assert.Equal((0, 5, 1), Keys);

        session.Calendar.Skip(TimeSpan.FromDays(1));
        Assert.True(DBHelper.CheckNewDayDungeon());
        // A new day fills up to the daily number and no further: BossRaid goes from 0 to 2,
        // GoldRush keeps its 5 instead of becoming 2 or 7, and the march stays at 1.
        Assert.Equal((2, 5, 1), Keys);
    }

    /// <summary>For what neither the compiler nor the content build notices when a new one lacks it.</summary>
    [Fact]
    public void Every_dungeon_has_all_that_belongs_to_one()
    {
        DBHelper.CheckNewDayDungeon();
        Assert.Empty(DungeonKind.All.SelectMany(WhatIsMissing));
        Assert.Equal(DungeonKind.All.Length, DungeonKind.All.DistinctBy(static kind => kind.WinReport).Count());

        // If two kinds shared one reminder, the later would replace the earlier and fewer would be
        // waiting than there are kinds.
        foreach (DungeonKind kind in DungeonKind.All) kind.Remind(1);
        Assert.Equal(DungeonKind.All.Length, GameSession.Current.Get<LocalNotificationMgr.State>().Waiting.Count);
    }

    /// <summary>
    /// Yields a line for each gap instead of stopping at the first, so a failure lists them
    /// together. The keys of the day must have been handed out before, since they are compared with
    /// daily_key.
    /// </summary>
    static IEnumerable<string> WhatIsMissing(DungeonKind kind)
    {
        if (DBHelper.GetDBDungeon($"{kind.Mode}") is not { daily_key: > 0 and var keys } || kind.Keys != keys) yield return $"keys of the day for {kind.Mode}";
        if (DBHelper.GetShopItemByNameCode($"NotEnoughResource_key_{kind.Mode}") == null) yield return $"keys to buy for {kind.Mode}";
        if (!GameFeaturesUtils.Opening.Contains(kind.Feature)) yield return $"what opens {kind.Mode}";
        if (DungeonBattle.Of(kind.Mode, level: 1).LoadRoom() == null) yield return $"a room for {kind.Mode}";
    }

    [Theory]
    [InlineData(GameMode.BossRaid, 1, 0)]
    [InlineData(GameMode.GoldRush, 0, 1)]
    [InlineData(GameMode.FallenWarrior, 0, 0)]
    internal void Two_of_the_dungeons_count_for_the_quests_of_the_day(GameMode mode, int raids, int rushes)
    {
        Player.SetUnlockedFeature(GameFeature.DailyMission);
        OfflineLogic.WinDungeon(mode, 1);
        Assert.Equal((raids, rushes), AfterKill.See(session, () => (Player.GetDailyQuestPoint("ClearBossRaid"), Player.GetDailyQuestPoint("ClearGoldRush"))));
    }

    /// <summary>
    /// A roll of 29 still wins at a rate of 0.29, although 0.29 * 100 lies just below 29 in double
    /// arithmetic; 30 wins nothing. A setting that names only another mode leaves GoldRush at 0,
    /// whereas an unreadable number, a mode listed twice or an unknown mode brings back the usual
    /// rates, which give 2 for a roll of 51.
    /// </summary>
    [Theory]
    [InlineData(null, 50, 1.5f)]
    [InlineData(null, 51, 2)]
    [InlineData(null, 100, 3)]
    [InlineData("GoldRush-(0.29_2)", 29, 2)]
    [InlineData("GoldRush-(0.29_2)", 30, 0)]
    [InlineData("BossRaid-(1_2)", 0, 0)]
    [InlineData("GoldRush-(half_9)", 51, 2)] // what cannot be read counts as the usual rates
    [InlineData("GoldRush-(1_9)|GoldRush-(1_8)", 51, 2)]
    [InlineData("Cellar-(1_9)", 51, 2)]
    public void The_bonus_follows_its_rates(string? rates, int thrown, float multiplier)
    {
        if (rates != null) DBHelper.SaveConfigs<DBGameConfig>([new() { id = 9001, name = "cf_bonus_reward_game_mode", value = rates }]);
        Assert.Equal(multiplier, DungeonUtils.GetGameModeBonusReward(GameMode.GoldRush, thrown));
    }

    [Fact]
    public void A_quest_that_an_update_has_replaced_can_still_be_finished()
    {
        Player.SetNewQuestQueue(134);
        // Overwritten after the quest is set, so the saved type is ClearChapter whatever the row
        // of quest 134 says. The assertion asks with that row.
        Player.quest_queue.type = QuestQueueType.ClearChapter;
        Player.SetDungeonBestLevel(GameMode.GoldRush, 7);
        QuestQueueUtils.RecordReached();
        Assert.True(QuestQueueUtils.IsComplete(DBHelper.GetCurrentDBQuestQueue()!));
    }
}
