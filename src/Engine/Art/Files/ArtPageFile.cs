using System.Buffers;
using System.IO.Compression;
using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>Where a part of a figure lies on its page and in the drawing.</summary>
/// <param name="Part">Left, top, right and bottom on the page, from 0 to 1.</param>
/// <param name="Corner">Upper left corner in the drawing.</param>
/// <param name="Size">In the drawing; zero for a part without pixels.</param>
public readonly record struct PartSprite(Vector4 Part, Vector2 Corner, Vector2 Size);

/// <summary>The file of one atlas page: what lies where, then the pixels at full, half and quarter size.</summary>
public sealed class ArtPageFile
{
    /// <summary>Between the name of a page and that of a large picture which belongs there but has a page of its own.</summary>
    public const char OfFamily = '.';

    /// <summary>Full size, half, quarter.</summary>
    public const int Levels = 3;

    static readonly ArrayPool<byte> spare = ArrayPool<byte>.Create(maxArrayLength: 8 << 20, maxArraysPerBucket: 1);

    public int Width { get; init; }

    public int Height { get; init; }

    public Dictionary<string, Vector4> Pictures { get; init; } = [];

    public Dictionary<string, PartSprite[]> Figures { get; init; } = [];

    /// <summary>Premultiplied red, green, blue, alpha: one array a level, of which <see cref="SizeOf"/> bytes count.</summary>
    public byte[][] Pixels { get; init; } = [];

    /// <summary>In bytes.</summary>
    public int SizeOf(int level) => (Width >> level) * (Height >> level) * 4;

    /// <summary>A picture from outside has a page to itself, at full size only.</summary>
    public static ArtPageFile Of(ImageFile image, string name)
    {
        var page = new ArtPageFile { Width = image.Width, Height = image.Height, Pictures = { [name] = ArtStore.WholeTexture }, Pixels = new byte[1][] };
        image.Pixels.CopyTo(page.Pixels[0] = spare.Rent(page.SizeOf(0)), 0);
        return page;
    }

    /// <summary>For the next page. What is larger than usual is left to the garbage collector.</summary>
    public void GiveBackPixels()
    {
        foreach (byte[] level in Pixels) spare.Return(level);
    }

    public void Write(string path)
    {
        using var file = new BinaryWriter(File.Create(path));
        file.Write(Width);
        file.Write(Height);
        file.Write(Pictures.Count);
        foreach (var (name, part) in Pictures)
        {
            file.Write(name);
            file.Write(part);
        }
        file.Write(Figures.Count);
        foreach (var (name, sprites) in Figures)
        {
            file.Write(name);
            file.Write(sprites.Length);
            foreach (PartSprite sprite in sprites)
            {
                file.Write(sprite.Part);
                file.Write(sprite.Corner);
                file.Write(sprite.Size);
            }
        }
        file.Flush();
        using var packed = new DeflateStream(file.BaseStream, CompressionLevel.Optimal);
        foreach (byte[] level in Pixels) packed.Write(level);
    }

    public static ArtPageFile Read(string path)
    {
        using var file = new BinaryReader(File.OpenRead(path));
        int width = file.ReadInt32(), height = file.ReadInt32();
        if (Math.Max(width, height) > ImageFile.LongestSide) throw new InvalidDataException($"A page of {width} × {height} is too large.");
        var pictures = new Dictionary<string, Vector4>();
        for (int count = file.ReadInt32(); count > 0; count--) pictures.Add(file.ReadString(), file.ReadVector4());
        var figures = new Dictionary<string, PartSprite[]>();
        for (int count = file.ReadInt32(); count > 0; count--)
        {
            string name = file.ReadString();
            var sprites = new PartSprite[file.ReadInt32()];
            for (int i = 0; i < sprites.Length; i++) sprites[i] = new(file.ReadVector4(), file.ReadVector2(), file.ReadVector2());
            figures.Add(name, sprites);
        }

        var page = new ArtPageFile { Width = width, Height = height, Pictures = pictures, Figures = figures, Pixels = new byte[Levels][] };
        using var packed = new DeflateStream(file.BaseStream, CompressionMode.Decompress);
        for (int level = 0; level < Levels; level++) packed.ReadExactly(page.Pixels[level] = spare.Rent(page.SizeOf(level)), 0, page.SizeOf(level));
        return page;
    }
}

static class BinaryVectors
{
    public static void Write(this BinaryWriter file, Vector2 value)
    {
        file.Write(value.X);
        file.Write(value.Y);
    }

    public static void Write(this BinaryWriter file, Vector4 value)
    {
        file.Write(value.X);
        file.Write(value.Y);
        file.Write(value.Z);
        file.Write(value.W);
    }

    public static Vector2 ReadVector2(this BinaryReader file) => new(file.ReadSingle(), file.ReadSingle());

    public static Vector4 ReadVector4(this BinaryReader file) =>
        new(file.ReadSingle(), file.ReadSingle(), file.ReadSingle(), file.ReadSingle());
}
