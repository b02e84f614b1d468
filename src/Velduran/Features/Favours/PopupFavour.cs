/*
 * Lists a card for each blessing with the VIP row beneath, and refills them at every Show. While
 * it exists, two events keep it current: a watched video refreshes the VIP row, and the end of a
 * blessing refreshes everything.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The three spirits with their blessings, and below them the VIP level.</summary>
sealed class PopupFavour : SingletonPopup<PopupFavour>
{
    /// <summary>
    /// The cards are made once with the popup; later openings only refill them through UpdateUI.
    /// </summary>
    readonly FavourItem[] favourList = Array.ConvertAll(FavourUtils.Blessings, static type => new FavourItem(type));
    readonly FavourVipItem favourVip = new();

    public override void Show()
    {
        base.Show();
        UpdateUI();
    }

    protected override UiNode Build() => new PopupFrame("Favour/title")
    {
        RibbonStyle = Style.Purple,
        Content = [new Label("Favour/desc", Theme.Note.Sized(18)) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle }, .. favourList, favourVip],
    };

    protected override void Created()
    {
        IngameNotificationCenter.AddObserver(this, GameEvent.EVENT_UPDATE_ADS_WATCHED, favourVip.UpdateUI);
        // Posted by FavourManager when its countdown reports a change, so a card goes from its
        // clock back to a button.
        IngameNotificationCenter.AddObserver(this, GameEvent.EVENT_ON_FINISH_DEBUFF_FAVOUR, UpdateUI);
    }

    void UpdateUI()
    {
        foreach (FavourItem item in favourList) item.UpdateUI();
        favourVip.UpdateUI();
    }
}
