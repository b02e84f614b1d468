using System.Diagnostics;
using Velduran.Engine;

namespace Velduran;

/// <summary>Finds a place for the player's files that can be written to.</summary>
static class PlayerFolder
{
    /// <summary>In the copy of a save that cannot be written: where the save itself lies, until the player has decided.</summary>
    const string OriginalName = ".copy-of";

    static readonly TimeSpan longestEnd = TimeSpan.FromSeconds(2);

    /// <param name="asks">Whether somebody is there whom the start can ask about a save that cannot be written.</param>
    /// <param name="warn">Hears when it is a makeshift that the next start will not find.</param>
    public static string Open(string? wanted, bool asks, Action<string> warn)
    {
        string folder = Path.TrimEndingDirectorySeparator(Path.GetFullPath(wanted ?? Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Velduran")));
        if (CanWrite(folder, out string reason)) return folder;

        if (HoldsSave(folder))
        {
            string copy = CopyOf(folder);
            if (asks) File.WriteAllText(Path.Combine(copy, OriginalName), folder);
            else warn($"{SayNotWritable(folder, reason)}\n{SystemLanguage.Say("This game is kept nowhere.", "Este jogo não será guardado.")}");
            return copy;
        }
        try
        {
            string spare = Directory.CreateTempSubdirectory("velduran-").FullName;
            warn($"{SayNotWritable(folder, reason)}\n{SystemLanguage.Say($"This game is kept in {spare} and may be lost.", $"Este jogo fica em {spare} e pode se perder.")}");
            return spare;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new IOException(SayNotWritable(folder, reason), error);
        }
    }

    static string SayNotWritable(string folder, string reason) =>
        SystemLanguage.Say($"Nothing can be written to {folder} ({reason}).", $"Não é possível gravar em {folder} ({reason}).");

    /// <summary>An empty one that goes when the program ends, so that the player of a sample never becomes the real one.</summary>
    public static string ThrowAway()
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("velduran-");
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            try { folder.Delete(recursive: true); }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException) { } // the system clears its temporary files
        };
        return folder.FullName;
    }

    /// <summary>
    /// Keeps other games out of the folder until it is let go or the program ends: each would save over the progress of the
    /// other. None while another one has it.
    /// </summary>
    public static IDisposable? Claim(string folder)
    {
        string mark = Path.Combine(folder, ".in-use");
        try
        {
            try { return Open(FileAccess.ReadWrite); }
            catch (UnauthorizedAccessException) { return Open(FileAccess.Read); } // from a disc, or from the administrator, who may be playing
        }
        catch (IOException) { return null; }
        catch (UnauthorizedAccessException)
        {
            PlayerFile.MakeWritable(mark);
            return Open(FileAccess.ReadWrite);
        }

        FileStream Open(FileAccess access) => File.Open(mark, FileMode.OpenOrCreate, access, FileShare.None);
    }

    /// <summary>A game without a window any more may still be telling its server what was played, and is gone soon.</summary>
    public static IDisposable? ClaimSoon(string folder)
    {
        for (var time = Stopwatch.StartNew(); ; Thread.Sleep(50))
            if (Claim(folder) is { } claim) return claim;
            else if (time.Elapsed > longestEnd) return null;
    }

    public static bool IsFree(string folder)
    {
        using IDisposable? claim = Claim(folder);
        return claim != null;
    }

    /// <summary>The folder whose save could not be written, if this is a copy of it about which the player has not decided yet.</summary>
    public static string? OriginalOf(string folder)
    {
        string note = Path.Combine(folder, OriginalName);
        return File.Exists(note) ? File.ReadAllText(note) : null;
    }

    /// <summary>The player goes on with the copy.</summary>
    public static void ForgetOriginalOf(string folder) => File.Delete(Path.Combine(folder, OriginalName));

    public static bool HoldsSave(string folder) => File.Exists(SaveIn(folder));

    /// <summary>Also leaves the folder to its owner alone.</summary>
    public static bool CanWrite(string folder, out string reason)
    {
        reason = "";
        try
        {
            KeepToOwner(folder);
            if (HoldsSave(folder)) PlayerFile.MakeFolderWritable(folder);
            string probe = Path.Combine(folder, ".write-test");
            File.WriteAllText(probe, "");
            File.Delete(probe);
            if (HoldsSave(folder)) TakeSave(SaveIn(folder));
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            reason = error.Message;
            return false;
        }
    }

    /// <summary>One that only lacks rights gets them. What cannot even be read stays as it is: nobody may begin anew beside it.</summary>
    static void TakeSave(string save)
    {
        File.Open(save, FileMode.Open, FileAccess.Read, FileShare.ReadWrite).Dispose();
        PlayerFile.MakeWritable(save);
    }

    static string SaveIn(string folder) => Path.Combine(folder, DBService.DB_FILE_NAME);

    /// <summary>
    /// An e-mail address and a token lie in it. Older versions let others read them; a folder in which others had their files
    /// before the player came stays open, and only his are closed.
    /// </summary>
    static void KeepToOwner(string folder)
    {
        PlayerFile.CreateFolder(folder);
        string save = SaveIn(folder);
        bool isOfOlderVersion = File.Exists(save) && PlayerFile.IsOpenToOthers(save);
        if (!isOfOlderVersion && Directory.EnumerateFileSystemEntries(folder).Any()) return;
        PlayerFile.KeepToOwner(folder);
        if (isOfOlderVersion) PlayerFile.KeepToOwner(save);
    }

    /// <summary>What cannot be read stays out of it.</summary>
    static string CopyOf(string folder)
    {
        string copy = ThrowAway();
        foreach (string path in Directory.EnumerateFiles(folder, "*", new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true, AttributesToSkip = FileAttributes.ReparsePoint }))
        {
            string target = Path.Combine(copy, Path.GetRelativePath(folder, path));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            try { PlayerFile.Copy(path, target); }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Error($"{path} is not in the copy", error); }
        }
        return copy;
    }
}
