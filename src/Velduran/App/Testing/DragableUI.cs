using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Follows the finger over its parent and then glides to the nearest edge. Its position counts from the parent's middle.</summary>
sealed class DragableUI : TouchArea
{
    const float GlideSeconds = 0.25f;

    /// <summary>Where it rests, in parts of the parent's size: so it keeps to its edge when the window changes.</summary>
    Vector2 normalizedPosition = new(-0.5f, -0.14f);
    Vector2 knownRoom;
    bool isPopupBeingDragged;

    public DragableUI(string name) : base(name) => Anchor = At.Middle;

    Vector2 Room => ((UiNode)Parent!).Size;

    protected override bool LightsUp => true;

    /// <summary>The place at the nearest edge; of equal ones that at the top, or at the right.</summary>
    public static Vector2 Snap(Vector2 place, Vector2 room, Vector2 size)
    {
        Vector2 farthest = (room - size) / 2, inside = Vector2.Clamp(place, -farthest, farthest);
        return room.X / 2 - Math.Abs(place.X) < room.Y / 2 - Math.Abs(place.Y)
            ? inside with { X = place.X < 0 ? -farthest.X : farthest.X }
            : inside with { Y = place.Y > 0 ? farthest.Y : -farthest.Y };
    }

    protected override bool TakesDrag(Vector2 way) => true;

    protected override void Dragged(Vector2 point, Vector2 way)
    {
        isPopupBeingDragged = true;
        this.StopMotions();
        Position += way;
    }

    protected override void Released()
    {
        if (!isPopupBeingDragged) return;
        isPopupBeingDragged = false;
        Vector2 rest = Snap(Position, Room, Size);
        normalizedPosition = rest / Room;
        this.MoveTo(rest, GlideSeconds, Ease.Linear).InRealTime();
    }

    protected override void EveryFrame()
    {
        if (Room == knownRoom) return;
        knownRoom = Room;
        Position = Snap(normalizedPosition * Room, Room, Size);
    }
}
