/*
 * Asks the offline rules for things a new player cannot have and checks the answer's code, the
 * amount missing and that the record stayed as it was. The table holds each request as a delegate,
 * so nothing is asked while the table is built. The test first sets up prices, then runs the rows
 * one after another on one record, with PlayerChanges comparing the record before and after each.
 * The amounts missing rest on the 500 gold and 150 rubies the player starts with.
 */
namespace Velduran.Tests;

/// <summary>Everything that can be refused is refused for its own reason, and then nothing has changed.</summary>
public sealed class RefusalTests : IDisposable
{
    /// <summary>
    /// Stands before record because field initializers run in written order: the session has to be
    /// there when InitData makes the player.
    /// </summary>
    readonly TemporarySession session = new();
    readonly DBGameData record = OfflineMgr.InitData("");

    public void Dispose() => session.Dispose();

    /// <summary>The code and what is missing; what a new player asks for; and how. A new player has 500 gold and 150 rubies.</summary>
    static readonly (string answer, string wish, Func<BaseResponse> ask)[] refusals =
    [
        ("2100 gold 1", "a stat for more gold than there is", () => OfflineLogic.UpgradeMainStat(HeroMainStat.ASPD, 1, 1, 0)),
        ("0", "a stat that is at its highest", () => OfflineLogic.UpgradeMainStat(HeroMainStat.ASPD, 200, 1, 200)),
        ("26 ruby 1", "new perks without rubies", () => OfflineLogic.DoRerollRuby(1, 151)),
        ("26 ruby 1", "all perks without rubies", () => OfflineLogic.DoClaimAllPerksRuby(1, 151)),
        ("1900 ruby 1", "getting up without rubies", () => OfflineLogic.UsingReviveRuby(151, 1)),
        ("26 ruby 1", "gold without rubies", () => OfflineLogic.BuyGoldRubyPopup(151, 1000)),
        ("101", "a research without souls", () => OfflineLogic.DoResearch("ImprovedCooking", 1)),
        ("0", "a research before those above it", () => OfflineLogic.DoResearch("SpiritAwake", 1)),
        ("0", "a level of research that is not the next", () => OfflineLogic.DoResearch("ImprovedCooking", 2)),
        ("0", "a research that does not exist", () => OfflineLogic.DoResearch("SpiritAwake", 99)),
        ("0", "skipping no research", () => OfflineLogic.DoSkipResearch()),
        ("2400", "an empty flying box", () => OfflineLogic.GetFlyingBoxGoldReward(0)),
        ("0", "a pet without shards", () => OfflineLogic.DoEnhancePet("eagle")),
        ("2200", "pets without shards", () => OfflineLogic.DoEnhanceAllPet()),
        ("2300", "skills without shards", () => OfflineLogic.DoEnhanceAllSkill()),
        ("9", "gear without shards", () => OfflineLogic.DoEnhanceAllEquipment(EquipmentType.armor)),
        ("0", "gear that cannot fuse", () => OfflineLogic.DoFuseAllEquipment(EquipmentType.weapon)),
        ("35", "calling a hero without shards", () => OfflineLogic.UnlockHero(OfflineLogic.CheckLevelUpStatus(Hero("Ninja")), Hero("Ninja"))),
        ("33", "a hero's level without material", () => OfflineLogic.LevelUp(OfflineLogic.CheckLevelUpStatus(Hero("Knight")), Hero("Knight"), 1, 30)),
        ("40", "a promotion too early", () => OfflineLogic.Evolve(OfflineLogic.CheckEvolveStatus(Hero("Knight")), Hero("Knight"))),
        ("37", "promoting a stranger", () => OfflineLogic.Evolve(OfflineLogic.CheckEvolveStatus(Hero("Ninja")), Hero("Ninja"))),
        ("0", "taking no gloves apart", () => OfflineLogic.DoDismantleAllGloves()),
        ("3200", "a set of the collection book without its things", () => OfflineLogic.DoEnhanceCollectionBook(DBHelper.GetListDBCollectionBook()[0].namecode)),
        ("0", "a chest on a day without one", () => OfflineLogic.ClaimDailyRewardChest(3)),
        ("0", "an eighth gift for seven days", () => OfflineLogic.ClaimLogin7DaysReward(8)),
        ("0", "a level of the pass that is reached already", () => OfflineLogic.ByPassBP(1, 0, 10)),
        ("0", "the way to the next level without a pass", () => OfflineLogic.ByPassBP(1, 70, 10)),
        ("32 gold 1", "a talent without gold", () => OfflineLogic.DoUpgrade(OfflineLogic.CheckUpgradeStatus())),
        ("2500", "a relic without material", () => OfflineLogic.DoSummonRelic()),
        ("0", "a relic's level without the relic", () => OfflineLogic.DoEnhanceRelic("priest_mask")),
        ("2601", "new traits for no slot", () => OfflineLogic.DoSummonTrait([])),
        ("2600", "new traits without material", () => OfflineLogic.DoSummonTrait([0, 1])),
        ("2803", "fragments without stones", () => OfflineLogic.GetCraftAlchemyFragment10()),
        ("2804", "a hero without fragments", () => OfflineLogic.GetCraftAlchemyHero(Hero("Witch"))),
        ("2806", "fragments for nothing", () => OfflineLogic.ExchangeAlchemyFragment(HeroClass.Archer, HeroClass.None, 1)),
        ("2805", "fragments for the same fragments", () => OfflineLogic.ExchangeAlchemyFragment(HeroClass.Archer, HeroClass.Archer, 1)),
        ("2804", "fragments for too few others", () => OfflineLogic.ExchangeAlchemyFragment(HeroClass.Archer, HeroClass.Magician, 1)),
        ("0", "fewer fragments than none", () => OfflineLogic.ExchangeAlchemyFragment(HeroClass.Archer, HeroClass.Magician, -1)),
        ("2804", "fragments beyond counting", () => OfflineLogic.ExchangeAlchemyFragment(HeroClass.Archer, HeroClass.Magician, int.MaxValue / 4)),
        ("3100", "the arena's wares without tokens", () => OfflineLogic.BuyArenaShopItem(new() { price = 1, rewardData = new() })),
        ("2800", "the alchemist's wares without luminous", () => OfflineLogic.BuyAlchemyShopItem(new() { price = 1, rewardData = new() })),
        ("2801", "wares that are sold", () => OfflineLogic.BuyAlchemyShopItem(new() { is_sold = true, rewardData = new() })),
        ("0", "a turn of the wheel without a token", () => OfflineLogic.SpinSeasonEvent()),
        ("1604 ruby 2", "tokens of the event without rubies", () => OfflineLogic.BuySeasonEventToken(2, 76)),
        ("0", "fewer tokens than none", () => OfflineLogic.BuySeasonEventToken(-1, 76)),
        ("0", "tokens whose price is beyond counting", () => OfflineLogic.BuySeasonEventToken(1 << 26, 64)),
        ("3000", "a game without a token", () => OfflineLogic.PlayDizOzevGameByToken()),
        ("0", "a skin that is not for sale", () => OfflineLogic.BuySkin(new() { name_code = "red", rarity = 77 })),
        ("501 ruby 1", "an article without rubies", () => OfflineLogic.BuyShopItem(Article("GoldPack1"), new() { price_unit = "ruby", price = 151 }, false)),
        ("507 gold 1001", "an article without gold", () => OfflineLogic.BuyShopItem(Article("GoldPack1"), new() { price_unit = "gold", price = 1501 }, false)),
        ("508", "an article without keys", () => OfflineLogic.Buy10ShopItem(Article("Chest1"), new() { alt_price_unit = "key_special", alt_price = 1 }, false)),
        ("0", "an article for unknown money", () => OfflineLogic.BuyShopItem(Article("GoldPack1"), new() { price_unit = "usd", price = 1 }, false)),
        ("0", "an article whose box is missing", () => OfflineLogic.BuyShopItem(new() { name_code = "new", box = "lost" }, new() { price_unit = "ruby", price = 1 }, false)),
        ("508 gold 1000", "the merchant's wares without gold", () => OfflineLogic.BuyMerchant(new() { price_unit = "gold", price = 1500 })),
        ("509 ruby 1350", "the merchant's wares without rubies", () => OfflineLogic.BuyMerchant(new() { price_unit = "ruby", price = 1500 })),
    ];

