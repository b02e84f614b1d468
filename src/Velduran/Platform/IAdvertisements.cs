namespace Velduran;

/// <summary>How an advertisement has ended.</summary>
enum AdEnd
{
    /// <summary>A video was watched to its end; any other was on the screen.</summary>
    Seen,
    NotSeen,
    /// <summary>A video has closed before its network said whether it counts: <see cref="IAdListener.Rewarded"/> may follow.</summary>
    Undecided,
}

/// <summary>Videos that players watch for a reward, and advertisements between two screens.</summary>
interface IAdvertisements
{
    /// <summary>Once, before anything else is asked.</summary>
    void Start(IAdListener listener);

    /// <summary>Asking also fetches one when there is none.</summary>
    bool IsReady(AdKind kind);

    /// <summary>Answers when it has gone.</summary>
    Task<AdEnd> Show(AdKind kind, string placement);
}

/// <summary>What a network tells in passing, on any thread.</summary>
interface IAdListener
{
    void LoadFailed(AdKind kind);

    void Displayed(AdKind kind, string placement);

    /// <summary>The video that was shown last has earned its reward.</summary>
    void Rewarded();

    void RevenuePaid(AdRevenue paid);
}

/// <summary>A desktop has no videos, only a short break that can be left early and earns nobody anything.</summary>
sealed class BreakInstead : IAdvertisements
{
    IAdListener? listener;

    public void Start(IAdListener listener) => this.listener = listener;

    public bool IsReady(AdKind kind) => true;

    public async Task<AdEnd> Show(AdKind kind, string placement)
    {
        listener?.Displayed(kind, placement);
        return await PopupAdBreak.ShowAsync(kind) || kind == AdKind.Interstitial ? AdEnd.Seen : AdEnd.NotSeen;
    }
}
