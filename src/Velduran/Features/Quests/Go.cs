/*
 * Maps each kind of quest variable to an Action that takes the player to where the task is done,
 * or to null where there is nowhere to go. The overloads for quest enums only choose; the work is
 * done by the overloads for features, home places and stats, and by ToBattle, ToKnight and
 * ToVideos. Most ways clear the screen through ToBattle before they open anything, because
 * clearing it later would shut what was just opened. The Actions look up scene, locks and doors
 * when they run, not when they are made.
 */
using static Velduran.GameFeature;

namespace Velduran;

/// <summary>
/// The way from a task to where it is done, for <see cref="Claimable.GoTo"/>: <c>GoTo = Go.To(variable)</c>. There is none for what
/// only takes time or is done on the spot.
/// </summary>
static class Go
{
    /// <summary>The popups make way; before a locked feature they stay, and the player is told what opens it.</summary>
    public static Action To(GameFeature feature) => () =>
    {
        // The lock is tested at the tap, so an Action made while the feature was locked works as
        // soon as it opens. GoToFeature is called in both cases.
        if (GameFeaturesUtils.IsUnlockedFeature(feature)) ToBattle();
        GameFeaturesUtils.GoToFeature(feature);
    };

    /// <summary>For what has a button but is no feature of its own.</summary>
    public static Action To(HomePlace place) => () =>
    {
        // The door is found anew at each tap. A locked one is clicked too, with the popups left
        // standing, so its own Click decides what happens.
        HomeFeature door = HomeFeatures.At(place);
        if (door.IsUnlocked) ToBattle();
        door.Click();
    };

    /// <summary>
    /// The position of the stat in MainStat.All is used as the index into listUpgradeItems, so both
    /// must keep the same order, and the stat must be in All, since IndexOf otherwise gives -1.
    /// Outside the home scene only ToBattle has an effect.
    /// </summary>
    public static Action To(MainStat stat) => () =>
    {
        ToBattle();
        if (SceneHome.instance?.mainUpgradeController is { } stats) stats.ScrollToItem(stats.listUpgradeItems[Array.IndexOf(MainStat.All, stat)]);
    };

    /// <summary>
    /// Clears the view of the battle: first the popups, then the open tab of the bottom panel.
    /// Without a home scene the second step is skipped. It serves both as a step of other ways and
    /// as the whole way for tasks done by fighting.
    /// </summary>
    public static void ToBattle()
    {
        PopupManager.getInstance().HideAll();
        SceneHome.instance?.panelBottom.ForceCloseTab();
    }

    /// <summary>
    /// The switch has no default arm, here and in the overloads below, so a value without an arm
    /// throws when it is asked for. A new enum member needs an arm, with null if there is nowhere
    /// to go.
    /// </summary>
    public static Action? To(DailyQuestVariable task) => task switch
    {
        DailyQuestVariable.ClearStage or DailyQuestVariable.DefeatEnemy => ToBattle,
        DailyQuestVariable.OpenChest => To(Summon),
        DailyQuestVariable.ClearBossRaid => To(BossRaid),
        DailyQuestVariable.ClearGoldRush => To(GoldRush),
        DailyQuestVariable.WatchAds => ToVideos,
        DailyQuestVariable.Login or DailyQuestVariable.CompleteDailyQuests => null,
    };

    /// <summary>
    /// Leads to the same places as the daily quests, but from an enum of its own, so a changed
    /// destination has to be changed in both.
    /// </summary>
    public static Action? To(BattlePassQuestVariable task) => task switch
    {
        BattlePassQuestVariable.ClearStage or BattlePassQuestVariable.DefeatEnemy => ToBattle,
        BattlePassQuestVariable.OpenChest => To(Summon),
        BattlePassQuestVariable.ClearBossRaid => To(BossRaid),
        BattlePassQuestVariable.ClearGoldRush => To(GoldRush),
        BattlePassQuestVariable.WatchAds => ToVideos,
        BattlePassQuestVariable.Login => null,
    };

    /// <summary>
    /// OpenChest leads to the chests in the shop here, while the daily quests and the battle pass
    /// send it to the Summon feature.
    /// </summary>
    public static Action? To(WeeklyQuestVariable task) => task switch
    {
        WeeklyQuestVariable.KillEnemy or WeeklyQuestVariable.KillBoss or WeeklyQuestVariable.PlayMainChapter => ToBattle,
        WeeklyQuestVariable.MergeEquipment => To(Loadout),
        WeeklyQuestVariable.OpenChest => UIShop.OpenChests,
        WeeklyQuestVariable.Login or WeeklyQuestVariable.WeeklyToken => null,
    };

