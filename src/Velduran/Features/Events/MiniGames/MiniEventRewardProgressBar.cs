/*
 * Shows the points of one game beside the chests they open. Both are read from the player's record
 * on each update, so the caller changes the record first and then calls UpdateUI. Switching the
 * bar on draws it at once, without counting up.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The points of a small game, and the prizes that they reach.</summary>
sealed class MiniEventRewardProgressBar : Panel
{
    const float CountSeconds = 0.4f;

    readonly MiniEventType type;
    readonly CountingLabel points = new(Theme.Title.Sized(38).In(Theme.Gold)) { Position = new(12, 46), Size = new(116, 52), Align = At.Middle };
    readonly ChestBar<GoalPin> chests;

    /// <param name="caption">What the points are called.</param>
    public MiniEventRewardProgressBar(MiniEventType type, string caption) : base("ui/panel_tooltip")
    {
        (this.type, Size) = (type, new(616, 116));
        chests = new(458, ReadChests) { Position = new(134, 6) };
        Compose(new Label(caption, Theme.Warm.Sized(16)) { Position = new(12, 10), Size = new(116, 44), Lines = 2, Align = At.Middle }, points, chests);
    }

    /// <param name="grows">Points were just earned: they count up, and the bar glides on.</param>
    public void UpdateUI(bool grows = false)
    {
        int now = DBHelper.GetPlayerMiniEventRewardPoint(type);
        if (grows) points.CountTo(now, CountSeconds);
        else points.SetValue(now);
        chests.UpdateUI(grows);
    }

    protected override void Enabled() => UpdateUI();

    /// <summary>
    /// The key is made from the place in the list, but claiming and the check for it go by
    /// row.index, which is the chest's number in the record. A chest with show_reward_item 1 gets
    /// no cover; others look closed.
    /// </summary>
    IEnumerable<Claimable> ReadChests() => MiniEventUtils.ChestsOf(type).Select((row, place) =>
        new Claimable($"{type}_RewardChest_{place}", "", DBHelper.GetPlayerMiniEventRewardPoint(type), row.goal, row.rewards.Shown(), () => OfflineLogic.ClaimMiniEventChest(type, row.index))
        {
            IsClaimed = DBHelper.IsMiniEventRewardChestClaim(type, row.index), Cover = row.show_reward_item == 1 ? "" : "ui/chest_closed",
        });
}
