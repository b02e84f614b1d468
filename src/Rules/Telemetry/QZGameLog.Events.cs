/*
 * Gives each happening outside the battles a method of its own, which fixes the event's name and
 * the names of its values, so that callers cannot spell them differently. The event names come
 * from QZGameLogCode through the static using, and nearly all methods end in LogEvent. Happenings
 * that belong together share a helper, LogOffer for rewarded videos and Describe for skins, so
 * their reports carry the same fields. Payments are the exception: LogPurchaseEvent passes the
 * purchase to PurchaseRewardUtils and sends no event.
 */
using static Velduran.QZGameLogCode;

namespace Velduran;

static partial class QZGameLog
{
    // Advertisements
    public static void LogAdEvent(string eventName, string buttonName, params IEnumerable<(string, object)> customData)
    {
        // Written to the game's own log as well, before the event is handed on.
        Engine.Log.Info($"Ad event {eventName}->{buttonName}");
        // The button comes first and the caller's values follow in their own order; with none
        // given, the button is all that is sent.
        LogEvent(eventName, [("button_name", buttonName), .. customData]);
    }

    /// <summary>
    /// The four steps of a rewarded video, from the question to the reward, differ only in the
    /// event name; LogOffer gives them the same fields, so they can be compared.
    /// </summary>
    public static void LogWatchAdReward(string location, OfferData offer) => LogOffer(watch_ad_reward, location, offer);
    public static void LogAskWatchAdReward(string location, OfferData offer) => LogOffer(ask_watch_reward, location, offer);
    public static void LogAskWatchAdOk(string location, OfferData offer) => LogOffer(ask_watch_reward_ok, location, offer);
    public static void LogAskWatchAdCancel(string location, OfferData offer) => LogOffer(ask_watch_reward_cancel, location, offer);
    public static void LogAdRetry(int time) => LogEvent(retry_ad, ("retry_time", time));
    public static void ShowAdNetwork(string network) => LogEvent(show_ad_network, ("network", network));
    public static void ShowBonusWeapon() => LogEvent(weapon_reward_show);
    public static void BonusWeaponOk() => LogEvent(weapon_reward_ok);
    public static void BonusWeaponCancel() => LogEvent(weapon_reward_cancel);

    // Start and account
    public static void LogLoadConfig(bool success) => LogEvent(success ? load_config_success : load_config_fail);
    public static void LogAcceptTerm() => LogEvent(accept_term);
    public static void LogAcceptTermFail() => LogEvent(accept_term_fail);
    public static void LogTermRetry() => LogEvent(retry_term);
    public static void LogClickLoginFB(string location) => LogEvent(click_login_facebook, ("location", location));
    public static void LogLinkFbSuccess(string location) => LogEvent(link_fb_success, ("location", location));
    public static void LogErrorCode(int error_code) => LogEvent(show_error, ("error_code", error_code));

    // Battle pass
    public static void LogClaimBPTask(string action) => LogEvent(battle_pass_claim_task, ("action", action));
    /// <summary>
    /// Only the reward's identifier is sent, not what the reward contains.
    /// </summary>
    public static void LogClaimBPReward(DBBattlePassReward reward) => LogEvent(battle_pass_claim_reward, ("rewardId", reward.rewardId));
    public static void LogPurchaseBP() => LogEvent(battle_pass_purchase);
    public static void LogOpenPopupPurchaseBP() => LogEvent(battle_pass_open_popup_purchase);
    public static void LogByPassBP(int index, int price, int nextToken) => LogEvent(bp_bypass, ("index", index), ("price", price), ("next_token", nextToken));

    // Mail and news
    public static void ViewEmail(int id) => LogEvent(view_email, ("email_id", id));
    /// <summary>
    /// Carries the same email_id as ViewEmail, so views and clicks of one mail can be matched; the
    /// home notices do this with notice_id.
    /// </summary>
    public static void ClickEmail(int id) => LogEvent(click_email, ("email_id", id));
    public static void ShowHomeNotice(int id) => LogEvent(show_home_notice, ("notice_id", id));
    public static void ClickHomeNotice(int id) => LogEvent(click_home_notice, ("notice_id", id));

    // Heroes
    public static void LogLevelUpHero(HeroModel heroModel, int hero_material, int level_before, int exp_before, int exp_require, int level_after, int exp_after) =>
        LogEvent(level_up_hero, ("hero_namecode", heroModel.m_NameCode), ("level_before", level_before), ("exp_before", exp_before),
            ("exp_require", exp_require), ("level_after", level_after), ("exp_after", exp_after), ("hero_material", hero_material));

    /// <summary>
    /// The promotion is read from the hero at the time of the call, so whether hero_evolve is the
    /// old or the new one depends on calling before or after the change. The shards are what the
    /// caller passes.
    /// </summary>
    public static void LogEvolveHero(HeroModel heroModel, int shard) =>
        LogEvent(evolve_hero, ("hero_namecode", heroModel.m_NameCode), ("hero_evolve", heroModel.m_Promotion), ("hero_shard", shard));

    public static void LogUnlockhero(HeroModel heroModel) => LogEvent(unlock_hero, ("hero_namecode", heroModel.m_NameCode));
    public static void LogAutoEquip(HeroModel heroModel) => LogEvent(auto_equip, ("hero_namecode", heroModel.m_NameCode));

