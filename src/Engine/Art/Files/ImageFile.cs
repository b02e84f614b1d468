using StbImageSharp;

namespace Velduran.Engine;

/// <summary>A PNG or JPEG picture that is not part of the game, unpacked. Its origin is not trusted.</summary>
public sealed class ImageFile
{
    const int LongestSide = 4096;

    ImageFile(byte[] file, ImageResult image) => (Bytes, Width, Height, Pixels) = (file, image.Width, image.Height, image.Data);

    /// <summary>The file as it was read, to be kept or passed on.</summary>
    public byte[] Bytes { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Premultiplied red, green, blue, alpha.</summary>
    internal byte[] Pixels { get; }

    /// <exception cref="InvalidDataException">These bytes are no picture, or one that is too large.</exception>
    public static ImageFile Read(byte[] file)
    {
        using var stream = new MemoryStream(file);
        if (ImageInfo.FromStream(stream) is not { } info) throw new InvalidDataException("This is no picture.");
        if (Math.Max(info.Width, info.Height) > LongestSide) throw new InvalidDataException($"A picture of {info.Width} × {info.Height} is too large.");
        try
        {
            ImageResult image = ImageResult.FromMemory(file, ColorComponents.RedGreenBlueAlpha);
            Premultiply(image.Data);
            return new(file, image);
        }
        catch (Exception error) // the reader has no kind of its own for what is wrong with a file
        {
            throw new InvalidDataException($"The picture is damaged: {error.Message}", error);
        }
    }

    static void Premultiply(Span<byte> pixels)
    {
        for (int i = 0; i < pixels.Length; i += 4)
            for (int colour = i; colour < i + 3; colour++)
                pixels[colour] = (byte)((pixels[colour] * pixels[i + 3] + 127) / 255);
    }
}
