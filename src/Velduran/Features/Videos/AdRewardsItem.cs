/*
 * One row of the ladder, drawn by SetData from the step's goal and the player's current level. A
 * goal below the level is claimed, an equal one is next, a higher one is locked, and this decides
 * which of the four nodes stacked in one place is seen. For the next step the price chooses
 * between rubies and a video. Both buttons end in OnClickClaim, which hands the step kept by the
 * latest SetData to OnClaim.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A step of the ladder: its rung, its prize, and what it takes.</summary>
sealed class AdRewardsItem : UiNode
{
    /// <summary>
    /// AdLadder places its hero by these numbers, so the row's height has to stay equal to Step.
    /// RungAt is where the feet stand; the picture of the rung begins 4 higher.
    /// </summary>
    public const float Step = 108, LadderWidth = 104, RungAt = 88;

    readonly Image rung = new("rewards/ladder_rung") { Position = new(0, RungAt - 4) };
    readonly Image face = new("ui/panel_row") { Stretch = Stretch.Both };
    readonly Label level = new("", Theme.Note) { Stretch = Stretch.Width };
    readonly Label prize = new("", Theme.RowTitle.Sized(19)) { Stretch = Stretch.Width, Lines = 2 };
    readonly ItemReward reward = new(76) { Margin = new(0, 0, 0, 4) };
    readonly Image check = new("ui/claimable") { Size = new(56), Anchor = At.Middle };
    readonly Button btnLocked = new("btnLocked", Style.Gray) { Stretch = Stretch.Both, IsOff = true };
    readonly Button btnRuby = new("btnRuby", Style.Blue, icon: "icons/currency/ruby") { Stretch = Stretch.Both, Letters = Theme.Button.Sized(23) };
    readonly ButtonRewardedVideo btnWatchAd;
    readonly UiNode buttons;
    DBAdRewards step = new();

    public AdRewardsItem()
    {
        (Stretch, Height) = (Stretch.Width, Step);
        btnWatchAd = new("btnWatchAd", OfflineLogic.LadderPlace, "Common/free") { Stretch = Stretch.Both, Letters = Theme.ButtonSmall, OnReward = OnClickClaim };
        btnRuby.OnClick = OnClickClaim;
        // A tap on a locked step claims nothing and only brings up this hint.
        btnLocked.OnRefused = static () => Toast.showToast("AdRewards/one_step_at_a_time");
        buttons = new() { Size = new(142, 72), Content = [check, btnLocked, btnRuby, btnWatchAd] };
        var texts = new Column(gap: 0) { Stretch = Stretch.Width, Content = [level, prize] };
        Compose(rung, new UiNode
        {
            Stretch = Stretch.Both, Margin = new(LadderWidth + 6, 4, 6, 4),
            Content = [face, new Row(gap: 10) { Stretch = Stretch.Both, Padding = new(12, 4, 12, 6), Content = [reward, texts, buttons] }],
        });
    }

    public Action<DBAdRewards>? OnClaim { get; set; }

    public void SetData(DBAdRewards row)
    {
        int current = AdRewardsManager.Progress.current_level, price = row.data.price_ruby;
        // At level 4, step 3 is dimmed with a check, step 4 has a button to claim it, and step 5
        // is locked.
        bool isNext = row.goal == current, isClaimed = row.goal < current;
        (step, Name) = (row, $"Step{row.goal}");
        level.Set(string.Format(LanguageUtils.GetLocalizeShort("step", LanguageCategory.AdRewards), row.goal));
        // Without rewards ShowPrize is not called, so both are hidden instead of keeping what an
        // earlier call drew.
        reward.Active = prize.Active = row.rewards.Count > 0;
        if (row.rewards.Shown(isClaimed) is [var first, ..]) ShowPrize(first);
        rung.Show(row.goal <= current ? "rewards/ladder_rung_gold" : "rewards/ladder_rung");
        face.Show(isNext ? "ui/panel_row_gold" : "ui/panel_row");
        reward.Alpha = prize.Alpha = level.Alpha = isClaimed ? 0.5f : 1;
        (check.Active, btnLocked.Active) = (isClaimed, row.goal > current);
        (btnRuby.Active, btnWatchAd.Active) = (isNext && price > 0, isNext && price <= 0);
        (btnLocked.Icon, btnLocked.Text) = price > 0 ? ("icons/currency/ruby", Readable.Number(price)) : ("ui/lock", "");
        // A locked step already tells its price in rubies; one with a price of 0 or less shows
        // just a large lock.
        btnLocked.Letters = price > 0 ? Theme.Button.Sized(23) : Theme.Title;
        btnRuby.Text = Readable.Number(price);
        buttons.ShowNotice(isNext);
    }

    void ShowPrize(ItemRewardData first)
    {
        reward.SetData(first);
        // The cell counts one box, and only the name of a box of gear tells how much is in it.
        prize.Set(first.GetRewardName() + (first.type is RewardType.summon_box_pet or RewardType.summon_box_skill ? $" ({first.count})" : ""));
    }

    void OnClickClaim() => OnClaim?.Invoke(step);
}
