using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>
/// Something that answers the finger. Points are in the own space. Small ones feel touches a little beyond their edges.
/// </summary>
public class TouchArea : UiNode
{
    public TouchArea(string name = "") : base(name) => Blocks = true;

    /// <summary>It feels touches in at least so much room around its middle; a fingertip needs 60.</summary>
    public Vector2 Reach { get; init; } = new(60);

    /// <summary>Pressed and let go on the same place.</summary>
    public Action? OnClick { get; set; }

    /// <summary>The finger is on it now, and means what it does.</summary>
    public bool IsPressed { get; private set; }

    /// <summary>The finger has moved since it was pressed, and this took it.</summary>
    public bool IsDragged { get; internal set; }

    /// <summary>It does something else from now on: quick taps that were meant for what it did before are over first.</summary>
    public void ChangeMeaning() => (MeansThisSince, IsPressed) = (Clock.RealNow, false);

    internal double MeansThisSince { get; private set; } = double.NegativeInfinity;

    /// <summary>Whether it brightens under the mouse, as buttons do.</summary>
    protected internal virtual bool LightsUp => false;

    /// <summary>Whether the mouse becomes a text cursor over it.</summary>
    protected internal virtual bool TakesText => false;

    /// <summary>Nobody would miss what a tap too many takes: it hurries or ends what is shown, opens a page, claims what is the player's already, or trains.</summary>
    public bool CostsNothing { get; set; }

    /// <summary>Also clicked by the back key, when nothing lies over it. So a tap on it costs nothing.</summary>
    public bool IsBack { get; set => CostsNothing = field = value; }

    /// <summary>Does what a tap does; tutorials and tests call it too.</summary>
    public virtual void Click() => OnClick?.Invoke();

    /// <summary>True takes the touch away from whatever lies on this: a list in motion stops before its rows feel anything.</summary>
    protected internal virtual bool Intercepts() => false;

    protected virtual void Pressed(Vector2 point) { }

    /// <summary>Every frame while pressed, with the real seconds since then.</summary>
    protected internal virtual void Held(float seconds) { }

    /// <summary>Whether a finger that begins to move this way is meant for this.</summary>
    protected internal virtual bool TakesDrag(Vector2 way) => false;

    protected internal virtual void Dragged(Vector2 point, Vector2 way) { }

    protected virtual void Released() { }

    /// <summary>The wheel over it, in notches away from the user; true when it did something.</summary>
    protected internal virtual bool Wheeled(float notches) => false;

    internal void Press(Vector2 point)
    {
        IsPressed = true;
        Pressed(point);
    }

    internal void Release()
    {
        IsPressed = IsDragged = false;
        Released();
    }

    internal bool IsCovering(Vector2 point) => Covers(point);

    protected override bool BackPressed()
    {
        if (IsBack) Click();
        return IsBack;
    }

    protected override bool Covers(Vector2 point)
    {
        Vector2 beyond = Vector2.Max(Vector2.Zero, Reach - Size) / 2;
        return point.X >= -beyond.X && point.Y >= -beyond.Y && point.X < Size.X + beyond.X && point.Y < Size.Y + beyond.Y;
    }
}
