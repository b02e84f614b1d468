using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The Engineer's: one heavy grenade, kept until there is someone to throw it at. Values: damage, radius.</summary>
sealed class HeroSkillDemolitionGrenade : HeroUniqueSkill
{
    readonly Pool grenades = new Missile("effects/grenade") { Size = 1.2f, Spin = -300 }.Pool(2);

    protected override bool CanFire => base.CanFire && m_Hero.m_CurrentTarget != null;

    protected override IEnumerator<Wait> Act()
    {
        TakeBomb(grenades, data.list_value[1], SkillBursts.BigExplosion, sounds.PlaySoundDemolitionGrenade).Throw(AimOr(4));
        yield break;
    }

    /// <summary>Another hero's powers help him against it.</summary>
    protected override void DoExplode(Vector2 place, float radius, double ratio) => m_Hero.HitAround(place, radius, ratio, HeroHits.All);
}
