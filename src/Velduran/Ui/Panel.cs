using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A frame around what lies on it: <c>new Panel("ui/panel_row") { Padding = 16, Content = [...] }</c>.</summary>
class Panel : UiNode
{
    readonly Picture frame;

    public Panel(string frame)
    {
        this.frame = ArtStore.Shared.Get(frame);
        Blocks = true;
    }

    protected override void Paint(Painter painter) => painter.Draw(frame, Vector2.Zero, Size, Color.White);
}
