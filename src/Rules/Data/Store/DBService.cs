using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The one database of the device. Errors reach the caller: an unreadable row is never "no row". Several changes are one
/// transaction, so that a crash leaves either all of them or none.
/// </summary>
sealed partial class DBService : IDisposable
{
    public const string DB_FILE_NAME = "vyx_database.db";

    /// <summary>The tables that belong to the player of this device.</summary>
    static readonly Type[] playerTables =
    [
        typeof(DBGameData), typeof(DBPlayer), typeof(DBPlayerHero), typeof(DBPlayerShopItem), typeof(DBPlayerOffer), typeof(DBUpdateTask),
        typeof(DBPlayerGiftCode), typeof(DBPlayerStamina), typeof(DBMail), typeof(DBPlayerEquipmentItem),
        typeof(DBPlayerEquipment), typeof(DBPlayerUpgrade), typeof(DBPlayerGloves), typeof(DBPlayerHelmet), typeof(GameStart),
    ];

    /// <summary>Whoever holds the gate for longer may be waiting for the good copy to end, as when another player takes over.</summary>
    static readonly TimeSpan patienceOfCopy = TimeSpan.FromSeconds(1);

    /// <summary>What was written since the last save. A full or failing disk takes all of it back, and it is written again.</summary>
    readonly List<Action<DBService>> unsaved = [];

    PlayerDatabaseFile? file;
    Database? connection;
    GameStart start = GameStart.New();

    /// <summary>Held around each step on the database, and by callers around a step on the database and their cache.</summary>
    public Lock Gate { get; } = new();

    /// <summary>False before the first use, and while the file cannot be opened.</summary>
    public bool IsOpen => connection != null;

    Database Connection => connection ?? throw new InvalidOperationException("The database is not open.");

    /// <summary>The service of the running session, with its database open.</summary>
    public static DBService getInstance()
    {
        var service = GameSession.Current.Get<DBService>();
        service.Init();
        return service;
    }

    /// <summary>Opens the database if need be.</summary>
    public void Init(Action? callback = null)
    {
        lock (Gate)
            if (connection == null) InitDB(DB_FILE_NAME);
        callback?.Invoke();
    }

    static PlayerDatabaseFile NewFile(string databaseName = DB_FILE_NAME) =>
        new(Path.Combine(GameSession.Current.DataFolder, databaseName), BuiltContent.PathOf(DB_FILE_NAME), playerTables);

    /// <summary>The record of a save that is kept beside the player's; none if it cannot be read.</summary>
    public static DBGameData? ReadBeside(string name) => NewFile().ReadBeside(name);

    /// <summary>The save that is kept under this name becomes the player's, whose own is kept instead. Belongs before the first use of the database.</summary>
    public static void GoBackTo(string name) => NewFile().GoBackTo(name);

    public void InitDB(string databaseName)
    {
        lock (Gate)
        {
            connection?.Dispose();
            connection = null;
            file ??= NewFile(databaseName);
            Take(file.Open());
        }
    }

    public void ClearAllPlayerData() => InOneTransaction(() =>
    {
        foreach (Type table in playerTables) Connection.Run(new Table(table).DeleteAll);
        start = GameStart.New();
        file!.ForgetGoodCopy();
    });

    /// <summary>Every row of the player belongs to this id from now on.</summary>
    public void ChangeOwner(string playerUid) => InOneTransaction(() =>
    {
        const string Owner = nameof(DBGameData.playerUid);
        foreach (Type table in playerTables.Where(static table => table.GetProperty(Owner) != null))
            Connection.Run($"update \"{table.Name}\" set {Owner} = ?", playerUid);
    });

    /// <summary>All changes that the work makes are part of the next save, or none of them.</summary>
    public void InOneStep(Action work)
    {
        lock (Gate)
        {
            bool isFree = TryHoldBack();
            int before = unsaved.Count;
            try
            {
                if (isFree) Connection.InOneTransaction(work);
                else work();
            }
            catch
            {
                unsaved.RemoveRange(before, unsaved.Count - before);
                if (!isFree) Connection.TakeBack();
                throw;
            }
        }
    }

