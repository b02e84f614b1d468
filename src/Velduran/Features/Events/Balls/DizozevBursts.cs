using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>What flies apart in the game with the balls.</summary>
static class DizozevBursts
{
    public static readonly Spray[] Strike = [new("effects/strike", 1, 0.13f) { From = 0.3f, To = 0.6f, Fade = 0.3f }];

    public static readonly Spray[] Smoke = [new("effects/smoke", 6, 0.4f) { Speed = 1.6f, From = 0.35f, To = 0.6f, Fade = 0.6f, Spin = 40 }];

    public static readonly Spray[] Defeat =
        [.. Smoke, new("effects/star", 3, 0.65f) { Speed = 4.5f, Direction = 90, Fan = 110, Gravity = 12, From = 0.6f, To = 0.4f, Spin = 400 }];

    public static readonly Spray[] Confetti =
    [
        .. new Color[] { new(255, 92, 80), new(255, 214, 64), new(90, 190, 255), new(150, 230, 90) }.Select(static color =>
            new Spray("effects/twinkle", 5, 1) { Speed = 8, Direction = 90, Fan = 80, Gravity = 12, From = 0.6f, To = 0.35f, Spin = 500, Color = color }),
    ];
}
