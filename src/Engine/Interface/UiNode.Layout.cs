using Microsoft.Xna.Framework;

namespace Velduran.Engine;

public partial class UiNode
{
    Vector2 size, corner, align;
    Vector2? anchor;
    Stretch stretch;
    Edges margin, padding;
    bool isSettled;
    (Vector2 Room, Vector2 Size)? fit;

    /// <summary>The rectangle within the padding.</summary>
    protected Vector2 InnerCorner => new(padding.Left, padding.Top);

    protected Vector2 InnerSize => Vector2.Max(Vector2.Zero, size - Around(padding));

    private protected bool FollowsWidth => (stretch & Stretch.Width) != 0;

    private protected bool FollowsHeight => (stretch & Stretch.Height) != 0;

    /// <summary>A picture that follows its surroundings does not widen them.</summary>
    private protected Vector2 UnlessStretched(Vector2 natural) => new(FollowsWidth ? 0 : natural.X, FollowsHeight ? 0 : natural.Y);

    /// <summary>Settles the layout of everything around this now, instead of at the end of the frame.</summary>
    public void LayOutNow()
    {
        UiNode top = this;
        while (top.Parent is UiNode above) top = above;
        top.SettleAsTop();
    }

    /// <summary>Something changed that may change sizes: this and what lies around it are laid out anew.</summary>
    protected void LayoutChanged()
    {
        for (UiNode? node = this; node != null && (node.isSettled || node.fit != null); node = node.Parent as UiNode)
            (node.isSettled, node.fit) = (false, null);
    }

    protected override void ChildrenChanged() => LayoutChanged();

    /// <summary>The size that the content wants, of itself or when it may take up to <paramref name="room"/>, which can be endless.</summary>
    protected virtual Vector2 Measure(Vector2 room)
    {
        Vector2 needed = Vector2.Zero;
        foreach (UiNode child in Parts) needed = Vector2.Max(needed, child.Position + child.OuterFit(room));
        return needed;
    }

    /// <summary>Gives each child its place.</summary>
    protected virtual void Arrange()
    {
        foreach (UiNode child in Parts) child.Settle(InnerCorner, InnerSize, align);
    }

    /// <summary>It can do with less width than it wants: a text, whose letters shrink.</summary>
    internal virtual bool CanBeNarrower => false;

    /// <summary>It has its place, and is not arranged again unless its size changes.</summary>
    private protected bool IsSettled => isSettled;

    /// <summary>The children that take part in the layout.</summary>
    protected PartsOf Parts => new(this);

    /// <summary>The size that this wants, margins included.</summary>
    protected internal Vector2 OuterFit(Vector2 room)
    {
        if (fit is not { } known || known.Room != room)
        {
            Vector2 wanted = wish;
            if (float.IsNaN(wish.X) || float.IsNaN(wish.Y))
            {
                Vector2 outside = Around(margin);
                Vector2 own = Or(wish, room - outside);
                wanted = Or(wish, Measure(own - Around(padding)) + Around(padding));
            }
            fit = known = (room, wanted);
        }
        return known.Size + Around(margin);
    }

    /// <summary>Stands where its anchor says in a place given by the parent.</summary>
    protected internal void Settle(Vector2 placeCorner, Vector2 placeSize, Vector2 parentAlign)
    {
        Vector2 outside = Around(margin), room = placeSize - outside;
        Vector2 own = OuterFit(placeSize) - outside;
        if (FollowsWidth || !HasFixedWidth && own.X > room.X) own.X = Math.Max(0, room.X);
        if (FollowsHeight || !HasFixedHeight && own.Y > room.Y) own.Y = Math.Max(0, room.Y);
        corner = placeCorner + new Vector2(margin.Left, margin.Top) + (room - own) * (anchor ?? parentAlign);
        SettleAs(own);
    }

    private protected void SettleAs(Vector2 newSize)
    {
        if (isSettled && newSize == size) return;
        size = newSize;
        isSettled = true;
        Arrange();
    }

    /// <summary>Without a parent that lays it out this takes the size that it wants.</summary>
    private protected virtual void SettleAsTop() => SettleAs(OuterFit(new(float.PositiveInfinity)) - Around(margin));

    private protected static Vector2 Around(Edges edges) => new(edges.Left + edges.Right, edges.Top + edges.Bottom);

    static Vector2 Or(Vector2 wish, Vector2 otherwise) =>
        new(float.IsNaN(wish.X) ? otherwise.X : wish.X, float.IsNaN(wish.Y) ? otherwise.Y : wish.Y);

    /// <summary>Goes through them without allocating.</summary>
    protected struct PartsOf(UiNode parent)
    {
        int next;

        public UiNode Current { get; private set; } = null!;

        public readonly PartsOf GetEnumerator() => this;

        public bool MoveNext()
        {
            while (next < parent.Children.Count)
                if (parent.Children[next++] is UiNode { Active: true } child)
                {
                    Current = child;
                    return true;
                }
            return false;
        }
    }
}
