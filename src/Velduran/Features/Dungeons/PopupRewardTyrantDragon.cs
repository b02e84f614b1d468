/*
 * Reveals the reward for a fight with the dragon, and returns a task to wait on until the popup is
 * answered or closed. ShowAnimReveal writes the damage and the trait material as two figures at
 * the top, then passes the remaining items to ShowAllItems. That fills a grid inside a scroll,
 * pops the cells in one by one and fits the scroll to its content. The grid and scroll are kept
 * between showings, so each showing has to refill and measure them again.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The dragon's treasure: the damage that earned it, the trait material, and the shards one after the other.</summary>
sealed class PopupRewardTyrantDragon : AskingPopup<PopupRewardTyrantDragon, bool>
{
    const float ItemsApart = 0.02f, MostHeight = 500;

    readonly IconText txtRecord = Figure("icons/stats/ATK"), txtTraitmaterial = Figure("icons/currency/trait_material");
    readonly Grid listItems = new(columns: 5, gapX: 12, gapY: 18) { Anchor = At.Top, Margin = new(0, 12, 0, 16) };
    readonly Scroll scroll = new() { Stretch = Stretch.Width, Align = At.Top };

    protected override bool WhenClosed => false;

    /// <summary>Ends when the player has seen it.</summary>
    /// <param name="data">It is the player's already.</param>
    public static Task ShowAnimRevealAsync(BaseRewardData data, double dmg_boss) => getInstance().ShowAnimReveal(data, dmg_boss);

    protected override void PlayPopupSound() => SoundConfig.getInstance().PlaySoundOpenShopChest();

    protected override UiNode Build()
    {
        scroll.Add(listItems);
        return new PopupFrame(hasClose: false)
        {
            Gap = 10,
            Content =
            [
                Banner.OverFrame(new Banner("Dungeon/dragon_treasure")),
                new Showcase
                {
                    Stretch = Stretch.Width, Height = 140,
                    Content = [new Row { Stretch = Stretch.Both, Content = [Captioned("Dungeon/damage", txtRecord), Captioned("Default/trait_material", txtTraitmaterial)] }],
                },
                scroll,
                new Button("btnOk", Style.Green, "Common/ok") { Size = new(260, 88), IsBack = true, OnClick = Hide },
            ],
        };
    }

    Task ShowAnimReveal(BaseRewardData data, double dmg_boss)
    {
        Task closed = Ask();
        Toast.forceHideToast();
        (txtRecord.Text, txtTraitmaterial.Text) = (Readable.Short(dmg_boss, decimals: 2), $"×{data.trait_material}");
        // Trait material is left out because it has its own figure above. The rarest come first,
        // and the sort is stable, so items of equal rarity keep the order in which the reward
        // listed them.
        ShowAllItems([.. BaseRewardData.GetListItemRewardData(data, false).Where(static item => item.type != RewardType.trait_material).OrderByDescending(static item => item.rarity)]);
        return closed;
    }

    void ShowAllItems(List<ItemRewardData> items)
    {
        // Counts the cells as they are filled and so spaces their entrances: the first starts at 0
        // s, the third at 0.04 s, the eleventh at 0.2 s.
        int place = 0;
        listItems.Fill(items, (TreasureCell cell, ItemRewardData item) =>
        {
            cell.SetData(item);
            cell.PopIn(ItemsApart * place++);
        });
        // The layout has to be up to date before ContentSize is read, or the height would follow
        // the previous content. A list 300 high gets a scroll of 300, one of 800 gets 500 and
        // scrolls. The offset goes back to 0 because the last player of this popup may have
        // scrolled down.
        LayOutNow();
        (scroll.Height, scroll.Offset) = (Math.Min(scroll.ContentSize.Y, MostHeight), 0);
    }

    static IconText Figure(string icon) => new(icon, "", Theme.Title.Sized(34).In(Theme.Gold), iconSize: 52);

    static Column Captioned(string caption, UiNode figure) => new(gap: 4) { Stretch = Stretch.Both, Align = At.Middle, Content = [new Label(caption, Theme.Warm.Sized(20)), figure] };

    /// <summary>
    /// Fixes the size at 92, which leaves a cell type that can be created without arguments.
    /// </summary>
    sealed class TreasureCell() : ItemReward(92);
}