    /// <summary>Rows were written that only count with <see cref="StoreTogether"/>.</summary>
    public bool HasUnsaved => unsaved.Count > 0 || Connection.HoldsBack;

    /// <summary>How long a save waits for another program that writes to the file.</summary>
    public TimeSpan Patience
    {
        set => Connection.Patience = value;
    }

    /// <summary>
    /// A change that is part of the next save that succeeds. It may be made more than once, and is made later while another
    /// program writes to the file.
    /// </summary>
    public void WriteWithNextSave(Action<DBService> write)
    {
        lock (Gate)
        {
            if (TryHoldBack()) write(this);
            unsaved.Add(write);
        }
    }

    /// <summary>Stores what was held back, and with it the player's record as it is now.</summary>
    public void StoreTogether(DBGameData? record)
    {
        lock (Gate)
        {
            HoldBack();
            OrTakeBack(() =>
            {
                AddNewItem(record);
                if (!isOver) start.saves++; // also when it fails: nobody knows how far it came
                AddNewItem(start);
                Connection.StoreTogether();
            });
            unsaved.Clear();
        }
    }

    /// <summary>What was written since the last save is worth nothing.</summary>
    public void ForgetUnsaved()
    {
        lock (Gate)
        {
            Connection.TakeBack();
            unsaved.Clear();
        }
    }

    /// <summary>What is stored now can be read: it is what <see cref="ReturnToGoodCopy"/> returns to. Runs beside the game.</summary>
    public void KeepGoodCopy()
    {
        if (IsReplaced) return;
        if (Connection.MayBeReadMeanwhile)
        {
            if (Connection.EmptyLog()) file!.KeepGoodCopy();
        }
        else if (Gate.TryEnter(patienceOfCopy))
            try { file!.KeepGoodCopy(); }
            finally { Gate.Exit(); }
    }

    /// <summary>If the log beside the file is no longer the one that is written to, all that was saved goes into the file, which begins a new one.</summary>
    public void RenewLostLog()
    {
        lock (Gate)
        {
            if (!Connection.HasLostLog()) return;
            Log.Warning("Somebody has put another log beside the database. It begins a new one.");
            Connection.Dispose();
            connection = null;
            Take(file!.Open());
        }
    }

    /// <summary>Another file has taken the place of the player's. Nothing is written into it, and the server in the program hears of nothing.</summary>
    public bool IsReplaced => HasMadeWay || connection is { IsReplaced: true };

    /// <summary>For a save that is replaced: what was played goes on in a file beside the other. False while that is still coming.</summary>
    /// <param name="atOnce">The game ends, and cannot wait for it.</param>
    public bool MakesWay(bool atOnce)
    {
        lock (Gate)
        {
            if (HasMadeWay) return true;
            if (!Connection.HasOtherSettled() && !atOnce) return false;
            Connection.TakeBack();
            Database left = Connection;
            connection = file!.LeaveFile(left);
            left.Dispose();
            return true;
        }
    }

    /// <summary>What is played goes on beside the file that has taken its place. The next session begins with that one.</summary>
    public bool HasMadeWay => connection is { IsKept: false };

    /// <summary>Other progress is about to take the place of the player's, which is kept beside it.</summary>
    public void KeepFormerSave() => file!.KeepFormerSave();

    /// <summary>Nothing of this player lies beside the database any more.</summary>
    public void ForgetFormerSavesOf(string playerUid) => file!.ForgetFormerSavesOf(playerUid);

    /// <summary>For rows that cannot be read although the file is whole. False without a copy.</summary>
    public bool ReturnToGoodCopy()
    {
        lock (Gate)
        {
            if (!file!.HasGoodCopy) return false;
            Connection.Dispose();
            connection = null; // should the copy not open, the next use tries again
            Take(file.OpenGoodCopy());
            if (unsaved.Count > 0) TryHoldBack();
            return true;
        }
    }

