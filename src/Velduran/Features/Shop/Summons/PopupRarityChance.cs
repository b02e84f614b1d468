/*
 * Shows the rates that DBHelper.GetSummonRate gives for one level, with arrows to step through the
 * levels. Show opens the popup and calls UpdateUI; the arrows call it with m_CurrentLevel less or
 * plus one, so each change of level takes the same path and refills the rows.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The chances of each summon level. They are the numbers that the draws themselves use.</summary>
sealed class PopupRarityChance : SingletonPopup<PopupRarityChance>
{
    readonly Label title = new("", Theme.Title.Sized(26)) { Stretch = Stretch.Width, Align = At.Middle };
    readonly Column rows = new(gap: 6) { Stretch = Stretch.Width };
    readonly Button previous = NewArrow("btnPrevLevel", "ui/arrow_left"), next = NewArrow("btnNextLevel", "ui/arrow_right");
    int m_CurrentLevel;

    public PopupRarityChance()
    {
        // The field is read at the tap, so the handlers set here keep working as the level
        // changes.
        previous.OnClick = () => UpdateUI(m_CurrentLevel - 1);
        next.OnClick = () => UpdateUI(m_CurrentLevel + 1);
    }

    /// <summary>
    /// The Show without a level leaves the rows as they were, so callers should use this one.
    /// </summary>
    public void Show(int level)
    {
        Show();
        UpdateUI(level);
    }

    protected override UiNode Build() => new PopupFrame("Shop/rates")
    {
        Gap = 12,
        Content = [new Row { Stretch = Stretch.Width, Content = [previous, title, next] }, rows],
    };

    /// <summary>
    /// Does not clamp the level. The arrows stay in range by being off at 1 and at TopLevel; a
    /// caller of Show must pass a level that has rates.
    /// </summary>
    void UpdateUI(int level)
    {
        m_CurrentLevel = level;
        (previous.IsOff, next.IsOff) = (level <= 1, level >= SummonUtils.TopLevel);
        title.Text = string.Format(LanguageUtils.GetLocalizeShort("rates_level", LanguageCategory.Shop), level);
        rows.Fill(DBHelper.GetSummonRate(level), static (RarityRow row, KeyValuePair<ItemRarity, float> chance) => row.Show(chance.Key, chance.Value));
    }

    static Button NewArrow(string name, string icon) => new(name, Style.Blue, icon: icon) { Size = new(76, 72) };

    sealed class RarityRow : Panel
    {
        readonly Image plate = new("ui/itembox_silver") { Size = new(46) };
        readonly Label name = new("", Theme.RowTitle) { Stretch = Stretch.Width }, chance = new("", Theme.RowTitle);

        public RarityRow() : base("ui/panel_row")
        {
            (Stretch, Height) = (Stretch.Width, 66);
            Compose(new Row(Theme.IconGap) { Stretch = Stretch.Both, Padding = new(14, 4, 22, 8), Content = [plate, name, chance] });
        }

        public void Show(ItemRarity rarity, float share)
        {
            plate.Show(Rarity.Plate((int)rarity));
            name.Text = "Default/" + rarity;
            // The share is a fraction of 1, written with up to four decimals: 0.0125 becomes
            // 1.25%.
            chance.Write($"{share * 100:0.####}%");
            // A rarity that cannot be drawn at this level stays in the list, but faded.
            Alpha = share > 0 ? 1 : 0.5f;
        }
    }
}
