using Velduran.Engine;

namespace Velduran;

/// <summary>Pages side by side: however the finger throws them, one comes to rest in the middle.</summary>
sealed class DynamicScrollView : Scroll
{
    const float SnapsBelow = 150;

    readonly Row pages;
    bool isFree;

    public DynamicScrollView(float gap = 0) : base(isVertical: false)
    {
        pages = new(gap) { Stretch = Stretch.Height };
        Compose(pages);
    }

    protected override Node Inside => pages;

    /// <summary>A page has come to the middle, counted from 0.</summary>
    public Action<int>? m_OnEndScroll { get; set; }

    public int Current { get; private set; }

    public void ScrollToItem(int index)
    {
        Current = Math.Clamp(index, 0, pages.Children.Count - 1);
        isFree = false;
        ScrollTo((UiNode)pages.Children[Current]);
        m_OnEndScroll?.Invoke(Current);
    }

    protected override void EveryFrame()
    {
        base.EveryFrame();
        if (IsPressed) isFree = true;
        else if (isFree && Math.Abs(Speed) < SnapsBelow) ScrollToItem(Nearest());
    }

    int Nearest()
    {
        int nearest = 0;
        for (int i = 1; i < pages.Children.Count; i++)
            if (Distance(i) < Distance(nearest)) nearest = i;
        return nearest;
    }

    float Distance(int page) => Math.Abs(((UiNode)pages.Children[page]).PointIn(this, At.Middle).X - Width / 2);
}
