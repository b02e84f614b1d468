namespace Velduran;

/// <summary>A store's own way to ask for a review without leaving the game.</summary>
interface IAppReview
{
    /// <summary>Ends when the player is back; false when it could not be shown.</summary>
    Task<bool> Launch();
}

/// <summary>A desktop has none.</summary>
sealed class NoAppReview : IAppReview
{
    public Task<bool> Launch() => Task.FromResult(false);
}
