using Velduran.Engine;

namespace Velduran;

/// <summary>What follows a tap on anything that can be claimed: a row, a chest, the gift of a day.</summary>
static class Claiming
{
    /// <summary>Plays its video and asks its rule. Answers what was paid; none after a refusal, which the player is told.</summary>
    public static async Task<BaseRewardResponse?> TryClaim(this Claimable task)
    {
        if (task.State != ClaimState.Ready || task.Video != "" && !await QZAdUtils.ShowAdsAsync(task.Video)) return null;
        return Tell(task.Claim());
    }

    /// <summary>Lets the player hear a rule's answer, and header and notices follow it. Answers none for a refusal.</summary>
    public static BaseRewardResponse? Tell(BaseRewardResponse response)
    {
        if (response.success == 0)
        {
            ErrorMgr.ShowError(response);
            return null;
        }
        TellPaid();
        return response;
    }

    /// <summary>For a screen that has its own words for a refusal.</summary>
    public static void TellPaid()
    {
        SoundConfig.getInstance().PlaySoundClaimReward();
        NotificationCenter.PostNotification(null, GameEvent.UPDATE_MONEY);
        SceneHome.instance?.CheckNotiFeatures();
    }

    /// <summary>Tells what it would bring: in its own words if it has some, else in pictures.</summary>
    public static void ShowPreview(this Claimable task, UiNode beside)
    {
        if (task.Text != "") PopupTooltip.ShowInfo(task.Text, beside);
        else if (task.Rewards is [var only]) PopupTooltip.ShowInfo(only.GetInfo(), beside, $"{only.GetRewardName()} {Times(only)}".TrimEnd());
        else PopupTooltipItemReward.ShowInfo(task.Rewards, beside);
    }

    /// <summary>The rewards of a table's row, as the player gets them. What was claimed stays what it was.</summary>
    public static ItemRewardData[] Shown(this IEnumerable<ItemRewardDataConfig> rewards, bool isClaimed = false) =>
        [.. rewards.Select(static reward => reward.Clone()).Select(reward => isClaimed ? reward : Usefulness.ForPlayer(reward))];

    static string Times(ItemRewardData reward) => RewardLook.CountOf(reward) is { Length: > 0 } count and not "1" ? "×" + count : "";
}
