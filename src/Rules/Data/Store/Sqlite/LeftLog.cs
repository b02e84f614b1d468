using System.Buffers.Binary;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// After a kill or a power cut the last saves lie in a log beside the database, and the next start plays them into whatever
/// file it finds there. Players put other files there: backups, and saves from other machines.
/// </summary>
static class LeftLog
{
    const int LogHeader = 32, FrameHeader = 24, JournalHeader = 28, FirstPage = 1;

    /// <summary>A log that does not belong to the file beside it is kept under another name, where nothing plays it.</summary>
    public static void SetAsideIfForeign(string path)
    {
        foreach ((string log, Func<byte[], SaveNumber, bool> belongs) in ((string, Func<byte[], SaveNumber, bool>)[])[(path + "-wal", LogContinues), (path + "-journal", JournalUndoes)])
        {
            if (!File.Exists(log) || new FileInfo(log).Length == 0) continue;
            if (File.Exists(path) && SaveNumber.Of(path) is { } file && belongs(File.ReadAllBytes(log), file)) continue;
            string aside = log + ".of-another-save";
            File.Move(log, aside, overwrite: true);
            File.Delete(path + "-shm");
            Log.Warning($"{Path.GetFileName(log)} does not belong to the file beside it and is kept as {Path.GetFileName(aside)}.");
        }
    }

    /// <summary>
    /// The log begins where the file ends, or a part of it is in the file already. What was not saved by the game, or by an older version,
    /// has no number of its own, but each start counts as a change.
    /// </summary>
    static bool LogContinues(byte[] log, SaveNumber file)
    {
        if (log.Length < LogHeader) return true;
        int pageSize = Number(log, 8);
        bool hasBegunAnew = Number(log, 12) > 0;
        ReadOnlySpan<byte> salts = log.AsSpan(16, 8);
        bool isFirst = true;
        for (int frame = LogHeader; frame + FrameHeader + SaveNumber.HeaderLength <= log.Length; frame += FrameHeader + pageSize)
        {
            if (pageSize < SaveNumber.HeaderLength || !log.AsSpan(frame + 8, 8).SequenceEqual(salts)) break; // left from before the log began anew
            if (Number(log, frame) != FirstPage) continue;
            SaveNumber logged = SaveNumber.In(log.AsSpan(frame + FrameHeader));
            if (logged == file || isFirst && (logged.Number == file.Number + SaveNumber.Step || !hasBegunAnew && logged == file with { Changes = file.Changes + 1 })) return true;
            isFirst = false;
        }
        return false;
    }

    /// <summary>The journal holds pages as they were before a save that was cut off; of that the file has all or nothing or a part.</summary>
    static bool JournalUndoes(byte[] journal, SaveNumber file)
    {
        if (journal.Length < JournalHeader) return true;
        int sector = Number(journal, 20), pageSize = Number(journal, 24);
        if (sector < JournalHeader || pageSize < SaveNumber.HeaderLength) return true; // it was ended properly, and nothing plays it
        for (int page = sector; page + 4 + SaveNumber.HeaderLength <= journal.Length; page += 4 + pageSize + 4)
            if (Number(journal, page) == FirstPage) return file.Changes - SaveNumber.In(journal.AsSpan(page + 4)).Changes is 0 or 1;
        return false;
    }

    static int Number(byte[] bytes, int place) => BinaryPrimitives.ReadInt32BigEndian(bytes.AsSpan(place));
}
