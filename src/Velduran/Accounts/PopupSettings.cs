using Velduran.Engine;

namespace Velduran;

/// <summary>What the player can set. Every change works at once and is remembered.</summary>
sealed class PopupSettings : SingletonPopup<PopupSettings>
{
    static readonly int[] frameRates = [30, 60];

    readonly Toggle m_ToggleSound = new("toggleSound", on => SetSound(SoundManager.getInstance().SetSoundOn, on));
    readonly Toggle m_ToggleMusic = new("toggleMusic", on => SetSound(SoundManager.getInstance().SetMusicOn, on));
    readonly Toggle m_ToggleVibration = new("toggleVibration", on => GameSetting.getInstance().SaveSetting_Vibration(on));
    readonly Choice m_FPSSettings = new("frameRate", "30", "60") { OnChoose = static index => GameConfigManager.SetTargetFPS(frameRates[index]) };

    public override void Show()
    {
        base.Show();
        m_ToggleSound.IsOn = SoundManager.getInstance().GetSoundOn();
        m_ToggleMusic.IsOn = SoundManager.getInstance().GetMusicOn();
        m_ToggleVibration.IsOn = GameSetting.getInstance().VIBRATION;
        m_FPSSettings.Chosen = Math.Max(0, Array.IndexOf(frameRates, GamePlayerPrefs.GetConfigFPS()));
    }

    protected override UiNode Build() => new PopupFrame("Settings/title")
    {
        Gap = 6,
        Content =
        [
            new ListRow(null, "Settings/sound", 78) { Right = m_ToggleSound },
            new ListRow(null, "Settings/music", 78) { Right = m_ToggleMusic },
            new ListRow(null, "Settings/vibration", 78) { Right = m_ToggleVibration },
            new ListRow(null, "Settings/language") { Right = LanguageField(), Active = Languages.Enabled.Count > 1 },
            new ListRow(null, "Settings/frame_rate") { Right = m_FPSSettings },
            new Row(gap: 8)
            {
                Margin = new(0, 8, 0, 4),
                Content = [Link("btnSupport", "Settings/support", MyFirebase.KEY_SUPPORT_URL), Link("btnPrivacy", "Settings/privacy", MyFirebase.KEY_APP_POLICY_URL)],
            },
            new AppVersionLabel(),
        ],
    };

    static DropField LanguageField()
    {
        List<string> languages = Languages.Enabled;
        return new("language", [.. languages.Select(Languages.NameOf)])
        {
            Chosen = Math.Max(0, languages.IndexOf(GamePlayerPrefs.GetLocalize())), OnChoose = index => LocalizeText.ChangeTo(languages[index]),
        };
    }

    /// <param name="address">Names the value that holds it.</param>
    static Button Link(string name, string text, string address) => new(name, Style.Blue, text)
    {
        Size = new(262, 74), Letters = Theme.Button.Sized(24),
        OnClick = () => { if (!WebPage.Open(MyFirebase.GetRemoteConfigString(address))) Toast.showToast("Common/not_available"); },
    };

    static void SetSound(Action<bool> set, bool on)
    {
        set(on);
        SoundManager.getInstance().UpdateSoundMusicSetup();
    }
}
