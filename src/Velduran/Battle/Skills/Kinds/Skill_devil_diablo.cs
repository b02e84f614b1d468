/*
 * Charges for 1.8 seconds while a devil grows, then hits everyone within 10 units of it and heals
 * the hero. The place is fixed at the start and serves both the devil and the hit. The healing is
 * a share of the hero's maximum health and does not depend on how many were hit.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The world grows dark, a devil rises and strikes everyone; the hero drinks from it.</summary>
sealed class Skill_devil_diablo : SkillActiveController
{
    const float ChargeSeconds = 1.8f, StaySeconds = 1.2f, Radius = 10;

    /// <summary>
    /// A share of maximum health: at 0.5 a hero with 1000 gets 500 back.
    /// </summary>
    readonly float hpHealingPercent = DBHelper.GetConfigFloat("skill_devil_diablo_hp_regen_percent", 0.5f);

    protected override IEnumerator<Wait> Act()
    {
        Vector2 place = TargetOr(4, 1);
        Veil.Show(SkillLights.Hell, ChargeSeconds, stay: 0, fadeOut: StaySeconds);
        Prop devil = Keep(Prop.Show("effects/devil", place + new Vector2(0, 1), ChargeSeconds + StaySeconds));
        devil.Skeleton.Play(0, "appear", then: "idle");
        devil.Node.ScaleTo(2.2f, ChargeSeconds, Ease.InQuad).Then.ScaleTo(2.7f, 0.1f).Then.ScaleTo(2.2f, 0.3f);
        devil.Look.Begin().Wait(ChargeSeconds + 0.5f).FadeTo(0, 0.5f);
        sounds.PlaySoundDevilDiablo();
        yield return Wait.Seconds(ChargeSeconds);

        devil.Skeleton.Play(1, "attack");
        // Three bursts at -2, 0 and 2 for the eye only; the damage comes from the one hit below.
        for (int i = -1; i <= 1; i++) prefabs.Burst(SkillBursts.BigExplosion, place + new Vector2(2 * i, 0.6f), size: 0.8f);
        sounds.PlaySoundDevilDiabloImpact();
        game.ShakeCam(0.2f, 10, 3);
        m_Hero.HitEachAround(place, Radius, Value);
        // The hero may have died during the charge: the blow still lands, but there is no healing.
        if (!m_Hero.IS_ALIVE) yield break;
        prefabs.Burst(SkillBursts.Heal, m_Hero.m_HitboxCollider.Centre);
        m_Hero.HealHero(m_Hero.m_HeroDataCurrent.m_MaxHP * hpHealingPercent, showText: true);
    }
}
