namespace Velduran;

/// <summary>Videos that players watch for a reward.</summary>
interface IAdvertisements
{
    /// <summary>Shows one and answers when it has gone: true for who has watched it to the end.</summary>
    Task<bool> ShowVideo(string placement);
}

/// <summary>A desktop has no videos, only a short break that can be left early.</summary>
sealed class BreakInstead : IAdvertisements
{
    public Task<bool> ShowVideo(string placement) => PopupAdBreak.ShowAsync();
}
