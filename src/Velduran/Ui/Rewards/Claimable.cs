namespace Velduran;

/// <summary>In the order in which a list shows them.</summary>
enum ClaimState { Ready, Underway, Claimed }

/// <summary>A goal and its reward as they stand now: what a <see cref="ClaimRow"/> shows.</summary>
/// <param name="Name">Of its row; stays the same from one look to the next.</param>
/// <param name="Claim">The rule that checks, marks, pays and saves.</param>
sealed record Claimable(string Name, string Text, double Progress, double Goal, IReadOnlyList<ItemRewardData> Rewards, Func<BaseRewardResponse> Claim)
{
    public bool IsClaimed { get; init; }

    /// <summary>Leads to where it can be done. Without a way the claim button waits in gray.</summary>
    public Action? GoTo { get; init; }

    /// <summary>Claimed only after a video, which is reported under this name.</summary>
    public string Video { get; init; } = "";

    public ClaimState State => IsClaimed ? ClaimState.Claimed : Progress >= Goal ? ClaimState.Ready : ClaimState.Underway;
}
