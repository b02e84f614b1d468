using System.Globalization;

namespace Velduran;

/// <summary>What the fair counts while it runs, what can be had there, and what becomes of its coins afterwards.</summary>
static class SeasonEventUtils
{
    public const string ChestBox = "SeasonEventSummerChest";
    const int GoldPerToken = 1000, MinutesPerToken = 5;
    const string OfferCategory = "SeasonEventOffers", UntoldRefund = "season_event_refund_untold", UntoldGold = "season_event_refund_untold_gold";

    public static int SpinsForChest => DBHelper.GetConfigInt("se_spin_reward_goal", 100);

    public static int SpinsLeftToday => Math.Max(0, SpinsADay - State.today_spin);

    /// <summary>How many more the player could spend at the wheel before the fair ends; no limit while none runs.</summary>
    public static int CoinsOfUse => SeasonEventManager.CheckSeasonEventAvailable() && DBHelper.GetSeasonEventInfo() is { } fair
        ? SpinsLeftToday + SpinsADay * Math.Max(0, (int)Math.Ceiling((fair._EndDate - GameTime.Today.AddDays(1)).TotalDays)) - DBHelper.GetUserEventToken()
        : int.MaxValue;

    public static IEnumerable<DBShopItem> OffersLeft =>
        DBHelper.GetListShopItemsByCategory(OfferCategory).Where(static offer => TimesLeft(offer) > 0 && Usefulness.Of(offer) != Use.Never);

    static int SpinsADay => DBHelper.GetConfigInt("se_max_daily_spin", 100);

    /// <summary>For reports.</summary>
    public static (string, object) EventCode => ("event_code", State.event_code);

    /// <summary>For reports.</summary>
    public static (string, object) CurrentDay => ("current_day", DBHelper.GetCurrentSeasonEventDay());

    static (int Tokens, double Gold) Untold
    {
        get
        {
            int tokens = UserData.GetDataInt(UntoldRefund, 0);
            bool hasGold = double.TryParse(UserData.GetDataString(UntoldGold, ""), CultureInfo.InvariantCulture, out double gold);
            return (tokens, hasGold ? gold : (double)tokens * GoldPerToken);
        }
    }

    static SeasonEventData State => DBHelper.GetSeasonEventData(false);

    public static int TimesLeft(DBShopItem offer) => offer.data.max_buy - DBHelper.GetShopBuy(offer.name_code);

    public static void RecordAddQuestScore(SeasonEventQuestType type, int points)
    {
        if (!SeasonEventManager.CheckSeasonEventAvailable()) return;
        SeasonEventData state = Enter();
        state.UpdateQuestPoint(type, state.GetQuestPoint(type) + points);
        DBHelper.SaveSoon();
        LogTrackAddScore(type, points);
    }

    public static void RecordLoginSeasonEvent(int day)
    {
        Enter().SetLogin(day, true);
        DBHelper.SaveSoon();
    }

    /// <summary>None for a task that this version does not know.</summary>
    public static SeasonEventQuestType? TypeOf(DBSeasonEventQuest quest) => Word.Of<SeasonEventQuestType>(quest.variable);

    public static int Progress(DBSeasonEventQuest quest) => TypeOf(quest) is { } type ? State.GetQuestPoint(type) : 0;

    /// <summary>A task returns without end, each time one step further. One without a step has no goal.</summary>
    public static int NextGoal(DBSeasonEventQuest quest) =>
        quest.value > 0 && TypeOf(quest) is { } type ? quest.value * (State.GetQuestClaimPoint(type) / quest.value + 1) : 0;

    public static bool CanClaim(DBSeasonEventQuest quest) => NextGoal(quest) is > 0 and var goal && Progress(quest) >= goal && OfflineLogic.Pays(quest.rewards, quest.variable);

    public static bool CanClaimChest() => State.get_event_chest == 0 && State.total_spin_time >= SpinsForChest;

