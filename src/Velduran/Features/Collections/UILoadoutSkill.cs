/*
 * Lays out the skill tab, a tray with the equipped slots above the scrolling collection, and opens
 * PopupSkillStat for details.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The skills for the bar of the battle.</summary>
sealed class UILoadoutSkill : CollectionTab
{
    /// <summary>
    /// Makes the slots first, so that the private constructor can give the same objects to the base
    /// class and to the tray.
    /// </summary>
    public UILoadoutSkill() : this([.. Enumerable.Range(0, ItemCollection.Skills.Places).Select(static _ => new SkillEquipedSlot())]) { }

    UILoadoutSkill(SkillEquipedSlot[] slots) : base(ItemCollection.Skills, slots, new(ItemCollection.Skills, cellSize: 116, everyX: 152, everyY: 174))
    {
        const float TrayHeight = 132;
        // Keeps 136 points free at the top, 132 for the tray and 4 as a gap.
        Collection.Margin = new(0, TrayHeight + 4, 0, 0);
        Compose(
            Collection,
            new Panel("ui/panel_dark")
            {
                Stretch = Stretch.Width, Height = TrayHeight, Align = At.Middle, Margin = new(12, 0),
                Content = [new Row(gap: 14) { Position = new(0, -6), Content = slots }],
            });
    }

    protected override void OpenDetails(CollectionModel item) => PopupSkillStat.getInstance().Show(item, this);
}
