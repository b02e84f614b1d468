namespace Velduran;

/// <summary>The menu's way to the settings.</summary>
static class SettingsHome
{
    public static readonly HomeFeature Tile = new(HomePlace.Settings) { Open = () => PopupSettings.getInstance().ShowSettings(isInGame: true) };
}
