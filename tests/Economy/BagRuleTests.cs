/*
 * Checks what happens to single equipment items when they are fused, scrapped or completed by the
 * shop, and which sign the loadout shows. Each test gets its own temporary session with no gold,
 * puts items in with Own and acts through OfflineLogic. Results are mostly compared through Owned,
 * a sorted list of texts, so the order in the bag does not matter. Several tests restart the
 * session before they compare, which proves that the result was stored and not only held in
 * memory.
 */
namespace Velduran.Tests;

/// <summary>Single items are worn, fused, scrapped and completed by an offer.</summary>
public sealed class BagRuleTests : IDisposable
{
    const string Axe = "camp_axe", Bow = "twig_bow";

    readonly TemporarySession session = new();

    /// <summary>
    /// Starting from zero lets the tests compare gold with exactly what a fusion or a scrapping
    /// paid.
    /// </summary>
    public BagRuleTests() => OfflineMgr.InitData("").gold = 0;

    static DBGameData Record => DBHelper.GetGameData()!;

    /// <summary>As in "camp_axe 1 5": name, rarity, level.</summary>
    static string[] Owned => [.. DBHelper.GetListPlayerEquipmentItems().Select(static item => $"{item.m_NameCode} {(int)item.m_Rarity} {item.m_Level}").Order()];

    public void Dispose() => session.Dispose();

    [Fact]
    public void Three_alike_become_one_rarer_for_good_and_no_level_is_lost()
    {
        // Levels 2, 5 and 1. The fused item keeps the highest, 5, and the item of level 2 gives
        // back its one step, which is the price and material of upgrade level 1. The item of level
        // 1 has nothing to return.
        EquipmentModel[] three = [Own(Axe, level: 2), Own(Axe, level: 5), Own(Axe)];
        OfflineLogic.DoEquipItem(three[2]);
        Assert.True(OfflineLogic.CanFuseEquipment() && !EquipmentUtils.CheckCanFuse(), "a worn item can be fused, but calls nobody to the forge");

        Assert.Equal(1, OfflineLogic.DoFuse(three).data!.new_item!.rarity);
        // The same three models again: their items are used up, so a repeated press must fail and
        // pay nothing.
        Assert.Equal(0, OfflineLogic.DoFuse(three).success);

        session.Restart();
        DBEquipmentUpgrade paid = DBHelper.GetEquipmentUpgradeByLevel(1);
        Assert.Equal([$"{Axe} 1 5"], Owned);
        Assert.Equal(("", paid.price, paid.material), (DBHelper.GetPlayerEquipment().weapon, (int)Record.gold, Record.data!.material["weapon"]));
    }

    [Theory]
    [InlineData(Bow, 0, 0, "another name")]
    [InlineData(Axe, 0, 1, "another rarity")]
    [InlineData(Axe, 5, 5, "nothing is rarer than Mythic")]
    [InlineData(null, 0, 0, "one item twice")]
    public void What_is_no_group_is_not_fused(string? third, int rarityOfTwo, int rarityOfThird, string why)
    {
        // Without a third name the first item is passed twice while only two are owned, so a check
        // that looks at name and rarity alone would let it through.
        EquipmentModel first = Own(Axe, rarityOfTwo);
        EquipmentModel[] three = [first, Own(Axe, rarityOfTwo), third == null ? first : Own(third, rarityOfThird)];
        string[] before = Owned;
        // The three ways to fuse are asked in turn, and each runs only because the one before
        // refused. The comparison below shows that a refusal leaves the bag untouched.
        Assert.False(OfflineLogic.CanFuseEquipment() || OfflineLogic.DoFuse(three).success == 1 || OfflineLogic.DoFuseAll().success == 1, why);
        Assert.Equal(before, Owned);
    }

    [Fact]
    public void Fusing_all_takes_every_group_once_and_spares_what_is_worn()
    {
        EquipmentModel worn = Own(Axe);
        OfflineLogic.DoEquipItem(worn);
        // Seven axes with the worn one. The six others make two groups, and the bows a third. The
        // two new axes are too few for another group.
        for (int i = 0; i < 6; i++) Own(Axe);
        for (int i = 0; i < 3; i++) Own(Bow, rarity: 4);

        Assert.Equal(3, OfflineLogic.DoFuseAll().data!.equipments.Count);
        session.Restart();
        Assert.Equal([$"{Axe} 0 1", $"{Axe} 1 1", $"{Axe} 1 1", $"{Bow} 5 1"], Owned);
        Assert.Equal(worn.m_Uid, DBHelper.GetPlayerEquipment().weapon);
    }

