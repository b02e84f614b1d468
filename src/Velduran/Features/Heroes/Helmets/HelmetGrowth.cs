/*
 * Compares two states of a helmet in two rows, one for the skill boost and one for the highest
 * level. Show takes both models and writes their values as text; each Change row then puts the old
 * text beside the new one. The fusion popup uses it for its preview and the result popup for the
 * finished helmet, so a change here shows in both.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>What one rarity more does to a helmet's boost and to its highest level.</summary>
sealed class HelmetGrowth : Column
{
    readonly Change skill = new(), maxLevel = new();

    public HelmetGrowth() : base(gap: 6)
    {
        Stretch = Stretch.Width;
        Compose(skill, maxLevel);
    }

    public void Show(HelmetModel before, HelmetModel after)
    {
        // Icon and title of the skill row come from the later helmet alone; the earlier one only
        // supplies its two values.
        GearPiece piece = GearPiece.Of(after);
        skill.Show(piece.SkillIcon, piece.SkillDamage, ItemEffect.WriteShare(before.m_SkillBoostValue), ItemEffect.WriteShare(after.m_SkillBoostValue));
        maxLevel.Show("icons/currency/helmet_material", "Helmet/max_level", LanguageUtils.WriteLevel(before.m_MaxLevel), LanguageUtils.WriteLevel(after.m_MaxLevel));
    }

    sealed class Change : Panel
    {
        readonly Image icon = new("icons/stats/ATK") { Size = new(40) };
        readonly Label name = new("", Theme.Body) { Stretch = Stretch.Width, Lines = 2, Height = 46 };
        readonly ValueChange values = new("", "", size: 21);

        public Change() : base("ui/panel_row")
        {
            (Stretch, Height) = (Stretch.Width, 66);
            Compose(new Row(Theme.IconGap) { Stretch = Stretch.Both, Padding = new(14, 4, 18, 8), Content = [icon, name, values] });
        }

        public void Show(string sign, string title, string now, string next)
        {
            icon.Show(sign);
            name.Text = title;
            values.WriteNow($"{now}");
            // Equal texts leave the next value empty, so a row without growth shows just the
            // present value. The comparison is made on the written text, so two numbers that are
            // rounded to the same text also count as equal.
            values.WriteNext($"{(next == now ? "" : next)}");
        }
    }
}
