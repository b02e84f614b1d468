/*
 * Checks what it costs to raise, enhance, fuse and take apart items, and that a refused or
 * repeated action leaves the record as it was. Most tests first save a cost table with simple
 * numbers, add items by uid and set the player's stock. They then ask for a status, pass it to the
 * matching Do method of OfflineLogic and compare both the answer and the stored rows. The status
 * is only an offer: the Do methods have to judge the record again, which the tests with old
 * statuses and repeated taps rely on.
 */
namespace Velduran.Tests;

/// <summary>Items that are rows of their own: gear, gloves and helmets.</summary>
public sealed class EquipmentRuleTests : IDisposable
{
    readonly TemporarySession session = new();
    /// <summary>
    /// Fields are initialised in textual order, so the record is loaded after the session exists.
    /// Moving this line up would load it outside the temporary session.
    /// </summary>
    readonly DBGameData record = OfflineMgr.InitData("");
    DBUserProperty Player => record.data!;

    public void Dispose() => session.Dispose();

    /// <summary>
    /// Leaving level n costs 100 * n gold and 5 * n material. From level 1, two levels take 100 +
    /// 200 gold and 5 + 10 material, exactly the 300 and 15 of the fourth row. Material that is
    /// short gives code 0, so the code alone does not say whether an upgrade is possible;
    /// can_upgrade does.
    /// </summary>
    [Theory]
    [InlineData(10, 9999, 999, 11, 0, 0, "a common piece ends at level 10")]
    [InlineData(1, 99, 999, 7, 1, 0, "one gold short")]
    [InlineData(1, 999, 4, 0, 0, 0, "material short")]
    [InlineData(1, 300, 15, 0, 0, 2, "gold for two levels")]
    [InlineData(8, 9999, 999, 0, 0, 2, "two levels to the end")]
    public void Gear_rises_for_gold_and_material(int level, double gold, int material, int code, int missing, int levels, string why)
    {
        DBHelper.SaveConfigs<DBEquipmentUpgrade>([.. Enumerable.Range(1, 20).Select(n => new DBEquipmentUpgrade { id = n, level = n, price = 100 * n, material = 5 * n })]);
        DBHelper.AddNewItem(new DBPlayerEquipmentItem { uid = "sword", e_name_code = "camp_axe", level = level });
        record.gold = gold;
        Player.material["weapon"] = material;
        EquipmentModel sword = DBHelper.GetPlayerEquipmentItemByUid("sword")!;

        UpgradeEquipmentRequire require = EquipmentUtils.GetUpgradeValue(record, sword, DBHelper.GetEquipmentUpgradeByLevel(level));
        Assert.True((code, missing, levels, levels > 0) == (require.error_code, require.gold_need, require.maxlevelup, require.can_upgrade), why);
        // Called for the refused rows, too: a requirement that allows no level must not succeed.
        Assert.Equal(levels > 0 ? 1 : 0, OfflineLogic.DoUpgradeMaxEquipment(require, sword).success);
        if (levels == 0) return;

        // Fetched again, so that the assertions see the stored level and not the model that was
        // passed in.
        sword = DBHelper.GetPlayerEquipmentItemByUid("sword")!;
        Assert.Equal((level + levels, gold - require.max_need_gold, material - require.max_need_material), (sword.m_Level, record.gold, Player.material["weapon"]));
        // Levelling down goes back to level 1, so the starting gold and material can be expected
        // again only if the climb began there.
        if (level > 1) return;
        OfflineLogic.DoLevelDown(sword);
        Assert.Equal((1, gold, material), (DBHelper.GetDBPlayerEquipmentFromDB("sword")!.level, record.gold, Player.material["weapon"]));
    }

