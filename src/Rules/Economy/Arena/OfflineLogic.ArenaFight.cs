namespace Velduran;

/// <summary>What a fight in the arena is worth. The points are counted by the server.</summary>
readonly record struct ArenaPrize(int Rubies, int Points)
{
    const float MuchStronger = 1.2f, AboutEqual = 0.9f;

    /// <summary>The stronger the beaten opponent, the more.</summary>
    public static ArenaPrize Of(bool isWin, double power, double enemyPower) => !isWin || power <= 0 ? new(200, 5) : (enemyPower / power) switch
    {
        >= MuchStronger => new(1500, 25),
        >= AboutEqual => new(1000, 20),
        _ => new(500, 15),
    };
}

static partial class OfflineLogic
{
    /// <summary>Pays and saves. The points in the answer are only there to be shown and sent.</summary>
    public static BaseRewardData FinishArenaFight(bool isWin, double power, double enemyPower)
    {
        SettleStake();
        var prize = ArenaPrize.Of(isWin, power, enemyPower);
        var offer = new OfferData { ruby = prize.Rubies, arena_token = isWin ? GameConfigManager.ARENA_HARD_TOKEN_WIN_REWARD : 0 };
        BaseRewardData reward = Pay(offer, isWin ? "arena_win" : "arena_lose").data!;
        reward.arena_point = prize.Points;
        return reward;
    }
}
