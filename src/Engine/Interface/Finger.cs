using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>The one finger or mouse: turns what the window sees into presses, drags and clicks of touch areas.</summary>
public sealed class Finger
{
    /// <summary>Points that it may tremble before a press becomes a drag.</summary>
    const float Tremble = 10;

    /// <summary>Points around the last touch that count as the same place.</summary>
    const float SamePlace = 60;

    /// <summary>Touches that follow each other sooner on one place are quick.</summary>
    const double ShortRest = 0.31;

    /// <summary>What the player has asked for is seen at a glance.</summary>
    internal const double Glance = 0.25;

    /// <summary>Seconds in which what comes by itself is seen, and after which a hand that touches nothing is free.</summary>
    public const float Moment = 0.8f;

    readonly Interface ui;
    readonly Clock clock;
    readonly Queue<(Vector2 Place, bool IsDown)> seen = new();
    readonly List<TouchArea> beneath = [];
    TouchArea? held, early, lit; // early: what lies under a finger that came down too soon to mean it
    (Canvas? Page, string? Name, double At) felt; // the last touch that was meant, or when the finger came here; without a name for words that lay over everything
    Vector2 start;
    double pressTime, quickSince, letGoAt = double.NegativeInfinity, uncoveredAt = double.NegativeInfinity;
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
    public bool IsAnswered { get; internal set; }

    /// <summary>The player is done with a page. What it has covered is news to a finger that was on it.</summary>
    internal void Leave(Canvas page)
    {
        if (page == felt.Page) (uncoveredAt, felt.Page) = (clock.RealNow, null);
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
        if (early is { CostsNothing: true } && clock.RealNow >= pressTime + Moment && FindBeneath(Place).Contains(early)) Hold(early); // whoever stays on it means it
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
        if (early is { IsAwake: false }) early = null;
        bool wasDown = IsDown;
        IsDown = isDown;
        if (isDown && !wasDown) Press(isMeant);
        else if (isDown && way != Vector2.Zero) Move(way);
        else if (!isDown && wasDown) LetGo();
    }

    void Press(bool isMeant)
    {
        (isTaken, early) = (false, null);
        Pressed?.Invoke();
        double now = clock.RealNow, lastLook = now - clock.RealDelta; // long frames do not turn quick taps into slow ones
        bool stays = Vector2.Distance(Place, start) < SamePlace * Canvas.PixelsPerPointIn(ui.Window);
        if (!stays || lastLook >= Math.Max(letGoAt, uncoveredAt) + ShortRest) quickSince = now;
        (start, pressTime, isDragging) = (Place, now, false);
        if (isTaken)
        {
            felt = (null, null, uncoveredAt = now);
            return;
        }
        List<TouchArea> areas = FindBeneath(Place);
        TouchArea? touched = areas.FindLast(static area => area.Intercepts()) ?? areas.FirstOrDefault();
        if (!stays) felt.At = now; // whoever moves there sees it
        if (touched == null) return;
        if (isMeant || IsMeant(touched)) Hold(touched);
        else early = touched;
    }

    void Hold(TouchArea touched)
    {
        felt = (touched.Canvas, touched.Name, pressTime = clock.RealNow);
        (held, early) = (touched, null);
        held.Press(PointOn(held));
    }

    /// <summary>
    /// What has come under a finger that stayed on its place hears it a moment later, or at a glance where a tap costs nothing. Quick
    /// taps that began before it came were meant for something else: where a tap costs nothing they wait for that moment, too, and
    /// elsewhere until the hand has rested, unless the page or the words over it came by themselves.
    /// </summary>
    bool IsMeant(TouchArea touched)
    {
        Canvas page = touched.Canvas!;
        double cameAt = Math.Max(uncoveredAt, Math.Max(page.ShownSince, touched.MeansThisSince));
        if (touched.Name != felt.Name) cameAt = Math.Max(cameAt, touched.AwakeSince); // whoever claims row after row means each of them
        if (!page.IsSeen || cameAt < felt.At) return page.IsSeen;
        bool isNew = clock.RealNow < cameAt + Moment, isHurried = cameAt >= quickSince;
        if (touched.CostsNothing) return !(isNew && isHurried);
        bool cameByItself = felt.Name == null || page.CameByItself && page.ShownSince >= felt.At;
        return !isNew && (!isHurried || cameByItself);
    }

    void Move(Vector2 way)
    {
        if ((held ?? early) is not { } touched) return;
        if (!isDragging)
        {
            Vector2 whole = Place - start;
            if (whole.Length() < Tremble * Canvas.PixelsPerPointIn(ui.Window)) return;
            for (Node? node = touched; node != null; node = node.Parent)
                if (node is TouchArea area && area.TakesDrag(whole))
                {
                    HandOverTo(area);
                    isDragging = area.IsDragged = true;
                    break;
                }
            if (!isDragging) return;
            way = whole;
        }
        Affine toOwn = held!.Place.Inverse();
        held.Dragged(toOwn.Apply(Place), toOwn.Apply(Place) - toOwn.Apply(Place - way));
    }

    void HandOverTo(TouchArea area)
    {
        if (area == held) return;
        held?.Release();
        (held, early) = (area, null);
        held.Press(PointOn(held));
    }

    void LetGo()
    {
        (letGoAt, early) = (clock.RealNow, null);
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