    [Fact]
    public void Gloves_are_enhanced_and_taken_apart()
    {
        // A glove of enhance level n costs n + 1 to raise and returns 10 * n + 5 when dismantled.
        // The levels start at 0, which is why the ids are shifted by one.
        DBHelper.SaveConfigs<DBGlovesUpgrade>([.. Enumerable.Range(0, 11).Select(n => new DBGlovesUpgrade { id = n + 1, level = n, enhance_cost = [n + 1], dismantle_cost = [10 * n + 5] })]);
        DBHelper.AddNewItems<DBPlayerGloves>([new() { uid = "a", enhance_level = 9 }, new() { uid = "b" }]);
        Player.equipped_gloves_uid = "b";
        Player.gloves_material = 9;
        // Both helpers read the row again at each call, so a status asked for after an enhancement
        // shows the new level.
        GlovesUpgradeStatus Status() => OfflineLogic.CheckUpgradeGloves(Gloves("a"));
        GlovesModel Gloves(string uid) => DBHelper.GetGlovesModelFromPlayerGloves(DBHelper.GetDBPlayerGlovesByUid(uid)!);

        // Level 9 costs 10 and the player holds 9: one short gives 2701. With 12 the step succeeds
        // and leaves 2. Level 10 is the end, so the code becomes 2700 and the cost 0.
        Assert.Equal((2701, 10, 95), (Status().error_code, Status().material_enhance_cost, Status().material_dismantle_cost));
        Player.gloves_material = 12;
        Assert.Equal(10, OfflineLogic.DoEnhanceGloves(Gloves("a"), Status()).res_gloves!.m_EnhanceLevel);
        Assert.Equal((2700, 0, 105), (Status().error_code, Status().material_enhance_cost, Status().material_dismantle_cost));

        // 105 for the glove of level 10 and 5 for the one of level 0. Being equipped does not
        // spare a glove, and its uid is cleared along with it.
        Assert.Equal(105 + 5, OfflineLogic.DoDismantleAllGloves().resourceNeed);
        Assert.Equal((2 + 110, "", 0), (Player.gloves_material, Player.equipped_gloves_uid, DBHelper.GetListDBPlayerGloves().Count));
    }

    /// <summary>
    /// The price is that of the level to be reached, unlike gear, which pays for the level it
    /// leaves. From 15 with 34 material, 16 + 17 = 33 are spent and the 1 left over does not pay
    /// for 18. With too little for even one level, the cost of the next level is still reported as
    /// the most. From 18 the climb ends at 20 for 19 + 20 = 39, however much is held.
    /// </summary>
    [Theory]
    [InlineData(20, 100, 3200, 0, 0, 0)]
    [InlineData(15, 15, 3201, 16, 16, 15)]
    [InlineData(15, 34, 0, 16, 33, 17)]
    [InlineData(18, 999, 0, 19, 39, 20)]
    public void A_helmet_rises_as_far_as_material_and_rarity_allow(int level, int material, int code, int next, int most, int reached)
    {
        DBHelper.SaveConfigs<DBHelmetUpgrade>([.. Enumerable.Range(1, 140).Select(n => new DBHelmetUpgrade { id = n, level = n, cost = n })]);
        DBHelper.AddNewItem(new DBPlayerHelmet { uid = "h", namecode = "squeaky_visor", level = level });
        Player.helmet_material = material;
        HelmetModel helmet = DBHelper.GetHelmetModelFromPlayerHelmet(DBHelper.GetDBPlayerHelmetByUid("h")!);
        HelmetUpgradeStatus status = OfflineLogic.CheckUpgradeHelmet(helmet);
        Assert.Equal((code, next, most, reached), (status.error_code, status.material_enhance_cost, status.material_max_level_cost, status.next_max_level));
        // A refused upgrade returns no helmet at all, so the expected level is null and not the
        // old one.
        Assert.Equal(code == 0 ? reached : null, OfflineLogic.DoEnhanceHelmetMaxLevel(helmet, status).res_helmet?.m_Level);
        Assert.Equal(code == 0 ? material - most : material, Player.helmet_material);
    }

    [Theory]
    [InlineData("gear"), InlineData("gear, all levels"), InlineData("gloves"), InlineData("helmet"), InlineData("helmet, all levels")]
    public void A_status_that_is_out_of_date_buys_nothing(string what)
    {
        DBHelper.AddNewItem(new DBPlayerEquipmentItem { uid = "sword", e_name_code = "camp_axe", level = 1 });
        DBHelper.AddNewItem(new DBPlayerGloves { uid = "gloves" });
        DBHelper.AddNewItem(new DBPlayerHelmet { uid = "helmet", namecode = "squeaky_visor", level = 1 });
        // Sets the four stocks at once, so that each kind of item is equally rich or poor.
        void Own(int amount) => record.gold = Player.material["weapon"] = Player.gloves_material = Player.helmet_material = amount;
        Own(10_000_000);
        Func<BaseResponse> tap = Offer(what);

        // The offer was made while the player was rich. Taps are tried when the stock is gone,
        // when it is back, and once more after the item has risen; only the middle one may buy.
        Own(0);
        Assert.Equal("", PlayerChanges.Of(() => Assert.NotEqual(0, tap().error_code)));
        Own(10_000_000);
        Assert.Equal(1, tap().success);
        Assert.Equal("", PlayerChanges.Of(() => Assert.Equal(0, tap().success)));
    }

