using SQLitePCL;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// A file that the game keeps for as long as it runs, in a folder where players, backups and synchronising programs put files,
/// too. Nothing of one file ever gets into another: neither at the start (<see cref="LeftLog"/>) nor while it is open.
/// </summary>
sealed partial class Database
{
    /// <summary>Then the log is a few hundred pages long.</summary>
    const int SavesInLog = 60;

    sealed record Look(DateTime Written, long Length)
    {
        public static Look? At(string path) => new FileInfo(path) is { Exists: true } file ? new(file.LastWriteTimeUtc, file.Length) : null;
    }

    string? path;
    Look? left, found;
    bool hasLog;
    volatile bool isWrittenBeside;
    int saves, lastNumber, nextNumber;

    /// <param name="synchronous">As SQLite names it: how much of it survives a power cut.</param>
    public static Database OpenKept(string path, string synchronous)
    {
        foreach (string file in (string[])[path, path + "-wal", path + "-shm"]) PlayerFile.MakeWritable(file);
        LeftLog.SetAsideIfForeign(path);
        Database database = OpenWithLog(path) ?? OpenWithJournal(path);
        try
        {
            database.Run($"pragma synchronous = {synchronous}");
            database.Run("pragma wal_autocheckpoint = 0"); // HaveSaved does it
            database.Run("pragma cache_size = -16000"); // all of it, so that it can still be read when somebody writes over the file
            database.lastNumber = database.SaveNumber;
            database.left = Look.At(path);
            database.path = path;
            return database;
        }
        catch
        {
            database.Dispose();
            throw;
        }
    }

    /// <summary>False for a copy or a foreign file, which is only visited.</summary>
    public bool IsKept => path != null;

    /// <summary>Others can read while it is written to.</summary>
    public bool MayBeReadMeanwhile => hasLog;

    /// <summary>See <see cref="Velduran.SaveNumber"/>.</summary>
    public int SaveNumber
    {
        get => (int)Number("pragma application_id");
        set
        {
            string sql = $"pragma application_id = {value}";
            if (raw.sqlite3_exec(handle, sql) is not raw.SQLITE_OK and var result) throw Error(result, sql); // Run would keep a statement for each
            nextNumber = value;
            if (!HoldsBack) lastNumber = value;
        }
    }

    /// <summary>
    /// Somebody has put another file in its place, or taken it away. With a log the file changes only here, with a journal at every
    /// write, and then the number tells. Windows lets nobody do so, and tells late when a file was written to.
    /// </summary>
    public bool IsReplaced => path != null && !isWrittenBeside && !OperatingSystem.IsWindows() && Look.At(path) != left
        && (hasLog || !File.Exists(path) || Velduran.SaveNumber.Of(path)?.Number != lastNumber);

    /// <summary>Whether the other file has come whole: it has not changed since this was last asked.</summary>
    public bool HasOtherSettled()
    {
        Look? before = found;
        return (found = Look.At(path!)) == before;
    }

    /// <summary>The log is quick, but needs memory that programs share. None where that is missing, as in some mounted folders.</summary>
    static Database? OpenWithLog(string path)
    {
        var database = new Database(path);
        try
        {
            database.Run("pragma journal_mode = wal");
            database.hasLog = database.Text("pragma journal_mode") == "wal";
            database.Number("select count(*) from sqlite_schema"); // only reading tells whether it works
            if (database.hasLog) return database;
        }
        catch (DatabaseException error) when (!error.FileIsDamaged && !error.FileIsBusy) { Log.Info($"No log can lie beside the database: {error.Message}"); }
        catch
        {
            database.Dispose();
            throw;
        }
        database.Dispose();
        return null;
    }

    static Database OpenWithJournal(string path)
    {
        using (var alone = new Database(path))
        {
            alone.Run("pragma locking_mode = exclusive"); // so a log that came along can be read
            alone.Run("pragma journal_mode = truncate");
        }
        var database = new Database(path);
        database.Run("pragma journal_mode = truncate");
        return database;
    }

    string Text(string sql)
    {
        Statement statement = Prepare(sql);
        try { return statement.Step() ? statement.Text(0) : ""; }
        finally { statement.Reset(); }
    }

    /// <summary>From now on the file goes other ways than its copies, so its number is no longer near theirs. The next save begins a new log.</summary>
    public void PartFromCopies(int number)
    {
        SaveNumber = number;
        EmptyLog();
    }

    /// <summary>
    /// The file gets all that lies in its log, so that it is worth copying alone. May run beside the game, which goes on saving. It goes by the
    /// names of the files, as the next start will. False if these are not the ones that are written to.
    /// </summary>
    public bool EmptyLog()
    {
        if (IsReplaced) return false;
        if (!hasLog || Interlocked.Exchange(ref isWrittenBeside, true)) return true;
        try
        {
            using Database visitor = Visit(path!);
            if (!FindsLastSave(visitor)) return false;
            visitor.Run("pragma wal_checkpoint(passive)"); // any other would have the game read its pages again, when the file may be another one
            return true;
        }
        finally
        {
            left = Look.At(path!);
            isWrittenBeside = false;
        }
    }

    /// <summary>
    /// Another log lies at the place of this one's, or none, as when a folder is synchronised in which two games run: after a kill nobody would
    /// find what was saved. Windows lets nobody do so.
    /// </summary>
    public bool HasLostLog()
    {
        if (!hasLog || path == null || OperatingSystem.IsWindows() || IsReplaced) return false;
        using Database visitor = Visit(path);
        visitor.Patience = TimeSpan.Zero;
        return !FindsLastSave(visitor);
    }

    /// <summary>Beside the game, whose log it leaves as it is.</summary>
    public static Database Visit(string path)
    {
        var visitor = new Database(path);
        raw.sqlite3_db_config(visitor.handle, raw.SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, out _);
        return visitor;
    }

    /// <summary>Or one that was made meanwhile.</summary>
    bool FindsLastSave(Database visitor)
    {
        int last = lastNumber;
        try { return visitor.SaveNumber is var found && found >= last && found <= lastNumber + Velduran.SaveNumber.Step; }
        catch (DatabaseException error) { return error.FileIsBusy; }
    }

    /// <summary>Whether what was read is the last save. It may be somebody else's, who has written over the open file.</summary>
    public bool HasSaved(int number) => number == lastNumber;

    void CountSave()
    {
        if (path != null) SaveNumber = lastNumber + Velduran.SaveNumber.Step;
    }

    /// <summary>From time to time the log goes into the file, and begins anew.</summary>
    void HaveSaved()
    {
        if (path == null) return;
        lastNumber = nextNumber;
        if (!hasLog) left = Look.At(path);
        else if (++saves % SavesInLog == 0)
            try { EmptyLog(); }
            catch (DatabaseException error) { Log.Warning($"The log could not be emptied and goes on: {error.Message}"); }
    }
}
