using System.Runtime.CompilerServices;
using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>A text in the world, its middle at the place of its node: damage numbers, names.</summary>
/// <param name="style">Its size counts in points of the interface, so that texts look the same in both.</param>
/// <param name="pointsPerUnit">How many of these points one world unit has.</param>
public sealed class WorldText(TextStyle style, float pointsPerUnit) : Drawable
{
    readonly TextBlock block = new(style);

    public TextStyle Style
    {
        get => block.Style;
        set => block.Style = value;
    }

    /// <summary>In world units.</summary>
    public Vector2 Size => block.NaturalSize / pointsPerUnit;

    public void Set(ReadOnlySpan<char> text) => block.Set(text);

    /// <summary><c>text.Write($"{damage}")</c> without making a string.</summary>
    public void Write(ref DefaultInterpolatedStringHandler text)
    {
        Set(text.Text);
        text.Clear();
    }

    public override void Draw(Painter painter)
    {
        var (view, tint) = (painter.View, painter.Tint);
        painter.View = Affine.Stretch(1 / pointsPerUnit, -1 / pointsPerUnit) * Node.DrawnPlace * view;
        painter.Tint = Painter.Multiply(tint, Color * Alpha);
        block.Draw(painter, -block.NaturalSize / 2, block.NaturalSize, At.Middle);
        (painter.View, painter.Tint) = (view, tint);
    }
}
