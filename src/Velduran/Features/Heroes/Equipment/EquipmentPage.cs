using Velduran.Engine;

namespace Velduran;

/// <summary>Fills the window below the header: the hero above, a panel that takes what room is left, and a row of buttons.</summary>
sealed class EquipmentPage : UiNode
{
    const float HeaderHeight = 92;

    public EquipmentPage(UiNode[] above, UiNode[] onPanel, Button[] buttons)
    {
        (Stretch, Blocks) = (Stretch.Both, true);
        Compose(new Area(Theme.SkyBlue, Theme.DeepBlue) { Stretch = Stretch.Both }, new Column(gap: 0)
        {
            Stretch = Stretch.Both, Margin = new(0, HeaderHeight, 0, 0),
            Content =
            [
                .. above,
                new Panel("ui/panel") { Stretch = Stretch.Both, Margin = new(4, 6, 4, 0), Padding = new(16, 14), Content = onPanel },
                new Row(gap: 10) { Stretch = Stretch.Width, Height = 96, Padding = new(12, 8, 12, 10), Content = buttons },
            ],
        });
    }
}
