using Velduran.Engine;
using static Velduran.MyLocalNotificationManager;

namespace Velduran;

/// <summary>Sends each reminder at once. The system shows it when the tester looks at another window.</summary>
sealed class UITestLocalNoti : TestPage
{
    const string NotAvailable = "Reminders are not available on this device";

    static readonly (string Title, string Icon, Action<int> Send)[] reminders =
    [
        ("Welcome", "mail", static _ => SendNoti_WelcomeMsg()), ("Graveyard", "graveyard", SendNoti_Graveyard), ("Patrol", "patrol", SendNoti_Patrol),
        ("Research", "research", SendNoti_Research), ("Gold rush", "gold_rush", SendNoti_Dungeon_GoldRush), ("Boss raid", "boss_raid", SendNoti_Dungeon_BossRaid),
        ("Fallen warrior", "fallen_warrior", SendNoti_Dungeon_FallenWarrior), ("Tyrant dragon", "tyrant_dragon", SendNoti_Dungeon_TyrantDragon),
        ("Ember Lord", "balrog", SendNoti_Dungeon_Balrog), ("Rescue operation", "dungeon", SendNoti_Dungeon_RescueOperation),
    ];

    public UITestLocalNoti()
    {
        if (!LocalNotificationMgr.IsAvailable) Add(new Label(NotAvailable, Theme.Note.Sized(21)) { Margin = new(0, 8) });
        foreach (var (title, icon, send) in reminders)
            Add(Line(title, new Button(title, Style.Blue, "Send") { Size = new(140, 60), Letters = Theme.ButtonSmall, OnClick = () => Send(send) }, "icons/features/" + icon));
    }

    static void Send(Action<int> inMinutes)
    {
        inMinutes(0);
        Toast.showToast(!LocalNotificationMgr.IsAvailable ? NotAvailable : GameSetting.getInstance().NOTIFICATION ? "Sent: now look at another window" : "Reminders are switched off in the settings");
    }
}
