using Velduran.Engine;

namespace Velduran;

/// <summary>A banner with round corners and the dark outline, cut to whatever size it is given.</summary>
sealed class FramedPicture : UiNode
{
    public FramedPicture(string picture) => Compose(
        new Cutout((Picture?)null) { Stretch = Stretch.Both, Radius = 20, Color = Theme.Plum },
        new Cutout(picture) { Stretch = Stretch.Both, Margin = 4, Radius = 16 });
}
