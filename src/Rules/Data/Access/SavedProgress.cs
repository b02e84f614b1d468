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
        (true, null) => SystemLanguage.Say("Your progress could not be saved.", "Não foi possível salvar seu progresso."),
        (true, _) => SystemLanguage.Say($"What you did after {last:HH:mm} could not be saved.", $"O que você fez depois das {last:HH:mm} não pôde ser salvo."),
        (false, null) => "",
        _ => isAll ? SystemLanguage.Say("Your progress is saved.", "Seu progresso está salvo.")
            : SystemLanguage.Say($"Your progress is saved up to {last:HH:mm}.", $"Seu progresso está salvo até as {last:HH:mm}."),
    };
}
