namespace Velduran;

/// <summary>
/// What the parts of a tutorial lead to. A part whose goal is reached is left out: nobody is shown what they have done, and
/// after a restart the tutorial goes on where it makes sense.
/// </summary>
static class TutorialGoals
{
    static DBUserProperty? Player => DBHelper.GetGameData()?.data;

    /// <summary>Single steps that the screen cannot tell to be done.</summary>
    public static bool IsNeedless(TutorialStep step) => step switch
    {
        TutorialStep.TrainAttack => Player?.GetMainUpgradeLevel(HeroMainStat.ATK) > 1,
        TutorialStep.TrainAttackAgain => Player?.GetMainUpgradeLevel(HeroMainStat.ATK) > 2,
        TutorialStep.RunAtDoubleSpeed => DBHelper.IsX2Speeding(),
        TutorialStep.CastSkill => SceneHome.instance?.skillController is { AUTO_SKILL: true } or { m_ListSkill: [{ CanCast: false }, ..] }, // just used
        TutorialStep.DigFirstGrave => IsDug(0),
        TutorialStep.DigSecondGrave => IsDug(1),
        TutorialStep.FindStrongerHero or TutorialStep.SendStrongerHero => !HeroUtils.IsStrongerOneIdle,
        TutorialStep.AttackBoss => !InGameBase.IsBossWaiting,
        TutorialStep.EnhanceBook => PopupCollectionBook.Existing is { IsShown: true } book && book.GetTheTutBtn() == null,
        _ => false,
    };

    public static bool AreIn(List<DBTutorialAction> steps) => steps.Exists(static step => step.data.goal != TutorialGoal.None);

    public static bool AreReached(List<DBTutorialAction> steps) => steps.TrueForAll(static step => IsReached(step.data.goal));

    /// <summary>The step to go on with instead of this one, if a part begins here that nobody needs any more.</summary>
    public static int PassReached(List<DBTutorialAction> steps, int index)
    {
        int begin = 0;
        for (int i = 0; i < steps.Count; i++)
        {
            TutorialGoal goal = steps[i].data.goal;
            if (goal == TutorialGoal.None) continue;
            if (index == begin && IsReached(goal)) index = i + 1;
            begin = i + 1;
        }
        return index;
    }

    public static bool IsReached(TutorialGoal goal) => goal switch
    {
        TutorialGoal.None => true,
        TutorialGoal.GearSummoned => HasSummoned(SummonType.Gear),
        TutorialGoal.SkillSummoned => HasSummoned(SummonType.Skill),
        TutorialGoal.PetSummoned => HasSummoned(SummonType.Pet),
        TutorialGoal.HelmetSummoned => HasSummoned(SummonType.Helmet),
        TutorialGoal.WeaponWorn => ItemCollection.Weapons.IsWellEquipped(),
        TutorialGoal.ArmorWorn => ItemCollection.Armor.IsWellEquipped(),
        TutorialGoal.SkillWorn => Wears(ItemCollection.Skills),
        TutorialGoal.PetWorn => Wears(ItemCollection.Pets),
        TutorialGoal.GlovesWorn => Player?.GetEquippedGlovesUid() != "",
        TutorialGoal.HelmetWorn => HelmetUtils.GetEquippedHelmet() != null,
        TutorialGoal.TraitWorn => Player?.equipped_trait.Count > 0,
        TutorialGoal.SkillsCastThemselves => SceneHome.instance?.skillController.AUTO_SKILL == true,
        TutorialGoal.GravesDug => IsDug(0) && IsDug(1),
        TutorialGoal.RelicFound => Player?.list_owned_relic.Count > 0,
        TutorialGoal.MasteryBegun => Player?.mastery_level.Count > 0,
        TutorialGoal.ResearchBegun => Player is { researching_perk: not null } or { research_level.Count: > 0 },
        TutorialGoal.LuminousTaken => Player?.alchemy_receive_daily_luminous == true,
        TutorialGoal.BossRaidDone => IsDone(GameMode.BossRaid),
        TutorialGoal.GoldRushDone => IsDone(GameMode.GoldRush),
        TutorialGoal.FallenWarriorDone => IsDone(GameMode.FallenWarrior),
        TutorialGoal.TyrantDragonDone => IsDone(GameMode.TyrantDragon),
    };

    /// <summary>Quests give the first piece of each kind, so owning one does not tell.</summary>
    static bool HasSummoned(SummonType type) => Player?.GetSummonTotalPoint(type.ToString()) > 0;

    static bool IsDone(GameMode dungeon) => DungeonKind.Of(dungeon).IsDone(level: 1);

    static bool IsDug(int grave) => Player?.graveyard_data?.board_data.ElementAtOrDefault(grave)?.is_dig == true;

    static bool Wears(ItemCollection items) => items.Worn.Count > 0;
}
