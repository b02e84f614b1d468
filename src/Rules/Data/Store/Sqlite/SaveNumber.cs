using System.Buffers.Binary;
using System.Security.Cryptography;

namespace Velduran;

/// <summary>
/// Tells whether a log belongs to the database file beside it, and whether that is still the file that the game has opened. It stands
/// in the file's first page, of which every log holds a copy. Changes are counted by SQLite; the number is the game's, and 0 where
/// an older version has written last.
/// </summary>
readonly record struct SaveNumber(int Number, int Changes)
{
    /// <summary>Each save goes two further, and a good copy one: its pages lie elsewhere, so no log of the file may continue it.</summary>
    public const int Step = 2, StepOfCopy = 1;

    public const int HeaderLength = 100;

    const int PlaceOfChanges = 24, PlaceOfNumber = 68, LeastByChance = 1 << 24, MostByChance = 1 << 30;

    /// <summary>Far from those of any other file, with room to count on.</summary>
    public static int New() => RandomNumberGenerator.GetInt32(LeastByChance, MostByChance);

    public static SaveNumber In(ReadOnlySpan<byte> firstPage) => new(Read(firstPage, PlaceOfNumber), Read(firstPage, PlaceOfChanges));

    /// <summary>None of a file that is gone, or too short to be a database.</summary>
    public static SaveNumber? Of(string path)
    {
        if (!File.Exists(path)) return null;
        Span<byte> header = stackalloc byte[HeaderLength];
        using FileStream file = File.Open(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        return file.ReadAtLeast(header, HeaderLength, throwOnEndOfStream: false) == HeaderLength ? In(header) : null;
    }

    /// <summary>For a copy that nobody has open.</summary>
    public static void Write(string path, int number)
    {
        Span<byte> bytes = stackalloc byte[sizeof(int)];
        BinaryPrimitives.WriteInt32BigEndian(bytes, number);
        using FileStream file = File.OpenWrite(path);
        file.Position = PlaceOfNumber;
        file.Write(bytes);
    }

    static int Read(ReadOnlySpan<byte> page, int place) => BinaryPrimitives.ReadInt32BigEndian(page[place..]);
}
