/*
 * Builds a card for each row of the "Offers" category that may be shown, and puts them in a
 * scroller between two arrows and a page count. The rows are read only in the constructor, so the
 * set of cards stays as it was then; a money update reloads the cards but adds or removes none.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The packages side by side, one at a time, with an arrow to each side where there are more.</summary>
sealed class ShopOffer : Column
{
    const float CardWidth = 590, CardHeight = 306;

    readonly DynamicScrollView pages = new(gap: 12) { Stretch = Stretch.Width, Height = CardHeight };
    readonly RoundButton btnLeft = new("btnLeft", "ui/arrow_left", size: 62), btnRight = new("btnRight", "ui/arrow_right", size: 62) { Anchor = At.UpperRight };
    readonly Label number = new("", Theme.RowTitle) { Anchor = At.Middle };
    readonly List<ShopPackageItem> cards = [];

    public ShopOffer() : base(gap: 6)
    {
        Stretch = Stretch.Width;
        foreach (DBShopItem row in DBHelper.GetListShopItemsByCategory("Offers").Where(ShopUtils.CanShowShopItem))
        {
            var card = new ShopPackageItem();
            card.SetShopItem(row);
            cards.Add(card);
            pages.Add(new UiNode { Size = new(CardWidth, CardHeight), Content = [card] });
        }
        pages.m_OnEndScroll = ShowPlace;
        btnLeft.OnClick = () => pages.ScrollToItem(pages.Current - 1);
        btnRight.OnClick = () => pages.ScrollToItem(pages.Current + 1);
        Compose(pages, new UiNode { Size = new(280, 66), Content = [btnLeft, number, btnRight] });
        ShowPlace(0);
        // With no cards the count above reads "1 / 0"; switching the whole column off keeps it out
        // of sight.
        Active = cards.Count > 0;
    }

    protected override void Created() =>
        NotificationCenter.AddObserver(this, GameEvent.UPDATE_MONEY, () => cards.ForEach(static card => card.ReloadShopItem()));

    /// <summary>
    /// With three cards, index 0 leaves only the right arrow, 1 both and 2 only the left, so no
    /// arrow asks for page -1 or 3.
    /// </summary>
    void ShowPlace(int index)
    {
        (btnLeft.Active, btnRight.Active) = (index > 0, index < cards.Count - 1);
        number.Write($"{index + 1} / {cards.Count}");
    }
}
