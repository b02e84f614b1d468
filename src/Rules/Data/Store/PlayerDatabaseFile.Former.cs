namespace Velduran;

// What was played here before another save took its place. Each file is as large as the player's own.
sealed partial class PlayerDatabaseFile
{
    /// <summary>Older ones stay only while they hold the most that their player ever had.</summary>
    const int NewestFormerSaves = 3;

    static readonly string[] logs = ["-wal", "-shm", "-journal"];

    string[] FormerSaves => [.. Directory.GetFiles(Path.GetDirectoryName(path)!, $"{Path.GetFileName(path)}.{Former}-*")
        .Where(static file => !logs.Any(file.EndsWith)).OrderDescending()];

    /// <summary>As when the player has everything deleted that is his. Other players' saves stay.</summary>
    public void ForgetFormerSavesOf(string playerUid)
    {
        foreach (string save in FormerSaves.Where(save => ReadBeside(save)?.playerUid == playerUid)) DeleteWithLogs(save);
    }

    /// <summary>What cannot be read stays: nobody knows what it is worth.</summary>
    void ClearOutFormerSaves()
    {
        string[] saves = FormerSaves, newest = [.. saves.Take(NewestFormerSaves)];
        if (saves.Length == newest.Length) return;
        foreach (var his in saves.Select(save => (save, record: ReadBeside(save)!)).Where(static former => former.record != null).GroupBy(static former => former.record.playerUid))
        {
            string furthest = his.MaxBy(static former => AllGold(former.record)).save;
            foreach ((string save, _) in his)
                if (save != furthest && save != FormerSave && !newest.Contains(save)) DeleteWithLogs(save);
        }
    }

    static void DeleteWithLogs(string save)
    {
        foreach (string part in (string[])["", .. logs]) File.Delete(save + part);
    }
}