    [Fact]
    public void Scrapping_pays_what_was_shown_once_in_material_of_its_own_kind()
    {
        // The range is this wide so that an amount rolled again while scrapping would hardly ever
        // match the one shown. The test thus proves that the shown reward is the one paid.
        DBHelper.SaveConfigs<DBGachaBox>([new() { boxId = "ScrapRewardRarity2", item = "Material", min = 1, max = 100_000 }]);
        EquipmentModel axe = Own(Axe, rarity: 2, level: 3);
        OfflineLogic.DoEquipItem(axe);
        OfferData shown = OfflineLogic.GetScrapReward(axe);
        Assert.Equal(EquipmentUtils.GetLevelDownValue(axe).total_gold, shown.gold);

        Assert.Equal((1, 0), (OfflineLogic.DoScrap(axe).success, OfflineLogic.DoScrap(axe).success));
        session.Restart();
        Assert.Equal(KeyValuePair.Create("weapon", shown.material["weapon"]), Assert.Single(Record.data!.material));
        Assert.Equal((shown.gold, "", 0), (Record.gold, DBHelper.GetPlayerEquipment().weapon, Owned.Length));
    }

    [Fact]
    public void The_offered_third_piece_is_sold_once_and_lets_the_player_fuse()
    {
        Record.ruby = 1000;
        OfferFuseMgr.CheckFuseItem();
        // With nothing owned there is no offer. It takes two alike, which the third piece then
        // completes.
        Assert.Null(OfferFuseMgr.offer_fuse);
        Own(Axe, rarity: 2);
        Own(Axe, rarity: 2);
        OfferFuseMgr.CheckFuseItem();
        DBShopItem article = Assert.Single(DBHelper.GetListShopItemByCond("Fuse"), ShopUtils.CanShowShopItem);

        // The status is fetched anew on each call, as a second press would do. The second purchase
        // fails and the price is taken once.
        int Buy() => OfflineLogic.BuyShopItem(article, ShopUtils.GetChestStatus(article), watchAds: false).success;
        Assert.Equal((1, 0), (Buy(), Buy()));
        Assert.Equal(1000 - article.data.price, Record.ruby);
        Assert.True(OfflineLogic.CanFuseEquipment());
    }

    /// <summary>
    /// Shards alone give the plain sign. With a single item in the bag they ask to wear it while
    /// its place is free, and to upgrade once it is worn. An item without shards shows nothing.
    /// </summary>
    [Theory]
    [InlineData(false, false, 0, null, "nothing waits")]
    [InlineData(true, false, 0, null, "single items call nobody")]
    [InlineData(false, false, 9, "Notice", "a player without single items sees the plain sign")]
    [InlineData(true, false, 9, "Equip", "a place is free")]
    [InlineData(true, true, 9, "Upgrade", "a weapon can rise")]
    public void The_sign_on_the_loadout(bool holds, bool wears, int shards, string? sign, string why)
    {
        if (holds) Own(Bow);
        if (wears) OfflineLogic.DoEquipItem(HeroUtils.GetListEquipments()[0]);
        if (shards > 0) (Record.data!.list_owned_equipment[Axe], Record.data.shard_equipment[Axe]) = (1, shards);
        Assert.True(sign == LoadoutHome.ShowLoadoutNoti()?.ToString(), why);
    }

    [Fact]
    public void No_box_that_players_open_holds_single_items_or_their_material()
    {
        // Gathers the boxes with a line for an equipment item or one of the general kinds. Only
        // those whose name starts with ScrapReward may be among them.
        IEnumerable<string> boxes = DBHelper.GetList<DBGachaBox>()
            .Where(static line => line.item is "Material" or "Component" or "Armor" or "Gear" or "Equipment" || EquipmentUtils.IsEquipment(line.item) != null)
            .Select(static line => line.boxId);
        Assert.All(boxes, static box => Assert.StartsWith("ScrapReward", box));
    }

    static EquipmentModel Own(string name, int rarity = 0, int level = 1)
    {
        // A fresh uid keeps items of equal name, rarity and level apart. The model returned is
        // built from the stored record, as the calls under test expect it.
        var item = new DBPlayerEquipmentItem { uid = Guid.NewGuid().ToString(), playerUid = Record.playerUid, e_name_code = name, rarity = rarity, level = level };
        DBHelper.AddNewItem(item);
        return DBHelper.GetPlayerEquipmentFromDB(item)!;
    }
}
