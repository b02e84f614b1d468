/*
 * Shows one page at a time under a row of tabs. Each title has two faces, a dull one inside a
 * touch area behind the panel and a bright one before it, and Show makes the bright face and the
 * page of the chosen index visible. A tap goes through Choose, which also tells OnChoose; the
 * first tab is shown without telling it.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// A panel with a row of tabs on its upper edge: <c>new Tabs("Hero", "Skill") { Pages = [heroes, skills] }</c>.
/// </summary>
sealed class Tabs : UiNode
{
    /// <summary>Tabs reach a little over the edge of the panel, and stay away from its corners.</summary>
    const float TabHeight = 72, Overlap = 6, FromCorner = 30, Gap = 3;

    readonly Row behind = NewRow(), before = NewRow();
    readonly Panel panel = new("ui/panel")
    {
        Stretch = Stretch.Both, Margin = new(0, TabHeight - Overlap, 0, 0), Padding = Theme.Inset,
    };

    public Tabs(params ReadOnlySpan<string> titles)
    {
        Stretch = Stretch.Both;
        foreach (string title in titles)
        {
            // Taken before the tab is added, so it is the tab's own position, and each handler
            // captures its own copy.
            int index = behind.Children.Count;
            var tab = new TouchArea($"tab_{title}") { Stretch = Stretch.Both, OnClick = () => Choose(index) };
            tab.Add(Face("ui/tab_off", title, Theme.Warm.Sized(19)));
            behind.Add(tab);
            before.Add(Face("ui/tab_on", title, Theme.RowTitle.Sized(20)));
        }
        // The order of drawing: the panel covers the feet of the dull tabs, and the bright one
        // covers the panel's edge.
        Compose(behind, panel, before);
        Show(0);
    }

    /// <summary>One for each title.</summary>
    public IEnumerable<UiNode> Pages
    {
        init
        {
            foreach (UiNode page in value) panel.Add(page);
            // Needed again, as the pages were not there yet when the constructor called it.
            Show(0);
        }
    }

    public Action<int>? OnChoose { get; set; }

    public int Chosen { get; private set; }

    public void Choose(int index)
    {
        Show(index);
        OnChoose?.Invoke(index);
    }

    public void ShowNotice(int index, bool isShown) => ((UiNode)behind.Children[index]).ShowNotice(isShown);

    void Show(int index)
    {
        Chosen = index;
        // Hidden by Alpha and not by Active, so that every face keeps its place in the row above
        // its tab.
        for (int i = 0; i < before.Children.Count; i++) ((UiNode)before.Children[i]).Alpha = i == index ? 1 : 0;
        for (int i = 0; i < panel.Children.Count; i++) panel.Children[i].Active = i == index;
    }

    static Row NewRow() => new(Gap) { Stretch = Stretch.Width, Height = TabHeight, Margin = new(FromCorner, 0) };

    static Panel Face(string frame, string title, TextStyle letters) => new(frame)
    {
        Stretch = Stretch.Both, Blocks = false,
        Content = [new Label(title, letters) { Stretch = Stretch.Both, Align = At.Middle, Margin = new(8, 4, 8, 8) }],
    };
}
