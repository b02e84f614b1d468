/*
 * Draws one stat icon on a rarity plate and sets up the tooltip for a tap. Both public setters go
 * through SetStat for the look and then replace OnClick, so a tap explains the values of the
 * latest call. Until one of them has run there is no tooltip to open.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A small sign for what a hero adds to all battles once it is strong enough; a tap explains it.</summary>
sealed class HeroOwnedEffectItem : TouchArea
{
    readonly Image plate = new(Rarity.Plate(0)) { Stretch = Stretch.Both };
    readonly Image icon = new("icons/stats/ATK") { Size = new(46), Anchor = At.Middle };
    readonly IconText stars = new("ui/star_on", "", Theme.Amount.Sized(16), 22) { Anchor = At.Bottom, Position = new(0, 10) };

    public HeroOwnedEffectItem()
    {
        Size = new(66);
        Compose(plate, icon, stars);
    }

    public void SetOwnedEffect(HeroOwnedEffect effect, bool isActive)
    {
        SetStat(effect.stat, isActive, (int)ItemRarity.Rare);
        OnClick = () => PopupTooltip.ShowHeroOwnedEffect(this, effect, isActive);
    }

    /// <param name="level">How often the hero was promoted.</param>
    public void SetOwnedEffectPromotion(bool isActive, int level, ItemRarity heroRarity)
    {
        // Must come before the stars are turned on, because SetStat hides them so that an item
        // used earlier for a promotion doesn't keep its count.
        SetStat(nameof(HeroMainStat.ATK), isActive, (int)ItemRarity.Legendary);
        (stars.Active, stars.Text) = (true, $"{level}");
        OnClick = () => PopupTooltip.ShowHeroOwnedEffectPromotion(this, isActive, heroRarity, level);
    }

    void SetStat(string stat, bool isActive, int rarity)
    {
        stars.Active = false;
        // An inactive effect gets plate 0 whatever its rarity.
        plate.Show(Rarity.Plate(isActive ? rarity : 0));
        icon.Show("Images/UI/MainStat/icon_stat_" + stat);
        plate.Color = icon.Color = isActive ? Color.White : Theme.Locked;
    }
}
