using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>The one finger or mouse: turns what the window sees into presses, drags and clicks of touch areas.</summary>
public sealed class Finger
{
    /// <summary>Points that it may tremble before a press becomes a drag.</summary>
    const float Tremble = 10;

    /// <summary>Points around the last touch that count as the same place.</summary>
    const float SamePlace = 60;

    /// <summary>Touches that follow each other sooner on one place are one series.</summary>
    const double ShortRest = 0.31;

    /// <summary>What the player has asked for is seen at a glance.</summary>
    internal const double Glance = 0.25;

    /// <summary>Seconds in which what comes by itself is seen, and after which a hand that touches nothing is free.</summary>
    public const float Moment = 0.8f;

    readonly Interface ui;
    readonly Clock clock;
    readonly Queue<(Vector2 Place, bool IsDown)> seen = new();
    readonly List<TouchArea> beneath = [];
    TouchArea? held, lit;
    (Canvas? Page, string? Name, double Since) series; // without a name it began on words that lay over everything
    Vector2 start;
    double pressTime, letGoAt = double.NegativeInfinity, uncoveredAt = double.NegativeInfinity;
    float wheel;
    bool isDragging, isTaken, wantsBack;

    internal Finger(Interface ui, Clock clock) => (this.ui, this.clock) = (ui, clock);

    /// <summary>In pixels of the window.</summary>
    public Vector2 Place { get; private set; }

    public bool IsDown { get; private set; }

    /// <summary>Real seconds since it touched anything.</summary>
    public double RestsFor => IsDown ? 0 : clock.RealNow - letGoAt;

    /// <summary>It is a mouse over the window: it points at things without touching them.</summary>
    public bool Hovers { get; set; }

    /// <summary>The mouse is over something that can be written into.</summary>
    public bool PointsAtText { get; private set; }

    /// <summary>Any press anywhere, before whoever lies there feels it.</summary>
    public event Action? Pressed;

    /// <summary>Every click that reached something, for sounds and statistics.</summary>
    public event Action<TouchArea>? Clicked;

    /// <summary>Whoever hears of a press can keep it: nothing feels this touch then, whatever lies there.</summary>
    public void Take() => isTaken = true;

    /// <summary>What the window saw; it takes effect at the start of the next frame.</summary>
    public void See(Vector2 place, bool isDown, float wheelNotches = 0, bool backPressed = false)
    {
        seen.Enqueue((place, isDown));
        wheel += wheelNotches;
        wantsBack |= backPressed;
    }

    /// <summary>A short tap at a pixel of the window, at once. It is meant for what lies there, and the hand rests before and after it.</summary>
    public void Tap(Vector2 pixel)
    {
        ui.LayOut();
        IsAnswered = true;
        Feel(pixel, isDown: true, isMeant: true);
        Feel(pixel, isDown: false);
        (IsAnswered, letGoAt) = (false, double.NegativeInfinity);
    }

    /// <summary>Taps the middle of a node as a player would; false when something else lies over it.</summary>
    public bool Tap(UiNode node)
    {
        node.LayOutNow();
        Vector2 middle = node.Place.Apply(node.Size / 2);
        for (Node? hit = ui.Hit(middle); hit != node; hit = hit.Parent)
            if (hit == null) return false;
        Tap(middle);
        return true;
    }

    /// <summary>What happens now is the answer to a touch or to the back key.</summary>
    internal bool IsAnswered { get; set; }

    /// <summary>The player is done with a page. What it has covered is news to a finger that was on it.</summary>
    internal void Leave(Canvas page)
    {
        if (page == series.Page) (uncoveredAt, series.Page) = (clock.RealNow, null);
    }

    internal void Act()
    {
        IsAnswered = true;
        try { ActOnAll(); }
        catch (Exception error) { Log.Error("What the player touched failed", error); }
        IsAnswered = false;
    }

    void ActOnAll()
    {
        while (seen.TryDequeue(out var now)) Feel(now.Place, now.IsDown);
        if (held is { IsAwake: true }) held.Held((float)(clock.RealNow - pressTime));
        var (turned, goesBack) = (wheel, wantsBack);
        (wheel, wantsBack) = (0, false);
        if (turned != 0)
            foreach (TouchArea area in FindBeneath(Place))
                if (area.Wheeled(turned)) break;
        if (goesBack) ui.GoBack();
        TouchArea? pointedAt = Hovers && !IsDown ? FindBeneath(Place).FirstOrDefault() : null;
        PointsAtText = pointedAt is { TakesText: true };
        LightUp(pointedAt is { LightsUp: true } ? pointedAt : null);
    }

