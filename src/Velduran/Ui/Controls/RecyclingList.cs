using Velduran.Engine;

namespace Velduran;

/// <summary>A list of any length that has only as many rows as are seen. All are equally high.</summary>
sealed class RecyclingList<TView, TItem> : Scroll where TView : UiNode, new()
{
    readonly UiNode sheet = new() { Stretch = Stretch.Width };
    readonly List<(TView View, int Item)> rows = [];
    readonly float step;
    readonly Action<TView, TItem> show;
    IReadOnlyList<TItem> items = [];

    /// <param name="step">From the top of one row to that of the next.</param>
    public RecyclingList(float step, Action<TView, TItem> show)
    {
        (this.step, this.show, Stretch) = (step, show, Stretch.Both);
        Add(sheet);
    }

    /// <summary>Begins at the top again.</summary>
    public void SetItems(IReadOnlyList<TItem> newItems)
    {
        (items, sheet.Height) = (newItems, newItems.Count * step);
        Stop();
        Offset = 0;
        for (int i = 0; i < rows.Count; i++) rows[i] = (rows[i].View, -1);
    }

    protected override void EveryFrame()
    {
        base.EveryFrame();
        int first = Math.Max(0, (int)(Offset / step));
        while (rows.Count < Math.Min(items.Count, Size.Y / step + 1)) AddRow();
        for (int item = first; item < first + rows.Count; item++) ShowItem(item);
    }

    void AddRow()
    {
        rows.Add((new(), -1));
        sheet.Add(rows[^1].View);
    }

    /// <summary>A row that leaves at one end comes in at the other.</summary>
    void ShowItem(int item)
    {
        (TView view, int shown) = rows[item % rows.Count];
        view.Active = item < items.Count;
        if (!view.Active || shown == item) return;
        rows[item % rows.Count] = (view, item);
        view.Position = new(0, item * step);
        show(view, items[item]);
    }
}
