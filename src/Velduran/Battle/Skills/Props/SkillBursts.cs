/*
 * Holds ready-made bursts, each an array of Spray entries that make up one effect together. A
 * Missile takes a whole array as its Impact, as the pet's star does with GoldPop and its box with
 * VioletPop. Pop and Blast build the families that differ in colour or size, and the rest list
 * their entries directly. The arrays are built once, when the class is initialised, and shared by
 * whoever names them; readonly protects the reference but not the entries, so treat them as fixed.
 */
using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>What flies apart where skills strike.</summary>
static class SkillBursts
{
    /// <summary>
    /// SkillSprays has a Steel with the same numbers, but it is a separate array: a change here
    /// does not reach it.
    /// </summary>
    public static readonly Spray[] Steel =
    [
        new("effects/strike", 1, 0.16f) { From = 0.3f, To = 0.8f, Fade = 0.4f },
        new("effects/spark", 5, 0.3f) { Speed = 5, From = 0.7f, To = 0.2f },
    ];

    /// <summary>
    /// Neither entry sets a Color, so the look comes from the drawings and Spray's own default.
    /// </summary>
    public static readonly Spray[] GoldPop =
    [
        new("effects/explosion_1", 1, 0.14f) { From = 0.3f, To = 0.7f, Fade = 0.4f },
        new("effects/spark", 7, 0.4f) { Speed = 4.5f, Gravity = 5, From = 1, To = 0.2f },
    ];

    /// <summary>
    /// The first three differ only in what they hand to Pop, so a change there reaches them all,
    /// and VioletBlast too. SnowPop is written out, because it has neither glow nor ring.
    /// </summary>
    public static readonly Spray[]
        VioletPop = Pop(SkillLights.Violet, new(205, 120, 255)), RedPop = Pop(SkillLights.Red, new(255, 110, 140)),
        CometPop = Pop(SkillLights.Ice, new(130, 215, 255), size: 1.6f),
        SnowPop = [new("effects/snowflake", 6, 0.4f) { Speed = 3, Gravity = 5, From = 0.8f, To = 0.3f, Spin = 200 }];

    public static readonly Spray[] Sprout =
    [
        new("effects/smoke", 5, 0.5f) { Speed = 2, Direction = 90, Fan = 170, From = 0.3f, To = 0.6f, Fade = 0.6f, Spin = 60 },
    ];

    /// <summary>
    /// Both kinds of drawing start at the same moment, as no Delay is set; in Blast the explosion_3
    /// entries wait 0.06.
    /// </summary>
    public static readonly Spray[] FirePop =
    [
        new("effects/explosion_2", 1, 0.12f) { From = 0.5f, To = 1, Fade = 0.4f },
        new("effects/explosion_3", 5, 0.4f) { Speed = 3.5f, Direction = 90, Fan = 160, Gravity = 9, From = 0.3f, To = 0.1f },
    ];

    public static readonly Spray[] DarkSmoke =
        [new("effects/smoke", 9, 0.7f) { Speed = 2.2f, From = 0.7f, To = 1.1f, Fade = 0.7f, Spin = 60, Color = new(130, 90, 170) }];

    /// <summary>
    /// Unlike the other smoke here, this one starts spread over an area.
    /// </summary>
    public static readonly Spray[] DustCloud =
    [
        new("effects/smoke", 12, 0.9f)
        {
            // The area has a width but no height, so the dust begins along a flat line.
            Area = new(1.6f, 0), Speed = 2.5f, Direction = 90, Fan = 150, From = 0.6f, To = 1.2f, Fade = 0.7f, Spin = 60,
            Color = new(224, 190, 140),
        },
    ];

    public static readonly Spray[] Stomp =
    [
        new("effects/ring", 1, 0.3f) { IsUpright = true, From = 0.4f, To = 1.3f, Fade = 0.8f },
        new("effects/smoke", 8, 0.5f)
        {
            Speed = 4, Direction = 90, Fan = 176, Gravity = 6, From = 0.35f, To = 0.7f, Fade = 0.6f, Spin = 60,
        },
    ];

