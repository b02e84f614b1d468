/*
 * Shoots one arrow level ahead from just above the hero's position, with or without a target, and
 * ends at once; the missile carries the damage value and covers its 12 units in about 0.86
 * seconds.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>One arrow straight ahead, through everyone.</summary>
sealed class Skill_piercing_arrow : SkillActiveController
{
    const float Speed = 14, Range = 12;

    readonly Pool arrows = new Missile("effects/piercing_arrow")
    {
        Radius = 0.4f, Size = 1.5f, Glow = SkillLights.Ice, Trail = SkillStreams.IceTail,
    }.Pool(2);

    protected override IEnumerator<Wait> Act()
    {
        Vector2 from = HeroPosition + new Vector2(0, 0.4f);
        TakeMissile(arrows, from).Strike(from + new Vector2(Range * Facing, 0), Speed);
        sounds.PlaySoundPiercingArrow();
        yield break;
    }
}
