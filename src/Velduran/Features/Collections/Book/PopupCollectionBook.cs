/*
 * Shows the collection book: the summed bonuses on top, and a tab with a scrolling list for each
 * type of set. Show and a click on a tab fill the current page through ShowPanel. A raise inside a
 * row comes back as OnUpdateCollectionBook and renews only totals and tab notices, so the list
 * neither refills nor glides.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Gear, skills and pets in sets. A whole set raises a stat for nothing, and grows with the lowest of its things.</summary>
sealed class PopupCollectionBook : SingletonPopup<PopupCollectionBook>
{
    const float SnapsAfter = 0.25f;

    /// <summary>The tutorial looks no further than what is seen without scrolling.</summary>
    const int RowsInSight = 3;

    public static readonly HomeFeature Tile = new(HomePlace.CollectionBook)
    {
        Open = OnClickCollectionBook, NeedsServerTime = true, Notice = () => Badges.NoticeIf(CollectionBookUtils.CanNotiCollectionBook()),
    };

    /// <summary>
    /// The order counts: the same index picks the type, its page and its tab.
    /// </summary>
    static readonly string[] types = [CollectionBookItemModel.Gear, CollectionBookItemModel.Skill, CollectionBookItemModel.Pet];

    readonly Column[] pages = [.. types.Select(static _ => new Column(Theme.Gap) { Stretch = Stretch.Width, Padding = new(4, 8) })];
    /// <summary>
    /// One entry for each stat found by Build. ShowTotals walks these entries, so a stat missing
    /// here gets no total.
    /// </summary>
    readonly Dictionary<HeroMainStat, IconText> totals = [];
    readonly TabController tabs;

    public PopupCollectionBook() => tabs = new([.. types.Select(static type => "CollectionBook/" + type)])
    {
        Margin = new(-10, 0, -10, -8), PagePadding = new(6, 8, 6, 14), onClickTab = _ => ShowPanel(),
        Pages = pages.Select(static page => new Scroll { Stretch = Stretch.Both, Content = [page] }),
    };

    /// <summary>
    /// Sets without things are left out, for the rows as well as for the totals and notices.
    /// </summary>
    static IEnumerable<CollectionBookItemModel> Sets => CollectionBookUtils.GetListCollectionBookModel().Where(static set => set.items.Count > 0);

    public override void Show()
    {
        base.Show();
        ShowPanel();
        ShowTotals();
    }

    /// <summary>
    /// Looks only at the first page, whichever tab is open, and gives null when none of its first
    /// three rows can be raised.
    /// </summary>
    public UiNode? GetTheTutBtn() => RowsOf(0).Take(RowsInSight).FirstOrDefault(static row => row.CanEnhance)?.btnEnhance;

    protected override UiNode Build()
    {
        // Several sets may raise the same stat; Distinct gives them one shared total.
        foreach (HeroMainStat stat in Sets.Select(static set => set.main_stat).OfType<HeroMainStat>().Distinct())
            totals[stat] = new($"icons/stats/{stat}", "", Theme.Amount, iconSize: 32) { Width = 124, Align = At.Left };
        var sums = new Column(gap: 4)
        {
            Stretch = Stretch.Width, Content = [new Label("CollectionBook/total", Theme.Warm.Sized(19)), new Grid(columns: 3, gapX: 2, gapY: 4) { Content = totals.Values }],
        };
        var cover = new Showcase
        {
            Stretch = Stretch.Width, Height = 136, RaysAt = new(0.13f, 0.5f),
            Content = [new Row(gap: 6) { Stretch = Stretch.Both, Padding = new(12, 0), Content = [new Image("icons/features/collection_book") { Size = new(116) }, sums] }],
        };
        return new PopupFrame("CollectionBook/CollectionBook") { FrameHeight = 1100, Content = [cover, tabs] };
    }

    protected override void Created() => NotificationCenter.AddObserver(this, NotificationKey.OnUpdateCollectionBook, ShowTotals);

    static void OnClickCollectionBook()
    {
        QZGameLog.LogEvent(QZGameLogCode.collection_book_click_home);
        getInstance().Show();
    }

    /// <summary>
    /// Rows that are not active are skipped, so neither the tutorial nor the glide picks one that
    /// is out of view.
    /// </summary>
    IEnumerable<CollectionBookItem> RowsOf(int tab) => pages[tab].Children.OfType<CollectionBookItem>().Where(static row => row.Active);

    /// <summary>It glides to the first set that can rise.</summary>
    void ShowPanel()
    {
        int tab = tabs.current_tab;
        // Must come before the search below, since CanEnhance reads the model that LoadCollection
        // has just put into the row.
        pages[tab].Fill(Sets.Where(set => set.type == types[tab]), static (CollectionBookItem row, CollectionBookItemModel set) => row.LoadCollection(set));
        // The first row that can rise is scrolled to after a short wait; if there is none, the
        // list stays where it is.
        if (RowsOf(tab).FirstOrDefault(static row => row.CanEnhance) is { } first)
            first.Begin().Wait(SnapsAfter).Call(() => first.Above<Scroll>()!.ScrollTo(first)).InRealTime();
    }

    /// <summary>
    /// Takes the sets once into a list, as both loops go through them repeatedly.
    /// </summary>
    void ShowTotals()
    {
        List<CollectionBookItemModel> sets = [.. Sets];
        // Adds up the current value of all sets with this stat: 0.05 and 0.03 give 0.08.
        foreach (var (stat, total) in totals) total.Text = ItemEffect.WriteShare(sets.Where(set => set.main_stat == stat).Sum(static set => set.stat_value));
        // A tab carries a notice as long as at least one set of its type can rise, so raising the
        // last one clears it.
        foreach (var (tab, type) in types.Index()) tabs.ShowNotice(tab, sets.Exists(set => set.type == type && set.can_enhance));
    }
}
