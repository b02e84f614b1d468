namespace Velduran;

/// <summary>The mole game: what a round costs and pays. One that is cut off gives the fare back.</summary>
static partial class OfflineLogic
{
    static readonly MoleHoleType[] reportedMoles = [MoleHoleType.Normal, MoleHoleType.Boom, MoleHoleType.Gold, MoleHoleType.Hat, MoleHoleType.Special];

    static int MoleTokens => MiniEventUtils.TokensOf(MiniEventType.WhackAMole);

    /// <summary>None when the fare is refused.</summary>
    public static MoleGame? StartWhackAMole(MiniGameFare fare)
    {
        int tokensBefore = MoleTokens;
        MoleRules rules = new(); // a row that cannot be read costs nothing
        if (PayMiniGame(MiniEventType.WhackAMole, fare).success == 0) return null;
        WhackAMoleData today = Player.mini_event_whackamole_data;
        today.total_play_time++;
        QZGameLog.LogEvent(QZGameLogCode.mini_event_whack_a_mole_play,
            ("whackamole_before_token", tokensBefore), ("whackamole_after_token", MoleTokens), ("total_play", today.total_play_time), ("progress_point", today.total_point));
        return new(rules, MoleRules.IsSpecialGame(today.total_play_time));
    }

    /// <summary>Adds the score to the day's points and pays its tier; answers what that was. None for a round that runs or is paid.</summary>
    public static OfferData? GetSmashPointReward(MoleGame game)
    {
        if (!game.IsOver || game.IsSettled) return null;
        game.IsSettled = true;
        SettleStake();
        int points = Player.mini_event_whackamole_data.total_point += game.Score;
        OfferData prize = ItemRewardDataConfig.ConvertListRewardConfigToOfferData(MoleRules.TierOf(game.Score)?.rewards ?? []);
        Pay(prize, "mini_event_whackamole_smash_point");
        QZGameLog.LogEvent(QZGameLogCode.mini_event_whack_a_mole_timesup, ("hit_rate", game.HitRate), ("progress_point", points));
        QZGameLog.LogEvent(QZGameLogCode.whack_event, ("action", "end"), ("score", game.Score), ("reward", "none"), ("cumulative_score", points),
            ("nor_boom_gold_hat_rats", string.Join('_', reportedMoles.Select(game.KnockOutsOf))), ("roll_left", MoleTokens));
        return prize;
    }
}
