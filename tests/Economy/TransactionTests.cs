/*
 * Runs a fixed list of purchases and rewards against one player and compares the exact changes in
 * his record with those written beside each. The test first gives him the goods and replaces some
 * tables, so that prices are known and random draws have one outcome. Then it walks the list in
 * order, and PlayerChanges.Of reports what each call has altered. All entries share the same
 * record, so a new one must fit what those before it leave behind.
 */
namespace Velduran.Tests;

/// <summary>What things cost and bring, told by the player's record: this changes and nothing else.</summary>
public sealed class TransactionTests : IDisposable
{
    readonly TemporarySession session = new();
    /// <summary>
    /// Must follow session, since fields are initialised in the order written.
    /// </summary>
    readonly DBGameData record = OfflineMgr.InitData("");
    DBUserProperty Player => record.data!;

    public void Dispose() => session.Dispose();

    /// <summary>
    /// Each entry holds a wish, the changes expected and the call. A sign before a number means a
    /// difference; an equals sign gives the new value, as for an entry that was not there before.
    /// Entries build on each other: ASPD is first brought to 257, then asked for 256 more but stops
    /// at 300, hence +43. Likewise the relic must be found before it is enhanced, and the free name
    /// comes before the paid one. The calls capture nothing and reach the player through the game's
    /// current state.
    /// </summary>
    static readonly (string wish, string changes, Func<BaseResponse> ask)[] transactions =
    [
        ("many levels of a stat cost as much as the last", "gold -5, gold_spent +5, main_upgrade.ASPD =257", () => OfflineLogic.UpgradeMainStat(HeroMainStat.ASPD, 1, 256, 0)),
        ("no further than the highest level", "gold -5, gold_spent +5, main_upgrade.ASPD +43", () => OfflineLogic.UpgradeMainStat(HeroMainStat.ASPD, 257, 256, 300)),
        ("new perks", "ruby -30, ruby_spent +30", () => OfflineLogic.DoRerollRuby(2, 30)),
        ("a free revive", "revive -1", () => OfflineLogic.UsingRevive()),
        ("a revive for rubies", "ruby -40, ruby_spent +40", () => OfflineLogic.UsingReviveRuby(40, 1)),
        ("the first name is free", "name_change_count +1", () => OfflineLogic.CheckName("Anna")),
        ("another name", "ruby -1000, name_change_count +1, ruby_spent +1000", () => OfflineLogic.CheckName("Bert")),
        ("gold for rubies", "gold +700, ruby -50, ruby_spent +50, gold_this_season +700", () => OfflineLogic.BuyGoldRubyPopup(50, 700)),
        ("rubies for a video", "ruby +5", () => OfflineLogic.WatchAdsRuby(5)),
        ("a reward that is written as a text", "ruby +7", () => OfflineLogic.GetEndlessRewardString("Ruby:7", "endless")),
        ("more keys for money", "keys.BossRaid =3, daily_resource_purchase_count.key_BossRaid =1", () => OfflineLogic.ClaimDailyResourceReward(new() { resourceType = RewardType.key, resourceNameCode = "BossRaid", purchaseRewardCount = 3 })),
        ("more material for a video", "hero_material +5, daily_resource_ad_count.hero_material =1", () => OfflineLogic.ClaimDailyResourceRewardByWatchAd(new() { resourceType = RewardType.hero_material, watchAdRewardCount = 5 })),
        ("a flying box with rubies", "ruby +500, flying_box_daily_count.Ruby =1", () => OfflineLogic.GetFlyingBoxRubyReward()),
        ("a flying box with gold", "gold +150, gold_this_season +150, flying_box_daily_count.Gold =1", () => OfflineLogic.GetFlyingBoxGoldReward(150)),
        ("double speed for good", "unlimited_x2_speed =True", () => OfflineLogic.ClaimUnLimitedDoubleSpeed()),
        ("a place on patrol", "patrol_data.list_unlock_assign_slots.Slot-3 =True", () => OfflineLogic.UnlockPatrolAssignHeroSlot(3)),
        ("a place at the alchemist's", "alchemy_unlock_assign_slots.Slot-3 =True", () => OfflineLogic.UnlockAlchemyAssignHeroSlot(3)),
        ("today's luminous", "luminous +100, alchemy_receive_daily_luminous =True", () => OfflineLogic.ReceiveDailyLuminous()),
        ("today's luminous once more", "", () => OfflineLogic.ReceiveDailyLuminous()),
        ("fragments of other heroes", "alchemy_fragments.Warrior -15, alchemy_fragments.Archer =3", () => OfflineLogic.ExchangeAlchemyFragment(HeroClass.Archer, HeroClass.Warrior, 3)),
        ("a hero from fragments", "level +1, alchemy_fragments.Magician -200", () => OfflineLogic.GetCraftAlchemyHero(DBHelper.GetHeroByNameCode("Witch")!)),
        ("the arena's wares", "ruby +9, arena_token -20, arena_daily_shop[1].is_sold =True", () => OfflineLogic.BuyArenaShopItem(new() { slot = 1, price = 20, rewardData = new() { item_type = "ruby", amount = 9 } })),
        ("the arena's wares once more", "", () => OfflineLogic.BuyArenaShopItem(new() { slot = 1, price = 20, rewardData = new() { item_type = "ruby", amount = 9 } })),
        ("a talent", "gold -300, gold_spent +300, user_property.upgrade_number =0", () => OfflineLogic.DoUpgrade(OfflineLogic.CheckUpgradeStatus())),
        ("a relic", "relic_material -15, list_owned_relic.priest_mask =1, list_relic_loadout[0].equipped_relic.0 =priest_mask", () => OfflineLogic.DoSummonRelic()),
        ("a relic's next level", "relic_material -5, list_owned_relic.priest_mask +1", () => OfflineLogic.DoEnhanceRelic("priest_mask")),
        ("a trait in the fifth place", "trait_material -25, equipped_trait.4 =ATK_F", () => OfflineLogic.DoSummonTrait([4])),
        ("the merchant's material", "gold -90, gold_spent +90, material.armor =3", () => OfflineLogic.BuyMerchant(new() { item_type = "Material", item_id = "armor", count = 3, price_unit = "gold", price = 90 })),
        ("the merchant's perk", "ruby -9, ruby_spent +9", () => OfflineLogic.BuyMerchant(new() { item_type = "Perk", item_id = "BigHeart", price_unit = "ruby", price = 9 })),
        ("a round of the game with the balls", "mini_event_data.mini_event_dizozev.mini_event_token -1, user_property.stake =mini_event_token:DizOzev", () => OfflineLogic.PlayDizOzevGameByToken()),
        ("a skin for buttons", "user_property.skin_button =5, user_property.skin_red_ul =1, user_property.skin_red_shard =0", () => OfflineLogic.BuySkin(new() { name_code = "red", rarity = 1 })),
        ("more attempts at an event", "ruby -7, ruby_spent +7, user_property.event_recharge_fair =1", () => OfflineLogic.RechargeEvent(new() { name_code = "fair", recharge_price = 7, max_recharge = 1 })),
        ("more attempts than there are", "", () => OfflineLogic.RechargeEvent(new() { name_code = "fair", recharge_price = 7, max_recharge = 1 })),
        ("a flying box with quicker skills", "flying_box_buff_time_remain =00:15:00, flying_box_daily_count.Cooldown =1", () => OfflineLogic.GetFlyingBoxCooldownReward()),
    ];

