/*
 * Sends reminders to the desktop over the session bus and reports clicks on them. The constructor
 * starts connecting in the background; until that succeeds, Show and Withdraw drop their calls.
 * Afterwards every call and every click is appended to one chain of tasks, where each waits for
 * the one before. That order protects the table of shown reminders, which only these tasks touch.
 * Failures end in Try, so one failed call does not stop the next.
 */
using Tmds.DBus.Protocol;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// What a Linux desktop shows for programs that ask over its session bus. Everything happens on other threads, one call after
/// the other: where no bus or no desktop answers, nobody waits and nothing is shown.
/// </summary>
sealed class BusNotifications : INotifications
{
    const string Service = "org.freedesktop.Notifications", Place = "/org/freedesktop/Notifications";
    const string Click = "default";
    const int AsLongAsUsual = -1;

    readonly Action clicked;
    /// <summary>
    /// From the caller's id to the number the desktop gave it; also the lock for the chain's end.
    /// </summary>
    readonly Dictionary<int, uint> shown = [];
    DBusConnection? bus;
    Task last;
    volatile bool isAvailable;
    bool readsMarkup;

    public BusNotifications(Action clicked) : this(static () => new(DBusAddress.Session!), clicked) { }

    /// <param name="find">Throws where there is no bus.</param>
    internal BusNotifications(Func<DBusConnection> find, Action clicked)
    {
        this.clicked = clicked;
        // The first link of the chain. A bus that cannot be found throws inside Try, so the object
        // remains, just unavailable.
        last = Task.Run(() => Try(() => Connect(bus = find())));
    }

    public bool IsAvailable => isAvailable;

    public void Show(int id, string title, string text) => Next(async () =>
    {
        shown[id] = await bus!.CallMethodAsync(Message(id, title, text), static (answer, _) => answer.GetBodyReader().ReadUInt32());
    });

    public void Withdraw() => Next(async () =>
    {
        uint[] waiting = [.. shown.Values];
        // Cleared before closing, so a failure halfway does not leave old numbers behind.
        shown.Clear();
        foreach (uint number in waiting) await bus!.CallMethodAsync(Closing(number));
    });

    public void Dispose()
    {
        // Before the bus goes, so that no new calls are queued and those that now fail are not
        // logged.
        isAvailable = false;
        bus?.Dispose();
    }

    async Task Connect(DBusConnection bus)
    {
        await bus.ConnectAsync();
        string[] abilities = await bus.CallMethodAsync(Question("GetCapabilities"), static (answer, _) => answer.GetBodyReader().ReadArrayOfString());
        readsMarkup = abilities.Contains("body-markup");
        await bus.WatchSignalAsync(Service, Place, Service, "ActionInvoked", static (signal, _) => signal.GetBodyReader().ReadUInt32(), Follow,
            ObserverFlags.None, emitOnCapturedContext: false);
        // Set last: from here on calls are accepted, and they need the connection, the markup
        // answer and the click signal.
        isAvailable = true;
    }

    /// <summary>Everyone on the bus hears of every click.</summary>
    void Follow(Notification<uint> click) => Next(() =>
    {
        // Only numbers in the table are ours. The action runs on a thread of the pool, not the
        // caller's.
        if (shown.ContainsValue(click.Value)) clicked();
        return Task.CompletedTask;
    });

    void Next(Func<Task> call)
    {
        if (!isAvailable) return;
        // Without the lock, two threads could append to the same link, and their calls would
        // overlap.
        lock (shown) last = After(last);

        Task After(Task before) => Task.Run(async () =>
        {
            await before;
            await Try(call);
        });
    }

    async Task Try(Func<Task> call)
    {
        try { await call(); }
        catch (Exception error)
        {
            if (isAvailable) Log.Info($"The desktop did not show a reminder: {error.Message}");
        }
    }

    MessageBuffer Message(int id, string title, string text)
    {
        using MessageWriter writer = bus!.GetMessageWriter();
        // The signature fixes the order and types of the writes below: text, number, three texts,
        // a list, a dictionary and a signed number.
        writer.WriteMethodCallHeader(Service, Place, Service, "Notify", "susssasa{sv}i");
        writer.WriteString("Velduran");
        // An id shown before sends its old number, so the desktop replaces that reminder; 0 asks
        // for a new one.
        writer.WriteUInt32(shown.GetValueOrDefault(id));
        writer.WriteString(BuiltContent.PathOf("icon.png"));
        writer.WriteString(title);
        // Where the desktop reads markup, the ampersand is replaced first, or those brought in for
        // the less-than sign would be replaced again.
        writer.WriteString(readsMarkup ? text.Replace("&", "&amp;").Replace("<", "&lt;") : text);
        // Actions come in pairs of key and label; this key is the one for a click on the reminder
        // itself.
        writer.WriteArray((string[])[Click, "Velduran"]);
        writer.WriteDictionary(new Dictionary<string, VariantValue>());
        writer.WriteInt32(AsLongAsUsual);
        return writer.CreateMessage();
    }

    MessageBuffer Closing(uint number)
    {
        using MessageWriter writer = bus!.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, Place, Service, "CloseNotification", "u");
        writer.WriteUInt32(number);
        return writer.CreateMessage();
    }

    MessageBuffer Question(string name)
    {
        using MessageWriter writer = bus!.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, Place, Service, name);
        return writer.CreateMessage();
    }
}
