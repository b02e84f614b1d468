/*
 * Holds the settings from which pieces are thrown; nothing here runs by itself. A Burst throws all
 * kinds of an array together, draws them in array order so that later entries cover earlier ones,
 * and ends with the longest Delay plus Life. A Stream takes a single Spray and reads its Count as
 * how many are seen at a time. The arrays are shared and a Burst keeps the one it is given, so
 * their entries must not be replaced while the game runs.
 */
namespace Velduran;

/// <summary>What flies apart at the moments of a fight.</summary>
static class Sprays
{
    /// <summary>
    /// The strike neither flies nor spins, so each one gets a random angle.
    /// </summary>
    public static readonly Spray[] Hit =
    [
        new("effects/strike", 1, 0.16f) { From = 0.25f, To = 0.75f, Fade = 0.4f },
        new("effects/spark", 4, 0.3f) { Speed = 4, From = 0.7f, To = 0.2f },
    ];

    public static readonly Spray Sleep = new("effects/snore", 3, 1.8f) { Speed = 1.2f, Direction = 70, Fan = 20, From = 0.4f, To = 1, IsUpright = true };

    /// <summary>
    /// It barely drifts: at most 0.3 * 0.9 = 0.27 units.
    /// </summary>
    public static readonly Spray Blind = new("effects/smoke", 8, 0.9f) { Speed = 0.3f, Area = new(0.3f, 0.08f), From = 0.3f, To = 0.5f, Fade = 0.6f, Color = new(0x4a, 0x35, 0x69) };

    /// <summary>To the left and a little down, where the hero stands.</summary>
    public static readonly Spray DragonFire = new("effects/explosion_3", 30, 0.55f) { Speed = 6.5f, Direction = 202, Fan = 24, From = 0.18f, To = 0.95f, Fade = 0.45f, Spin = 240 };

    /// <summary>
    /// The fan runs from 90 to 210 degrees: straight up, over the left, to slightly down.
    /// </summary>
    public static readonly Spray[] Blood =
    [
        new("effects/blood_1", 3, 0.35f) { Speed = 2.5f, Direction = 150, Fan = 120, Gravity = 9, From = 0.35f, To = 0.1f },
    ];

    public static readonly Spray[] EnemyDie =
    [
        new("effects/smoke", 7, 0.45f) { Speed = 2.6f, From = 0.4f, To = 0.75f, Fade = 0.6f, Spin = 40 },
        new("effects/explosion_1", 1, 0.14f) { From = 0.4f, To = 0.9f, Fade = 0.4f },
    ];

    /// <summary>
    /// The explosion comes first, so smoke and stars cover it.
    /// </summary>
    public static readonly Spray[] BossDie =
    [
        new("effects/explosion_2", 1, 0.2f) { From = 0.6f, To = 1.5f, Fade = 0.4f },
        new("effects/smoke", 12, 0.8f) { Speed = 2.4f, From = 0.6f, To = 1, Fade = 0.6f, Spin = 40 },
        new("effects/star", 6, 0.9f) { Speed = 4.5f, Direction = 90, Fan = 180, Gravity = 7, From = 0.6f, To = 0.4f, Spin = 300 },
    ];

    /// <summary>What is seen of the gold that an enemy leaves.</summary>
    public static readonly Spray[]
        EnemyCoins = [new("effects/coin", 4, 0.75f) { Speed = 6.5f, Direction = 90, Fan = 60, Gravity = 17, From = 0.55f, To = 0.55f, Fade = 0.15f }],
        BossCoins = [new("effects/coin", 14, 1.1f) { Speed = 6, Direction = 90, Fan = 90, Gravity = 11, From = 0.4f, To = 0.4f, Fade = 0.15f }];

    /// <summary>
    /// Without IsUpright the motionless ring would be turned at random.
    /// </summary>
    public static readonly Spray[] LevelUp =
    [
        new("effects/ring", 1, 0.5f) { From = 0.3f, To = 1.6f, Fade = 0.7f, IsUpright = true, Color = Theme.Gold },
        new("effects/star", 8, 0.9f) { Speed = 6, Direction = 90, Fan = 70, Gravity = 7, From = 0.6f, To = 0.3f, Spin = 300 },
    ];

    /// <summary>What keeps coming from a hero who is healed or hastened.</summary>
    public static readonly Spray
        HPUp = new("ui/plus", 7, 0.8f) { Area = new(1.5f, 1), Speed = 1.6f, Direction = 90, Fan = 0, From = 1.1f, To = 0.6f, Color = new(120, 255, 120) },
        SpeedUp = new("effects/twinkle", 10, 0.4f) { Area = new(0.4f, 1.5f), Speed = 5, Direction = 180, Fan = 0, To = 0.4f, Color = new(220, 245, 255) };

    /// <summary>
    /// A Fade of 1 dims the glow from its first moment: halfway through it has half its strength
    /// and 1.75 times its size.
    /// </summary>
    public static readonly Spray[] Upgrade =
    [
        new("effects/glow", 1, 0.5f) { From = 1, To = 2, Fade = 1 },
        new("effects/spark", 10, 0.7f) { Speed = 3, Direction = 90, Fan = 80, From = 0.9f, To = 0.2f },
    ];
}
