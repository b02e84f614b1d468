namespace Velduran;

/// <summary>Steps of tutorials that need or do more than their row tells.</summary>
enum TutorialStep
{
    None, SummonGear, SummonSkill, SummonPet, SummonHelmet, ChooseWeapon, ChooseArmor, ChooseRareWeapon, ChooseOutfit,
    TrainAttack, TrainAttackAgain, RunAtDoubleSpeed, CastSkill, DigFirstGrave, DigSecondGrave, OpenLoadout, LevelUpHero,
    FindStrongerHero, SendStrongerHero, CloseDefeat, AttackBoss, OpenGear, EnhanceBook,
}

/// <summary>What a tutorial leads to, at the step that reaches it. The next part begins after that.</summary>
enum TutorialGoal
{
    None, GearSummoned, SkillSummoned, PetSummoned, HelmetSummoned, WeaponWorn, ArmorWorn, SkillWorn, PetWorn, GlovesWorn,
    HelmetWorn, TraitWorn, SkillsCastThemselves, GravesDug, RelicFound, MasteryBegun, ResearchBegun, LuminousTaken, BossRaidDone,
    GoldRushDone, FallenWarriorDone, TyrantDragonDone,
}
