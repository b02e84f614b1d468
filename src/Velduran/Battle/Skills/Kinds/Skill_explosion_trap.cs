/*
 * Plants a pumpkin and lets Act end at once. The burst hangs on a stage timer instead of a wait in
 * Act, so it does not need the cast to be still running. Pumpkin and timer share the same 1.3
 * seconds, so the prop's time runs out as the burst comes.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A pumpkin pops up under the enemy, swells, and bursts, also when the skill is over by then.</summary>
sealed class Skill_explosion_trap : SkillActiveController
{
    const float PopSeconds = 0.4f, SwellSeconds = 0.9f, explosion_radius = 1;

    protected override IEnumerator<Wait> Act()
    {
        // Captured with the value, since the skill may belong to another cast when the timer
        // fires.
        HeroController hero = m_Hero;
        double value = Value;
        Vector2 place = TargetOr(4);
        Prop trap = Prop.Show("effects/pumpkin_trap", place - new Vector2(0, 0.2f), PopSeconds + SwellSeconds);
        trap.Node.Scale = Vector2.Zero;
        trap.Node.ScaleTo(1.2f, PopSeconds, Ease.OutBack);
        // Three steps of 0.15 seconds and one of 0.45 fill SwellSeconds exactly.
        trap.Node.Begin().Wait(PopSeconds).ScaleTo(new Vector2(1.35f, 1.05f), SwellSeconds / 6)
            .Then.ScaleTo(new Vector2(1.15f, 1.4f), SwellSeconds / 6)
            .Then.ScaleTo(new Vector2(1.5f, 1.2f), SwellSeconds / 6).Then.ScaleTo(1.9f, SwellSeconds / 2, Ease.InQuad);
        trap.Look.Begin().Wait(PopSeconds).TintTo(new(255, 120, 90), SwellSeconds);
        Stage.Timers.After(PopSeconds + SwellSeconds, () =>
        {
            // If the hero is gone by then, the burst is dropped altogether, damage, effect and
            // sound.
            if (hero.IsGone) return;
            hero.HitAround(place, explosion_radius, value);
            prefabs.Burst(SkillBursts.BigExplosion, place + new Vector2(0, 0.4f));
            sounds.PlaySoundPumpkinExplodesImpact();
            Shake();
        });
        yield break;
    }
}
