using Velduran.Engine;

namespace Velduran;

/// <summary>Finds a place for the player's files that can be written to.</summary>
static class PlayerFolder
{
    public static string Open(string? wanted)
    {
        string usual = Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Velduran");
        string folder = Path.GetFullPath(wanted ?? usual);
        if (CanWrite(folder, out string reason)) return folder;

        string spare = Directory.CreateTempSubdirectory("velduran-").FullName;
        Log.Warning($"Nothing can be written to {folder} ({reason}). This game is kept in {spare} and may be lost.");
        return spare;
    }

    /// <summary>
    /// Keeps other games out of the folder until it is let go or the program ends: each would save over the progress of the
    /// other. None while another one has it.
    /// </summary>
    public static IDisposable? Claim(string folder)
    {
        try { return File.Open(Path.Combine(folder, ".in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
        catch (IOException) { return null; }
    }

    static bool CanWrite(string folder, out string reason)
    {
        reason = "";
        try
        {
            Directory.CreateDirectory(folder);
            string probe = Path.Combine(folder, ".write-test");
            File.WriteAllText(probe, "");
            File.Delete(probe);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            reason = error.Message;
            return false;
        }
    }
}
