/*
 * Draws a dungeon's picture inside a coloured frame, and its key count beside an icon. Both take a
 * DungeonKind in Show and keep no reference to it, so the owner calls Show again when something
 * changes.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The picture of a dungeon in its round frame.</summary>
sealed class DungeonBanner : UiNode
{
    const float Radius = 18, Outline = 4, HeightByWidth = 152f / 356;

    Cutout? picture;

    public DungeonBanner(float width)
    {
        // The height follows from the width: 356 gives 152, and 532 gives 227 after rounding.
        Size = new(width, MathF.Round(width * HeightByWidth));
        Compose(new Cutout((Picture?)null) { Stretch = Stretch.Both, Radius = Radius + Outline, Color = Theme.Plum });
    }

    public Color Tint { set => picture?.Color = value; }

    public void Show(DungeonKind kind)
    {
        picture?.Destroy();
        // Index 1 is just above the frame, so a new picture stays beneath whatever owners have
        // added to the banner.
        Insert(1, picture = new($"banners/{kind.Mode}") { Stretch = Stretch.Both, Margin = Outline, Radius = Radius });
    }
}

/// <summary>The keys that the player holds for a dungeon; red when there is none.</summary>
sealed class KeyCounter : Row
{
    readonly Label count = new("", Theme.RowTitle);

    public KeyCounter() : base(gap: 4) => Compose(Icon, count);

    public Image Icon { get; } = new("ui/lock") { Size = new(42) };

    public void Show(DungeonKind kind)
    {
        Icon.Show(kind.KeyIcon);
        (count.Text, count.Style) = (kind.KeyCount, Theme.RowTitle.In(kind.Keys > 0 ? Theme.Brown : Theme.Red));
    }
}
