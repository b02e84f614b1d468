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
        if (!disableChest && CardsOf(data).Count > 0) await PopupChestOpen2.ShowAnimRevealAsync(data, animChest);
        foreach (DBPlayerHero hero in data.unlock_heros) await PopupUnlockHero2.ShowAsync(hero);
        SceneHome.instance?.CheckNotiFeatures();
    }

    /// <summary>No small card gives away a new hero before his own page does.</summary>
    public static List<ItemRewardData> CardsOf(BaseRewardData data) =>
        [.. BaseRewardData.GetListItemRewardData(data, false).Where(card => card.type != RewardType.hero || !data.unlock_heros.Exists(hero => hero.hero_name_code == card.e_name_code))];
}
