using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The Vampire's: he strikes faster for a while, and his bats bite. Values: attack speed, damage a second.</summary>
sealed class HeroSkillSuperMutant : HeroUniqueSkill
{
    const int Gesture = 10;
    const float m_DmgDeltaTime = 0.5f, m_DmgRadius = 1.2f, Height = 0.5f;

    readonly HeroMainStatModel stats = GameDataManager.getInstance().m_HeroMainStat;
    readonly Pool swarms = GamePrefabManager.getInstance().CreateRecyleBin("swarm", 1, () => new BatSwarm());
    Node? swarm;

    /// <summary>Also when the hero leaves in the middle of it.</summary>
    public override void ResetData()
    {
        base.ResetData();
        End();
    }

    protected override void Disabled() => End();

    protected override IEnumerator<Wait> Act()
    {
        End();
        Hasten(data.list_value[0]);
        m_Hero.Looks.Skeleton.Play(Gesture, "skill_1");
        sounds.PlaySoundFury();
        var place = new Vector2(TargetOr(4).X, HeroPosition.Y + Height);
        swarm = swarms.Take(place);
        prefabs.Burst(SkillBursts.DarkSmoke, place);
        for (double until = Clock.Now + data.duration; Clock.Now < until; )
        {
            m_Hero.HitEachAround(place, m_DmgRadius, Damage(1) * m_DmgDeltaTime);
            yield return Wait.Seconds(m_DmgDeltaTime);
        }
        m_Hero.Looks.Skeleton.Play(Gesture, "skill_1_end");
        End();
    }

    void End()
    {
        if (swarm == null) return;
        swarms.Return(swarm);
        swarm = null;
        Hasten(0);
    }

    void Hasten(float by)
    {
        stats.ASPD_dracula_fury.value = by;
        stats.UpdateStatWithoutNoti(HeroMainStat.ASPD);
    }
}
