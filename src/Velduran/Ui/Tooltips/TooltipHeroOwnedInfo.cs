/*
 * Writes one effect of a hero, or the bonus from promotions when no effect is given, into a column
 * of labels. Each call sets whatever may differ between two effects, so one card can be filled
 * repeatedly.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>What a hero adds to all battles, and from which level on while it does not yet.</summary>
sealed class TooltipHeroOwnedInfo : Column
{
    /// <summary>
    /// Written beside the padlock when there is no effect to bring its own level.
    /// </summary>
    const int PromotionLevel = 100;

    readonly Label txtStat = new("", Theme.Title.Sized(20)) { Lines = 2, Align = At.Middle };
    readonly Label txtApply = new("Hero/owned_applies", Theme.Amount.Sized(17)) { Lines = 2, Align = At.Middle };
    readonly Label labelSpecialUnlock = new("Hero/owned_by_promotion", Theme.Warm.Sized(17)) { Lines = 2, Align = At.Middle };
    readonly IconText labelLock = new("ui/lock", "", Theme.Warm);

    public TooltipHeroOwnedInfo() : base(gap: 4) => Compose(txtStat, labelSpecialUnlock, txtApply, labelLock);

    /// <param name="effect">None stands for the promotions.</param>
    public void SetEffectData(HeroOwnedEffect? effect, bool isActive, int promotionLevel = 0, ItemRarity rarity = ItemRarity.Common)
    {
        string stat = effect?.stat ?? nameof(HeroMainStat.ATK);
        // Rarity and promotion level count only without an effect.
        double value = effect?.value ?? HeroUtils.GetHeroPromotionValue(rarity, promotionLevel);
        // A share becomes a percentage with at most one decimal: 0.125 gives 12.5%, 0.2 gives 20%.
        // The invariant culture writes a point on every device.
        txtStat.Text = string.Format(LanguageUtils.GetLocalizeString("owned_effect_" + stat, stat + " +{0}", LanguageCategory.Hero),
            FormattableString.Invariant($"<color=lime>{value * 100:0.#}%</color>"));
        txtApply.Color = isActive ? Theme.Gold : Theme.Pale;
        (labelSpecialUnlock.Active, labelLock.Active, labelLock.Text) = (effect == null, !isActive, LanguageUtils.WriteLevel(effect?.level ?? PromotionLevel));
    }
}
