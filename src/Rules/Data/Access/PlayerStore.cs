using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The live record, and when it reaches the disk: together with the rows that were written since the last save, in one
/// transaction, so that nothing is ever paid without being received, or the other way round.
/// </summary>
sealed class PlayerStore : IDisposable
{
    const long LongestWait = 30_000, WaitAfterFailure = 1_000, LookEvery = 1_000, GoodCopyEvery = 60_000;

    /// <summary>Seconds after the last touch in which a video or a server may still answer it.</summary>
    const double LongestAnswer = 60;

    /// <summary>With another program that writes to the file while the game closes. A system that shuts down gives five seconds for everything.</summary>
    static readonly TimeSpan lastPatience = TimeSpan.FromSeconds(3.5);

    readonly DBService database = DBService.getInstance();
    readonly SavedProgress progress = GameSession.Current.Progress;
    readonly TrustedClock clock = GameSession.Current.Get<TrustedClock>();
    readonly Finger finger = GameSession.Current.Stage.Interface.Finger;
    DBGameData? live;
    bool isInFrame, isUrgent, isEnding;
    long lastTry = Environment.TickCount64, nextLook, nextGoodCopy;
    Task goodCopy = Task.CompletedTask;

    /// <summary>Whatever a tap did is stored with its frame: nothing that the player has decided is ever asked again.</summary>
    public PlayerStore() => finger.Clicked += _ => isUrgent = true;

    /// <summary>Whether this session has looked whose record is on the device; from then on the settings alone say who plays.</summary>
    public bool HasMetPlayer { get; set; }

    /// <summary>The last save has failed, and what the player does now is not safe yet.</summary>
    public bool HasFailed => progress.HasFailed;

    /// <summary>When the record was last saved before this session, in UTC; none if nobody knows.</summary>
    public DateTime? SavedBefore { get; private set; }

    public DBGameData? GameData(string playerId)
    {
        if (live?.playerUid != playerId) Keep(DBHelper.GetItemById<DBGameData>(playerId));
        return live;
    }

    /// <summary>The record that counts from now on.</summary>
    public void Keep(DBGameData? gameData)
    {
        if (gameData == live) return;
        live = gameData;
        if (live?.data is not { } player) return;
        SavedBefore ??= player.clock?.time;
        // Older saves have no clock, but most counted double speed every second.
        clock.GoOnFrom(player.clock ?? ClockRecord.At(player.last_x2_speed_active.ToUniversalTime()));
        FollowClock();
    }

    /// <summary>The next <see cref="SaveWhatIsDue"/> must not wait.</summary>
    public void SaveSoon() => isUrgent = true;

    /// <summary>What was paid for, and the server's thanks, are worth more than a minute's play.</summary>
    public void KeepGoodCopySoon()
    {
        nextGoodCopy = 0;
        isUrgent = true;
    }

    /// <summary>Until <see cref="SaveWhatIsDue"/> the game plays a frame, and whatever that does is one deed.</summary>
    public void BeginFrame()
    {
        isInFrame = true;
        FollowClock();
    }

    /// <summary>Before the player sees it, but never half a frame.</summary>
    public void SaveDeed()
    {
        isUrgent = true;
        if (!isInFrame) Save();
    }

    public void SaveWhatIsDue()
    {
        isInFrame = false;
        long waited = Environment.TickCount64 - lastTry;
        if (HasFailed ? waited > WaitAfterFailure : isUrgent || database.HasUnsaved || waited > LongestWait || FindsOtherSave()) Save();
    }

    /// <summary>Beside a file that has taken the place of the player's, a kill would cost all that is only in the log.</summary>
    bool FindsOtherSave()
    {
        if (Environment.TickCount64 < nextLook) return false;
        nextLook = Environment.TickCount64 + LookEvery;
        return database.IsReplaced && !database.HasMadeWay;
    }

    /// <summary>Beside another save only what the player has done is kept, or whoever comes back would be asked about what nobody has played.</summary>
    bool IsIdleBesideOther => database.HasMadeWay && !HasFailed && finger.RestsFor > LongestAnswer;

    /// <summary>A save that fails is told to the log and tried again; the player goes on.</summary>
    public void Save()
    {
        lastTry = Environment.TickCount64;
        bool isIdle = IsIdleBesideOther; // what is due when the game makes way may be a deed
        try
        {
            if (database.IsReplaced && !database.MakesWay(isEnding))
            {
                progress.Failed(); // until the other save has come whole
                return;
            }
            if (isIdle) database.ForgetUnsaved();
            else if (!database.HasMadeWay || isUrgent || database.HasUnsaved) // else the save that has come may hold all of this one
            {
                live?.data?.clock = clock.Note();
                DBHelper.StoreWith(live);
            }
            progress.Succeeded();
            isUrgent = isInFrame; // what else it does belongs to this
            if (goodCopy.IsCompleted) database.RenewLostLog();
            if (live != null && lastTry >= nextGoodCopy) KeepGoodCopy();
        }
        catch (Exception error)
        {
            if (!HasFailed) Log.Error("The progress could not be saved and will be again shortly", error);
            progress.Failed();
        }
    }

    /// <summary>Forgets the player of this device. Until the next save the old one is still on the disk.</summary>
    public void Clear()
    {
        goodCopy.Wait();
        database.WriteWithNextSave(static database => database.ClearAllPlayerData());
        live = null;
        nextGoodCopy = 0;
    }

    public void Dispose()
    {
        isEnding = true;
        nextGoodCopy = 0;
        goodCopy.Wait();
        if (database.IsOpen) database.Patience = lastPatience;
        Save();
        progress.Ended();
        goodCopy.Wait();
    }

    /// <summary>A wait that has begun goes on, whatever becomes of the clock.</summary>
    void FollowClock()
    {
        if (clock.PutRight() is { } moved)
        {
            if (ServerAddress.API_ENDPOINT == null) Change(moved);
            else MyTimeManager.AskAgain();
        }
        if (clock.FollowZone() is { } sameMoment) Change(sameMoment);

        void Change(Func<DateTime, DateTime> change)
        {
            if (live != null) RecordDates.Change(live, change);
        }
    }

    void KeepGoodCopy()
    {
        nextGoodCopy = lastTry + GoodCopyEvery;
        goodCopy = goodCopy.ContinueWith(_ =>
        {
            try { database.KeepGoodCopy(); }
            catch (Exception error) { Log.Error("The good copy could not be renewed", error); } // the save does not depend on it
        }, TaskScheduler.Default);
    }
}
