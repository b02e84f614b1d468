using Velduran.Engine;

namespace Velduran;

/// <summary>All pieces of a kind, to be scrolled.</summary>
sealed class GearGrid : Scroll
{
    const int Columns = 5, RowsInSight = 3;

    public GearGrid()
    {
        (Stretch, Margin) = (Stretch.Both, new(-6, 0));
        Add(Cells);
    }

    public Grid Cells { get; } = new(Columns, gapX: 10, gapY: 20) { Width = 536, Anchor = At.Top, Align = At.UpperLeft, Padding = new(8, 12) };

    /// <summary>Places without a piece stay pale, so that the page is never bare.</summary>
    /// <param name="show">Adds to the cell what the page tells of the piece with this number.</param>
    public void Show(EquipmentType type, IReadOnlyList<GearPiece> pieces, Action<GearPieceCell, int> show)
    {
        int rows = Math.Max(RowsInSight, (pieces.Count + Columns - 1) / Columns);
        Cells.Fill(Enumerable.Range(0, rows * Columns), (GearPieceCell cell, int number) =>
        {
            bool isFree = number >= pieces.Count;
            (cell.Alpha, cell.IsTouchable) = (isFree ? 0.45f : 1, !isFree);
            if (isFree)
            {
                cell.ShowRoom(type);
                return;
            }
            cell.Show(pieces[number]);
            show(cell, number);
        });
    }
}

/// <summary>A piece in a list.</summary>
sealed class GearPieceCell : BaseSlotItem
{
    const float Side = 96;

    readonly Label txtEnhanceLevel = new("", Theme.Amount.Sized(20).In(Theme.Gold)) { Anchor = At.UpperRight, Position = new(-6, 2) };
    readonly Avatar imgHero = new(size: 38) { Anchor = At.UpperRight, Position = new(6, -8), IsTouchable = false, Active = false };

    public GearPieceCell() : base(Side)
    {
        Height = Side; // the gold under a chosen one must not move its row
        Compose(txtEnhanceLevel, imgHero);
    }

    public void Show(GearPiece piece)
    {
        ShowItemOnly(piece.Picture, (int)piece.Rarity);
        Tag($"{piece.Level}");
        txtEnhanceLevel.Text = piece.Enhanced > 0 ? $"+{piece.Enhanced}" : "";
        imgHero.Active = piece.Hero != "";
        imgHero.LoadAvatar(piece.Hero);
    }

    /// <summary>There is room for one more.</summary>
    public void ShowRoom(EquipmentType type)
    {
        Name = "";
        ShowEmpty($"Images/Equipment/Icon/{type}");
        txtEnhanceLevel.Text = "";
        imgHero.Active = false;
    }
}
