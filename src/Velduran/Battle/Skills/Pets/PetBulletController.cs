namespace Velduran;

/// <summary>A pet's shot. The hero's luck decides whether it is a critical one.</summary>
sealed class PetBulletController : BulletController
{
    readonly HeroMainStatModel stats = GameDataManager.getInstance().m_HeroMainStat;

    public PetController m_Pet { get; set; } = null!;

    protected override bool Hit(CharacterBase victim)
    {
        if (!m_Pet.m_Hero.MayHurt(victim)) return false;
        double dam = m_Pet.m_Atk * m_DmgRatio * (1 + stats.GetHeroMainStat(HeroMainStat.PetDmg));
        return victim.DoHittedByEnemies(m_Pet.m_Hero.TryLuck(dam) with { m_InstanceID = m_DmgIDInstance });
    }
}
