namespace Velduran;

/// <summary>A pet's shot. The hero's luck decides whether it is a critical one; another hero takes it as one of the hero's own.</summary>
sealed class PetBulletController : BulletController
{
    readonly HeroMainStatModel stats = GameDataManager.getInstance().m_HeroMainStat;

    public PetController m_Pet { get; set; } = null!;

    protected override bool Hit(CharacterBase victim)
    {
        if (!m_Pet.m_Hero.MayHurt(victim)) return false;
        DamModel hit = victim is HeroController ? m_Pet.m_Hero.GenHit(m_DmgRatio) : HitOfPet();
        return victim.DoHittedByEnemies(hit with { m_InstanceID = m_DmgIDInstance });
    }

    DamModel HitOfPet() =>
        m_Pet.m_Hero.TryLuck(m_Pet.m_Atk * m_DmgRatio * (1 + stats.GetHeroMainStat(HeroMainStat.PetDmg))) with { m_DamType = DamType.Default };
}
