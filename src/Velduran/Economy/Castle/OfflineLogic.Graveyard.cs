namespace Velduran;

static partial class OfflineLogic
{
    static readonly RowsBy<DBGraveyardReward, string> graveyardRewards = new(row => row.category);

    /// <summary>
    /// The gate of a floor of the graveyard is open: a reward, and the way down. The next board is laid out when the player
    /// gets there. After the last reward they begin again.
    /// </summary>
    public static ClaimGraveyardGateRewardResponse ClaimGraveyardGateReward()
    {
        int floor = Player.graveyard_current_level;
        IReadOnlyList<DBGraveyardReward> rewards = graveyardRewards.All("Graveyard_Gate_Rewards");
        OfferData offer = ItemRewardDataConfig.ConvertListRewardConfigToOfferData(rewards.Count > 0 ? rewards[floor % rewards.Count].rewards : []);
        Player.graveyard_current_level = floor + 1;
        Player.graveyard_data = null;
        var answer = Pay<ClaimGraveyardGateRewardResponse>(offer, "graveyard_complete_level", new() { ["level"] = floor.ToString() });
        answer.offerData = offer;
        return answer;
    }
}
