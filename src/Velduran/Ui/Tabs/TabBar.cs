using Velduran.Engine;

namespace Velduran;

/// <summary>The five places of the game along the lower edge.</summary>
sealed class TabBar : Panel
{
    readonly Row row = new() { Stretch = Stretch.Both };
    readonly List<ButtonBottomHome> entries = [];

    public TabBar() : base("ui/bottom_bar")
    {
        (Stretch, Height, Anchor) = (Stretch.Width, 116, At.LowerLeft);
        Compose(row);
    }

    /// <summary>The chosen place, or -1 for none.</summary>
    public int Chosen
    {
        set
        {
            for (int i = 0; i < entries.Count; i++) entries[i].IsChosen = i == value;
        }
    }

    /// <summary>Places come from left to right; a tap on a locked one calls its action too, which says what opens it.</summary>
    public ButtonBottomHome AddEntry(string name, string icon, string text, Action onClick)
    {
        var entry = new ButtonBottomHome(name, icon, text) { OnClick = onClick };
        entries.Add(entry);
        row.Add(entry);
        return entry;
    }
}
