namespace Velduran;

/// <summary>What is drawn over what in the battle, from back to front.</summary>
static class BattleLayer
{
    public const int Land = 0, Shadows = 1, Fighters = 2, Effects = 3, NearLand = 4, Signs = 5;

    /// <summary>Among fighters: who stands lower on the screen stands in front.</summary>
    public static int OrderAt(float y) => (int)(-100 * y);
}
