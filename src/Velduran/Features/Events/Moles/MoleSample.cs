/*
 * Opens the mole game at three stages: its rules, the garden without them, and a round begun by a
 * click on the play button itself.
 */
namespace Velduran;

/// <summary>A player with some points, whose next round is the queen's.</summary>
static class MoleSample
{
    public static readonly Sample Sample = Sample.OverHome("moles", Player, new()
    {
        ["rules"] = home => Open(),
        ["garden"] = home => OpenPastRules(),
        ["round"] = home => OpenPastRules().Play(),
    });

    public static void Player() => SamplePlayer.At(1, 3, 5, GameFeature.WhackAMole).data!.mini_event_whackamole_data = new() { total_play_time = 3, total_point = 212 };

    static void Open() => PopupWhackAMole.Entry.Enter();

    static PopupWhackAMole OpenPastRules()
    {
        Open();
        // The first visit brings the rules up over the garden, so they are put away here.
        PopupWhackAMoleRule.getInstance().Hide();
        return PopupWhackAMole.getInstance();
    }

    static void Play(this PopupWhackAMole popup) => ((Button)popup.Find("btnPlay")!).Click();
}
