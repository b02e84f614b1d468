/*
 * Gives each kind of quest, achievement and event its own list of things to count or offer. The
 * lists share names but not numbers: DefeatEnemy is 1 for the home screen's quest and 2 for the
 * daily ones, so convert between them by name, not by cast.
 */
namespace Velduran;

/// <summary>What the quest on the home screen counts. Saved progress holds the number.</summary>
enum QuestQueueType
{
    /// <summary>
    /// Since progress holds the number, new members belong at the end; one put in before
    /// SummonGear, now 12, would turn saved quests into others.
    /// </summary>
    None, DefeatEnemy, EnhanceATK, EnhanceHP, EnhanceASPD, EnhanceCriticalHitChance, EnhanceCriticalHitDamage,
    EnhanceHPReco, EnhanceDoubleShot, EnhanceTripleShot, EnhanceHeroLevel, TryNormal, SummonGear, SummonSkill, SummonPet,
    ClearBossRaid, ClearGoldRush, ClearChapter, ClearFallenWarrior, MineTotalGraves, ResearchUpgrade, TryTyrantDragon,
}

enum DailyQuestVariable
{
    Login, ClearStage, DefeatEnemy, ClearBossRaid, ClearGoldRush, OpenChest, WatchAds, CompleteDailyQuests,
}

enum WeeklyQuestVariable { Login, MergeEquipment, KillEnemy, KillBoss, PlayMainChapter, OpenChest, WeeklyToken }

enum GameAchievementVariable
{
    Login, MergeEquipment, KillEnemy, PlayMainChapter, SpentRuby, EquipmentLevel, ClaimPatrolGold, AccLevel,
    BuyStaminaByRuby, UpgradeTalent, PurchaseShop, PlayChallengeMode, KillBoss, OpenChest,
}

enum GrowthJournalVariable { None, CompleteGraveyard, CompleteResearch, LevelHero_Knight }

/// <summary>
/// The daily list without CompleteDailyQuests, with the same numbers from 0 to 6.
/// </summary>
enum BattlePassQuestVariable { Login, ClearStage, DefeatEnemy, ClearBossRaid, ClearGoldRush, OpenChest, WatchAds }

enum SeasonEventQuestType { Login, PlayMainChapter, OpenChest, QuickPatrol, KillEnemy, PlayDailyEvent }

enum MiniEventType { Monopoly, WhackAMole, MatchThree, TileConnect, DizOzev, GrowthJournal }

enum MiniEventRewardCategory { Progress, WhackAMoleSmashPoint }

/// <summary>What the tasks of a new player's first weeks count.</summary>
enum ChallengeQuestType
{
    /// <summary>
    /// Counting from 1 leaves 0, the default, without a name; CLEAR_GOLD_RUSH is 15.
    /// </summary>
    LOGIN = 1, CLEAR_CHAPTER, ENHANCE_ATK, ENHANCE_HP, ENHANCE_HP_RECOVERY, ENHANCE_ASPD, ENHANCE_CRITICAL_HIT_CHANCE,
    ENHANCE_CRITICAL_HIT_DAMAGE, SUMMON_GEAR, SUMMON_SKILL, SUMMON_PET, WATCH_ADS, RECEIVE_FAVOUR, CLEAR_BOSS_RAID,
    CLEAR_GOLD_RUSH,
}
