using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The Vampire's: he strikes faster for a while, and his bats bite. Values: attack speed, damage a second.</summary>
sealed class HeroSkillSuperMutant : HeroUniqueSkill
{
    const int Gesture = 10;
    const float m_DmgDeltaTime = 0.5f, m_DmgRadius = 1.2f, Height = 0.5f;

    readonly Pool swarms = GamePrefabManager.getInstance().CreateRecyleBin("swarm", 1, () => new BatSwarm());
    Node? swarm;

    /// <summary>The bats that are still there make way for the new ones.</summary>
    public override void ActiveSkill()
    {
        StopSkill();
        base.ActiveSkill();
    }

    public override void StopSkill()
    {
        base.StopSkill();
        End();
    }

    /// <summary>Also when the hero leaves in the middle of it.</summary>
    protected override void Disabled() => End();

    protected override IEnumerator<Wait> Act()
    {
        ApplyAttackSpeed(data.list_value[0]);
        m_Hero.Looks.Skeleton.Play(Gesture, "skill_1");
        sounds.PlaySoundSuperMutant();
        Vector2 place = GroundOfTargetOr(4) + new Vector2(0, Height);
        swarm = swarms.Take(place);
        prefabs.Burst(SkillBursts.DarkSmoke, place);
        for (float at = 0; at < data.duration; at += m_DmgDeltaTime)
        {
            m_Hero.HitEachAround(place, m_DmgRadius, Damage(1) * m_DmgDeltaTime, HeroHits.Few);
            yield return At(at + m_DmgDeltaTime);
        }
        m_Hero.Looks.Skeleton.Play(Gesture, "skill_1_end");
        End();
    }

    void End()
    {
        if (swarm == null) return;
        swarms.Return(swarm);
        swarm = null;
        ApplyAttackSpeed(0);
    }

    void ApplyAttackSpeed(float by) => m_Hero.Hasten(stats.ASPD_dracula_fury, by);
}
