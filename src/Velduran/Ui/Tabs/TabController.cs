using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// A panel with a row of tabs on its upper edge: <c>new TabController("Loadout/Hero", "Loadout/Skill") { Pages = [heroes, skills] }</c>.
/// </summary>
sealed class TabController : UiNode
{
    /// <summary>Tabs reach a little over the edge of the panel, and stay away from its corners.</summary>
    const float TabHeight = 72, Overlap = 6, FromCorner = 16, Gap = 3, SlideSeconds = 0.25f;

    readonly List<TabItem> tabs = [];
    readonly Row behind = NewRow(), places = NewRow();
    readonly Label chosenTitle = NewTitle("", Theme.RowTitle.Sized(20));
    readonly Panel tile;
    readonly Panel panel = new("ui/panel")
    {
        Stretch = Stretch.Both, Margin = new(0, TabHeight - Overlap, 0, 0), Padding = Theme.Inset,
    };

    public TabController(params string[] titles)
    {
        m_ListTitle = titles;
        Stretch = Stretch.Both;
        tile = new("ui/tab_on") { Stretch = Stretch.Both, Blocks = false, Content = [chosenTitle] };
        Compose(behind, panel, places);
        InitTab(0);
    }

    /// <summary>Others are seen after the next <see cref="InitTab"/>.</summary>
    public IReadOnlyList<string> m_ListTitle { get; set; }

    /// <summary>One for each title.</summary>
    public IEnumerable<UiNode> Pages
    {
        init
        {
            foreach (UiNode page in value) panel.Add(page);
            ShowPage();
        }
    }

    /// <summary>Room between the edges of the panel and its pages.</summary>
    public Edges PagePadding { set => panel.Padding = value; }

    /// <summary>The tabs themselves, for whoever gives them names of their own.</summary>
    public IReadOnlyList<UiNode> listTabName => tabs;

    public int current_tab { get; private set; }

    public Action<int>? onClickTab { get; set; }

    /// <summary>A tap on a locked one: say what opens it.</summary>
    public Action<int>? onClickTabLock { get; set; }

    /// <summary>Builds the tabs anew, none of them locked; without titles nothing is seen.</summary>
    public void InitTab(int first_tab_show)
    {
        ClearTab();
        Active = m_ListTitle.Count > 0;
        if (!Active) return;
        foreach (string title in m_ListTitle)
        {
            int id = tabs.Count;
            tabs.Add(new(title) { OnClick = () => ShowTab(id) });
            behind.Add(tabs[id]);
            places.Add(new UiNode { Stretch = Stretch.Both });
        }
        current_tab = Math.Min(current_tab, tabs.Count - 1);
        tile.Active = true;
        Choose(current_tab);
        ShowTab(first_tab_show);
    }

    public void ClearTab()
    {
        Compose(tile); // it outlives the place where it lay
        tile.Active = false;
        behind.DestroyChildren();
        places.DestroyChildren();
        tabs.Clear();
    }

    /// <summary>As if the player had tapped it.</summary>
    public void ShowTab(int id)
    {
        if ((uint)id >= tabs.Count || id == current_tab) return;
        if (tabs[id].IsLocked)
        {
            onClickTabLock?.Invoke(id);
            return;
        }
        Choose(id);
        onClickTab?.Invoke(id);
    }

    /// <summary>The first tab, told of also when it was chosen already.</summary>
    public void Begin()
    {
        if (current_tab != 0) ShowTab(0);
        else onClickTab?.Invoke(0);
    }

    public bool IsChosen(UiNode tab) => tabs.ElementAtOrDefault(current_tab) == tab;

    /// <summary>The one whose page holds this part.</summary>
    public UiNode? TabOf(UiNode part) => tabs.Zip(panel.Children).FirstOrDefault(pair => part.IsPartOf(pair.Second)).First;

    public void SetLock(int id, bool isLocked) => tabs[id].IsLocked = isLocked;

    public void ShowNotice(int id, bool isShown) => ShowNotice(id, Badges.NoticeIf(isShown));

    /// <summary>The sign lies over the tile of the chosen tab, too.</summary>
    public void ShowNotice(int id, NoticeType? waiting) => ((UiNode)places.Children[id]).ShowNotice(waiting);

    void Choose(int id)
    {
        var from = (UiNode)places.Children[current_tab];
        var to = (UiNode)places.Children[id];
        current_tab = id;
        chosenTitle.Text = m_ListTitle[id];
        to.Insert(0, tile);
        ShowPage();
        if (!IsAwake) return;
        tile.StopMotions();
        tile.Position = from.PointIn(to, At.UpperLeft);
        tile.MoveTo(Vector2.Zero, SlideSeconds, Ease.OutBack).InRealTime();
    }

    void ShowPage()
    {
        for (int i = 0; i < panel.Children.Count; i++) panel.Children[i].Active = i == current_tab;
    }

    static Row NewRow() => new(Gap) { Stretch = Stretch.Width, Height = TabHeight, Margin = new(FromCorner, 0) };

    static Label NewTitle(string title, TextStyle letters) =>
        new(title, letters) { Stretch = Stretch.Both, Align = At.Middle, Margin = new(8, 4, 8, 8) };

    sealed class TabItem : TouchArea
    {
        readonly Label title;
        readonly Image padlock = new("ui/lock") { Size = new(24, 28), Anchor = At.UpperRight, Position = new(5, -8) };

        public TabItem(string title) : base("TabNameItem_" + title)
        {
            Stretch = Stretch.Both;
            this.title = NewTitle(title, Theme.Warm.Sized(19));
            Add(new Panel("ui/tab_off") { Stretch = Stretch.Both, Blocks = false, Content = [this.title, padlock] });
            IsLocked = false;
        }

        protected override bool LightsUp => true;

        public bool IsLocked
        {
            get => padlock.Active;
            set
            {
                padlock.Active = value;
                title.Alpha = value ? 0.6f : 1;
            }
        }
    }
}
