/*
 * Draws one hole, its mole and the heart with the mole's health, and passes a press on through
 * OnPress. It keeps no rules of the game: Show, OnHit and Hide are handed a Mole and choose their
 * clips by its health, kind and hat. Show and Peek both go through Rise, which swaps the figure,
 * while Clear brings the hole back to empty.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>One hole of the garden and whoever looks out of it. Every figure brings its own hole, so the figure is changed as a whole.</summary>
sealed class MoleHole : TouchArea
{
    /// <summary>
    /// Tracks of the skeleton: a blow or a flying hat plays on its own while the body's clip goes
    /// on.
    /// </summary>
    const int Body = 0, Blow = 1, Hat = 2;

    /// <summary>From the upper left of what feels the finger to the middle of the hole.</summary>
    static readonly Vector2 middle = new(100, 160);

    /// <summary>
    /// Comes to 200 by 160: the full width of the touch area, but only down to the middle of the
    /// hole.
    /// </summary>
    readonly LogoAnim figure = new(FigureOf(MoleHoleType.Normal), pointsPerUnit: 108) { Size = middle * new Vector2(2, 1) };
    readonly Label health = new("", Theme.Amount.Sized(20)) { Stretch = Stretch.Both, Align = At.Middle, Margin = new(0, 0, 0, 4) };
    readonly Image heart = new("fair/moles/heart") { Size = new(44), Position = middle + new Vector2(54, -44), Active = false };

    /// <param name="place">Of the middle of the hole.</param>
    public MoleHole(int number, Vector2 place) : base($"hole_{number}")
    {
        (Size, Position, Middle) = (new(200), place - middle, place);
        // As a child of the heart the number hides, shows and scales with it.
        heart.Add(health);
        Compose(figure, heart);
        Add(new SoundButton(ButtonSoundType.None));
        Clear();
    }

    public Vector2 Middle { get; }

    /// <summary>When the finger comes down; waiting for it to lift would be too slow for this game.</summary>
    public Action? OnPress { get; init; }

    Skeleton Skeleton => figure.Skeleton;

    public static string FigureOf(MoleHoleType type) => "fair/moles/mole_" + type switch
    {
        MoleHoleType.Boom => "bomb",
        MoleHoleType.Hat => "hat",
        MoleHoleType.Gold => "gold",
        MoleHoleType.Special => "queen",
        _ => "normal",
    };

    public void Show(Mole mole)
    {
        Rise(mole.Kind.Type);
        PlayAppearSound(mole.Kind.Type);
        health.Write($"{mole.Health}");
        heart.Active = true;
        // The pop of an earlier mole may still be running and would fight over the scale.
        heart.StopMotions();
        heart.Scale = Vector2.Zero;
        heart.ScaleTo(1, 0.2f, Ease.OutBack).InRealTime();
    }

    /// <summary>Between games: it only looks around, and cannot be hit.</summary>
    public void Peek(MoleHoleType type)
    {
        // With what Rise has lined up, the body runs appear, idle, idle, pit_no.
        Rise(type);
        Skeleton.Queue(Body, "idle", blend: 0);
        Skeleton.Queue(Body, "pit_no", blend: 0);
    }

    /// <summary>
    /// Expects the mole as it is after the blow: with health left it flinches, with none it dies.
    /// </summary>
    public void OnHit(Mole mole)
    {
        SoundConfig.getInstance().PlaySoundMouseHit();
        if (mole.Health > 0) Flinch(mole);
        else OnDie(mole);
    }

    public void Hide(Mole mole)
    {
        heart.Active = false;
        // A mole that survives without its hat gives "pit_no_nohat", a dead one that kept it
        // "disappear".
        Skeleton.Play(Body, (mole.Health > 0 ? "pit_no" : "disappear") + (mole.HasLostHat ? "_nohat" : ""), blend: 0);
    }

    public void Clear()
    {
        heart.Active = false;
        Skeleton.Reset();
        figure.SetRepeatAnim("empty");
    }

    protected override void Pressed(Vector2 point) => OnPress?.Invoke();

    void Rise(MoleHoleType type)
    {
        Skeleton.Reset();
        Skeleton.Become(ArtStore.Shared.GetFigure(FigureOf(type)));
        Skeleton.Play(Body, "appear", then: "idle", blend: 0);
    }

    void Flinch(Mole mole)
    {
        Skeleton.Play(Blow, "hitted", blend: 0);
        // Holds when the mole is one short of full health: of 3 at 2, but no longer at 1, so the
        // hat does not fly off again.
        if (mole.HasLostHat && mole.Health == mole.Kind.Health - 1)
        {
            Skeleton.Play(Body, "idle_nohat", loops: true, blend: 0);
            Skeleton.Play(Hat, "lose_hat", blend: 0, done: () => Skeleton.Stop(Hat, blend: 0));
        }
        health.Write($"{mole.Health}");
        heart.StopMotions();
        heart.Scale = new(1.5f);
        heart.ScaleTo(1, 0.18f).InRealTime();
    }

    void OnDie(Mole mole)
    {
        heart.Active = false;
        // A flinch left on this track would play over the death; a bomb then uses the track for
        // its explosion.
        Skeleton.Stop(Blow, blend: 0);
        Skeleton.Play(Body, "shocked", blend: 0);
        if (mole.Kind.Type != MoleHoleType.Boom) return;
        Skeleton.Play(Blow, "explode", blend: 0);
        SoundConfig.getInstance().PlaySoundMouseExplode();
    }

    /// <summary>
    /// Called from Show and not from Rise, so the moles that peek between games come up in silence.
    /// </summary>
    static void PlayAppearSound(MoleHoleType type)
    {
        SoundConfig sounds = SoundConfig.getInstance();
        if (type == MoleHoleType.Boom) sounds.PlaySoundMouseAppear3();
        else if (type is MoleHoleType.Gold or MoleHoleType.Special) sounds.PlaySoundMouseAppear2();
        else sounds.PlaySoundMouseAppear1();
    }
}
