namespace Velduran;

/// <summary>How often a second the window is drawn.</summary>
static class FrameRate
{
    const string Mode = "setting_FPS_MODE";

    extension(GameConfigManager)
    {
        public static void SetFPSMode(bool on) => SetTargetFPS(on ? 60 : 30);

        /// <summary>Remembered on this device.</summary>
        public static void SetTargetFPS(int fps)
        {
            GamePlayerPrefs.SetConfigFPS(fps);
            SetupFPS();
        }

        /// <summary>Draws as often as the player has chosen.</summary>
        public static void SetupFPS() => ApplicationManager.getInstance().SetFrameRate?.Invoke(GamePlayerPrefs.GetConfigFPS());
    }

    extension(GameSetting setting)
    {
        /// <summary>1 draws smoothly, 0 sparingly. Until the player chooses, it is what the game does by itself.</summary>
        public int FPS_MODE =>
            GamePlayerPrefs.GetInt(Mode, ApplicationManager.getInstance().CheckIsLowBattery() || GamePlayerPrefs.GetConfigFPS() <= 30 ? 0 : 1);

        public void SaveSetting_FPS(int mode)
        {
            GamePlayerPrefs.SetInt(Mode, mode);
            GameConfigManager.SetFPSMode(mode > 0);
        }
    }
}
