/*
 * Lists the big prizes that hold any rewards, one row for each, and marks how far the player has
 * come. Show fills the rows anew at every opening, so the marks follow the big level of that
 * moment. WriteGoal words the goal for these rows and also for the tooltip of BigAdRewards.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>All big prizes of the ladder, and how many videos each takes.</summary>
sealed class PopupBigAdRewardsGuide : SingletonPopup<PopupBigAdRewardsGuide>
{
    readonly Column rows = new(gap: 6) { Stretch = Stretch.Width };

    /// <summary>
    /// The translated text marks the number's place with {x}, which string.Format would not accept,
    /// hence the plain replacement.
    /// </summary>
    public static string WriteGoal(DBAdRewardsBig prize) =>
        LanguageUtils.GetLocalizeShort("ad_rewards_big_goal", LanguageCategory.AdRewards).Replace("{x}", Readable.Number(prize.goal));

    public override void Show()
    {
        base.Show();
        rows.Fill(AdRewardsManager.GetDBAdRewardsBig().Where(static prize => prize.rewards.Count > 0), static (BigRewardGuideItem row, DBAdRewardsBig prize) => row.Show(prize));
    }

    protected override UiNode Build() => new PopupFrame("AdRewards/big_title", width: 570)
    {
        FrameHeight = 970, Content = [new Scroll { Stretch = Stretch.Both, Content = [rows] }],
    };

    sealed class BigRewardGuideItem : UiNode
    {
        readonly Image face = new("ui/panel_row") { Stretch = Stretch.Both };
        readonly Label goal = new("", Theme.RowTitle.Sized(20)) { Stretch = Stretch.Width, Lines = 2 };
        readonly Row rewards = new(gap: 8) { Margin = new(0, 0, 0, 4) };
        readonly Image check = new("ui/claimable") { Size = new(44) };

        public BigRewardGuideItem()
        {
            (Stretch, Height) = (Stretch.Width, ClaimRow.RowHeight);
            Compose(face, new Row(Theme.IconGap) { Stretch = Stretch.Both, Padding = new(20, 4, 14, 6), Content = [check, goal, rewards] });
        }

        public void Show(DBAdRewardsBig prize)
        {
            goal.Set(WriteGoal(prize));
            // Ids below the big level count as claimed. At big level 3, prizes 1 and 2 have a
            // check, 3 has the golden panel, and 4 is plain.
            rewards.Fill(prize.rewards.Shown(isClaimed: prize.reward_id < AdRewardsManager.BigLevel), static (Cell cell, ItemRewardData reward) => cell.SetData(reward));
            face.Show(prize.reward_id == AdRewardsManager.BigLevel ? "ui/panel_row_gold" : "ui/panel_row");
            check.Active = prize.reward_id < AdRewardsManager.BigLevel;
        }
    }

    /// <summary>
    /// Fixes the size at 74, so that a cell can be made without arguments.
    /// </summary>
    sealed class Cell() : ItemReward(74);
}
