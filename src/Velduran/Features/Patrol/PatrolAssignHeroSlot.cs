using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A place on the patrol: its hero and the share that it adds, a plus while it is empty, or its price.</summary>
sealed class PatrolAssignHeroSlot : TouchArea
{
    const float CardWidth = 127;

    readonly ItemHero itemHero = new() { IsTouchable = false };
    readonly HeroFrame empty = new(CardWidth) { Alpha = 0.6f, IsTouchable = false };
    readonly Image sign = new("ui/plus") { Height = 52, Anchor = At.Middle, Position = new(0, -8) };
    readonly Button price = new("btnBuySlot", Style.Purple) { Size = new(111, 48), Anchor = At.Bottom, Position = new(0, -2), Letters = Theme.ButtonSmall };
    readonly UiNode look;
    int slotID;

    public PatrolAssignHeroSlot()
    {
        Compose(look = new() { Content = [itemHero, empty, sign, price] });
        price.OnClick = OnClick = () => (DBHelper.IsPatrolSlotUnlock(slotID) ? DoSelectHero() : DoBuyExtendSlot()).Forget();
    }

    public Action? onDoneSelectHero { get; set; }

    HeroModel? Hero => DBHelper.GetHeroFromPlayerHero(DBHelper.GetDBPlayerHeroByNameCode(DBHelper.GetPatrolAssignedHeroBySlot(slotID)));

    DBShopItem? extendsAssignSlot => DBHelper.GetShopItemByNameCode($"PatrolExtendedSlot_{slotID}");

    public void SetData(int slot)
    {
        (slotID, Name) = (slot, $"PatrolSlot{slot}");
        bool isUnlock = DBHelper.IsPatrolSlotUnlock(slot);
        HeroModel? hero = Hero;
        (itemHero.Active, empty.Active, sign.Active, price.Active) = (hero != null, hero == null, hero == null, !isUnlock && extendsAssignSlot != null);
        sign.Show(isUnlock ? "ui/plus" : "ui/lock");
        this.ShowNotice(isUnlock && hero == null);
        if (price.Active) price.Text = PurchaseStore.GetPriceText(extendsAssignSlot!);
        if (hero == null) return;
        itemHero.SetHeroData(hero);
        itemHero.ShowBonusPercent(DBHelper.PatrolPosts.ShareOf(hero.m_NameCode));
    }

    protected override void Pressed(Vector2 point) => look.GiveWay();

    protected override void Released() => look.SpringBack();

    async Task DoSelectHero()
    {
        string before = DBHelper.GetPatrolAssignedHeroBySlot(slotID);
        HeroModel? chosen = await PopupSelectHeroes.SelectPlayerHeroesAsync(
            Hero, [.. DBHelper.PatrolPosts.Busy.Where(hero => hero != before)], SelectHeroesSpecialType.PatrolAssignHeroes);
        string after = chosen?.m_NameCode ?? "";
        if (after != before && PatrolUtils.AssignHero(slotID, after)) ShowChange();
    }

    async Task DoBuyExtendSlot()
    {
        int slot = slotID;
        if (extendsAssignSlot is not { } item) Toast.showToast("Common/not_available");
        else if (await ShopHelper.BuyForMoney(item, purchase => OfflineLogic.Deliver(purchase, item, () => OfflineLogic.UnlockPatrolAssignHeroSlot(slot))) != null) ShowChange();
    }

    void ShowChange()
    {
        SoundConfig.getInstance().PlaySoundEquip();
        onDoneSelectHero?.Invoke();
        look.PopIn(delay: 0);
    }
}
