/*
 * Shows a reaper under a dark veil, waits three seconds and hits a single enemy. The victim is
 * looked up at the blow, so it need not be the one the reaper appeared beside. The reaper is not
 * handed to Keep, so StopSkill does not recycle it.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The reaper comes, takes his time, and strikes one.</summary>
sealed class Skill_death_calls : SkillActiveController
{
    const float BlowAfter = 3, SwingSeconds = 0.25f, StaySeconds = 0.8f;

    protected override IEnumerator<Wait> Act()
    {
        Veil.Show(SkillLights.Night, fadeIn: 0.5f, stay: BlowAfter - 0.5f, fadeOut: 0.5f);
        Vector2 place = m_Hero.m_CurrentTarget == null ? HeroPosition + Ahead(4, 0) : TargetOr(0) - Ahead(1.4f, 0);
        Prop reaper = Prop.Show("effects/death_creature", place, BlowAfter + StaySeconds);
        reaper.Node.Scale = new(1.6f * Facing, 1.6f);
        reaper.Skeleton.Play(0, "appear", then: "idle");
        reaper.Look.Begin().Wait(BlowAfter + 0.3f).FadeTo(0, StaySeconds - 0.3f);
        prefabs.Burst(SkillBursts.DarkSmoke, place + Vector2.UnitY);
        sounds.PlaySoundDeathCalls();
        // The swing begins 0.25 seconds early, at 2.75, so that the blade and the damage at 3 fall
        // together.
        yield return Wait.Seconds(BlowAfter - SwingSeconds);

        reaper.Skeleton.Play(1, "attack");
        yield return At(BlowAfter);
        // Without a target that can be hit at this moment the cast ends with no burst, sound or
        // damage.
        if (m_Hero.m_CurrentTarget is not { } victim || !victim.CanHitted()) yield break;
        prefabs.Burst(SkillBursts.Scythe, victim.m_HitboxCollider.Centre);
        sounds.PlaySoundDeathCallsImpact();
        Shake();
        DoDamgeEnemy(victim);
    }
}
