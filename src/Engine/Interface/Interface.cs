using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Input;

namespace Velduran.Engine;

/// <summary>All canvases from the lowest to the topmost, and the finger that touches them.</summary>
public sealed class Interface
{
    readonly List<Canvas> canvases = [];

    internal Interface(Clock clock) => Finger = new Finger(this, clock);

    public Finger Finger { get; }

    public HeldKeys Keys { get; } = new();

    /// <summary>Size of the drawing area in pixels; without a window it is one pixel a point.</summary>
    public Point Window { get; set; } = Canvas.Reference.ToPoint();

    /// <summary>Every character that the keyboard writes, also '\b' for the backspace key and '\r' for both enter keys.</summary>
    public event Action<char>? Typed;

    /// <summary>Keys that write nothing but move in what is written; again and again while they are held.</summary>
    public event Action<Keys>? Edited;

    /// <summary>What the player has copied elsewhere and wants here.</summary>
    public event Action<string>? Pasted;

    internal IEnumerable<Canvas> SeenCanvases => canvases.Skip(FirstSeen);

    /// <summary>All that is shown, in the order of painting.</summary>
    public IEnumerable<UiNode> Seen => SeenCanvases.SelectMany(SeenOn);

    /// <summary>As if the keyboard had written it.</summary>
    public void Type(char character) => Typed?.Invoke(character);

    public void Edit(Keys key) => Edited?.Invoke(key);

    public void Paste(string text) => Pasted?.Invoke(text);

    /// <summary>The topmost node at a pixel of the window that stops touches.</summary>
    public UiNode? Hit(Vector2 pixel)
    {
        for (int i = canvases.Count - 1; i >= 0; i--)
            if (canvases[i].Hit(pixel) is { } found) return found;
        return null;
    }

    /// <summary>Whatever is topmost answers the back key.</summary>
    public void GoBack()
    {
        Finger.IsAnswered = true;
        int asked = canvases.Count - 1;
        while (asked >= 0 && !canvases[asked].GoBack()) asked--;
        Finger.IsAnswered = false;
    }

    internal void Add(Canvas canvas)
    {
        canvases.Add(canvas);
        SortAgain();
    }

    internal void Remove(Canvas canvas) => canvases.Remove(canvas);

    internal void SortAgain()
    {
        // Few and nearly sorted; unlike List.Sort this keeps the age among equals.
        for (int i = 1; i < canvases.Count; i++)
            for (int k = i; k > 0 && canvases[k - 1].Order > canvases[k].Order; k--)
                (canvases[k - 1], canvases[k]) = (canvases[k], canvases[k - 1]);
    }

    internal void HandleInput()
    {
        Keys.Act();
        Finger.Act();
    }

    internal void LayOut()
    {
        foreach (Canvas canvas in canvases) canvas.SettleIn(Window);
    }

    internal void Draw(Painter painter, Point window)
    {
        if (window != Window)
        {
            Window = window;
            LayOut();
        }
        painter.View = Affine.Identity;
        for (int i = Math.Max(0, FirstSeen); i < canvases.Count; i++) canvases[i].PaintTree(painter);
    }

    /// <summary>The canvas that hides all below it; -1 when the world is seen too.</summary>
    int FirstSeen => canvases.FindLastIndex(static canvas => canvas is { HidesTheRest: true, Alpha: >= 1 });

    public bool HidesWorld => FirstSeen >= 0;

    static IEnumerable<UiNode> SeenOn(UiNode node) =>
        node is { Active: true, Alpha: > 0 } && node.Scale.X * node.Scale.Y != 0 ? node.Children.OfType<UiNode>().SelectMany(SeenOn).Prepend(node) : [];
}
