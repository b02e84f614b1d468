namespace Velduran;

/// <summary>Short messages of the system, over whatever else the player is looking at.</summary>
interface INotifications : IDisposable
{
    /// <summary>Some systems tell only a moment after the start.</summary>
    bool IsAvailable { get; }

    /// <summary>Takes the place of the one that is still shown under this id.</summary>
    void Show(int id, string title, string text);

    /// <summary>Takes back what is still shown, because the player has come.</summary>
    void Withdraw();
}

/// <summary>Without a window there is nothing to come back to.</summary>
sealed class NoNotifications : INotifications
{
    public bool IsAvailable => false;

    public void Show(int id, string title, string text) { }

    public void Withdraw() { }

    public void Dispose() { }
}