    /// <summary>
    /// Four entries with no Delay, so they begin together; their differing lifetimes, from 0.13 to
    /// 0.5, make the flash go first and the smoke last.
    /// </summary>
    public static readonly Spray[] SwordImpact =
    [
        new("effects/explosion_2", 1, 0.13f) { From = 0.9f, To = 1.8f, Fade = 0.4f },
        new("effects/ring", 1, 0.35f) { IsUpright = true, From = 0.5f, To = 1.7f, Fade = 0.8f, Color = new(190, 225, 255) },
        new("effects/smoke", 9, 0.5f) { Speed = 5, Direction = 90, Fan = 176, Gravity = 6, From = 0.4f, To = 0.8f, Fade = 0.6f, Spin = 60 },
        new("effects/spark", 8, 0.45f) { Speed = 7, Direction = 90, Fan = 150, Gravity = 12, From = 1, To = 0.2f },
    ];

    /// <summary>
    /// The slashes both move and turn here, while the single slash of Scythe is upright and has no
    /// Speed or Spin of its own.
    /// </summary>
    public static readonly Spray[] ShurikenBurst =
    [
        new("effects/glow", 1, 0.35f) { From = 1.5f, To = 3.5f, Fade = 1, Color = SkillLights.Ice },
        new("effects/slash", 4, 0.4f) { Speed = 1.5f, Spin = 500, From = 0.6f, To = 1.3f, Fade = 0.6f },
        new("effects/spark", 8, 0.4f) { Speed = 7, From = 1.2f, To = 0.2f },
    ];

    /// <summary>
    /// The explosion waits 0.05, so that the slash is seen before it.
    /// </summary>
    public static readonly Spray[] Scythe =
    [
        new("effects/slash", 1, 0.35f) { IsUpright = true, From = 1.2f, To = 2.4f, Fade = 0.6f, Color = new(190, 130, 255) },
        new("effects/explosion_4", 1, 0.3f) { From = 0.5f, To = 1.2f, Fade = 0.5f, Delay = 0.05f },
    ];

    public static readonly Spray[] RageStart =
    [
        new("effects/glow", 1, 0.35f) { From = 1, To = 4, Fade = 1, Color = SkillLights.Fire },
        new("effects/ring", 1, 0.35f) { IsUpright = true, From = 0.3f, To = 1.2f, Fade = 0.8f, Color = new(255, 180, 110) },
    ];

    public static readonly Spray[] Heal =
    [
        new("effects/glow", 1, 0.6f) { From = 1.5f, To = 3, Fade = 1, Color = SkillLights.Life },
        new("effects/twinkle", 10, 0.9f)
        {
            Area = new(1, 0.8f), Speed = 1.8f, Direction = 90, Fan = 20, From = 0.9f, To = 0.3f, Color = new(140, 255, 150),
        },
    ];

    public static readonly Spray[] Coins =
        [new("effects/coin", 12, 0.9f) { Speed = 7, Direction = 90, Fan = 60, Gravity = 14, From = 0.9f, To = 0.7f, Spin = 300 }];

    /// <summary>
    /// The smoke is listed first but has a Delay of 0.05, so the flash and the sparks begin before
    /// it: the delay sets the time, not the place in the array.
    /// </summary>
    public static readonly Spray[] PepperCloud =
    [
        new("effects/smoke", 10, 0.7f) { Speed = 3.2f, From = 0.6f, To = 1.2f, Fade = 0.7f, Spin = 60, Delay = 0.05f, Color = new(255, 110, 80) },
        new("effects/explosion_2", 1, 0.14f) { From = 0.7f, To = 1.5f, Fade = 0.4f },
        new("effects/spark", 9, 0.5f) { Speed = 6, Gravity = 8, From = 1, To = 0.2f, Color = new(255, 150, 90) },
    ];

    /// <summary>
    /// Takes its glow from SkillLights.Ice, so a new ice colour changes the lightning as well.
    /// </summary>
    public static readonly Spray[] Lightning =
    [
        new("effects/glow", 1, 0.25f) { From = 1.2f, To = 2.4f, Fade = 1, Color = SkillLights.Ice },
        new("effects/explosion_2", 1, 0.12f) { From = 0.5f, To = 1, Fade = 0.4f },
        new("effects/spark", 8, 0.4f) { Speed = 6, Direction = 90, Fan = 170, Gravity = 12, From = 0.8f, To = 0.2f },
    ];

