/*
 * Fills the promotion tab: a row for each star bonus, and below them a text and a button with its
 * price. LoadData must run before a tap can mean anything, since it sets the hero, the price and
 * the text that ClickEvolve relies on.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The five promotions of a hero. Each waits at the highest level of the one before.</summary>
sealed class HeroEvolveInfo : HeroGrowthTab
{
    readonly Label txtNext = new("", Theme.RowTitle.Sized(20)) { Stretch = Stretch.Width, Lines = 2, Margin = new(12, 0) };
    readonly PromotionPrice price = new();
    readonly Button btnEvolve;

    public HeroEvolveInfo()
    {
        NextStep.Add(txtNext);
        btnEvolve = AddButton("btnEvolve", Style.Purple, "Loadout/promote", ClickEvolve);
        btnEvolve.Add(price);
    }

    /// <summary>
    /// A hero is at the top when no promotion is defined at its present highest level.
    /// </summary>
    public static bool IsAtTheTop(HeroModel hero) => DBHelper.GetHeroPromotionAt(DBHelper.GetHeroMaxLevel(hero)) == null;

    public void LoadData(HeroModel hero)
    {
        _heroModel = hero;
        // Rows count from one star while the index counts from zero: at promotion 2, the rows with
        // one and two stars are reached and the third is not.
        Bonuses.Fill(hero.m_Data!.evolve_stat_bonus.Index(), (HeroEvolveBonus row, (int Index, HeroEvolveBonusStat Bonus) star) =>
            row.UpdateUI(star.Bonus, star.Index + 1, star.Index < hero.m_Promotion));

        HeroEvolveStatus status = OfflineLogic.CheckEvolveStatus(hero);
        bool isAtTheTop = IsAtTheTop(hero);
        (btnEvolve.Active, btnEvolve.IsOff, price.Active) = (!isAtTheTop, !status.can_evolve, status.need_evolve_material > 0);
        btnEvolve.ShowNotice(status.can_evolve);
        price.Show(status);
        // A hero at promotion 1 is told the highest level of promotion 2 when there is a price to
        // pay, and otherwise its present highest level.
        txtNext.Text = !hero.m_IsUnlock ? $"ErrorCode/{ErrorCode.HERO_EVOLVE_LOCKED}"
            : isAtTheTop ? $"ErrorCode/{ErrorCode.HERO_EVOLVE_REACH_MAX}"
            : price.Active ? WithHighestLevel("promotion_ready", hero.m_Promotion + 1) : WithHighestLevel("promotion_at", hero.m_Promotion);
    }

    /// <summary>
    /// The limit is asked for a blank hero that has only its promotion set.
    /// </summary>
    static string WithHighestLevel(string text, int promotion) =>
        string.Format(LanguageUtils.GetLocalizeShort(text, LanguageCategory.Hero), DBHelper.GetHeroMaxLevel(new() { m_Promotion = promotion }));

    void ClickEvolve()
    {
        // Kept before Evolve, as a reload may replace _heroModel; the popup then gets the hero
        // read anew.
        string uid = _heroModel.m_PlayerHeroUId;
        if (!price.Active) Toast.showToast(txtNext.Text);
        else if (HeroUtils.Evolve(_heroModel, MakeWay)) PopupUnlockHero2.ShowAsync(DBHelper.GetDBPlayerHeroById(uid)!, PopupUnlockHero2.PopupType.EvolveHero).Forget();
    }
}
