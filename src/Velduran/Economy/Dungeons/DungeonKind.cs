using static Velduran.MyLocalNotificationManager;

namespace Velduran;

/// <summary>What is fixed about one of the dungeons.</summary>
/// <param name="Feature">Opens it.</param>
/// <param name="Prize">What it pays in.</param>
/// <param name="PrizeOf">How much of it a level pays.</param>
/// <param name="KeysFrom">The game that is offered when its keys have run out.</param>
/// <param name="Remind">Tells the player of new keys in so many minutes.</param>
sealed record DungeonKind(GameMode Mode, GameFeature Feature, RewardType Prize, Func<int, double> PrizeOf, GameFeature KeysFrom, Action<int> Remind)
{
    /// <summary>In the order in which they open.</summary>
    public static readonly DungeonKind[] All =
    [
        new(GameMode.BossRaid, GameFeature.BossRaid, RewardType.ruby, DBHelper.GetBossRaidReward, GameFeature.Monopoly, SendNoti_Dungeon_BossRaid),
        new(GameMode.GoldRush, GameFeature.GoldRush, RewardType.gold, DBHelper.GetGoldRushReward, GameFeature.Monopoly, SendNoti_Dungeon_GoldRush),
        new(GameMode.FallenWarrior, GameFeature.FallenWarrior, RewardType.relic_material, DBHelper.GetFallenWarriorReward, GameFeature.WhackAMole,
            SendNoti_Dungeon_FallenWarrior),
        new(GameMode.TyrantDragon, GameFeature.TyrantDragon, RewardType.trait_material, DBHelper.GetTyrantDragonMaterialRewardByLevel,
            GameFeature.WhackAMole, SendNoti_Dungeon_TyrantDragon),
        new(GameMode.DungeonChallengeBalrog, GameFeature.DungeonChallengeBalrog, RewardType.gloves, static _ => 0, GameFeature.DizOzev, SendNoti_Dungeon_Balrog),
    ];

    /// <summary>The next level may follow a win by itself.</summary>
    public bool CanAutoSweep => Mode is GameMode.BossRaid or GameMode.GoldRush or GameMode.FallenWarrior;

    public bool IsOpen => GameFeaturesUtils.IsUnlockedFeature(Feature);

    /// <summary>Those that the player holds.</summary>
    public int Keys => DBHelper.GetGameData()?.data?.GetDungeonKey(Mode) ?? 0;

    public static DungeonKind Of(GameMode mode) => All.First(kind => kind.Mode == mode);

    /// <summary>So much of its prize; rubies and trait material come in whole pieces only.</summary>
    public OfferData Bundle(double amount) => Prize switch
    {
        RewardType.ruby => new() { ruby = (int)amount },
        RewardType.gold => new() { gold = amount },
        RewardType.relic_material => new() { relic_material = amount },
        RewardType.trait_material => new() { trait_material = (int)amount },
        _ => new(),
    };
}
