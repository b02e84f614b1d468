namespace Velduran;

/// <summary>
/// Something that the player does, and what every list of quests calls it. Whoever does it says only <c>Deed.OpenChest.Count(10)</c>.
/// Visits are missing here: each list counts them by its own calendar.
/// </summary>
sealed class Deed
{
    static readonly List<Deed> all = [];

    public static readonly Deed
        DefeatEnemy = new(QuestQueueType.DefeatEnemy, DailyQuestVariable.DefeatEnemy, BattlePassQuestVariable.DefeatEnemy),
        BeatSubwave = new(DailyQuestVariable.ClearStage, BattlePassQuestVariable.ClearStage),
        Fight = new(QuestQueueType.TryNormal, QuestQueueType.ClearChapter, ChallengeQuestType.CLEAR_CHAPTER),
        WinBossRaid = new(QuestQueueType.ClearBossRaid, DailyQuestVariable.ClearBossRaid, ChallengeQuestType.CLEAR_BOSS_RAID, BattlePassQuestVariable.ClearBossRaid),
        WinGoldRush = new(QuestQueueType.ClearGoldRush, DailyQuestVariable.ClearGoldRush, ChallengeQuestType.CLEAR_GOLD_RUSH, BattlePassQuestVariable.ClearGoldRush),
        WinFallenWarrior = new(QuestQueueType.ClearFallenWarrior),
        ChaseDragon = new(QuestQueueType.TryTyrantDragon),
        OpenChest = new(DailyQuestVariable.OpenChest, WeeklyQuestVariable.OpenChest, GameAchievementVariable.OpenChest, SeasonEventQuestType.OpenChest),
        WatchVideo = new(DailyQuestVariable.WatchAds, ChallengeQuestType.WATCH_ADS, BattlePassQuestVariable.WatchAds),
        ReceiveFavour = new(ChallengeQuestType.RECEIVE_FAVOUR),
        ClaimDailyQuest = new(DailyQuestVariable.CompleteDailyQuests),
        SpendRuby = new(GameAchievementVariable.SpentRuby),
        PayMoney = new(GameAchievementVariable.PurchaseShop),
        PromoteHero = new(BattlePassTaskNameCode.CharacterPromote),
        GainLevel = new(GameAchievementVariable.AccLevel) { Total = static _ => DBHelper.GetGameData()!.level },
        RaiseGear = new(GameAchievementVariable.EquipmentLevel) { Total = HighestGear },
        LearnTalent = new(GameAchievementVariable.UpgradeTalent) { Total = static _ => UpgradeUtils.Purchases },
        DigGrave = new(QuestQueueType.MineTotalGraves) { Total = static player => player.graveyard_total_mined },
        Research = new(QuestQueueType.ResearchUpgrade) { Total = static player => player.GetTotalResearch() };

    /// <summary>What is summoned or trained.</summary>
    static readonly Dictionary<Enum, Deed> byKind = new()
    {
        [SummonType.Gear] = Summon(SummonType.Gear, QuestQueueType.SummonGear, ChallengeQuestType.SUMMON_GEAR),
        [SummonType.Skill] = Summon(SummonType.Skill, QuestQueueType.SummonSkill, ChallengeQuestType.SUMMON_SKILL),
        [SummonType.Pet] = Summon(SummonType.Pet, QuestQueueType.SummonPet, ChallengeQuestType.SUMMON_PET),
        [HeroMainStat.ATK] = Train(HeroMainStat.ATK, QuestQueueType.EnhanceATK, ChallengeQuestType.ENHANCE_ATK),
        [HeroMainStat.HP] = Train(HeroMainStat.HP, QuestQueueType.EnhanceHP, ChallengeQuestType.ENHANCE_HP),
        [HeroMainStat.HPRecovery] = Train(HeroMainStat.HPRecovery, QuestQueueType.EnhanceHPReco, ChallengeQuestType.ENHANCE_HP_RECOVERY),
        [HeroMainStat.ASPD] = Train(HeroMainStat.ASPD, QuestQueueType.EnhanceASPD, ChallengeQuestType.ENHANCE_ASPD),
        [HeroMainStat.CritChance] = Train(HeroMainStat.CritChance, QuestQueueType.EnhanceCriticalHitChance, ChallengeQuestType.ENHANCE_CRITICAL_HIT_CHANCE),
        [HeroMainStat.CritDmg] = Train(HeroMainStat.CritDmg, QuestQueueType.EnhanceCriticalHitDamage, ChallengeQuestType.ENHANCE_CRITICAL_HIT_DAMAGE),
        [HeroMainStat.DoubleShotChance] = Train(HeroMainStat.DoubleShotChance, QuestQueueType.EnhanceDoubleShot),
        [HeroMainStat.TripleShotChance] = Train(HeroMainStat.TripleShotChance, QuestQueueType.EnhanceTripleShot),
    };

