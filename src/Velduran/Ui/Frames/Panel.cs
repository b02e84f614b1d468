using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A frame around what lies on it: <c>new Panel("ui/panel_row") { Padding = 16, Content = [...] }</c>.</summary>
class Panel : UiNode
{
    readonly Picture frame;
    Color tint = Color.White;

    public Panel(string frame)
    {
        this.frame = ArtStore.Shared.Get(frame);
        Blocks = true;
    }

    /// <summary>Tints the frame, but not what lies on it.</summary>
    public void SetBGColor(Color color) => tint = color;

    protected override void Paint(Painter painter) => painter.Draw(frame, Vector2.Zero, Size, tint);
}
