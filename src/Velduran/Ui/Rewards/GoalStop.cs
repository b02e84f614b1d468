/*
 * Shows one goal of a progress bar with its prize above it, and moves the prize while it can be
 * claimed. Show takes the goal's present state, has the subclass draw the prize through ShowPrize,
 * colours the goal by progress and calls Move when readiness changes. GoalChest, GoalPrize and
 * GoalPin differ in their Measures, given once to the constructor, and in how they draw the prize.
 * Claiming is not done here; whoever does it reads Shown and ChestToOpen.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>One goal of a <see cref="ChestBar{TStop}"/> and what stands over it. When it is ready it grows, shines and hops.</summary>
abstract class GoalStop : Pressable
{
    public const float GoalSize = 40;
    const float Hop = 9, HopSeconds = 0.12f, HopsEvery = 2;

    static readonly Color dimmed = new(140, 130, 150), waiting = new(0x4a, 0x33, 0x6e), reached = new(0xff, 0xd0, 0x4a);

    readonly Rays rays;
    /// <summary>
    /// Two nodes, because two motions run at once: the holder grows and the hopper inside it hops,
    /// and each can be reset without disturbing the other's property.
    /// </summary>
    readonly UiNode holder, hopper;
    readonly Image check;
    readonly Cutout disc = new((Picture?)null) { Stretch = Stretch.Both, Margin = 3, Radius = GoalSize };
    readonly Label goal = new("", Theme.Body.Sized(17)) { Size = new(GoalSize - 10, GoalSize), Anchor = At.Middle, Align = At.Middle };
    Claimable? shown;

    protected GoalStop(Measures shape, UiNode prize)
    {
        (Shape, Prize, Size) = (shape, prize, new(shape.Width, shape.Height));
        rays = new(shape.Height * 1.15f);
        check = Badges.Badge("claimable", 30, shape.CheckAt, outwards: 4);
        Look = new() { Content = [prize, check] };
        hopper = new() { Content = [Look] };
        // With its pivot at the bottom the prize grows upwards and its foot stays on the bar. The
        // rays sit beside the hopper, so they grow with the prize but do not hop along.
        holder = new() { Anchor = At.Bottom, Pivot = At.Bottom, Position = new(0, -shape.StandsAt), Content = [new UiNode { Size = Vector2.Zero, Anchor = At.Middle, Content = [rays] }, hopper] };
        // The disc lies 3 inside this rim, which leaves a plum ring around it. Without a disc the
        // number may use the full width, 84 for a pin instead of 30.
        var rim = new Cutout((Picture?)null) { Stretch = Stretch.Both, Radius = GoalSize, Color = Theme.Plum, Active = shape.HasDisc };
        (disc.Active, goal.Width) = (shape.HasDisc, shape.HasDisc ? GoalSize - 10 : shape.Width);
        Compose(holder, new UiNode { Size = new(shape.Width, GoalSize), Anchor = At.Bottom, Content = [new UiNode { Size = new(GoalSize), Anchor = At.Middle, Content = [rim, disc] }, goal] });
    }

    protected override UiNode Look { get; }

    public Measures Shape { get; }

    /// <summary>
    /// Null until the first Show, in spite of its type.
    /// </summary>
    public Claimable Shown => shown!;

    /// <summary>The chest that bursts open before the rewards are shown; none when empty.</summary>
    public virtual string ChestToOpen => "";

    protected UiNode Prize { get; }

    /// <param name="jumpsAfter">Seconds until the bar has reached it, if it is ready only now.</param>
    public void Show(Claimable chest, int place, float? jumpsAfter)
    {
        // Read before the next line replaces the old state; on the first call a missing state
        // counts as not ready.
        bool isReady = chest.State == ClaimState.Ready, wasReady = shown?.State == ClaimState.Ready;
        (shown, Name) = (chest, chest.Name);
        ShowPrize(chest, place);
        ShowGoal(chest);
        (Prize.Color, check.Active, rays.Active) = (chest.IsClaimed ? dimmed : Color.White, chest.IsClaimed, isReady);
        hopper.ShowNotice(isReady);
        // A stop that stays ready keeps hopping undisturbed through a refresh. One that is not
        // awake is left to Enabled, which passes no pause and so gives it its full size at once.
        if (isReady != wasReady && IsAwake) Move(isReady, jumpsAfter);
    }

    protected abstract void ShowPrize(Claimable chest, int place);

    protected override void Enabled() => Move(shown?.State == ClaimState.Ready, jumpsAfter: null);

    void ShowGoal(Claimable chest)
    {
        // Looks at progress alone, unlike isReady. At 50 of 50 the disc is gold even if the prize
        // is claimed already or waits for a pass.
        bool isReached = chest.Progress >= chest.Goal;
        disc.Color = isReached ? reached : waiting;
        goal.Style = Shape.HasDisc ? Theme.Body.Sized(17).In(isReached ? Theme.Brown : Theme.Pale) : Theme.Amount;
        goal.Set(Readable.Number(chest.Goal));
    }

    void Move(bool isReady, float? jumpsAfter)
    {
        // Both motions end before anything is set, as either may have been caught halfway. A stop
        // that is not ready then rests at scale 1 on the bar.
        holder.StopMotions();
        hopper.StopMotions();
        hopper.Position = Vector2.Zero;
        // With a pause to come the prize stays small until the bar arrives; otherwise it has its
        // ready size from the start.
        holder.Scale = new(isReady && jumpsAfter == null ? Shape.ReadyScale : 1);
        if (!isReady) return;
        // Overshoots and settles: a ready scale of 1.2 goes to 1.44 in 0.12 s and back to 1.2 in
        // 0.25 s.
        if (jumpsAfter is { } pause) holder.Begin().Wait(pause).ScaleTo(Shape.ReadyScale * 1.2f, 0.12f).Then.ScaleTo(Shape.ReadyScale, 0.25f, Ease.OutBack).InRealTime();
        // One round is 2 s of rest, 0.12 s up by 9 and 0.12 s down, 2.24 s in all.
        hopper.Begin().Wait(HopsEvery).MoveTo(new(0, -Hop), HopSeconds).Then.MoveTo(Vector2.Zero, HopSeconds, Ease.InQuad).InRealTime().Repeat();
    }

    /// <param name="Lead">From the bar's left end to the first goal; <paramref name="Tail"/> follows the last.</param>
    /// <param name="StandsAt">Of the prize, above the lower edge.</param>
    public sealed record Measures(float Width, float Height, float Lead, float Tail, float StandsAt, float ReadyScale)
    {
        public Style Fill { get; init; } = Style.Yellow;

        public Vector2 CheckAt { get; init; } = At.LowerRight;

        /// <summary>The goal stands on a disc that turns gold; otherwise on the bar itself.</summary>
        public bool HasDisc { get; init; } = true;
    }
}

/// <summary>Treasure chests, finer from left to right.</summary>
sealed class GoalChest() : GoalStop(new(Width: 84, Height: 124, Lead: 72, Tail: 20, StandsAt: 39, ReadyScale: 1.2f), new Image("ui/chest_closed") { Width = 72 })
{
    static readonly string[] kinds = ["ChestHero", "ChestHero", "ChestSilver", "ChestGold", "ChestDragon"];

    string kind = kinds[0];

    // Follows the last ShowPrize, so it fits the place this stop was last shown at.
    public override string ChestToOpen => kind;

    protected override void ShowPrize(Claimable chest, int place)
    {
        // Places 0 and 1 share the first kind, 2 is silver, 3 gold, and 4 or beyond stays with the
        // last, so a longer bar does not run off the array. The cast below holds because the
        // constructor hands an Image to the base as the prize.
        kind = kinds[Math.Min(place, kinds.Length - 1)];
        ((Image)Prize).Show($"Images/Shop/{kind}{(chest.IsClaimed ? "_open" : "")}");
    }
}

/// <summary>The first reward on a small card, with a lock until it is reached.</summary>
sealed class GoalPrize : GoalStop
{
    readonly Image card = new("ui/panel_row") { Stretch = Stretch.Both };
    readonly Image icon = new("ui/lock") { Size = new(46), Anchor = At.Top, Position = new(0, 6) };
    readonly Image padlock = new("ui/lock") { Size = new(19, 22), Anchor = At.UpperRight, Position = new(2, -3) };
    readonly Label count = new("", Theme.Amount.Sized(17)) { Size = new(62, 24), Anchor = At.Bottom, Align = At.Middle, Position = new(0, -2) };

    public GoalPrize() : base(new(Width: 72, Height: 116, Lead: 28, Tail: 28, StandsAt: 40, ReadyScale: 1.06f) { CheckAt = At.UpperRight }, new UiNode { Size = new(66, 74) })
    {
        // The card goes in first so that it lies behind the others.
        foreach (UiNode part in (UiNode[])[card, icon, count, padlock]) Prize.Add(part);
    }

    protected override void ShowPrize(Claimable chest, int place)
    {
        card.Show(chest.State == ClaimState.Ready ? "ui/panel_row_gold" : "ui/panel_row");
        icon.Show(chest.Picture);
        count.Set(chest.Amount);
        // Underway also covers a goal that is reached but held back, by a pass or an unclaimed
        // task before it, so the lock can stay on at full progress.
        padlock.Active = chest.State == ClaimState.Underway;
    }
}

/// <summary>The first reward in a pin that points at the bar, for the games of the fair.</summary>
sealed class GoalPin : GoalStop
{
    readonly Image icon = new("ui/lock") { Size = new(40), Anchor = At.Top, Position = new(0, 11) };
    readonly Label count = new("", Theme.Amount.Sized(17)) { Size = new(44, 24), Position = new(38, 42), Align = At.Middle };

    public GoalPin() : base(
        new(Width: 84, Height: 102, Lead: 60, Tail: 30, StandsAt: 27, ReadyScale: 1.14f) { Fill = Style.Green, HasDisc = false },
        new Image("fair/prize_pin") { Size = new(62, 72) })
    {
        Prize.Add(icon);
        Prize.Add(count);
    }

    protected override void ShowPrize(Claimable chest, int place)
    {
        icon.Show(chest.Picture);
        // Amount is empty when there are no rewards, so the first one is read only if it exists. A
        // prize with a cover shows no number either.
        count.Set(chest.IsClaimed || chest.Amount == "" ? "" : RewardLook.WorthOf(chest.Rewards[0]));
    }
}
