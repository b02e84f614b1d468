/*
 * Checks that a payment is counted once, delivers its goods once and stays open while the goods
 * are missing. Some tests call the purchase methods of OfflineLogic directly through the payments
 * table; others go through ShopHelper or a popup, with Till in place of the device's store. Till
 * answers when a test completes its Paid task, so the test decides whether the answer is there
 * before the purchase or arrives later. All payments share one receipt, and its repeated use is
 * what the tests for "once" rest on.
 */
namespace Velduran.Tests;

/// <summary>Money that was paid brings its goods, once.</summary>
public sealed class PaymentTests : ScreenTest
{
    static readonly PurchaseItemData receipt = new() { iap_id = "growth_fund_iap_1", transactionId = "receipt", price = 4.99m };

    /// <summary>
    /// The entries are functions, so the article is looked up at each call and follows the tables
    /// saved by then. If the table lacks it, a bare item with the same name keeps the payment
    /// going.
    /// </summary>
    static readonly Dictionary<string, Func<BaseRewardResponse>> payments = new()
    {
        ["article"] = static () => OfflineLogic.PurchaseShopItem(receipt, DBHelper.GetShopItemByNameCode("RubyPack2") ?? new() { name_code = "RubyPack2" }),
        ["pass"] = static () => OfflineLogic.PurchaseBPPremium(BPPurchaseType.Normal, receipt),
        ["plus pass"] = static () => OfflineLogic.PurchaseBPPremium(BPPurchaseType.Plus, receipt),
        ["fund"] = static () => OfflineLogic.PurchaseGFFund(receipt),
    };

    readonly Till till = new();

    public PaymentTests()
    {
        OfflineMgr.InitData("").ruby = 0;
        // Has to be set before a test buys, as the purchase goes to the store found here.
        GameSession.Current.Get<PurchaseStore.State>().Device = till;
    }

    static DBGameData Record => DBHelper.GetGameData()!;

    [Theory]
    [InlineData("article", "shop")]
    [InlineData("pass", "battle_pass")]
    [InlineData("fund", "growth_fund")]
    public void A_payment_is_counted_once_under_its_own_name(string what, string location)
    {
        // The answer is ready before anyone asks, so both purchases run through with the same
        // receipt, and only one may count.
        till.Paid.SetResult(receipt);
        for (int i = 0; i < 2; i++) ShopHelper.BuyForMoney(new(), _ => payments[what]()).Forget();
        Wait(0.1f);
        Assert.Equal(1, AfterKill.See(session, () => Record.data!.purchase_count));
        Assert.Equal(location, DBHelper.GetList<DBPlayerShopItem>().Single().type);
    }

    [Theory]
    [InlineData("article", 1)]
    [InlineData("pass", 10)]
    [InlineData("plus pass", 110)]
    public void A_payment_without_goods_stays_open_until_there_are_some(string what, int rubies)
    {
        // With this single row the packs have no article, so the payment is accepted but its goods
        // cannot be found.
        DBHelper.SaveConfigs<DBShopItem>([new() { name_code = "other" }]);
        Assert.Equal(ErrorCode.PURCHASE_DELAYED, payments[what]().error_code);
        session.Restart();
        // The first delivery, after a restart, still finds no goods: it must give nothing and must
        // not close the payment.
        OfflineLogic.DeliverOpenPurchases();
        Assert.Equal((0, false), (Record.ruby, Record.data!.bp_purchase));

        (string name, int rubies)[] packs = [("RubyPack2", 1), ("BattlePassNormalPack", 10), ("BattlePassPlusPack", 100)];
        DBHelper.SaveConfigs<DBGachaBox>([.. packs.Select(static pack => new DBGachaBox { id = pack.rubies, boxId = pack.name, item = "Ruby", min = pack.rubies })]);
        DBHelper.SaveConfigs<DBShopItem>([.. packs.Select(static pack => new DBShopItem { id = pack.rubies, name_code = pack.name, box = pack.name })]);
        // The second delivery must find nothing open, or the rubies would double.
        for (int start = 0; start < 2; start++) OfflineLogic.DeliverOpenPurchases();
        Assert.Equal((rubies, what != "article", 1), (Record.ruby, Record.data.bp_purchase, Record.data.purchase_count));
    }

