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

    /// <summary>Held while the log goes into the file, beside the game.</summary>
    readonly Lock emptying = new();

    string? path;
    (DateTime Written, long Length) found;
    bool hasLog;
    int saves, lastNumber;
    int? numberInFile;

    /// <param name="synchronous">As SQLite names it: how much of it survives a power cut.</param>
    public static Database OpenKept(string path, string synchronous)
    {
        path = PlayerFile.Behind(path);
        foreach (string file in (string[])[path, path + "-wal", path + "-shm"]) PlayerFile.MakeWritable(file);
        LeftLog.SetAsideIfForeign(path);
        PartFromCopies(path);
        Database database = OpenToPlay(path);
        try
        {
            database.Run($"pragma synchronous = {synchronous}");
            database.Run("pragma wal_autocheckpoint = 0"); // HaveSaved does it
            database.Run("pragma cache_size = -16000"); // all of it, so that it can still be read when somebody writes over the file
            database.lastNumber = database.SaveNumber;
            database.numberInFile = NumberInFile(path);
            database.path = path;
            return database;
        }
        catch
        {
            database.Dispose();
            throw;
        }
    }

    /// <summary>With a log, a game also goes on when a synchronising program deletes the file under it.</summary>
    public static Database OpenToPlay(string path) => OpenWithLog(path) ?? OpenWithJournal(path);

    /// <summary>False for a copy or a foreign file.</summary>
    public bool IsKept => path != null;

    /// <summary>Others can read while it is written to.</summary>
    public bool MayBeReadMeanwhile => hasLog;

    /// <summary>See <see cref="Velduran.SaveNumber"/>.</summary>
    public int SaveNumber
    {
        get => (int)Number("pragma application_id");
        private set
        {
            string sql = $"pragma application_id = {value}";
            if (raw.sqlite3_exec(handle, sql) is not raw.SQLITE_OK and var result) throw Error(result, sql); // Run would keep a statement for each
        }
    }

    /// <summary>Somebody has put another file in its place, or taken it away. Windows lets nobody do so.</summary>
    public bool IsReplaced
    {
        get
        {
            if (path == null || OperatingSystem.IsWindows() || !emptying.TryEnter()) return false;
            try { return NumberInFile(path) != numberInFile; }
            finally { emptying.Exit(); }
        }
    }

    /// <summary>
    /// Whatever its log says; none if it is no database. Only SQLite may open a file that is in use: if anybody else in the program closes it,
    /// the system lets go of all locks on it.
    /// </summary>
    static int? NumberInFile(string path)
    {
        try
        {
            using var file = new Database($"file:{Uri.EscapeDataString(path)}?immutable=1", forReading: true);
            return file.SaveNumber;
        }
        catch (DatabaseException) { return null; }
    }

    /// <summary>Whether the other file has come whole: it has not changed since this was last asked.</summary>
    public bool HasOtherSettled()
    {
        var (before, file) = (found, new FileInfo(path!));
        found = file.Exists ? (file.LastWriteTimeUtc, file.Length) : default;
        return found == before;
    }

    /// <summary>
    /// The file gets what a kill has left in its log, and a number that none of its copies has. So every log begins right after its
    /// file, and two games that go on from the same state are never taken for one.
    /// </summary>
    static void PartFromCopies(string path)
    {
        try
        {
            using var alone = new Database(path);
            alone.Run("pragma locking_mode = exclusive"); // so a log can be read where none can lie
            alone.Run("pragma journal_mode = delete");
            alone.SaveNumber = Velduran.SaveNumber.New();
        }
        catch (DatabaseException error) when (!error.FileIsDamaged) { Log.Info($"The database goes on with its old number: {error.Message}"); } // it is busy, or the disk full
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
        PartFromCopies(path); // the log was begun in vain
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

    /// <summary>
    /// The file gets all that lies in its log, so that it is worth copying alone. May run beside the game, which goes on saving. It goes by the
    /// names of the files, as the next start will. False if these are not the ones that are written to.
    /// </summary>
    public bool EmptyLog()
    {
        if (!emptying.TryEnter()) return true;
        try { return !IsReplaced && (!hasLog || WriteLogIntoFile()); }
        finally { emptying.Exit(); }
    }

    bool WriteLogIntoFile()
    {
        try
        {
            using Database visitor = Visit(path!);
            if (!FindsLastSave(visitor)) return false;
            visitor.Run("pragma wal_checkpoint(passive)"); // any other would have the game read its pages again, when the file may be another one
            return true;
        }
        finally
        {
            if (NumberInFile(path!) is { } number && number >= numberInFile && number <= lastNumber + Velduran.SaveNumber.Step) numberInFile = number;
        }
    }

    /// <summary>
    /// Another log lies at the place of this one's, or none, as when a folder is synchronised in which two games run: after a kill nobody would
    /// find what was saved. Windows lets nobody do so.
    /// </summary>
    public bool HasLostLog()
    {
        if (!hasLog || path == null || OperatingSystem.IsWindows()) return false;
        using Database visitor = Visit(path);
        visitor.Patience = TimeSpan.Zero;
        return !FindsLastSave(visitor) && !IsReplaced;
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
        lastNumber += Velduran.SaveNumber.Step;
        if (!hasLog) numberInFile = lastNumber;
        else if (++saves % SavesInLog == 0)
            try { EmptyLog(); }
            catch (DatabaseException error) { Log.Warning($"The log could not be emptied and goes on: {error.Message}"); }
    }
}
