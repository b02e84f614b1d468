using Velduran.Engine;

namespace Velduran;

static partial class GameUtils
{
    /// <summary>Where a row stands in a list that scrolls: 0 in sight, 1 above what is shown, -1 below.</summary>
    /// <param name="use_height">Whether a row that is cut off counts as out of sight; else its middle decides.</param>
    public static int IsVerticalScrollViewElementVisible(Scroll scroll, UiNode item, bool use_height) =>
        SideOfRow(scroll, item, use_height, pulled: 0);

    /// <summary>The same, but a list that is pulled down beyond its start counts as resting there.</summary>
    public static int IsVerticalScrollViewElementVisibleWithClamped(Scroll scroll, UiNode item, bool use_height) =>
        SideOfRow(scroll, item, use_height, pulled: Math.Max(0, -scroll.Offset));

    static int SideOfRow(Scroll scroll, UiNode item, bool use_height, float pulled)
    {
        float middle = item.PointIn(scroll, At.Middle).Y - pulled;
        float half = use_height ? item.Size.Y / 2 : 0;
        return middle - half < 0 ? 1 : middle + half > scroll.Size.Y ? -1 : 0;
    }
}
