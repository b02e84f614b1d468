using Velduran.Engine;

namespace Velduran;

// What was played here before another save took its place. Each file is as large as the player's own.
sealed partial class PlayerDatabaseFile
{
    /// <summary>Older ones stay only while they hold the most that their player ever had.</summary>
    const int NewestFormerSaves = 3;

    static readonly string[] logs = ["-wal", "-shm", "-journal"];

    string[] FormerSaves => [.. FilesNamed($"{path}.{Former}-").OrderDescending()];

    /// <summary>As when the player has everything deleted that is his. Other players' saves stay.</summary>
    public void ForgetFormerSavesOf(string playerUid)
    {
        foreach (string save in FormerSaves.Where(save => ReadBeside(save)?.playerUid == playerUid)) Delete(save);
    }

    /// <summary>What cannot be read stays: nobody knows what it is worth.</summary>
    void ClearOutFormerSaves()
    {
        string[] saves = FormerSaves, newest = [.. saves.Take(NewestFormerSaves)];
        if (saves.Length == newest.Length) return;
        foreach (var his in saves.Select(save => (save, record: ReadBeside(save)!)).Where(static former => former.record != null).GroupBy(static former => former.record.playerUid))
        {
            string[] furthest = [his.MaxBy(static former => AllGold(former.record)).save, his.MaxBy(static former => AllRubies(former.record)).save];
            foreach ((string save, _) in his)
                if (!furthest.Contains(save) && save != FormerSave && !newest.Contains(save)) Delete(save);
        }
    }

    /// <summary>A good copy that lists no start is an older version's. It may hold more than it tells, and stays.</summary>
    void Retire(string copy)
    {
        if (ListsNoStart(copy)) Move(copy, UnusedName(Former));
        else Delete(copy);
    }

    static bool ListsNoStart(string copy)
    {
        try
        {
            using var save = new Database(copy, forReading: true);
            return HoldsPlayer(save) && ListedStarts(save).Count == 0;
        }
        catch (DatabaseException) { return false; } // it is damaged, or gone
    }

    /// <summary>Many of them may be bought.</summary>
    static double AllRubies(DBGameData record) => record.ruby + (record.data?.ruby_spent ?? 0);

    /// <summary>What the server in the program knows of the player is kept with each save, under the same ending.</summary>
    string ServerOf(string save) => ServerFile.In(Path.GetDirectoryName(path)!) + save[path.Length..];

    /// <param name="isReplaced">The save was, and so is the server's file, perhaps. Then what the last good copy had is the player's.</param>
    void KeepServerFile(string copy, bool isReplaced)
    {
        string kept = ServerOf(copy), unfinished = ServerOf(path + Unfinished), current = PlayerFile.Behind(ServerOf(path));
        try
        {
            if (isReplaced && GoodCopy is { } last) MoveWithLogs(ServerOf(last), kept);
            else if (File.Exists(current))
            {
                using Database server = File.Exists(current + "-wal") ? Database.Visit(current) : new Database(current); // at the end of a session it is closed
                server.Run("vacuum into ?", unfinished);
                PlayerFile.KeepToOwner(unfinished);
                File.Move(unfinished, kept, overwrite: true);
            }
        }
        catch (Exception error) when (error is DatabaseException or IOException) { Log.Warning($"What the server in the program knows is not in the good copy: {error.Message}"); }
    }

    void Move(string save, string name)
    {
        MoveWithLogs(save, PlayerFile.Behind(name));
        MoveWithLogs(ServerOf(save), ServerOf(name));
    }

    static void MoveWithLogs(string file, string name)
    {
        foreach (string part in (string[])["", .. logs])
            if (File.Exists(file + part)) File.Move(file + part, name + part, overwrite: true); // the one of the server may be left without its save
    }

    void Delete(string save)
    {
        foreach (string file in (string[])[save, ServerOf(save)])
            foreach (string part in (string[])["", .. logs])
                if (File.Exists(file + part)) File.Delete(file + part);
    }
}
