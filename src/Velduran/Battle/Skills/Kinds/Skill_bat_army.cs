using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A swarm of bats circles where the enemy stood, and bites whoever is there.</summary>
sealed class Skill_bat_army : SkillActiveController
{
    const float m_DamDeltaTime = 0.5f, m_DamRadius = 1, Height = 0.5f;

    /// <summary>A relic's swarm stays much longer, and would tire the ear.</summary>
    const float LoudSeconds = 5;

    readonly BatSwarm swarm = new();

    protected override void Created() => Node.Add(swarm);

    protected override IEnumerator<Wait> Act()
    {
        Vector2 place = GroundOfTargetOr(4) + new Vector2(0, Height);
        swarm.Jump(place);
        prefabs.Burst(SkillBursts.DarkSmoke, place);
        for (float at = 0; at < Duration; at += m_DamDeltaTime)
        {
            if (at < LoudSeconds) sounds.PlaySoundBatArmy();
            m_Hero.HitAround(place, m_DamRadius, Value, HeroHits.Few);
            yield return At(at + m_DamDeltaTime);
        }
    }
}
