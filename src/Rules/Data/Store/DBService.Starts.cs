namespace Velduran;

// What this save continues, for whoever compares it with the game server's.
sealed partial class DBService
{
    bool isOver;

    /// <summary>Until then the save is what it was when the game was closed.</summary>
    public bool IsPlayed { get; private set; }

    public void BeginToPlay() => IsPlayed = true;

    /// <summary>Nothing happens any more, so further saves hold no more than the last.</summary>
    public void EndPlaying() => isOver = true;

    /// <summary>The last one comes last.</summary>
    public List<GameStart> ListStarts()
    {
        lock (Gate)
        {
            List<GameStart> starts = GetList<GameStart>();
            if (!IsPlayed) starts.RemoveAll(each => each.id == start.id);
            return starts;
        }
    }

    /// <summary>Whatever was saved in these is here from now on, or was given up for what is here.</summary>
    public void GoOnFrom(IEnumerable<GameStart> starts)
    {
        start = GameStart.New();
        GameStart[] all = [.. from each in starts group each by each.id into same select same.MaxBy(static each => each.saves), start];
        WriteWithNextSave(database => database.ReplaceItems(all));
    }
}
