using Velduran.Engine;

namespace Velduran;

/// <summary>A second file with the player's rows as they last were whole. It takes their place when they cannot be read.</summary>
sealed class PlayerCopy : IDisposable
{
    static readonly TimeSpan Pause = TimeSpan.FromMinutes(1);

    readonly string path = Path.Combine(GameSession.Current.DataFolder, "player_copy.db");
    readonly string original = DBService.FilePath;
    Task refreshing = Task.CompletedTask;
    long next;

    /// <summary>After a save: once a minute, beside the game.</summary>
    public void RefreshNowAndThen()
    {
        if (Environment.TickCount64 < next || !refreshing.IsCompleted) return;
        next = Environment.TickCount64 + (long)Pause.TotalMilliseconds;
        refreshing = Task.Run(Refresh);
    }

    /// <summary>False without a copy.</summary>
    public bool Restore()
    {
        refreshing.Wait();
        if (!File.Exists(path)) return false;
        using (var copy = new Database(path)) CreateTables(copy); // an older version may have written it
        GameSession.Current.Get<DBService>().TakeOver(path, PlayerTables.All);
        Log.Warning("The player's last good copy took the place of what could not be read.");
        return true;
    }

    public void Delete()
    {
        refreshing.Wait();
        File.Delete(path);
        next = 0;
    }

    public void Dispose() => refreshing.Wait();

    void Refresh()
    {
        try
        {
            using var copy = new Database(path);
            CreateTables(copy);
            copy.TakeOver(original, PlayerTables.All);
        }
        catch (DatabaseException error) { Log.Error("The copy of the progress could not be renewed", error); }
    }

    static void CreateTables(Database copy) => copy.InOneTransaction(() =>
    {
        foreach (Type record in PlayerTables.All) copy.Create(new(record));
    });
}
