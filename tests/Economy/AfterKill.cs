namespace Velduran.Tests;

/// <summary>What would be there if the game were killed at this moment and started again.</summary>
static class AfterKill
{
    public static T See<T>(TemporarySession running, Func<T> look)
    {
        string copy = Directory.CreateTempSubdirectory("velduran-killed-").FullName;
        foreach (string file in Directory.GetFiles(running.Folder))
            if (!file.Contains(".new")) File.Copy(file, Path.Combine(copy, Path.GetFileName(file))); // the game writes those meanwhile, and whoever reads one is in its way
        try
        {
            return Task.Run(() => // the session of this thread stays as it is
            {
                using var restarted = new GameSession(copy, running.Calendar);
                return look();
            }).Result;
        }
        finally { Directory.Delete(copy, recursive: true); }
    }
}
