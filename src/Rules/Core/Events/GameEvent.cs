/*
 * Gives the events of rules, battle and screens one fixed text each, so that the side that posts
 * and the side that listens meet under the same name. The names fall into two groups, one for
 * NotificationCenter and one for IngameNotificationCenter. Each center has an event bus of its own
 * in the session, so a name posted on one is not heard by observers on the other. A bus compares
 * the whole text, including upper and lower case, and calls the handlers before the post returns.
 * The compiler does not check that both sides use the same center: a wrong choice simply reaches
 * nobody.
 */
namespace Velduran;

/// <summary>What rules, battle and screens tell each other.</summary>
static class GameEvent
{
    // On the NotificationCenter.
    /// <summary>The player closes the window. No frame follows, and whoever plays for a stake leaves by that game's own exit.</summary>
    public const string APPLICATION_QUIT = "OnApplicationQuit";
    public const string EVENT_LOCALIZE_CHANGE = "OnLocalizeChange";
    /// <summary>
    /// Not the same news as EVENT_CHEST_CLOSE below: the texts differ, so whoever needs both has to
    /// ask for both.
    /// </summary>
    public const string EVENT_CLOSE_START_CHEST = "OnCloseStartChest";
    public const string EVENT_CHEST_CLOSE = "OnChestClose";
    public const string EVENT_SHOP_CLOSE = "OnShopClose";
    public const string EVENT_RELOAD_EQUIPMENT = "OnReloadEquipment";
    public const string EVENT_RELOAD_MATERIAL = "OnReloadMaterial";
    /// <summary>
    /// The text begins like that of EVENT_RELOAD_EQUIPMENT, but the bus looks up whole names: a
    /// post of "OnReloadEquipmentId" does not reach observers of "OnReloadEquipment", nor the other
    /// way round.
    /// </summary>
    public const string EVENT_RELOAD_EQUIPMENT_ID = "OnReloadEquipmentId";
    public const string EVENT_POPUP_DETAIL_CLOSE = "OnPopupDetailClose";
    public const string EVENT_RELOAD_COLLECTION = "OnReloadCollection";
    public const string EVENT_UNLOCK_FEATURE = "OnUnlockFeature";
    public const string EVENT_RELOAD_HERO = "OnReloadHero";
    /// <summary>A relic was found, raised or put on.</summary>
    public const string EVENT_RELOAD_RELIC = "OnReloadRelic";
    public const string EVENT_UPDATE_RUBY_ADS_BTN = "OnRubyAdsUpdate";
    public const string EVENT_BUY_MORE_GOLD = "OnBuyMoreGold";
    public const string EVENT_CLICK_SHOP_MORE_GOLD = "OnClickShopMoreGold";
    public const string EVENT_BUY_RUBY = "OnEventBuyRuby";
    public const string EVENT_SHOP_BUY_ITEM = "OnShopBuyItem";
    public const string EVENT_SHOP_UPDATE_ITEM = "OnShopUpdateItem";
    public const string EVENT_CLOSE_RUBY_POPUP = "OnCloseRubyPopup";
    public const string EVENT_BUY_REMOVE_AD = "OnEventBuyRemoveAd";
    public const string UPDATE_BP_TOKEN = "OnUpdateBPToken";
    public const string SHOW_BP_REWARD = "OnShowBPReward";
    public const string UPDATE_MONEY = "OnUpdateMoney";
    public const string BP_UPDATE_NOTI = "OnBPUpdateNoti";
    public const string MAIL_RELOAD = "OnReloadMail";
    public const string CLOSE_POPUP_NEW_WORLD = "OnClosePopupNewWorld";
    public const string SKIN_UPDATE = "OnSkinUpdate";
    public const string UPDATE_STAMINA = "OnUpdateStamina";
    public const string EVENT_CLOSE_WEEKLY_GIFT = "OnCloseWeeklyGift";
    public const string UPDATE_GROWTH_FUND = "OnUpdateGrowthFund";
    public const string EVENT_UPDATE_MINI_EVENT = "OnUpdateMiniEvent";
    public const string EVENT_UPDATE_OFFER_AD_HOME = "OnUpdateOfferAdHome";
    /// <summary>
    /// The text turns the words of the constant around. With SHOW_LOG on, the bus writes the text,
    /// so look for "OnOfferUpdate" in the log.
    /// </summary>
    public const string EVENT_UPDATE_OFFER = "OnOfferUpdate";
    public const string EVENT_CLOSE_OFFER = "OnCloseOffer";
    public const string EVENT_CLOSE_NOTICE = "OnCloseNotice";
    /// <summary>
    /// This text has no "On" in front, unlike most of its neighbours. Code that writes the text by
    /// hand instead of using the constant must match it exactly, or nobody hears it.
    /// </summary>
    public const string EVENT_UPDATE_EVENT_TOKEN = "UpdateEventToken";
    public const string EVENT_CLOSE_INTER_REWARD = "OnCloseInterReward";
    public const string EVENT_HERO_LEVELUP = "OnHeroLevelup";
    public const string EVENT_GRIDVIEW_INIT = "OnGridViewInit";
    public const string EVENT_UPDATE_CHALLENGE_TAB = "UpdateChallengeTab";
    public const string EVENT_UPDATE_ARENA_TICKET = "UpdateArenaTicket";
    public const string EVENT_ARENA_SHOP_CLOSE = "OnArenaShopClose";
    public const string EVENT_TURORIAL_START = "OnTutorialStart";
    public const string EVENT_TURORIAL_END = "OnTutorialEnd";
    public const string ITEM_REWARD_HIDE_INFO = "OnRewardHideInfo";
    public const string CLOSE_POPUP_ENDLESS_TOWER = "OnClosePopupEndlessTower";