    [Theory]
    [InlineData("a", "b", "b"), InlineData("a", "a", "b"), InlineData("a", "b", "a"), InlineData("gone", "a", "b")]
    public void A_fusion_needs_three_helmets(string main, string first, string second)
    {
        // Builds a new object at each call, so a helmet named twice can be recognised by its uid
        // but not by its reference.
        static DBPlayerHelmet Helmet(string uid) => new() { uid = uid, namecode = "squeaky_visor", level = 5 };
        DBHelper.AddNewItems([Helmet("a"), Helmet("b")]);
        Assert.Equal(0, OfflineLogic.DoFuseHelmet(Helmet(main), Helmet(first), Helmet(second)).success);
        Assert.Equal([0, 0], DBHelper.GetListDBPlayerHelmet().Select(helmet => helmet.rarity));
    }

    [Fact]
    public void What_comes_back_comes_back_once()
    {
        DBHelper.AddNewItem(new DBPlayerEquipmentItem { uid = "sword", e_name_code = "camp_axe", level = 5 });
        EquipmentModel sword = DBHelper.GetPlayerEquipmentItemByUid("sword")!;
        DBPlayerHelmet[] helmets = [.. Enumerable.Range(0, 3).Select(n => new DBPlayerHelmet { uid = $"{n}", namecode = "squeaky_visor", level = 5 })];
        DBHelper.AddNewItems(helmets);

        // The lambdas run only inside the loop, each twice with the same objects, as a double tap
        // would. The second run must neither refund nor fuse again.
        foreach (Func<BaseResponse> tap in new Func<BaseResponse>[] { () => OfflineLogic.DoLevelDown(sword), () => OfflineLogic.DoFuseHelmet(helmets[0], helmets[1], helmets[2]) })
        {
            Assert.Equal(1, tap().success);
            Assert.Equal("", PlayerChanges.Of(() => Assert.Equal(0, tap().success)));
        }
        Assert.Equal(1, helmets[0].rarity);
    }

    [Fact]
    public void Three_helmets_make_a_rarer_one()
    {
        DBHelper.SaveConfigs<DBHelmetUpgrade>([.. Enumerable.Range(1, 140).Select(n => new DBHelmetUpgrade { id = n, level = n, cost = n })]);
        DBPlayerHelmet[] helmets = [.. new[] { 5, 3, 4 }.Select((level, n) => new DBPlayerHelmet { uid = $"{n}", namecode = "squeaky_visor", level = level, rarity = 5 })];
        DBHelper.AddNewItems(helmets);
        Player.equipped_helmet_uid = "1";

        HelmetFusionResponse fused = OfflineLogic.DoFuseHelmet(helmets[0], helmets[1], helmets[2]);
        // The main helmet keeps its level 5. The other two return what their levels cost: 1 + 2 +
        // 3 = 6 and 1 + 2 + 3 + 4 = 10.
        Assert.Equal((ItemRarity.Exotic, 5, 6 + 10), (fused.res_helmet!.m_Rarity, fused.res_helmet.m_Level, fused.exchange_helmet_material));
        // The equipped helmet was one of the two that were used up, so the slot is emptied.
        Assert.Equal(("0", "", 16), (Assert.Single(DBHelper.GetListDBPlayerHelmet()).uid, Player.equipped_helmet_uid, Player.helmet_material));
        Assert.Equal(3203, OfflineLogic.DoFuseHelmet(helmets[0], helmets[1], helmets[2]).error_code);
    }

    /// <summary>The button of a screen that has looked now, and never again.</summary>
    Func<BaseResponse> Offer(string what)
    {
        // Models and statuses are taken here, before the switch, and captured by the lambdas.
        // Moving them into the lambdas would make each tap look again and defeat the test.
        EquipmentModel sword = DBHelper.GetPlayerEquipmentItemByUid("sword")!;
        GlovesModel gloves = DBHelper.GetGlovesModelFromPlayerGloves(DBHelper.GetDBPlayerGlovesByUid("gloves")!);
        HelmetModel helmet = DBHelper.GetHelmetModelFromPlayerHelmet(DBHelper.GetDBPlayerHelmetByUid("helmet")!);
        UpgradeEquipmentRequire forSword = EquipmentUtils.GetUpgradeValue(record, sword, DBHelper.GetEquipmentUpgradeByLevel(sword.m_Level));
        (GlovesUpgradeStatus forGloves, HelmetUpgradeStatus forHelmet) = (OfflineLogic.CheckUpgradeGloves(gloves), OfflineLogic.CheckUpgradeHelmet(helmet));
        return what switch
        {
            "gear" => () => OfflineLogic.DoUpgradeEquipment(forSword, sword),
            "gear, all levels" => () => OfflineLogic.DoUpgradeMaxEquipment(forSword, sword),
            "gloves" => () => OfflineLogic.DoEnhanceGloves(gloves, forGloves),
            "helmet" => () => OfflineLogic.DoEnhanceHelmet(helmet, forHelmet),
            _ => () => OfflineLogic.DoEnhanceHelmetMaxLevel(helmet, forHelmet),
        };
    }
}
