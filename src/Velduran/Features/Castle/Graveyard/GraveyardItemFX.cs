/*
 * Plays the pictures, particles and sounds of the tools over the graves, without touching any game
 * state. The board calls Swing and, after HitsAfter, Cut or Strike; for TNT it calls LightFuse
 * and, after FuseSeconds, Explode. The bomb and the scorch mark are single images that are used
 * again, whereas swings and bursts come from pools in the scenery. Places arrive in board points,
 * and InUnits turns them into the scenery's units.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What the tools look and sound like. Places are points on the board.</summary>
sealed class GraveyardItemFX : UiNode
{
    /// <summary>From the beginning of a swing to its blow, as in the clips.</summary>
    public const float HitsAfter = 0.2f;

    /// <summary>
    /// The board waits just as long before Explode, which is what hides the bomb; the swelling and
    /// the sparks are timed by it too.
    /// </summary>
    public const float FuseSeconds = 0.5f;

    const float PointsPerUnit = 128, BombSize = 92, ScorchSize = 230, BlastFrame = 0.085f;

    /// <summary>
    /// Patterns shared by the bursts below; "with" makes a changed copy and leaves the pattern as
    /// it is.
    /// </summary>
    static readonly Spray
        chips = new("graveyard/chip", 3, 0.55f) { Speed = 3.4f, Direction = 90, Fan = 130, Gravity = 13, Spin = 500, From = 0.8f, To = 0.6f },
        clods = new("graveyard/clod", 6, 0.6f) { Speed = 3.8f, Direction = 90, Fan = 110, Gravity = 13, Spin = 400, From = 0.8f, To = 0.5f, Delay = 0.06f },
        dust = new("effects/smoke", 5, 0.4f) { Speed = 1.1f, From = 0.3f, To = 0.55f, Fade = 0.7f, Spin = 40, Delay = 0.05f, Color = new(0xe8, 0xc4, 0x98) },
        stars = new("effects/star", 5, 0.6f) { Speed = 2.8f, Direction = 90, Fan = 200, Gravity = 5, Spin = 300, From = 0.45f, To = 0.2f };

    readonly Scenery air = new(PointsPerUnit) { Clips = false };
    readonly Image bomb = new("icons/currency/graveyard_TNT") { Size = new(BombSize), Alpha = 0 };
    readonly Image scorch = new("graveyard/scorch") { Size = new(ScorchSize), Alpha = 0 };
    readonly Pool swings;
    readonly BurstPool cracks, earth, cuts, sparks, blasts;

    public GraveyardItemFX()
    {
        // It lies over the graves and must let touches through to them.
        IsTouchable = false;
        swings = new(air.Floor, static () => new Node("swing") { new Figure("graveyard/tool_strike") { InRealTime = true } });
        cracks = new(air.Floor, 1, chips with { Count = 5 }, new("effects/spark", 4, 0.25f) { Speed = 3, From = 0.6f, To = 0.2f });
        earth = new(air.Floor, 2, dust, chips, clods);
        cuts = new(air.Floor, 1, stars, dust with { Delay = 0.2f, Color = new(0xc9, 0xa0, 0xff) });
        sparks = new(air.Floor, 2, new Spray("effects/spark", 5, 0.22f) { Speed = 1.8f, Direction = 70, Fan = 200, From = 0.5f, To = 0.1f });
        blasts = new(air.Floor, 1,
        [
            dust with { Count = 10, Life = 0.7f, Speed = 2.2f, From = 0.6f, To = 1 },
            .. Enumerable.Range(0, 5).Select(Fireball),
            chips with { Count = 6, Life = 0.9f, Speed = 5.5f, Fan = 260, From = 1.1f },
            clods with { Life = 0.9f, Speed = 6, Fan = 220, From = 1.2f, To = 0.8f },
        ]);
        Compose(scorch, bomb, air);
    }

    public void Swing(CastleGraveyardItemType tool, Vector2 place)
    {
        Node swing = swings.Take(InUnits(place));
        swing.Scale = new(0.9f);
        Skeleton figure = swing.Get<Figure>()!.Skeleton;
        // A figure from the pool may still hold its last pose, so it is reset before it plays;
        // when the swing is done, it goes back to the pool by itself.
        figure.Reset();
        figure.Play(0, tool == CastleGraveyardItemType.Sword ? "sword" : "shovel", blend: 0, done: swing.Recycle);
        if (tool == CastleGraveyardItemType.Sword) SoundConfig.getInstance().PlaySoundGraveSword();
    }

    /// <param name="opens">Otherwise the shovel only cracks the stone.</param>
    public void Strike(Vector2 place, bool opens)
    {
        (opens ? earth : cracks).Play(InUnits(place));
        if (opens) SoundConfig.getInstance().PlaySoundGraveDig();
        else SoundConfig.getInstance().PlaySoundGraveCrack();
    }

    public void Cut(Vector2 place) => cuts.Play(InUnits(place));

    /// <summary>The bundle swells, trembles and blinks.</summary>
    public void LightFuse(Vector2 place)
    {
        SoundConfig.getInstance().PlaySoundGraveFuse();
        // Motions left from an earlier fuse would pull at the same scale, turn and colour.
        bomb.StopMotions();
        (bomb.Position, bomb.Alpha) = (place - new Vector2(BombSize / 2), 1);
        bomb.Begin().Count(0, 1, FuseSeconds, Swell, Ease.Linear).InRealTime();
        // Sparks fly at 0, 0.125, 0.25 and 0.375 seconds, so the last ones start before the bang.
        bomb.Begin().Call(() => sparks.Play(InUnits(place + new Vector2(14, -44)))).Wait(FuseSeconds / 4).Repeat(4).InRealTime();
    }

    public void Explode(Vector2 place)
    {
        SoundConfig.getInstance().PlaySoundGraveBlast();
        bomb.Alpha = 0;
        blasts.Play(InUnits(place));
        // A second blast within two seconds takes over the one scorch mark, whose old fade must
        // end first.
        scorch.StopMotions();
        (scorch.Position, scorch.Alpha) = (place - new Vector2(ScorchSize / 2), 0.7f);
        scorch.FadeTo(0, 2).InRealTime();
    }

    /// <summary>Nothing hangs in the air when the player comes back.</summary>
    protected override void Disabled()
    {
        // Hiding alone would not do, for a motion still running could go on changing these images.
        bomb.StopMotions();
        (bomb.Alpha, scorch.Alpha) = (0, 0);
        scorch.StopMotions();
    }

    /// <summary>
    /// Frames 0 to 4 start 0.085 seconds apart and live 0.16 each, so neighbours overlap. Each is
    /// larger than the one before, from 1.1 up to 1.66 at its start, and the last fades more slowly
    /// to close the blast.
    /// </summary>
    static Spray Fireball(int frame) => new($"effects/explosion_{frame + 1}", 1, BlastFrame * 1.9f)
    {
        Delay = frame * BlastFrame, From = 1.1f + frame * 0.14f, To = 1.3f + frame * 0.14f, Fade = frame == 4 ? 0.8f : 0.2f, IsUpright = true,
    };

    /// <summary>
    /// Board points count downwards and the scenery's units upwards, hence the minus: (240, 144)
    /// becomes (1.875, -1.125).
    /// </summary>
    static Vector2 InUnits(Vector2 place) => new Vector2(place.X, -place.Y) / PointsPerUnit;

    void Swell(float part)
    {
        // The square makes it swell late: 0.85 at the start, 0.975 halfway and 1.35 at the end.
        bomb.Scale = new(0.85f + 0.5f * part * part);
        bomb.Rotation = 12 * part * MathF.Sin(part * 34);
        // Cuts the fuse time into seven equal stretches that alternate between white and red,
        // beginning and ending with white until the very last instant.
        bomb.Color = (int)(part * 7) % 2 == 0 ? Color.White : new(0xff, 0x70, 0x60);
    }
}
