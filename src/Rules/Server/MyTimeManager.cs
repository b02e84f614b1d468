using System.Globalization;

namespace Velduran;

/// <summary>The time that days, shops and events go by: the game server's, or without a server address this device's.</summary>
static class MyTimeManager
{
    static ServerTimeKeeper Keeper => GameSession.Current.Get<ServerTimeKeeper>();

    /// <summary>Whether the time is to be relied on.</summary>
    public static bool m_IsSyncTimeWithServer => Keeper.IsSynced;

    /// <summary>
    /// The local time, and whether it is to be relied on. If not, the server is asked, and until it answers this device's clock
    /// is as far off as it was last: a wait would else end, or begin anew, by the difference.
    /// </summary>
    public static (bool synced, DateTime time) GetTimeNow()
    {
        if (!Keeper.IsSynced) LoadServerTime().Forget();
        return (Keeper.IsSynced, Keeper.Now.ToLocalTime());
    }

    /// <summary>The player's date by that clock.</summary>
    public static (bool synced, DateTime day) GetToday() => (GetTimeNow().synced, Keeper.Today);

    /// <summary>For seasons, which begin with the player's date, also if the local one is still behind.</summary>
    public static (bool synced, DateTime time) GetSeasonTime()
    {
        (bool synced, DateTime time) = GetTimeNow();
        return (synced, Keeper.Today is var day && day > time ? day : time);
    }

    /// <summary>To a local date by that clock.</summary>
    public static double SecondsTo(DateTime date) => GameTime.SecondsTo(date, GetTimeNow().time);

    /// <summary>True once the time is right.</summary>
    public static Task<bool> LoadServerTime() => Keeper.Sync();

    /// <summary>The device may show another time when the player comes back, so the server is asked again.</summary>
    public static void OnApplicationFocus(bool hasFocus)
    {
        if (hasFocus) AskAgain();
        else Keeper.Doubt();
    }

    /// <summary>The device shows another time now.</summary>
    public static void AskAgain()
    {
        Keeper.Doubt();
        LoadServerTime().Forget();
    }

    /// <summary>Seconds since the game was opened, with two decimals.</summary>
    public static double GetTimeFromOpenGame() => Math.Truncate((GameTime.UtcNow - GameTime.start_game_time).TotalSeconds * 100) / 100;

    /// <summary>Knows how far the server's clock is ahead of the device's; also the next start begins with that.</summary>
    sealed class ServerTimeKeeper
    {
        const double LatestTime = 253_000_000_000_000; // milliseconds; some way before the calendar ends
        const int WorthRemembering = 5;
        static readonly TimeSpan pause = TimeSpan.FromSeconds(5);

        readonly TrustedClock device = GameSession.Current.Get<TrustedClock>();
        readonly bool hasServer = ServerAddress.API_ENDPOINT != null;
        readonly Lock gate = new();
        TimeSpan ahead;
        bool isSure;
        Task<bool>? question;
        DateTime lastAsked;
        int doubts;

        public ServerTimeKeeper()
        {
            if (hasServer) ahead = TimeSpan.FromSeconds(GamePlayerPrefs.GetInt(GamePlayerPrefs.PREF_SERVER_TIME_AHEAD));
        }

        public bool IsSynced
        {
            get { lock (gate) return !hasServer || isSure; }
        }

        public DateTime Now
        {
            get { lock (gate) return device.Now + ahead; }
        }

        public DateTime Today
        {
            get { lock (gate) return device.Today(ahead); }
        }

        public void Doubt()
        {
            lock (gate)
            {
                (isSure, question) = (false, null);
                doubts++;
            }
        }

        /// <summary>Whoever asks meanwhile gets the same answer; a server that gave none has time to recover.</summary>
        public Task<bool> Sync()
        {
            lock (gate)
            {
                if (IsSynced) return Task.FromResult(true);
                if (question != null && (!question.IsCompleted || device.Now - lastAsked < pause)) return question;
                lastAsked = device.Now;
                return question = Ask(doubts);
            }
        }

        async Task<bool> Ask(int doubtsBefore)
        {
            var answer = await APIHelper.RequestDate();
            double.TryParse(answer.reply?.data?.timestamp, NumberStyles.Float, CultureInfo.InvariantCulture, out double time);
            if (!answer.ok || time is not (> 0 and < LatestTime)) return false;
            lock (gate)
            {
                if (doubts == doubtsBefore) Believe(DateTime.UnixEpoch.AddMilliseconds(time));
                return IsSynced;
            }
        }

        /// <summary>A difference of seconds may be the way of the answer, and is not worth a file.</summary>
        void Believe(DateTime serverTime)
        {
            (isSure, ahead) = (true, serverTime - device.Now);
            double seconds = Math.Clamp(ahead.TotalSeconds, int.MinValue, int.MaxValue);
            if (Math.Abs(seconds - GamePlayerPrefs.GetInt(GamePlayerPrefs.PREF_SERVER_TIME_AHEAD)) >= WorthRemembering)
                GamePlayerPrefs.SetInt(GamePlayerPrefs.PREF_SERVER_TIME_AHEAD, (int)seconds);
        }
    }
}
