using Velduran.Engine;

namespace Velduran;

/// <summary>For a player who has no piece of some gear yet: who has them, what there is, and the way there.</summary>
sealed class GearPromise : Showcase
{
    /// <param name="owner">Whoever has some.</param>
    /// <param name="pieces">The picture of each kind, the plainest first.</param>
    public GearPromise(UiNode owner, IEnumerable<string> pieces, string text, Button way)
    {
        (Stretch, RaysAt) = (Stretch.Both, new(0.5f, 0.28f));
        (way.Width, way.Height, way.Letters) = (330, 92, Theme.Button.Sized(28));
        var told = new Label(text, Theme.Warm.Sized(25)) { Stretch = Stretch.Width, Lines = 3, Align = At.Middle, Margin = new(30, 0) };
        BaseSlotItem[] kinds = [.. pieces.Index().Select(Hang)];
        var shelf = new Grid(columns: (kinds.Length + 1) / 2, gapX: 8, gapY: 10) { Align = At.Top, Content = kinds };
        Compose(new Column(gap: 34) { Stretch = Stretch.Both, Align = At.Middle, Padding = new(10, 0), Content = [owner, told, shelf, way] });
    }

    static BaseSlotItem Hang((int Index, string Picture) piece)
    {
        var cell = new BaseSlotItem(92) { IsTouchable = false };
        cell.ShowItemOnly(piece.Picture, Math.Min(piece.Index, (int)ItemRarity.SSS));
        return cell;
    }
}
