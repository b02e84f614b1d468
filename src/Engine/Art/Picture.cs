using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Velduran.Engine;

/// <summary>A drawing as screens and the battle use it. Its size is always known; its pixels come when first drawn.</summary>
public sealed class Picture
{
    Picture? shown;

    internal Picture(string name, ArtPage page) => (Name, Page) = (name, page);

    public string Name { get; }

    /// <summary>In points of the canvas, at which it is drawn without stretching.</summary>
    public Vector2 Size { get; internal init; }

    /// <summary>The point that stands where the picture is put, from its upper left corner.</summary>
    public Vector2 Origin { get; internal init; }

    /// <summary>How much of <see cref="Size"/> is one unit of the battle's world.</summary>
    public float PointsPerUnit { get; internal init; }

    /// <summary>The edges that keep their size while the middle stretches; all 0 when the whole picture does.</summary>
    public Edges Slices { get; internal init; }

    internal ArtPage Page { get; }

    /// <summary>Is drawn instead when the pixels of this one cannot be read.</summary>
    internal Picture? Replaces { get; init; }

    /// <summary>Asking for it starts loading; nothing until it is there, and always without a window.</summary>
    public Texture2D? Texture => (shown ?? this).Page.Texture;

    /// <summary>Whether it can be drawn; if not, it is on its way now.</summary>
    public bool IsThere => Texture != null || Page.IsUnpacked;

    /// <summary>Left, top, right and bottom in the texture, from 0 to 1. Valid together with <see cref="Texture"/>.</summary>
    public Vector4 Part { get => shown?.Part ?? field; internal set; }

    internal void ShowStandIn() => (shown, Part) = (Replaces, ArtStore.WholeTexture);
}
