namespace Velduran;

/// <summary>
/// What was paid for a game that is still played. If it is cut off, because the program was killed or the machine switched
/// off, the stake comes back with the next start. Who closes the window has left the game, see <see cref="GameEvent.APPLICATION_QUIT"/>.
/// </summary>
static partial class OfflineLogic
{
    const string Stake = "stake";

    public static void ReturnStake()
    {
        if (UserData.GetDataString(Stake, "").Split(':') is not [var item_type, var name_code]) return;
        SettleStake();
        Pay([new ItemRewardDataConfig { item_type = item_type, name_code = name_code, amount = 1 }], "stake_returned");
    }

    /// <summary>The player left before the end: the fare is spent. False when nothing was at stake any more.</summary>
    public static bool GiveUpGame()
    {
        if (UserData.GetDataString(Stake, "") == "") return false;
        SettleStake();
        Keep();
        return true;
    }

    /// <summary>The game has ended. Whoever pays the prize saves both.</summary>
    static void SettleStake() => UserData.ClearKey(Stake);

    /// <summary>Whoever takes the fare saves both.</summary>
    static void PutStake(RewardType fare, string name_code = "") => UserData.SetDataString(Stake, $"{fare}:{name_code}");
}
