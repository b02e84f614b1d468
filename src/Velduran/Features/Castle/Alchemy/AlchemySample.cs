/*
 * Opens the alchemy workshop in prepared states for a sample player. MakePlayer gives that player
 * currencies, fragments and two heroes, who are also put to alchemy posts. Each page then calls
 * Open, which shows the popup, turns to a tab and may open a second popup. Pages that need other
 * data change it before Open, so that the tab is drawn with it.
 */
namespace Velduran;

/// <summary>The workshop of a player with two rare heroes and some of everything: "--open alchemy/shop".</summary>
static class AlchemySample
{
    public static readonly Sample Sample = Sample.OverHome("alchemy", MakePlayer, new()
    {
        ["shop"] = _ =>
        {
            DBHelper.CheckAlchemyNewTime();
            // Index 0 needs a daily shop with at least one offer, hence the check before it.
            // Buying that offer lets the page show a sold one.
            OfflineLogic.BuyAlchemyShopItem(DBHelper.GetGameData()!.data!.alchemy_daily_shop[0]);
            Open(AlchemyTab.Item);
        },
        ["heroes"] = _ => Open(AlchemyTab.Hero),
        ["no heroes"] = _ =>
        {
            // Pays out each hero of the workshop once, so that none is left to call when the tab
            // opens.
            OfflineLogic.Pay(new OfferData { heroes = DBHelper.AlchemyHeroes.ToDictionary(static hero => hero, static _ => 1) }, "sample");
            Open(AlchemyTab.Hero);
        },
        ["essences"] = _ => Open(AlchemyTab.Fragment),
        ["exchange"] = _ => Open(AlchemyTab.Exchange),
        ["claim"] = _ => Open(AlchemyTab.Item, () => PopupAlchemyClaimLuminous.getInstance().Show()),
        ["cooked"] = _ => Open(AlchemyTab.Fragment, () => PopupAlchemyFragmentCraftResult.getInstance().Show(OfflineLogic.GetCraftAlchemyFragment10().data!)),
        ["choose hero"] = _ => Open(AlchemyTab.Hero, () => PopupAlchemyHeroSelect.ShowAsync(DBHelper.GetListHeroAlchemy()).Forget()),
        ["choose essence"] = _ => Open(AlchemyTab.Exchange, () => PopupAlchemyFragmentSelect.ShowAsync().Forget()),
        ["guide"] = _ => Open(AlchemyTab.Item, () => PopupAlchemyItemInfo.getInstance().Show()),
        ["about essences"] = _ => Open(AlchemyTab.Fragment, () => PopupAlchemyFragmentInfo.getInstance().Show()),
    });

    static void Open(AlchemyTab tab, Action? then = null)
    {
        PopupCastleAlchemy.getInstance().Show();
        PopupCastleAlchemy.getInstance().ShowTab(tab);
        // Runs last, so that a further popup opens over the tab it belongs to.
        then?.Invoke();
    }

    static void MakePlayer()
    {
        DBUserProperty player = SamplePlayer.At(1, 4, 5, GameFeature.Graveyard, GameFeature.Alchemy).data!;
        (player.luminous, player.hero_stone) = (135, 17);
        player.alchemy_fragments = new() { ["Archer"] = 35, ["Warrior"] = 140, ["Magician"] = 175 };
        OfflineLogic.Pay(new OfferData { heroes = { ["Engineer"] = 1, ["Pirate"] = 1 } }, "sample");
        // The heroes are paid out first, since the posts refer to them by name.
        DBHelper.AlchemyPosts.Assign(0, "Pirate");
        DBHelper.AlchemyPosts.Assign(1, "Engineer");
    }
}
