/*
 * Shows one place of Posts and lets a tap change it: an open place leads to the choice of a hero,
 * a closed one to its purchase. SetData chooses the place and derives from Posts what is visible,
 * so it has to run before the slot is used. Subclasses supply Posts and the rule in Unlock. After
 * a change the slot only reports through onDoneSelectHero and does not read its data again itself.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A place where a hero works for the player: its hero and the share that it adds, a plus while it is empty, or its price.</summary>
abstract class AssignHeroSlot : Pressable
{
    const float CardWidth = 127;

    readonly ItemHero itemHero = new() { IsTouchable = false };
    readonly HeroFrame empty = new(CardWidth) { Alpha = 0.6f, IsTouchable = false };
    readonly Image sign = new("ui/plus") { Height = 52, Anchor = At.Middle, Position = new(0, -8) };
    readonly Button price = new("btnBuySlot", Style.Purple) { Size = new(111, 48), Anchor = At.Bottom, Position = new(0, -2), Letters = Theme.ButtonSmall };
    readonly string task;
    readonly SelectHeroesSpecialType bonuses;
    int slotID;

    /// <param name="task">Begins its name, and that of the article that opens it.</param>
    protected AssignHeroSlot(string task, SelectHeroesSpecialType bonuses)
    {
        (this.task, this.bonuses) = (task, bonuses);
        Compose(Look = new() { Content = [itemHero, empty, sign, price] });
        // The price and the card around it share one handler, which decides at the moment of the
        // tap whether the place is open.
        price.OnClick = OnClick = () => (Posts.IsOpen(slotID) ? DoSelectHero() : DoBuyExtendSlot()).Forget();
    }

    protected override UiNode Look { get; }

    public Action? onDoneSelectHero { get; set; }

    protected abstract HeroPosts Posts { get; }

    HeroModel? Hero => DBHelper.GetHeroFromPlayerHero(DBHelper.GetDBPlayerHeroByNameCode(Posts.HeroOf(slotID)));

    /// <summary>
    /// With slot 2 the article's name is the task followed by "ExtendedSlot_2".
    /// </summary>
    DBShopItem? extendsAssignSlot => DBHelper.GetShopItemByNameCode($"{task}ExtendedSlot_{slotID}");

    public void SetData(int slot)
    {
        (slotID, Name) = (slot, $"{task}Slot{slot}");
        bool isUnlock = Posts.IsOpen(slot);
        HeroModel? hero = Hero;
        (itemHero.Active, empty.Active, sign.Active, price.Active) = (hero != null, hero == null, hero == null, Posts.IsForSale(slot) && extendsAssignSlot != null);
        sign.Show(isUnlock ? "ui/plus" : "ui/lock");
        this.ShowNotice(isUnlock && hero == null);
        // The price is active only if the article was found, which is why it cannot be null here.
        if (price.Active) price.Text = PurchaseStore.GetPriceText(extendsAssignSlot!);
        if (hero == null) return;
        itemHero.SetHeroData(hero);
        itemHero.ShowBonusPercent(Posts.ShareOf(hero.m_NameCode));
    }

    /// <summary>The rule that opens it once it is paid.</summary>
    protected abstract BaseRewardResponse Unlock(int slot);

    async Task DoSelectHero()
    {
        string before = Posts.HeroOf(slotID);
        // The hero who already works here is taken out of the busy ones, otherwise he would count
        // as occupied in his own place.
        HeroModel? chosen = await PopupSelectHeroes.SelectPlayerHeroesAsync(Hero, [.. Posts.Busy.Where(hero => hero != before)], bonuses);
        string after = chosen?.m_NameCode ?? "";
        // The same choice as before changes nothing, and a refused assignment stays without sound
        // or report.
        if (after != before && OfflineLogic.AssignHero(Posts, slotID, after)) ShowChange();
    }

    async Task DoBuyExtendSlot()
    {
        // SetData may give this slot another number while the payment is awaited; the copy makes
        // sure that the place that was paid for is opened.
        int slot = slotID;
        if (extendsAssignSlot is not { } item) Toast.showToast("Common/not_available");
        else if (!Posts.IsForSale(slot)) Toast.showToast("Common/place_needs_hero");
        else if (await ShopHelper.BuyForMoney(item, purchase => OfflineLogic.Deliver(purchase, item, () => Unlock(slot)))) ShowChange();
    }

    void ShowChange()
    {
        SoundConfig.getInstance().PlaySoundEquip();
        onDoneSelectHero?.Invoke();
        Look.PopIn(delay: 0);
    }
}
