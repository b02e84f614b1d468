/*
 * Shows one tool of the graveyard popup and turns touches on it into a choice of tool. UpdateUI
 * reads stock and waiting time from CastleGraveyardUtils, while SetActive only changes the look of
 * being chosen. A press runs through Pressed, which chooses the tool and tells the board where the
 * finger went down; Released lets the board act on the cell under the finger, and OnClickItem
 * handles a plain click on the tool itself.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A tool on its plate: how many there are and when the next comes. A press chooses it, and can carry it onto the board.</summary>
sealed class GraveyardActiveItem : TouchArea
{
    const float ChosenRises = 10;

    readonly PopupCastleGraveyard popup;
    readonly GraveyardBoard board;
    readonly Image plate = new("graveyard/tool_plate");
    readonly Label count = new("", Theme.Button.Sized(24)) { Stretch = Stretch.Width, Align = At.Middle };
    readonly Label time = new("", Theme.Warm.Sized(17)) { Stretch = Stretch.Width, Align = At.Middle };
    readonly Button plus;
    /// <summary>
    /// Holds the visible parts, so that a chosen tool can rise while the touch area itself stays
    /// where it is.
    /// </summary>
    readonly UiNode look;
    /// <summary>
    /// isChosen is the present state; wasChosen is what it was when the current press began.
    /// </summary>
    bool isChosen, wasChosen;
    /// <summary>
    /// -1 until the first UpdateUI, which tells a first filling from a real gain.
    /// </summary>
    int itemCount = -1;

    public GraveyardActiveItem(CastleGraveyardItemType tool, PopupCastleGraveyard popup, GraveyardBoard board) : base("Graveyard_Btn" + tool)
    {
        (item_type, this.popup, this.board, Size, OnClick) = (tool, popup, board, new(184, 156), OnClickItem);
        Icon = new(GraveyardFind.IconOf(tool)) { Size = new(74), Position = new(16, 20) };
        plus = new("btnMore" + tool, Style.Green)
        {
            Size = new(48), Anchor = At.UpperRight, Position = new(8, -10), OnClick = () => popup.OpenPopupNotEnoughResource(tool),
        };
        plus.Insert(1, new Image("ui/plus") { Size = new(26), Anchor = At.Middle, Position = new(0, -3) });
        look = new()
        {
            Stretch = Stretch.Both,
            Content =
            [
                plate, Icon,
                new Column { Size = new(80, 70), Position = new(85, 24), Align = At.Middle, Content = [count, time] },
                new Label($"Graveyard/{tool}", Theme.Amount) { Size = new(152, 28), Position = new(16, 96), Align = At.Middle },
                plus,
            ],
        };
        Compose(look);
    }

    public CastleGraveyardItemType item_type { get; }

    /// <summary>What flies in from the graves lands here.</summary>
    public Image Icon { get; }

    protected override bool LightsUp => true;

    public void UpdateUI()
    {
        int stock = CastleGraveyardUtils.Stock(item_type);
        // Swells only on a gain: from -1 to 5 nothing moves, from 5 to 6 the icon swells, and from
        // 6 to 5 it stays still.
        if (stock > itemCount && itemCount >= 0) Icon.Swell(1.2f);
        itemCount = stock;
        count.Write($"{stock:N0}/{CastleGraveyardUtils.LimitOf(item_type)}");
        (count.Color, plus.Active) = (stock > 0 ? Color.White : Theme.Red, stock < 1);
        // Null means there is no next tool to wait for, and the time is hidden.
        long? seconds = CastleGraveyardUtils.SecondsToNext(item_type);
        time.Active = seconds != null;
        if (seconds != null) time.Set(Readable.Time(seconds.Value));
    }

    public void SetActive(bool on)
    {
        // Repeated calls with the same state must not restart the rise or the swelling.
        if (on == isChosen) return;
        isChosen = on;
        plate.Show(on ? "graveyard/tool_plate_on" : "graveyard/tool_plate");
        look.StopMotions();
        look.MoveTo(new(0, on ? -ChosenRises : 0), 0.16f, Ease.OutBack).InRealTime();
        if (on) Icon.Swell(1.2f);
    }

    protected override void Pressed(Vector2 point)
    {
        // Has to be noted before SetActiveItem, since the choice may set isChosen and the click
        // could then no longer tell a first press from a second.
        wasChosen = isChosen;
        popup.SetActiveItem(item_type);
        board.OnPointDown(this);
    }

    protected override void Released() => board.OnPointUp();

    void OnClickItem()
    {
        popup.SetActiveItem(item_type);
        // With none in stock, the first click only chooses the tool; a click on one that was
        // already chosen offers more of it.
        if (wasChosen && itemCount < 1) popup.OpenPopupNotEnoughResource(item_type);
    }
}
