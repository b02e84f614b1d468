namespace Velduran;

/// <summary>
/// How long a wait has lasted. A start that lies ahead, because a server's clock was set back, is moved to now: so no wait is
/// longer than its own period, and none ends by the jump. A clock in doubt moves nothing: it may merely lag behind.
/// </summary>
static class Elapsed
{
    /// <param name="start">Where it is kept. Local, unless it says that it is UTC.</param>
    /// <param name="now">For what goes by the server's clock (<see cref="MyTimeManager.GetTimeNow"/>).</param>
    public static TimeSpan Since(ref DateTime start, (bool synced, DateTime time)? now = null)
    {
        DateTime utcNow = now?.time.ToUniversalTime() ?? GameTime.UtcNow;
        TimeSpan passed = utcNow - start.ToUniversalTime();
        if (passed >= TimeSpan.Zero) return passed;
        if (now?.synced != false) start = start.Kind == DateTimeKind.Utc ? utcNow : utcNow.ToLocalTime();
        return TimeSpan.Zero;
    }

    /// <summary>Since a date of <see cref="UserData"/>; none while there is no date under the key.</summary>
    public static TimeSpan? Since(string key, (bool synced, DateTime time)? now = null)
    {
        if (UserData.GetDate(key) is not { } start) return null;
        TimeSpan passed = Since(ref start, now);
        if (passed == TimeSpan.Zero) UserData.SetDate(key, start);
        return passed;
    }
}
