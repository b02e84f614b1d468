namespace Velduran;

/// <summary>What the saves of a session have reached, for whoever tells the player how it ended.</summary>
public sealed class SavedProgress
{
    DateTimeOffset? last;
    bool isAll;

    /// <summary>What the player did after the last save that succeeded is not on the disk.</summary>
    public bool HasFailed { get; private set; }

    internal void Succeeded() => (HasFailed, last) = (false, TimeProvider.System.GetLocalNow());
    internal void Failed() => HasFailed = true;

    /// <summary>Nothing more will happen.</summary>
    internal void Ended() => isAll = !HasFailed;

    /// <summary>Empty when there was nothing to save.</summary>
    public override string ToString() => (HasFailed, last) switch
    {
        (true, null) => "Your progress could not be saved.",
        (true, _) => $"What you did after {last:HH:mm} could not be saved.",
        (false, null) => "",
        _ => isAll ? "Your progress is saved." : $"Your progress is saved up to {last:HH:mm}.",
    };
}
