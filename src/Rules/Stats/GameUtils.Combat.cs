using Microsoft.Xna.Framework;

namespace Velduran;

static partial class GameUtils
{
    /// <param name="crit">Additional damage in percent.</param>
    public static float CalcCritDmg(float dmg, float crit) => dmg * (1 + crit / 100);

    /// <param name="critChance">In percent: 0 never hits, 100 always.</param>
    public static bool CalcCanCritDmg(float critChance) => Dice.Happens(critChance / 100);

    public static float CalcDPS(float dmgPerShell, float rate) => dmgPerShell * rate;

    /// <summary>Damage of 45 seconds with their pauses for reloading, in hundreds.</summary>
    public static float CalcTotalPower(float totalDmgPerShell, float rate, float reloadTime, float bullets) =>
        (45 - 45 / (bullets / rate + reloadTime) * reloadTime) * totalDmgPerShell / 100;

    /// <summary>The nearest tile; halves go away from zero.</summary>
    public static Vector2 PosToTile(float pos_x, float pos_y, float expandDistance) =>
        new(MathF.Round(pos_x / expandDistance, MidpointRounding.AwayFromZero), MathF.Round(pos_y / expandDistance, MidpointRounding.AwayFromZero));
}
