using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Scraps of coloured paper that shoot up and tumble down, for a <see cref="Burst"/>.</summary>
static class Confetti
{
    public static readonly Spray[] Sprays =
    [
        .. new Color[] { new(255, 92, 80), new(255, 214, 64), new(90, 190, 255), new(150, 230, 90), new(200, 130, 255) }.Select(static color =>
            new Spray("effects/confetti", 6, 1.6f) { Speed = 9, Direction = 90, Fan = 90, Gravity = 9, From = 1.6f, To = 1.1f, Spin = 600, Color = color }),
    ];
}

/// <summary>Stands in a page or popup and shoots confetti from its place.</summary>
sealed class ConfettiCannon : Scenery
{
    const float PointsAUnit = 69;

    public ConfettiCannon() : base(PointsAUnit) => (Size, Clips) = (Vector2.Zero, false);

    public void Fire()
    {
        var burst = new Burst(Confetti.Sprays);
        Floor.Add(new Node("confetti") { burst });
        burst.Play();
    }
}
