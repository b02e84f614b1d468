using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Where the middle of a stick is: always in its place, where the finger comes down, or dragged along behind it.</summary>
enum JoystickKind { Fixed, Floating, Dynamic }

/// <summary>A stick for the finger. It feels touches in its whole rectangle, and rests in the middle of it.</summary>
sealed class VirtualJoystick : TouchArea
{
    /// <summary>Points from the middle to a full push.</summary>
    const float Throw = 56;

    const float RestingAlpha = 0.75f;

    readonly JoystickKind kind;
    readonly Image handle = new("ui/stick_handle") { Anchor = At.Middle };
    readonly Image background = new("ui/stick_back") { Anchor = At.Middle, Alpha = RestingAlpha };

    public VirtualJoystick(string name, JoystickKind kind) : base(name)
    {
        this.kind = kind;
        Size = background.Size = background.Picture.Size;
        background.Add(handle);
        Compose(background);
    }

    /// <summary>Up to length 1, with y up as in the world.</summary>
    public Vector2 Axis { get; private set; }

    public bool IsHeld { get; private set; }

    /// <summary>Unseen it still works.</summary>
    public bool IsSeen { set => background.Active = value; }

    /// <summary>On its handle.</summary>
    public string Icon { init => handle.Add(new Image(value) { Size = new(44), Anchor = At.Middle, Position = new(0, -3) }); }

    public Action? OnStart { get; set; }

    /// <summary>The finger leaves; <see cref="Axis"/> still says where it was.</summary>
    public Action? OnEnd { get; set; }

    /// <summary>Springs back and tells nobody; a finger that is still on it does nothing any more.</summary>
    public void ResetControl()
    {
        (IsHeld, Axis) = (false, default);
        (background.Position, handle.Position, background.Alpha) = (default, default, RestingAlpha);
    }

    protected override void Pressed(Vector2 point)
    {
        (IsHeld, background.Alpha) = (true, 1);
        if (kind != JoystickKind.Fixed) background.Position = point - Size / 2;
        Follow(point);
        OnStart?.Invoke();
    }

    protected override bool TakesDrag(Vector2 way) => true;

    protected override void Dragged(Vector2 point, Vector2 way)
    {
        if (IsHeld) Follow(point);
    }

    protected override void Released()
    {
        if (IsHeld) OnEnd?.Invoke();
        ResetControl();
    }

    protected override void Disabled() => ResetControl();

    void Follow(Vector2 point)
    {
        Vector2 way = point - Size / 2 - background.Position;
        handle.Position = way.Length() > Throw ? way.ToUnit() * Throw : way;
        if (kind == JoystickKind.Dynamic) background.Position += way - handle.Position;
        Axis = handle.Position * new Vector2(1, -1) / Throw;
    }
}
