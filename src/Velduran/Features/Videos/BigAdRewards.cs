/*
 * Shows the next big prize with its rewards, a bar of the videos watched today, and a chest to
 * tap. Show finds the prize whose id equals the player's big level and keeps it in next, which the
 * chest's click handler reads later. If no prize has that id, next is null and a text takes the
 * place of the rewards.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The chest of popcorn that all videos fill, and the next big prize in it.</summary>
sealed class BigAdRewards : Showcase
{
    const float TextsFrom = 186;

    readonly LogoAnim chest = new("rewards/figures/popcorn_chest", pointsPerUnit: 86) { Stretch = Stretch.Both, Origin = new(0.5f, 0.95f) };
    readonly TouchArea btnChest = new("btnBigChest") { Size = new(146, 160), Position = new(18, 16) };
    readonly GachaBoxItem rewards = new(columns: 3, cellSize: 74) { Position = new(TextsFrom, 50) };
    readonly Label full = new("AdRewards/big_all_won", Theme.Warm) { Position = new(TextsFrom, 54), Size = new(320, 70), Lines = 2 };
    readonly FillBar bar = new(Style.Yellow) { Position = new(TextsFrom, 142), Size = new(326, 32) };
    DBAdRewardsBig? next;

    public BigAdRewards(Action<DBAdRewardsBig> onClaim)
    {
        (Stretch, Height, RaysAt) = (Stretch.Width, 192, new(0.18f, 0.55f));
        btnChest.Add(chest);
        btnChest.OnClick = () =>
        {
            // Readiness is asked again at the tap, not remembered from Show. A prize that is not
            // ready answers with its goal in a tooltip, and no prize at all with the text of the
            // full label.
            if (next != null && AdRewardsManager.IsReady(next)) onClaim(next);
            else PopupTooltip.ShowInfo(next == null ? full.Text : PopupBigAdRewardsGuide.WriteGoal(next), btnChest);
        };
        Content =
        [
            btnChest, new Label("AdRewards/big_title", Theme.Button.Sized(22)) { Position = new(TextsFrom, 12), Size = new(270, 32) }, rewards, full, bar,
            new InfoButton("btnBigRewardGuide") { Anchor = At.UpperRight, Position = new(-14, 14), OnClick = static () => PopupBigAdRewardsGuide.getInstance().Show() },
        ];
    }

    public void Show(List<DBAdRewardsBig> prizes)
    {
        next = prizes.Find(static prize => prize.reward_id == AdRewardsManager.BigLevel);
        int watched = AdRewardsManager.Progress.ad_watched_today;
        bool isReady = next != null && AdRewardsManager.IsReady(next);
        full.Active = next == null;
        rewards.ShowRewards(next?.rewards.Shown() ?? []);
        bar.Fill = isReady ? Style.Green : Style.Yellow;
        // Without a next prize there is no goal to count towards, so the bar is given a text of
        // its own: the number watched, a slash and the word for the maximum.
        bar.SetValue(watched, next?.goal ?? 0, next == null ? $"{Readable.Number(watched)}/{LanguageUtils.GetLocalizeShort("max", LanguageCategory.Common)}" : null);
        chest.SetRepeatAnim(isReady ? "noti" : "idle");
        btnChest.ShowNotice(isReady);
    }
}
