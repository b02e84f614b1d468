namespace Velduran;

/// <summary>The local day on which something daily last began anew, kept with the player's progress under a key.</summary>
sealed class DayStamp(string key)
{
    /// <summary>Some days ago for a player who has had none.</summary>
    public DateTime Day => UserData.GetDate(key)?.Date ?? GameTime.Today.AddDays(-5);

    /// <summary>For what lasts several days; none before the first stamp. One that lies ahead makes today the first.</summary>
    public int? DaysPassed()
    {
        if (UserData.GetDate(key) == null) return null;
        if (Day > GameTime.Today) Renew();
        return (GameTime.Today - Day).Days;
    }

    /// <summary>
    /// Stamps today; true for the first who asks on a later day. A stamp that lies ahead, by a server's clock that was set back,
    /// follows it, so that the next midnight is a new day as always.
    /// </summary>
    public bool Renew() => Renew((true, GameTime.Today));

    /// <summary>The same for what goes by the server's clock (<see cref="MyTimeManager.GetToday"/>).</summary>
    public bool Renew((bool synced, DateTime day) today)
    {
        DateTime last = UserData.GetDate(key) ?? DateTime.MinValue, before = last;
        bool isNew = Renew(ref last, today);
        if (last != before) UserData.SetDate(key, last);
        return isNew;
    }

    /// <summary>The same for a stamp that lies in a record. A clock in doubt begins no day and moves no stamp.</summary>
    public static bool Renew(ref DateTime last, (bool synced, DateTime day) today)
    {
        if (!today.synced || last.Date == today.day) return false;
        bool isLater = last.Date < today.day;
        last = today.day;
        return isLater;
    }
}