    readonly Enum[] tasks;

    Deed(params Enum[] tasks)
    {
        this.tasks = tasks;
        all.Add(this);
    }

    /// <summary>How far the player has come with it, if the record tells.</summary>
    Func<DBUserProperty, int>? Total { get; init; }

    /// <summary>To summon something or train a stat; none where nobody counts that.</summary>
    public static Deed? Of(Enum kind) => byKind.GetValueOrDefault(kind);

    public bool IsAskedForBy(Enum task) => tasks.Contains(task);

    /// <summary>The stat whose levels a task asks for, if it is such a task.</summary>
    public static HeroMainStat? StatOf(Enum task) => byKind.FirstOrDefault(deed => deed.Value.IsAskedForBy(task)).Key as HeroMainStat?;

    /// <summary>All tasks of one list whose progress can be looked up, with that progress: it also holds what was done before anyone counted.</summary>
    public static IEnumerable<(T Task, int Total)> Reached<T>() where T : struct, Enum => DBHelper.GetGameData()?.data is not { } player ? [] :
        from deed in all where deed.Total != null from task in deed.tasks.OfType<T>() select (task, deed.Total!(player));

    /// <summary>Called when it is done and stands in the player's record. Each kill comes here, so nothing is made.</summary>
    public void Count(int times = 1)
    {
        int? total = DBHelper.GetGameData()?.data is { } player ? Total?.Invoke(player) : null;
        foreach (Enum task in tasks) Tell(task, times, total);
    }

    static void Tell(Enum task, int times, int? total)
    {
        switch (task)
        {
            case QuestQueueType.DefeatEnemy: QuestQueueUtils.RecordAddQuestQueue(QuestQueueType.DefeatEnemy, times); break;
            case QuestQueueType: QuestQueueUtils.RecordReached(); break;
            case DailyQuestVariable daily: DailyQuestUtils.RecordAddDailyQuest(daily, times); break;
            case WeeklyQuestVariable weekly: WeeklyQuestUtils.RecordAddWeeklyQuest(weekly, times); break;
            case GameAchievementVariable achievement when total is { } reached: GameAchievementUltis.Raise(achievement, reached); break;
            case GameAchievementVariable achievement: GameAchievementUltis.RecordAddGameAchievement(achievement, times); break;
            case ChallengeQuestType.CLEAR_CHAPTER: Challenge7DaysUtils.RecordClearChapterChallenge(); break;
            case ChallengeQuestType challenge when total is { } reached: Challenge7DaysUtils.RecordChallengeQuest(challenge, reached); break;
            case ChallengeQuestType challenge: Challenge7DaysUtils.RecordAddChallengeQuest(challenge, times); break;
            case BattlePassQuestVariable pass: BattlePassUtils.RecordAddBattlePassQuest(pass, times); break;
            case SeasonEventQuestType fair: SeasonEventUtils.RecordAddQuestScore(fair, times); break;
            case BattlePassTaskNameCode world: AchievementUtils.RecordAchievement(world.ToString(), times); break;
            default: throw new ArgumentOutOfRangeException(nameof(task), task, "No list has such tasks.");
        }
    }

    /// <summary>The day and the pass count summons as opened chests.</summary>
    static Deed Summon(SummonType type, QuestQueueType quest, ChallengeQuestType challenge) =>
        new(quest, challenge, DailyQuestVariable.OpenChest, BattlePassQuestVariable.OpenChest) { Total = player => player.GetSummonTotalPoint(type.ToString()) };

    static Deed Train(HeroMainStat stat, params Enum[] tasks) => new(tasks) { Total = player => player.GetMainUpgradeLevel(stat) };

    /// <summary>The highest level that any piece has, be it of the collection or of the bag.</summary>
    static int HighestGear(DBUserProperty player) =>
        player.list_owned_equipment.Values.Concat(DBHelper.GetList<DBPlayerEquipmentItem>().Select(static piece => piece.level)).DefaultIfEmpty().Max();
}
