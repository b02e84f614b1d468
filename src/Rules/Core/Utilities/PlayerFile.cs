using Velduran.Engine;

namespace Velduran;

/// <summary>The player's files, which only their owner may read. Backups and virus scanners hold them for a moment now and then.</summary>
static class PlayerFile
{
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite, OthersRead = UnixFileMode.GroupRead | UnixFileMode.OtherRead;

    static readonly TimeSpan betweenTries = TimeSpan.FromMilliseconds(20);

    /// <summary>Replaces the file as a whole, so that there is always a complete one.</summary>
    public static void Write(string path, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = OwnerOnly;
        using (var writer = new StreamWriter(path + ".new", options)) writer.Write(text);
        File.Move(path + ".new", path, overwrite: true);
    }

    /// <summary>The file itself where the path is a link to it, as to a synchronised folder: what belongs beside a file lies there.</summary>
    public static string Behind(string path) => new FileInfo(path).LinkTarget == null ? path : File.ResolveLinkTarget(path, returnFinalTarget: true)!.FullName;

    /// <summary>The copy belongs to the player, whatever the rights of the original: a game may be installed for reading only.</summary>
    public static void Copy(string original, string path)
    {
        File.Copy(original, path, overwrite: true);
        KeepToOwner(path);
    }

    /// <summary>On a disk that other systems can read, too, everything may belong to the administrator and be open to all. It stays so.</summary>
    public static void KeepToOwner(string path)
    {
        try
        {
            if (OperatingSystem.IsWindows()) File.SetAttributes(path, FileAttributes.Normal); // there the folder decides
            else File.SetUnixFileMode(path, Directory.Exists(path) ? OwnerOnly | UnixFileMode.UserExecute : OwnerOnly);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Info($"Others may look into {path}: {error.Message}"); }
    }

    /// <summary>
    /// What comes from a disc or a backup may be for reading only, and a game that was started as administrator leaves files that
    /// are no longer the player's.
    /// </summary>
    public static void MakeWritable(string path)
    {
        if (!File.Exists(path) || CanWrite(path)) return;
        KeepToOwner(path);
        if (!OperatingSystem.IsWindows() && !CanWrite(path)) TakeOver(path);
    }

    static bool CanWrite(string path)
    {
        try { File.Open(path, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete).Dispose(); }
        catch (UnauthorizedAccessException) { return false; }
        return true;
    }

    /// <summary>A copy takes its place. What cannot be read is set aside: it must not keep the player from starting ever again.</summary>
    static void TakeOver(string path)
    {
        string aside = Path.Combine(Path.GetDirectoryName(path)!, "locked-" + Path.GetFileName(path));
        File.Move(path, aside, overwrite: true);
        try
        {
            Copy(aside, path);
            File.Delete(aside);
        }
        catch (UnauthorizedAccessException error) { Log.Error($"{path} belongs to somebody else and is kept as {aside}: {error.Message}"); }
    }

    public static bool IsOpenToOthers(string path) => !OperatingSystem.IsWindows() && (File.GetUnixFileMode(path) & OthersRead) != 0;

    public static void CreateFolder(string path)
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(path);
        else Directory.CreateDirectory(path, OwnerOnly | UnixFileMode.UserExecute);
    }

    /// <summary>As <see cref="MakeWritable"/>, for a folder that holds the player's files.</summary>
    public static void MakeFolderWritable(string path)
    {
        if (!OperatingSystem.IsWindows() && !File.GetUnixFileMode(path).HasFlag(UnixFileMode.UserWrite)) KeepToOwner(path);
    }

    public static void WhenFree(Action use, TimeSpan patience) => WhenFree(() => { use(); return true; }, patience);

    /// <summary>Tries again until it works or the time is over; then it fails as the last try did.</summary>
    public static T WhenFree<T>(Func<T> use, TimeSpan patience)
    {
        for (long end = Environment.TickCount64 + (long)patience.TotalMilliseconds; ;)
        {
            try { return use(); }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException && Environment.TickCount64 < end) { Thread.Sleep(betweenTries); }
        }
    }
}
