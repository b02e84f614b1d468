using static Velduran.GameFeature;

namespace Velduran;

/// <summary>Which features are open to the player, and what opens the others. What once was open stays so.</summary>
static class GameFeaturesUtils
{
    /// <summary>
    /// In the order in which they open when several could. What is missing here waits for nothing: it opens with another
    /// feature, or at something that happens in front of the player.
    /// </summary>
    static readonly OrderedDictionary<GameFeature, FeatureGate> gates = new()
    {
        [StoryMode] = new OpenGate(),
        [Mail] = new OpenGate(),
        [Ranking] = new ChapterGate(1, 1, 9),
        [Shop] = new QuestGate(12),
        [Loadout] = new FeaturesGate(SummonGear),
        [SummonPet] = new QuestGate(36),
        [SummonSkill] = new QuestGate(25),
        [SummonHelmet] = new ChapterGate(3, 3, 5),
        [BossRaid] = new QuestGate(43),
        [GoldRush] = new QuestGate(44),
        [X2Speed] = new ChapterGate(1, 1, 5),
        [Graveyard] = new ChapterGate(1, 3, 9),
        [Research] = new OwnGate(player => player.IsUnlockedFeature(Graveyard) && player.research_material >= 200) { OpensByItself = false },
        [Defeat] = new OwnGate(_ => GamePlayerPrefs.GetInt(GamePlayerPrefs.PREF_FIRST_DEFEAT) > 0) { OpensByItself = false },
        [FallenWarrior] = new ChapterGate(1, 7, 4) { After = BossRaid },
        [Relic] = new OwnGate(player => player.IsUnlockedFeature(FallenWarrior) && player.relic_material >= 10),
        [TyrantDragon] = new ChapterGate(1, 9, 10) { After = BossRaid },
        [Trait] = new ChapterGate(1, 9, 10),
        [DungeonChallengeBalrog] = new ChapterGate(2, 5, 9) { After = BossRaid, CountsTries = _ => true },
        [Gloves] = new OwnGate(player => player.IsUnlockedFeature(DungeonChallengeBalrog) && DBHelper.GetListDBPlayerGloves().Count > 0),
        [Alchemy] = new ChapterGate(2, 2, 5),
        [HeroLevelup] = new OwnGate(player => player.hero_material > 0),
        [Mastery] = new OwnGate(player => player.mastery_point_common > 0),
        [Skill2] = new ChapterGate(1, 1, 10) { After = SummonSkill },
        [Skill3] = new ChapterGate(1, 2, 10) { After = SummonSkill },
        [Skill4] = new ChapterGate(1, 4, 10) { After = SummonSkill },
        [Skill5] = new ChapterGate(1, 7, 10) { After = SummonSkill },
        [Skill6] = new ChapterGate(2, 1, 10) { After = SummonSkill },
        [Pet2] = new ChapterGate(1, 2, 5) { After = SummonPet },
        [Pet3] = new ChapterGate(1, 3, 10) { After = SummonPet },
        [Pet4] = new ChapterGate(1, 6, 4) { After = SummonPet },
        [Pet5] = new ChapterGate(1, 9, 10) { After = SummonPet },
        [Patrol] = new ChapterGate(1, 2, 2),
        [BeginnerChallenge] = new ChapterGate(1, 1, 9),
        [DailyMission] = new ChapterGate(1, 2, 4),
        [BattlePass] = new ChapterGate(1, 1, 10) { Also = () => BattlePassUtils.GetRunningSeason().running },
        [Favour] = new ChapterGate(1, 2, 5),
        [Login7Day] = new ChapterGate(1, 1, 8) { CountsTries = player => player.IsUnlockedFeature(Defeat) },
        [FlyingBoxRuby] = new ChapterGate(1, 2, 9),
        [FlyingBoxGold] = new ChapterGate(1, 2, 5),
        [FlyingBoxCooldown] = new ChapterGate(1, 3, 4),
        [GraveyardQuickMining] = new OwnGate(player => player.IsUnlockedFeature(Mastery) && player.IsUnlockedFeature(Research)),
        [SpecialEvent] = new FeaturesGate(DizOzev, WhackAMole, Monopoly),
        [Monopoly] = new ChapterGate(1, 2, 10),
        [WhackAMole] = new ChapterGate(1, 1, 10),
        [DizOzev] = new ChapterGate(1, 1, 1),
        [Arena] = new ChapterGate(1, 10, 10),
        [AdRewards] = new ChapterGate(1, 3, 10) { HasOwnWords = true },
        [CollectionBook] = new ChapterGate(1, 2, 5) { HasOwnWords = true },
        [RemoveAds] = new ChapterGate(1, 2, 7),
        [OfferAds] = new ChapterGate(1, 1, 1),
        [GrowthJournal] = new ChapterGate(1, 5, 5),
        [DailyReward] = new ChapterGate(1, 2, 8),
        [PiggyBank] = new ChapterGate(1, 3, 6),
        [GrowthFund] = new ChapterGate(1, 4, 5),
        [DailyEvent] = new ChapterGate(1, 4, 8),
        [SeasonEvent] = new ChapterGate(1, 5, 1),
    };

