using System.Buffers.Binary;
using System.Security.Cryptography;

namespace Velduran;

/// <summary>
/// Tells one state of a database file from every other, also from those of its copies. It stands in the file's first page, of
/// which every log holds a copy. Pages and changes are counted by SQLite; the number is the game's, and 0 where an older version
/// has written last.
/// </summary>
readonly record struct SaveNumber(int Number, int Changes, int Pages)
{
    /// <summary>Each save goes two further, and a good copy one: its pages lie elsewhere, so no log of the file may continue it.</summary>
    public const int Step = 2, StepOfCopy = 1;

    public const int HeaderLength = 100;

    const int PlaceOfChanges = 24, PlaceOfPages = 28, PlaceOfNumber = 68, LeastByChance = 1 << 24, MostByChance = 1 << 30;

    /// <summary>Far from those of any other file, with room to count on.</summary>
    public static int New() => RandomNumberGenerator.GetInt32(LeastByChance, MostByChance);

    /// <summary>False where an older version has begun the file: such files count from 0, all of them.</summary>
    public static bool IsUnique(int number) => number >= LeastByChance;

    public static SaveNumber In(ReadOnlySpan<byte> firstPage) => new(Read(firstPage, PlaceOfNumber), Read(firstPage, PlaceOfChanges), Read(firstPage, PlaceOfPages));

    /// <summary>None of a file that is too short to be a database.</summary>
    public static SaveNumber? Of(string path)
    {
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

    /// <summary>The next save after this one, or a part of the same.</summary>
    public bool IsFollowedBy(SaveNumber next) => next.Number - Number is 0 or Step && next.Changes - Changes is 0 or 1 && next.Pages >= Pages;

    static int Read(ReadOnlySpan<byte> page, int place) => BinaryPrimitives.ReadInt32BigEndian(page[place..]);
}
