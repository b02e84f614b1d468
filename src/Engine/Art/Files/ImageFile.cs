using System.Buffers.Binary;
using System.IO.Compression;
using StbImageSharp;

namespace Velduran.Engine;

/// <summary>A PNG or JPEG picture that is not part of the game, unpacked. Its origin is not trusted.</summary>
public sealed class ImageFile
{
    internal const int LongestSide = 4096;

    /// <summary>Of a JPEG, which may draw all of its pixels again in a few bytes. The finest have some dozen.</summary>
    const int MostScans = 1000;

    ImageFile(byte[] file, ImageResult image) => (Bytes, Width, Height, Pixels) = (file, image.Width, image.Height, image.Data);

    /// <summary>The file as it was read, to be kept or passed on.</summary>
    public byte[] Bytes { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Premultiplied red, green, blue, alpha.</summary>
    internal byte[] Pixels { get; }

    /// <summary>Takes its time, so never on the game's own thread.</summary>
    /// <exception cref="InvalidDataException">These bytes are no picture, or one that is too large.</exception>
    public static ImageFile Read(byte[] file)
    {
        (int width, int height) = SizeOf(file);
        try
        {
            if (file is [0xFF, 0xD8, ..] && file.AsSpan().Count((ReadOnlySpan<byte>)[0xFF, 0xDA]) > MostScans) throw new InvalidDataException("it is drawn too often.");
            if (file is [0x89, ..]) CheckPixels(file, width, height);
            ImageResult image = ImageResult.FromStream(new Contents(file), ColorComponents.RedGreenBlueAlpha);
            Premultiply(image.Data);
            return new(file, image);
        }
        catch (Exception error) // the reader has no kind of its own for what is wrong with a file
        {
            throw new InvalidDataException($"The picture is damaged: {error.Message}", error);
        }
    }

    /// <summary>What its first bytes say. Whether the rest can be read is seen when it is unpacked.</summary>
    /// <inheritdoc cref="Read"/>
    public static (int Width, int Height) SizeOf(byte[] file)
    {
        if (ImageInfo.FromStream(new Contents(file)) is not { } info) throw new InvalidDataException("This is no picture.");
        if (Math.Max(info.Width, info.Height) > LongestSide) throw new InvalidDataException($"A picture of {info.Width} × {info.Height} is too large.");
        return (info.Width, info.Height);
    }

    /// <summary>The reader unpacks all that a PNG holds, also what no pixel needs, and makes room for whatever a part of it announces.</summary>
    static void CheckPixels(ReadOnlySpan<byte> file, int width, int height)
    {
        const int signature = 8, header = 8, checksum = 4;
        var packed = new MemoryStream();
        for (int chunk = signature, end; chunk + header <= file.Length; chunk = end + checksum)
        {
            uint announced = BinaryPrimitives.ReadUInt32BigEndian(file[chunk..]);
            if (announced > file.Length - chunk - header) throw new InvalidDataException("it ends too early.");
            end = chunk + header + (int)announced;
            if (file.Slice(chunk + 4, 4).SequenceEqual("IDAT"u8)) packed.Write(file[(chunk + header)..end]);
        }
        packed.Position = 0;
        long enough = 16L * (width + 1) * (height + 1);
        if (new ZLibStream(packed, CompressionMode.Decompress).CountUpTo(enough) > enough) throw new InvalidDataException("it holds more than its pixels.");
    }

    static void Premultiply(Span<byte> pixels)
    {
        for (int i = 0; i < pixels.Length; i += 4)
            for (int colour = i; colour < i + 3; colour++)
                pixels[colour] = (byte)((pixels[colour] * pixels[i + 3] + 127) / 255);
    }

    /// <summary>The reader skips what a file announces. Past the end it would look for that for ever, and led back it would go round in circles.</summary>
    sealed class Contents(byte[] file) : MemoryStream(file, writable: false)
    {
        public override long Position { get => base.Position; set => base.Position = Math.Min(value, Length); }

        public override long Seek(long offset, SeekOrigin from) => Position = from switch
        {
            SeekOrigin.Begin => offset,
            SeekOrigin.Current when offset >= 0 => Position + offset,
            _ => Length,
        };
    }
}