    void LightUp(TouchArea? area)
    {
        lit?.IsLit = false;
        lit = area;
        lit?.IsLit = true;
    }

    void Feel(Vector2 place, bool isDown, bool isMeant = false)
    {
        Vector2 way = place - Place;
        Place = place;
        if (held is { IsAwake: false })
        {
            held.Release();
            held = null;
        }
        bool wasDown = IsDown;
        IsDown = isDown;
        if (isDown && !wasDown) Press(isMeant);
        else if (isDown && way != Vector2.Zero) Move(way);
        else if (!isDown && wasDown) LetGo();
    }

    void Press(bool isMeant)
    {
        isTaken = false;
        Pressed?.Invoke();
        double lastLook = clock.RealNow - clock.RealDelta; // long frames do not turn quick taps into slow ones
        bool isQuick = lastLook < Math.Max(letGoAt, uncoveredAt) + ShortRest && Vector2.Distance(Place, start) < SamePlace * Canvas.PixelsPerPointIn(ui.Window);
        (start, pressTime, isDragging) = (Place, clock.RealNow, false);
        if (isTaken)
        {
            series = (null, null, uncoveredAt = clock.RealNow);
            return;
        }
        List<TouchArea> areas = FindBeneath(Place);
        TouchArea? touched = areas.FindLast(static area => area.Intercepts()) ?? areas.FirstOrDefault();
        if (!isQuick) series = (touched?.Canvas, touched?.Name ?? "", clock.RealNow);
        if (!isMeant && touched != null && !IsMeant(touched)) return;
        held = touched;
        held?.Press(PointOn(held));
    }

    /// <summary>
    /// Is what lies here newer than the first of these quick taps? Then they were not meant for it, and it hears the finger after
    /// a short rest, or a moment later where a tap costs nothing, or where the page or the words over it came by themselves. Any
    /// other tap begins a series of its own, also one that comes before the page could be seen.
    /// </summary>
    bool IsMeant(TouchArea touched)
    {
        Canvas page = touched.Canvas!;
        double now = clock.RealNow, isThisSince = Math.Max(uncoveredAt, Math.Max(page.ShownSince, touched.MeansThisSince));
        if (touched.Name != series.Name) isThisSince = Math.Max(isThisSince, touched.AwakeSince); // whoever claims row after row means each of them
        if (isThisSince >= series.Since)
        {
            bool feelsSoon = touched.CostsNothing || series.Name == null || page.CameByItself && page.ShownSince >= series.Since;
            if (!feelsSoon || now < isThisSince + Moment) return false;
            series = (page, touched.Name, now);
        }
        return page.IsSeen;
    }

    void Move(Vector2 way)
    {
        if (held == null) return;
        if (!isDragging)
        {
            Vector2 whole = Place - start;
            if (whole.Length() < Tremble * Canvas.PixelsPerPointIn(ui.Window)) return;
            for (Node? node = held; node != null; node = node.Parent)
                if (node is TouchArea area && area.TakesDrag(whole))
                {
                    HandOverTo(area);
                    isDragging = area.IsDragged = true;
                    break;
                }
            if (!isDragging) return;
            way = whole;
        }
        Affine toOwn = held.Place.Inverse();
        held.Dragged(toOwn.Apply(Place), toOwn.Apply(Place) - toOwn.Apply(Place - way));
    }

    void HandOverTo(TouchArea area)
    {
        if (area == held) return;
        held!.Release();
        held = area;
        held.Press(PointOn(held));
    }

    void LetGo()
    {
        letGoAt = clock.RealNow;
        if (held is not { } area) return;
        bool clicks = !isDragging && area.IsPressed && area.IsCovering(PointOn(area));
        held = null;
        area.Release();
        if (!clicks) return;
        Clicked?.Invoke(area);
        area.Click();
    }

    Vector2 PointOn(UiNode node) => node.Place.Inverse().Apply(Place);

    /// <summary>From the topmost node at this pixel up to its canvas.</summary>
    List<TouchArea> FindBeneath(Vector2 pixel)
    {
        beneath.Clear();
        for (Node? node = ui.Hit(pixel); node != null; node = node.Parent)
            if (node is TouchArea area) beneath.Add(area);
        return beneath;
    }
}
