/*
 * Lists stats with their amounts in two columns, or a note when there are none. Show takes texts
 * ready to read, and LoadGloveBonus turns glove bonuses into such pairs for it. EveryFrame keeps
 * the small triangle at the bottom in step with the scrolling.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The extra stats of a piece of gear on a dark tray, two in a line; more than fit can be scrolled.</summary>
sealed class PanelGearBonus : Panel
{
    readonly Grid lines = new(columns: 2, gapX: 6, gapY: 4) { Anchor = At.Top };
    readonly Scroll scroll = new() { Stretch = Stretch.Both, Margin = 10 };
    readonly Label none = new("", Theme.Warm.Sized(20)) { Stretch = Stretch.Both, Align = At.Middle, Lines = 2, Margin = 20 };
    readonly Image more = new("ui/triangle") { Size = new(24), Anchor = At.Bottom, Position = new(0, 4), Rotation = -90, Color = Theme.Gold, Active = false };

    /// <param name="whenEmpty">Names a text.</param>
    public PanelGearBonus(string whenEmpty = "Loadout/no_bonuses") : base("ui/panel_dark")
    {
        (Stretch, none.Text) = (Stretch.Width, whenEmpty);
        scroll.Add(lines);
        Compose(scroll, none, more);
    }

    /// <param name="bonuses">Names of stats, and what they add as it is read.</param>
    public void Show(IReadOnlyCollection<(string Stat, string Amount)> bonuses)
    {
        // Lines are refilled for each piece of gear, and the scroll goes back to the top so that a
        // new list is not met halfway down.
        lines.Fill(bonuses, static (BonusLine line, (string Stat, string Amount) bonus) => line.Show(bonus.Stat, bonus.Amount));
        (none.Active, scroll.Offset) = (bonuses.Count == 0, 0);
    }

    public void LoadGloveBonus(IEnumerable<GloveBonusModel> won) => Show([.. won.Select(static bonus => (bonus.stat, bonus.Amount))]);

    /// <summary>
    /// The last unit is ignored, so the triangle goes out just before the end: with a Longest of 50
    /// it shows below 49, and with 0 not at all.
    /// </summary>
    protected override void EveryFrame() => more.Active = scroll.Offset < scroll.Longest - 1;

    sealed class BonusLine : Panel
    {
        readonly Image icon = new("icons/stats/ATK") { Size = new(32) };
        readonly Label name = new("", Theme.Body.Sized(17)) { Stretch = Stretch.Width, Lines = 2, Height = 42 }, amount = new("", Theme.Gain.Sized(20));

        public BonusLine() : base("ui/panel_row")
        {
            (Size, Blocks) = (new(253, 62), false);
            // Two lines of 253 and the gap of 6 make the grid 512 wide.
            Compose(new Row(gap: 6) { Stretch = Stretch.Both, Padding = new(12, 2, 14, 8), Content = [icon, name, amount] });
        }

        public void Show(string stat, string value)
        {
            // The stat's name is the key to both icon and text, so it has to be spelled as they
            // are.
            icon.Show($"Images/UI/MainStat/icon_stat_{stat}");
            (name.Text, amount.Text) = ($"Stats/{stat}", value);
        }
    }
}
