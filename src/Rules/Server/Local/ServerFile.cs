using Velduran.Engine;

namespace Velduran;

/// <summary>Who may ask, and with which token. Only the token's digest is kept.</summary>
sealed class ServerAccount
{
    [Key] public string uid { get; set; } = "";
    public string token { get; set; } = "";
}

/// <summary>Something that a player keeps on the server, as its JSON text.</summary>
sealed class ServerRow
{
    /// <summary>The kind and the id, as in "hero/4f1c…".</summary>
    [Key] public string key { get; set; } = "";
    public string kind { get; set; } = "";
    public string owner { get; set; } = "";
    public string text { get; set; } = "";
}

/// <summary>A letter that waits for its day or is there. Title and content are names of texts in every language.</summary>
sealed class ServerLetter
{
    [Key] public int id { get; set; }
    public string owner { get; set; } = "";
    public string title { get; set; } = "";
    public string content { get; set; } = "";
    public DateTime arrives { get; set; }
    public bool is_read { get; set; }
    public bool is_claimed { get; set; }
    public bool is_deleted { get; set; }
    [Json] public List<ItemRewardDataConfig> gift { get; set; } = [];
}

/// <summary>The file of the server in the program. One that is damaged is set aside: the game fills the new one.</summary>
sealed class ServerFile : IDisposable
{
    readonly Database database;

    public ServerFile(string path)
    {
        try { database = Open(path); }
        catch (DatabaseException error) when (error.FileIsDamaged)
        {
            Log.Error("The file of the server in the program is damaged and starts anew", error);
            File.Move(path, path + ".damaged", overwrite: true);
            File.Delete(path + "-wal");
            File.Delete(path + "-shm");
            database = Open(path);
        }
    }

    public T? Find<T>(string condition, params ReadOnlySpan<object?> values) where T : class, new() => All<T>(condition, values).FirstOrDefault();

    /// <param name="condition">A constant of the program, with ? for each value.</param>
    public List<T> All<T>(string condition, params ReadOnlySpan<object?> values) where T : class, new() =>
        Table<T>.Instance.Read(database, condition, values);

    public void Keep<T>(T record) where T : class, new() => Table<T>.Instance.Write(database, Table<T>.Instance.InsertOrReplace, record);

    public long Number(string sql) => database.Number(sql);

    public void Run(string sql, params ReadOnlySpan<object?> values) => database.Run(sql, values);

    /// <summary>Somebody has put another file in its place, which the next start takes.</summary>
    public bool IsReplaced => database.IsReplaced;

    /// <summary>All changes that the work makes are kept together, or none of them.</summary>
    public void InOneStep(Action work) => database.InOneTransaction(work);

    public void Dispose() => database.Dispose();

    static Database Open(string path)
    {
        var database = Database.OpenKept(path, synchronous: "normal"); // the player's file is the one that must survive a power cut
        try
        {
            database.CheckPages();
            foreach (Type record in (Type[])[typeof(ServerAccount), typeof(ServerRow), typeof(ServerLetter)]) database.Run(new Table(record).Create);
            Table<ServerLetter>.Instance.Mend(database); // one that cannot be read would keep back all others
            return database;
        }
        catch
        {
            database.Dispose();
            throw;
        }
    }
}
