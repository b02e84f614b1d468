/*
 * Lets the player change sound, vibration, notifications, sleep, language and frame rate, and
 * leads on to the account, feedback and web pages. Build lays out the rows once the controls exist
 * as fields; each Show then reads the stored settings back into those controls. A control writes
 * its change straight through its own callback, so there is nothing to confirm or undo on closing.
 * ShowSettings is the entry that can also stop the battle's clock, and both Hide and Destroyed let
 * it run again.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What the player can set. Every change works at once and is remembered.</summary>
sealed class PopupSettings : SingletonPopup<PopupSettings>
{
    static readonly Vector2 waySize = new(262, 74);
    static readonly TextStyle wayLetters = Theme.Button.Sized(24);

    /// <summary>
    /// SoundManager is fetched inside the callback, so it is asked for when the player flips the
    /// switch and not when the popup is constructed.
    /// </summary>
    readonly Toggle m_ToggleSound = new("toggleSound", on => SetSound(SoundManager.getInstance().SetSoundOn, on));
    readonly Toggle m_ToggleMusic = new("toggleMusic", on => SetSound(SoundManager.getInstance().SetMusicOn, on));
    readonly Toggle m_ToggleVibration = new("toggleVibration", on => GameSetting.getInstance().SaveSetting_Vibration(on));
    readonly Toggle m_ToogleNotification = new("toggleNotification", on => GameSetting.getInstance().SaveSetting_Notification(on));
    readonly Toggle m_ToggleAutoSleep = new("toggleAutoSleep", SetAutoSleep);
    readonly ButtonTabHolder m_FPSSettings = new("frameRate", "30", "60") { OnTabSelected = static mode => GameSetting.getInstance().SaveSetting_FPS(mode) };

    /// <param name="isInGame">The battle waits until it is closed.</param>
    public void ShowSettings(bool isInGame)
    {
        // Show alone leaves the clock as it is; only this method sets it. With isInGame false it
        // writes speed 1, which also lifts a pause left under this popup's name.
        Show();
        Pause(isInGame);
    }

    public override void Show()
    {
        base.Show();
        m_ToggleSound.IsOn = SoundManager.getInstance().GetSoundOn();
        m_ToggleMusic.IsOn = SoundManager.getInstance().GetMusicOn();
        m_ToggleVibration.IsOn = GameSetting.getInstance().VIBRATION;
        m_ToogleNotification.IsOn = GameSetting.getInstance().NOTIFICATION;
        m_ToggleAutoSleep.IsOn = GameSetting.getInstance().AUTO_SLEEP;
        // There are two tabs, so every stored mode above 0 selects the second, 60, and 0 or less
        // selects the first, 30.
        m_FPSSettings.SetTab(GameSetting.getInstance().FPS_MODE > 0 ? 1 : 0);
    }

    public override void Hide()
    {
        Pause(false);
        base.Hide();
    }

    /// <summary>
    /// A popup can be destroyed without Hide having run. The speed 0 set under this popup's name
    /// would then outlive it, and the battle would stay still.
    /// </summary>
    protected override void Destroyed()
    {
        Pause(false);
        base.Destroyed();
    }

    /// <summary>
    /// Conditions such as LocalNotificationMgr.IsAvailable and the number of languages are read
    /// while the rows are built, and Show does not ask them again. With a single language there is
    /// nothing to choose, so that row is inactive.
    /// </summary>
    protected override UiNode Build() => new PopupFrame("Settings/title")
    {
        Gap = 6,
        Content =
        [
            new ListRow(null, "Settings/sound", 78) { Right = m_ToggleSound },
            new ListRow(null, "Settings/music", 78) { Right = m_ToggleMusic },
            new ListRow(null, "Settings/vibration", 78) { Right = m_ToggleVibration },
            new ListRow(null, "Settings/notification", 78) { Right = m_ToogleNotification, Active = LocalNotificationMgr.IsAvailable },
            new ListRow(null, "Settings/auto_sleep", 78) { Right = m_ToggleAutoSleep },
            new ListRow(null, "Settings/language") { Right = LanguageField(), Active = Languages.Enabled.Count > 1 },
            new ListRow(null, "Settings/frame_rate") { Right = m_FPSSettings },
            new Button("btnAccount", Style.Blue, "Account/title")
            {
                Size = new(532, waySize.Y), Margin = new(0, 8, 0, 0), Letters = wayLetters, OnClick = () => ClickLogin().Forget(),
            },
            new Grid(columns: 2, gap: 8)
            {
                Margin = new(0, 2, 0, 4),
                Content =
                [
                    Way("btnGiftCode", "Settings/gift_code", static () => PopupGiftCode.getInstance().Show()),
                    Way("btnFeedback", "Settings/feedback", static () => PopupFeedback.getInstance().Show()),
                    Link("btnSupport", "Settings/support", MyFirebase.KEY_SUPPORT_URL, BuildConfigs.NullableInstance?.URL_DISCORD),
                    Link("btnPrivacy", "Settings/privacy", MyFirebase.KEY_APP_POLICY_URL),
                    Link("btnTerms", "Settings/terms", MyFirebase.KEY_APP_TOS_URL),
                    Link("btnFanPage", "Settings/fan_page", MyFirebase.KEY_FACEBOOK_URL, BuildConfigs.NullableInstance?.URL_FANPAGE),
                    new GDPRPrivacyButton { Size = waySize, Letters = wayLetters },
                ],
            },
            new AppVersionLabel(),
        ],
    };

    async Task ClickLogin()
    {
        // The settings close only when Link answers true; after any other outcome the player is
        // still here and can try again.
        if (await SignInSequence.Link()) Hide();
    }

    static DropField LanguageField()
    {
        // One list serves both the names shown and the choice made. OnChoose hands back an index,
        // which would point at another language if the list were fetched again and had changed.
        List<string> languages = Languages.Enabled;
        // IndexOf gives -1 when the stored language is no longer offered; Math.Max turns that into
        // 0, so the first language is shown as chosen.
        return new("language", [.. languages.Select(Languages.NameOf)])
        {
            Chosen = Math.Max(0, languages.IndexOf(GamePlayerPrefs.GetLocalize())), OnChoose = index => LocalizeText.ChangeTo(languages[index]),
        };
    }

    /// <summary>Not there without an address that can be opened.</summary>
    /// <param name="key">Names the remote value that holds the address.</param>
    /// <param name="packaged">The address where that is empty.</param>
    static Button Link(string name, string text, string key, string? packaged = null)
    {
        // A remote value wins if it has at least one character; null or empty falls back to the
        // packaged address, and without one to an empty text.
        string address = MyFirebase.GetRemoteConfigString(key) is { Length: > 0 } remote ? remote : packaged ?? "";
        // The address is settled here, while the button is made, so a remote value that arrives
        // later does not change where the tap leads.
        return Way(name, text, () => WebPage.Visit(address), isThere: WebPage.IsSafe(address));
    }

    static Button Way(string name, string text, Action open, bool isThere = true) =>
        new(name, Style.Blue, text) { Size = waySize, Letters = wayLetters, Active = isThere, OnClick = open };

    /// <summary>For a reason of their own: the battle's pauses neither end this one nor end with it.</summary>
    void Pause(bool on) => Clock.SetSpeed(nameof(PopupSettings), on ? 0 : 1);

    /// <summary>
    /// On means that the screen may go dark by itself. Saving only remembers the choice; the call
    /// to Sdl is what makes it count at once.
    /// </summary>
    static void SetAutoSleep(bool on)
    {
        GameSetting.getInstance().SaveSetting_AutoSleep(on);
        Sdl.LetScreenSleep(on);
    }

    static void SetSound(Action<bool> set, bool on)
    {
        set(on);
        // Must follow set, because it applies the values that set has just changed. Sound and
        // music share this step.
        SoundManager.getInstance().UpdateSoundMusicSetup();
    }
}
