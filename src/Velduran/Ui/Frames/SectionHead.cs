using Velduran.Engine;

namespace Velduran;

/// <summary>The name of a part of a page, and what stands at its right end, such as a count.</summary>
sealed class SectionHead : Row
{
    public SectionHead(string title, UiNode right)
    {
        (Stretch, Height, Padding) = (Stretch.Width, 30, new(4, 0));
        Compose(new Label(title, Theme.RowTitle.Sized(20)) { Stretch = Stretch.Width }, right);
    }
}
