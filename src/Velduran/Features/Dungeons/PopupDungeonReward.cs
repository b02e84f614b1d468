/*
 * Shows what a dungeon run has paid and offers to raise it once for a watched video. ShowAsync
 * stores the dungeon, the amount and the bonus rate in the single instance and hands back the task
 * from Ask. A finished video runs ClaimBonusReward, which adds the bonus to the amount and sets
 * the rate to zero. UpdateUI redraws from those same three fields, and Hide reads them for the
 * counting effect.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>All that a visit to a dungeon has paid, in one heap; a video multiplies it once.</summary>
sealed class PopupDungeonReward : AskingPopup<PopupDungeonReward, bool>
{
    readonly Image imgRewardType = new("ui/lock") { Size = new(150) };
    readonly Label txtRewardCount = new("", Theme.Title.Sized(48).In(Theme.Gold));
    readonly Label offer = new("Dungeon/bonus_offer", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle, Margin = new(8, 2) };
    readonly ButtonRewardedVideo btnBonusReward;
    DungeonKind kind = DungeonKind.All[0];
    double rewardCount;
    float bonusRate;

    /// <summary>
    /// LogData is a function, so it reports the dungeon, rate and amount as they stand when it is
    /// called, not as they were at construction.
    /// </summary>
    public PopupDungeonReward() => btnBonusReward = new("btnBonusReward", "game_mode_bonus_reward", "")
    {
        Size = new(250, 92), Letters = Theme.Button.Sized(30), OnReward = ClaimBonusReward,
        LogData = () => [("game_mode", kind.Mode.ToString()), ("reward_bonus_rate", bonusRate), ("reward_count", rewardCount)],
    };

    protected override bool WhenClosed => false;

    /// <param name="paid">It is the player's already.</param>
    public static Task ShowAsync(DungeonKind kind, double paid) => getInstance().Show(kind, paid);

    public override void Hide()
    {
        // Runs before the base call, while IsShown still tells whether there is anything to close.
        // The count includes a bonus claimed in the meantime.
        if (IsShown) CountFXManager.getInstance().ShowFXCountRewards(imgRewardType, new() { type = kind.Prize, count = rewardCount });
        base.Hide();
    }

    protected override void PlayPopupSound() => SoundConfig.getInstance().PlaySoundClaimReward();

    protected override UiNode Build() => new PopupFrame(hasClose: false)
    {
        Gap = 12,
        Content =
        [
            Banner.OverFrame(new Banner("Default/rewards")),
            new Showcase { Stretch = Stretch.Width, Height = 290, Content = [new Column { Anchor = At.Middle, Content = [imgRewardType, txtRewardCount] }] },
            offer,
            new Row(gap: 12) { Content = [new Button("btnOk", Style.Blue, "Common/ok") { Size = new(220, 92), IsBack = true, OnClick = Hide }, btnBonusReward] },
        ],
    };

    Task Show(DungeonKind dungeon, double paid)
    {
        Task closed = Ask();
        (kind, rewardCount, bonusRate) = (dungeon, paid, DungeonUtils.GetGameModeBonusReward(dungeon.Mode));
        imgRewardType.Show(kind.PrizeIcon);
        btnBonusReward.Text = $"×{bonusRate:F1}";
        UpdateUI();
        return closed;
    }

    void ClaimBonusReward()
    {
        // A rate of 1 or less adds nothing. The zero set below also lands here, so a second
        // callback cannot claim again.
        if (bonusRate <= 1) return;
        // The amount grows by what the claim returned, not by a product worked out here. Without
        // data it stays as it was, yet the offer still ends.
        if (OfflineLogic.ClaimDungeonBonus(kind.Mode, rewardCount, bonusRate).data is { } bonus) rewardCount += RewardNumbers<BaseRewardData>.Get(bonus, kind.Prize);
        bonusRate = 0;
        UpdateUI();
        PlayPopupSound();
        UIHeader.getInstance().UpdateUI();
    }

    void UpdateUI()
    {
        // A rate of 2 shows the offer and a button reading ×2.0; 1 or 0 hides both.
        btnBonusReward.Active = offer.Active = bonusRate > 1;
        txtRewardCount.Text = RewardLook.Write(kind.Prize, rewardCount);
        imgRewardType.PopIn(delay: 0);
        txtRewardCount.PopIn(delay: 0.1f);
    }
}
