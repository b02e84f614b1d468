/*
 * Raises a creature behind the hero and, after 1.8 seconds, strikes once around the enemy. The
 * target is chosen at the blow and not at the start, so the light falls where the enemy stands by
 * then. The creature itself does no damage.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Dust rises behind the hero, takes shape, and becomes light over the enemy.</summary>
sealed class Skill_light_comes_from_dust : SkillActiveController
{
    const float attackDelay = 1.8f, SwingSeconds = 0.25f, StaySeconds = 0.7f, skillAoeRadius = 3;

    protected override IEnumerator<Wait> Act()
    {
        Vector2 place = HeroPosition - new Vector2(0.9f * Facing, 0);
        Prop creature = Prop.Show("effects/dust_creature", place, attackDelay + StaySeconds);
        creature.Look.Layer = BattleLayer.Shadows;
        // No height at first, so it grows up out of the ground; the sign of the width turns it the
        // way the hero faces.
        creature.Node.Scale = new(1.7f * Facing, 0);
        creature.Node.Begin().ScaleTo(new Vector2(1.7f * Facing, 1.7f), 0.6f, Ease.OutBack);
        creature.Skeleton.Play(0, "idle", loops: true);
        creature.Look.Begin().Wait(attackDelay + 0.2f).FadeTo(0, StaySeconds - 0.2f);
        prefabs.Burst(SkillBursts.DustCloud, place);
        yield return Wait.Seconds(attackDelay - SwingSeconds);

        creature.Skeleton.Play(1, "attack");
        yield return At(attackDelay);
        Vector2 target = TargetOr(6);
        // For show, with the largest in the middle; the damage is the single hit below, within 3
        // units.
        for (int i = -1; i <= 1; i++) prefabs.Burst(SkillBursts.HolyLight, target + new Vector2(1.3f * i, 0), size: i == 0 ? 1.5f : 1);
        sounds.PlaySoundLightComesFromDust();
        game.ShakeCam(0.18f, 5, 3);
        m_Hero.HitEachAround(target, skillAoeRadius, Value);
    }
}
