/*
 * Draws one level of the battle pass, with a card for each track and the level's number between
 * them. SetBP fills the row and may be called again; the row remembers whether the level was
 * reached, to notice when it opens. Claiming and buying are not done here but handed to the owner
 * through ClaimRewardAction and ClickPassItem, with the level the row holds at that moment.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>One level of the pass: its free and its premium reward, and between them its number. The next level can be bought.</summary>
sealed class BPRewardItem : UiNode
{
    public const float Step = 175;

    readonly BPReward boxRewardNormal = new(BPRewardType.Normal) { Anchor = At.Left }, boxRewardPremium = new(BPRewardType.Premium) { Anchor = At.Right };
    readonly LevelBadge badge = new(70) { Anchor = At.Middle };
    /// <summary>
    /// Built when the row first shows the next level, so it stays null in rows that have not needed
    /// it.
    /// </summary>
    Button? btnSkip;
    DBBattlePassReward bpReward = new();
    bool isReached;

    public BPRewardItem()
    {
        (Stretch, Height, Padding) = (Stretch.Width, Step, new(8, 0));
        foreach (BPReward box in (BPReward[])[boxRewardNormal, boxRewardPremium]) box.OnClaim = () => ClaimRewardAction?.Invoke(bpReward, box.Type);
        Compose(boxRewardNormal, boxRewardPremium, badge);
    }

    public Action<DBBattlePassReward, BPRewardType>? ClaimRewardAction { get; set; }

    public Action<DBBattlePassReward>? ClickPassItem { get; set; }

    /// <param name="delay">Until what has opened since the last look is celebrated; none shows it plainly.</param>
    public void SetBP(DBBattlePassReward reward, float? delay)
    {
        // Read before the next line overwrites the field, as the comparison below needs both the
        // old and the new state.
        bool wasReached = isReached;
        (bpReward, Name, isReached) = (reward, $"level_{reward.rewardId}", BattlePassUtils.OnEnableReward(reward));
        boxRewardNormal.SetBpReward(reward, delay);
        boxRewardPremium.SetBpReward(reward, delay);
        badge.Show(reward.rewardId, isReached);
        // Swells the badge only on the step from not reached to reached, and only with a delay
        // given. With a delay of 0.5 it starts half a second later; a second call for the same
        // level leaves it still.
        if (isReached && !wasReached && delay is { } seconds) this.Begin().Wait(seconds).Call(() => badge.Swell(1.35f)).InRealTime();
        ShowSkip(!isReached && reward == BattlePassUtils.GetNextReward());
    }

    void ShowSkip(bool isNext)
    {
        // Moves the number up from -4 to -38 to make room for the button at 32.
        badge.Position = new(0, isNext ? -38 : -4);
        btnSkip?.Active = isNext;
        if (!isNext) return;
        if (btnSkip == null)
            Compose(btnSkip = new("btnSkip", Style.Blue, "", "icons/currency/ruby")
            {
                Size = new(112, 60), Anchor = At.Middle, Position = new(0, 32), Letters = Theme.ButtonSmall, OnClick = () => ClickPassItem?.Invoke(bpReward),
            });
        // Written each time and not just when the button is built, because the row may hold
        // another level by now.
        btnSkip.Text = Readable.Number(BattlePassUtils.GetSkipPrice(bpReward.token));
    }
}

/// <summary>The card of a level on one track.</summary>
sealed class BPReward : TrackCard
{
    public const float CardWidth = 256;

    public BPReward(BPRewardType type) : base("reward" + type, new(CardWidth, 167), isPremium: type == BPRewardType.Premium) =>
        (Type, NotBought) = (type, "Home/noti_purchase_BP");

    public BPRewardType Type { get; }

    /// <summary>
    /// Asks for the box and its three states, reached, claimable and claimed, for its own track, so
    /// both cards of a row can differ at the same level.
    /// </summary>
    public void SetBpReward(DBBattlePassReward level, float? delay) => Show(
        BattlePassUtils.BoxOf(level, Type), BattlePassUtils.OnEnableReward(level), BattlePassUtils.CanClaim(level, Type), BattlePassUtils.IsClaimReward(level, Type), delay);
}
