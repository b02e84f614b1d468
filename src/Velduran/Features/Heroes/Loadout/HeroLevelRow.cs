/*
 * Shows one of two faces for a hero: experience with the gain of the next level, or a title with
 * the highest level to be reached. Show refreshes both buttons, and the level button's Active then
 * picks ShowLevel or ShowPromotion. Both write the shared gains label, so neither leaves the
 * other's text behind. The row itself subscribes to nothing, so Show has to be called again when
 * the hero changes.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>How far the hero is from the next level, and what that brings. At the highest level of its rank, the promotion takes its place.</summary>
sealed class HeroLevelRow : Panel
{
    readonly Label title = new("", Theme.RowTitle), gains = new("", Theme.Gain) { Lines = 2 };
    readonly FillBar exp = new(Style.Blue) { Stretch = Stretch.Width, Height = 34, Letters = Theme.Amount.Sized(18) };
    readonly HeroLevelButton btnLevelUp;
    readonly HeroPromotionButton btnEvolve;

    /// <param name="risen">The hero has just risen.</param>
    public HeroLevelRow(Action risen) : base("ui/panel_row")
    {
        (Stretch, Height) = (Stretch.Width, 126);
        btnLevelUp = new("btnLevelUp", risen) { Size = new(284, 94), Letters = Theme.Button.Sized(27) };
        btnEvolve = new("btnEvolve", risen) { Size = new(284, 94), Letters = Theme.Button.Sized(27) };
        Compose(new Row(gap: 12)
        {
            Stretch = Stretch.Both, Padding = new(24, 6, 16, 16),
            Content = [new Column(gap: 4) { Stretch = Stretch.Width, Align = At.UpperLeft, Content = [title, exp, gains] }, btnLevelUp, btnEvolve],
        });
    }

    /// <param name="hero">One of the player's heroes, with its stats.</param>
    public void Show(HeroModel hero)
    {
        // Both buttons come first, because the steps below read the Active that their Show sets.
        btnLevelUp.Show(hero);
        btnEvolve.Show(hero);
        (exp.Active, title.Active) = (btnLevelUp.Active, !btnLevelUp.Active);
        if (btnLevelUp.Active) ShowLevel(hero, OfflineLogic.CheckLevelUpStatus(hero));
        else ShowPromotion(hero);
    }

    void ShowLevel(HeroModel hero, HeroLevelUpStatus status)
    {
        string next = LanguageUtils.GetLocalizeShort("next_level", LanguageCategory.Loadout);
        exp.SetValue(status.current_exp, status.require_exp, $"{next} {Readable.Progress(status.current_exp, status.require_exp)}");
        gains.Text = DescribeNextLevel(hero);
    }

    void ShowPromotion(HeroModel hero)
    {
        // With a promotion on offer, a blank model carrying only the next rank is looked up, so
        // promotion 2 asks for the top level of 3. Otherwise the hero's own top level is shown.
        int topLevel = DBHelper.GetHeroMaxLevel(btnEvolve.Active ? new() { m_Promotion = hero.m_Promotion + 1 } : hero);
        title.Text = btnEvolve.Active ? "Loadout/promotion" : "Loadout/highest_level";
        gains.Text = $"{LanguageUtils.GetLocalizeShort("level", LanguageCategory.Common)} {topLevel}";
    }

    /// <summary>What one more level brings: "ATK +320", and the effect that opens with it.</summary>
    /// <param name="hero">With its stats.</param>
    static string DescribeNextLevel(HeroModel hero)
    {
        const double WorthCounting = 10;
        // The level is raised on a clone, so that a mere preview leaves the hero's own level
        // alone.
        HeroModel next = hero.Clone();
        next.m_Level++;
        // Compares whole damage factors, not bonuses: 0.50 rising to 0.56 gives 1.56 / 1.50 - 1 =
        // 0.04, which on 8000 ATK is +320. The hero's bonus must be filled in beforehand, since
        // only the clone's is calculated here.
        double growth = (1 + next.CalcStats().m_BonusDmgLevelUp) / (1 + hero.m_BonusDmgLevelUp) - 1;
        double attack = GameDataManager.getInstance().m_HeroMainStat.GetHeroMainStat(HeroMainStat.ATK) * growth;
        // Takes effects that open at exactly the next level. Without a config the list is empty
        // and the attack line stands alone.
        IEnumerable<string> opened = DBHelper.GetHeroConfigByNameCode(hero.m_NameCode)?.owned_effect.list_owned_effect
            .Where(effect => effect.level == next.m_Level).Select(static effect => DescribeEffect(effect)) ?? [];
        string gain = attack < WorthCounting ? ItemEffect.WriteShare(growth) : "+" + Readable.Short(attack);
        return string.Join("\n", opened.Prepend($"{LanguageUtils.GetLocalizeShort("short_ATK", LanguageCategory.Loadout)} {gain}"));
    }

    static string DescribeEffect(HeroOwnedEffect effect) => string.Format(
        LanguageUtils.GetLocalizeString("owned_effect_" + effect.stat, effect.stat + " + {0}", LanguageCategory.Hero), $"{effect.value * 100:0.#}%");
}