    /// <summary>
    /// Talents and Trials are named with HomePlace and so take the overload that clicks a door; the
    /// bare names are GameFeature members, brought in by the static using, and take the one for
    /// features.
    /// </summary>
    public static Action? To(GameAchievementVariable task) => task switch
    {
        GameAchievementVariable.KillEnemy or GameAchievementVariable.KillBoss or GameAchievementVariable.PlayMainChapter => ToBattle,
        GameAchievementVariable.AccLevel => To(HeroLevelup),
        GameAchievementVariable.SpentRuby or GameAchievementVariable.PurchaseShop => To(Shop),
        GameAchievementVariable.EquipmentLevel or GameAchievementVariable.MergeEquipment => To(Loadout),
        GameAchievementVariable.OpenChest => UIShop.OpenChests,
        GameAchievementVariable.ClaimPatrolGold => To(Patrol),
        GameAchievementVariable.UpgradeTalent => To(HomePlace.Talents),
        GameAchievementVariable.PlayChallengeMode => To(HomePlace.Trials),
        GameAchievementVariable.Login or GameAchievementVariable.BuyStaminaByRuby => null,
    };

    public static Action? To(SeasonEventQuestType task) => task switch
    {
        SeasonEventQuestType.PlayMainChapter => ToBattle,
        SeasonEventQuestType.OpenChest => UIShop.OpenChests,
        SeasonEventQuestType.QuickPatrol => To(QuickPatrol),
        SeasonEventQuestType.PlayDailyEvent => To(DailyEvent),
        SeasonEventQuestType.Login or SeasonEventQuestType.KillEnemy => null,
    };

    /// <summary>
    /// The six ENHANCE types share one arm, in which MainStat.AskedForBy turns the quest type into
    /// the stat to scroll to. Another such type needs a place in this arm and a stat in AskedForBy.
    /// </summary>
    public static Action? To(ChallengeQuestType task) => task switch
    {
        ChallengeQuestType.CLEAR_CHAPTER => ToBattle,
        ChallengeQuestType.SUMMON_GEAR => To(SummonGear),
        ChallengeQuestType.SUMMON_SKILL => To(SummonSkill),
        ChallengeQuestType.SUMMON_PET => To(SummonPet),
        ChallengeQuestType.WATCH_ADS => ToVideos,
        ChallengeQuestType.RECEIVE_FAVOUR => To(Favour),
        ChallengeQuestType.CLEAR_BOSS_RAID => To(BossRaid),
        ChallengeQuestType.CLEAR_GOLD_RUSH => To(GoldRush),
        ChallengeQuestType.ENHANCE_ATK or ChallengeQuestType.ENHANCE_HP or ChallengeQuestType.ENHANCE_HP_RECOVERY or ChallengeQuestType.ENHANCE_ASPD
            or ChallengeQuestType.ENHANCE_CRITICAL_HIT_CHANCE or ChallengeQuestType.ENHANCE_CRITICAL_HIT_DAMAGE => To(MainStat.AskedForBy(task)!),
        ChallengeQuestType.LOGIN => null,
    };

    public static Action? To(GrowthJournalVariable task) => task switch
    {
        GrowthJournalVariable.CompleteGraveyard => To(Graveyard),
        GrowthJournalVariable.CompleteResearch => To(Research),
        GrowthJournalVariable.LevelHero_Knight => ToKnight,
        GrowthJournalVariable.None => null,
    };

    /// <summary>Whoever else may be stronger.</summary>
    static void ToKnight()
    {
        // While hero levelling is locked, the Action for that feature is made and run on the spot,
        // which leaves the popups open and passes the locked feature to GoToFeature.
        if (!GameFeaturesUtils.IsUnlockedFeature(HeroLevelup)) To(HeroLevelup)();
        else
        {
            // Must come before the hero popup is shown, because HideAll would close that one as
            // well.
            ToBattle();
            PopupChangeHero.getInstance().Show("Knight");
        }
    }

    /// <summary>The free packs of gold are the videos that every player has.</summary>
    static void ToVideos() => UIShop.Open(ShopPackageCategory.Gold);
}
