/*
 * Performs the deeds of a table one by one and compares which counters moved, and by how much,
 * with the text written beside each. Counted flattens the lists into one dictionary, with the
 * list's short name before the task: chain, day, week, life, fair, rookie or pass. Does takes that
 * picture before and after a deed and writes the difference in the form the table uses. The test
 * also holds Asked, what the config tables wait for, against the deeds. All deeds run on one
 * player, so each starts from what the earlier ones left.
 */
namespace Velduran.Tests;

/// <summary>Which lists hear of what the player does. A deed that forgets one fails here, and so does a task that no deed counts.</summary>
public sealed class DeedTests : ScreenTest
{
    /// <summary>
    /// Shared by the deeds that open or pay for a chest; its category is what makes them count as
    /// OpenChest.
    /// </summary>
    static readonly DBShopItem chest = new() { name_code = "Chest", category = "Chest", box = "DragonHoard" };

    /// <summary>The quest on the home screen asks for what "chain" says.</summary>
    static readonly (string deed, string counted, Action act)[] deeds =
    [
        ("a monster falls", "chain DefeatEnemy +1, day DefeatEnemy +1, pass DefeatEnemy +1", static () => Listener.EnemyFell(null!)),
        ("a part of a wave is beaten", "day ClearStage +1, pass ClearStage +1", static () => Listener.SubwaveBeaten()),
        ("a chapter is tried", "chain TryNormal +1", static () => TryChapter(isWon: false)),
        ("a chapter is won", "chain ClearChapter +1, rookie CLEAR_CHAPTER +1", static () => TryChapter(isWon: true)),
        ("a boss raid is won", "chain ClearBossRaid +1, day ClearBossRaid +1, pass ClearBossRaid +1, rookie CLEAR_BOSS_RAID +1", static () => Win(GameMode.BossRaid)),
        ("a gold rush is won", "chain ClearGoldRush +1, day ClearGoldRush +1, pass ClearGoldRush +1, rookie CLEAR_GOLD_RUSH +1", static () => Win(GameMode.GoldRush)),
        ("a fallen warrior is beaten", "chain ClearFallenWarrior +1", static () => Win(GameMode.FallenWarrior)),
        ("the dragon got away", "chain TryTyrantDragon +1", static () => OfflineLogic.FinishTyrantDragon(1, 7, isKilled: false)),
        ("gear is summoned", "chain SummonGear +5, day OpenChest +5, pass OpenChest +5, rookie SUMMON_GEAR +5", static () => OfflineLogic.GetSummonAllTypeEquipemntShard(1, 5, 0)),
        ("skills are summoned", "chain SummonSkill +5, day OpenChest +5, pass OpenChest +5, rookie SUMMON_SKILL +5", static () => OfflineLogic.GetSummonSkillShard(1, 5, 0)),
        ("pets are summoned", "chain SummonPet +5, day OpenChest +5, pass OpenChest +5, rookie SUMMON_PET +5", static () => OfflineLogic.GetSummonPetShard(1, 5, 0)),
        ("helmets are summoned", "", static () => OfflineLogic.GetSummonHelmet(1, 5, 0)),
        ("ten chests are opened", "day OpenChest +10, fair OpenChest +10, life OpenChest +10, week OpenChest +10", static () => OfflineLogic.Buy10ShopItem(chest, new() { alt_price_unit = "free" }, false)),
        ("a chest is paid for", "day OpenChest +1, fair OpenChest +1, life OpenChest +1, life PurchaseShop +1, week OpenChest +1", static () => OfflineLogic.PurchaseShopItem(new() { transactionId = "one" }, chest)),
        ("the chest at the road is opened", "day OpenChest +1, fair OpenChest +1, life OpenChest +1, week OpenChest +1", static () => OfflineLogic.ClaimStartChest("DragonHoard")),
        ("a video is skipped", "day WatchAds +1, pass WatchAds +1, rookie WATCH_ADS +1", static () => QZAdUtils.ShowAdsAsync("test").Forget()),
        ("a spirit gives its blessing", "rookie RECEIVE_FAVOUR +1", static () => OfflineLogic.ClaimFavour(FavourType.kratos)),
        ("a quest of the day is claimed", "day CompleteDailyQuests +1", static () => OfflineLogic.ClaimDailyQuest(DBHelper.GetListDailyQuest().First(static quest => quest.variable == "Login"))),
        ("a quest of the week is claimed", "week WeeklyToken +10", static () => OfflineLogic.ClaimWeeklyQuest(DBHelper.GetListWeeklyQuest().First(static quest => quest.variable == "Login"))),
        ("rubies are spent", "life SpentRuby +30", static () => OfflineLogic.DoRerollRuby(2, 30)),
        ("gear rises", "life EquipmentLevel +3", static () => OfflineLogic.DoEnhanceAllEquipment(EquipmentType.weapon)),
        ("a talent is learned", "life UpgradeTalent +1", static () => OfflineLogic.DoUpgrade(OfflineLogic.CheckUpgradeStatus())),
        ("a hero rises", "life AccLevel +1", static () => HeroUtils.LevelUp(DBHelper.GetListUnlockedHero()[0], 2)),
        ("a hero joins", "life AccLevel +1", static () => OfflineLogic.Pay(new OfferData { heroes = { ["Witch"] = 1 } }, "test")),
        ("a grave is dug", "chain MineTotalGraves +1", static () => OfflineLogic.UseGraveyardTool(CastleGraveyardItemType.Shovel, CastleGraveyardUtils.EnterBoard().board_data.FindIndex(static grave => grave.is_connected && !grave.is_dig))),
        ("a research is done", "chain ResearchUpgrade +1", FinishResearch),
        ("attack is trained", "chain EnhanceATK +3, rookie ENHANCE_ATK +3", static () => Train(HeroMainStat.ATK)),
        ("health is trained", "chain EnhanceHP +3, rookie ENHANCE_HP +3", static () => Train(HeroMainStat.HP)),
        ("recovery is trained", "chain EnhanceHPReco +3, rookie ENHANCE_HP_RECOVERY +3", static () => Train(HeroMainStat.HPRecovery)),
        ("speed is trained", "chain EnhanceASPD +3, rookie ENHANCE_ASPD +3", static () => Train(HeroMainStat.ASPD)),
        ("the chance of a critical hit is trained", "chain EnhanceCriticalHitChance +3, rookie ENHANCE_CRITICAL_HIT_CHANCE +3", static () => Train(HeroMainStat.CritChance)),
        ("its damage is trained", "chain EnhanceCriticalHitDamage +3, rookie ENHANCE_CRITICAL_HIT_DAMAGE +3", static () => Train(HeroMainStat.CritDmg)),
        ("a second shot is trained", "chain EnhanceDoubleShot +3", static () => Train(HeroMainStat.DoubleShotChance)),
        ("a third shot is trained", "chain EnhanceTripleShot +3", static () => Train(HeroMainStat.TripleShotChance)),
        ("what nobody asks for is trained", "", static () => Train(HeroMainStat.NormalEnemyDmg)),
    ];

    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    /// <summary>
    /// Fetched from the battle that is really running, so it only works once the home scene is
    /// loaded. Single fails if the quests were not registered as a listener, or twice.
    /// </summary>
    static IBattleListener Listener => InGameBase.instance!.m_BattleController.Listeners.OfType<BattleQuests>().Single();

