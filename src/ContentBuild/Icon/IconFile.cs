using System.Buffers.Binary;
using System.Text;

namespace Velduran.ContentBuild;

/// <summary>One icon in several sizes, in the file that a system wants. Each size is a PNG picture.</summary>
static class IconFile
{
    static readonly int[] sidesOnWindows = [16, 20, 24, 32, 40, 48, 64, 256];

    /// <summary>By their names in the file; "ic11" and "ic12" are the small ones of a sharp screen.</summary>
    static readonly (string Name, int Side)[] sidesOnMac = [("ic11", 32), ("ic12", 64), ("ic07", 128), ("ic08", 256), ("ic09", 512), ("ic10", 1024)];

    /// <param name="draw">Gives the PNG of the side that it is told.</param>
    public static byte[] ForWindows(Func<int, byte[]> draw)
    {
        const int Header = 6, Entry = 16;
        const short IsIcon = 1, Planes = 1, BitsPerPixel = 32;
        byte[][] pictures = [.. sidesOnWindows.Select(draw)];
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write((short)0);
        writer.Write(IsIcon);
        writer.Write((short)pictures.Length);
        int place = Header + Entry * pictures.Length;
        foreach ((int side, byte[] picture) in sidesOnWindows.Zip(pictures))
        {
            writer.Write((byte)side); // 256 is written as 0
            writer.Write((byte)side);
            writer.Write((short)0);
            writer.Write(Planes);
            writer.Write(BitsPerPixel);
            writer.Write(picture.Length);
            writer.Write(place);
            place += picture.Length;
        }
        foreach (byte[] picture in pictures) writer.Write(picture);
        return file.ToArray();
    }

    /// <param name="draw">Gives the PNG of the side that it is told.</param>
    public static byte[] ForMac(Func<int, byte[]> draw) => Block("icns", [.. sidesOnMac.SelectMany(size => Block(size.Name, draw(size.Side)))]);

    static byte[] Block(string name, byte[] content)
    {
        const int Header = 8;
        var length = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(length, Header + content.Length);
        return [.. Encoding.ASCII.GetBytes(name), .. length, .. content];
    }
}
