/*
 * Sends three comets down 0.3 seconds apart, with the aim taken anew for each. A comet carries the
 * row's plain damage itself, and its onEnd deals a second hit to opponents within 1 unit of the
 * landing place.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The Witch's: three comets. Value: damage; a helmet adds to that of their bursts.</summary>
sealed class HeroSkillDestructiveMagic : HeroUniqueSkill
{
    const int comet_count = 3;
    const float CometGap = 0.3f, Speed = 7, explosion_radius = 1;

    static readonly Vector2 sky = new(-1, 3);

    readonly Pool comets = new Missile("effects/comet")
    {
        Size = 1.1f, Glow = SkillLights.Violet, Trail = SkillStreams.VioletTail, Impact = SkillBursts.VioletBlast,
    }.Pool(3);

    protected override IEnumerator<Wait> Act()
    {
        for (int i = 0; i < comet_count; i++)
        {
            Fall(AimOr(4 + Anywhere.Between(-2, 2)));
            yield return Wait.Seconds(CometGap);
        }
    }

    void Fall(Vector2 place)
    {
        // The helmet's share is fixed at launch, while GenSkillHit reads the hero's stats and
        // rolls for a critical hit only at landing.
        double ratio = Damage();
        HeroBulletController comet = comets.TakeMissile(m_Hero, place + Ahead(sky), data.list_value[0]);
        comet.onEnd = () =>
        {
            sounds.PlaySoundMeteoriteImpact();
            Shake();
            m_Hero.BlastAround(place, explosion_radius, m_Hero.GenSkillHit(ratio));
        };
        comet.Strike(place, Speed);
        sounds.PlaySoundMeteorite();
    }
}
