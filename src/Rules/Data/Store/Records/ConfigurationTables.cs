/*
 * Lists the row types that make up the game's configuration, as one place for code that has to go
 * through all of these tables. All holds the configuration tables themselves, and Packaged extends
 * it with the version table. The lists contain types only, not rows. A new configuration table has
 * to be added to All, from where it reaches Packaged too.
 */
namespace Velduran;

/// <summary>The tables that come filled with the game and that no player changes.</summary>
static class ConfigurationTables
{
    /// <summary>
    /// This has to stay above Packaged, because static initializers run from top to bottom and
    /// Packaged copies the entries of All. With the order reversed, All would still be null during
    /// the copy, and the first use of the class would fail. Only row types belong here: nested JSON
    /// types such as MissionData or SkillData live inside a column of their row and have no entry.
    /// Leave DBConfigVersion out, since Packaged adds it and would otherwise hold it twice.
    /// </summary>
    public static IReadOnlyList<Type> All { get; } =
    [
        typeof(DBWeaponConfig), typeof(DBHeroConfig), typeof(DBHeroSkill), typeof(DBMissionConfig),
        typeof(DBEnemy), typeof(DBGameConfig), typeof(DBChestConfig), typeof(DBErrorCode), typeof(DBLevelInGame),
        typeof(DBChallengeMode), typeof(DBTutorial), typeof(DBTutorialAction), typeof(DBGameLanguage),
        typeof(DBWatchAdReward), typeof(DBStaminaConfig), typeof(DBWorldConfig), typeof(DBRoom),
        typeof(DBGachaBox), typeof(DBAchievement), typeof(DBAdBoost), typeof(DBEnemyWeapon), typeof(DBPerk),
        typeof(DBPet), typeof(DBSkill), typeof(DBMastery), typeof(DBChapter), typeof(DBDungeon),
        typeof(DBGoldRush), typeof(DBBossRaid), typeof(DBFallenWarrior), typeof(DBFallenWarriorBoost),
        typeof(DBEquipment), typeof(DBEquipmentStat), typeof(DBEquipmentUpgrade), typeof(DBGloves),
        typeof(DBGlovesUpgrade), typeof(DBSummon), typeof(DBQuestQueue), typeof(DBUpgrade),
        typeof(DBUpgradePrice), typeof(DBHeroPromotion), typeof(DBHeroUpgrade), typeof(DBShopItem),
        typeof(DBShopCategory), typeof(DBMerchantShop), typeof(DBMerchantPrice), typeof(DBMediation),
        typeof(DBPlayerLevel), typeof(DBPerkChance), typeof(DBBattlePassSeason), typeof(DBBattlePassTask),
        typeof(DBBattlePassReward), typeof(DBEvent), typeof(DBTower), typeof(DBLeaderBoardUser),
        typeof(DBLeagueCycle), typeof(DBTreasure), typeof(DBSkin), typeof(DbPurchaseReward), typeof(DBDailyGift),
        typeof(DBSeasonEventConfig), typeof(DBSeasonEventQuest), typeof(DBSeasonEventItem),
        typeof(DBSeasonEventReward), typeof(DBSeasonShopItem), typeof(DBSeasonSpinItem),
        typeof(DBSeasonSpinPrice), typeof(DBChallengePeriod), typeof(DBChallengePeriodReward),
        typeof(DBDailyQuest), typeof(DBWeeklyQuest), typeof(DBGameAchievement), typeof(DBGrowthFund),
        typeof(DBAdRewards), typeof(DBAdRewardsBig), typeof(DBPatrol), typeof(DBFavour),
        typeof(DBGraveyardReward), typeof(DBResearch), typeof(DBRelic), typeof(DBTyrantDragon), typeof(DBTrait),
        typeof(DBChallengeBalrog), typeof(DBChallengeBalrogBoost), typeof(DBChallengeBalrogBonus),
        typeof(DBMiniEventReward), typeof(DBMiniEventMonopolySpin), typeof(DBMiniEventWhackAMoleHole),
        typeof(DBAlchemyShop), typeof(DBDizozevEnemy), typeof(DBArenaReward), typeof(DBArenaShop),
        typeof(DBHelmet), typeof(DBHelmetUpgrade), typeof(DBHelmetBonus), typeof(DBCollectionBook),
        typeof(DBOfferAd), typeof(DBGrowthJournal),
    ];

    /// <summary>What the packaged database holds: they and the versions of them.</summary>
    public static IReadOnlyList<Type> Packaged { get; } = [.. All, typeof(DBConfigVersion)];
}
