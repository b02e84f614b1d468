using System.Reflection;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The database file of a player: put in place on the first run, brought up to the columns and the configuration of this
/// program, and replaced by its last good copy when it is damaged.
/// </summary>
sealed partial class PlayerDatabaseFile(string path, string packaged, IReadOnlyList<Type> playerTables)
{
    const int NoEdition = -1;
    const string GoodCopyOf = ".good", Unfinished = ".new", Damaged = "damaged", Former = "before";

    /// <summary>Without an older one the game may ask once in vain, and loses nothing.</summary>
    const int StartsListed = 200;

    /// <summary>Each change looks whether the server will hear of it anyway, and thousands may wait.</summary>
    const string FindsTasks = $"create index if not exists waiting_tasks on {nameof(DBUpdateTask)} ({nameof(DBUpdateTask.name_code)}, {nameof(DBUpdateTask.data)})";

    /// <summary>Selects a player's record from which the progress is gone.</summary>
    const string WithoutProgress = $"from {nameof(DBGameData)} where db_data is null or db_data = 'null'";

    static readonly MethodInfo
        readRows = typeof(PlayerDatabaseFile).GetMethod(nameof(ReadRows), BindingFlags.NonPublic | BindingFlags.Static)!,
        mendRows = typeof(PlayerDatabaseFile).GetMethod(nameof(MendRowsOf), BindingFlags.NonPublic | BindingFlags.Static)!;

    /// <summary>Copies of an earlier state of the file, the newest first. Each has a name of its own, so that a folder that is copied over this one leaves it here.</summary>
    string[] goodCopies = FindGoodCopies(path);

    /// <summary>Held while the copy is renewed beside the game: no system lets a file go elsewhere whose pages are being read.</summary>
    readonly Lock copying = new();

    /// <summary>When the copy was made that has taken the place of the file; none while it is the file itself that goes on.</summary>
    public DateTime? GoesOnFrom { get; private set; }

    /// <summary>Where the progress lies that was here before somebody put another save in its place; none if nobody did.</summary>
    public string? FormerSave { get; private set; }

    /// <summary>A row that cannot be read is found now, while everything can still go back together.</summary>
    public Database Open()
    {
        GoesOnFrom = null;
        foreach (string copy in goodCopies.Where(File.Exists)) TakeInLog(copy);
        try
        {
            if (!File.Exists(path)) PutInPlace();
            Database database = OpenExisting();
            if (CanBeRead(database)) return TellApart(database);
            if (!HasGoodCopy) return TellApart(MendRows(database));
            database.Dispose();
            return OpenGoodCopy();
        }
        catch (DatabaseException error) when (error.FileIsDamaged)
        {
            Log.Error("The database is damaged", error);
            return OpenGoodCopy();
        }
    }

    /// <summary>A game whose file was replaced goes on in its good copy, and a kill leaves its last saves in a log.</summary>
    static void TakeInLog(string copy)
    {
        PlayerFile.MakeWritable(copy);
        try
        {
            using var save = new Database(copy);
            save.Run("pragma journal_mode = delete");
        }
        catch (DatabaseException error) { Log.Warning($"{copy} cannot be made whole: {error.Message}"); }
    }

    public bool HasGoodCopy => GoodCopy != null;

    string? GoodCopy => goodCopies.FirstOrDefault(File.Exists);

    /// <summary>The last good copy takes the place of the file, or the packaged one if there is no copy that can be read.</summary>
    public Database OpenGoodCopy()
    {
        lock (copying)
        {
            CheckPackaged();
            Log.Error($"The database is kept as {SetAside()}; {(HasGoodCopy ? "the last good copy" : "a new one")} takes its place.");
            try
            {
                PutInPlace();
                Database database = OpenExisting();
                return TellApart(CanBeRead(database) ? database : MendRows(database));
            }
            catch (DatabaseException error) when (error.FileIsDamaged && HasGoodCopy)
            {
                Log.Error("The copy is damaged, too", error);
                File.Delete(GoodCopy!);
                return OpenGoodCopy();
            }
        }
    }

    /// <summary>Keeps a copy of what is stored now. It reads every page and every row of the player, so what is damaged never becomes the good copy.</summary>
    public void KeepGoodCopy()
    {
        using Database database = Database.Visit(path);
        KeepGoodCopy(database);
    }