    // On the IngameNotificationCenter.
    public const string EVENT_START_LOOP_WAVE = "OnStartLoopWave";
    /// <summary>
    /// Each wave has a name of its own, and no name stands for them all. A handler that wants waves
    /// 1 to 4 is added four times, once under each name; added twice under the same name, it would
    /// run twice for one post.
    /// </summary>
    public const string EVENT_START_WAVE_1 = "OnStartWave1";
    public const string EVENT_START_WAVE_2 = "OnStartWave2";
    public const string EVENT_START_WAVE_3 = "OnStartWave3";
    public const string EVENT_START_WAVE_4 = "OnStartWave4";
    public const string EVENT_START_WAVE_BOSS = "OnStartWaveBoss";
    public const string EVENT_WIN_WAVE_BOSS = "OnWinWaveBoss";
    public const string EVENT_START_WAVE_DUNGEON_GOLD_RUSH = "OnStartWaveDungeonGoldRush";
    public const string EVENT_START_WAVE_DUNGEON_BALROG = "OnStartWaveDungeonBalrog";
    public const string EVENT_START_WAVE_DUNGEON_TYRANT_DRAGON = "OnStartWaveDungeonTyrantDragon";
    public const string EVENT_START_WAVE_DUNGEON_FALLEN_WARRIOR = "OnStartWaveDungeonFallenWarrior";
    /// <summary>
    /// NotificationKey.OnUpdateQuestQueue has the same text but is listed for the
    /// NotificationCenter. The two do not meet, because the centers keep separate observers;
    /// changing the center of a post therefore needs the same change at its listeners.
    /// </summary>
    public const string EVENT_UPDATE_QUEST_QUEUE = "OnUpdateQuestQueue";
    public const string EVENT_UPGRADE_MAINSTAT = "OnUpgradeMainStat";
    public const string EVENT_HERO_MAIN_STAT_CHANGED = "OnHeroMainStatChanged";
    public const string EVENT_UI_HEADER_UPDATE = "OnUIHeaderUpdate";
    public const string EVENT_SKILL_START = "OnSkillStart";
    public const string EVENT_SKILL_STOP = "OnSkillStop";
    public const string UPDATE_DAILY_QUEST = "OnUpdateDailyQuest";
    public const string EVENT_UPDATE_ADS_WATCHED = "OnUpdateAdsWatched";
    public const string EVENT_UPDATE_BEGINNER_CHALLENGE = "OnUpdateBeginnerChallenge";
    public const string EVENT_UPDATE_BATTLE_PASS_QUEST = "OnUpdateBattlePassQuest";
    public const string EVENT_UPDATE_BATTLE_PASS_REWARD = "OnUpdateBattlePassReward";
    public const string EVENT_UPDATE_UI_DUNGEON = "OnUpdateUIDungeon";
    /// <summary>
    /// Here the constant speaks of a UI and the text of a popup; the log shows
    /// "OnHidePopupChangeHero".
    /// </summary>
    public const string EVENT_HIDE_UI_CHANGE_HERO = "OnHidePopupChangeHero";
    public const string EVENT_ON_FINISH_DEBUFF_FAVOUR = "OnFinishDebuffFavour";
    public const string EVENT_SHORT_OF_RUBY = "OnShortOfRuby";
    public const string EVENT_UPDATE_MINI_EVENT_REFILL_TOKEN = "OnRefillMiniEventToken";
}