    /// <summary>
    /// The beam has an alpha of 120, while the ring's colour, given by three numbers, is opaque. It
    /// also shrinks a little, from 1.1 to 1, where the ring grows.
    /// </summary>
    public static readonly Spray[] HolyLight =
    [
        new("effects/beam", 1, 0.45f) { IsUpright = true, From = 1.1f, To = 1, Fade = 0.9f, Color = new(255, 236, 150, 120) },
        new("effects/ring", 1, 0.35f) { IsUpright = true, From = 0.3f, To = 1.1f, Fade = 0.8f, Color = new(255, 236, 150) },
        new("effects/spark", 9, 0.6f) { Speed = 5, Direction = 90, Fan = 120, Gravity = 7, From = 1, To = 0.2f },
    ];

    /// <summary>
    /// One glow and then a twinkle entry for each of the seven colours, eight entries in all; a
    /// colour added to SkillLights.Rainbow adds an entry here.
    /// </summary>
    public static readonly Spray[] RainbowPop =
    [
        new("effects/glow", 1, 0.3f) { From = 1.5f, To = 4, Fade = 1 },
        .. SkillLights.Rainbow.Select(color => new Spray("effects/twinkle", 4, 0.6f)
        {
            Speed = 7, Gravity = 8, From = 1.4f, To = 0.3f, Spin = 300, Color = color,
        }),
    ];

    /// <summary>
    /// The three entries of Pop at double size, with the glow going from 1.6 to 3.2, and a fourth
    /// that keeps its own numbers whatever size is passed.
    /// </summary>
    public static readonly Spray[] VioletBlast =
        [.. Pop(SkillLights.Violet, new(205, 120, 255), size: 2), new("effects/explosion_4", 1, 0.3f) { From = 0.6f, To = 1.3f, Fade = 0.5f }];

    /// <summary>
    /// The big one is Blast at 1.7 and a ring as its fifth entry. The ring stands outside Blast, so
    /// another size there leaves it at 0.5 to 2.2.
    /// </summary>
    public static readonly Spray[] Explosion = Blast(1), BigExplosion = [.. Blast(1.7f), new("effects/ring", 1, 0.4f)
    {
        IsUpright = true, From = 0.5f, To = 2.2f, Fade = 0.8f,
    }];

    /// <summary>
    /// Size multiplies widths and speed, but not amounts, lifetimes, gravity or the sparks' final
    /// 0.2. At 1.6 the glow goes from 1.28 to 2.56 and the sparks start with a speed of 7.2.
    /// </summary>
    static Spray[] Pop(Color glow, Color sparks, float size = 1) =>
    [
        new("effects/glow", 1, 0.25f) { From = 0.8f * size, To = 1.6f * size, Fade = 1, Color = glow },
        new("effects/ring", 1, 0.25f) { IsUpright = true, From = 0.2f * size, To = 0.7f * size, Fade = 1, Color = sparks },
        new("effects/twinkle", 8, 0.45f) { Speed = 4.5f * size, Gravity = 6, From = 0.8f * size, To = 0.2f, Spin = 400, Color = sparks },
    ];

    /// <summary>
    /// The flash has no Delay, the fire waits 0.06 and the smoke 0.08, so they come in that order
    /// at any size. At 1.7 the smoke grows from 1.02 to 2.04; gravity, lifetimes and the last
    /// pieces' final 0.1 stay as they are.
    /// </summary>
    static Spray[] Blast(float size) =>
    [
        new("effects/smoke", 8, 0.7f) { Speed = 3 * size, From = 0.6f * size, To = 1.2f * size, Fade = 0.6f, Spin = 60, Delay = 0.08f },
        new("effects/explosion_2", 1, 0.12f) { From = 0.8f * size, To = 1.6f * size, Fade = 0.4f },
        new("effects/explosion_3", 1, 0.35f) { From = 0.9f * size, To = 1.7f * size, Fade = 0.5f, Delay = 0.06f },
        new("effects/explosion_3", 6, 0.5f) { Speed = 5 * size, Gravity = 8, From = 0.35f * size, To = 0.1f, Delay = 0.06f },
    ];
}
