using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The words of a tutorial on a plate, beside what they are about.</summary>
sealed class TutorialText : UiNode
{
    const float Widest = 490, FromEdge = 16;

    /// <summary>Words about nothing in particular lie over the fight, above the place of short messages.</summary>
    static readonly Vector2 overTheFight = new(0.5f, 0.25f);

    readonly Label txtTutorialText = new("", Theme.RowTitle) { Lines = 4, Align = At.Middle };
    readonly UiNode corner = new() { Size = new(1) };
    readonly Panel plate;
    UiNode? about;
    float distance;
    string side = "";

    public TutorialText()
    {
        (Width, Align, Active) = (Widest, At.Middle, false);
        plate = new("ui/panel_row")
        {
            Padding = new(26, 20, 26, 26), Content = [new Column(gap: 12) { Align = At.Middle, Content = [txtTutorialText, btnContinue] }, corner],
        };
        Compose(plate);
    }

    public Button btnContinue { get; } = new("btnContinue", Style.Green, "Common/next");

    /// <summary>A hand taps on the words: from above, where it cannot seem to mean a button, unless what they are about may lie there.</summary>
    public void AskForTap(HandTutorial hand)
    {
        (corner.Anchor, corner.Position) = about == null ? (At.UpperRight, new Vector2(-30, -4)) : (At.LowerRight, new Vector2(-60, 10));
        hand.ShowHand(corner, about == null ? "top" : "bottom");
    }

    /// <param name="about">They stand on the side of it that the hand comes from, if there is room; else towards the middle of the window.</param>
    /// <param name="distance">Room for the hand in between.</param>
    public void Show(DBTutorialAction action, UiNode? about, float distance)
    {
        (this.about, this.distance, Active) = (about, distance, action.data.show_text > 0);
        if (!Active) return;
        side = action.data.position;
        txtTutorialText.Text = TutorialMgr.GetMessage(action);
        btnContinue.Active = action.data.btn_con > 0;
        plate.StopMotions();
        plate.Scale = new(0.7f);
        plate.ScaleTo(1, 0.25f, Ease.OutBack).InRealTime();
    }

    protected override void AfterFrame()
    {
        if (Parent is not UiNode place) return;
        LayOutNow();
        if (about is not { IsAwake: true })
        {
            Position = (place.Size - Size) * overTheFight;
            return;
        }
        Vector2 top = about.PointIn(place, At.Top), bottom = about.PointIn(place, At.Bottom), free = (Size - plate.Size) / 2, edge = new(FromEdge);
        float above = top.Y - distance - Height, below = bottom.Y + distance;
        float y = side switch
        {
            "top" when above >= FromEdge => above,
            "bottom" when below + Height + FromEdge <= place.Height => below,
            _ => top.Y + bottom.Y > place.Height ? above : below,
        };
        Position = Vector2.Clamp(new(top.X - Width / 2, y), edge - free, place.Size - Size - edge + free);
    }
}
