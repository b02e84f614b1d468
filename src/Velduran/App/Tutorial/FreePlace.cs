using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Finds where words can stand: near what they are about, never on it, and on as little as possible that is tapped or read.</summary>
static class FreePlace
{
    const int FromEdge = 16, Step = 12;

    /// <summary>Points farther away that are as bad as hiding one whole button, or one whole text. Words that stand far off explain nothing.</summary>
    const float HiddenButton = 280, HiddenText = 120;

    /// <param name="about">Nearest to its middle is best.</param>
    /// <param name="taken">Stays free whatever it costs.</param>
    /// <returns>The upper left corner.</returns>
    public static Vector2 Find(UiNode window, Vector2 size, Rectangle about, Rectangle taken)
    {
        List<(Rectangle Area, float Worth)> seen = [.. SeenBelow(window.Stage.Root).Select(part => (part.AreaIn(window), part is Label ? HiddenText : HiddenButton))];
        Point room = (window.Size - size).ToPoint() - new Point(FromEdge), middle = about.Center;
        int[] columns = [middle.X - (int)size.X / 2, taken.Left - (int)size.X, taken.Right, FromEdge, room.X];
        (Point best, float least) = (new Point(FromEdge), float.MaxValue);
        foreach (int x in columns)
            for (int y = FromEdge; y <= room.Y; y += Step)
            {
                var place = new Rectangle(new(Math.Max(FromEdge, Math.Min(x, room.X)), y), size.ToPoint());
                float cost = Distance(place, middle);
                if (cost >= least || place.Intersects(taken)) continue;
                foreach (var (area, worth) in seen) cost += worth * Surface(Rectangle.Intersect(place, area)) / Math.Max(1, Surface(area));
                if (cost < least) (best, least) = (place.Location, cost);
            }
        return best.ToVector2();
    }

    public static Rectangle AreaIn(this UiNode node, UiNode window)
    {
        Vector2 from = node.PointIn(window, At.UpperLeft), to = node.PointIn(window, At.LowerRight);
        return new(from.ToPoint(), (to - from).ToPoint());
    }

    /// <summary>Straight above or below reads better than beside.</summary>
    static float Distance(Rectangle place, Point to) => Math.Abs(place.Center.Y - to.Y) + Math.Abs(place.Center.X - to.X) / 2f;

    static float Surface(Rectangle area) => area.Width * area.Height;

    static IEnumerable<UiNode> SeenBelow(Node node) => node switch
    {
        { Active: false } or TutorialText => [],
        TouchArea area and not Scroll when area.IsInReach() => [area],
        Label text when !text.IsUnderPopup() => [text],
        _ => node.Children.SelectMany(SeenBelow),
    };
}
