using static Velduran.MyLocalNotificationManager;

namespace Velduran;

/// <summary>What is fixed about one of the dungeons. Its row of <see cref="DBDungeon"/> says what a designer may change.</summary>
/// <param name="Mode">Its keys, texts and pictures bear this name.</param>
/// <param name="Feature">Opens it.</param>
/// <param name="Treasure">What lies there.</param>
/// <param name="TreasureOf">How much of it in a level.</param>
sealed record DungeonKind(GameMode Mode, GameFeature Feature, RewardType Treasure, Func<int, double> TreasureOf)
{
    /// <summary>In the order in which they open.</summary>
    public static readonly DungeonKind[] All =
    [
        new(GameMode.BossRaid, GameFeature.BossRaid, RewardType.ruby, DBHelper.GetBossRaidReward)
        {
            KeysFrom = GameFeature.Monopoly, Remind = SendNoti_Dungeon_BossRaid, WinReport = "bossraid_win",
            CanAutoSweep = true, Deed = Deed.WinBossRaid,
        },
        new(GameMode.GoldRush, GameFeature.GoldRush, RewardType.gold, DBHelper.GetGoldRushReward)
        {
            KeysFrom = GameFeature.Monopoly, Remind = SendNoti_Dungeon_GoldRush, WinReport = "goldrush_win",
            CanAutoSweep = true, Deed = Deed.WinGoldRush, MostLevels = 172,
        },
        new(GameMode.FallenWarrior, GameFeature.FallenWarrior, RewardType.relic_material, DBHelper.GetFallenWarriorReward)
        {
            KeysFrom = GameFeature.WhackAMole, Remind = SendNoti_Dungeon_FallenWarrior, WinReport = "win_fallen_warrior",
            CanAutoSweep = true, Deed = Deed.WinFallenWarrior, IsTimed = false,
        },
        new(GameMode.TyrantDragon, GameFeature.TyrantDragon, RewardType.trait_material, DBHelper.GetTyrantDragonMaterialRewardByLevel)
        {
            KeysFrom = GameFeature.WhackAMole, Remind = SendNoti_Dungeon_TyrantDragon, WinReport = "win_tyrant_dragon",
            Deed = Deed.ChaseDragon, Record = static player => (player.tyrant_dragon_highest_score, player.tyrant_dragon_best_chest_reward),
        },
        new(GameMode.DungeonChallengeBalrog, GameFeature.DungeonChallengeBalrog, RewardType.gloves, static _ => 0)
        {
            KeysFrom = GameFeature.DizOzev, Remind = SendNoti_Dungeon_Balrog, WinReport = "challenge_balrog_reward_gloves", IsTimed = false,
        },
    ];

    /// <summary>The game that is offered when its keys have run out.</summary>
    public required GameFeature KeysFrom { get; init; }

    /// <summary>Tells the player of new keys in so many minutes.</summary>
    public required Action<int> Remind { get; init; }

    /// <summary>What reports call its prize.</summary>
    public required string WinReport { get; init; }

    /// <summary>The next level may follow a win by itself.</summary>
    public bool CanAutoSweep { get; init; }

    /// <summary>One clock runs through all its waves.</summary>
    public bool IsTimed { get; init; } = true;

    /// <summary>However many more the tables may have.</summary>
    public int MostLevels { get; init; } = int.MaxValue;

    /// <summary>In place of levels to choose from: the most damage in a run, and the most chests. Each run begins with the first level.</summary>
    public Func<DBUserProperty, (double Damage, int Chests)>? Record { get; init; }

    /// <summary>What its wins count as, if anyone counts them.</summary>
    public Deed? Deed { get; init; }

    /// <summary>What it pays in: rubies, once its treasure could do nothing for the player any more.</summary>
    public RewardType Prize => PrizeIn(1).type;

    public string Title => $"Dungeon/{Mode}";

    /// <summary>The title in the player's language.</summary>
    public string Name => LanguageUtils.GetLocalizeShort($"{Mode}", LanguageCategory.Dungeon);

    public string About => $"Dungeon/info_{Mode}";

    public string NoKeyLeft => $"Dungeon/not_enough_dungeon_{Mode}_key";

    public string Icon => GameFeaturesUtils.GetFeatureImage(Feature);

    public string KeyIcon => $"Images/UI/key_{Mode}";

    public bool IsOpen => GameFeaturesUtils.IsUnlockedFeature(Feature);

    /// <summary>Those that the player holds.</summary>
    public int Keys => Player?.GetDungeonKey(Mode) ?? 0;

    public int KeysOfDay => DBHelper.GetDungeonDailyKey(Mode);

    public int MaxLevel => Math.Min(DBHelper.GetDungeonMaxLevel(Mode), MostLevels);

    public double PrizeOf(int level) => PrizeIn(level).count;

    /// <summary>The last one is followed by itself: it pays best.</summary>
    public int LevelAfter(int won) => Math.Min(won + 1, MaxLevel);

    /// <summary>The highest that the player has come to.</summary>
    public int BestLevel => Record is { } record && Player is { } player ? Math.Min(record(player).Chests + 1, MaxLevel) : DBHelper.GetDungeonBestLevel(Mode);

    static DBUserProperty? Player => DBHelper.GetGameData()?.data;

    public static DungeonKind Of(GameMode mode) => All.First(kind => kind.Mode == mode);

    /// <summary>The dungeon that such a quest leads to, if it is one for dungeons.</summary>
    public static DungeonKind? AskedForBy(QuestQueueType quest) => Array.Find(All, kind => kind.Deed?.IsAskedForBy(quest) == true);

    ItemRewardData PrizeIn(int level) => Usefulness.ForPlayer(new ItemRewardData { type = Treasure, count = TreasureOf(level) });

    /// <summary>The player has won this level, or has a record where there are no levels.</summary>
    public bool IsDone(int level) => Record is { } record ? Player is { } player && record(player).Damage > 0 : GameUtils.IsClearDungeonModeChapter(Mode, level);
}
