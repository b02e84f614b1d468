using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What stands over the battle makes room for a boss, and comes back afterwards.</summary>
static class Sliding
{
    public static void SlideTo(this UiNode side, Vector2 place)
    {
        side.StopMotions();
        if (!side.IsAwake) side.Position = place;
        else if (side.Position != place) side.MoveTo(place, 0.2f).InRealTime();
    }
}
