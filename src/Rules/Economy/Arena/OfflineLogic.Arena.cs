namespace Velduran;

/// <summary>What the player spends in the arena: tickets on fights, and rubies, videos or money on other rivals and other goods.</summary>
static partial class OfflineLogic
{
    const string PaidArenaRefresh = "arena_refresh_paid", ArenaChallenge = "arena_challenge_opponent";

    public static int ArenaRefreshPrice => DBHelper.GetConfigInt("arena_base_refresh_price", 100) * (Player.arena_refresh_count + 1);

    /// <summary>Videos and purchases share it.</summary>
    public static int MaxArenaAdRefreshes => DBHelper.GetConfigInt("arena_max_ads_refresh", 5);

    public static int ArenaAdRefreshesLeft => Math.Max(0, MaxArenaAdRefreshes - Player.arena_refresh_ads_count);

    /// <summary>A video or a purchase cannot be given back, so the list that it paid for is owed until it has come.</summary>
    public static bool IsArenaRefreshOwed => UserData.GetDataInt(PaidArenaRefresh, 0) > 0;

    /// <summary>False without one. The first from a full stock begins the wait for the next.</summary>
    public static bool SpendArenaTicket()
    {
        if (Player.arena_ticket < 1) return false;
        if (Player.arena_ticket == DBHelper.GetDailyArenaTicketConfig()) ArenaUtils.SaveLastArenaTicketTime(MyTimeManager.GetTimeNow().time);
        TrackSpent(nameof(RewardType.arena_ticket), ArenaChallenge, Player.arena_ticket--, 1);
        PutStake(RewardType.arena_ticket);
        Keep();
        return true;
    }

    /// <summary>False for a team of nobody.</summary>
    public static bool SaveArenaFormation(IEnumerable<HeroModel?> slots)
    {
        Dictionary<int, string> formation = slots.Index().Where(static slot => slot.Item != null).ToDictionary(static slot => slot.Index, static slot => slot.Item!.m_NameCode);
        if (formation.Count == 0) return false;
        Player.SaveArenaFormation(formation);
        Keep();
        return true;
    }

    /// <summary>Once the list has come.</summary>
    public static void PayArenaRefreshByRuby(int price)
    {
        Player.arena_refresh_count++;
        DBHelper.DecreaseRuby(Record, price, "refresh_arena_opponent");
        Keep();
    }

    /// <summary>After the video or the purchase, before the list is asked for.</summary>
    public static BaseRewardResponse OweArenaRefresh()
    {
        Player.arena_refresh_ads_count++;
        UserData.SetDataInt(PaidArenaRefresh, 1);
        return Done<BaseRewardResponse>();
    }

    public static void SettleArenaRefresh()
    {
        UserData.ClearKey(PaidArenaRefresh);
        Keep();
    }

    public static BaseRewardResponse RefreshArenaShop()
    {
        DBHelper.RefreshArenaShop();
        return Done<BaseRewardResponse>();
    }
}
