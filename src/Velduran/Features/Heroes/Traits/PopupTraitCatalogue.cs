using Velduran.Engine;

namespace Velduran;

/// <summary>The chance of every rank, and all traits by the stat that they raise, in rows that fold open.</summary>
sealed class PopupTraitCatalogue : SingletonPopup<PopupTraitCatalogue>
{
    protected override UiNode Build()
    {
        var byStat = DBHelper.GetListDBTrait().Select(TraitUtils.GetTraitModel).GroupBy(static trait => trait.type);
        var rows = new Column(gap: 6)
        {
            Stretch = Stretch.Width,
            Content =
            [
                new Fold("TraitRates", "icons/currency/trait_material", "Trait/summon_rate", NewRates),
                .. byStat.Select(static traits => new Fold($"Traits{traits.Key}", $"icons/traits/{traits.Key}", $"Stats/{traits.Key}", () => NewTraits(traits))),
            ],
        };
        return new PopupFrame("Trait/catalogue") { FrameHeight = 1160, Content = [new Scroll { Stretch = Stretch.Both, Content = [rows] }] };
    }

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
            var item = new TraitItem { HasLock = false };
            item.SetTrait(trait);
            return item;
        }),
    };

    /// <summary>A heading that shows what belongs to it at a tap; that is built when it is first wanted.</summary>
    sealed class Fold : Column
    {
        readonly Image imgArrow = new("ui/triangle") { Size = new(26), Color = Theme.Brown };
        readonly Func<UiNode> newDetail;
        UiNode? panelDetail;

        public Fold(string name, string icon, string title, Func<UiNode> newDetail) : base(gap: 6)
        {
            (Stretch, this.newDetail) = (Stretch.Width, newDetail);
            var line = new Row(Theme.IconGap)
            {
                Stretch = Stretch.Both, Padding = new(20, 2, 26, 8),
                Content = [new Image(icon) { Size = new(72) }, new Label(title, Theme.RowTitle.Sized(25)) { Stretch = Stretch.Width }, imgArrow],
            };
            Compose(new TouchArea(name) { Stretch = Stretch.Width, Height = 132, OnClick = OnClickTab, Content = [new Image("ui/panel_row") { Stretch = Stretch.Both }, line] });
        }

        void OnClickTab()
        {
            if (panelDetail == null) Compose(panelDetail = newDetail());
            else panelDetail.Active = !panelDetail.Active;
            SoundConfig.getInstance().PlaySoundClick();
            imgArrow.StopMotions();
            imgArrow.TurnTo(panelDetail.Active ? -90 : 0, 0.12f).InRealTime();
            if (!panelDetail.Active || Above<Scroll>() is not { } list) return;
            list.LayOutNow();
            list.ScrollTo(list.Offset + PointIn(list, At.Top).Y);
        }
    }
}
