using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>Disorder for the eye: nothing flies, lands or stands exactly like the one before.</summary>
static class Anywhere
{
    public static float Between(float least, float most) => MathHelper.Lerp(least, most, Dice.Scatter.NextSingle());

    /// <summary>A way of at most this much to each side.</summary>
    public static Vector2 Around(float x, float y) => new(Between(-x, x), Between(-y, y));
}
