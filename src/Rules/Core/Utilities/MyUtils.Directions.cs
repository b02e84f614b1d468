using Microsoft.Xna.Framework;

namespace Velduran;

static partial class MyUtils
{
    /// <summary>The way from p1 to p3, pulled towards p2; before the start and after the end it stands still.</summary>
    public static Vector2 Bezier(float t, Vector2 p1, Vector2 p2, Vector2 p3)
    {
        t = Math.Clamp(t, 0, 1);
        return Vector2.Lerp(Vector2.Lerp(p1, p2, t), Vector2.Lerp(p2, p3, t), t);
    }

    /// <summary>Counter-clockwise.</summary>
    public static Vector2 RotateVector2(Vector2 v, float degrees) => Vector2.Rotate(v, MathHelper.ToRadians(degrees));

    /// <summary>The rotation in degrees with which something that was drawn facing right looks this way.</summary>
    /// <param name="dir">Any length.</param>
    /// <param name="percent">Only this part of the turn.</param>
    public static float LookToTarget2D(Vector2 dir, float percent = 1) => dir.ToDegrees() * percent;

    /// <summary>The degrees between two directions, whichever way round; 0 when one of them is none.</summary>
    public static float LookToTarget2D(Vector2 dir, Vector2 selfDir)
    {
        float lengths = dir.Length() * selfDir.Length();
        return lengths < 1e-15f ? 0 : MathHelper.ToDegrees(MathF.Acos(Math.Clamp(Vector2.Dot(dir, selfDir) / lengths, -1, 1)));
    }

    /// <summary>The same turn within a limit: clockwise when the target is the higher one.</summary>
    public static float LookToTarget2D(Vector2 dirV, Vector2 dirS, Vector2 tarP, Vector2 selfP, float angleLimit) =>
        Math.Min(LookToTarget2D(dirV, dirS), angleLimit) * (tarP.Y > selfP.Y ? -1 : 1);

    /// <summary>The rotation after so many seconds of turning this way, the short way round and the slower the nearer it is.</summary>
    /// <param name="angleLimit">How eagerly: 180 makes about a twentieth of the turn in a sixtieth of a second.</param>
    public static float LookToTarget2D(Vector2 dir, float angleLimit, float selfRotate, float seconds)
    {
        float rest = MathF.IEEERemainder(LookToTarget2D(dir) - selfRotate, 360);
        return selfRotate + rest * Math.Min(1, seconds * MathHelper.ToRadians(angleLimit));
    }
}
