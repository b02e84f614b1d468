using Velduran.Engine;

namespace Velduran;

static partial class MyUtils
{
    const string FilesFolder = "Data";

    /// <summary>Keeps a text among the player's files. The old one stays complete until the new one is.</summary>
    public static void SaveStringToFile(string data, string fileName)
    {
        string path = PathOf(FilesFolder, fileName);
        Log.Info($"Save string from file: {path}");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path + ".new", data);
        File.Move(path + ".new", path, overwrite: true);
    }

    /// <summary>Null when there is no such file.</summary>
    public static string? ReadStringFromFile(string fileName)
    {
        string path = PathOf(FilesFolder, fileName);
        Log.Info($"Read string from file: {path}");
        return File.Exists(path) ? File.ReadAllText(path) : null;
    }

    static string PathOf(string folder, string fileName) => Path.Combine(GameSession.Current.DataFolder, folder, fileName);
}
