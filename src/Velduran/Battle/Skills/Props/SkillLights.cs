using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>The colours of skills.</summary>
static class SkillLights
{
    public static readonly Color
        Fire = Light(255, 120, 30), Ice = Light(90, 190, 255), Violet = Light(190, 80, 255), Gold = Light(255, 190, 40),
        Red = Light(255, 60, 110), Life = Light(90, 255, 130);

    /// <summary>What the land is covered with, see <see cref="Veil"/>.</summary>
    public static readonly Color
        Night = new Color(42, 20, 70) * 0.55f, Frost = new Color(120, 180, 255) * 0.4f, Hell = new Color(60, 8, 24) * 0.75f;

    /// <summary>From the outer arch to the inner one.</summary>
    public static readonly Color[] Rainbow =
        [new(255, 80, 80), new(255, 150, 50), new(255, 220, 60), new(90, 220, 90), new(70, 200, 255), new(90, 120, 255), new(200, 90, 255)];

    /// <summary>Bright, but also seen against a bright sky.</summary>
    static Color Light(int red, int green, int blue) => new(red, green, blue, 130);
}
