namespace Velduran;

/// <summary>The nodes of the research tree, row by row. Their names are the keys of levels, table rows, texts and icons.</summary>
enum ResearchType
{
    ImprovedCooking,
    Acceleration, MonsterCommunity,
    ShovelBox, SpiritAwake, BasicArmor,
    WeaponsCombined,
    HumanKnowledge, ShovelStorage, MonsterExperiment,
    SurvivalSkills, StrengthSurged,
    SpeedUp, Damnation,
    TrulyAMaster, ShovelDepot, LostChapter,
    SoulHarvester,
    HeartSteel, ExplosivePower,
    RadioactiveSubtances, OdinsEye,
    DuoBlade, ImmortalsHuman,
}
