namespace Velduran;

/// <summary>The stats that everything a hero owns adds to. Tables and saved progress hold the names.</summary>
enum HeroMainStat
{
    ATK, HP, HPRecovery, ASPD, CritDmg, CritChance, DoubleShotChance, TripleShotChance, BasicATKBonus, SkillCooldown,
    MovementSpeed, BasicATKDmg, EvasionRate, Range, PetDmg, PetATKSpeed, SkillDmg, BossDmg, GoldObtain, ADVATK,
    NormalEnemyDmg, Power, CompanionASPDBonus, SkillChanceHeal, DmgToBoss, HPRecoveryPercent, DmgResistance,
    AdditionMaxShovel, ShovelRecharge, ResearchMaterialGain, ResearchSpeed, ExperienceAcquisition, AbsenceReward,
}
