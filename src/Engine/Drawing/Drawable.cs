using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>What is seen in the world, sorted by layer, then order, then age.</summary>
public abstract class Drawable : Component, ITinted
{
    int layer, order;

    public int Layer
    {
        get => layer;
        set => SortAs(ref layer, value);
    }

    public int Order
    {
        get => order;
        set => SortAs(ref order, value);
    }

    public Color Color { get; set; } = Color.White;

    public float Alpha { get; set; } = 1;

    /// <summary>The one that it is drawn with: that of the stage, or a small one on a canvas.</summary>
    internal World World { get; set; } = null!;

    /// <summary>Comes with the space of the world already set.</summary>
    public abstract void Draw(Painter painter);

    void SortAs(ref int place, int value)
    {
        if (place == value) return;
        place = value;
        if (IsAwake) World.SortAgain();
    }
}
