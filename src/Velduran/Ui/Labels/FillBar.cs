using System.Runtime.CompilerServices;
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Shows how much of something is there, with a text on it.</summary>
class FillBar : UiNode
{
    const float Inset = 4, TrailSpeed = 0.8f;

    static readonly Picture back = ArtStore.Shared.Get("ui/bar_back"), white = ArtStore.Shared.Get("ui/bar_fill_white");

    readonly Label label = new("", Theme.Amount) { Stretch = Stretch.Both, Align = At.Middle, Margin = new(10, 0) };
    Picture fill;
    Color tint = Color.White;
    float part, trail;

    /// <param name="fill">Green, blue, yellow or red.</param>
    public FillBar(Style fill)
    {
        this.fill = PictureOf(fill);
        Height = back.Size.Y;
        Compose(label);
    }

    /// <summary>From 0 to 1.</summary>
    public float Part
    {
        get => part;
        set => part = Math.Clamp(float.IsNaN(value) ? 0 : value, 0, 1);
    }

    /// <summary>What was lost a moment ago, up to here, is still seen in white.</summary>
    public float Trail
    {
        get => trail;
        set => trail = Math.Clamp(value, 0, 1);
    }

    /// <summary>Once a frame: what was lost fades from its end.</summary>
    public void ShrinkTrail() => Trail = Math.Max(part, trail - TrailSpeed * Clock.Delta);

    public Style Fill { set => (fill, tint) = (PictureOf(value), Color.White); }

    /// <summary>After the numbers, such as a unit.</summary>
    public string suffix { get; init; } = "";

    public TextStyle Letters { set => label.Style = value; }

    /// <summary>The text on it, without making a string.</summary>
    public void Write(ref DefaultInterpolatedStringHandler text) => label.Write(ref text);

    /// <summary>"27/40" or the given text, filled that far; full where there is nothing to reach.</summary>
    public void SetValue(double current, double max, string? text = null)
    {
        Part = max > 0 ? (float)(current / max) : 1;
        if (text != null) label.Text = text;
        else Write($"{current:N0}/{max:N0}{suffix}");
    }

    /// <summary>Any colour, in place of those of the styles.</summary>
    public void setFillColor(Color color) => (fill, tint) = (white, color);

    /// <summary>Shards of those needed, green when enough; at the highest level none are needed.</summary>
    public void ShowShards(int owned, int needed)
    {
        Fill = owned >= needed ? Style.Green : Style.Blue;
        SetValue(owned, needed);
        if (needed < 1) Write($"{LanguageUtils.GetLocalizeShort("max", LanguageCategory.Common)}");
    }

    /// <summary>Fills or empties in a moment instead of jumping.</summary>
    public Motion GlideTo(float newPart, float seconds = 0.3f) =>
        this.Begin().Count(part, newPart, seconds, value => Part = value).InRealTime();

    /// <summary>Drawn as large as the picture is and then scaled, so that its ends are round at any height.</summary>
    protected override void Paint(Painter painter)
    {
        Affine view = painter.View;
        float scale = Size.Y / back.Size.Y;
        painter.View = Affine.Stretch(scale, scale) * view;
        Vector2 whole = Size / scale;
        painter.Draw(back, Vector2.Zero, whole, Color.White);
        if (trail > part) PaintFill(painter, white, whole, trail, Color.White);
        if (part > 0) PaintFill(painter, fill, whole, part, tint);
        painter.View = view;
    }

    void PaintFill(Painter painter, Picture picture, Vector2 whole, float upTo, Color color)
    {
        Vector2 room = whole - new Vector2(2 * Inset);
        painter.Draw(picture, new(Inset), new(Math.Max(room.Y, room.X * upTo), room.Y), color);
    }

    static Picture PictureOf(Style style) => ArtStore.Shared.Get(style switch
    {
        Style.Green => "ui/bar_fill_green",
        Style.Blue => "ui/bar_fill_blue",
        Style.Yellow => "ui/bar_fill_yellow",
        Style.Red => "ui/bar_fill_red",
        _ => throw new ArgumentOutOfRangeException(nameof(style), style, "There is no bar of this colour."),
    });
}
