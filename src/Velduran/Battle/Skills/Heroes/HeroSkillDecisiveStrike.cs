using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The Knight's: a great sword falls from the sky. Values: damage, radius.</summary>
sealed class HeroSkillDecisiveStrike : HeroUniqueSkill
{
    const float FallSeconds = 0.3f, StaySeconds = 0.7f;

    static readonly Vector2 sky = new(0, 6);

    protected override bool CanFire => base.CanFire && HasTarget;

    protected override IEnumerator<Wait> Act()
    {
        Vector2 place = GroundOfTargetOr(4);
        // Luck counts here too, but the number does not say so.
        DamModel hit = m_Hero.GenSkillHit(Damage()) with { m_IsCrit = false };
        Prop sword = Prop.Show("effects/great_sword", place + sky, FallSeconds + StaySeconds);
        sword.Node.MoveTo(place, FallSeconds, Ease.InQuad).Then.TurnTo(4, 0.05f).Then.TurnTo(-3, 0.07f).Then.TurnTo(0, 0.08f);
        sword.Look.Begin().Wait(FallSeconds + StaySeconds - 0.25f).FadeTo(0, 0.25f);
        yield return Wait.Seconds(FallSeconds);

        prefabs.Burst(SkillBursts.SwordImpact, place);
        sounds.PlaySoundDecisiveStrike();
        Shake();
        m_Hero.BlastAround(place, data.list_value[1], hit);
    }
}
