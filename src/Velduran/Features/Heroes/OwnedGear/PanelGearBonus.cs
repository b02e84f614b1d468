/*
 * Lists the extra stats of a piece, two in a line, in a tray that scrolls. Helmet options become a
 * GearBonus through GearBonus.Of, glove bonuses are summed in LoadGloveBonus, and both end in
 * PanelGearBonus.Show, which gives each bonus a BonusLine. A line shows either the stat and its
 * amount or a lock with the rarity that opens it. The arrow at the foot is not part of that path:
 * EveryFrame sets it from the scroll position.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>An extra stat of a piece of gear.</summary>
/// <param name="Amount">As it is read.</param>
sealed record GearBonus(string Stat, string Amount)
{
    /// <summary>The rarity that it still waits for.</summary>
    public ItemRarity? OpensAt { get; init; }

    public bool IsNew { get; init; }

    /// <summary>A cooldown gains by becoming shorter.</summary>
    public static GearBonus Of(HelmetOptionStat option) =>
        new(option.main_stat.ToString(), ItemEffect.WriteShare(option.main_stat == HeroMainStat.SkillCooldown ? -option.value : option.value));
}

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

    /// <summary>
    /// Replaces the whole list and goes back to its top. An empty collection brings up the text in
    /// its place.
    /// </summary>
    public void Show(IReadOnlyCollection<GearBonus> bonuses)
    {
        lines.Fill(bonuses, static (BonusLine line, GearBonus bonus) => line.Show(bonus));
        (none.Active, scroll.Offset) = (bonuses.Count == 0, 0);
    }

    /// <summary>What the wheel gave several times is one sum.</summary>
    public void LoadGloveBonus(IEnumerable<GloveBonusModel> won) => Show([.. GlovesUtils.CombineBonus(won).Select(static bonus => new GearBonus(bonus.stat, bonus.Amount))]);

    /// <summary>
    /// Leaves one unit of tolerance at the end: with a Longest of 120 the arrow still shows at 118
    /// and is gone at 119. With a Longest of 0 it stays hidden, as 0 &lt; -1 is false.
    /// </summary>
    protected override void EveryFrame() => more.Active = scroll.Offset < scroll.Longest - 1;

    sealed class BonusLine : UiNode
    {
        readonly Image plate = new("ui/panel_row") { Stretch = Stretch.Both };
        readonly Image icon = new("icons/stats/ATK") { Size = new(32) };
        readonly Label name = new("", Theme.Body.Sized(17)) { Stretch = Stretch.Width, Lines = 2, Height = 42 }, amount = new("", Theme.Gain.Sized(20));
        readonly Stamp isNew = new("ui/new") { Width = 46, Anchor = At.UpperLeft, Position = new(-2, -2) };

        public BonusLine()
        {
            // Two lines and the gap between them take 253 + 6 + 253 = 512; a wider line needs a
            // wider tray.
            Size = new(253, 62);
            Compose(plate, new Row(gap: 10) { Stretch = Stretch.Both, Padding = new(10, 2, 12, 8), Content = [icon, name, amount] }, isNew);
        }

        /// <summary>
        /// Both branches write icon, name, style and amount, so a line can go from locked to open
        /// with nothing left over from before.
        /// </summary>
        public void Show(GearBonus bonus)
        {
            isNew.Active = bonus.IsNew;
            plate.Alpha = bonus.OpensAt == null ? 1 : 0.14f;
            if (bonus.OpensAt is { } rarity) ShowLock(rarity);
            else
            {
                icon.Show($"Images/UI/MainStat/icon_stat_{bonus.Stat}");
                (name.Text, name.Style, amount.Text) = ($"Stats/{bonus.Stat}", Theme.Body.Sized(17), bonus.Amount);
            }
        }

        /// <summary>
        /// The bonus's own stat and amount stay untold here; the name label carries the unlock text
        /// in the colour of the awaited rarity.
        /// </summary>
        void ShowLock(ItemRarity rarity)
        {
            icon.Show("ui/lock");
            name.Text = string.Format(LanguageUtils.GetLocalizeShort("unlock_at", LanguageCategory.Loadout), LanguageUtils.GetLocalizeShort(rarity.ToString(), LanguageCategory.Default));
            (name.Style, amount.Text) = (Theme.Amount.Sized(17).In(Rarity.Color((int)rarity)), "");
        }
    }
}
