using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The live record, and when it reaches the disk: together with the rows that were written since the last save, in one
/// transaction, so that nothing is ever paid without being received, or the other way round.
/// </summary>
sealed class PlayerStore : IDisposable
{
    const long LongestWait = 30_000, WaitAfterFailure = 1_000;

    readonly DBService database = GameSession.Current.Get<DBService>();
    readonly PlayerCopy copy = new();
    DBGameData? live;
    bool isUrgent;
    long lastTry = Environment.TickCount64;
    bool failed;

    public DBGameData? GameData(string playerId) =>
        live?.playerUid == playerId && live != null ? live : live = Load(playerId);

    /// <summary>The record that counts from now on.</summary>
    public void Keep(DBGameData? gameData) => live = gameData;

    /// <summary>The next <see cref="SaveWhatIsDue"/> must not wait.</summary>
    public void SaveSoon() => isUrgent = true;

    public void SaveWhatIsDue()
    {
        long waited = Environment.TickCount64 - lastTry;
        if (failed ? waited > WaitAfterFailure : isUrgent || database.HoldsBack || waited > LongestWait) Save();
    }

    /// <summary>A save that fails is told to the log and tried again; the player goes on.</summary>
    public void Save()
    {
        lastTry = Environment.TickCount64;
        try
        {
            if (live != null) DBHelper.AddNewItem(live);
            database.StoreTogether();
            isUrgent = failed = false;
            if (live != null) copy.RefreshNowAndThen();
        }
        catch (DatabaseException error)
        {
            failed = true;
            Log.Error("The progress could not be saved and will be again shortly", error);
        }
    }

    /// <summary>Forgets the player of this device. Until the next save the old one is still on the disk.</summary>
    public void Clear()
    {
        copy.Delete();
        database.HoldBack();
        database.ClearAllPlayerData();
        live = null;
    }

    /// <summary>Puts the last good copy in the place of all the player's rows; false without a copy.</summary>
    public bool RestoreCopy()
    {
        if (!copy.Restore()) return false;
        DBHelper.ClearCache();
        return true;
    }

    public void Dispose()
    {
        Save();
        copy.Dispose();
    }

    DBGameData? Load(string playerId)
    {
        if (DBHelper.GetItemById<DBGameData>(playerId) is { } stored) return stored;
        if (playerId == "" || !RestoreCopy()) return null;
        return DBHelper.GetItemById<DBGameData>(playerId);
    }
}
