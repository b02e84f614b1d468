/*
 * Builds the rows and buttons that several popups share, each call making new ones. The controls
 * for sound, music and language carry a small component that reads the saved value whenever they
 * are enabled, so copies in two popups agree. Link buttons settle their address, and whether they
 * are seen, when they are made.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What the settings at home share with those in a battle, and with the terms.</summary>
static class SettingRows
{
    public static readonly Vector2 WaySize = new(262, 74);
    public static readonly TextStyle WayLetters = Theme.Button.Sized(24);

    static SoundManager Speaker => SoundManager.getInstance();

    public static UiNode[] Sounds() =>
        [SoundRow("toggleSound", "Settings/sound", Speaker.GetSoundOn, Speaker.SetSoundOn), SoundRow("toggleMusic", "Settings/music", Speaker.GetMusicOn, Speaker.SetMusicOn)];

    /// <summary>
    /// With one language or none there is nothing to choose, so the row is inactive.
    /// </summary>
    public static ListRow Language() => new(null, "Settings/language") { Right = LanguageField(), Active = Languages.Enabled.Count > 1 };

    public static Button Feedback() => Way("btnFeedback", "Settings/feedback", static () => PopupFeedback.getInstance().Show());

    public static Button Support() => Link("btnSupport", "Settings/support", MyFirebase.KEY_SUPPORT_URL, BuildConfigs.NullableInstance?.URL_DISCORD);

    public static Button FanPage() => Link("btnFanPage", "Settings/fan_page", MyFirebase.KEY_FACEBOOK_URL, BuildConfigs.NullableInstance?.URL_FANPAGE);

    public static Button Privacy() => Link("btnPrivacy", "Settings/privacy", MyFirebase.KEY_APP_POLICY_URL);

    public static Button Terms() => Link("btnTerms", "Settings/terms", MyFirebase.KEY_APP_TOS_URL);

    /// <summary>Not there without an address that can be opened.</summary>
    /// <param name="key">Names the remote value that holds the address.</param>
    /// <param name="packaged">The address where that is empty.</param>
    static Button Link(string name, string text, string key, string? packaged = null)
    {
        // A remote value that is null or empty falls back to the packaged address, and without
        // that to "", which then goes through the same test as the others.
        string address = MyFirebase.GetRemoteConfigString(key) is { Length: > 0 } remote ? remote : packaged ?? "";
        return Way(name, text, () => WebPage.Visit(address), isThere: WebPage.IsSafe(address));
    }

    public static Button Way(string name, string text, Action open, bool isThere = true) =>
        new(name, Style.Blue, text) { Size = WaySize, Letters = WayLetters, Active = isThere, OnClick = open };

    static DropField LanguageField()
    {
        List<string> languages = Languages.Enabled;
        // The names are in the order of the codes, so the chosen index picks the code from this
        // same list; sorting one alone would change to the wrong language.
        var field = new DropField("language", [.. languages.Select(Languages.NameOf)]) { OnChoose = index => LocalizeText.ChangeTo(languages[index]) };
        // IndexOf gives -1 for a saved language that is not enabled; Max turns that into 0, and
        // the first entry is shown.
        field.Add(new WhenSeen(() => field.Chosen = Math.Max(0, languages.IndexOf(GamePlayerPrefs.GetLocalize()))));
        return field;
    }

    static ListRow SoundRow(string name, string text, Func<bool> isOn, Action<bool> set)
    {
        var toggle = new Toggle(name, on =>
        {
            set(on);
            // Runs after the setter, so that the sound manager is updated from the new value.
            Speaker.UpdateSoundMusicSetup();
        });
        toggle.Add(new WhenSeen(() => toggle.IsOn = isOn()));
        return new(null, text, 78) { Right = toggle };
    }

    /// <summary>The other popup may have changed the setting meanwhile.</summary>
    sealed class WhenSeen(Action read) : Component
    {
        protected override void Enabled() => read();
    }
}
