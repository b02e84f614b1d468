using Velduran.Engine;

namespace Velduran;

/// <summary>The hero strikes faster as long as the skill lasts.</summary>
sealed class Skill_fury : SkillActiveController
{
    readonly HeroMainStatModel stats = GameDataManager.getInstance().m_HeroMainStat;
    readonly Node aura = new("aura")
    {
        new Stream(SkillStreams.RageGlow) { Layer = BattleLayer.Shadows },
        new Stream(SkillStreams.RageFire) { Layer = BattleLayer.Shadows, Order = 1 },
        new Stream(SkillStreams.Rage) { Layer = BattleLayer.Effects },
    };

    protected override void Created() => Node.Add(aura);

    protected override void EveryFrame() => aura.Position = HeroPosition;

    /// <summary>However it ends.</summary>
    protected override void Disabled() => Buff(0, 0);

    protected override IEnumerator<Wait> Act()
    {
        aura.Jump(HeroPosition);
        Buff(Value, RelicUtils.WornValue(RelicNamecode.feathers));
        prefabs.Burst(SkillBursts.RageStart, m_Hero.m_HitboxCollider.Centre);
        sounds.PlaySoundFury();
        yield break;
    }

    void Buff(double hero, double pets)
    {
        (stats.ASPD_skill_fury.value, stats.pet_ASPD_relic_feathers.value) = (hero, pets);
        stats.UpdateStatWithoutNoti(HeroMainStat.ASPD, HeroMainStat.PetATKSpeed);
    }
}