    /// <summary>For a table of the configuration that cannot be read: the rows that came with the game. The next start mends the file.</summary>
    public List<T> ReturnToPackaged<T>() where T : class, new()
    {
        lock (Gate)
        {
            Connection.TakeBack(); // it may take nothing more after a damaged page
            try { WriteWithNextSave(static database => PlayerDatabaseFile.DistrustConfiguration(database.Connection)); }
            catch (DatabaseException error) { Log.Error("The configuration will not be mended", error); }
            return file!.ReadPackaged<T>();
        }
    }

    /// <summary>Stores a row; one that is there already keeps its place.</summary>
    public void AddNewItem<T>(T? item) where T : class, new()
    {
        if (item == null) return;
        lock (Gate) Write(Table<T>.Instance.InsertOrReplace, item);
    }

    public void AddNewItems<T>(IEnumerable<T>? list) where T : class, new()
    {
        if (list != null) InOneTransaction(() => WriteAll(Table<T>.Instance.InsertOrReplace, list));
    }

    /// <summary>Fails when the key is taken. A row whose key the database counts receives it.</summary>
    public void InsertNew<T>(T item) where T : class, new()
    {
        lock (Gate)
        {
            Write(Table<T>.Instance.Insert, item);
            if (Table<T>.Instance.Key is { IsAutoNumbered: true } key) key.Property.SetValue(item, (int)Connection.LastKey);
        }
    }

    /// <summary>Changes the row of the same key, if there is one.</summary>
    public void UpdateItem<T>(T? item) where T : class, new()
    {
        if (item == null) return;
        lock (Gate) Write(Table<T>.Instance.Update, item);
    }

    /// <summary>All rows, in the order in which they were first stored.</summary>
    public List<T> GetList<T>() where T : class, new() => Where<T>("");

    /// <summary>These are all rows from now on; no list means no rows.</summary>
    public void ReplaceItems<T>(IReadOnlyCollection<T>? list) where T : class, new() => InOneTransaction(() =>
    {
        Connection.Run(Table<T>.Instance.DeleteAll);
        WriteAll(Table<T>.Instance.Insert, list ?? []);
    });

    /// <summary>As <see cref="ReplaceItems"/>, but no list changes nothing.</summary>
    public void SaveConfigs<T>(IReadOnlyCollection<T>? list) where T : class, new()
    {
        if (list != null) ReplaceItems(list);
    }

    public void Dispose()
    {
        lock (Gate)
        {
            connection?.Dispose();
            connection = null;
        }
    }

    /// <summary>The game stands still for nobody.</summary>
    void Take(Database opened)
    {
        connection = opened;
        start = GameStart.New();
        Patience = TimeSpan.Zero;
        if (file!.GoesOnFrom is { } time) GamePlayerPrefs.SetDate(GamePlayerPrefs.PREF_MENDED_FROM, time);
        if (file.FormerSave is { } save) GamePlayerPrefs.SetString(GamePlayerPrefs.PREF_FORMER_SAVE, Path.GetFileName(save));
    }

    /// <summary>False while another program writes to the file.</summary>
    bool TryHoldBack()
    {
        try { HoldBack(); }
        catch (DatabaseException error) when (error.FileIsBusy) { return false; }
        return true;
    }

    /// <summary>What is written from now on counts with the next <see cref="StoreTogether"/>, or not at all.</summary>
    void HoldBack()
    {
        if (Connection.HoldsBack) return;
        Connection.HoldBack();
        OrTakeBack(() => unsaved.ForEach(write => write(this)));
    }

    /// <summary>After some errors a transaction stays open but takes nothing more; the next one begins afresh.</summary>
    void OrTakeBack(Action work)
    {
        try { work(); }
        catch
        {
            Connection.TakeBack();
            throw;
        }
    }

    void InOneTransaction(Action work)
    {
        lock (Gate) Connection.InOneTransaction(work);
    }

    void Write<T>(string sql, T item) where T : class, new() => Table<T>.Instance.Write(Connection, sql, item);

    void WriteAll<T>(string sql, IEnumerable<T> items) where T : class, new()
    {
        foreach (T item in items) Write(sql, item);
    }

    List<T> Where<T>(string condition, params ReadOnlySpan<object?> values) where T : class, new()
    {
        lock (Gate) return Table<T>.Instance.Read(Connection, condition, values);
    }
}
