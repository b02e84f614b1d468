namespace Velduran;

enum AdKind { Rewarded, Interstitial }

/// <summary>Videos that players watch for a reward, and advertisements between two screens.</summary>
interface IAdvertisements
{
    /// <summary>Asking also fetches one when there is none.</summary>
    bool IsReady(AdKind kind);

    /// <summary>Answers on the game's thread when it has gone: true for a video watched to the end, and for any other that was seen.</summary>
    Task<bool> Show(AdKind kind, string placement);
}

/// <summary>A desktop has no videos, only a short break that can be left early.</summary>
sealed class BreakInstead : IAdvertisements
{
    public bool IsReady(AdKind kind) => true;

    public async Task<bool> Show(AdKind kind, string placement) => await PopupAdBreak.ShowAsync() || kind == AdKind.Interstitial;
}