    /// <summary>
    /// Runs when a row is asked, not when the table is built, so the player exists by then. Find
    /// gives null for an unknown name, and the ! does not check that.
    /// </summary>
    static HeroModel Hero(string name) => DBHelper.GetAllPlayersHeroModels().Find(hero => hero.m_NameCode == name)!;
    /// <summary>
    /// Supplies name and box, while the price comes from the sale status beside it in the row. So
    /// GoldPack1 can cost 151 rubies in one row and 1501 gold in the next.
    /// </summary>
    static DBShopItem Article(string name) => DBHelper.GetShopItemByNameCode(name)!;

    /// <summary>
    /// One test runs the whole table, so the rows share a player: a row that did take something
    /// would also shift the amounts later rows expect.
    /// </summary>
    [Fact]
    public void Who_is_refused_learns_why_and_loses_nothing()
    {
        // The preparations come before the loop. Whatever they change is then part of the first
        // snapshot and is not counted against a row.
        record.data!.hero_stone = 9;
        DBHelper.CheckDailyLoginSeasonEvent();
        // One more than the 500 gold in hand, so the first row is refused with exactly 1 gold
        // missing.
        DBHelper.SaveConfigs<DBGameConfig>([new() { name = "main_upgrade_price_ASPD", value = "501" }]);
        // The same margin for the talent: its row calls CheckUpgradeStatus only when asked, and so
        // after this price is set.
        DBHelper.SaveConfigs<DBUpgradePrice>([new() { price = 501 }]);

        // Assert.All goes on after a row fails and reports the failures together, so one broken
        // refusal does not hide the others.
        Assert.All(refusals, refusal =>
        {
            // Starts as a success, so an answer that was not replaced would fail the comparison
            // with 0 below.
            BaseResponse answer = new() { success = 1 };
            // The lambda carries the answer out, since Of returns just the changes. Lookups such
            // as CheckLevelUpStatus sit inside ask too, so they are also held to changing nothing.
            string changes = PlayerChanges.Of(() => answer = refusal.ask());
            // Gold is looked at first, and rubies are named when no gold is missing; if neither is
            // above zero, nothing is added. Two tokens at 76 rubies cost 152, so with 150 in hand
            // the text becomes 1604 ruby 2.
            string missing = answer.gold_need > 0 ? $" gold {answer.gold_need}" : answer.ruby_need > 0 ? $" ruby {answer.ruby_need}" : "";
            // The wish stands on both sides and cannot differ; it is there so that a failure names
            // its row.
            Assert.Equal((refusal.wish, 0, refusal.answer, ""), (refusal.wish, answer.success, answer.error_code + missing, changes));
        });
    }
}
