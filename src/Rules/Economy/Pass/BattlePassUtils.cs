namespace Velduran;

/// <summary>The battle pass: which season runs, and how the player's pass follows it.</summary>
static partial class BattlePassUtils
{
    /// <summary>None between two seasons, and while the server's clock is not known.</summary>
    public static PassSeason? Running => MyTimeManager.GetSeasonTime() is (true, var now) ? PassSeason.RunningAt(now) : null;

    /// <summary>None while the pass is locked.</summary>
    static DBUserProperty? Player => DBHelper.GetGameData()?.data is { } player && player.IsUnlockedFeature(GameFeature.BattlePass) ? player : null;

    static DateTime Now => MyTimeManager.GetSeasonTime().time;

    /// <summary>Where the player's days count from. Only after a clock was set back that is not the running season.</summary>
    static DateTime? FirstDay => Running is { } running ? (PassSeason.Find(Player?.bp_season ?? 0) ?? running).Start.Date : null;

    /// <summary>Between two seasons it names the next one, if that is known.</summary>
    public static (bool running, int season) GetRunningSeason() =>
        Running is { } season ? (true, season.Number)
        : (false, MyTimeManager.m_IsSyncTimeWithServer ? PassSeason.NextAfter(Now)?.Number ?? 0 : 0);

    public static bool IsSeasonRunning(int season) => Running?.Number == season;

    public static bool IsPurchasedBP() => Player?.bp_purchase == true;

    /// <summary>Begins a new season, day or week when it has come; true when one did.</summary>
    public static bool CheckAndResetBattlePass()
    {
        if (Player is not { } player) return false;
        bool isNew = CheckSeason();
        if (Running == null) return isNew;
        CheckAndResetBpReward(player);
        GetCurrentBPLevel(); // marks what was reached
        isNew |= CheckAndRestDailyTask(player) | CheckAndResetWeeklyTask(player);
        RecordSetBattlePassQuest(BattlePassQuestVariable.Login, 1);
        return isNew;
    }

    /// <summary>Whatever adds to the pass asks this first, or the next upkeep would wipe it. True when a new season has begun.</summary>
    public static bool CheckSeason()
    {
        if (Player is not { } player) return false;
        var (running, season) = GetRunningSeason();
        if (running && player.bp_season != season && player.bp_passed.season == season)
        {
            TakeUp(player, player.bp_passed); // the clock ran ahead for a while, and what was bought is there again
            return true;
        }
        if (player.bp_season < season)
        {
            ResetBP(player, season);
            return true;
        }
        // The clock was set far back. The player keeps everything, and does not wait years for the next season.
        if (running && player.bp_season > season + 1)
        {
            player.bp_season = season;
            (player.bp_current_day, player.bp_current_week) = (GetBattlePassCurrentDay(), GetBattlePassCurrentWeek());
        }
        return false;
    }

    /// <summary>0 on the first day of the season.</summary>
    public static int GetBattlePassCurrentDay() => (Now.Date - FirstDay)?.Days ?? 0;

    public static int GetBattlePassCurrentWeek() => (int)Math.Floor(GetBattlePassCurrentDay() / (double)DBHelper.DaysOfWeek);

    public static double GetSecondsToSeasonEnd() => SecondsUntil(DateTime.MaxValue);

    public static double GetSecondsToNewTasks(BPTaskType type) => SecondsUntil(
        type == BPTaskType.Daily ? Now.Date.AddDays(1) : FirstDay?.AddDays((GetBattlePassCurrentWeek() + 1) * DBHelper.DaysOfWeek) ?? Now);

    /// <summary>What every report about the pass says.</summary>
    public static (string, object)[] Describe(int? level = null) =>
        [("name_code", Running?.Config.name_code ?? ""), ("level", level ?? GetCurrentBPLevel()), ("season_id", GetRunningSeason().season)];

    static void ResetBP(DBUserProperty player, int season)
    {
        TakeUp(player, new() { season = season });
        (player.bp_current_day, player.bp_current_week) = (GetBattlePassCurrentDay(), GetBattlePassCurrentWeek());
        CheckAndResetBpReward(player);
        DrawTasks(BPTaskType.Daily);
        DrawTasks(BPTaskType.Weekly);
    }

    /// <summary>The season so far is kept beside it.</summary>
    static void TakeUp(DBUserProperty player, PassedSeason next)
    {
        player.bp_passed = new()
        {
            season = player.bp_season, purchase = player.bp_purchase, token = player.bp_token,
            current_level = player.bp_current_level, current_day = player.bp_current_day, current_week = player.bp_current_week,
            rewards = player.bp_rewards, daily_tasks = player.bp_daily_tasks, weekly_task = player.bp_weekly_task,
        };
        (player.bp_season, player.bp_purchase, player.bp_token) = (next.season, next.purchase, next.token);
        (player.bp_current_level, player.bp_current_day, player.bp_current_week) = (next.current_level, next.current_day, next.current_week);
        (player.bp_rewards, player.bp_daily_tasks, player.bp_weekly_task) = (next.rewards, next.daily_tasks, next.weekly_task);
    }

    /// <summary>Nothing lasts longer than its season.</summary>
    static double SecondsUntil(DateTime time) => Running is { } season ? MyTimeManager.SecondsTo(time < season.End ? time : season.End) : 0;
}

enum BPPurchaseType { Normal, Plus }
