using Velduran.Engine;

namespace Velduran;

/// <summary>Keeps the player's token in a file of its own, which only its owner may read.</summary>
static class TokenFile
{
    const string Name = GamePlayerPrefs.PREF_GAME_PLAYER_TOKEN;

    static string Path => System.IO.Path.Combine(GameSession.Current.DataFolder, Name);

    public static string Read()
    {
        try
        {
            TakeFromPreferences();
            return File.Exists(Path) ? File.ReadAllText(Path) : "";
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The token cannot be read, so the server gives a new one: {error.Message}");
            return "";
        }
    }

    public static void Write(string token) => PlayerFile.Write(Path, token);

    public static void Delete()
    {
        File.Delete(Path);
        GamePlayerPrefs.DeleteKey(Name);
    }

    /// <summary>Older versions kept it among the settings.</summary>
    static void TakeFromPreferences()
    {
        if (GamePlayerPrefs.GetString(Name) is not { Length: > 0 } token) return;
        Write(token);
        GamePlayerPrefs.DeleteKey(Name);
    }
}