    // Skins
    public static void LogBuySkin(DBSkin skin) => LogEvent(buy_skin, [.. Describe(skin), ("price", DBHelper.GetSkinPrice(skin.rarity))]);
    /// <summary>
    /// Sends the three fields of Describe alone; buying a skin sends the same three and adds the
    /// price for its rarity.
    /// </summary>
    public static void LogChooseSkin(DBSkin skin) => LogEvent(choose_skin, Describe(skin));
    public static void LogPlaySkin(string heroSkinName, string weaponSkinName) => LogEvent(play_skin, ("hero_skin", heroSkinName), ("weapon_skin", weaponSkinName));

    /// <summary>
    /// The time since GetInitTime is sent in minutes with their fraction: an hour and 30 seconds is
    /// 60.5.
    /// </summary>
    public static void LogUnlockSkin(DBGameData gameData) =>
        LogEvent(unlock_skin, ("time_elapse", (GameTime.UtcNow - GameTime.GetInitTime()).TotalMinutes), ("level", gameData.level),
            ("best_world", DBHelper.GetUserProperty("best_world", "")), ("best_world_room", DBHelper.GetUserProperty("best_world_time", "")));

    // Shop
    public static void ClickBtnShop() => LogEvent(click_shop);
    public static void LogShowShop() => LogEvent(scene_shop);
    /// <summary>
    /// Here the caller chooses the event name through action, and the kind of chest is only a value
    /// of it.
    /// </summary>
    public static void LogChestOpen(string chestType, string action) => LogEvent(action, ("chest_type", chestType));
    public static void ShowStaminaPopup(string location) => LogEvent(stamina_show, ("location", location));
    /// <summary>
    /// Clicks, showings and purchases of an offer all name it under offer_id, as the shop purchase
    /// below does, so one code can be followed through them.
    /// </summary>
    public static void ClickOffer(string shopItemNameCode) => LogEvent(click_offer, ("offer_id", shopItemNameCode));
    public static void LogOfferShow(string code) => LogEvent(show_offer, ("offer_id", code));
    public static void LogOfferPurchase(string code) => LogEvent(purchase_offer, ("offer_id", code));
    public static void LogShopPurchase(string code) => LogEvent(shop_purchase_item, ("offer_id", code));
    /// <summary>
    /// The price is the one in the item's data, whereas LogShopBuyItem sends the price and unit
    /// that its caller passes.
    /// </summary>
    public static void LogShopItemClick(DBShopItem item) => LogEvent(shop_item_click, ("item_id", item.name_code), ("item_price", item.data.price));

    public static void LogShopBuyItem(DBShopItem item, float price, string price_unit) =>
        LogEvent(shop_buy_item, ("item_id", item.name_code), ("item_price", price), ("price_unit", price_unit), ("box", item.box));

    /// <summary>
    /// This event name is also a key in ConversionLogCheck, where the second time has a report of
    /// its own; another name here would no longer match that entry.
    /// </summary>
    public static void LogMerchantBuy(MerchantData item) =>
        LogEvent(merchant_buy, ("merchant_type", item.item_type), ("merchant_id", item.item_id), ("price_unit", item.price_unit),
            ("rarity", item.rarity), ("amount", item.count), ("price", item.price));

    // Tutorials
    public static void LogTutorialSkip(string tutorialName) => LogEvent(tutorial_skip_ + tutorialName, ("tutorial_name", tutorialName));
    /// <summary>
    /// The tutorial's name is part of the event name, so each tutorial has its own start event; it
    /// is sent as a value too, which allows grouping without taking the name apart.
    /// </summary>
    public static void LogTutorialStart(string tutorialName) => LogEvent(tutorial_start_ + tutorialName, ("tutorial_name", tutorialName));
    public static void LogTutorialComplete(string tutorialName, float time) =>
        LogEvent(tutorial_complete_ + tutorialName, ("tutorial_name", tutorialName), ("tutorial_time", time));

    /// <summary>
    /// The name is written out here instead of coming from QZGameLogCode.
    /// </summary>
    public static void LogScreen(string screenName, string fromScreen) => LogEvent("screen_view", ("from_screen", fromScreen), ("screen_name", screenName));

    /// <summary>Once for each payment. It tells nobody, and works also while reports are off.</summary>
    public static void LogPurchaseEvent(PurchaseItemData purchase) => PurchaseRewardUtils.UpdatePurchase(purchase.iap_id);

    /// <summary>
    /// The event is sent for every type of payment. The purchase is recorded only when the type is
    /// exactly "usd" and a purchase is given; with "usd" and null only the event goes out.
    /// </summary>
    public static void BuyStamina(string type, PurchaseItemData? purchase = null)
    {
        LogEvent(stamina_buy, ("type", type));
        if (type == "usd" && purchase != null) LogPurchaseEvent(purchase);
    }

    /// <summary>
    /// Both amounts are always sent, so an offer of gold alone still has a ruby_receive with the
    /// value the offer holds for it.
    /// </summary>
    static void LogOffer(string eventName, string location, OfferData offer) =>
        LogEvent(eventName, ("ad_location", location), ("gold_receive", offer.gold), ("ruby_receive", offer.ruby));

    /// <summary>
    /// Returns an array so that callers can spread it and add fields of their own behind it.
    /// </summary>
    static (string, object)[] Describe(DBSkin skin) => [("name_code", skin.name_code), ("item_code", skin.item_code), ("skin_name", skin.skin_name)];
}
