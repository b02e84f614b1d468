using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>
/// A rectangle on a <see cref="Canvas"/>, in points, y down. Its parent gives it a place (the whole parent, a cell of a
/// row or grid); in there it stands at its <see cref="Anchor"/>, moved by <see cref="Node.Position"/>. So a position is
/// counted from the upper left corner unless anchored elsewhere, and motions never fight with the layout.
/// Without a size it is as large as what it shows, as far as there is room.
/// </summary>
public partial class UiNode(string name = "") : Node(name), ITinted
{
    Vector2 wish = new(float.NaN);

    /// <summary>Multiplies the colours of this and everything on it.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Fades this and everything on it.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>The pictures of this and of everything on it are brighter: the mouse points at it.</summary>
    public bool IsLit { get; internal set; }

    /// <summary>What lies on this: <c>new Row { Gap = 8, Content = [icon, name] }</c>.</summary>
    public IEnumerable<Node> Content
    {
        init { foreach (Node child in value) Add(child); }
    }

    /// <summary>Where <see cref="Content"/> goes: pieces with a frame or title of their own name the part within.</summary>
    protected virtual Node Inside => this;

    public override void Add(Node child)
    {
        if (Inside == this) base.Add(child);
        else Inside.Add(child);
    }

    /// <summary>Puts together what this consists of, before anything is added to it.</summary>
    protected void Compose(params ReadOnlySpan<Node> parts)
    {
        foreach (Node part in parts) base.Add(part);
    }

    /// <summary>
    /// Shows one view for each row. Views are used again, missing ones are made and the rest is switched off:
    /// <c>list.Fill(gifts, (GiftCard card, DBGift gift) => card.Show(gift))</c>.
    /// </summary>
    public void Fill<TView, TRow>(IEnumerable<TRow> rows, Action<TView, TRow> show) where TView : UiNode, new()
    {
        Node home = Inside;
        int next = 0;
        foreach (TRow row in rows)
        {
            while (next < home.Children.Count && home.Children[next] is not TView) next++;
            if (next == home.Children.Count) home.Add(new TView());
            var view = (TView)home.Children[next++];
            view.Active = true;
            show(view, row);
        }
        for (; next < home.Children.Count; next++)
            if (home.Children[next] is TView unused) unused.Active = false;
    }

    /// <summary>The size that the layout found; setting it fixes both sides.</summary>
    public Vector2 Size
    {
        get => size;
        set => Change(ref wish, value);
    }

    private protected bool HasFixedWidth => !float.IsNaN(wish.X);

    private protected bool HasFixedHeight => !float.IsNaN(wish.Y);

    /// <summary>Setting it fixes this side; <see cref="float.NaN"/> lets it follow the content again.</summary>
    public float Width
    {
        get => size.X;
        set => Change(ref wish, new(value, wish.Y));
    }

    public float Height
    {
        get => size.Y;
        set => Change(ref wish, new(wish.X, value));
    }

    /// <summary>The point of the given place and of this rectangle that lie on each other, see <see cref="At"/>.
    /// Without one the parent's <see cref="Align"/> decides.</summary>
    public Vector2? Anchor
    {
        get => anchor;
        set => Change(ref anchor, value);
    }

    /// <summary>In a row or column, what stretches along it shares the room that the others leave.</summary>
    public Stretch Stretch
    {
        get => stretch;
        set => Change(ref stretch, value);
    }

    /// <summary>Room kept free around this.</summary>
    public Edges Margin
    {
        get => margin;
        set => Change(ref margin, value);
    }

    /// <summary>Room kept free between the edges and what lies on this.</summary>
    public Edges Padding
    {
        get => padding;
        set => Change(ref padding, value);
    }

    /// <summary>Where children without an anchor stand.</summary>
    public Vector2 Align
    {
        get => align;
        set => Change(ref align, value);
    }

    /// <summary>The point that stays in place while this is scaled and turned.</summary>
    public Vector2 Pivot { get; set; } = At.Middle;

    /// <summary>Cuts off what sticks out.</summary>
    public bool Clips { get; set; }

    /// <summary>Stops touches: what lies behind does not feel them.</summary>
    public bool Blocks { get; set; }

    /// <summary>When false, neither this nor anything on it is touched.</summary>
    public bool IsTouchable { get; set; } = true;

    /// <summary>The canvas that this lies on.</summary>
    public Canvas? Canvas => Above<Canvas>();

    /// <summary>Where a point of this rectangle lies in the space of another, for things that fly from one to the other.</summary>
    public Vector2 PointIn(UiNode other, Vector2 point)
    {
        LayOutNow();
        other.LayOutNow();
        return other.Place.Inverse().Apply(Place.Apply(point * size));
    }

    protected override Affine LocalPlace(Vector2 position)
    {
        Vector2 start = corner + position;
        if (Rotation == 0 && Scale == Vector2.One) return Affine.Move(start.X, start.Y);
        Vector2 pivot = Pivot * size;
        return Affine.Move(-pivot.X, -pivot.Y) * Affine.Create(start + pivot, -Rotation, Scale);
    }

    /// <summary>Draws what this shows, beneath its children, in a space that starts at its upper left corner.</summary>
    protected virtual void Paint(Painter painter) { }

    internal void PaintTree(Painter painter)
    {
        if (Alpha <= 0) return;
        var (view, tint, clip, isLit) = (painter.View, painter.Tint, painter.Clip, painter.IsLit);
        painter.IsLit |= IsLit;
        painter.View = LocalPlace(Position) * view;
        painter.Tint = Painter.Multiply(tint, Color * Alpha);
        if (Clips) painter.Clip = Rectangle.Intersect(clip, PixelsOf(painter.View));

        if (!painter.Clip.IsEmpty)
        {
            Paint(painter);
            for (int i = 0; i < Children.Count; i++)
                if (Children[i] is UiNode { Active: true } child && child.MayShowIn(painter)) child.PaintTree(painter);
        }
        (painter.View, painter.Tint, painter.Clip, painter.IsLit) = (view, tint, clip, isLit);
    }

    /// <summary>Long lists draw only the rows in sight; badges may stick out of their row a little.</summary>
    bool MayShowIn(Painter painter)
    {
        const float SticksOut = 60;
        if (!painter.IsClipped || size == Vector2.Zero) return true;
        Vector2 from = painter.View.Apply(corner + Position - new Vector2(SticksOut));
        Vector2 to = painter.View.Apply(corner + Position + size + new Vector2(SticksOut));
        Rectangle clip = painter.Clip;
        return to.X > clip.Left && from.X < clip.Right && to.Y > clip.Top && from.Y < clip.Bottom;
    }

    Rectangle PixelsOf(in Affine view)
    {
        Vector2 from = view.Apply(Vector2.Zero), to = view.Apply(size);
        int left = (int)MathF.Round(Math.Min(from.X, to.X)), top = (int)MathF.Round(Math.Min(from.Y, to.Y));
        return new(left, top, (int)MathF.Round(Math.Max(from.X, to.X)) - left, (int)MathF.Round(Math.Max(from.Y, to.Y)) - top);
    }

    private protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        LayoutChanged();
    }
}
