/*
 * Opens the dice board over the home scene in prepared states: Open writes the player's slot,
 * steps and tokens, then shows the popup, on which some pages roll at once.
 */
namespace Velduran;

/// <summary>"--open dice": the board at its moments.</summary>
static class MonopolySamples
{
    public static readonly Sample Sample = Sample.OverHome("dice", () => SamplePlayer.At(1, 5, 6), new()
    {
        ["board"] = home => Open(slot: 11, steps: 11, tokens: 2),
        ["empty"] = home => Open(slot: 0, steps: 0, tokens: 0),
        ["wind"] = home => Open(slot: 1, steps: 1, tokens: 2).Roll(MiniGameFare.Token, 6),
        ["jackpot"] = home => Open(slot: 8, steps: 8, tokens: 2).Roll(MiniGameFare.Token, 2),
        ["choose"] = home => PopupChooseDice.ChooseAsync(),
    });

    /// <summary>
    /// The last argument has to match a key of the pages above.
    /// </summary>
    public static readonly BackRoom Room = new(Wing.Worlds, "Choosing the die", Sample, "choose");

    static PopupMonopoly Open(int slot, int steps, int tokens)
    {
        DBHelper.GetGameData()!.data!.mini_event_monopoly_data = new() { current_slot = slot, total_dice_point = steps };
        MiniEventUtils.StateOf(MiniEventType.Monopoly)!.mini_event_token = tokens;
        // Among these pages only "board", with 11 steps, gets chest 1 marked as claimed.
        if (steps > 9) DBHelper.SetMiniEventRewardChestClaim(MiniEventType.Monopoly, 1, true);
        PopupMonopoly.Open();
        return PopupMonopoly.getInstance();
    }
}