    /// <summary>What opens together with another feature.</summary>
    static readonly Dictionary<GameFeature, GameFeature[]> company = new()
    {
        [Shop] = [Summon, SummonGear, Loadout],
        [SummonGear] = [Loadout],
        [SummonSkill] = [Skill, Skill1],
        [SummonPet] = [Pet, Pet1],
        [SummonHelmet] = [Helmet],
        [BossRaid] = [Dungeon],
        [Graveyard] = [Castle],
        [DailyMission] = [WeeklyMission, Achievement],
        [Mastery] = [GraveyardQuickMining],
        [Monopoly] = [SpecialEvent],
        [WhackAMole] = [SpecialEvent],
        [DizOzev] = [SpecialEvent],
    };

    /// <summary>Everything that opens as the player goes on.</summary>
    public static IEnumerable<GameFeature> Opening => gates.Keys.Union(company.Values.SelectMany(static features => features));

    /// <summary>False for what only comes along with another feature.</summary>
    public static bool OpensAlone(GameFeature feature) => !company.Values.Any(features => features.Contains(feature));

    static DBUserProperty? Player => DBHelper.GetGameData()?.data;

    public static bool IsUnlockedFeature(GameFeature feature) =>
        Player is { } player && (feature == QuickPatrol || player.IsUnlockedFeature(feature));

    /// <summary>Whether the player has done what it takes.</summary>
    public static bool CanUnlockFeature(GameFeature feature)
    {
        if (Constants.ENABLE_ALL_FEATURES) return true;
        if (Player is not { } player) return false;
        if (Constants.FORCE_UNLOCK_ALL_DUNGEON && DungeonKind.All.Any(kind => kind.Feature == feature)) return true;
        return !gates.TryGetValue(feature, out FeatureGate? gate) || gate.IsPassed(feature, player) && gate.Also();
    }

    /// <summary>Earned, and not open yet.</summary>
    public static bool IsWaiting(GameFeature feature) => !IsUnlockedFeature(feature) && CanUnlockFeature(feature);

    /// <summary>The chapter that leads to it, or to what it opens with; the very first for what waits for no chapter.</summary>
    public static (int world, int level, int chapter) GetUnlockConditionByChapter(GameFeature feature)
    {
        GameFeature opener = OpenerOf(feature);
        return (gates.GetValueOrDefault(opener) as ChapterGate ?? new(1, 1, 1)).ChapterOf(opener);
    }

    public static List<GameFeature> GetListNewFeatureUnlock() =>
        [.. gates.Keys.Where(feature => gates[feature].OpensByItself && IsWaiting(feature))];

    /// <summary>Marks it as open for good, and what comes with it. What was closed before is named, itself first.</summary>
    public static List<GameFeature> SetUnlockFeatures(GameFeature feature) => [.. company.GetValueOrDefault(feature, []).Prepend(feature).Where(SetUnlockFeature)];

    /// <summary>What leads to it, if that is earned and still closed.</summary>
    public static GameFeature? WaitingOpenerOf(GameFeature feature) => OpenerOf(feature) is var opener && gates.ContainsKey(opener) && IsWaiting(opener) ? opener : null;

    /// <summary>What the player still has to do; "" for what needs no words.</summary>
    public static string GetRequirement(GameFeature feature)
    {
        GameFeature opener = OpenerOf(feature);
        return opener == Defeat ? "" : gates.GetValueOrDefault(opener)?.Requirement(opener) ?? "";
    }

    /// <summary>Where players earn something, the best place first.</summary>
    public static GameFeature[] FindFeatureToGetReward(RewardType rewardType) => rewardType switch
    {
        RewardType.gold => [DailyEvent, Shop, Patrol, DailyMission, GoldRush],
        RewardType.ruby => [Shop, Achievement],
        RewardType.shard => [Shop, DailyEvent],
        RewardType.equipment => [Shop],
        RewardType.material => [Patrol, DailyMission],
        RewardType.key => [DailyMission],
        _ => [],
    };

    public static string GetFeatureName(GameFeature feature) => LanguageUtils.GetLocalizeShort(feature.ToString(), LanguageCategory.GameFeatures);

    public static string GetFeatureImage(GameFeature feature) => $"Images/GameFeatureIcon/icFeature_{feature}";

    /// <summary>Its place is a button beside the battle or in the header.</summary>
    public static bool IsFeatureOnMainScreen(GameFeature feature) =>
        feature is X2Speed or Patrol or BeginnerChallenge or PiggyBank or BattlePass or DailyMission or GrowthFund or SeasonEvent or DailyEvent
            or DailyReward or MonthlyCard or SpecialDiscount or DailyChallenge or QuickPatrol or Mail or AdRewards or RemoveAds;

    static GameFeature OpenerOf(GameFeature feature) =>
        gates.ContainsKey(feature) ? feature : company.FirstOrDefault(pair => pair.Value.Contains(feature), new(feature, [])).Key;

    /// <summary>False when it was open already.</summary>
    static bool SetUnlockFeature(GameFeature feature)
    {
        if (Player is not { } player || player.IsUnlockedFeature(feature)) return false;
        player.SetUnlockedFeature(feature);
        QZGameLog.LogEvent(QZGameLogCode.feature_unlock, ("feature_name", feature.ToString()), ("chapter_id", QZGameLog.GetChapterTracking().Replace('_', '|')));
        return true;
    }
}
