using Velduran.Engine;

namespace Velduran.Tests;

public sealed class ShopScreenTests : ScreenTest
{
    readonly DBGameData record;

    public ShopScreenTests() => record = OfflineMgr.InitData("");

    DBUserProperty Player => record.data!;

    void Open(ShopCategory page)
    {
        Player.SetUnlockedFeature(GameFeature.Shop);
        Player.SetUnlockedFeature(GameFeature.SummonGear);
        stage.Open(new Canvas("home") { new UIShop(page) });
        Wait(0.3f);
    }

    bool TapAndWait(Node place, string name)
    {
        bool hasFelt = Tap(place, name);
        Wait(0.3f);
        return hasFelt;
    }

    static IEnumerable<string> TextsOn(Node node) => node.Children.SelectMany(TextsOn).Concat(node is Label label ? [label.Text] : []);

    bool TapBuy(string article) => TapAndWait(stage.Scene.Find(article)!, "btnBuy");

    [Theory]
    [InlineData("btnRight", 600, "bought")]
    [InlineData("btnLeft", 0, "changed their mind")]
    public void What_costs_money_asks_and_charges_none(string answer, int rubies, string why)
    {
        Open(ShopCategory.Package);
        double before = record.ruby;
        TapBuy("RubyPack2");
        Assert.Contains("Test purchase, no money is charged", TextsOn(PopupMessage.getInstance()));
        TapAndWait(PopupMessage.getInstance(), answer);
        Assert.True(before + rubies == record.ruby, why);
        Assert.Equal(rubies > 0, PopupChestOpen2.Existing is { IsShown: true });
    }

    [Fact]
    public void A_deal_that_changes_while_the_player_thinks_is_not_sold()
    {
        record.ruby = 1000;
        Open(ShopCategory.DailyWeekly);
        DBShopItem item = DBHelper.GetShopItemByNameCode("DailyDeal4")!;
        ShopUtils.GetShopDailyItem(item).sale = 0;
        Assert.True(TapBuy("DailyDeal4"));
        ShopUtils.GetShopDailyItem(item).sale = 0.1f;
        TapAndWait(PopupConfirmRuby.getInstance(), "btnContinue");
        Assert.Equal(1000, record.ruby);

        TapBuy("DailyDeal4");
        TapAndWait(PopupConfirmRuby.getInstance(), "btnContinue");
        Assert.Equal(1000 - 216, record.ruby);
    }

    [Fact]
    public void Two_taps_are_one_purchase()
    {
        record.ruby = 1000;
        Open(ShopCategory.Package);
        DBShopItem gold = DBHelper.GetShopItemByNameCode("GoldPack3")!;
        ShopHelper.ClickBuy(gold);
        ShopHelper.ClickBuy(gold);
        Wait(0.3f);
        TapAndWait(PopupConfirmRuby.getInstance(), "btnContinue");
        Assert.Equal(400, record.ruby);
        Assert.False(PopupConfirmRuby.getInstance().IsShown);
    }

    [Fact]
    public void Whoever_lacks_rubies_is_led_to_them()
    {
        record.ruby = 599;
        Open(ShopCategory.Summon);
        Assert.True(TapAndWait(stage.Scene, "Shop_BtnSummonGear11"));
        Assert.Equal(599, record.ruby);
        Assert.True(stage.Scene.Find("RubyPack1") is { IsAwake: true });
    }

    [Fact]
    public void After_a_summon_its_level_is_seen_to_rise()
    {
        record.ruby = 3000;
        Open(ShopCategory.Summon);
        TapAndWait(stage.Scene, "Shop_BtnSummonGear35");
        Assert.Equal((1500, 35), (record.ruby, Player.shard_equipment.Values.Sum()));
        PopupReward.getInstance().Hide();
        Wait(2);
        Assert.Contains("Lv. 2", TextsOn(stage.Scene.Find("ShopSummonItem_Gear")!));
    }
}
