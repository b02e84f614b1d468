/*
 * Draws a roll that is already settled. Replay starts the routine Steps, which throws the die,
 * waits until it rests, hops the hero slot by slot along the roll's way and lets the prize jump
 * out. SkipMovement breaks this off at any point and sets hero, die and slots to the end state
 * from the player's record; it also draws the board when the panel is switched on. CurrentSlot is
 * shared by all the steps, and StandOn alone changes it. Effects live in a space of their own, in
 * units with Y upward, and Throw converts to it.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The board with its hero and its die. It only replays rolls, which are decided and paid by then.</summary>
sealed class MonopolySpinPanel : UiNode
{
    /// <summary>
    /// PointsAUnit serves the hero and the effects alike, so that they share one scale. The times
    /// are what Steps waits, in real seconds; HopSeconds is also the length of the hop's motion, so
    /// the two end together.
    /// </summary>
    const float PointsAUnit = 69, HopSeconds = 0.26f, HopHeight = 26, GustSeconds = 0.7f, PrizeSeconds = 0.7f, JackpotSeconds = 1.7f;

    /// <summary>Over the top row hangs the bar of prizes.</summary>
    const float FirstRowWithRoomAbove = 500;

    /// <summary>Clockwise from the lower right.</summary>
    static readonly Vector2[] places =
    [
        new(548, 1058), new(440, 1080), new(320, 1088), new(200, 1080), new(92, 1058), new(68, 950), new(80, 842), new(66, 734), new(80, 626), new(68, 518),
        new(94, 412), new(204, 400), new(320, 392), new(436, 400), new(546, 412), new(572, 518), new(560, 626), new(574, 734), new(560, 842), new(572, 950),
    ];

    /// <summary>
    /// Y grows downward here, so overHead leads 150 points up, and subtracting it leads down.
    /// </summary>
    static readonly Vector2 feet = new(0, 10), overHead = new(0, -150), overThePond = new(320, 600);

    static readonly Spray dust = new("effects/smoke", 6, 0.35f) { Speed = 2.4f, From = 0.3f, To = 0.5f, Fade = 0.7f, Spin = 60 },
        stars = new("effects/star", 7, 0.6f) { Speed = 4.5f, Gravity = 5, From = 0.6f, To = 0.25f, Spin = 300 },
        wind = new("effects/smoke", 9, 0.6f) { Speed = 5, Fan = 24, From = 0.4f, To = 0.8f, Fade = 0.7f, Spin = 200, Area = new(0.5f) };

    readonly MonopolySlot[] slots = [.. places.Select(static (place, number) => new MonopolySlot(number, place))];
    readonly Image glow = new("fair/dice/slot_glow") { Size = new(170, 130) };
    readonly AnimHeroUI hero = new(PointsAUnit) { Size = Vector2.Zero };
    readonly MonopolyDie die;
    readonly Scenery effects = new(PointsAUnit) { Size = Vector2.Zero, Clips = false };
    readonly Image prizeIcon = new("ui/lock") { Size = new(72), Anchor = At.Middle };
    readonly Rays prizeRays = new(130);
    readonly UiNode prize;
    /// <summary>
    /// Kept after a roll, so that SkipMovement can lay the die on it; 5 shows until the first roll.
    /// </summary>
    int face = 5;

    public MonopolySpinPanel()
    {
        Size = Canvas.Reference;
        prize = new() { Size = Vector2.Zero, Active = false, Content = [prizeRays, prizeIcon] };
        glow.Add(new AnimBlink { min_opacity = 0.55f });
        die = new(pointsPerUnit: 115) { Position = new(318, 854), OnLand = BeatDrum };
        // Listed from back to front: a slot further down the board covers those above it, and the
        // words come after all the slots, so that no slot hides them.
        Compose([glow, .. slots.OrderBy(static slot => slot.Top.Y), .. slots.Select(static slot => slot.Words), die, prize, hero, effects]);
    }

    /// <summary>The face is seen, and its steps may be counted.</summary>
    public required Action OnDieRests { get; init; }

    /// <summary>Where the hero is drawn, which during a replay is not yet where he is.</summary>
    public int CurrentSlot { get; private set; }

    static int SavedSlot => MonopolyUtils.Wrap(DBHelper.GetGameData()!.data!.mini_event_monopoly_data.current_slot);

    /// <param name="onEnd">Not called after <see cref="SkipMovement"/>.</param>
    public void Replay(MonopolyRollResponse roll, Action onEnd)
    {
        face = roll.Face;
        Start(Steps(roll, onEnd));
    }

    /// <summary>Shows at once how the last roll ended.</summary>
    public void SkipMovement()
    {
        // Routine and motions stop first, or a hop still under way would carry the hero off again
        // after StandOn has placed him.
        StopRoutines();
        hero.StopMotions();
        prize.Active = false;
        StandOn(SavedSlot);
        hero.Repeat("idle");
        die.Lie(face);
        foreach (MonopolySlot slot in slots) slot.ShowWorth();
    }

    protected override void Enabled()
    {
        if (DBHelper.GetCurrentHero() is { } model) hero.ShowOwnHero(model.m_NameCode);
        SkipMovement();
    }

    IEnumerator<Wait> Steps(MonopolyRollResponse roll, Action onEnd)
    {
        SoundConfig.getInstance().PlaySoundDiceThrow();
        die.Roll(face);
        while (die.IsRolling) yield return Wait.RealSeconds(0);
        OnDieRests();

        // The first move is the die's; before each later one a gust blows. A move to the slot
        // where he already stands takes no hop. The inner loop ends only on equality, so move.Slot
        // must be one that Next reaches in that direction. The step starts again at 0 for each
        // move and goes to the hop's sound.
        foreach (var (index, move) in roll.Way.Index())
        {
            if (index > 0) yield return Blow(move.Direction);
            hero.Repeat("run");
            for (int step = 0; CurrentSlot != move.Slot; step++)
            {
                yield return Hop(MonopolyUtils.Next(CurrentSlot, move.Direction));
                // CurrentSlot has not changed during the hop, so Next gives the slot he has just
                // flown to.
                Land(MonopolyUtils.Next(CurrentSlot, move.Direction), step);
            }
            hero.Repeat("idle");
        }
        if (roll.data != null) yield return Celebrate();
        // Comes last, because the popup answers with SkipMovement, which stops this very routine.
        onEnd();
    }

    void BeatDrum()
    {
        SoundConfig.getInstance().PlaySoundDiceLand();
        Throw(die.Position, dust with { Speed = 5, Count = 10, From = 0.45f, To = 0.7f });
        this.Shake();
    }

    Wait Hop(int next)
    {
        Vector2 from = hero.Position, to = slots[next].Top + feet;
        slots[CurrentSlot].SetOccupied(false);
        // A parabola is taken off the straight line between the slots: nothing at part 0 and 1,
        // the full 26 points at 0.5, and 4 * 26 * 0.25 * 0.75 = 19.5 at a quarter.
        hero.Begin().Count(0, 1, HopSeconds, part => hero.Position = Vector2.Lerp(from, to, part) - new Vector2(0, 4 * HopHeight * part * (1 - part)), Ease.Linear).InRealTime();
        return Wait.RealSeconds(HopSeconds);
    }

    void Land(int slot, int step)
    {
        // Ends what may be left of the hop, so that it cannot move him off the exact place that
        // StandOn sets.
        hero.StopMotions();
        StandOn(slot);
        slots[slot].Dip();
        Throw(hero.Position, dust);
        SoundConfig.getInstance().PlaySoundBoardHop(step);
    }

    void StandOn(int slot)
    {
        // The old slot is freed before the new one is taken, so standing on the same slot again
        // leaves it occupied.
        slots[CurrentSlot].SetOccupied(false);
        slots[CurrentSlot = slot].SetOccupied(true);
        glow.Position = slots[slot].Top - new Vector2(85, 58);
        hero.Position = slots[slot].Top + feet;
        // A width of -1 mirrors him on the first half of the slots; with 20 slots these are 0 to
        // 9.
        hero.Scale = new(slot < MonopolyUtils.MONOPOLY_SLOT_COUNT / 2 ? -1 : 1, 1);
    }

    Wait Blow(SpinMoveDirection direction)
    {
        Vector2 way = slots[MonopolyUtils.Next(CurrentSlot, direction)].Top - slots[CurrentSlot].Top;
        Toast.showToast(direction == SpinMoveDirection.Forward ? "MiniEvent/lucky_slot_forward" : "MiniEvent/lucky_slot_backward", 1.5f);
        SoundConfig.getInstance().PlaySoundBoardWind();
        // The gust starts half a step behind the hero and 30 points higher. For a way of (-108,
        // 22) that is 54 points right of the slot and 41 above it. The way's Y is turned for the
        // direction, since effects count it upward.
        Throw(slots[CurrentSlot].Top - way / 2 - new Vector2(0, 30), wind with { Direction = (way with { Y = -way.Y }).ToDegrees() });
        return Wait.RealSeconds(GustSeconds);
    }

    /// <summary>The prize jumps out from under the hero.</summary>
    Wait Celebrate()
    {
        bool isJackpot = MonopolyUtils.TypeOf(CurrentSlot) == MonopolySlotType.Jackpot;
        Vector2 place = slots[CurrentSlot].Top;
        // A slot at Y 400 has the bar above it, so its prize goes down to 550; one at 518 sends it
        // up to 368. A jackpot goes to the same place from any slot.
        Vector2 shown = isJackpot ? overThePond : place.Y < FirstRowWithRoomAbove ? place - overHead : place + overHead;
        // Only the first prize of the slot is pictured, so a slot that is celebrated must have
        // one.
        prizeIcon.Show(RewardLook.Of(MonopolyUtils.PrizeOf(CurrentSlot).Take(1).Shown()[0]).Picture);
        prize.StopMotions();
        (prize.Active, prize.Position, prize.Scale, prizeRays.Scale) = (true, place, new(0.4f), new(isJackpot ? 2 : 1));
        prize.MoveTo(shown, 0.3f, Ease.OutBack).ScaleTo(isJackpot ? 2.6f : 1.4f, 0.3f, Ease.OutBack).InRealTime();
        Throw(shown, stars with { Delay = 0.15f });
        if (!isJackpot)
        {
            SoundConfig.getInstance().PlaySoundBoardPrize();
            return Wait.RealSeconds(PrizeSeconds);
        }
        foreach (Vector2 cannon in (Vector2[])[shown, new(160, 800), new(480, 800)]) Throw(cannon, Confetti.Sprays);
        SoundConfig.getInstance().PlaySoundBoardJackpot();
        return Wait.RealSeconds(JackpotSeconds);
    }

    void Throw(Vector2 place, params Spray[] sprays)
    {
        var burst = new Burst(sprays);
        var node = new Node("burst") { burst };
        // The place (320, 600) becomes about (4.64, -8.70) units.
        node.Position = new Vector2(place.X, -place.Y) / PointsAUnit;
        effects.Floor.Add(node);
        burst.Play();
    }
}
