using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What stands over the battle makes room for a dungeon, and comes back afterwards.</summary>
static class Sliding
{
    /// <summary>On its way it takes no touch: that was meant for what stood there before.</summary>
    public static void SlideTo(this UiNode side, Vector2 place)
    {
        side.StopMotions();
        bool isIn = place == Vector2.Zero;
        if (!side.IsAwake || side.Position == place) Arrive();
        else
        {
            (side.Alpha, side.IsTouchable) = (1, false);
            side.MoveTo(place, 0.2f).InRealTime().Then.Call(Arrive);
        }

        // What has left the window need not be drawn.
        void Arrive() => (side.Position, side.Alpha, side.IsTouchable) = (place, isIn ? 1 : 0, isIn);
    }
}
