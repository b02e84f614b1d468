using Velduran.Engine;

namespace Velduran;

/// <summary>Dims the game behind a popup and keeps touches from it.</summary>
sealed class PopupBG : UiNode
{
    public PopupBG() : base("BG")
    {
        (Stretch, Blocks) = (Stretch.Both, true);
        Compose(new Area(Theme.Dimmer) { Stretch = Stretch.Both });
    }
}
