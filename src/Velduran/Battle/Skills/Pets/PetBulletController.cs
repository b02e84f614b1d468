namespace Velduran;

/// <summary>A pet's shot. The hero's luck decides whether it is a critical one.</summary>
sealed class PetBulletController : BulletController
{
    readonly HeroMainStatModel stats = GameDataManager.getInstance().m_HeroMainStat;

    public PetController m_Pet { get; set; } = null!;

    protected override bool Hit(CharacterBase victim)
    {
        HeroController hero = m_Pet.m_Hero;
        if (victim.m_PlayTeam == hero.m_PlayTeam || !victim.CanHitted()) return false;
        HeroModel luck = hero.m_HeroDataCurrent;
        bool isCrit = GameUtils.CalcCanCritDmg((float)(luck.m_CritChance * 100));
        return victim.DoHittedByEnemies(new()
        {
            m_Dam = m_Pet.m_Atk * m_DmgRatio * (1 + stats.GetHeroMainStat(HeroMainStat.PetDmg)) * (isCrit ? 1 + luck.m_CritDmg : 1),
            m_InstanceID = m_DmgIDInstance,
            m_IsCrit = isCrit,
        });
    }
}
