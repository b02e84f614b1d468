/*
 * Describes the sprays that are given off continuously, either behind something that moves or
 * around a place where a skill lasts. Most are single Spray objects, since Missile.Trail holds
 * just one and Dress wraps it in a new Stream for each node. The Spray itself is shared, so a
 * changed number shows wherever that name is used. Colours come from SkillLights, another class
 * that is initialised on first use, so the order of the fields here does not matter to them.
 */
using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>What follows missiles, and what keeps coming where a skill lasts.</summary>
static class SkillStreams
{
    /// <summary>What follows a missile.</summary>
    public static readonly Spray
        Axes = new("effects/axe", 5, 0.2f) { From = 0.9f, To = 0.7f, Fade = 1, Color = Color.White * 0.4f },
        VioletTail = Tail(SkillLights.Violet), GoldTail = Tail(SkillLights.Gold), IceTail = Tail(SkillLights.Ice),
        RedTail = Tail(SkillLights.Red), FireTail = Tail(SkillLights.Fire),
        StarTail = new("effects/spark", 6, 0.25f) { From = 0.6f, To = 0.1f, Fade = 1 },
        Flames = new("effects/explosion_3", 14, 0.45f) { Speed = 0.4f, From = 0.5f, To = 0.08f, Fade = 0.5f, Spin = 90 },
        StarDust = new("effects/twinkle", 14, 0.7f) { Area = new(1, 0.6f), Speed = 0.3f, From = 0.9f, To = 0.1f, Spin = 120 },
        Dust = new("effects/smoke", 12, 0.6f)
        {
            Area = new(1, 0.2f), Speed = 1.5f, Direction = 120, Fan = 60, From = 0.4f, To = 0.9f, Fade = 0.8f, Spin = 90,
            Color = new(214, 180, 140),
        };

    /// <summary>What stays on the ground behind it.</summary>
    public static readonly Spray
        Spindrift = new("effects/glow", 16, 0.7f)
        {
            Area = new(2, 0.2f), Speed = 2, Direction = 110, Fan = 60, Gravity = 6, From = 0.5f, To = 0.2f, Color = new(150, 220, 255),
        },
        SnowTrack = new("effects/snowflake", 14, 0.6f)
        {
            Area = new(0.6f, 0.3f), Speed = 3, Direction = 120, Fan = 70, Gravity = 9, From = 0.8f, To = 0.3f, Spin = 300,
        };

    /// <summary>
    /// One tail for each colour of SkillLights.Rainbow, in the same order, so index 0 is the outer
    /// arch and index 6 the inner one. The spread runs the Select once, at initialisation;
    /// replacing a colour in that array later does not change these. As Missile.Trail takes a
    /// single Spray, the whole rainbow needs a stream for each entry.
    /// </summary>
    public static readonly Spray[] RainbowTails =
    [
        .. SkillLights.Rainbow.Select(color =>
            new Spray("effects/twinkle", 16, 0.5f)
            {
                Area = new(1.1f, 0.3f), Speed = 1.2f, Direction = -90, Fan = 60, From = 1, To = 0.2f, Color = color,
            }),
    ];

    /// <summary>What keeps coming where a skill lasts.</summary>
    public static readonly Spray
        GroundFire = new("effects/ground_fire", 9, 0.5f)
        {
            Area = new(1.7f, 0.1f), Speed = 0.9f, Direction = 90, Fan = 10, From = 0.55f, To = 0.75f, Fade = 0.5f,
        },
        Embers = new("effects/spark", 8, 0.8f)
        {
            Area = new(1.6f, 0.3f), Speed = 2, Direction = 90, Fan = 40, Gravity = -1, From = 0.7f, To = 0.1f,
        },
        Rage = new("effects/spark", 12, 0.6f)
        {
            Area = new(1, 0.4f), Speed = 2.6f, Direction = 90, Fan = 15, From = 1, To = 0.2f, Color = new(255, 150, 90),
        },
        Energy = new("effects/spark", 7, 0.5f)
        {
            Area = new(0.5f, 0.5f), Speed = 1.2f, Direction = 90, Fan = 120, From = 0.7f, To = 0.2f, Color = new(170, 235, 255),
        },
        RageFire = new("effects/ground_fire", 10, 0.55f)
        {
            Area = new(1.1f, 0.2f), Speed = 1.8f, Direction = 90, Fan = 8, From = 0.6f, To = 1.2f, Fade = 0.7f,
        },
        RageGlow = new("effects/glow", 4, 0.8f)
        {
            Area = new(0.3f, 0.3f), Speed = 2, Direction = 90, Fan = 10, From = 1.8f, To = 3, Fade = 1, Color = SkillLights.Fire,
        },
        Snow = new("effects/snowflake", 80, 1.1f)
        {
            Area = new(15, 7), Speed = 9, Direction = 200, Fan = 14, From = 0.6f, To = 1.1f, Spin = 300,
        },
        SnowClouds = new("effects/glow", 16, 1)
        {
            Area = new(15, 6), Speed = 10, Direction = 190, Fan = 10, From = 2, To = 5, Fade = 0.7f, Color = Color.White * 0.7f,
        };

    /// <summary>
    /// Shrinks from 0.75 to 0.1 while it fades, which makes the trail taper. The five coloured
    /// tails differ in nothing but the light passed in; StarTail is written out above because it
    /// uses another drawing and its own numbers, so a change here leaves it alone.
    /// </summary>
    static Spray Tail(Color light) => new("effects/glow", 16, 0.32f) { From = 0.75f, To = 0.1f, Fade = 1, Color = light };
}
