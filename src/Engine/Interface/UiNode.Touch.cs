using Microsoft.Xna.Framework;

namespace Velduran.Engine;

public partial class UiNode
{
    /// <summary>The topmost of this and what lies on it that stops touches at a point of the parent's space.</summary>
    internal UiNode? Hit(Vector2 point)
    {
        if (!Active || !IsTouchable || Scale.X * Scale.Y == 0) return null; // what begins to grow is not everywhere
        Vector2 own = LocalPlace(Position).Inverse().Apply(point);
        if (Clips && !Covers(own)) return null;
        for (int i = Children.Count - 1; i >= 0; i--)
            if (Children[i] is UiNode child && child.Hit(own) is { } found) return found;
        return Blocks && Covers(own) ? this : null;
    }

    /// <summary>Asks from the topmost down; true when someone answered.</summary>
    internal virtual bool GoBack()
    {
        if (!Active || !IsTouchable) return false;
        for (int i = Children.Count - 1; i >= 0; i--)
            if (Children[i] is UiNode child && child.GoBack()) return true;
        return BackPressed();
    }

    /// <summary>The back key, when nothing above answered it: true when this did.</summary>
    protected virtual bool BackPressed() => false;

    /// <summary>Whether a touch at this point of the own space means this.</summary>
    protected virtual bool Covers(Vector2 point) =>
        point.X >= 0 && point.Y >= 0 && point.X < size.X && point.Y < size.Y;
}
