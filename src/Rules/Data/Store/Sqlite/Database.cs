using SQLitePCL;

namespace Velduran;

/// <summary>
/// One open database file. Statements are prepared once and kept. It serves one thread at a time: whoever shares it
/// holds a gate around each use.
/// </summary>
sealed partial class Database : IDisposable
{
    /// <summary>A backup or a second program may hold the file for a moment while it is opened.</summary>
    static readonly TimeSpan patienceWhileOpening = TimeSpan.FromSeconds(1);

    readonly sqlite3 handle;
    readonly Dictionary<string, Statement> statements = [];

    static Database()
    {
        raw.SetProvider(new SQLite3Provider_e_sqlite3());
        raw.sqlite3_config(raw.SQLITE_CONFIG_MEMSTATUS, 0); // nobody asks how much memory it takes, and counting makes all databases wait for each other
    }

    public Database(string path, bool forReading = false)
    {
        int flags = forReading ? raw.SQLITE_OPEN_READONLY : raw.SQLITE_OPEN_READWRITE | raw.SQLITE_OPEN_CREATE;
        int result = raw.sqlite3_open_v2(path, out handle, flags | raw.SQLITE_OPEN_URI, null);
        if (result == raw.SQLITE_OK)
        {
            Patience = patienceWhileOpening;
            Run("pragma temp_store = memory"); // the system's folder for temporary files may be full
            return;
        }
        var error = new DatabaseException(result, $"{path}: {raw.sqlite3_errmsg(handle).utf8_to_string()}");
        handle.Dispose();
        throw error;
    }

    /// <summary>How long a step waits for another program that writes to the file.</summary>
    public TimeSpan Patience
    {
        set => raw.sqlite3_busy_timeout(handle, (int)value.TotalMilliseconds);
    }

    /// <summary>Tells one edition of the packaged configuration from another; 0 for none.</summary>
    public int ContentVersion
    {
        get => (int)Number("pragma user_version");
        set => Run($"pragma user_version = {value}");
    }

    /// <summary>The key that the last inserted row was given.</summary>
    public long LastKey => raw.sqlite3_last_insert_rowid(handle);

    /// <summary>The statement of this text, ready for its values. The text never holds a value that came from outside.</summary>
    public Statement Prepare(string sql)
    {
        if (statements.TryGetValue(sql, out Statement? known)) return known;
        int result = raw.sqlite3_prepare_v2(handle, sql, out sqlite3_stmt statement);
        if (result != raw.SQLITE_OK) throw Error(result, sql);
        return statements[sql] = new Statement(this, statement, sql);
    }

    public void Run(string sql, params ReadOnlySpan<object?> values)
    {
        Statement statement = Prepare(sql);
        try
        {
            statement.Bind(values);
            while (statement.Step()) { }
        }
        finally { statement.Reset(); }
    }

    /// <summary>The number in the first column of the first row; 0 without a row.</summary>
    public long Number(string sql, params ReadOnlySpan<object?> values)
    {
        Statement statement = Prepare(sql);
        try
        {
            statement.Bind(values);
            return statement.Step() ? statement.Long(0) : 0;
        }
        finally { statement.Reset(); }
    }

    /// <summary>Fails when pages of the table or its indexes are damaged; without a table, any of the file.</summary>
    public void CheckPages(string? table = null)
    {
        if (Number("select count(*) from pragma_integrity_check(?) where integrity_check <> 'ok'", table) > 0)
            throw DatabaseException.Damaged($"Pages of {table ?? "the file"} are damaged.");
    }

    /// <summary>Rows were written that only count with <see cref="StoreTogether"/>.</summary>
    public bool HoldsBack => raw.sqlite3_get_autocommit(handle) == 0;

    /// <summary>All of it or nothing. Within another transaction it becomes a part of that one.</summary>
    public void InOneTransaction(Action work)
    {
        bool isWhole = !HoldsBack, isSave;
        int before = raw.sqlite3_total_changes(handle);
        Run("savepoint part");
        try
        {
            work();
            isSave = isWhole && raw.sqlite3_total_changes(handle) != before;
            if (isSave) CountSave();
            Run("release part");
        }
        catch
        {
            if (HoldsBack) // some errors have rolled back already
            {
                Run("rollback to part");
                Run("release part");
            }
            throw;
        }
        if (isSave) HaveSaved();
    }

    /// <summary>What is written from now on counts with the next <see cref="StoreTogether"/>, or not at all. Nobody else writes meanwhile.</summary>
    public void HoldBack()
    {
        if (!HoldsBack) Run("begin immediate");
    }

    public void StoreTogether()
    {
        if (!HoldsBack) return;
        CountSave();
        Run("commit");
        HaveSaved();
    }

    /// <summary>Undoes what was held back.</summary>
    public void TakeBack()
    {
        if (HoldsBack) Run("rollback");
    }

    public void Dispose()
    {
        foreach (Statement statement in statements.Values) statement.Dispose();
        statements.Clear();
        if (IsReplaced) raw.sqlite3_db_config(handle, raw.SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, out _); // its log would be played into the other file
        handle.Dispose();
    }

    internal DatabaseException Error(int result, string sql) =>
        new(result, $"{raw.sqlite3_errmsg(handle).utf8_to_string()} in: {sql}");
}

/// <summary>What the database could not do.</summary>
sealed class DatabaseException(int code, string message) : Exception(message)
{
    public static DatabaseException Damaged(string message) => new(raw.SQLITE_CORRUPT, message);

    /// <summary>The file itself is damaged; trying again will not help.</summary>
    public bool FileIsDamaged => (code & 0xff) is raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB;

    public bool DiskIsFull => (code & 0xff) == raw.SQLITE_FULL;

    /// <summary>Another program is writing to the file.</summary>
    public bool FileIsBusy => (code & 0xff) is raw.SQLITE_BUSY or raw.SQLITE_LOCKED;
}
