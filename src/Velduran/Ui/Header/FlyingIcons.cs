/*
 * Keeps all icons in flight in one array of structs, of which only the first count entries are
 * alive. Throw appends them, EveryFrame ages them and drops those that have landed, and Paint asks
 * Look where each one is. An icon's position is never stored: it follows from its Time, which runs
 * through jump, rest and flight. OnMoveFinish then plays the sound and bumps the counter.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Icons that jump out of something, wait for a moment and fly to their counter, which bumps when they arrive. They are
/// drawn by one node, so that a fight makes nothing for its coins.
/// </summary>
sealed class FlyingIcons : Canvas
{
    /// <param name="Scatter">How far they jump at most.</param>
    /// <param name="Jump">Seconds of the jump.</param>
    /// <param name="Rest">Seconds until they fly on.</param>
    /// <param name="Apart">Seconds between two of them.</param>
    public readonly record struct Way(float Scatter, float Jump, float Rest, float Apart)
    {
        public static readonly Way FromBattle = new(34, 0.2f, 0.1f, 0.06f), FromReward = new(100, 0.3f, 0.25f, 0.02f);
    }

    struct CoinMoveFX
    {
        public Picture Picture;
        public UiNode Counter;
        public Way Way;
        public Vector2 Start, Away, Target;
        public float Size, Time;
    }

    const float FlightSeconds = 0.5f, Bend = 0.22f;

    readonly Random random = new();
    CoinMoveFX[] icons = new CoinMoveFX[64];
    int count;

    public FlyingIcons(int order) : base("flying icons", order) => IsTouchable = false;

    public int Count => count;

    /// <param name="start">On this canvas.</param>
    public void Throw(Picture picture, float size, Vector2 start, UiNode counter, int amount, Way way)
    {
        // Taken once per throw, so icons on their way do not follow a counter that moves.
        Vector2 target = counter.PointIn(this, At.Middle);
        // Grows to twice the need: 60 in flight and 10 more make 140 places.
        if (count + amount > icons.Length) Array.Resize(ref icons, (count + amount) * 2);
        for (int i = 0; i < amount; i++)
        {
            var (sin, cos) = MathF.SinCos(random.NextSingle() * MathHelper.TwoPi);
            // The root spreads the icons evenly over the disc instead of crowding its middle. Time
            // starts below zero to space them out: the third of a fight begins at -0.12 and stays
            // unseen until it reaches 0.
            icons[count++] = new()
            {
                Picture = picture, Counter = counter, Way = way, Size = size, Target = target,
                Start = start, Away = start + new Vector2(cos, sin) * way.Scatter * MathF.Sqrt(random.NextSingle()),
                Time = -i * way.Apart,
            };
        }
    }

    protected override void EveryFrame()
    {
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            ref CoinMoveFX icon = ref icons[i];
            icon.Time += Clock.RealDelta;
            // Survivors move forward in place, which is possible because kept never passes i. An
            // icon from battle lives 0.2 + 0.1 + 0.5 = 0.8 seconds.
            if (icon.Time < icon.Way.Jump + icon.Way.Rest + FlightSeconds) icons[kept++] = icon;
            else OnMoveFinish(icon);
        }
        // The places behind the living would otherwise hold on to their pictures and counters.
        Array.Clear(icons, kept, count - kept);
        count = kept;
    }

    protected override void Paint(Painter painter)
    {
        for (int i = 0; i < count; i++)
        {
            ref readonly CoinMoveFX icon = ref icons[i];
            if (icon.Time < 0) continue;
            var (place, size) = Look(icon);
            painter.Draw(icon.Picture, place - new Vector2(size / 2), new(size), Color.White);
        }
    }

    static (Vector2 Place, float Size) Look(in CoinMoveFX icon)
    {
        float jumped = Math.Min(1, icon.Time / icon.Way.Jump), flown = (icon.Time - icon.Way.Jump - icon.Way.Rest) / FlightSeconds;
        // Until the flight begins the icon jumps out, fast at first: after half the jump it has
        // gone 0.75 of the way. It starts at 0.4 of its size and is full after 0.6 of the jump.
        if (flown <= 0) return (Vector2.Lerp(icon.Start, icon.Away, jumped * (2 - jumped)), icon.Size * Math.Min(1, 0.4f + jumped));

        // Starts and ends gently: a quarter of the time gives about 0.16 of the path.
        flown = flown * flown * (3 - 2 * flown);
        Vector2 way = icon.Target - icon.Away;
        // The control point lies beside the middle, at a right angle to the way: 22 points off for
        // a way of 100.
        Vector2 aside = (icon.Away + icon.Target) / 2 + new Vector2(way.Y, -way.X) * Bend;
        return (MyUtils.Bezier(flown, icon.Away, aside, icon.Target), icon.Size);
    }

    static void OnMoveFinish(in CoinMoveFX icon)
    {
        if (icon.Way == Way.FromBattle) SoundConfig.getInstance().PlaySoundCoinOfFight();
        else SoundConfig.getInstance().PlaySoundCoinCollect();
        if (icon.Counter.IsAwake && icon.Counter.Above<CurrencyPill>() is { } pill) pill.Bump();
    }
}
