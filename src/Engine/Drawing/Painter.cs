using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Velduran.Engine;

/// <summary>
/// Collects textured rectangles and sends them to the graphics card, as many at once as share a texture.
/// Colours are premultiplied: an alpha of 0 adds light instead of covering.
/// </summary>
public sealed class Painter : IDisposable
{
    const int MostQuads = 4096;

    readonly GraphicsDevice device;
    readonly SpriteEffect effect;
    readonly VertexPositionColorTexture[] vertices = new VertexPositionColorTexture[MostQuads * 4];
    readonly short[] indices = new short[MostQuads * 6];
    readonly RasterizerState clipped = new() { CullMode = CullMode.None, ScissorTestEnable = true };
    readonly SamplerState smooth = new()
    {
        Filter = TextureFilter.LinearMipPoint, MaxMipLevel = 2, MipMapLevelOfDetailBias = -0.5f,
        AddressU = TextureAddressMode.Clamp, AddressV = TextureAddressMode.Clamp,
    };
    Texture2D? texture;
    Rectangle clip;
    int quads;

    public Painter(GraphicsDevice device)
    {
        this.device = device;
        effect = new SpriteEffect(device);
        Glyphs = new GlyphAtlas(device);
        White = new Texture2D(device, 1, 1);
        White.SetData([Color.White]);
        for (int quad = 0, i = 0; quad < MostQuads; quad++)
            foreach (int corner in (ReadOnlySpan<int>)[0, 1, 2, 2, 1, 3])
                indices[i++] = (short)(quad * 4 + corner);
    }

    /// <summary>From the space of whoever draws now to pixels of the window.</summary>
    public Affine View { get; set; } = Affine.Identity;

    /// <summary>Multiplies every colour: fades and darkens whole groups.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Whole pictures are drawn brighter than they are, which no <see cref="Tint"/> can do.</summary>
    public bool IsLit { get; set; }

    /// <summary>Pixels that may be drawn to.</summary>
    public Rectangle Clip
    {
        get => clip;
        set
        {
            if (clip == value) return;
            Flush();
            clip = value;
            // The card counts from the corner of the window, which may begin before the drawing area.
            value.Offset(device.Viewport.X, device.Viewport.Y);
            device.ScissorRectangle = value;
        }
    }

    /// <summary>Only a part of the window may be drawn to.</summary>
    public bool IsClipped => clip.Size != new Point(device.Viewport.Width, device.Viewport.Height);

    /// <summary>One white pixel, for plain areas.</summary>
    public Texture2D White { get; }

    internal GlyphAtlas Glyphs { get; }

    /// <summary>Draw calls since <see cref="Begin"/>.</summary>
    public int Batches { get; private set; }

    /// <summary>Hears of everything that is sent, four corners a rectangle: for whoever measures drawing.</summary>
    internal Action<Texture2D, ArraySegment<VertexPositionColorTexture>>? Sent { get; set; }

    public void Begin()
    {
        (View, Tint, IsLit, Batches) = (Affine.Identity, Color.White, false, 0);
        clip = new(0, 0, device.Viewport.Width, device.Viewport.Height);
        device.ScissorRectangle = device.Viewport.Bounds;
        Glyphs.Tidy();
    }

    /// <summary>A rectangle of this space filled with a part of a texture (left, top, right, bottom from 0 to 1).</summary>
    public void Quad(Texture2D texture, Vector4 part, Vector2 corner, Vector2 size, in Affine place, Color color)
    {
        Affine map = place * View;
        Vector2 start = map.Apply(corner);
        var right = new Vector2(map.A * size.X, map.B * size.X);
        var down = new Vector2(map.C * size.Y, map.D * size.Y);
        color = Multiply(color, Tint);

        Span<VertexPositionColorTexture> quad = Next(texture);
        quad[0] = new(new(start, 0), color, new(part.X, part.Y));
        quad[1] = new(new(start + right, 0), color, new(part.Z, part.Y));
        quad[2] = new(new(start + down, 0), color, new(part.X, part.W));
        quad[3] = new(new(start + right + down, 0), color, new(part.Z, part.W));
    }

    /// <summary>A plain rectangle of this space whose colour may change from top to bottom.</summary>
    public void Fill(Vector2 corner, Vector2 size, Color top, Color bottom)
    {
        Quad(White, ArtStore.WholeTexture, corner, size, Affine.Identity, top);
        if (bottom == top) return;
        Span<VertexPositionColorTexture> quad = vertices.AsSpan(quads * 4 - 4, 4);
        quad[2].Color = quad[3].Color = Multiply(bottom, Tint);
    }

    /// <summary>A plain stroke of this space whose colour may change along its way.</summary>
    public void Stroke(Vector2 from, Vector2 to, float width, Color start, Color end)
    {
        if (from == to) return;
        Vector2 way = to - from, side = Vector2.Normalize(new(-way.Y, way.X)) * width;
        Affine view = View;
        View = new Affine(side.X, side.Y, way.X, way.Y, from.X, from.Y) * view;
        Fill(new(-0.5f, 0), Vector2.One, start, end);
        View = view;
    }

    /// <summary>Room for four corners in pixels: upper left, upper right, lower left, lower right.</summary>
    public Span<VertexPositionColorTexture> Next(Texture2D texture)
    {
        if (texture != this.texture || quads == MostQuads)
        {
            Flush();
            this.texture = texture;
        }
        return vertices.AsSpan(quads++ * 4, 4);
    }

    /// <summary>Sends what was collected; needed before anyone else draws on the device.</summary>
    public void Flush()
    {
        if (quads == 0) return;
        if (Glyphs.IsFilling(texture)) Glyphs.Upload();
        device.BlendState = BlendState.AlphaBlend;
        device.DepthStencilState = DepthStencilState.None;
        device.RasterizerState = clipped;
        device.SamplerStates[0] = smooth;
        effect.CurrentTechnique.Passes[0].Apply();
        device.Textures[0] = texture;
        device.DrawUserIndexedPrimitives(PrimitiveType.TriangleList, vertices, 0, quads * 4, indices, 0, quads * 2);
        Sent?.Invoke(texture!, new(vertices, 0, quads * 4));
        quads = 0;
        Batches++;
    }

    public void Dispose()
    {
        effect.Dispose();
        Glyphs.Dispose();
        White.Dispose();
        clipped.Dispose();
        smooth.Dispose();
    }

    public static Color Multiply(Color a, Color b) =>
        b == Color.White ? a : a == Color.White ? b : new Color(a.R * b.R / 255, a.G * b.G / 255, a.B * b.B / 255, a.A * b.A / 255);
}
