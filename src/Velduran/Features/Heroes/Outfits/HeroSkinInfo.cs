/*
 * Presents one outfit with its figure, names and rarity, and in a single spot offers to wear it,
 * to buy it, or tells where it is won. UpdateInfo decides which and keeps the outfit in shown, the
 * field the click handlers work on. A purchase does not redraw this panel directly: it posts
 * SKIN_UPDATE, and the popup that listens selects its outfit again, which leads back to
 * UpdateInfo.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>An outfit tried on, whoever owns it: wear it, buy it, or learn where it is won.</summary>
sealed class HeroSkinInfo : Showcase
{
    readonly AnimHeroUI figure = new(pointsPerUnit: 140) { Position = new(8, 20), Size = new(230, 270) };
    readonly Label txtName = new("", Theme.Title.Sized(28)) { Position = new(246, 18), Size = new(270, 40) };
    readonly Label txtHeroName = new("", Theme.Warm.Sized(19)) { Position = new(246, 58), Size = new(270, 28) };
    readonly Label txtRarity = new("", Theme.Title.Sized(20)) { Position = new(246, 86), Size = new(270, 30) };
    readonly Label txtDesc = new("", Theme.Warm) { Position = new(246, 120), Size = new(270, 80), Lines = 3 };
    readonly Label txtSource = new("", Theme.Amount.Sized(19).In(Theme.Gold)) { Position = new(246, 208), Size = new(270, 78), Lines = 3 };
    readonly Button btnWear = NewButton("btnWear", Style.Green), btnBuy = NewButton("btnBuy", Style.Yellow, "icons/currency/skin_button");
    /// <summary>
    /// A blank hero without a skin fills the field until the first UpdateInfo, so the handlers need
    /// no null check.
    /// </summary>
    Outfit shown = new(new(), null);

    public HeroSkinInfo()
    {
        (Stretch, Height, RaysAt) = (Stretch.Width, 306, new(0.23f, 0.5f));
        (btnWear.OnClick, btnWear.OnRefused) = (Wear, TellWhyNot);
        (btnBuy.OnClick, btnBuy.OnRefused) = (ClickBuy, static () => Toast.showToast("Hero/needs_skin_buttons"));
        Compose(figure, txtName, txtHeroName, txtRarity, txtDesc, txtSource, btnWear, btnBuy);
    }

    public void UpdateInfo(Outfit outfit)
    {
        // Must run before shown is replaced, as it compares the old look with the new. Refreshing
        // the same outfit does not make the figure appear anew.
        figure.ShowAnimHero(outfit.Look, appear: outfit.Look != shown.Look);
        shown = outfit;
        RaysColor = Rarity.Color(outfit.Rarity);
        txtName.Text = "Default/" + (outfit.Skin?.name ?? HeroSkin.Default);
        txtHeroName.Text = "Hero/" + outfit.Hero.m_NameCode;
        (txtRarity.Text, txtRarity.Style) = ($"Default/{(ItemRarity)outfit.Rarity}", txtRarity.Style.In(Rarity.Color(outfit.Rarity)));
        txtDesc.Text = outfit.Skin == null ? "Hero/outfit_own" : "Info_Item/skin_" + outfit.Skin.name_code;

        // An owned outfit always has this button, but it is off if already worn or if its hero is
        // still locked.
        btnWear.Active = outfit.IsOwned;
        (btnWear.IsOff, btnWear.Text) = (outfit.IsWorn || !outfit.Hero.m_IsUnlock, outfit.IsWorn ? "Hero/outfit_worn" : "Hero/outfit_wear");
        // Both are hidden first, since ShowWayTo runs only for a skin that is not owned and then
        // turns on exactly one of them.
        btnBuy.Active = txtSource.Active = false;
        if (outfit is { IsOwned: false, Skin: { } skin }) ShowWayTo(skin);
    }

    /// <summary>
    /// Both buttons get the same place, which works because wearing needs an owned outfit and
    /// buying one that is not.
    /// </summary>
    static Button NewButton(string name, Style style, string icon = "") => new(name, style, "", icon) { Position = new(244, 210), Size = new(268, 78) };

    void ShowWayTo(DBSkin skin)
    {
        btnBuy.Active = DBHelper.IsSkinForSale(skin);
        // What the player has, then the price: 30 buttons towards a price of 80 read "30/80".
        btnBuy.Text = $"{Readable.Number(DBHelper.GetSkinButton())}/{Readable.Number(DBHelper.GetSkinPrice(skin.rarity))}";
        // The check that puts a notice on the tile also turns the button on, so the two agree.
        btnBuy.IsOff = !DBHelper.ShouldShowSkinNoti(skin.name_code);
        btnBuy.ShowNotice(!btnBuy.IsOff);
        (txtSource.Active, txtSource.Text) = (!btnBuy.Active, skin.place.Contains("Event") ? "Hero/outfit_from_fair" : "Hero/outfit_from_pass");
    }

    void Wear()
    {
        if (!HeroUtils.Wear(shown.Hero, shown.Skin)) return;
        SoundConfig.getInstance().PlaySoundEquip();
        figure.Attack();
    }

    void TellWhyNot()
    {
        // The button is off for two reasons, and only the locked hero is explained; for an outfit
        // already worn the button's own text says it.
        if (!shown.Hero.m_IsUnlock) Toast.showToast($"ErrorCode/{ErrorCode.HERO_EVOLVE_LOCKED}");
    }

    void ClickBuy()
    {
        if (shown.Skin is not { } skin || OfflineLogic.BuySkin(skin).success == 0) return;
        QZGameLog.LogBuySkin(skin);
        SoundConfig.getInstance().PlaySoundBuy();
        figure.Attack();
        // Posted last, when the skin is already bought, so that listeners read the new ownership.
        NotificationCenter.PostNotification(this, GameEvent.SKIN_UPDATE);
    }
}
