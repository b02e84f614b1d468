using Microsoft.Xna.Framework;
using Velduran.Engine;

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
    public static Vector2 RotateVector2(Vector2 v, float degrees)
    {
        var (sin, cos) = MathF.SinCos(MathHelper.ToRadians(degrees));
        return new(v.X * cos - v.Y * sin, v.X * sin + v.Y * cos);
    }

    /// <summary>The rotation in degrees with which something that was drawn facing right looks this way.</summary>
    /// <param name="dir">Any length.</param>
    /// <param name="percent">Only this part of the turn.</param>
    public static float LookToTarget2D(Vector2 dir, float percent = 1) => MathHelper.ToDegrees(MathF.Atan2(dir.Y, dir.X)) * percent;

    public static void ShowNoticeOnObject(Node? obj, bool isShow, NoticeType noticeType = NoticeType.Notice) =>
        (obj as UiNode)?.ShowNotice(isShow, noticeType);

    /// <summary>Ends everything below a node, except what carries one of these names.</summary>
    public static void RemoveAllChildrenObject(Node parent, params ReadOnlySpan<string> kept)
    {
        for (int i = parent.Children.Count - 1; i >= 0; i--)
            if (!kept.Contains(parent.Children[i].Name)) parent.Children[i].Destroy();
    }

    /// <summary>Lays a node that nothing else places exactly over another, wherever that lies.</summary>
    public static void FitTo(UiNode origin, UiNode target)
    {
        var place = (UiNode)origin.Parent!;
        origin.Position = target.PointIn(place, At.UpperLeft);
        origin.Size = target.PointIn(place, At.LowerRight) - origin.Position;
    }
}
