using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Keeps what the player is to be reminded of, and has the system show it at its time if the player is looking at something
/// else. What its time comes for while the game is closed is forgotten.
/// </summary>
static class LocalNotificationMgr
{
    const string WaitingKey = "reminders";

    /// <summary>Whoever is only just looking away still hears of it.</summary>
    static readonly TimeSpan justNow = TimeSpan.FromSeconds(10);

    /// <param name="Time">UTC.</param>
    /// <param name="Key">Names its words. They are read when it is shown, for the player may have chosen another language meanwhile.</param>
    public sealed record Reminder(int Id, string Title, string Text, DateTime Time, string Key = "")
    {
        public (string Title, string Text) Say() => (Word("title", Title), Word("msg", Text));

        string Word(string part, string otherwise) =>
            Key == "" ? otherwise : LanguageUtils.GetLocalizeString($"noti_{Key}_{part}", otherwise, LanguageCategory.PushNoti);
    }

    public sealed class State : IDisposable
    {
        public INotifications Device { get; set; } = new NoNotifications();

        /// <summary>Read when first needed: the window has the focus before its first picture.</summary>
        public List<Reminder> Waiting => field ??= Read();

        public void Dispose() => Device.Dispose();

        static List<Reminder> Read()
        {
            try { return [.. (Json.Read<List<Reminder>>(GamePlayerPrefs.GetString(WaitingKey, "[]")) ?? []).Where(static each => each.Time > GameTime.UtcNow)]; }
            catch (Newtonsoft.Json.JsonException error)
            {
                Log.Error("The reminders cannot be read", error);
                return [];
            }
        }
    }

    public static bool IsAvailable => Mine.Device.IsAvailable;

    static State Mine => GameSession.Current.Get<State>();

    /// <summary>It takes the place of the one that waits under the same number.</summary>
    public static void SendNotification(int noti_id, string title, string msg, int delayMinutes, string key = "")
    {
        Mine.Waiting.RemoveAll(each => each.Id == noti_id);
        Mine.Waiting.Add(new(noti_id, title, msg, GameTime.UtcNow.AddMinutes(delayMinutes), key));
        Keep();
    }

    /// <summary>The player has seen to it already.</summary>
    public static void Forget(NotiType reminder) => Forget(each => each.Id == (int)reminder);

    /// <summary>Called every few seconds.</summary>
    public static void ShowWhatIsDue(bool isPlayerHere)
    {
        DateTime now = GameTime.UtcNow;
        if (isPlayerHere)
        {
            Forget(each => each.Time <= now - justNow || IsOfToday(each));
            return;
        }
        Reminder[] due = [.. Mine.Waiting.Where(each => each.Time <= now)];
        if (GameSetting.getInstance().NOTIFICATION)
            foreach (Reminder each in due) Show(each);
        Forget(due.Contains);
    }

    /// <summary>The player is back, and needs no reminder of what there is to see.</summary>
    public static void Withdraw() => Mine.Device.Withdraw();

    static void Show(Reminder reminder)
    {
        var (title, text) = reminder.Say();
        Mine.Device.Show(reminder.Id, title, text);
    }

    /// <summary>The reward of a day is for whoever has not looked in on that day.</summary>
    static bool IsOfToday(Reminder reminder) => MyLocalNotificationManager.IsDaily(reminder.Id) && reminder.Time.ToLocalTime().Date == GameTime.Today;

    static void Forget(Predicate<Reminder> which)
    {
        if (Mine.Waiting.RemoveAll(which) > 0) Keep();
    }

    static void Keep() => GamePlayerPrefs.SetString(WaitingKey, Json.Write(Mine.Waiting));
}
