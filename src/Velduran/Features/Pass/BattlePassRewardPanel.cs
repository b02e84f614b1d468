/*
 * Draws the levels of the pass on a track and handles claims and paid skips. UpdateItemList binds
 * the rows to BattlePassUtils.Levels and gives them their click handlers, and ScrollToWhatWaits
 * picks the row to jump to. After a claim or a skip onChanged tells the owner, whose redraw comes
 * back through UpdateItemList.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The levels of the pass one below the other, along a line that is gold as far as the player has come.</summary>
sealed class BattlePassRewardPanel : Column
{
    readonly Track<BPRewardItem, DBBattlePassReward> track = new(BPRewardItem.Step);
    readonly Action onChanged;

    public BattlePassRewardPanel(Action onChanged)
    {
        (this.onChanged, Stretch) = (onChanged, Stretch.Both);
        Compose(
            new UiNode
            {
                Stretch = Stretch.Width, Height = 50,
                Content =
                [
                    Heading(At.Left, new Label("BattlePass/free", Theme.RowTitle.Sized(22))),
                    Heading(At.Right, new Image("icons/features/battle_pass") { Size = new(40) },
                        new Label("BattlePass/premium", Theme.RowTitle.Sized(22).In(MyUtils.ParseColor("6a35c8")))),
                ],
            },
            track);
    }

    public void UpdateItemList(bool atOnce)
    {
        // A panel that is not awake takes its new state at once, even when the caller asks for
        // motion.
        atOnce |= !IsAwake;
        IReadOnlyList<DBBattlePassReward> levels = BattlePassUtils.Levels;
        track.Show(levels, reached: levels.Count(BattlePassUtils.OnEnableReward), atOnce, (row, level, delay) =>
        {
            (row.ClaimRewardAction, row.ClickPassItem) = ((reward, type) => ClickClaim(reward, type).Forget(), next => ClickByPass(next).Forget());
            row.SetBP(level, delay);
        });
    }

    /// <summary>To the first reward that can be claimed, else to where the player stands; the level before it is still seen.</summary>
    public void ScrollToWhatWaits()
    {
        List<DBBattlePassReward> reached = [.. BattlePassUtils.Levels.TakeWhile(BattlePassUtils.OnEnableReward)];
        // FindIndex gives -1 when nothing waits, and then the last reached level is taken. With 6
        // levels reached, a claim waiting at index 2 gives row 2 and none waiting gives row 5;
        // with no level reached the row is -1.
        int row = reached.FindIndex(BattlePassUtils.CanClaimAny) is >= 0 and var waiting ? waiting : reached.Count - 1;
        track.JumpTo(row);
    }

    async Task ClickClaim(DBBattlePassReward reward, BPRewardType type)
    {
        BaseRewardResponse? paid = Claiming.Tell(OfflineLogic.ClaimBPReward(reward, type));
        // The page is redrawn before the reveal is awaited, so the rows behind it already show the
        // new state. This happens even when Tell gives null.
        onChanged();
        await RewardShower.ShowReward(paid?.data);
    }

    async Task ClickByPass(DBBattlePassReward next)
    {
        // Price and index are read before the question is put, so the price the player agrees to
        // is the one passed to ByPassBP, even if tokens come in meanwhile. The index is that of
        // the last reached level, or -1 when there is none.
        int price = BattlePassUtils.GetSkipPrice(next.token), index = BattlePassUtils.Levels.Count(BattlePassUtils.OnEnableReward) - 1;
        if (!await PopupConfirmRuby.ShowAsync(PassHeader.Token, new(next.token - BattlePassUtils.Tokens, price, text_code: "buy_bp_point"))) return;
        await RewardShower.ShowReward(Claiming.Tell(OfflineLogic.ByPassBP(index, next.token, price))?.data);
        onChanged();
    }

    static Row Heading(Vector2 side, params UiNode[] parts) =>
        new(Theme.Gap) { Width = BPReward.CardWidth, Anchor = side, Margin = new(8, 0), Align = At.Middle, Content = parts };
}
