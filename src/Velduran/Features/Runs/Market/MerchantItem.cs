/*
 * Presents one lot of the merchant, either as a perk card or as a ware on a tray, above a button
 * that carries its price. SetData has to come first: it picks which of the two is seen and takes
 * the stamp away. ShowPrice then works from Lot and may be called again whenever money or
 * purchases change. The purchase itself is left to whoever sets ClickBuy.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>An article of the merchant, with its price below.</summary>
sealed class MerchantItem : UiNode
{
    readonly ItemPerk itemPerk = new();
    readonly ItemReward slotItem = new(140) { Anchor = At.Middle };
    readonly Label ware = new("", Theme.Title.Sized(20)) { Size = new(172, 60), Lines = 2, Align = At.Middle, Anchor = At.Middle, Position = new(0, 118) };
    readonly Panel tray;
    readonly Button btnBuy = new("btnBuy", Style.Green) { Size = new(ItemPerk.CardSize.X, 78), Anchor = At.Bottom };
    readonly Image stamp = new("ui/claimable") { Size = new(96), Anchor = At.Top, Position = new(0, 96) };

    public MerchantItem()
    {
        Size = ItemPerk.CardSize + new Vector2(0, 90);
        btnBuy.OnClick = () => ClickBuy?.Invoke(Lot);
        // ShowPrice turns the button off for two reasons. The stamp is up only for a sold lot, so
        // it tells which message fits.
        btnBuy.OnRefused = () => Toast.showToast(stamp.Active ? "Ingame/merchant_sold_out" : "Ingame/merchant_no_room");
        Compose(itemPerk, tray = new("ui/panel_dark") { Size = ItemPerk.CardSize, Content = [slotItem, ware] }, stamp, btnBuy);
    }

    public MerchantData Lot { get; private set; } = new();

    public Action<MerchantData>? ClickBuy { get; set; }

    public void SetData(MerchantData lot, int place)
    {
        (Lot, Name, stamp.Active) = (lot, "lot_" + lot.item_id, false);
        PerkModel? perk = MerchantManager.PerkOf(lot);
        (itemPerk.Active, tray.Active) = (perk != null, perk == null);
        if (perk != null) itemPerk.SetPerk(perk, place);
        else ShowWare(WareOf(lot));
        // Has to come after SetPerk, which makes the card touchable again.
        itemPerk.IsTouchable = false; // only the price buys
    }

    public void ShowPrice(bool isBought)
    {
        // This runs again at each change of money, and without the check a sold lot would pop its
        // stamp in anew each time.
        if (isBought && !stamp.Active) Stamp();
        DBGameData? player = DBHelper.GetGameData();
        // Without player data the comparison with null is false, so the price counts as too high.
        // That only changes the letters: the button stays on, and the purchase gives the answer.
        bool isAffordable = (Lot.price_unit == "gold" ? player?.gold : player?.ruby) >= Lot.price;
        btnBuy.Letters = Theme.Button.Sized(26).AsPrice(isAffordable);
        btnBuy.IsOff = isBought || !MerchantManager.IsOfUse(Lot);
        (btnBuy.Icon, btnBuy.Text) = isBought ? ("", "Alchemy/sold") : ("icons/currency/" + Lot.price_unit, Lot.price_unit == "gold" ? Readable.Price(Lot.price) : Readable.Number(Lot.price));
    }

    static ItemRewardData WareOf(MerchantData lot) => new()
    {
        type = lot.item_type == MerchantData.Material ? RewardType.material : RewardType.equipment,
        e_name_code = lot.item_id, rarity = (ItemRarity)lot.rarity, count = lot.count, hide_count = lot.count == 1,
    };

    void ShowWare(ItemRewardData reward)
    {
        slotItem.SetData(reward);
        ware.Text = reward.GetRewardName();
    }

    void Stamp()
    {
        stamp.Active = true;
        stamp.PopIn(delay: 0);
        // Only a perk card can be dimmed this way; a ware on the tray just gets the stamp.
        if (itemPerk.Active) itemPerk.Decide(isChosen: false);
    }
}
