namespace Velduran;

/// <summary>
/// Shows what a grant brought, and then presents every new hero. The answer comes when the player has seen it all:
/// <c>await RewardShower.ShowReward(response.data);</c>
/// </summary>
static class RewardShower
{
    /// <param name="animChest">The chest that the rewards come from, which opens first.</param>
    /// <param name="disableChest">Only new heroes are shown, as with a grant that brought nothing else.</param>
    public static async Task ShowReward(BaseRewardData? data, string animChest = "", bool disableChest = false)
    {
        if (data == null) return;
        if (!disableChest && BaseRewardData.GetListItemRewardData(data, false).Count > 0) await PopupChestOpen2.ShowAnimRevealAsync(data, animChest);
        foreach (DBPlayerHero hero in data.unlock_heros) await PopupUnlockHero2.ShowAsync(hero);
        SceneHome.instance?.CheckNotiFeatures();
    }
}