    [Fact]
    public void Every_list_hears_of_what_it_counts()
    {
        // A fixed day keeps whatever depends on the date, such as the running pass season, the
        // same on each run. Noon leaves twelve hours to the next midnight, which would reset the
        // daily counts.
        session.Calendar.Set(new(2040, 2, 10, 12, 0, 0));
        // Features are unlocked because a locked list may count nothing: the weekly quests, for
        // one, ignore deeds until theirs is open.
        DBGameData record = SamplePlayer.At(1, 1, 2, [.. Enum.GetValues<GameFeature>().Where(static feature => feature != GameFeature.None)]);
        (record.gold, record.ruby, Player.hero_material, Player.research_material) = (1e9, 1e5, 100_000, 100_000);
        // Enough shards for three levels, which is where the +3 of "gear rises" comes from. A
        // different factor here needs a different number there.
        Player.shard_equipment[DBHelper.GetEquipmentByType("weapon")[0].name_code] = 3 * PlayerCollection.ShardsPerLevel;
        DBHelper.SetCurrentDayChallenge(7);
        // Without ads the video deed completes at once and still has to count as watched.
        QZAdUtils.SetRemoveAds(true);
        SceneConfig.LoadScene(new SceneHome());
        Wait(1);
        // Gives each daily task of the pass an entry in the player record, so that the deeds can
        // be counted whichever tasks the record held before.
        foreach (DBBattlePassTask task in PassTasks()) Player.bp_daily_tasks[$"{task.quest_id}"] = new() { QuestId = task.quest_id };
        // Counts today's visit, which the login tasks need: no deed in the table logs in, and the
        // check below accepts such a task only if its count is already above zero.
        HomeFeatures.CheckNewDay();
        // Has to be read before the deeds run, since Does replaces the table of the quest chain
        // with a single line.
        string[] asked = [.. Asked().Distinct()];
        // Case is ignored because the rookie list writes its kinds in capitals.
        IEnumerable<string> visits = Counted().Where(static task => task.Value > 0 && task.Key.EndsWith(" Login", StringComparison.OrdinalIgnoreCase)).Select(static task => task.Key);
        // Cuts "day OpenChest +5" down to "day OpenChest" and leaves over what is asked for but
        // neither visited nor listed. A new kind of task in the tables fails here until a deed for
        // it is added.
        Assert.Empty(asked.Except([.. visits, .. deeds.SelectMany(static deed => deed.counted.Split(", ")).Select(static count => count.Split(" +")[0])]));

        // Faults are collected instead of failing at the first, so one run names each deed that is
        // off together with what it really counted.
        List<string> faults = [];
        foreach ((string deed, string expected, Action act) in deeds)
            if (Does(act, expected) is var actual && actual != expected) faults.Add($"{deed}: {actual}");
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>Whatever a quest, task or achievement of the tables waits for.</summary>
    static IEnumerable<string> Asked() =>
    [
        .. DBHelper.GetList<DBQuestQueue>().Select(static quest => "chain " + quest.quest_type),
        .. DBHelper.GetList<DBDailyQuest>().Select(static quest => "day " + quest.variable),
        .. DBHelper.GetList<DBWeeklyQuest>().Select(static quest => "week " + quest.variable),
        .. DBHelper.GetList<DBGameAchievement>().Select(static quest => "life " + quest.variable),
        .. DBHelper.GetList<DBSeasonEventQuest>().Select(static quest => "fair " + quest.variable),
        .. DBHelper.GetList<DBChallengePeriod>().Select(static quest => "rookie " + quest.quest_type),
        .. DBHelper.GetList<DBBattlePassTask>().Select(static task => "pass " + task.action),
    ];

    /// <summary>
    /// Returns something like "chain SummonGear +5, day OpenChest +5", sorted by character code.
    /// The expected texts must follow the same order and spacing, because they are compared as
    /// plain strings. An empty text means that no counter moved.
    /// </summary>
    static string Does(Action act, string expected)
    {
        // The chain has just one quest at a time, so the wanted one must be put up before the
        // deed. The pattern takes the second word: "chain ClearBossRaid +1, day ..." gives
        // ClearBossRaid. Deeds without a chain entry keep the quest of the deed before.
        if (expected.Split(' ') is ["chain", var asked, ..])
        {
            // The goal of 99 lies beyond what any deed adds, so the quest is not completed midway.
            // The three values serve TryChapter as the chapter and Win, which reads only the
            // first, as level 1.
            DBHelper.SaveConfigs<DBQuestQueue>([new() { id = 1, index = 1, quest_type = asked, goal = 99, data = new() { list_value = [1, 2, 5] }, reward = [new() { item_type = "ruby" }] }]);
            Player.SetNewQuestQueue(1);
        }
        // Taken after the quest was changed, as the change itself gives the chain another key and
        // would otherwise show up as part of the deed.
        Dictionary<string, int> before = Counted();
        act();
        // A task that had no count before starts from zero. The format puts a sign before the
        // number, so 3 becomes "+3" and a counter that fell by 2 would read "-2" and be reported
        // too.
        return string.Join(", ", Counted().Where(task => task.Value != before.GetValueOrDefault(task.Key))
            .Select(task => $"{task.Key} {task.Value - before.GetValueOrDefault(task.Key):+0;-0}").Order(StringComparer.Ordinal));
    }

    /// <summary>
    /// Limited to the daily tasks of the running season. It needs a season to be running, or the
    /// access to its config throws.
    /// </summary>
    static IEnumerable<DBBattlePassTask> PassTasks() => DBHelper.GetList<DBBattlePassTask>().Where(static task => task.season == BattlePassUtils.Running!.Config.season && BattlePassUtils.TypeOf(task) == BPTaskType.Daily);

    /// <summary>What every list has counted.</summary>
    static Dictionary<string, int> Counted()
    {
        Dictionary<string, int> counted = [];
        // The key carries the kind of the current quest, so only that one kind of the chain can be
        // seen at a time.
        counted["chain " + Player.quest_queue.type] = Player.quest_queue.current_progress;
        foreach ((string task, int count) in Player.daily_quest_record.quests) counted["day " + task] = count;
        foreach ((string task, int count) in Player.weekly_quest_record.quests) counted["week " + task] = count;
        foreach ((string task, int count) in Player.game_achievement_record.quests) counted["life " + task] = count;
        foreach ((SeasonEventQuestType task, int count) in Player.season_event_data.quest_progress) counted["fair " + task] = count;
        // Several quests may ask for the same kind; the first one found gives the count. For the
        // pass below it is the last one that stays.
        foreach (DBChallengePeriod quest in DBHelper.Get7DaysChallengeData()) counted.TryAdd("rookie " + quest.quest_type, DBHelper.GetChallengeQuestPoint(quest.Uid()));
        foreach (DBBattlePassTask task in PassTasks()) counted["pass " + task.action] = BattlePassUtils.GetQuestPoint(task);
        return counted;
    }

    static void TryChapter(bool isWon)
    {
        // The chapter comes from the chain quest that Does has just put up, here 1, 2 and 5. The
        // attempt is therefore made at exactly the chapter the quest asks for.
        List<int> chapter = DBHelper.GetCurrentDBQuestQueue()!.data.list_value;
        DBHelper.SetTryNormal(chapter[0], chapter[1], chapter[2]);
        // A win is entered in the world's record before the listener hears of it, so whoever
        // counts on BattleWon finds the chapter already beaten. A loss leaves no record and must
        // not count as ClearChapter.
        if (isWon) WorldUtils.RecordWin(chapter[0], chapter[1], chapter[2]);
        if (isWon) Listener.BattleWon();
        else Listener.BattleLost("die");
    }

    static void Win(GameMode dungeon)
    {
        int level = DBHelper.GetCurrentDBQuestQueue()!.data.list_value[0];
        // The best level is raised first, so that the win is counted with the level already
        // reached. Both calls use the level the quest names.
        DungeonUtils.RaiseBestLevel(dungeon, level);
        OfflineLogic.WinDungeon(dungeon, level);
    }

    static void FinishResearch()
    {
        // Takes whichever research is open at that moment, and throws if none is. Skipping
        // finishes it right after the start, so the calendar need not be moved.
        DBResearch first = CastleResearchUtils.OpenLevels.First();
        OfflineLogic.DoResearch(first.type, first.level);
        OfflineLogic.DoSkipResearch();
    }

    /// <summary>
    /// Trains three steps from the level the player has now, hence the +3 in each line on training
    /// that counts. The level is read on each call and not assumed to be the starting one.
    /// </summary>
    static void Train(HeroMainStat stat) => OfflineLogic.UpgradeMainStat(stat, Player.GetMainUpgradeLevel(stat), 3, 0);
}
