/*
 * Draws one line of a hero's bonus list: a condition on the left, the bonus text, and an icon for
 * reached or locked. The base class owns text, colors and icon, and each subclass supplies the
 * node for the condition, a level label or stars. Their UpdateUI methods set that node, turn the
 * stats into text with Describe and hand the result to Show.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Something that a hero brings once it has come far enough; pale and locked until then.</summary>
abstract class HeroBonusRow : Panel
{
    readonly Label m_TextDescription = new("", Theme.Body) { Stretch = Stretch.Width };
    readonly Image m_IconLock = new("ui/lock") { Size = new(28) };

    /// <param name="condition">What it takes.</param>
    protected HeroBonusRow(UiNode condition) : base("ui/panel_row")
    {
        (Stretch, Height, Blocks) = (Stretch.Width, 48, false);
        Compose(new Row(gap: 10) { Stretch = Stretch.Both, Padding = new(16, 0, 14, 6), Content = [condition, m_TextDescription, m_IconLock] });
    }

    /// <summary>
    /// The localized template of the stat holds the mark {value}, which is replaced by the number
    /// in the format of that stat.
    /// </summary>
    protected static string Describe(string stat, float value) =>
        LanguageUtils.GetLocalizeShort(stat, LanguageCategory.BonusLevelEvolve).Replace("{value}", MyUtils.GetStatValueFormat(stat, value));

    /// <summary>
    /// The words for all heroes go in front only when there is a bonus to tell, so an empty text
    /// stays empty.
    /// </summary>
    protected void Show(string bonus, bool isForAll, bool isReached)
    {
        m_TextDescription.Text = isForAll && bonus != "" ? $"{LanguageUtils.GetLocalizeShort("allHero", LanguageCategory.BonusLevelEvolve)} {bonus}" : bonus;
        m_TextDescription.Style = Theme.Body.In(isReached ? Theme.Green : Theme.Tan);
        m_IconLock.Show(isReached ? "ui/claimable" : "ui/lock");
    }
}

/// <summary>The bonus of a level.</summary>
sealed class HeroUnlockLevelBonus : HeroBonusRow
{
    readonly Label m_TextLevel;

    public HeroUnlockLevelBonus() : this(new("", Theme.RowTitle.Sized(19)) { Width = 84 }) { }

    /// <summary>
    /// The public constructor makes the label and passes it through here, because the base needs it
    /// for the layout and the field must hold that same label for later updates.
    /// </summary>
    HeroUnlockLevelBonus(Label level) : base(level) => m_TextLevel = level;

    public void UpdateUI(HeroLevelBonusStat bonus, bool unlocked)
    {
        m_TextLevel.Text = LanguageUtils.WriteLevel(bonus.level);
        Show(Describe(bonus.stat_Type, bonus.stat_Value), bonus.allHero > 0, unlocked);
    }
}

/// <summary>The bonus of a promotion.</summary>
sealed class HeroEvolveBonus : HeroBonusRow
{
    readonly Star m_ListStar;

    public HeroEvolveBonus() : this(new(size: 22)) { }

    HeroEvolveBonus(Star stars) : base(stars) => m_ListStar = stars;

    public void UpdateUI(HeroEvolveBonusStat bonus, int star, bool enabled)
    {
        m_ListStar.ChangeStar(star);
        // An empty_level above zero yields no stats, which leaves the row with its stars and icon
        // but no text.
        IEnumerable<EvolveBonusStat> told = bonus.empty_level > 0 ? [] : bonus.stats.Where(IsTold);
        Show(string.Join(", ", told.Select(static stat => Describe(stat.stat_Type, stat.stat_Value))), bonus.allHero > 0, enabled);
    }

    /// <summary>
    /// Leaves out stats flagged by ignore_des or is_ability, and skill_lv in upper or lower case.
    /// </summary>
    static bool IsTold(EvolveBonusStat stat) => stat is { ignore_des: < 1, is_ability: < 1 } && !stat.stat_Type.Equals("skill_lv", StringComparison.OrdinalIgnoreCase);
}
