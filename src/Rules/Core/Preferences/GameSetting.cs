/*
 * Keeps the options in memory for one session, filled by the constructor from GamePlayerPrefs.
 * Each SaveSetting method changes the property and the stored number together, so readers need no
 * reload. The keys come from the property names: renaming a property loses what the player had
 * chosen.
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

    public GameSetting() => LoadSetting();

    public static GameSetting getInstance() => GameSession.Current.Get<GameSetting>();

    public void LoadSetting()
    {
        // On a first start the switches are on, except CONFIRM_PURCHASE, which must be asked for,
        // and the joystick type is 1.
        ANIM_UI = IsOn(nameof(ANIM_UI));
        SOUND = IsOn(nameof(SOUND));
        MUSIC = IsOn(nameof(MUSIC));
        VIBRATION = IsOn(nameof(VIBRATION));
        JOYSTICK_TYPE = Stored(nameof(JOYSTICK_TYPE), 1);
        CONFIRM_PURCHASE = Stored(nameof(CONFIRM_PURCHASE), 0) > 0;
        SHOW_TEXT_DAM = IsOn(nameof(SHOW_TEXT_DAM));
        SHOW_IMPACT_EFFECT = IsOn(nameof(SHOW_IMPACT_EFFECT));
        NOTIFICATION = IsOn(nameof(NOTIFICATION));
        AUTO_SLEEP = IsOn(nameof(AUTO_SLEEP));
    }

    /// <summary>
    /// The assignment is itself the argument: it sets the property and passes the same value on to
    /// be stored.
    /// </summary>
    public void SaveSetting_AnimUI(bool on) => Save(ANIM_UI = on, nameof(ANIM_UI));
    public void SaveSetting_Sound(bool on) => Save(SOUND = on, nameof(SOUND));
    public void SaveSetting_Music(bool on) => Save(MUSIC = on, nameof(MUSIC));
    public void SaveSetting_Vibration(bool on) => Save(VIBRATION = on, nameof(VIBRATION));
    public void SaveSettings_JoystickType(int type) => Save(JOYSTICK_TYPE = type, nameof(JOYSTICK_TYPE));
    public void SaveSetting_ConfirmPurchase(bool on) => Save(CONFIRM_PURCHASE = on, nameof(CONFIRM_PURCHASE));
    public void SaveSetting_Notification(bool on) => Save(NOTIFICATION = on, nameof(NOTIFICATION));
    public void SaveSetting_AutoSleep(bool on) => Save(AUTO_SLEEP = on, nameof(AUTO_SLEEP));

    static bool IsOn(string name) => Stored(name, 1) > 0;
    /// <summary>
    /// GamePlayerPrefs.ClearAll spares only texts under this prefix, so these numbers go; the
    /// properties keep their values until LoadSetting runs again.
    /// </summary>
    static int Stored(string name, int absent) => GamePlayerPrefs.GetInt($"setting_{name}", absent);
    static void Save(bool on, string name) => Save(on ? 1 : 0, name);
    static void Save(int value, string name) => GamePlayerPrefs.SetInt($"setting_{name}", value);
}
