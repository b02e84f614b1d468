using Velduran.Engine;

namespace Velduran;

/// <summary>Pages side by side: however the finger throws them, one comes to rest in the middle.</summary>
sealed class DynamicScrollView : Scroll
{
    readonly Row pages;
    bool isFree, isOnItsWay;

    public DynamicScrollView(float gap = 0) : base(isVertical: false)
    {
        pages = new(gap) { Stretch = Stretch.Height };
        Compose(pages);
        Add(new DragHandler { onBeginDrag = () => m_OnStartScroll?.Invoke() });
    }

    protected override Node Inside => pages;

    /// <summary>A throw that has become slower than so many points a second ends at the nearest page.</summary>
    public float minScrollSpeed { get; init; } = 150;

    /// <summary>Without it the pages stay wherever the finger leaves them.</summary>
    public bool dynamicMode { get; set; } = true;

    /// <summary>The pages begin to move, by the finger or by themselves.</summary>
    public Action? m_OnStartScroll { get; set; }

    /// <summary>A page has come to rest in the middle, counted from 1.</summary>
    public Action<int>? m_OnEndScroll { get; set; }

    /// <summary>Counted from 0.</summary>
    public int Current { get; private set; }

    public void ScrollToItem(int index)
    {
        if (pages.Children.Count == 0) return;
        Current = Math.Clamp(index, 0, pages.Children.Count - 1);
        (isFree, isOnItsWay) = (false, true);
        m_OnStartScroll?.Invoke();
        ScrollTo((UiNode)pages.Children[Current]);
    }

    protected override void EveryFrame()
    {
        base.EveryFrame();
        if (IsPressed) (isFree, isOnItsWay) = (true, false);
        else if (isFree && dynamicMode && Math.Abs(Speed) < minScrollSpeed) ScrollToItem(Nearest());
        else if (isOnItsWay && !IsMoving)
        {
            isOnItsWay = false;
            m_OnEndScroll?.Invoke(Current + 1);
        }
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
