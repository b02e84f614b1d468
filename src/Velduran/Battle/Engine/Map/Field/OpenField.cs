using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

enum MoveDirectVertical { Down = -1, None, Up }

/// <summary>A land that is walked in all directions and grows where the camera comes near its end. Its walls hold hero and camera.</summary>
abstract class OpenField : Node
{
    protected static readonly Vector2[] sides = [-Vector2.UnitX, Vector2.UnitX, -Vector2.UnitY, Vector2.UnitY];

    protected readonly InGameManager game = InGameManager.getInstance();

    readonly Dictionary<Vector2, MapArea> triggers = [], walls = [];

    /// <param name="reach">From its middle to the lines at which it first grows.</param>
    protected OpenField(float reach) : base("field")
    {
        Add(new Thicket());
        foreach (Vector2 side in sides)
        {
            Add(triggers[side] = MapArea.Border(side, reach));
            triggers[side].OnSeen = () => Expand((MoveDirect)side.X, (MoveDirectVertical)side.Y);
        }
    }

    /// <summary>It never grows this way.</summary>
    public bool m_LimitX { get; init; }

    /// <inheritdoc cref="m_LimitX"/>
    public bool m_LimitY { get; init; }

    /// <summary>From the middle to its walls; without end where there are none.</summary>
    protected abstract Vector2 Room { get; }

    /// <summary>None on a side that is open.</summary>
    public MapArea? WallAt(Vector2 side) => walls.GetValueOrDefault(side);

    /// <summary>The line on this side whose sight makes it grow.</summary>
    public MapArea TriggerAt(Vector2 side) => triggers[side];

    /// <summary>Grows by one step; sideways if it is asked for both and may.</summary>
    public void Expand(MoveDirect directX, MoveDirectVertical directY)
    {
        if (directX != MoveDirect.None && !m_LimitX) GrowTo(new((int)directX, 0));
        else if (directY != MoveDirectVertical.None && !m_LimitY) GrowTo(new(0, (int)directY));
    }

    /// <summary>The two sides that run along a way.</summary>
    protected static Vector2[] Beside(Vector2 side) => side.X == 0 ? sides[..2] : sides[2..];

    protected abstract void GrowTo(Vector2 side);

    protected override void Created()
    {
        foreach (Vector2 side in sides)
        {
            float reach = side.X != 0 ? Room.X : Room.Y;
            if (float.IsFinite(reach)) Add(walls[side] = MapArea.Border(side, reach, MapArea.Hedge));
        }
    }

    protected override void PhysicsStep()
    {
        if (game.m_Hero is { } hero) (hero.IsInOpenField, hero.Node.Position) = (true, Vector2.Clamp(hero.Node.Position, -Room, Room));
        if (game.m_Cam is not { } camera) return;
        Hold(camera.m_CameraFollow.X, Room.X);
        Hold(camera.m_CameraFollow.Y, Room.Y);
    }

    /// <summary>The view ends just behind the wall.</summary>
    static void Hold(FollowAxis axis, float room)
    {
        axis.Max = Math.Max(0, room + MapArea.Thickness - axis.View / 2);
        axis.Min = -axis.Max;
    }

    /// <summary>What is seen where the field ends.</summary>
    sealed class Thicket : Cover
    {
        public Thicket() => (Layer, Order, Color, Alpha) = (BattleLayer.Land, -1, new(0x3c, 0x7a, 0x4c), 1);
    }
}
