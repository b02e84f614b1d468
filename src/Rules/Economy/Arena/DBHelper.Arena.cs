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

    /// <summary>
    /// Heroes by their slots. One whom the player has lost leaves a gap, and a new one takes the first free slot, so that nobody
    /// who has never changed his team fights alone. Where nobody stands, the first six step in.
    /// </summary>
    public static Dictionary<int, string> GetArenaFormation()
    {
        string[] owned = [.. GetAllPlayersHeroModels().Where(static hero => hero.m_IsUnlock).Select(static hero => hero.m_NameCode)];
        Dictionary<int, string> team = Gladiator.arena_formation.Where(slot => owned.Contains(slot.Value)).ToDictionary();
        string[] newcomers = [.. owned.Except(team.Count > 0 ? Gladiator.arena_known_heroes : [])];
        if (newcomers.Length == 0 && team.Count == Gladiator.arena_formation.Count) return Gladiator.arena_formation;
        IEnumerable<int> free = Enumerable.Range(0, ArenaTeamSize).Except(team.Keys);
        foreach ((int slot, string hero) in free.Zip(newcomers.Except(team.Values)).ToArray()) team[slot] = hero;
        Gladiator.SaveArenaFormation(team);
        Gladiator.arena_known_heroes = [.. owned];
        SaveGameData(GetGameData(), false);
        return Gladiator.arena_formation;
    }

    /// <summary>True when it has begun a new day.</summary>
    public static bool CheckArenaNewTime()
    {
        if (MyTimeManager.GetToday() is (true, var today) && Gladiator.last_arena_special_shop_time.Date > today) Gladiator.last_arena_special_shop_time = today;
        return SlotShop.CheckNewDay(ref Gladiator.arena_daily_shop, ref Gladiator.last_arena_shop_time, ResetArenaDaily);
    }

    /// <summary>
    /// Other offers in every slot; the week ends when it would have. A midnight that nobody has noticed yet comes first. One that
    /// was in doubt must not come afterwards and take away what was paid for, so these count as today's.
    /// </summary>
    public static void RefreshArenaShop()
    {
        CheckArenaNewTime();
        SlotShop.Refresh(ref Gladiator.arena_daily_shop, ref Gladiator.arena_refresh_shop_daily_count, static () => GetListArenaShopModel(reset_weekly: true));
        DateTime today = MyTimeManager.GetToday().day;
        if (today > Gladiator.last_arena_shop_time) Gladiator.last_arena_shop_time = today;
    }

    public static bool CanRefreshArenaShopByAd() => Gladiator.arena_refresh_shop_daily_count < GetConfigInt("arena_shop_max_refresh_ads_daily", 1);

    public static List<ArenaShopModel> GetListArenaShopModel(bool reset_weekly) =>
        SlotShop.Draw(GetListDBArenaShop(), reset_weekly ? null : Gladiator.arena_daily_shop.Find(static offer => offer.slot == WeeklyArenaSlot));

    /// <summary>The offers of a new day. The weekly item keeps its rhythm, however long the player was away.</summary>
    static List<ArenaShopModel> ResetArenaDaily()
    {
        var (synced, today) = MyTimeManager.GetToday();
        int days = (today - Gladiator.last_arena_special_shop_time.Date).Days;
        if (synced && days >= DaysOfWeek) Gladiator.last_arena_special_shop_time = today.AddDays(-(days % DaysOfWeek));
        return GetListArenaShopModel(reset_weekly: days >= DaysOfWeek);
    }
}