    void KeepGoodCopy(Database database)
    {
        lock (copying)
        {
            string unfinished = BeginUnfinished();
            try
            {
                database.Run("vacuum into ?", unfinished);
                PlayerFile.KeepToOwner(unfinished);
                int number;
                using (var copy = new Database(unfinished, forReading: true))
                {
                    ReadPlayer(copy);
                    number = copy.SaveNumber;
                }
                if (database.IsKept && !database.HasSaved(number)) throw DatabaseException.Damaged("Another save was read in place of the one that was played.");
                number += SaveNumber.StepOfCopy;
                SaveNumber.Write(unfinished, number);
                string name = $"{path}{GoodCopyOf}-{number:x8}";
                File.Move(unfinished, name, overwrite: true);
                KeepServerFile(name, isReplaced: database.IsKept);
                foreach (string older in goodCopies.Where(older => older != name)) Retire(older);
                goodCopies = [name];
            }
            finally { Delete(unfinished); } // one that a full disk has cut short would take the room of the next saves
        }
    }

    public void ForgetGoodCopy()
    {
        lock (copying)
        {
            foreach (string copy in goodCopies) Retire(copy);
            goodCopies = [];
        }
    }

    /// <summary>
    /// Another save lies in the place of the player's file, which is still open. What was played becomes the good copy of the file that is gone, and
    /// the next start finds it.
    /// </summary>
    public Database LeaveFile(Database database)
    {
        try { KeepGoodCopy(database); }
        catch (DatabaseException error) when (error.FileIsDamaged && HasGoodCopy) { Log.Error("What was played since the last good copy cannot be read any more", error); }
        return Database.OpenToPlay(GoodCopy!);
    }

    /// <summary>What is stored now stays here under another name, whatever takes its place.</summary>
    public void KeepFormerSave()
    {
        KeepGoodCopy();
        lock (copying)
        {
            Move(GoodCopy!, UnusedName(Former));
            goodCopies = [];
        }
    }

    public DBGameData? ReadBeside(string name)
    {
        try
        {
            using var save = new Database(Beside(name), forReading: true);
            DBGameData? record = ReadRows<DBGameData>(save).FirstOrDefault();
            record?.data?.user_property?[GameStart.InRecord] = GameStart.Write(StartsOf(save)); // what it holds, not what a server was told last
            return record;
        }
        catch (DatabaseException error)
        {
            Log.Warning($"{name} cannot be read: {error.Message}");
            return null;
        }
    }

    /// <summary>The good copies go last: until the other file is in place, they are the player's progress.</summary>
    public void GoBackTo(string name)
    {
        string former = Beside(name), aside = UnusedName(Former);
        MoveWithLogs(PlayerFile.Behind(path), aside);
        if (File.Exists(ServerOf(former))) MoveWithLogs(ServerOf(path), ServerOf(aside)); // older versions kept none
        Move(former, path);
        ForgetGoodCopy();
    }

    string Beside(string name) => Path.Combine(Path.GetDirectoryName(path)!, Path.GetFileName(name));

    Database TellApart(Database database)
    {
        FormerSave = null;
        List<GameStart> starts = StartsOf(database);
        if (HoldsPlayer(database)) SetFormerSavesAside(starts);
        try
        {
            database.InOneTransaction(() =>
            {
                database.Run(Table<GameStart>.Instance.DeleteAll);
                foreach (GameStart start in starts.TakeLast(StartsListed)) Table<GameStart>.Instance.Write(database, Table<GameStart>.Instance.Insert, start);
            });
            ClearOutFormerSaves();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or DatabaseException { FileIsDamaged: false })
        {
            Log.Warning($"The next start tells saves apart again: {error.Message}"); // a full disk, for one, keeps nobody from playing
        }
        return database;
    }

    /// <summary>A good copy that is no earlier state of this file is what somebody played here before this file came.</summary>
    void SetFormerSavesAside(List<GameStart> starts)
    {
        foreach (string copy in goodCopies.Where(copy => File.Exists(copy) && !IsEarlierState(copy, starts)))
        {
            string aside = UnusedName(Former);
            Move(copy, aside);
            FormerSave ??= aside;
            Log.Warning($"Somebody has put another save into the folder. The one before it is kept as {Path.GetFileName(aside)}.");
        }
        goodCopies = FindGoodCopies(path);
    }

    /// <summary>What is damaged is worth nothing to anybody; what merely cannot be read now is.</summary>
    static bool IsEarlierState(string copy, List<GameStart> startsOfOther)
    {
        try
        {
            using var save = new Database(copy, forReading: true);
            return GameStart.IsEarlier(StartsOf(save), startsOfOther);
        }
        catch (DatabaseException error) { return error.FileIsDamaged; }
    }

