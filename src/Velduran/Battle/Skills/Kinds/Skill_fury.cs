/*
 * Switches a speed bonus on and lets Act end; the bonus stays until Disabled sets it back to zero.
 * The aura is placed on the hero at the start and follows him every frame.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The hero strikes faster as long as the skill lasts.</summary>
sealed class Skill_fury : SkillActiveController
{
    readonly Node aura = new("aura")
    {
        new Stream(SkillStreams.RageGlow) { Layer = BattleLayer.Shadows },
        new Stream(SkillStreams.RageFire) { Layer = BattleLayer.Shadows, Order = 1 },
        new Stream(SkillStreams.Rage) { Layer = BattleLayer.Effects },
    };

    protected override void Created() => Node.Add(aura);

    protected override void EveryFrame() => aura.Position = HeroPosition;

    /// <summary>However it ends.</summary>
    protected override void Disabled()
    {
        // StartSkill sets the hero, so before a first cast there is no bonus to take back.
        if (m_Hero != null) Buff(0, 0);
    }

    protected override IEnumerator<Wait> Act()
    {
        aura.Jump(HeroPosition);
        Buff(Value, m_Hero.RelicValue(RelicNamecode.feathers));
        prefabs.Burst(SkillBursts.RageStart, HeroMiddle);
        sounds.PlaySoundFury();
        yield break;
    }

    void Buff(double hero, double pets)
    {
        m_Hero.Hasten(stats.ASPD_skill_fury, hero);
        // The pets' bonus is written to the shared stats, so a hero who does not use the player's
        // stats must not touch it, neither when the bonus starts nor when it ends.
        if (!m_Hero.HasPlayersStats) return;
        stats.pet_ASPD_relic_feathers.value = pets;
        stats.UpdateStatWithoutNoti(HeroMainStat.PetATKSpeed);
    }
}
