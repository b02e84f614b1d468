namespace Velduran;

/// <summary>The tickets, which come back one by one by the server's clock, the player's team, and the rivals that the server finds.</summary>
static class ArenaUtils
{
    const string LastTicketTime = "last_arena_ticket_time";

    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    static TimeSpan RechargeTime => TimeSpan.FromMinutes(Math.Max(1, DBHelper.GetConfigInt("arena_ticket_recharge_time", 120)));

    public static double Power => GameDataManager.getInstance().m_HeroMainStat.GetHeroMainStat(HeroMainStat.Power);

    public static bool AreTicketsFull => Player.arena_ticket >= DBHelper.GetDailyArenaTicketConfig();

    public static double SecondsToNextTicket => (GetLastArenaTicketTime().ToUniversalTime() + RechargeTime - MyTimeManager.GetTimeNow().time.ToUniversalTime()).TotalSeconds;

    public static bool ShouldShowArenaNoti() => Player.arena_ticket > 0;

    /// <summary>True when tickets have come back. A wait that has begun goes on.</summary>
    public static bool CheckArenaTicket()
    {
        if (MyTimeManager.GetTimeNow() is not (true, var now)) return false;
        if (AreTicketsFull)
        {
            SaveLastArenaTicketTime(now);
            return false;
        }
        DateTime last = GetLastArenaTicketTime().ToUniversalTime();
        int due = (int)Math.Min((now.ToUniversalTime() - last) / RechargeTime, DBHelper.GetDailyArenaTicketConfig() - Player.arena_ticket);
        if (due <= 0) return false;
        Player.arena_ticket += due;
        SaveLastArenaTicketTime(AreTicketsFull ? now : (last + due * RechargeTime).ToLocalTime());
        DBHelper.SaveGameData(DBHelper.GetGameData(), false);
        return true;
    }

    /// <summary>When the wait for the next ticket began; now, as long as the clock is in doubt.</summary>
    public static DateTime GetLastArenaTicketTime()
    {
        var now = MyTimeManager.GetTimeNow();
        if (!now.synced) return now.time;
        if (Elapsed.Since(LastTicketTime, now) == null) SaveLastArenaTicketTime(now.time);
        return UserData.GetDate(LastTicketTime)!.Value;
    }

    public static void SaveLastArenaTicketTime(DateTime time) => UserData.SetDate(LastTicketTime, time);

    /// <summary>One entry for each slot of the formation; none where it is empty.</summary>
    public static HeroModel?[] GetTeam()
    {
        Dictionary<int, string> formation = DBHelper.GetArenaFormation();
        List<HeroModel> heroes = DBHelper.GetAllPlayersHeroModels();
        return [.. Enumerable.Range(0, DBHelper.ArenaTeamSize).Select(slot => heroes.Find(hero => hero.m_NameCode == formation.GetValueOrDefault(slot)))];
    }

    /// <summary>The rivals whom the player has now, or new ones if there are none. No list when the server gave none.</summary>
    public static async Task<List<ArenaPlayerData>?> GetListCompetitor() =>
        await APIHelper.GetArenaCompetitorAsync() is { } current ? SidesOf(current) ?? await GetListRandomCompetitor() : null;

    public static async Task<List<ArenaPlayerData>?> GetListRandomCompetitor() => SidesOf(await APIHelper.GetRandomArenaCompetitorAsync() ?? []);

    /// <summary>None when the server does not tell it, or what time it is.</summary>
    public static async Task<RankingSeasonInfo?> GetSeason() => await RankingUtils.SeasonOf(APIHelper.GetCurrentArenaRankingSeasonInfo());

    static List<ArenaPlayerData>? SidesOf(List<ArenaCompetitorData> competitors) =>
        competitors.Select(ArenaPlayerData.GetArenaPlayerDataFromCompetitor).OfType<ArenaPlayerData>().ToList() is [_, ..] sides ? sides : null;
}
