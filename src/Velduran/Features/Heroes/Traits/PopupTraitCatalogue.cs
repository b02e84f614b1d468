/*
 * Lists the rank chances and then the traits grouped by stat, one foldable row per group. Build
 * makes the rows with their headings and gives each a function for its contents, NewRates or
 * NewTraits. The rows carry names, such as TraitsCritDmg, by which TraitSample finds and clicks
 * them.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The chance of every rank, and all traits by the stat that they raise, in rows that fold open.</summary>
sealed class PopupTraitCatalogue : SingletonPopup<PopupTraitCatalogue>
{
    const float HeadingHeight = 132;

    protected override UiNode Build()
    {
        // GroupBy keeps the order of first appearance, so the trait list decides the order of the
        // rows, and a stat without traits gets none.
        var byStat = DBHelper.GetListDBTrait().Select(TraitUtils.GetTraitModel).GroupBy(static trait => trait.type);
        var rows = new Column(gap: 6)
        {
            Stretch = Stretch.Width,
            Content =
            [
                new Fold("TraitRates", "icons/currency/trait_material", "Trait/summon_rate", HeadingHeight, NewRates),
                .. byStat.Select(static traits => new Fold($"Traits{traits.Key}", $"icons/traits/{traits.Key}", $"Stats/{traits.Key}", HeadingHeight, () => NewTraits(traits))),
            ],
        };
        return new PopupFrame("Trait/catalogue") { FrameHeight = 1160, Content = [new Scroll { Stretch = Stretch.Both, Content = [rows] }] };
    }

    /// <summary>
    /// The chance is a share of 1 and is written with four decimals, so 0.00125 becomes 0.1250%.
    /// </summary>
    static UiNode NewRates() => new Grid(columns: 3, gap: 6)
    {
        Content = Enum.GetValues<ItemRank>().Select(static rank => new Panel("ui/panel_dark")
        {
            Size = new(173, 118), Blocks = false,
            Content =
            [
                new Image($"ranks/{rank}") { Size = new(90, 64), Anchor = At.Top, Position = new(0, 10) },
                new Label($"{TraitUtils.GetChance(rank) * 100:0.0000}%", Theme.Title.Sized(22)) { Anchor = At.Bottom, Position = new(0, -12) },
            ],
        }),
    };

    static UiNode NewTraits(IEnumerable<TraitModel> traits) => new Column(gap: 4)
    {
        Stretch = Stretch.Width,
        Content = traits.Select(static trait =>
        {
            // SetTrait changes the padlock's picture but not whether it is there, so it stays
            // hidden.
            var item = new TraitItem { HasLock = false };
            item.SetTrait(trait);
            return item;
        }),
    };
}
