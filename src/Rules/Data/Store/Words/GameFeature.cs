/*
 * Names what opens with progress and, through the patterns of the two attributes, leads from a
 * name to its text and picture: Shop to Images/GameFeatureIcon/icFeature_Shop. Renaming a member
 * thus also touches its text, its picture and saved progress.
 */
namespace Velduran;

/// <summary>Everything that opens as the player goes on. The names are kept in the player's progress.</summary>
[Text("GameFeatures/{0}"), Picture("Images/GameFeatureIcon/icFeature_{0}")]
enum GameFeature
{
    /// <summary>
    /// Being -1, this is not the default: an unset GameFeature is 0, which is StoryMode.
    /// </summary>
    None = -1,
    StoryMode, Shop, Summon, SummonGear, SummonSkill, SummonPet, ShopPackage, ShopDaily, Skill1, Skill2, Skill3,
    Skill4, Skill5, Skill6, Pet1, Pet2, Pet3, Pet4, Pet5, Weapon, Armor, Skill, Pet, Belt, Helmet, Gloves, Boots,
    Loadout, Dungeon, Castle, MainUpgrade, X2Speed, GoldRush, BossRaid, FallenWarrior, Favour, Graveyard,
    Research, Mastery, Patrol, BeginnerChallenge, Login7Day, HeroLevelup, HeroPromotion, Defeat, Relic,
    TyrantDragon, Trait, DungeonChallengeBalrog, PiggyBank, BattlePass, DailyMission, WeeklyMission, Achievement,
    GrowthFund, SeasonEvent, DailyEvent, DailyReward, MonthlyCard, SpecialDiscount, Friend, DailyChallenge,
    QuickPatrol, Mail, AdRewards, RemoveAds, FlyingBoxRuby, FlyingBoxGold, FlyingBoxCooldown,
    GraveyardQuickMining, SpecialEvent, Monopoly, WhackAMole, DizOzev, GrowthJournal, Alchemy, Arena, Ranking,
    SummonHelmet, CollectionBook, OfferAds,
}
