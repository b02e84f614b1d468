using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The words of a tutorial on a plate, in a free place near what they are about.</summary>
sealed class TutorialText : UiNode
{
    const float Widest = 450;

    /// <summary>Points between the words and what stays free.</summary>
    const int Gap = 14;

    /// <summary>Points that their subject may move before they look for another place.</summary>
    const float Slack = 10;

    /// <summary>Words about nothing in particular lie in the sky over the fight.</summary>
    static readonly Vector2 sky = new(0.5f, 0.34f);

    readonly Label txtTutorialText = new("", Theme.RowTitle) { Lines = 4, Align = At.Middle };
    UiNode? about;
    string? hand;
    Vector2? placedFor;

    public TutorialText()
    {
        (Width, Active) = (Widest, false);
        Plate = new("ui/panel_row") { Padding = new(26, 20, 26, 26), Content = [new Column(gap: 12) { Align = At.Middle, Content = [txtTutorialText, btnContinue] }] };
        Compose(Plate);
    }

    public Panel Plate { get; }

    public Button btnContinue { get; } = new("btnContinue", Style.Green, "Common/next");

    /// <param name="hand">The side from which a hand points at it, if one does.</param>
    public void Show(DBTutorialAction action, UiNode? about, string? hand)
    {
        (this.about, this.hand, placedFor, Active) = (about, hand, null, action.data.show_text > 0);
        if (!Active) return;
        txtTutorialText.Text = TutorialMgr.GetMessage(action);
        btnContinue.Active = action.data.btn_con > 0;
        Plate.StopMotions();
        Plate.Scale = new(0.7f);
        Plate.ScaleTo(1, 0.25f, Ease.OutBack).InRealTime();
    }

    protected override void AfterFrame()
    {
        if (Parent is not UiNode window) return;
        LayOutNow();
        Rectangle subject = about is { IsAwake: true } ? about.AreaIn(window) : new((window.Size * sky).ToPoint(), Point.Zero);
        if (placedFor is { } earlier && Vector2.Distance(earlier, subject.Center.ToVector2()) < Slack) return;
        placedFor = subject.Center.ToVector2();

        Rectangle taken = hand == null ? subject : HandTutorial.RoomAround(subject, hand);
        taken.Inflate(Gap, Gap);
        IsTouchable = false; // what it lies on now counts too
        Position = FreePlace.Find(window, Plate.Size, subject, subject.Width == 0 ? Rectangle.Empty : taken);
        IsTouchable = true;
    }
}
