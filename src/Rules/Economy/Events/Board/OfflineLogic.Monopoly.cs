/*
 * One roll of the dice game is played out at once, and the response carries the face and the way
 * for the screen to show afterwards. RollMonopolyDice takes the fare, moves the hero along the way
 * from MonopolyUtils, grants the prize of the last slot through GrantSlot and keeps it all
 * together. ReportRoll logs the roll last, with the token count read before the fare was taken.
 */
namespace Velduran;

/// <summary>A roll from beginning to end, for the screen to replay. Its data is the prize of the last slot, if that has one.</summary>
sealed class MonopolyRollResponse : Response<BaseRewardData>
{
    public int Face { get; init; }

    /// <summary>
    /// The first stretch is the throw of the die, and any further ones are gusts of wind. The last
    /// slot is where the hero stays.
    /// </summary>
    public List<MonopolyMove> Way { get; init; } = [];
}

/// <summary>The dice game.</summary>
static partial class OfflineLogic
{
    /// <summary>Fare, steps and prize are saved in one piece.</summary>
    /// <param name="chosenFace">For testers, in place of chance.</param>
    public static MonopolyRollResponse RollMonopolyDice(MiniGameFare fare, int? chosenFace = null)
    {
        // This comes before the fare, so an incomplete board costs the player nothing.
        if (!MonopolyUtils.IsBoardWhole) return Refuse<MonopolyRollResponse>();
        // It has to be read before TakeFare, because the report needs the count from before the
        // roll.
        int tokens = MiniEventUtils.TokensOf(MiniEventType.Monopoly);
        if (TakeFare(MiniEventType.Monopoly, fare) is { success: 0 } refused) return Refuse<MonopolyRollResponse>(refused.error_code);

        MonopolyData board = Player.mini_event_monopoly_data;
        int start = board.current_slot, face = chosenFace ?? MonopolyUtils.RollFrom(start);
        List<MonopolyMove> way = MonopolyUtils.WayFrom(start, face);
        // Only the face counts as points, not the steps the wind adds. From slot 18 a 4 leads
        // round to slot 2; a gust back ends on 1, and the points still rise by 4.
        board.total_dice_point += face;
        board.current_slot = way[^1].Slot;
        BaseRewardData? prize = GrantSlot(board.current_slot);
        Keep(prize);
        // The log gets the slot the die led to, which differs from the final one after a gust.
        ReportRoll(fare, face, start, way[0].Slot, tokens);
        return new() { success = 1, data = prize, Face = face, Way = way };
    }

    static BaseRewardData? GrantSlot(int slot)
    {
        OfferData prize = ItemRewardDataConfig.ConvertListRewardConfigToOfferData(MonopolyUtils.PrizeOf(slot));
        // A slot without items gives null instead of an empty reward, so the response has no data.
        if (prize.CountItems() == 0) return null;
        return GetReward(prize, Record, "monopoly_slot_reward", new() { ["slot_type"] = MonopolyUtils.TypeOf(slot).ToString(), ["slot_number"] = slot.ToString() });
    }

    static void ReportRoll(MiniGameFare fare, int face, int start, int target, int tokensBefore)
    {
        // The count left is derived, not read again: only a token fare lowers it, by one.
        int points = Player.mini_event_monopoly_data.total_dice_point, tokensLeft = fare == MiniGameFare.Token ? tokensBefore - 1 : tokensBefore;
        string slot_type = MonopolyUtils.TypeOf(target).ToString();
        QZGameLog.LogEvent(QZGameLogCode.mini_event_monopoly_play,
            ("dice_number", $"{face}"), ("before_roll_slot", $"{start}"), ("after_roll_slot", $"{target}"), ("slot_type", slot_type),
            ("before_roll_token", $"{tokensBefore}"), ("after_roll_token", $"{tokensLeft}"), ("total_dice_point", $"{points}"));
        if (fare == MiniGameFare.Token)
            QZGameLog.LogEvent(QZGameLogCode.monopoly_event, ("action", "roll"), ("score", face), ("reward", slot_type), ("cumulative_score", points), ("roll_left", tokensLeft));
    }
}
