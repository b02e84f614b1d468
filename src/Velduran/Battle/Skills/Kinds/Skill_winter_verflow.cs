/*
 * Act loops without an exit of its own: at each gust it gathers the hero's opponents into
 * m_LivingEnemies and starts SetDamageEnemy, which takes them off that list one by one. Meanwhile
 * PhysicsStep keeps the storm ahead of the hero and stops the skill once he is dead.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A blizzard over the whole field: twice a second it hurts everyone who stands against the hero.</summary>
sealed class Skill_winter_verflow : SkillActiveController
{
    const float cooldown_damage = 0.5f, damageDeltaTime = 0.02f, VeilSeconds = 0.3f;

    static readonly Vector2 beforeHero = new(3, 2.5f);

    readonly List<CharacterBase> m_LivingEnemies = [];
    readonly Node storm = new("storm")
    {
        new Stream(SkillStreams.Snow) { Layer = BattleLayer.Effects, Order = 1 },
        new Stream(SkillStreams.SnowClouds) { Layer = BattleLayer.Effects },
    };

    protected override void Created() => Node.Add(storm);

    protected override void Disabled() => sounds.StopSoundWintersVerflow();

    protected override void PhysicsStep()
    {
        storm.Position = HeroPosition + Ahead(beforeHero);
        if (!m_Hero.IS_ALIVE) StopSkill();
    }

    protected override IEnumerator<Wait> Act()
    {
        storm.Jump(HeroPosition + Ahead(beforeHero));
        Veil.Show(SkillLights.Frost, VeilSeconds, Duration - VeilSeconds, VeilSeconds);
        sounds.PlaySoundWintersVerflow();
        game.ShakeCam(0.2f, 15, 1);
        Routine? gust = null;
        for (int gusts = 1; ; gusts++)
        {
            // Counted from gusts and not from the last wake-up, so late frames do not add up: 0.5,
            // 1, 1.5 and so on.
            yield return At(gusts * cooldown_damage);
            // The old routine draws from the same list, so it must end before the list is filled
            // again.
            gust?.Stop();
            m_Hero.FindOpponents(m_LivingEnemies);
            // Value is harm per second: at 10, each gust deals 5, twice a second.
            gust = Start(SetDamageEnemy(m_Hero.GenSkillHit(cooldown_damage * (float)Value)));
        }
    }

    /// <summary>One after the other; who is not reached before the next gust is spared this one.</summary>
    IEnumerator<Wait> SetDamageEnemy(DamModel gust)
    {
        while (m_LivingEnemies.Count > 0)
        {
            CharacterBase victim = m_LivingEnemies[0];
            m_LivingEnemies.RemoveAt(0);
            // Asked only when its turn comes, since much can change after the list was filled.
            // Whoever is passed over costs no wait.
            if (!victim.CanHitted() || !victim.DoHittedByEnemies(gust)) continue;
            prefabs.Burst(SkillBursts.SnowPop, victim.m_HitboxCollider.Centre);
            yield return Wait.Seconds(damageDeltaTime);
        }
    }
}
