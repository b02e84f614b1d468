/*
 * Turns the way a weapon is held into the name of the clip for attacking, posing or dancing. Each
 * getter hands its four names to one shared lookup, which picks by the number of the enum value.
 */
namespace Velduran;

/// <summary>How a weapon is held.</summary>
enum WeaponPoseType { gun1 = 1, gun2, melee_1, melee_2 }

/// <summary>What the movements of heroes are called. An unknown way to hold a weapon counts as the first.</summary>
static class HeroAnimUtils
{
    public const string APPEAR = "appear", IDLE_ANIM = "idle", HITTED_ANIM = "hitted", RUN_ANIM = "run", DIE_ANIM = "die";

    public const string
        ATTACK_GUN1 = "attack_gun1", ATTACK_GUN2 = "attack_gun2", ATTACK_MELEE1 = "attack_melee_1", ATTACK_MELEE2 = "attack_melee_2",
        POSE_GUN1 = "pose_gun1", POSE_GUN2 = "pose_gun2", POSE_MELEE1 = "pose_melee_1", POSE_MELEE2 = "pose_melee_2",
        DANCE_GUN1 = "dance_gun1", DANCE_GUN2 = "dance_gun2", DANCE_MELEE1 = "dance_melee_1", DANCE_MELEE2 = "dance_melee_2";

    public static string GetAttackAnim(WeaponPoseType pose) => For(pose, ATTACK_GUN1, ATTACK_GUN2, ATTACK_MELEE1, ATTACK_MELEE2);

    public static string GetPoseAnim(WeaponPoseType pose) => For(pose, POSE_GUN1, POSE_GUN2, POSE_MELEE1, POSE_MELEE2);

    public static string GetDanceAnim(WeaponPoseType pose) => For(pose, DANCE_GUN1, DANCE_GUN2, DANCE_MELEE1, DANCE_MELEE2);

    /// <summary>
    /// The enum counts from 1 and the names from 0, so melee_1, which is 3, takes index 2. The
    /// names must therefore be passed in the enum's order. An undefined number such as 0 or 9 takes
    /// index 0 instead of reaching outside the span.
    /// </summary>
    static string For(WeaponPoseType pose, params ReadOnlySpan<string> names) => names[Enum.IsDefined(pose) ? (int)pose - 1 : 0];
}
