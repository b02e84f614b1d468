/*
 * Plays one roll at a time. Roll has OfflineLogic settle it, holds back word of the prize and lets
 * the board replay it. Whether the replay runs out or is skipped, EndReplay frees the controls,
 * sets the board to the recorded state and reveals the prize. While IsReplaying is true, no second
 * roll starts and the popup refuses to close.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Dice Trail: a token rolls the die, and the hero hops to a prize.</summary>
sealed class PopupMonopoly : PopupMiniGame<PopupMonopoly>
{
    public static readonly HubEntry Entry = new(MiniEventType.Monopoly, "banners/DiceTrail", Open);

    readonly MonopolySpinPanel board;
    readonly Button skip;
    readonly UITest cheats;

    public PopupMonopoly() : base(MiniEventType.Monopoly, "MiniEvent/total_steps", "MiniEvent/roll")
    {
        // The roll is recorded before the die is thrown, but the bar counts up only now, so that
        // it does not give the face away.
        board = new() { OnDieRests = () => Prizes.UpdateUI(grows: true) };
        skip = new("btnSkip", Style.Blue, "MiniEvent/skip") { Position = new(190, 1156), Size = new(260, 110), Letters = Theme.Button.Sized(34), OnClick = EndReplay, CostsNothing = true, Active = false };
        cheats = new(Booth.UpdateUI, ("+10", AddSpinTurn), ("1-6", () => ChooseFace().Forget())) { Margin = new(200, 470, 200, 0) };
    }

    /// <summary>
    /// Kept in the skip button's own visibility, so the button shows just as long as a replay runs.
    /// </summary>
    bool IsReplaying
    {
        get => skip.Active;
        set
        {
            skip.Active = Booth.IsPlaying = value;
            Prizes.IsTouchable = !value; // a chest that was opened meanwhile would be overrun by the roll's prize
        }
    }

    public static void Open()
    {
        if (MonopolyUtils.IsBoardWhole) getInstance().Show();
        else Log.Error($"The board needs {MonopolyUtils.MONOPOLY_SLOT_COUNT} slots, but has {MonopolyUtils.Board.Count}.");
    }

    public override void Show()
    {
        base.Show();
        cheats.UpdateUI();
    }

    public override void Hide()
    {
        if (IsReplaying) Toast.showToast("MiniEvent/cannot_close");
        else base.Hide();
    }

    /// <param name="chosenFace">For testers and samples.</param>
    public void Roll(MiniGameFare fare, int? chosenFace = null)
    {
        if (IsReplaying) return;
        MonopolyRollResponse rolled = OfflineLogic.RollMonopolyDice(fare, chosenFace);
        // A refused roll ends here, before anything is locked or held back.
        if (rolled.success == 0)
        {
            ErrorMgr.ShowError(rolled);
            return;
        }
        IsReplaying = true;
        UntoldPrize.Hold(rolled.data);
        board.Replay(rolled, EndReplay);
    }

    protected override UiNode Build() => Stall("fair/dice/board", new Color(0x6e, 0xbc, 0xf0), new Color(0x7c, 0xc4, 0x52), board, skip, cheats);

    protected override void Play(MiniGameFare fare) => Roll(fare);

    static void AddSpinTurn() => DBHelper.IncreaseMiniEventToken(DBHelper.GetGameData(), MiniEventType.Monopoly, 10, "test");

    async Task ChooseFace()
    {
        // Closing the choice gives null and rolls nothing.
        if (await PopupChooseDice.ChooseAsync() is { } face) Roll(MiniGameFare.Token, face);
    }

    /// <summary>Watched or skipped, it ends alike.</summary>
    void EndReplay()
    {
        // Both the skip button and the end of the replay lead here; a call after the first finds
        // nothing to end.
        if (!IsReplaying) return;
        IsReplaying = false;
        board.SkipMovement();
        Prizes.UpdateUI();
        UntoldPrize.Reveal();
    }
}
