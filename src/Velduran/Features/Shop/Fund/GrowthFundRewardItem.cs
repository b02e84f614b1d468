using Velduran.Engine;

namespace Velduran;

/// <summary>One step of the fund: the level that it takes, and its reward on each track.</summary>
sealed class GrowthFundRewardItem : UiNode
{
    public const float Step = 144, BadgeMiddle = 38;

    readonly LevelBadge badge = new(70) { Anchor = At.Left, Position = new(BadgeMiddle - 35, -4) };
    readonly GrowthFundReward[] boxes = [.. GrowthFundUtils.Tracks.Select(static track => new GrowthFundReward(track))];
    DBGrowthFund step = new();
    bool isReached;

    public GrowthFundRewardItem()
    {
        (Stretch, Height) = (Stretch.Width, Step);
        foreach (GrowthFundReward box in boxes) box.OnClaim = () => ClaimRewardAction?.Invoke(step, box.Track);
        Compose([.. boxes, badge]);
    }

    public Action<DBGrowthFund, GrowthFundType>? ClaimRewardAction { get; set; }

    /// <summary>Where a track's cards and its head stand. The last has room for two rewards.</summary>
    public static (float left, float width) ColumnOf(GrowthFundType track) => (78 + 146 * (int)track, track == GrowthFundType.Fund2 ? 240 : 140);

    /// <param name="delay">Until what has opened since the last look is celebrated; none shows it plainly.</param>
    public void SetGF(DBGrowthFund shown, float? delay)
    {
        bool wasReached = isReached;
        (step, Name, isReached) = (shown, $"step_{shown.fundId}", GrowthFundUtils.OnEnableReward(shown));
        foreach (GrowthFundReward box in boxes) box.SetGfReward(step, delay);
        badge.Show(step.level, isReached);
        if (isReached && !wasReached && delay != null) badge.Swell(1.35f);
    }

    sealed class GrowthFundReward : TrackCard
    {
        public GrowthFundReward(GrowthFundType track) : base("reward" + track, new(ColumnOf(track).width, Step - 6), isPremium: track != GrowthFundType.Free) =>
            (Track, Anchor, Position, IsSmall, NotBought) = (track, At.Left, new(ColumnOf(track).left, 0), true, "GrowthFund/not_planted");

        public GrowthFundType Track { get; }

        public void SetGfReward(DBGrowthFund step, float? delay) => Show(
            GrowthFundUtils.RewardsOf(step, Track), GrowthFundUtils.OnEnableReward(step), GrowthFundUtils.CanClaim(step, Track), GrowthFundUtils.IsClaim(step, Track), delay);
    }
}