    /// <summary>The last one comes last. Older versions listed none: such a save counts as one start, by its player and all gold that he ever had.</summary>
    static List<GameStart> StartsOf(Database save)
    {
        List<GameStart> starts = ListedStarts(save);
        if (starts.Count > 0 || !Has<DBGameData>(save)) return starts;
        return [.. ReadRows<DBGameData>(save).Select(GameStart.OfOlder)];
    }

    static List<GameStart> ListedStarts(Database save) => Has<GameStart>(save) ? ReadRows<GameStart>(save) : [];

    static bool Has<T>(Database save) => save.Number("select count(*) from sqlite_schema where name = ?", typeof(T).Name) > 0;

    /// <summary>All that the player ever had.</summary>
    internal static double AllGold(DBGameData record) => record.gold + (record.data?.gold_spent ?? 0);

    static string[] FindGoodCopies(string path) => [.. FilesNamed(path + GoodCopyOf).Where(static copy => !copy.EndsWith(Unfinished)).OrderByDescending(File.GetLastWriteTimeUtc)];

    /// <summary>Without their logs.</summary>
    static IEnumerable<string> FilesNamed(string beginning) => Path.GetDirectoryName(beginning) is { } folder && Directory.Exists(folder)
        ? Directory.GetFiles(folder, Path.GetFileName(beginning) + "*").Where(static file => !logs.Any(file.EndsWith))
        : [];

    public List<T> ReadPackaged<T>() where T : class, new()
    {
        using var database = new Database(packaged, forReading: true);
        return ReadRows<T>(database);
    }

    /// <summary>The configuration of this file is replaced when it is next opened.</summary>
    public static void DistrustConfiguration(Database database) => database.ContentVersion = NoEdition;

    /// <summary>Fails at the first row of the player that cannot be read, and if the progress is missing from the record.</summary>
    void ReadPlayer(Database database)
    {
        WithEachTable(readRows, database);
        if (database.Number($"select count(*) {WithoutProgress}") > 0) throw DatabaseException.Damaged("The player's record holds no progress.");
    }

    void WithEachTable(MethodInfo work, Database database)
    {
        foreach (Type table in playerTables)
            work.MakeGenericMethod(table).Invoke(null, BindingFlags.DoNotWrapExceptions, null, [database], null);
    }

    /// <summary>
    /// There is no better copy: a value that cannot be read starts afresh, so that it costs the player nothing else. Only a record
    /// without its progress is none: the start then asks the server for it. The file is kept as it was.
    /// </summary>
    Database MendRows(Database database)
    {
        try
        {
            string damaged = UnusedName(Damaged);
            database.Run("vacuum into ?", damaged);
            PlayerFile.KeepToOwner(damaged);
            DateTime written = GoesOnFrom ?? File.GetLastWriteTimeUtc(path);
            database.InOneTransaction(() =>
            {
                WithEachTable(mendRows, database);
                database.Run($"delete {WithoutProgress}");
            });
            GoesOnFrom = HoldsPlayer(database) ? written : null;
            Log.Error($"The database is kept as {Path.GetFileName(damaged)}; what could be read of it goes on.");
            return database;
        }
        catch
        {
            database.Dispose();
            throw;
        }
    }

    bool CanBeRead(Database database)
    {
        try
        {
            ReadPlayer(database);
            return true;
        }
        catch (DatabaseException error) when (error.FileIsDamaged)
        {
            Log.Error("The player's rows are damaged", error);
            return false;
        }
    }

    static List<T> ReadRows<T>(Database database) where T : class, new() => Table<T>.Instance.Read(database);

    static void MendRowsOf<T>(Database database) where T : class, new() => Table<T>.Instance.Mend(database);

    Database OpenExisting()
    {
        Database database = Database.OpenKept(path, synchronous: "full"); // what was paid for survives a power cut, too
        try
        {
            CreateDB(database);
            CheckForLostPlayer(database);
            if (TryTakeNewConfiguration(database)) return database;
        }
        catch
        {
            database.Dispose();
            throw;
        }
        database.Dispose();
        MovePlayerToNewFile();
        return OpenExisting();
    }

    /// <summary>Damaged tables cannot even be dropped, but they are no reason to go back to an older copy of the player.</summary>
    void MovePlayerToNewFile()
    {
        CheckPackaged();
        string unfinished = BeginUnfinished();
        PlayerFile.Copy(packaged, unfinished);
        using (var database = new Database(unfinished))
        {
            CreateDB(database);
            database.Run("attach ? as damaged", path);
            foreach (Type table in playerTables) database.Run(new Table(table).CopyFrom("damaged"));
        }
        Log.Error($"The database is kept as {SetAside()}; the player has moved to a new one.");
        File.Move(unfinished, PlayerFile.Behind(path));
    }

