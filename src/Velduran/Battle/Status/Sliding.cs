using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What stands over the battle makes room for a boss, and comes back afterwards.</summary>
static class Sliding
{
    public static void SlideTo(this UiNode side, Vector2 place)
    {
        side.StopMotions();
        float alpha = place == Vector2.Zero ? 1 : 0; // what has left the window need not be drawn
        if (!side.IsAwake || side.Position == place) (side.Position, side.Alpha) = (place, alpha);
        else
        {
            side.Alpha = 1;
            side.MoveTo(place, 0.2f).InRealTime().Then.Call(() => side.Alpha = alpha);
        }
    }
}
