namespace Velduran;

/// <summary>In the order in which a list shows them.</summary>
enum ClaimState { Ready, Underway, Claimed }

/// <summary>A goal and its reward as they stand now: what a <see cref="ClaimRow"/>, a chest of a bar or the gift of a day shows.</summary>
/// <param name="Name">Of its row; stays the same from one look to the next.</param>
/// <param name="Claim">The rule that checks, marks, pays and saves.</param>
sealed record Claimable(string Name, string Text, double Progress, double Goal, IReadOnlyList<ItemRewardData> Rewards, Func<BaseRewardResponse> Claim)
{
    public bool IsClaimed { get; init; }

    /// <summary>Leads to where it can be done. Without a way the claim button waits in gray.</summary>
    public Action? GoTo { get; init; }

    /// <summary>Claimed only after a video, which is reported under this name.</summary>
    public string Video { get; init; } = "";

    /// <summary>It counts, but stays locked until a pass is bought; this leads to the offer.</summary>
    public Action? GoPremium { get; init; }

    /// <summary>It counts, but waits until the task before it is claimed.</summary>
    public bool IsLocked { get; init; }

    /// <summary>Its time went by; only the gift of a day shows that.</summary>
    public bool IsMissed { get; init; }

    /// <summary>Stands for all its rewards where there is room for one; the first of them when empty.</summary>
    public string Cover { get; init; } = "";

    /// <summary>A row of the tables that has fewer pays nothing, so it does not call the player.</summary>
    public int LeastRewards { get; init; } = 1;

    bool IsReady => Progress >= Goal && Rewards.Count >= LeastRewards && !IsMissed && !IsLocked && GoPremium == null;

    public string Picture => Cover != "" || Rewards.Count == 0 ? Cover : RewardLook.Of(Rewards[0]).Picture;

    public string Amount => Cover != "" || Rewards.Count == 0 ? "" : RewardLook.CountOf(Rewards[0]);

    public ClaimState State => IsClaimed ? ClaimState.Claimed : IsReady ? ClaimState.Ready : ClaimState.Underway;
}
