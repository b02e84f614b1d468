using Velduran.Engine;

namespace Velduran;

static partial class MyUtils
{
    const string FilesFolder = "Data";

    /// <summary>Keeps a text among the player's files. The old one stays complete until the new one is.</summary>
    public static void SaveStringToFile(string data, string fileName) => Save(data, GetFilePath(fileName));

    /// <summary>The same in another folder; false when it could not be written.</summary>
    public static bool SaveStringToFile(string data, string directoryPath, string fileName)
    {
        try { Save(data, PathOf(directoryPath, fileName)); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Save string fail: {error.Message}");
            return false;
        }
        return true;
    }

    public static string GetFilePath(string fileName) => PathOf(FilesFolder, fileName);

    public static bool IsFileExist(string fileName) => File.Exists(GetFilePath(fileName));

    /// <summary>Null when there is no such file.</summary>
    public static string? ReadStringFromFile(string fileName) => ReadStringFromFile(FilesFolder, fileName);

    public static string? ReadStringFromFile(string directoryPath, string fileName)
    {
        string path = PathOf(directoryPath, fileName);
        Log.Info($"Read string from file: {path}");
        return File.Exists(path) ? File.ReadAllText(path) : null;
    }

    static void Save(string data, string path)
    {
        Log.Info($"Save string from file: {path}");
        PlayerFile.Write(path, data);
    }

    static string PathOf(string folder, string fileName) => Path.Combine(GameSession.Current.DataFolder, folder, fileName);
}
