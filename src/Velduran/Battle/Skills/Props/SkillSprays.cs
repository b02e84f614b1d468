/*
 * Keeps a set of colours, missile trails and hit bursts as shared static values. Trails are single
 * Spray objects, bursts are arrays whose entries belong together. Several names also exist in
 * SkillBursts, SkillStreams and SkillLights as separate objects, so check which class a caller
 * names before changing a number.
 */
using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>What flies apart, glows and stays behind where skills are at work.</summary>
static class SkillSprays
{
    /// <summary>
    /// Must stay above the trails: static fields are initialised from top to bottom, and Tail would
    /// otherwise be given a colour that is still all zero.
    /// </summary>
    public static readonly Color
        FireLight = Light(255, 120, 30), IceLight = Light(90, 190, 255), VioletLight = Light(190, 80, 255), GoldLight = Light(255, 190, 40);

    /// <summary>What follows a missile.</summary>
    public static readonly Spray
        Axes = new("effects/axe", 5, 0.2f) { From = 0.9f, To = 0.7f, Fade = 1, Color = Color.White * 0.4f },
        VioletTail = Tail(VioletLight), GoldTail = Tail(GoldLight), IceTail = Tail(IceLight),
        Flames = new("effects/explosion_3", 14, 0.45f) { Speed = 0.4f, From = 0.5f, To = 0.08f, Fade = 0.5f, Spin = 90 };

    public static readonly Spray[] Steel =
    [
        new("effects/strike", 1, 0.16f) { From = 0.3f, To = 0.8f, Fade = 0.4f },
        new("effects/spark", 5, 0.3f) { Speed = 5, From = 0.7f, To = 0.2f },
    ];

    /// <summary>
    /// The numbers of SkillBursts.Pop at size 1, but with a paler ring that does not set IsUpright.
    /// </summary>
    public static readonly Spray[] VioletPop =
    [
        new("effects/glow", 1, 0.25f) { From = 0.8f, To = 1.6f, Fade = 1, Color = VioletLight },
        new("effects/ring", 1, 0.25f) { From = 0.2f, To = 0.7f, Fade = 1, Color = new(226, 170, 255) },
        new("effects/twinkle", 8, 0.45f) { Speed = 4.5f, Gravity = 6, From = 0.8f, To = 0.2f, Spin = 400, Color = new(205, 120, 255) },
    ];

    public static readonly Spray[] GoldPop =
    [
        new("effects/explosion_1", 1, 0.14f) { From = 0.3f, To = 0.7f, Fade = 0.4f },
        new("effects/spark", 7, 0.4f) { Speed = 4.5f, Gravity = 5, From = 1, To = 0.2f },
    ];

    /// <summary>
    /// The same numbers as SkillBursts.Blast(1), written out.
    /// </summary>
    public static readonly Spray[] Explosion =
    [
        new("effects/smoke", 8, 0.7f) { Speed = 3, From = 0.6f, To = 1.2f, Fade = 0.6f, Spin = 60, Delay = 0.08f },
        new("effects/explosion_2", 1, 0.12f) { From = 0.8f, To = 1.6f, Fade = 0.4f },
        new("effects/explosion_3", 1, 0.35f) { From = 0.9f, To = 1.7f, Fade = 0.5f, Delay = 0.06f },
        new("effects/explosion_3", 6, 0.5f) { Speed = 5, Gravity = 8, From = 0.35f, To = 0.1f, Delay = 0.06f },
    ];

    /// <summary>
    /// Its sparks are tinted yellow, while those of SkillBursts.Lightning set no Color.
    /// </summary>
    public static readonly Spray[] Lightning =
    [
        new("effects/glow", 1, 0.25f) { From = 1.2f, To = 2.4f, Fade = 1, Color = IceLight },
        new("effects/explosion_2", 1, 0.12f) { From = 0.5f, To = 1, Fade = 0.4f },
        new("effects/spark", 8, 0.4f) { Speed = 6, Direction = 90, Fan = 170, Gravity = 12, From = 0.8f, To = 0.2f, Color = new(255, 240, 140) },
    ];

    /// <summary>
    /// Only the colour varies, so a change of width or lifetime reaches all three tails.
    /// </summary>
    static Spray Tail(Color light) => new("effects/glow", 16, 0.32f) { From = 0.75f, To = 0.1f, Fade = 1, Color = light };

    /// <summary>Bright, but also seen against a bright sky.</summary>
    static Color Light(int red, int green, int blue) => new(red, green, blue, 130);
}
