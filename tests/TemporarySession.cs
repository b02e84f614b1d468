using Newtonsoft.Json.Linq;

namespace Velduran.Tests;

/// <summary>A game session with an empty folder of its own, which goes with it.</summary>
public sealed class TemporarySession : IDisposable
{
    GameSession session;

    public TemporarySession()
    {
        Folder = Directory.CreateTempSubdirectory("velduran-").FullName;
        session = new GameSession(Folder, Calendar);
    }

    public string Folder { get; }

    public string Save => Path.Combine(Folder, DBService.DB_FILE_NAME);

    /// <summary>Each has a name of its own.</summary>
    public string GoodCopy => Assert.Single(Directory.GetFiles(Folder, DBService.DB_FILE_NAME + ".good*"));

    /// <summary>Outlives a restart, as the device's clock does.</summary>
    public GameCalendar Calendar { get; } = new();

    /// <summary>Ends the session and starts the next one on the same files, as closing and opening the game does.</summary>
    public void Restart(Action? meanwhile = null)
    {
        session.Dispose();
        meanwhile?.Invoke();
        session = new GameSession(Folder, Calendar);
    }

    /// <summary>Plays until the game asks for a new session, and starts that one.</summary>
    public void FollowIntoNext()
    {
        Answers.PlayUntil(() => session.Next != null);
        Func<Engine.Node> firstScene = session.Next!;
        Restart();
        session.Stage.Open(firstScene());
    }

    /// <summary>Lets the game go on, a physics step a frame.</summary>
    public void Play(float seconds)
    {
        for (int steps = (int)MathF.Round(seconds / Engine.Clock.StepLength); steps > 0; steps--) session.Stage.Advance(Engine.Clock.StepLength);
    }

    /// <summary>Everything that was reported. The session ends for it, because that writes the last of them.</summary>
    public JObject[] Reports()
    {
        Restart();
        return [.. File.ReadLines(Path.Combine(Folder, "events.log")).Select(JObject.Parse)];
    }

    /// <summary>Goes behind the game's back to its database.</summary>
    public void Change(string sql)
    {
        using var database = new Database(Path.Combine(Folder, DBService.DB_FILE_NAME));
        database.Run(sql);
    }

    /// <summary>What the file itself holds, whatever the game makes of it.</summary>
    public long Number(string sql)
    {
        using var database = new Database(Path.Combine(Folder, DBService.DB_FILE_NAME), forReading: true);
        return database.Number(sql);
    }

    /// <summary>Every save fails until <see cref="FreeDisk"/>.</summary>
    public void FillDisk() => Change("create trigger full_disk before update on DBGameData begin select raise(rollback, 'the disk is full'); end");

    public void FreeDisk() => Change("drop trigger full_disk");

    public void Dispose()
    {
        session.Dispose();
        Directory.Delete(Folder, recursive: true);
    }
}
