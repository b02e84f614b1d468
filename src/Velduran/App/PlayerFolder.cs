namespace Velduran;

/// <summary>Finds a place for the player's files that can be written to.</summary>
static class PlayerFolder
{
    /// <param name="warn">Hears when it is a makeshift that the next start will not find.</param>
    public static string Open(string? wanted, Action<string> warn)
    {
        string usual = Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Velduran");
        string folder = Path.GetFullPath(wanted ?? usual);
        if (CanWrite(folder, out string reason)) return folder;

        string spare = Directory.CreateTempSubdirectory("velduran-").FullName;
        warn($"Nothing can be written to {folder} ({reason}).\nThis game is kept in {spare} and may be lost.");
        return spare;
    }

    /// <summary>An empty one that goes when the program ends, so that the player of a sample never becomes the real one.</summary>
    public static string ThrowAway()
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("velduran-");
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            try { folder.Delete(recursive: true); }
            catch (IOException) { } // the system clears its temporary files
        };
        return folder.FullName;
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
            if (new FileInfo(Path.Combine(folder, DBService.DB_FILE_NAME)) is not { Exists: true, IsReadOnly: true }) return true;
            reason = $"{DBService.DB_FILE_NAME} can only be read";
            return false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            reason = error.Message;
            return false;
        }
    }
}
