/*
 * Holds the player's options in memory and writes them to the preferences. The constructor fills
 * the properties through LoadSetting, and each SaveSetting method then changes a property and its
 * stored value together, so the two stay equal. FPS_MODE works differently: it keeps no copy and
 * asks the preferences again at each reading, because its default depends on the battery and the
 * configured rate of the moment.
 */
namespace Velduran;

/// <summary>The player's options. Each is remembered as soon as it changes.</summary>
sealed class GameSetting
{
    public bool ANIM_UI { get; private set; }
    public bool SOUND { get; private set; }
    public bool MUSIC { get; private set; }
    public bool VIBRATION { get; private set; }
    public int JOYSTICK_TYPE { get; private set; }
    public bool CONFIRM_PURCHASE { get; private set; }
    public bool SHOW_TEXT_DAM { get; private set; }
    public bool SHOW_IMPACT_EFFECT { get; private set; }
    public bool NOTIFICATION { get; private set; }
    public bool AUTO_SLEEP { get; private set; }

    /// <summary>1 draws smoothly, 0 sparingly. Until the player chooses, it is what the game does by itself.</summary>
    public int FPS_MODE =>
        Stored(nameof(FPS_MODE), ApplicationManager.getInstance().CheckIsLowBattery() || GamePlayerPrefs.GetConfigFPS() <= 30 ? 0 : 1);

    public GameSetting() => LoadSetting();

    public static GameSetting getInstance() => GameSession.Current.Get<GameSetting>();

    public void LoadSetting()
    {
        ANIM_UI = IsOn(nameof(ANIM_UI));
        SOUND = IsOn(nameof(SOUND));
        MUSIC = IsOn(nameof(MUSIC));
        VIBRATION = IsOn(nameof(VIBRATION));
        JOYSTICK_TYPE = Stored(nameof(JOYSTICK_TYPE), 1);
        // Unlike the switches read with IsOn, this one is off until the player turns it on, hence
        // the 0 for an absent value.
        CONFIRM_PURCHASE = Stored(nameof(CONFIRM_PURCHASE), 0) > 0;
        SHOW_TEXT_DAM = IsOn(nameof(SHOW_TEXT_DAM));
        SHOW_IMPACT_EFFECT = IsOn(nameof(SHOW_IMPACT_EFFECT));
        NOTIFICATION = IsOn(nameof(NOTIFICATION));
        AUTO_SLEEP = IsOn(nameof(AUTO_SLEEP));
    }

    public void SaveSetting_AnimUI(bool on) => Save(ANIM_UI = on, nameof(ANIM_UI));
    public void SaveSetting_Sound(bool on) => Save(SOUND = on, nameof(SOUND));
    public void SaveSetting_Music(bool on) => Save(MUSIC = on, nameof(MUSIC));
    public void SaveSetting_Vibration(bool on) => Save(VIBRATION = on, nameof(VIBRATION));
    public void SaveSettings_JoystickType(int type) => Save(JOYSTICK_TYPE = type, nameof(JOYSTICK_TYPE));
    public void SaveSetting_ConfirmPurchase(bool on) => Save(CONFIRM_PURCHASE = on, nameof(CONFIRM_PURCHASE));
    public void SaveSetting_Notification(bool on) => Save(NOTIFICATION = on, nameof(NOTIFICATION));
    public void SaveSetting_AutoSleep(bool on) => Save(AUTO_SLEEP = on, nameof(AUTO_SLEEP));

    /// <summary>
    /// Stores the mode for FPS_MODE to read, then passes it on as a switch, where anything above 0
    /// is true. Once a mode is stored, the default no longer decides.
    /// </summary>
    public void SaveSetting_FPS(int mode)
    {
        Save(mode, nameof(FPS_MODE));
        GameConfigManager.SetFPSMode(mode > 0);
    }

    /// <summary>
    /// A switch that was never stored counts as on.
    /// </summary>
    static bool IsOn(string name) => Stored(name, 1) > 0;
    /// <summary>
    /// The property's name is part of the key, as in "setting_SOUND", so renaming a property loses
    /// what players have chosen.
    /// </summary>
    static int Stored(string name, int absent) => GamePlayerPrefs.GetInt($"setting_{name}", absent);
    static void Save(bool on, string name) => Save(on ? 1 : 0, name);
    static void Save(int value, string name) => GamePlayerPrefs.SetInt($"setting_{name}", value);
}
