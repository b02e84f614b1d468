/*
 * Draws the event bar: a tool icon at the left, points against the goal in the middle and the next
 * prize at the right. The owner calls UpdateUI with the chosen tool, and each call reads
 * GraveyardEventUseTools afresh; only the prize row and the points last drawn are remembered here.
 * A tap on the prize runs ClaimReward, which on success lets the popup above redraw itself before
 * the reward is shown.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>How far the use of tools has come towards the next prize, and what the chosen tool adds.</summary>
sealed class GraveyardProgressBar : UiNode
{
    readonly FillBar filler = new(Style.Green) { Size = new(472, 38), Anchor = At.Left, Position = new(46, 0), Letters = Theme.Amount.Sized(21) };
    readonly Image itemRewardLeft = new("icons/currency/graveyard_shovel") { Size = new(46), Anchor = At.Middle, Position = new(0, -2) };
    readonly ItemReward itemRewardRight = new(76) { Name = "btnToolsReward", Anchor = At.Right };
    readonly UiNode glow = new() { Size = new(190), Anchor = At.Right, Position = new(57, 0), Content = [new Rays(190)] };
    DBGraveyardReward? currentReward;
    /// <summary>
    /// Starts at -1 so that a first count of 0 still differs from it and sets the bar.
    /// </summary>
    int points = -1;

    public GraveyardProgressBar()
    {
        Size = new(570, 76);
        itemRewardRight.OnClickAction = _ => ClaimReward().Forget();
        Compose(glow, filler, new UiNode { Size = new(68, 71), Anchor = At.Left, Content = [new Image("ui/btn_round") { Stretch = Stretch.Both }, itemRewardLeft] }, itemRewardRight);
    }

    /// <summary>Without a prize to win it is not seen.</summary>
    public void UpdateUI(CastleGraveyardItemType tool)
    {
        DBGraveyardReward? row = GraveyardEventUseTools.NextReward;
        Active = row != null;
        if (row == null) return;
        if (row != currentReward) ShowReward(row);
        glow.Active = GraveyardEventUseTools.CanClaim();
        itemRewardRight.ShowNotice(glow.Active);
        itemRewardLeft.Show(GraveyardFind.IconOf(tool));
        UpdateProgress(GraveyardEventUseTools.Points, GraveyardEventUseTools.PointsFor(tool), GraveyardEventUseTools.goal);
    }

    void ShowReward(DBGraveyardReward row)
    {
        currentReward = row;
        if (row.rewards.Shown() is [var first, ..]) itemRewardRight.SetData(first);
    }

    void UpdateProgress(int now, int step, int goal)
    {
        // Written before the early return, because the step changes with the tool while the points
        // stay the same.
        filler.Write($"{now:N0} <color=#FFCE1F>(+{step})</color> / {goal}");
        if (now == points) return;
        points = now;
        filler.StopMotions();
        // The cast keeps the fraction: 30 of 40 gives 0.75, where whole numbers would give 0.
        // Points beyond the goal stop at a full bar.
        filler.GlideTo(Math.Min(1, (float)now / goal));
    }

    async Task ClaimReward()
    {
        BaseRewardResponse answer = GraveyardEventUseTools.GetReward();
        ItemRewardData prize = itemRewardRight.data;
        if (answer.success > 0)
        {
            Above<PopupCastleGraveyard>()?.UpdateUI();
            await RewardShower.ShowReward(answer.data);
        }
        else if (answer.error_code == ErrorCode.GRAVEYARD_EVENT_NOT_ENOUGH_POINTS) PopupTooltip.ShowInfo(prize.GetInfo(), itemRewardRight, prize.GetRewardName());
        else ErrorMgr.ShowErrorCode(answer.error_code);
    }
}
