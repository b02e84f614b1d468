using Velduran.Engine;

namespace Velduran;

/// <summary>What can be met and found in the battle.</summary>
static class GameLayer
{
    public static readonly ContactLayer Enemy = new(0), HeroHitBox = new(1), Reach = new(2), Bullet = new(3), HeroIllusion = new(4);

    /// <summary>The view of the camera, and what lies in the land.</summary>
    public static readonly ContactLayer CamBox = new(20), Land = new(21);

    public static readonly ContactLayer ShootableObject = new(16);

    public static readonly ContactLayers Fighters = Enemy | HeroHitBox;
}
