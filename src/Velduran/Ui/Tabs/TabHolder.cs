using Velduran.Engine;

namespace Velduran;

/// <summary>Buttons that each show one view and hide the others; the views stand wherever the screen puts them.</summary>
sealed class TabHolder(string name, params ReadOnlySpan<string> texts) : ButtonTabHolder(name, texts)
{
    /// <summary>One for each button.</summary>
    public IReadOnlyList<UiNode> listTabs
    {
        get;
        init
        {
            field = value;
            SetTab(selectedTab);
        }
    } = [];

    public override void SetTab(int id)
    {
        base.SetTab(id);
        for (int i = 0; i < listTabs.Count; i++) listTabs[i].Active = i == id;
    }
}
