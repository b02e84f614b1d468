namespace Velduran;

/// <summary>
/// The way of every feature to the game's data: configuration rows, the player's rows and the one live record, which is
/// changed in place. Reading costs no database access; what changed is stored by <see cref="SaveWhatIsDue"/>, and what must
/// not wait by <see cref="SaveDeed"/>.
/// </summary>
static partial class DBHelper
{
    static PlayerStore Store => GameSession.Current.Get<PlayerStore>();

    /// <summary>
    /// The settings know whose record counts. Should they be lost, or at the start name somebody who has no record here,
    /// the one record on the device tells: else a new guest would take its place.
    /// </summary>
    public static string GetPlayerId()
    {
        string id = GamePlayerPrefs.GetString(GamePlayerPrefs.PREF_GAME_PLAYER_ID);
        if (id != "" && Store.HasMetPlayer) return id;
        List<DBGameData> records = GetList<DBGameData>();
        Store.HasMetPlayer = true;
        if (records is not [var record]) return id;
        GamePlayerPrefs.SetString(GamePlayerPrefs.PREF_GAME_PLAYER_ID, record.playerUid);
        return record.playerUid;
    }

    /// <summary>The live record, or none before the first player. A record that cannot be read throws: it is not "no player".</summary>
    public static DBGameData? GetGameData() => Store.GameData(GetPlayerId());

    /// <summary>Makes <paramref name="gameData"/> the live record; with <paramref name="forceSaveDB"/> it is stored as a deed.</summary>
    public static void SaveGameData(DBGameData? gameData, bool forceSaveDB)
    {
        Store.Keep(gameData);
        if (!forceSaveDB || gameData == null) return;
        if (gameData.data != null) TaskCreator.AddTaskUpdateGameData();
        QZGameLog.CheckUserSegment(gameData);
        Store.SaveDeed();
    }

    public static void ForceSaveGameData() => SaveGameData(GetGameData(), true);

    /// <summary>Stores the live record at once, for what must not happen before; and without telling the server. False when that has to wait.</summary>
    public static bool PersitGameData()
    {
        Store.SaveSoon();
        Store.Save();
        return !Store.HasFailed;
    }

    /// <summary>
    /// Stores a deed before the player sees it: at the end of the running frame, in one piece with all that the frame does, or
    /// at once while none is played.
    /// </summary>
    public static void SaveDeed() => Store.SaveDeed();

    /// <summary>Belongs before every frame that <see cref="SaveWhatIsDue"/> ends.</summary>
    public static void BeginFrame()
    {
        if (GameSession.Current.Get<DBService>().IsOpen) Store.BeginFrame();
    }

    /// <summary>
    /// Belongs at the end of every frame. Stores, in one piece, what the frame did if rows were written or something of
    /// value was spent or won; everything else within half a minute.
    /// </summary>
    public static void SaveWhatIsDue()
    {
        if (GameSession.Current.Get<DBService>().IsOpen) Store.SaveWhatIsDue();
    }

    /// <summary>Another save lies in the place of the player's, and the next touch begins anew with it.</summary>
    public static bool HasMadeWay => GameSession.Current.Get<DBService>().HasMadeWay;

    /// <inheritdoc cref="PlayerStore.SavedBefore"/>
    public static DateTime? SavedBefore => Store.SavedBefore;

    /// <summary>The record from the server takes the place of the one on this device.</summary>
    public static void ReplaceGameData(DBGameData gameData)
    {
        ReplaceItems([gameData]);
        Store.Keep(gameData);
        PersitGameData();
    }

    public static DBPlayer? GetPlayer() => GetItemById<DBPlayer>(GetPlayerId());

    /// <summary>There is one account on the device.</summary>
    public static void SavePlayer(DBPlayer player) => ReplaceItems([player]);

    /// <summary>Stores the new rows of a grant together with the record that paid for them.</summary>
    public static void SaveBaseReward(BaseRewardData? data)
    {
        if (data == null) return;
        AddNewItems(data.equipments);
        AddNewItems(data.gloves);
        AddNewItems(data.helmet);
        AddNewItems(data.unlock_heros);
        Store.SaveSoon();
    }

    public static Task SaveBaseRewardAsync(BaseRewardData? data) => AtOnce(() => SaveBaseReward(data));

    /// <summary>Rows wait in memory for the next save, so another thread would only cost time. A failure is for whoever awaits it.</summary>
    static Task AtOnce(Action write)
    {
        try { write(); }
        catch (Exception error) { return Task.FromException(error); }
        return Task.CompletedTask;
    }

    /// <summary>Forgets the player of this device; what follows, a new player or the end, is stored with it.</summary>
    public static void ClearAllPlayerData()
    {
        Store.Clear();
        ClearCache();
    }

    /// <summary>All progress on this device goes on under another account, at once. False when that could not be stored yet.</summary>
    public static bool ChangeOwner(DBPlayer account)
    {
        DBGameData record = GetGameData() ?? throw new InvalidOperationException("There is no progress to hand over.");
        string uid = account.uid;
        Database.InOneStep(() =>
        {
            Database.WriteWithNextSave(database => database.ChangeOwner(uid));
            SavePlayer(account);
        });
        record.playerUid = uid;
        GamePlayerPrefs.SetString(GamePlayerPrefs.PREF_GAME_PLAYER_ID, uid);
        ClearCache();
        return PersitGameData();
    }

    /// <summary>What this frame does is stored at its end, not within half a minute.</summary>
    public static void SaveSoon() => Store.SaveSoon();

    /// <inheritdoc cref="PlayerStore.KeepGoodCopySoon"/>
    public static void KeepGoodCopySoon() => Store.KeepGoodCopySoon();
}
