/*
 * Holds the particle mixes, as arrays of Spray settings, that the hero's and the monsters' code
 * hands to Burst.
 */
namespace Velduran;

/// <summary>What flies apart in the game with the balls.</summary>
static class DizozevBursts
{
    public static readonly Spray[] Strike = [new("effects/strike", 1, 0.13f) { From = 0.3f, To = 0.6f, Fade = 0.3f }];

    public static readonly Spray[] Smoke = [new("effects/smoke", 6, 0.4f) { Speed = 1.6f, From = 0.35f, To = 0.6f, Fade = 0.6f, Spin = 40 }];

    /// <summary>
    /// Must stay below Smoke: static fields are set in textual order, and spreading a null array
    /// would throw.
    /// </summary>
    public static readonly Spray[] Defeat =
        [.. Smoke, new("effects/star", 3, 0.65f) { Speed = 4.5f, Direction = 90, Fan = 110, Gravity = 12, From = 0.6f, To = 0.4f, Spin = 400 }];
}
