/*
 * Lists the relics in one fold per RelicClass, inside a scrolling popup. The folds are made once
 * with the popup and handed to its frame by Build; each Show only recounts what is owned and
 * closes them again. A fold gets its rows from a function that turns the relics of its class into
 * RelicCatalogueDetailItem rows.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Every relic there is and what it does, class by class.</summary>
sealed class PopupRelicCatalogue : SingletonPopup<PopupRelicCatalogue>
{
    /// <summary>
    /// Field initialisers run before the base constructor, so the folds are there whenever Build
    /// reads them.
    /// </summary>
    readonly Dictionary<RelicClass, Fold> classes = Enum.GetValues<RelicClass>().ToDictionary(static relicClass => relicClass, NewFold);

    public override void Show()
    {
        base.Show();
        foreach ((RelicClass relicClass, Fold fold) in classes)
        {
            List<RelicModel> relics = RelicUtils.GetRelicModels(relicClass);
            // Owned out of all in the class: 3 of 12 reads "3/12".
            fold.Note = $"{relics.Count(static relic => relic.IsOwned)}/{relics.Count}";
            fold.Close();
        }
    }

    protected override UiNode Build() => new PopupFrame("Relic/catalogue")
    {
        FrameHeight = 906, Content = [new Scroll { Stretch = Stretch.Both, Content = [new Column(gap: 6) { Stretch = Stretch.Width, Content = classes.Values }] }],
    };

    /// <summary>
    /// The rows are passed as a function, so relics are read when the fold calls it, not when it is
    /// made.
    /// </summary>
    static Fold NewFold(RelicClass relicClass) => new($"RelicClass{relicClass}", RelicPedestal.ClassPicture(relicClass), $"Relic/{relicClass}", height: 106, () => new Column(gap: 4)
    {
        Stretch = Stretch.Width, Padding = new(18, 0, 0, 4), Content = RelicUtils.GetRelicModels(relicClass).Select(static relic => new RelicCatalogueDetailItem(relic)),
    });
}

/// <summary>A relic in the catalogue, paler before it is found.</summary>
sealed class RelicCatalogueDetailItem : Panel
{
    public RelicCatalogueDetailItem(RelicModel relic) : base("ui/panel_row")
    {
        (Stretch, Height) = (Stretch.Width, 132);
        var cell = new RelicItem(92) { IsTouchable = false };
        cell.SetRelic(relic);
        var texts = new Column(gap: 1)
        {
            Stretch = Stretch.Width, Align = At.UpperLeft,
            Content = [new Label(relic.Name, Theme.RowTitle) { Stretch = Stretch.Width }, new Label(RelicUtils.GetRelicDesc(relic), Theme.Note) { Stretch = Stretch.Width, Lines = 3 }],
        };
        Compose(new Row(gap: 16) { Stretch = Stretch.Both, Padding = new(18, 4, 16, 12), Content = [cell, texts] });
        // Only the background pales here; the cell gets its look from SetRelic.
        if (!relic.IsOwned) SetBGColor(Theme.Pale);
    }
}
