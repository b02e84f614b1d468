using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// A small popup beside the thing that was tapped. It explains without stopping anything: the next touch anywhere ends it
/// and also reaches what lies there.
/// </summary>
/// <param name="leavesFree">So much of the window's width is left beside it at least.</param>
abstract class Bubble<T>(float leavesFree) : SingletonPopup<T>(PopupOrder.TransparentInfo3) where T : Bubble<T>, new()
{
    const float FromEdge = 12, FromTarget = 8;

    readonly Panel plate = new("ui/panel_tooltip") { Padding = new(20, 12, 20, 16), Margin = new(0, 0, leavesFree, 0), Blocks = false };
    UiNode? target;

    protected abstract UiNode Explanation { get; }

    protected override UiNode Build()
    {
        plate.Add(Explanation);
        return plate;
    }

    protected void ShowBeside(UiNode thing)
    {
        target = thing;
        Order = Math.Max((int)PopupOrder.TransparentInfo3, (thing.Canvas?.Order ?? 0) + 1);
        Show();
        StandBeside();
    }

    protected override void Enabled()
    {
        base.Enabled();
        Stage.Interface.Finger.Pressed += Hide;
    }

    protected override void Disabled()
    {
        base.Disabled();
        Stage.Interface.Finger.Pressed -= Hide;
    }

    /// <summary>What it belongs to may move.</summary>
    protected override void AfterFrame()
    {
        if (target is { IsAwake: true }) StandBeside();
        else Hide();
    }

    protected override bool BackPressed()
    {
        Hide();
        return true;
    }

    /// <summary>Above it when there is room, and never beyond the window.</summary>
    void StandBeside()
    {
        Vector2 top = target!.PointIn(this, At.Top), bottom = target.PointIn(this, At.Bottom);
        float x = Math.Clamp(top.X - plate.Width / 2, FromEdge, Math.Max(FromEdge, Width - plate.Width - FromEdge));
        float y = top.Y - plate.Height - FromTarget;
        plate.Position = new(x, y >= FromEdge ? y : bottom.Y + FromTarget);
    }
}
