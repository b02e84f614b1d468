using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The words of a tutorial on a plate, beside what they are about.</summary>
sealed class TutorialText : Panel
{
    const float Widest = 400, FromEdge = 16;

    /// <summary>Without anything to stand beside, its middle is at this part of the height: over the fight.</summary>
    const float Height0 = 0.4f;

    readonly Label txtTutorialText = new("", Theme.RowTitle) { Width = Widest, Lines = 4, Align = At.Middle };
    UiNode? about;
    float distance;

    public TutorialText() : base("ui/panel_row")
    {
        (Padding, Active) = (new(24, 20, 24, 26), false);
        Compose(new Column(gap: 12) { Align = At.Middle, Content = [txtTutorialText, BtnContinue] });
    }

    public Button BtnContinue { get; } = new("btnContinue", Style.Green, "Common/next");

    /// <param name="about">What they stand above when it lies in the lower half of the window, and otherwise below.</param>
    /// <param name="distance">Room for the hand in between.</param>
    public void Show(DBTutorialAction action, UiNode? about, float distance)
    {
        (this.about, this.distance) = (about, distance);
        Active = action.data.show_text > 0;
        if (!Active) return;
        txtTutorialText.Text = TutorialMgr.GetMessage(action);
        BtnContinue.Active = action.data.btn_con > 0;
        this.StopMotions();
        Scale = new(0.7f);
        this.ScaleTo(1, 0.25f, Ease.OutBack).InRealTime();
    }

    protected override void AfterFrame()
    {
        if (Parent is not UiNode place) return;
        LayOutNow();
        Vector2 room = place.Size - Size;
        if (about is not { IsAwake: true })
        {
            Position = room * new Vector2(0.5f, Height0);
            return;
        }
        Vector2 top = about.PointIn(place, At.Top), bottom = about.PointIn(place, At.Bottom);
        float y = top.Y + bottom.Y > place.Height ? top.Y - distance - Height : bottom.Y + distance;
        Position = Vector2.Clamp(new(top.X - Width / 2, y), new(FromEdge), room - new Vector2(FromEdge));
    }
}
