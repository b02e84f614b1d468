using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>
/// Covers the whole window. A window of 640 × 1280 shows it one to one; a taller one shows more height, a wider one
/// more width, so screens anchor their parts instead of counting on the reference size.
/// </summary>
public class Canvas(string name, int order = 0) : UiNode(name)
{
    public static readonly Vector2 Reference = new(640, 1280);

    int order = order;
    double seenFrom;

    /// <summary>Higher ones lie on top and are touched first; among equals the one shown last.</summary>
    public int Order
    {
        get => order;
        set
        {
            if (order == value) return;
            order = value;
            if (IsAwake) Stage.Interface.SortAgain();
        }
    }

    /// <summary>On top of the others of its order, as if it had been shown last.</summary>
    public void ComeForward()
    {
        if (!IsAwake) return;
        Stage.Interface.Remove(this);
        Appear();
    }

    /// <summary>Real time since when it shows what it shows now.</summary>
    internal double ShownSince { get; private set; }

    /// <summary>No touch has asked for it.</summary>
    internal bool CameByItself { get; private set; }

    /// <summary>The player can have seen that: until then nothing on it feels the finger or the back key.</summary>
    internal bool IsSeen => Clock.RealNow >= seenFrom;

    /// <summary>Nothing beneath this is seen, so nothing beneath it is drawn while it shows in full.</summary>
    public bool HidesTheRest { get; set; }

    /// <summary>Pixels of the window that one point takes.</summary>
    public float PixelsPerPoint { get; private set; } = 1;

    public static float PixelsPerPointIn(Point window)
    {
        bool isTall = (float)window.X / window.Y <= Reference.X / Reference.Y;
        return isTall ? window.X / Reference.X : window.Y / Reference.Y;
    }

    /// <summary>Where something in the world is seen on this canvas: coins fly from there to the header.</summary>
    public Vector2 PointOf(Vector2 worldPosition) =>
        Stage.World.Camera is { } camera ? camera.ToWindow(Stage.Interface.Window).Apply(worldPosition) / PixelsPerPoint : Size / 2;

    internal override bool GoBack() => IsSeen ? base.GoBack() : Active && IsTouchable && BackPressed();

    protected override Affine LocalPlace(Vector2 position) => Affine.Stretch(PixelsPerPoint, PixelsPerPoint);

    protected override void Enabled() => Appear();

    protected override void Disabled()
    {
        Stage.Interface.Remove(this);
        Uncover();
    }

    private protected override void SettleAsTop()
    {
        if (IsAwake) SettleIn(Stage.Interface.Window);
        else base.SettleAsTop();
    }

    /// <summary>It lies over what the player was at: he has to see it first.</summary>
    /// <param name="isKnown">It comes back to where the player has left it: a glance is enough, as for what he has asked for.</param>
    protected void Surprise(bool isKnown = false)
    {
        CameByItself &= !isKnown;
        seenFrom = Clock.RealNow + (CameByItself ? Finger.Moment : Finger.Glance);
    }

    /// <summary>What lies beneath can be touched from now on, though this may still be fading away.</summary>
    protected void Uncover() => Stage.Interface.Finger.Leave(this);

    void Appear()
    {
        Stage.Interface.Add(this);
        (ShownSince, CameByItself) = (Clock.RealNow, !Stage.Interface.Finger.IsAnswered);
    }

    internal void SettleIn(Point window)
    {
        float before = PixelsPerPoint;
        PixelsPerPoint = PixelsPerPointIn(window);
        if (PixelsPerPoint != before) FitLetters(this);
        SettleAs(window.ToVector2() / PixelsPerPoint);
    }

    /// <summary>Small ones are larger in a small window.</summary>
    static void FitLetters(Node node)
    {
        if (node is Label label) label.WindowChanged();
        foreach (Node child in node.Children) FitLetters(child);
    }
}