    /// <summary>
    /// Rule 0 queues the first reward after the delay of 60. Rule 2 queues all three, each at its
    /// place times the delay: 0, 60 and 120. An unknown rule such as 7 queues none.
    /// </summary>
    [Theory]
    [InlineData(0, "1 after 60")]
    [InlineData(2, "1 after 0, 2 after 60, 3 after 120")]
    [InlineData(7, "")]
    public void A_payment_queues_its_letters_once_and_together_with_its_goods(int rule, string letters)
    {
        // The receipt carries another iap_id, so the row named default is the one that applies to
        // it.
        DBHelper.SaveConfigs<DbPurchaseReward>([new() { iap_id = "default", type = rule, delay = 60, reward_list = "Ruby:1,Ruby:2,Ruby:3" }]);
        for (int i = 0; i < 2; i++) payments["article"]();
        Assert.Equal(letters, AfterKill.See(session, () => string.Join(", ",
            DBService.getInstance().GetPendingTaskByNameCode(TaskConstant.TASK_UPDATE_PURCHASE_REWARD, TaskConstant.TYPE_INCREMENT, 0)
                .Select(task => Json.Read<PurchaseRewardData>(task.data)!).Select(thanks => $"{thanks.rewards!.ruby} after {thanks.delay}"))));
    }

    [Fact]
    public void A_second_tap_while_the_store_thinks_buys_nothing()
    {
        var popup = PopupPurchaseDoubleSpeed.getInstance();
        TimeSpan before = Record.data!.remain_x2_speed;
        popup.Show();
        // Paid is still open during both taps, so the first purchase is waiting when the second
        // tap comes. Asked staying at 1 shows that the store was not called again.
        for (int tap = 0; tap < 2; tap++)
        {
            Wait(0.5f);
            Assert.True(Tap(popup, "btnDoubleSpeedPack"));
        }
        till.Paid.SetResult(receipt);
        Wait(0.5f);
        Assert.Equal((1, 180, false), (till.Asked, (Record.data.remain_x2_speed - before).TotalMinutes, popup.IsShown));
        Assert.Equal(0, Record.data.purchase_count); // the time is all that follows from it
    }

    [Theory]
    [InlineData("btnRefresh", "RefreshAdRewards", 1)]
    [InlineData("btnUnLimitedDoubleSpeedPack", "UnLimitedDoubleSpeedPack", 0)]
    [InlineData("btnBuyNormal", "BattlePassNormalPack", 1)]
    public void Whatever_popup_sells_it_the_same_is_told_of_a_purchase_but_nothing_of_double_speed(string button, string article, int times)
    {
        // A button without an arm of its own opens the double speed popup, so a row for another
        // popup needs a new arm here.
        Popup popup = button switch
        {
            "btnRefresh" => PopupAdRewards.getInstance(),
            "btnBuyNormal" => PopupPurchaseBP.getInstance(),
            _ => PopupPurchaseDoubleSpeed.getInstance(),
        };
        popup.Show();
        // The refresh button belongs to the ad rewards, whose level is set before the wait so that
        // the popup can take it in before the tap.
        Record.data!.GetAdRewards().current_level = 12;
        Wait(0.5f);
        Assert.True(Tap(popup, button));
        till.Paid.SetResult(receipt);
        Wait(0.5f);
        session.Restart();
        string[] told = [.. File.ReadLines(Path.Combine(session.Folder, "events.log")).Where(line => line.Contains(article))];
        // The two codes are counted separately among the lines that name the article: each must
        // appear once, or for double speed not at all.
        Assert.Equal((times, times), (told.Count(static line => line.Contains(QZGameLogCode.shop_buy_item)), told.Count(static line => line.Contains(QZGameLogCode.shop_purchase_item))));
    }

    sealed class Till : IPurchaseStore
    {
        /// <summary>
        /// It can be completed only once, and each call of Purchase hands out this same task, so
        /// one SetResult answers all waiting buyers.
        /// </summary>
        public readonly TaskCompletionSource<PurchaseItemData?> Paid = new();
        public int Asked;

        public string GetPriceText(DBShopItem item) => "";

        public Task<PurchaseItemData?> Purchase(DBShopItem item)
        {
            Asked++;
            return Paid.Task;
        }
    }
}
