/*
 * Turns what happens around the game, from advertisements and mail to heroes, the shop and
 * tutorials, into named events with name and value pairs. Each method only puts its arguments
 * together and hands them to LogEvent, so nothing is kept between calls and the caller decides
 * when something counts as having happened. The event names are mostly constants of QZGameLogCode,
 * imported statically, which is why they stand here without a class. The keys in quotes are part
 * of what is reported, so changing one changes the data and not just the code.
 */
using static Velduran.QZGameLogCode;

namespace Velduran;

static partial class QZGameLog
{
    // Advertisements
    public static void LogAdEvent(string eventName, string buttonName, params IEnumerable<(string, object)> customData) =>
        LogEvent(eventName, [("button_name", buttonName), .. customData]);

    /// <summary>
    /// The four events about a rewarded video share LogOffer and so carry the same keys; only the
    /// event name tells being asked, agreeing, declining and watching apart.
    /// </summary>
    public static void LogWatchAdReward(string location, OfferData offer) => LogOffer(watch_ad_reward, location, offer);
    public static void LogAskWatchAdReward(string location, OfferData offer) => LogOffer(ask_watch_reward, location, offer);
    public static void LogAskWatchAdOk(string location, OfferData offer) => LogOffer(ask_watch_reward_ok, location, offer);
    public static void LogAskWatchAdCancel(string location, OfferData offer) => LogOffer(ask_watch_reward_cancel, location, offer);
    public static void LogAdRetry(int time) => LogEvent(retry_ad, ("retry_time", time));

    // Battle pass
    public static void LogClaimBPTask(string action) => LogEvent(battle_pass_claim_task, ("action", action));
    /// <summary>
    /// Takes the whole reward but reports its id alone.
    /// </summary>
    public static void LogClaimBPReward(DBBattlePassReward reward) => LogEvent(battle_pass_claim_reward, ("rewardId", reward.rewardId));
    public static void LogPurchaseBP() => LogEvent(battle_pass_purchase);
    public static void LogOpenPopupPurchaseBP() => LogEvent(battle_pass_open_popup_purchase);
    public static void LogByPassBP(int index, int price, int nextToken) => LogEvent(bp_bypass, ("index", index), ("price", price), ("next_token", nextToken));

    // Mail
    public static void ViewEmail(int id) => LogEvent(view_email, ("email_id", id));
    public static void ClickEmail(int id) => LogEvent(click_email, ("email_id", id));

    // Heroes
    public static void LogLevelUpHero(HeroModel heroModel, int hero_material, int level_before, int exp_before, int exp_require, int level_after, int exp_after) =>
        LogEvent(level_up_hero, ("hero_namecode", heroModel.m_NameCode), ("level_before", level_before), ("exp_before", exp_before),
            ("exp_require", exp_require), ("level_after", level_after), ("exp_after", exp_after), ("hero_material", hero_material));

    /// <summary>
    /// The promotion is read from the model at the moment of the call, so calling before or after
    /// the hero evolves decides which one is reported.
    /// </summary>
    public static void LogEvolveHero(HeroModel heroModel, int shard) =>
        LogEvent(evolve_hero, ("hero_namecode", heroModel.m_NameCode), ("hero_evolve", heroModel.m_Promotion), ("hero_shard", shard));

    public static void LogUnlockhero(HeroModel heroModel) => LogEvent(unlock_hero, ("hero_namecode", heroModel.m_NameCode));

    // Battle
    public static void LogClickHomeStart() => LogEvent(button_play_click);
    public static void LogRunStart(int worldId) => LogEvent(run_start, ("world", worldId));
    /// <summary>
    /// The result goes out as 1 or 0 and the mode by its name in the enum, so renaming a member of
    /// GameMode changes the reported value.
    /// </summary>
    public static void LogRunComplete(GameMode mode, bool isWin) => LogEvent(run_complete, ("win", isWin ? 1 : 0), ("game_mode", mode.ToString()));
    public static void LogRunQuit() => LogEvent(run_quit);
    /// <summary>
    /// Takes finished numbers; the overload for a HeroController reads them from the hero and
    /// reports the room's other health values too.
    /// </summary>
    public static void LogHeroDie(double hpLost, double damage) => LogEvent(hero_die_, ("hp_change", hpLost), ("dmg_receive", damage));

    // Shop
    public static void ClickOffer(string shopItemNameCode) => LogEvent(click_offer, ("offer_id", shopItemNameCode));
    public static void LogOfferShow(string code) => LogEvent(show_offer, ("offer_id", code));
    public static void LogOfferPurchase(string code) => LogEvent(purchase_offer, ("offer_id", code));
    /// <summary>
    /// Uses the key "offer_id" like the offers above, although the event is one of the shop.
    /// </summary>
    public static void LogShopPurchase(string code) => LogEvent(shop_purchase_item, ("offer_id", code));
    /// <summary>
    /// The price comes from the item's own data, whereas LogShopBuyItem is told the price and its
    /// unit by the caller.
    /// </summary>
    public static void LogShopItemClick(DBShopItem item) => LogEvent(shop_item_click, ("item_id", item.name_code), ("item_price", item.data.price));

    public static void LogShopBuyItem(DBShopItem item, float price, string price_unit) =>
        LogEvent(shop_buy_item, ("item_id", item.name_code), ("item_price", price), ("price_unit", price_unit), ("box", item.box));

    // Tutorials
    public static void LogTutorialStart(string tutorialName) => LogEvent(tutorial_start_ + tutorialName, ("tutorial_name", tutorialName));
    /// <summary>
    /// The tutorial's name is joined to the event name, so every tutorial has an event of its own;
    /// the value "tutorial_name" repeats it for reports across all of them.
    /// </summary>
    public static void LogTutorialComplete(string tutorialName, float time) =>
        LogEvent(tutorial_complete_ + tutorialName, ("tutorial_name", tutorialName), ("tutorial_time", time));

    public static void LogScreen(string screenName, string fromScreen) => LogEvent("screen_view", ("from_screen", fromScreen), ("screen_name", screenName));

    /// <summary>
    /// Gold and ruby are both sent whichever of them the offer gives, so the events keep the same
    /// shape.
    /// </summary>
    static void LogOffer(string eventName, string location, OfferData offer) =>
        LogEvent(eventName, ("ad_location", location), ("gold_receive", offer.gold), ("ruby_receive", offer.ruby));
}