    /// <summary>
    /// All that is set up here happens outside PlayerChanges.Of, so it does not appear among the
    /// changes of any entry.
    /// </summary>
    [Fact]
    public void Everything_has_its_price()
    {
        (record.gold, record.ruby, record.revive) = (5000, 9000, 1);
        // Three fragments of the Archer cost fifteen of the Warrior, five for each, so 5 of these
        // remain.
        Player.alchemy_fragments["Warrior"] = 20;
        Player.alchemy_fragments["Magician"] = 300;
        // Exactly the price of the one thing bought in the arena.
        Player.arena_token = 20;
        // The entry buys from slot 1 and expects the mark at index 1, so there must be two slots,
        // in this order.
        Player.arena_daily_shop = [new() { slot = 0 }, new() { slot = 1 }];
        // Just enough for both steps: 15 to find the relic and 5 for its next level.
        Player.relic_material = 20;
        Player.trait_material = 30;
        Player.SetUnlockedFeature(GameFeature.DizOzev);
        // A single token, which the round with the balls uses up.
        Player.mini_event_data["mini_event_dizozev"] = new() { mini_event_token = 1 };
        // Counts the reload from now, so that the round shows only the token it spends.
        MiniEventUtils.SaveLastMiniEventReloadTokenTime(MiniEventType.DizOzev, GameTime.Now);
        // Called for its effect alone, so that the loadout is in place before the relic entry
        // writes to its first place.
        Player.GetCurrentRelicLoadout();
        // With the skin's cost of 20 set below, 5 are left, as the entry for the skin expects.
        DBHelper.SetSkinButton(25);
        // Done beforehand, so that the start of a new day is not counted among the changes of the
        // first daily purchase.
        DailyResourceUtils.CheckNewDay();
        // A price of 5 for ASPD makes the first entry plain: 256 levels together cost 5, not 5
        // each.
        DBHelper.SaveConfigs<DBGameConfig>([new() { id = 1, name = "main_upgrade_price_ASPD", value = "5" }, new() { id = 2, name = "skin_cost_1", value = "20" }]);
        DBHelper.SaveConfigs<DBUpgradePrice>([new() { price = 300, force = "ATK" }]);
        // The only relic in the table, so the draw can bring no other; its cost of 15 is what the
        // entry expects to be paid.
        DBHelper.SaveConfigs<DBRelic>([new() { namecode = "priest_mask", unlock_cost = new() { cost = "15" } }]);
        // Again a table of one, which settles the random trait.
        DBHelper.SaveConfigs<DBTrait>([new() { namecode = "ATK_F", trait_type = "ATK" }]);
        // Assert.All goes through the entries in order and reports all that fail, not just the
        // first. The wish stands on both sides of the comparison only so that a failure names it.
        Assert.All(transactions, transaction =>
            Assert.Equal((transaction.wish, transaction.changes), (transaction.wish, PlayerChanges.Of(() => transaction.ask()))));
    }
}
