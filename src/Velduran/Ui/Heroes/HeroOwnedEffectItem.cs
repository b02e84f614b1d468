using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A small sign for what a hero adds to all battles once it is strong enough; a tap explains it.</summary>
sealed class HeroOwnedEffectItem : TouchArea
{
    const string Promotion = "ATK";
    const int PromotionLevel = 100;

    readonly Image plate = new(Rarity.Plate(0)) { Stretch = Stretch.Both };
    readonly Image icon = new("icons/stats/ATK") { Size = new(46), Anchor = At.Middle };
    readonly IconText stars = new("ui/star_on", "", Theme.Amount.Sized(16), 22) { Anchor = At.Bottom, Position = new(0, 10) };
    string info = "";

    public HeroOwnedEffectItem()
    {
        Size = new(66);
        OnClick = () => PopupTooltip.ShowInfo(info, this);
        Compose(plate, icon, stars);
    }

    public void SetOwnedEffect(HeroOwnedEffect effect, bool isActive) =>
        Show(effect.stat, effect.value, isActive, (int)ItemRarity.Rare, effect.level);

    /// <param name="level">How often the hero was promoted.</param>
    /// <param name="value">The share that this adds to the attack.</param>
    public void SetOwnedEffectPromotion(bool isActive, int level, double value)
    {
        Show(Promotion, value, isActive, (int)ItemRarity.Legendary, PromotionLevel);
        (stars.Active, stars.Text) = (true, $"{level}");
    }

    void Show(string stat, double value, bool isActive, int rarity, int levelNeeded)
    {
        stars.Active = false;
        plate.Show(Rarity.Plate(isActive ? rarity : 0));
        icon.Show("Images/UI/MainStat/icon_stat_" + stat);
        plate.Color = icon.Color = isActive ? Color.White : Theme.Locked;
        info = string.Format(LanguageUtils.GetLocalizeString("owned_effect_" + stat, stat + " + {0}", LanguageCategory.Hero),
            FormattableString.Invariant($"<color=lime>{value * 100:0.0}%</color>"));
        if (!isActive) info += $"\n{LanguageUtils.GetLocalizeShort("lv", LanguageCategory.Common)} {levelNeeded}";
    }
}
