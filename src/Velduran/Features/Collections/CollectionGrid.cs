using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Everything there is of a collection: the best first, and last what the player does not have yet. It scrolls, and keeps
/// itself up to date; what has just grown shows it one after the other.
/// </summary>
sealed class CollectionGrid : Scroll
{
    const int Columns = 4;
    const float SecondsApart = 0.05f, RoomForBadges = 12;

    readonly ItemCollection items;
    readonly float cellSize;
    readonly Grid cells;
    string chosen = "";

    /// <param name="everyX">From one column to the next.</param>
    /// <param name="everyY">From one row to the next.</param>
    public CollectionGrid(ItemCollection items, float cellSize, float everyX, float everyY)
    {
        const float BarBelow = 39;
        (this.items, this.cellSize) = (items, cellSize);
        cells = new(Columns, everyX - cellSize, everyY - cellSize - BarBelow) { Anchor = At.Top, Padding = new(8, RoomForBadges) };
        Stretch = Stretch.Both;
        Compose(cells);
    }

    public Action<CollectionModel>? OnClickItem { get; set; }

    /// <summary>The name code of the one that is looked at.</summary>
    public string Chosen
    {
        set
        {
            chosen = value;
            foreach (CollectionCell cell in Cells) cell.SetSelected(cell.Item.namecode == chosen);
        }
    }

    /// <summary>As they stand on the screen.</summary>
    public IEnumerable<CollectionCell> Cells => cells.Children.Cast<CollectionCell>();

    public CollectionCell? CellOf(string namecode) => Cells.FirstOrDefault(cell => cell.Item.namecode == namecode);

    /// <summary>For how long the last growth is seen.</summary>
    public float GrowthSeconds { get; private set; }

    /// <summary>Once the list has its place on the screen.</summary>
    public void BringIntoSight(string namecode) => this.Begin().Wait(0.2f).Call(() =>
    {
        if (CellOf(namecode) is { } cell && cell.PointIn(this, At.Bottom).Y > Height) ScrollTo(cell);
    }).InRealTime();

    protected override void Created()
    {
        foreach (CollectionModel item in items.LoadAll())
        {
            var cell = new CollectionCell(items, item, cellSize);
            cell.OnClick = () => OnClickItem?.Invoke(cell.Item);
            cells.Add(cell);
        }
        NotificationCenter.AddObserver(this, GameEvent.EVENT_RELOAD_COLLECTION, news =>
        {
            if (news.sender == items && IsAwake) Renew();
        });
    }

    protected override void Enabled()
    {
        string? better = items.FindBetter()?.namecode;
        foreach (CollectionCell cell in Cells) Renew(cell, better);
        Sort();
        Chosen = chosen;
        Offset = 0;
    }

    /// <summary>Only when the page opens: while the player looks, nothing moves.</summary>
    void Sort()
    {
        int number = 0;
        foreach (CollectionCell cell in Cells.OrderByDescending(static cell => cell.Item.m_Unlocked)
            .ThenByDescending(static cell => cell.Item.m_Rarity).ThenByDescending(cell => items.StrengthOf(cell.Item)).ToList())
        {
            cell.Name = $"{items.Name}SlotItem{number++}";
            cells.Add(cell);
        }
    }

    void Renew(CollectionCell cell, string? better)
    {
        if (items.Load(cell.Item.namecode) is { } item) cell.Show(item, item.namecode == better);
    }

    void Renew()
    {
        string? better = items.FindBetter()?.namecode;
        GrowthSeconds = 0;
        foreach (CollectionCell cell in Cells)
        {
            if (items.Load(cell.Item.namecode) is { } now && now.m_Level > cell.Item.m_Level)
            {
                cell.Begin().Wait(GrowthSeconds).Call(() =>
                {
                    Renew(cell, better);
                    cell.ShowRise();
                }).InRealTime();
                GrowthSeconds += SecondsApart;
            }
            else Renew(cell, better);
        }
    }
}
