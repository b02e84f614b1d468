namespace Velduran;

/// <summary>The rules that all mini events share: tokens that come back with time, and chests for points.</summary>
static class MiniEventUtils
{
    /// <summary>What <see cref="GetNextTokenRefillInSeconds"/> answers when no token is on its way.</summary>
    public const int WalletIsFull = -1, NoMoreToday = -2;

    /// <summary>Those that are played for tokens.</summary>
    public static readonly MiniEventType[] Games = [MiniEventType.Monopoly, MiniEventType.WhackAMole, MiniEventType.DizOzev];

    /// <summary>The name under which the player's record and the tables know it.</summary>
    public static string GetMiniEventNameCode(MiniEventType type) => "mini_event_" + type.ToString().ToLowerInvariant();

    /// <summary>A mini event opens with the feature of its name; one without a feature never does.</summary>
    public static bool IsMiniEventUnlock(MiniEventType type) =>
        Word.Of<GameFeature>(type.ToString()) is { } feature && GameFeaturesUtils.IsUnlockedFeature(feature);

    /// <summary>None while it is locked, also if tokens wait for it.</summary>
    public static MiniEventData? StateOf(MiniEventType type) =>
        IsMiniEventUnlock(type) ? DBHelper.GetGameData()?.data?.mini_event_data.GetValueOrDefault(GetMiniEventNameCode(type)) : null;

    public static int TokensOf(MiniEventType type) => StateOf(type)?.mini_event_token ?? 0;

    public static bool HasAnyToken(MiniEventType type) => TokensOf(type) > 0;

    /// <summary>Time fills the wallet up to here; gifts and purchases may go beyond.</summary>
    public static int MaxTokensOf(MiniEventType type) => DBHelper.GetConfigInt($"max_{GetMiniEventNameCode(type)}_token", 2);

    /// <summary>Games that a video still buys today.</summary>
    public static int VideosLeft(MiniEventType type) =>
        StateOf(type) is { } state ? Math.Max(0, GameConfigManager.CF_MINI_EVENT_DAILY_PLAY_ADS - state.mini_event_ad_play) : 0;

    /// <summary>How many tokens time can still bring: as far as the wallet has room and the day has refills.</summary>
    public static int RoomForRefills(MiniEventType type) => StateOf(type) is { } state
        ? Math.Max(0, Math.Min(MaxTokensOf(type) - state.mini_event_token, RefillsADay(type) - state.mini_event_daily_fill))
        : 0;

    /// <summary>A game opens with a full wallet, on top of the tokens that were won before.</summary>
    public static void Begin(MiniEventType type)
    {
        int waiting = TokensOf(type);
        DBHelper.SetMiniEventActiveDay(type);
        DBHelper.ResetMiniEvent(type);
        StateOf(type)?.mini_event_token = MaxTokensOf(type) + waiting;
    }

    /// <summary>True only once for each game, which then explains itself.</summary>
    public static bool TakeFirstVisit(MiniEventType type)
    {
        string key = $"is_first_time_open_{type}";
        if (UserData.GetDataInt(key, 0) != 0) return false;
        UserData.SetDataInt(key, 1);
        return true;
    }

    /// <summary>Grants the tokens that are due; the next one then takes a whole wait.</summary>
    public static bool CheckReloadMiniEventToken(MiniEventType type)
    {
        if (StateOf(type) is not { } state) return false;
        int due = (int)Math.Min(SecondsWaited(type) / SecondsAToken(type), RoomForRefills(type));
        if (due <= 0) return false;

        state.mini_event_daily_fill += due;
        DBHelper.IncreaseMiniEventToken(DBHelper.GetGameData(), type, due, "daily_refill");
        SaveLastMiniEventReloadTokenTime(type, GameTime.Now);
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_UPDATE_MINI_EVENT_REFILL_TOKEN);
        return true;
    }

    /// <summary>Or <see cref="WalletIsFull"/>, or <see cref="NoMoreToday"/>.</summary>
    public static int GetNextTokenRefillInSeconds(MiniEventType type) =>
        IsMiniEventUnlock(type) && TokensOf(type) >= MaxTokensOf(type) ? WalletIsFull
        : RoomForRefills(type) == 0 ? NoMoreToday
        : (int)Math.Max(0, SecondsAToken(type) - SecondsWaited(type));

    /// <summary>Now, for a player who has had none.</summary>
    public static DateTime GetLastMiniEventReloadTokenTime(MiniEventType type)
    {
        if (UserData.GetDate(RefillKey(type)) is { } last) return last;
        SaveLastMiniEventReloadTokenTime(type, GameTime.Now);
        return GameTime.Now;
    }

    public static void SaveLastMiniEventReloadTokenTime(MiniEventType type, DateTime time) => UserData.SetDate(RefillKey(type), time);

    /// <summary>The chests of its bar, by rising goal.</summary>
    public static IEnumerable<DBMiniEventReward> ChestsOf(MiniEventType type) => DBHelper.GetListMiniEventRewards(GetMiniEventNameCode(type))
        .Where(static row => row.category.Equals(nameof(MiniEventRewardCategory.Progress), StringComparison.OrdinalIgnoreCase));

    public static bool CanClaim(MiniEventType type, DBMiniEventReward chest) =>
        StateOf(type) != null && DBHelper.GetPlayerMiniEventRewardPoint(type) >= chest.goal && !DBHelper.IsMiniEventRewardChestClaim(type, chest.index)
        && OfflineLogic.Pays(chest.rewards, $"{type} chest {chest.index}");

    public static bool CanClainAnyRewardChest(MiniEventType type) => ChestsOf(type).Any(chest => CanClaim(type, chest));

    public static bool HasGrowthJournalReward() => DBHelper.IsGrowthJournalQuestComplete((DBHelper.GetGameData()?.data?.claimed_growth_journal_quest ?? 0) + 1);

    /// <summary>Names both the player's last refill and the setting for the wait.</summary>
    static string RefillKey(MiniEventType type) => $"last_mini_event_{type}_reload_token_time";

    static int SecondsAToken(MiniEventType type) => Math.Max(1, DBHelper.GetConfigInt(RefillKey(type), 1800));

    static int RefillsADay(MiniEventType type) => DBHelper.GetConfigInt($"max_{GetMiniEventNameCode(type)}_token_daily_fill", 4);

    static double SecondsWaited(MiniEventType type)
    {
        DateTime last = GetLastMiniEventReloadTokenTime(type);
        TimeSpan waited = Elapsed.Since(ref last);
        if (waited == TimeSpan.Zero) SaveLastMiniEventReloadTokenTime(type, last);
        return waited.TotalSeconds;
    }
}
