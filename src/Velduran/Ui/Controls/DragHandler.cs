using Velduran.Engine;

namespace Velduran;

/// <summary>Tells when the finger begins and ends to drag the list or slider that this is on.</summary>
sealed class DragHandler : Component
{
    bool isDragged;

    public Action? onBeginDrag { get; set; }

    public Action? onEndDrag { get; set; }

    protected override void EveryFrame() => Tell(((TouchArea)Node).IsDragged);

    protected override void Disabled() => Tell(false);

    void Tell(bool now)
    {
        if (now == isDragged) return;
        isDragged = now;
        (now ? onBeginDrag : onEndDrag)?.Invoke();
    }
}
