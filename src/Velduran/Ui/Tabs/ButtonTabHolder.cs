using Velduran.Engine;

namespace Velduran;

/// <summary>A few buttons side by side of which one is chosen: <c>new ButtonTabHolder("rate", "30", "60") { OnTabSelected = SetRate }</c>.</summary>
class ButtonTabHolder : Row
{
    readonly List<ButtonTab> tabs = [];

    public ButtonTabHolder(string name, params ReadOnlySpan<string> texts) : base(gap: 3)
    {
        foreach (string text in texts)
        {
            int id = tabs.Count;
            tabs.Add(new($"{name}_{id}", id, text) { OnClick = () => OnClickTab(id) });
            Compose(tabs[id]);
        }
        SetTab(0);
    }

    public IReadOnlyList<ButtonTab> listButtonTabs => tabs;

    public int selectedTab { get; private set; }

    /// <summary>Of each button; long texts need more.</summary>
    public float TabWidth { init => tabs.ForEach(tab => tab.Width = value); }

    /// <summary>The chosen one is reported when this is first seen, as if the player had tapped it.</summary>
    public bool clickOnStart { get; init; }

    /// <summary>Otherwise a tap is only reported, and whoever listens decides.</summary>
    public bool changeTabOnClick { get; init; } = true;

    public Action<int>? OnTabSelected { get; set; }

    /// <summary>Chooses silently.</summary>
    public virtual void SetTab(int id)
    {
        selectedTab = id;
        foreach (ButtonTab tab in tabs) tab.SetSelected(tab.tabId == id);
    }

    public void OnClickTab(int id)
    {
        if (changeTabOnClick) SetTab(id);
        OnTabSelected?.Invoke(id);
    }

    public void HideOtherTab(int tabShow) => tabs.ForEach(tab => tab.Active &= tab.tabId == tabShow);

    public void DisableTab(int id) => tabs[id].Active = false;

    public void EnableAllTab() => tabs.ForEach(static tab => tab.Active = true);

    protected override void FirstFrame()
    {
        if (clickOnStart) OnClickTab(selectedTab);
    }
}
