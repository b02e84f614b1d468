/*
 * Checks that ImageFile.Read refuses damaged or excessive files with a reason, and still reads the
 * smallest valid picture. Png and Jpeg build the files in memory.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using Velduran.Engine;

namespace Velduran.Tests;

public class ImageFileTests
{
    /// <summary>
    /// Width 1, height 1, 8 bits, colour with alpha. Its one row is a filter byte and four bytes of
    /// colour, hence the 5 unpacked bytes.
    /// </summary>
    static readonly byte[] pixelHeader = [0, 0, 0, 1, 0, 0, 0, 1, 8, 6, 0, 0, 0];

    /// <summary>
    /// The length 0xFFFFFFF4 is -12 when read as signed, which cancels the 12 bytes around a
    /// chunk's content and would keep a reader in place. The first 33 bytes of a PNG are signature
    /// and header chunk.
    /// </summary>
    public static TheoryData<string, byte[]> Damaging => new()
    {
        { "no picture", [0xFF, 0xD8, 0xFF, 0xE0, 0x00, 0x10] },
        { "no picture", [0x89, .. "PNG\r\n\x1A\n"u8, 0xFF, 0xFF, 0xFF, 0xF4, .. "CgBI"u8, 0, 0, 0, 0] },
        { "more than its pixels", Png(unpacked: 64 << 20) },
        { "ends too early", [.. Png(unpacked: 5)[..33], 0x7F, 0, 0, 0, .. "IDAT"u8] },
        { "drawn too often", [.. Jpeg(0xFF, 0xDA, 0, 8, 1, 1, 0, 1, 63, 0)] },
    };

    [Theory]
    [MemberData(nameof(Damaging))]
    public void A_file_that_would_keep_the_reader_busy_is_refused(string reason, byte[] file) =>
        Assert.Contains(reason, Assert.Throws<InvalidDataException>(() => ImageFile.Read(file)).Message);

    [Fact]
    public void A_single_pixel_is_a_picture() => Assert.Equal(1, ImageFile.Read(Png(unpacked: 5)).Width);

    static byte[] Png(int unpacked)
    {
        var packed = new MemoryStream();
        // The stream must be closed before ToArray, or the end of the packed data would be
        // missing.
        using (var pixels = new ZLibStream(packed, CompressionLevel.Fastest, leaveOpen: true)) pixels.Write(new byte[unpacked]);
        return [0x89, .. "PNG\r\n\x1A\n"u8, .. Chunk("IHDR"u8, pixelHeader), .. Chunk("IDAT"u8, packed.ToArray()), .. Chunk("IEND"u8, [])];
    }

    static byte[] Chunk(ReadOnlySpan<byte> kind, byte[] content)
    {
        // The checksum stays zero; the single pixel is read all the same.
        byte[] length = new byte[4], checksum = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(length, content.Length);
        return [.. length, .. kind, .. content, .. checksum];
    }

    /// <summary>Large, and drawn by this line again and again.</summary>
    static IEnumerable<byte> Jpeg(params byte[] scan) =>
        [0xFF, 0xD8, 0xFF, 0xC2, 0, 11, 8, 0x10, 0, 0x10, 0, 1, 1, 0x11, 0, .. Enumerable.Repeat(scan, 2000).SelectMany(static line => line)];
}
