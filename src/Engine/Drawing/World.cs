using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>Everything that the camera sees, in drawing order.</summary>
public sealed class World
{
    readonly record struct Entry(Drawable What, int Use, long Age);

    static readonly Comparison<Entry> byPlace = static (a, b) =>
    {
        int layers = a.What.Layer.CompareTo(b.What.Layer);
        if (layers != 0) return layers;
        int orders = a.What.Order.CompareTo(b.What.Order);
        return orders != 0 ? orders : a.Age.CompareTo(b.Age);
    };

    readonly List<Entry> drawables = [];
    long age;
    bool isSorted = true;

    /// <summary>Nothing of the world is drawn without one.</summary>
    public Camera? Camera { get; set; }

    /// <summary>Off while a page covers the whole window.</summary>
    public bool IsShown { get; set; } = true;

    /// <summary>Where nobody draws, as while the window is minimised, those who went to sleep are dropped before the list would grow.</summary>
    internal void Add(Drawable drawable)
    {
        drawable.World = this;
        if (drawables.Count == drawables.Capacity) DropSleepers();
        drawables.Add(new(drawable, drawable.Uses, age++));
        isSorted = false;
    }

    internal void SortAgain() => isSorted = false;

    internal void Draw(Painter painter, Point window)
    {
        if (!IsShown || Camera is not { IsAwake: true } camera) return;
        painter.View = camera.ToWindow(window);
        DrawAll(painter);
    }

    internal void DrawAll(Painter painter)
    {
        Sort();
        foreach (Entry entry in drawables) entry.What.Draw(painter);
    }

    void DropSleepers() => drawables.RemoveAll(static entry => entry.What.Uses != entry.Use);

    void Sort()
    {
        DropSleepers();
        if (!isSorted) drawables.Sort(byPlace);
        isSorted = true;
    }
}
