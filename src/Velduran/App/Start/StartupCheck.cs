using System.Globalization;
using Velduran.Engine;

namespace Velduran;

/// <summary>What is due once at every start, and once on every day.</summary>
static class StartupCheck
{
    extension(GameConfigManager)
    {
        /// <summary>While the game server takes a break the player is told so, whatever else the start asks, and can read more.</summary>
        public static void CheckUpdateGameVersionFromGameServer()
        {
            if (MyFirebase.GetRemoteConfigInt(MyFirebase.KEY_SERVER_MAINTAIN, 0) < 1) return;
            PopupUpdate.Show(MyFirebase.GetRemoteConfigString(MyFirebase.KEY_SERVER_MAINTAIN_MSG), "Default/maintain", "Default/OK", static () =>
            {
                PopupUpdate.HidePopup();
                WebPage.Open(MyFirebase.GetRemoteConfigString(MyFirebase.KEY_SERVER_MAINTAIN_LINK));
            });
        }
    }

    public static void CheckOnOpenGame()
    {
        GameTracking.TrackSession(DBHelper.GetGameData());
        CheckNewDay();
        if (DBHelper.GetGameData()?.data is { } data) QZGameLog.Set(UserProperty.LOGIN_DAY_COUNT, data.login_day_count);
        CheckIDFA().Forget();
        Try(CheckPlayerLastConfig);
        Try(UserSegmentUtils.CheckEnterSegmentOffline);
        Try(MigrationMgr.RunMigration);
        Try(OfflineLogic.ForgetOldPurchases);
        DeliverOpenPurchases().Forget();
        Try(OfflineLogic.ReturnStake);
        Try(BalrogRun.EndLeft);
    }

    /// <summary>What fails is tried again at the next start. It must not keep the player out of the game, at this one and every other.</summary>
    static void Try(Action step)
    {
        try { step(); }
        catch (Exception error) { Log.Error($"{step.Method.Name} failed at the start", error); }
    }

    /// <summary>A pass needs to know its season.</summary>
    static async Task DeliverOpenPurchases()
    {
        await MyTimeManager.LoadServerTime();
        Try(OfflineLogic.DeliverOpenPurchases);
    }

    /// <summary>True for the first who asks on a day; days begin at midnight UTC. A clock that was set back counts as with a <see cref="DayStamp"/>.</summary>
    public static bool CheckNewDay()
    {
        if (DBHelper.GetGameData() is not { data: { } data } record) return false;
        string today = MyUtils.GetTimeFrameNow(24), last = GamePlayerPrefs.GetString(GamePlayerPrefs.PREF_CURRENT_GAME_DATE);
        if (today == last) return false;

        GamePlayerPrefs.SetString(GamePlayerPrefs.PREF_CURRENT_GAME_DATE, today);
        if (DateTime.TryParseExact(last, "yyyy_M_d_'0'", CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTime day) && day > GameTime.UtcNow) return false;

        foreach (DBWatchAdReward reward in DBHelper.GetList<DBWatchAdReward>())
            GamePlayerPrefs.SetInt(GamePlayerPrefs.PREF_WATCH_ADS_COUNT + reward.location, 0);
        if (last != "") data.login_day_count++;
        record.daily_reset_time = GameTime.UtcNow;
        TaskCreator.AddTaskUpdateGameData();
        return true;
    }

    /// <summary>The server hears the device's advertising id, where there is one: at every start, until it has taken it.</summary>
    public static async Task CheckIDFA()
    {
        if (GamePlayerPrefs.GetInt(GamePlayerPrefs.PREF_SENT_ADS_ID_TO_SERVER) > 0) return;
        if (await AdConsent.Device.RequestAdvertisingId() is not { Length: > 0 } id) return;
        GamePlayerPrefs.SetString(GamePlayerPrefs.PREF_ADVERTISING_ID, id);
        if ((await APIHelper.UpdatePlayerData(new() { ["advertisingId"] = id })).ok) GamePlayerPrefs.SetInt(GamePlayerPrefs.PREF_SENT_ADS_ID_TO_SERVER, 1);
    }

    /// <summary>The server learns which version the player has now.</summary>
    static void CheckPlayerLastConfig()
    {
        if (DBHelper.GetPlayer() is not { } player || player.last_config == Constants.CONFIG_VERSION) return;
        player.last_config = Constants.CONFIG_VERSION;
        DBHelper.SavePlayer(player);
        TaskCreator.AddTaskUpdatePlayerData(new() { ["last_config"] = $"{player.last_config}" });
    }
}
