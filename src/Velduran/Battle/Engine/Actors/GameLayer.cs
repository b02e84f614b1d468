using Velduran.Engine;

namespace Velduran;

/// <summary>What can be met and found in the battle.</summary>
static class GameLayer
{
    public static readonly ContactLayer Enemy = new(0), HeroHitBox = new(1), Reach = new(2), Bullet = new(3), HeroIllusion = new(4);

    public static readonly ContactLayers Fighters = Enemy | HeroHitBox;
}
