namespace Velduran;

/// <summary>The arena's team, shop and rewards, and the rows of the leagues. The shop goes by the server's clock.</summary>
static partial class DBHelper
{
    public const int ArenaTeamSize = 6, WeeklyArenaSlot = 0;

    static DBUserProperty Gladiator => GetGameData()!.data!;

    public static int GetDailyArenaTicketConfig() => GetConfigInt("daily_arena_ticket", 3);

    public static List<DBArenaReward> GetListDBArenaReward() => GetList<DBArenaReward>();
    public static List<DBArenaShop> GetListDBArenaShop() => GetList<DBArenaShop>();

    public static List<DBLeaderBoardUser> GetLeaderBoard() => GetList<DBLeaderBoardUser>();
    public static List<DBLeagueCycle> GetLeagueCycles() => GetList<DBLeagueCycle>();
    public static DBLeagueCycle? GetLeagueCycle(string name_code) => GetLeagueCycles().Find(cycle => cycle.name_code == name_code);

    /// <summary>Heroes by their slots. One whom the player has lost leaves a gap; where nobody stands, the first six step in.</summary>
    public static Dictionary<int, string> GetArenaFormation()
    {
        string[] owned = [.. GetAllPlayersHeroModels().Where(static hero => hero.m_IsUnlock).Select(static hero => hero.m_NameCode)];
        Dictionary<int, string> stored = Gladiator.arena_formation, kept = stored.Where(slot => owned.Contains(slot.Value)).ToDictionary();
        if (kept.Count > 0 && kept.Count == stored.Count) return stored;
        Gladiator.SaveArenaFormation(kept.Count > 0 ? kept : owned.Take(ArenaTeamSize).Index().ToDictionary());
        SaveGameData(GetGameData(), false);
        return Gladiator.arena_formation;
    }

    /// <summary>True when it has begun a new day. A clock that was set back gives nothing, but the next midnight counts as always.</summary>
    public static bool CheckArenaNewTime()
    {
        var now = MyTimeManager.GetTimeNow();
        if (now.synced && Gladiator.last_arena_special_shop_time.Date > now.time.Date) Gladiator.last_arena_special_shop_time = now.time;
        if (!DayStamp.Renew(ref Gladiator.last_arena_shop_time, now)) return false;
        ResetArenaDaily();
        return true;
    }

    /// <summary>The weekly item keeps its rhythm, however long the player was away.</summary>
    public static void ResetArenaDaily()
    {
        if (MyTimeManager.GetTimeNow() is not (true, var now)) return;
        int days = (now.Date - Gladiator.last_arena_special_shop_time.Date).Days;
        if (days >= DaysOfWeek) Gladiator.last_arena_special_shop_time = now.AddDays(-(days % DaysOfWeek));
        StockArenaShop(reset_weekly: days >= DaysOfWeek);
        Gladiator.last_arena_shop_time = now;
    }

    /// <summary>
    /// Other offers in every slot; the week ends when it would have. A midnight that nobody has noticed yet comes first. One that
    /// was in doubt must not come afterwards and take away what was paid for, so these count as today's.
    /// </summary>
    public static void RefreshArenaShop()
    {
        CheckArenaNewTime();
        Gladiator.arena_refresh_shop_daily_count++;
        StockArenaShop(reset_weekly: true);
        DateTime now = MyTimeManager.GetTimeNow().time;
        if (now > Gladiator.last_arena_shop_time) Gladiator.last_arena_shop_time = now;
    }

    public static bool CanRefreshArenaShopByAd() => Gladiator.arena_refresh_shop_daily_count < GetConfigInt("arena_shop_max_refresh_ads_daily", 1);

    /// <summary>Today's offers; a shop that is empty is filled first.</summary>
    public static List<ArenaShopModel> GetArenaDailyShop()
    {
        if (!CheckArenaNewTime() && Gladiator.arena_daily_shop.Count == 0 && GetListDBArenaShop().Count > 0) ResetArenaDaily();
        return Gladiator.arena_daily_shop;
    }

    /// <summary>Draws one row for every slot that has any.</summary>
    public static List<ArenaShopModel> GetListArenaShopModel(bool reset_weekly)
    {
        ArenaShopModel? weekly = reset_weekly ? null : Gladiator.arena_daily_shop.Find(static offer => offer.slot == WeeklyArenaSlot);
        return
        [
            .. GetListDBArenaShop().Where(static row => row.rewards.Count > 0).GroupBy(static row => row.slot).OrderBy(static rows => rows.Key)
                .Select(rows => rows.Key == weekly?.slot ? weekly : GetArenaShopModelByDB(Dice.Pick([.. rows]))),
        ];
    }

    static ArenaShopModel GetArenaShopModelByDB(DBArenaShop row) => new() { slot = row.slot, price = row.price, rewardData = row.rewards[0].DrawOffer() };

    static void StockArenaShop(bool reset_weekly)
    {
        Gladiator.SetArenaShopData(GetListArenaShopModel(reset_weekly));
        SaveGameData(GetGameData(), false);
    }
}