    /// <summary>Afterwards every table of the player is there, whole and with all its columns.</summary>
    void CreateDB(Database database)
    {
        foreach (Table table in playerTables.Select(record => new Table(record)))
        {
            AddMissing(database, table);
            database.CheckPages(table.Name);
        }
        database.Run(FindsTasks);
    }

    /// <summary>A file that was cut to nothing opens like a new one; only the good copy tells that somebody played here.</summary>
    void CheckForLostPlayer(Database database)
    {
        if (HoldsPlayer(database) || !HasGoodCopy) return;
        using var copy = new Database(GoodCopy!, forReading: true);
        if (copy.ContentVersion != 0 && HoldsPlayer(copy)) throw DatabaseException.Damaged("The player is gone from the file.");
    }

    static bool HoldsPlayer(Database file) => file.Number($"select count(*) from {nameof(DBGameData)}") > 0;

    /// <summary>A copy that is cut short never counts as the database: it gets the name only when it is whole.</summary>
    void PutInPlace()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        string source = GoodCopy ?? packaged, unfinished = BeginUnfinished();
        PlayerFile.Copy(source, unfinished);
        using (var copy = new Database(unfinished, forReading: true))
            if (copy.ContentVersion == 0) throw DatabaseException.Damaged($"{source} holds no configuration.");
        File.Move(unfinished, PlayerFile.Behind(path));
        GoesOnFrom = source == packaged ? null : File.GetLastWriteTimeUtc(source);
    }

    /// <summary>A copy that a kill has cut short leaves a journal, which would undo the next one.</summary>
    string BeginUnfinished()
    {
        Delete(path + Unfinished);
        return path + Unfinished;
    }

    /// <summary>Damage may also come from the program's own file, and then the player's files must stay as they are.</summary>
    void CheckPackaged()
    {
        try
        {
            using var newest = new Database(packaged, forReading: true);
            newest.CheckPages();
        }
        catch (DatabaseException error) when (error.FileIsDamaged)
        {
            throw new InvalidDataException($"{packaged} is damaged: the game has to be installed again.", error);
        }
    }

    string SetAside()
    {
        string damaged = UnusedName(Damaged);
        MoveWithLogs(PlayerFile.Behind(path), damaged);
        return Path.GetFileName(damaged);
    }

    string UnusedName(string what)
    {
        string first = $"{path}.{what}-{TimeProvider.System.GetUtcNow():yyyyMMdd-HHmmss}", name = first;
        for (int i = 2; File.Exists(name); i++) name = $"{first}-{i}";
        return name;
    }

    /// <summary>Creates the table or the columns that an older program did not know. What it had beyond ours stays unread.</summary>
    static void AddMissing(Database database, Table table)
    {
        database.Run(table.Create);
        foreach (TableColumn column in table.Columns)
            if (database.Number("select count(*) from pragma_table_info(?) where name = ? collate nocase", table.Name, column.Name) == 0)
                database.Run($"alter table \"{table.Name}\" add column {column.Declaration}");
    }

    /// <summary>False when the old one is too damaged to be replaced.</summary>
    bool TryTakeNewConfiguration(Database database)
    {
        int version;
        using (var newest = new Database(packaged, forReading: true)) version = newest.ContentVersion;
        try
        {
            database.CheckPages(); // damage among the free pages would let every save fail
            if (version != database.ContentVersion) TakeNewConfiguration(database, version);
            return true;
        }
        catch (DatabaseException error) when (error.FileIsDamaged)
        {
            Log.Error("The configuration is damaged", error);
            return false;
        }
    }

    /// <summary>Configuration belongs to the program: that of another edition is replaced, its tables with it. The player's rows stay.</summary>
    void TakeNewConfiguration(Database database, int version)
    {
        database.Run("attach ? as packaged", packaged);
        database.InOneTransaction(() =>
        {
            foreach (Table table in ConfigurationTables.Packaged.Select(record => new Table(record)))
            {
                database.Run($"drop table if exists main.\"{table.Name}\"");
                database.Run(table.Create);
                database.Run(table.CopyFrom("packaged"));
            }
            database.ContentVersion = version;
        });
        database.Run("detach packaged");
    }
}
