namespace Velduran.Tests;

/// <summary>A game session with an empty folder of its own, which goes with it.</summary>
public sealed class TemporarySession : IDisposable
{
    GameSession session;

    public TemporarySession()
    {
        Folder = Directory.CreateTempSubdirectory("velduran-").FullName;
        session = new GameSession(Folder);
    }

    public string Folder { get; }

    /// <summary>Ends the session and starts the next one on the same files, as closing and opening the game does.</summary>
    public void Restart(Action? meanwhile = null)
    {
        session.Dispose();
        meanwhile?.Invoke();
        session = new GameSession(Folder);
    }

    public void Dispose()
    {
        session.Dispose();
        Directory.Delete(Folder, recursive: true);
    }
}