    /// <summary>The player's part in the fair, for whatever changes it. If another has taken the place of the old one, it begins here.</summary>
    public static SeasonEventData Enter()
    {
        if (DBHelper.GetGameData()?.data is not { season_event_data: var state }) return new();
        if (IsOver(state)) return Begin();
        // A clock that was set back brings no new fair.
        if (MyTimeManager.m_IsSyncTimeWithServer && DBHelper.GetSeasonEventInfo() is { } fair && fair.IsBefore(state.event_code))
            (state.event_code, state.last_day_login) = (fair._EventCode, DBHelper.GetCurrentSeasonEventDay());
        return state;
    }

    /// <summary>Starts from nothing. The coins that are left of the old fair become gold, and the stalls are filled again.</summary>
    public static SeasonEventData Begin()
    {
        if (DBHelper.GetGameData()?.data is not { season_event_data: var past } player) return new();
        player.season_event_data = After(past);
        if (past.event_code != "") Close(past);
        return player.season_event_data;
    }

    /// <summary>Whether another fair has taken its place. While the clock is in doubt, and without a fair, none has.</summary>
    public static bool IsOver(SeasonEventData state) => MyTimeManager.m_IsSyncTimeWithServer
        && DBHelper.GetSeasonEventInfo() is { } fair && fair._EventCode != state.event_code && !fair.IsBefore(state.event_code);

    /// <summary>How the player comes to the next fair. Coins from before any belong to the first.</summary>
    public static SeasonEventData After(SeasonEventData past) => new()
    {
        event_code = DBHelper.GetSeasonEventInfo()?._EventCode ?? "", last_day_login = -1, season_event_token = past.event_code == "" ? past.season_event_token : 0,
    };

    /// <summary>For a fair that has ended with no other to follow it. True when coins were left.</summary>
    public static bool RefundIfOver() =>
        MyTimeManager.m_IsSyncTimeWithServer && SeasonEventManager.CheckSeasonEvent() == SeasonEventManager.SeasonEventStats.End && RefundUntold(Enter());

    /// <summary>What coins become that are left of a fair: some of the player's own income, and never less than a fixed amount.</summary>
    public static double GoldFor(int tokens) => Math.Max((double)tokens * GoldPerToken, DBHelper.GetGoldOfMinutes((double)tokens * MinutesPerToken));

    /// <summary>Turns all coins into gold, and answers how many they were and what they brought.</summary>
    public static (int Tokens, double Gold) Refund(SeasonEventData state, string location)
    {
        int tokens = state.season_event_token;
        if (tokens < 1) return default;
        double gold = GoldFor(tokens);
        state.season_event_token = 0;
        DBHelper.IncreaseGold(DBHelper.GetGameData(), gold, location);
        DBHelper.SaveSoon();
        return (tokens, gold);
    }

    /// <summary>The coins that became gold since the player was last told.</summary>
    public static (int Tokens, double Gold) TakeUntoldRefund()
    {
        var untold = Untold;
        if (untold.Tokens < 1) return default;
        UserData.ClearKey(UntoldRefund);
        UserData.ClearKey(UntoldGold);
        return untold;
    }

    static void Close(SeasonEventData past)
    {
        RefundUntold(past);
        foreach (DBShopItem offer in DBHelper.GetListShopItemsByCategory(OfferCategory)) DBHelper.SetShopBuy(offer.name_code, 0);
        DBHelper.SaveSoon();
    }

    static bool RefundUntold(SeasonEventData state)
    {
        (int tokens, double gold) = Refund(state, "refund_after_season_event");
        if (tokens < 1) return false;
        var before = Untold;
        UserData.SetDataInt(UntoldRefund, before.Tokens + tokens);
        UserData.SetDataString(UntoldGold, (before.Gold + gold).ToString(CultureInfo.InvariantCulture));
        return true;
    }

    static void LogTrackAddScore(SeasonEventQuestType type, int points) => QZGameLog.LogEvent(QZGameLogCode.season_event_add_score,
        ("season", DBHelper.GetSeasonEventInfo()!._EventName), ("quest_type", type.ToString()), CurrentDay, ("score", points), ("current_score", State.GetQuestPoint(type)));
}
