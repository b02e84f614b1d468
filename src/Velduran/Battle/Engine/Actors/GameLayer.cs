using Velduran.Engine;

namespace Velduran;

/// <summary>What can be met and found in the battle.</summary>
static class GameLayer
{
    public static readonly ContactLayer Enemy = new(0), HeroHitBox = new(1), Reach = new(2), Bullet = new(3), HeroIllusion = new(4);

    /// <summary>The view of the camera, and what lies in the land.</summary>
    public static readonly ContactLayer CamBox = new(5), Land = new(6), Ground = new(7), ShootableObject = new(8);

    public static readonly ContactLayers Fighters = Enemy | HeroHitBox;
}
