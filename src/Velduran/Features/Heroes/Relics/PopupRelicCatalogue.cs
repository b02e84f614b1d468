using Velduran.Engine;

namespace Velduran;

/// <summary>Every relic there is and what it does, class by class.</summary>
sealed class PopupRelicCatalogue : SingletonPopup<PopupRelicCatalogue>
{
    readonly Scroll scroll = new() { Stretch = Stretch.Both };
    readonly RelicCatalogueItem[] listItem;

    public PopupRelicCatalogue() => listItem = [.. Enum.GetValues<RelicClass>().Select(relicClass => new RelicCatalogueItem(relicClass, BringIntoSight))];

    public override void Show()
    {
        base.Show();
        foreach (RelicCatalogueItem item in listItem) item.UpdateUI();
    }

    protected override UiNode Build()
    {
        scroll.Add(new Column(gap: 6) { Stretch = Stretch.Width, Content = listItem });
        return new PopupFrame("Relic/catalogue") { FrameHeight = 906, Content = [scroll] };
    }

    void BringIntoSight(RelicCatalogueItem item)
    {
        scroll.LayOutNow();
        scroll.ScrollTo(item);
    }
}

/// <summary>A class in the catalogue; a tap unfolds its relics.</summary>
sealed class RelicCatalogueItem : Column
{
    const float Folded = -90, Unfolded = 90;

    readonly RelicClass relicClass;
    readonly Label txtOwned = new("", Theme.Note.Sized(22));
    readonly Image imgArrow = new("ui/triangle") { Size = new(26), Color = Theme.Tan, Rotation = Folded };
    readonly Column panelDetail = new(gap: 4) { Stretch = Stretch.Width, Padding = new(18, 0, 0, 4), Active = false };

    public RelicCatalogueItem(RelicClass relicClass, Action<RelicCatalogueItem> onUnfolded) : base(gap: 4)
    {
        (this.relicClass, Stretch, Name) = (relicClass, Stretch.Width, "RelicClass" + relicClass);
        var header = new ListRow(new Image(RelicPedestal.ClassPicture(relicClass)) { Size = new(80) }, $"Relic/{relicClass}", height: 106)
        {
            Right = new Row(gap: 18) { Padding = new(0, 0, 14, 0), Content = [txtOwned, imgArrow] },
            OnClick = () =>
            {
                ShowDetail(!panelDetail.Active);
                if (panelDetail.Active) onUnfolded(this);
            },
        };
        header.Title.Style = Theme.RowTitle.Sized(25);
        panelDetail.Add(new AnimShowUI(AnimType.Fade) { m_TimeAnim = 0.2f });
        Compose(header, panelDetail);
    }

    public void UpdateUI()
    {
        List<RelicModel> relics = RelicUtils.GetRelicModels(relicClass);
        txtOwned.Write($"{relics.Count(static relic => relic.IsOwned)}/{relics.Count}");
        if (panelDetail.Active) panelDetail.Fill(relics, static (RelicCatalogueDetailItem row, RelicModel relic) => row.SetRelic(relic));
    }

    public void ShowDetail(bool is_show)
    {
        panelDetail.Active = is_show;
        imgArrow.StopMotions();
        imgArrow.TurnTo(is_show ? Unfolded : Folded, 0.15f).InRealTime();
        UpdateUI();
    }
}

/// <summary>A relic in the catalogue, paler before it is found.</summary>
sealed class RelicCatalogueDetailItem : Panel
{
    readonly RelicItem relicItem = new(92) { IsTouchable = false };
    readonly Label txtName = new("", Theme.RowTitle) { Stretch = Stretch.Width };
    readonly Label txtDesc = new("", Theme.Note) { Stretch = Stretch.Width, Lines = 3 };

    public RelicCatalogueDetailItem() : base("ui/panel_row")
    {
        (Stretch, Height) = (Stretch.Width, 132);
        var texts = new Column(gap: 1) { Stretch = Stretch.Width, Align = At.UpperLeft, Content = [txtName, txtDesc] };
        Compose(new Row(gap: 16) { Stretch = Stretch.Both, Padding = new(18, 4, 16, 12), Content = [relicItem, texts] });
    }

    public void SetRelic(RelicModel relic)
    {
        relicItem.SetRelic(relic);
        txtName.Text = relic.Name;
        txtDesc.Text = RelicUtils.GetRelicDesc(relic);
        SetBGColor(relic.IsOwned ? Microsoft.Xna.Framework.Color.White : Theme.Pale);
    }
}
