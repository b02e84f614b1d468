namespace Velduran;

/// <summary>The league of the endless mode: its rounds, what a place earns, and the player's place in the round that has ended.</summary>
static class LeagueUtils
{
    static DBLeagueCycle Cycle => DBHelper.GetLeagueCycle("endless") ?? new();

    public static (DateTime Start, DateTime End, string Name) GetEndlessTimeFrame()
    {
        DBLeagueCycle cycle = Cycle;
        TimeSpan length = TimeSpan.FromDays(Math.Max(1, cycle.duration));
        int number = (int)Math.Floor((GameTime.UtcNow - cycle.start_date) / length);
        DateTime start = cycle.start_date.AddTicks(number * length.Ticks);
        return (start, start + length, $"endless_{number}");
    }

    /// <param name="rank">Counts from 0.</param>
    /// <returns>Empty for a place without one.</returns>
    public static string GetEndlessReward(int rank) => Cycle.rewards.Split(',').ElementAtOrDefault(rank) ?? "";

    /// <summary>Without an answer nothing is kept, and the next call asks again.</summary>
    public static async Task LoadRankEndless()
    {
        string current = GetEndlessTimeFrame().Name, stored = GamePlayerPrefs.GetString(GamePlayerPrefs.CURRENT_ENDLESS_FRAME);
        if (stored == current) return;
        if (stored != "")
        {
            if (await APIHelper.GetEndlessRank(stored) is not { ok: true, reply.data: { } place }) return;
            if (place.rank >= 0) GamePlayerPrefs.SetInt(GamePlayerPrefs.RANK_ENDLESS_REWARD, place.rank + 1);
        }
        GamePlayerPrefs.SetString(GamePlayerPrefs.CURRENT_ENDLESS_FRAME, current);
    }
}
