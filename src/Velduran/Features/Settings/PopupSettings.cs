/*
 * Shows the player's settings and hands each change straight to GameSetting or, for sound and
 * language, to the rows that SettingRows makes. Show copies the saved values into the controls
 * that are kept as fields; the shared rows read theirs by themselves. ShowSettings can also stop
 * the stage clock, and both Hide and Destroyed let it run again.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>What the player can set. Every change works at once and is remembered.</summary>
sealed class PopupSettings : SingletonPopup<PopupSettings>
{
    readonly Toggle m_ToggleVibration = new("toggleVibration", on => GameSetting.getInstance().SaveSetting_Vibration(on));
    readonly Toggle m_ToogleNotification = new("toggleNotification", on => GameSetting.getInstance().SaveSetting_Notification(on));
    readonly Toggle m_ToggleAutoSleep = new("toggleAutoSleep", SetAutoSleep);
    /// <summary>
    /// The tab's index is what is saved: 0 for "30" and 1 for "60".
    /// </summary>
    readonly ButtonTabHolder m_FPSSettings = new("frameRate", "30", "60") { OnTabSelected = static mode => GameSetting.getInstance().SaveSetting_FPS(mode) };
    /// <summary>
    /// Assigned while Build puts the rows together, so Build must have run before Show reaches for
    /// it.
    /// </summary>
    ListRow reminders = null!;

    /// <param name="isInGame">The battle waits until it is closed.</param>
    public void ShowSettings(bool isInGame)
    {
        Show();
        // True sets the clock to 0 and false sets it to 1, under this popup's own name. A plain
        // Show leaves the clock as it is.
        Pause(isInGame);
    }

    public override void Show()
    {
        base.Show();
        m_ToggleVibration.IsOn = GameSetting.getInstance().VIBRATION;
        m_ToogleNotification.IsOn = GameSetting.getInstance().NOTIFICATION;
        reminders.Active = LocalNotificationMgr.IsAvailable;
        m_ToggleAutoSleep.IsOn = GameSetting.getInstance().AUTO_SLEEP;
        // A saved mode above 0 selects the second tab, and 0 or less the first, so an odd value
        // such as 5 still lands on "60".
        m_FPSSettings.SetTab(GameSetting.getInstance().FPS_MODE > 0 ? 1 : 0);
    }

    public override void Hide()
    {
        Pause(false);
        base.Hide();
    }

    protected override void Destroyed()
    {
        // Covers the popup being destroyed while still shown, when Hide has not run: its reason
        // would otherwise hold the clock at 0.
        Pause(false);
        base.Destroyed();
    }

    protected override UiNode Build() => new PopupFrame("Settings/title")
    {
        Gap = 6,
        Content =
        [
            .. SettingRows.Sounds(),
            new ListRow(null, "Settings/vibration", 78) { Right = m_ToggleVibration },
            (reminders = new ListRow(null, "Settings/notification", 78) { Right = m_ToogleNotification }),
            new ListRow(null, "Settings/auto_sleep", 78) { Right = m_ToggleAutoSleep },
            SettingRows.Language(),
            new ListRow(null, "Settings/frame_rate") { Right = m_FPSSettings },
            new Button("btnAccount", Style.Blue, "Account/title")
            {
                Size = new(532, SettingRows.WaySize.Y), Margin = new(0, 8, 0, 0), Letters = SettingRows.WayLetters, OnClick = () => ClickLogin().Forget(),
            },
            new Grid(columns: 2, gap: 8)
            {
                Margin = new(0, 2, 0, 4),
                Content =
                [
                    SettingRows.Way("btnGiftCode", "Settings/gift_code", static () => PopupGiftCode.getInstance().Show()),
                    SettingRows.Feedback(),
                    SettingRows.Support(),
                    SettingRows.Privacy(),
                    SettingRows.Terms(),
                    SettingRows.FanPage(),
                    new GDPRPrivacyButton { Size = SettingRows.WaySize, Letters = SettingRows.WayLetters },
                ],
            },
            new AppVersionLabel(),
        ],
    };

    async Task ClickLogin()
    {
        // The popup stays open unless Link returns true, so after a false result the player is
        // back among the settings.
        if (await SignInSequence.Link()) Hide();
    }

    /// <summary>For a reason of their own: the battle's pauses neither end this one nor end with it.</summary>
    void Pause(bool on) => Clock.SetSpeed(nameof(PopupSettings), on ? 0 : 1);

    static void SetAutoSleep(bool on)
    {
        // Saving keeps the choice, and the call to Sdl applies it to the running game; each is
        // needed for the switch to work both now and later.
        GameSetting.getInstance().SaveSetting_AutoSleep(on);
        Sdl.LetScreenSleep(on);
    }
}
