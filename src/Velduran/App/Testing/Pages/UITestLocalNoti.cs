/*
 * Lists the reminders, each with a button that sends it without delay. The rows come from one
 * static table of title, icon and sender, into which every DungeonKind puts its own entry, so a
 * new kind appears here by itself. All buttons end in Send, which calls the sender and then tells
 * the tester what to expect.
 */
using Velduran.Engine;
using static Velduran.MyLocalNotificationManager;

namespace Velduran;

/// <summary>Sends each reminder at once. The system shows it when the tester looks at another window.</summary>
sealed class UITestLocalNoti : TestPage
{
    const string NotAvailable = "Reminders are not available on this device";

    /// <summary>
    /// Senders take a delay in minutes; the welcome message has none, so its lambda drops the
    /// argument.
    /// </summary>
    static readonly (string Title, string Icon, Action<int> Send)[] reminders =
    [
        ("Welcome", "icons/features/mail", static _ => SendNoti_WelcomeMsg()), ("Graveyard", "icons/features/graveyard", SendNoti_Graveyard),
        ("Patrol", "icons/features/patrol", SendNoti_Patrol), ("Research", "icons/features/research", SendNoti_Research),
        .. DungeonKind.All.Select(static kind => (kind.Title, kind.Icon, kind.Remind)),
        ("Rescue operation", "icons/features/dungeon", SendNoti_Dungeon_RescueOperation),
    ];

    public UITestLocalNoti()
    {
        if (!LocalNotificationMgr.IsAvailable) Add(new Label(NotAvailable, Theme.Note.Sized(21)) { Margin = new(0, 8) });
        foreach (var (title, icon, send) in reminders)
            Add(Line(title, new Button(title, Style.Blue, "Send") { Size = new(140, 60), Letters = Theme.ButtonSmall, OnClick = () => Send(send) }, icon));
    }

    static void Send(Action<int> inMinutes)
    {
        inMinutes(0);
        // The text follows from the device and the setting, not from any result of the sender,
        // which returns none.
        Toast.showToast(!LocalNotificationMgr.IsAvailable ? NotAvailable : GameSetting.getInstance().NOTIFICATION ? "Sent: now look at another window" : "Reminders are switched off in the settings");
    }
}
