/*
 * Throws one shuriken forward that does no damage in flight: TakeBomb gives it zero and hangs the
 * blast of radius 1 on its end.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The Ninja's: a shuriken that bursts where it hits. Value: damage.</summary>
sealed class HeroSkillSpiralShuriken : HeroUniqueSkill
{
    const float Speed = 5, Range = 8, m_DmgRadius = 1;

    readonly Pool shurikens = new Missile("effects/shuriken") { Size = 1.4f, Spin = -1400, Trail = SkillStreams.IceTail }.Pool(2);

    protected override IEnumerator<Wait> Act()
    {
        // The damage ratio is worked out here, at the throw, not at the burst.
        HeroBulletController shuriken = TakeBomb(shurikens, m_DmgRadius, SkillBursts.ShurikenBurst, sounds.PlaySoundAxeImpact);
        (shuriken.m_Speed, shuriken.m_Range) = (Speed, Range);
        shuriken.StartMove(AimOr(4), default, BulletFlyType.Forward);
        sounds.PlaySoundSpiralShuriken();
        yield break;
    }
}
