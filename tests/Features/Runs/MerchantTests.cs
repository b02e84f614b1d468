/*
 * Checks the merchant who sells perks and other wares during a run, and the lucky wheel. Draws and
 * refusals are tested on MerchantManager and OfflineLogic directly, and purchases by tapping lots
 * in the open PopupBlackMarket. The purchase tests count perks with OwnedNow, which already holds
 * one perk when a trial begins, so expected totals are one above what was bought.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class MerchantTests : RunScreenTest
{
    static PopupBlackMarket Market => PopupBlackMarket.getInstance();

    /// <summary>
    /// A lot made by hand, so a test can try to buy a perk that was never drawn for the merchant.
    /// </summary>
    static MerchantData Lot(string perk) => new() { item_type = MerchantData.Perk, item_id = perk, price_unit = "ruby", price = 40 };

    void OpenMarket()
    {
        Begin(RunSample.Trial);
        Assert.True(Market.Show("MerchantVisit"));
    }

    void TapBuy(MerchantData lot) => TapWhenCalm(Market.Find("lot_" + lot.item_id)!, "btnBuy");

    [Fact]
    public void He_offers_three_different_perks_that_the_run_can_take_and_charges_for_no_other()
    {
        Begin(RunSample.Trial);
        foreach (PerkType kind in (PerkType[])[PerkType.QuickBoots, PerkType.CoolHead, PerkType.ThickScarf, PerkType.LongArms, PerkType.Chamomile]) Run.AddPerk(Run.InCatalogue(kind)!);
        for (int level = 0; level < PerkModel.MostLevels; level++) Run.AddPerk(Run.InCatalogue(PerkType.BigHeart)!);

        // The draw is random, so it is repeated. A lot that is of no use or repeats another perk
        // is dropped before counting and would bring the result below 3.
        for (int visit = 0; visit < 30; visit++)
            Assert.Equal(3, MerchantManager.RandomMerchant("MerchantOfPerks").Where(lot => lot.item_type == MerchantData.Perk && MerchantManager.IsOfUse(lot)).DistinctBy(lot => lot.item_id).Count());
        double rubies = Record.ruby;
        // BigHeart is at its top level and SharpEdge is not among the perks gained above. Each
        // refusal has to leave the rubies untouched.
        Assert.All(["BigHeart", "SharpEdge", "Nonsense"], perk => Assert.Equal((0, rubies), (OfflineLogic.BuyMerchant(Lot(perk)).success, Record.ruby)));
    }

    [Theory]
    [InlineData("ComponentAny", "ruby", 3, "material is sold by the piece")]
    [InlineData("Equipment", "ruby", 1, "gear comes alone")]
    [InlineData("Equipment", "buttons", 0, "nothing without a price")]
    [InlineData("Hats", "ruby", 0, "nothing of an unknown kind")]
    public void Other_wares_cost_what_their_pieces_cost(string type, string unit, int pieces, string why)
    {
        // With min 3 and max 4 exactly 3 pieces are expected, so the upper end does not count as a
        // possible result.
        DBHelper.SaveConfigs<DBMerchantShop>([new() { id = 1, merchant_id = "M", type = type, min = 3, max = 4, price_unit = unit }]);
        foreach (DBMerchantPrice row in DBHelper.GetList<DBMerchantPrice>()) row.price = 50;
        List<MerchantData> lots = MerchantManager.RandomMerchant("M");
        // Summing over the lots makes the check independent of how the pieces are split: 3 pieces
        // at 50 must cost 150 in total.
        Assert.True((pieces, 50 * pieces) == (lots.Sum(lot => lot.count), lots.Sum(lot => lot.price)), why);
    }

    [Fact]
    public void Who_is_short_of_rubies_buys_some_and_finds_the_same_wares_and_he_leaves_when_all_are_sold()
    {
        (Record.ruby, Record.gold) = (0, 1e6);
        OpenMarket();
        // Copied, so that later changes to the market's own list cannot change what is expected.
        MerchantData[] wares = [.. Market.currentMerchantItems];
        TapBuy(wares[1]);
        TapWhenCalm(PopupBuyRuby.getInstance(), "btnShopIngame");
        Wait(0.5f);
        Assert.True(Finger.Tap(PopupShopIngame.getInstance().Find("RubyPack2")!.Below<PriceButton>()!));
        TapWhenCalm(PopupMessage.getInstance(), "btnRight");
        Until(() =>
        {
            // Goes back only once the rubies have arrived and a popup is still counted. The market
            // itself stays shown at a count of 0, so this does not close it.
            if (PopupManager.getInstance().m_PopupShowCount > 0 && Record.ruby > 0) stage.Interface.GoBack();
            Wait(1);
            return PopupManager.getInstance().m_PopupShowCount == 0;
        });

        Assert.Equal((true, 0f, HomeSubScreen.None), (Market.IsShown, stage.Clock.Scale, SceneHome.instance!.m_CurHomeSubScreen));
        Assert.Equal(wares, Market.currentMerchantItems);
        foreach (MerchantData lot in wares) TapBuy(lot);
        Until(() => stage.Clock.Scale == 1, seconds: 2);
        // The perk the trial began with and the three wares.
        Assert.Equal(4, OwnedNow.Length);
    }

    [Fact]
    public void Mixing_again_brings_wares_that_are_all_for_sale()
    {
        Record.ruby = 130;
        OpenMarket();
        Market.Find("lot_" + Market.currentMerchantItems[2].item_id)!.Below<Button>()!.Click(); // still meant for the wheel
        TapBuy(Market.currentMerchantItems[1]);
        Wait(1);
        TapWhenCalm(Market, "btnRerollRuby");
        TapBuy(Market.currentMerchantItems[1]);
        // 130 rubies pay for exactly two purchases and one mix. Three perk levels are the first
        // one plus those two, so the early click on the third lot bought nothing.
        Assert.Equal((0, 3), (Record.ruby, OwnedNow.Sum(perk => perk.Item2)));
    }

    [Fact]
    public void Killed_while_he_waits_the_player_meets_him_again_with_what_he_had_left_and_then_the_boost_behind_him()
    {
        // Both boxes get the full chance, so that the merchant and then the boost are sure to
        // come.
        DBHelper.GetListGachaBox("MerchantVisit")[0].chance = DBHelper.GetListGachaBox("AdBoostVisit")[0].chance = 10_000;
        (Record.level, Record.ruby) = (5, 500);
        Begin(RunSample.Trial);
        WinUntil(() => PopupBlackMarket.Existing is { IsShown: true });
        Wait(1);
        TapWhenCalm(Market, "btnRerollRuby");
        TapBuy(Market.currentMerchantItems[1]);
        // The middle ware is sold, so only the first and third may be there after the restart. The
        // final true stands for the boost popup that follows him.
        var before = (Record.ruby, OwnedNow.Sum(perk => perk.Item2), $"{Market.currentMerchantItems[0].item_id} {Market.currentMerchantItems[2].item_id}", true);
        DBHelper.SaveWhatIsDue();

        Assert.Equal(before, AfterKill.See(session, () =>
        {
            GoOnWithRun();
            Advance(() => PopupBlackMarket.Existing is { IsShown: true });
            string wares = string.Join(' ', Market.currentMerchantItems.Select(lot => lot.item_id));
            Market.Hide();
            Advance(() => PopupAdBoost.Existing is { IsShown: true });
            return (Record.ruby, OwnedNow.Sum(perk => perk.Item2), wares, PopupAdBoost.Existing is { IsShown: true });
        }));

        static void Advance(Func<bool> isSo)
        {
            // Moves the restored session's own stage, not the test's, for at most 200 steps of
            // 0.02, which is 4 seconds. Running out raises no error here; the returned values then
            // differ.
            for (int step = 0; step < 200 && !isSo(); step++) GameSession.Current.Stage.Advance(0.02f);
        }
    }

    [Fact]
    public void The_wheel_gives_one_perk_however_early_it_is_skipped()
    {
        Begin(RunSample.Trial);
        int closed = 0;
        PopupLuckyWheel.getInstance().Show(GameDataManager.GetPerkForLuckyWheel(), () => closed++);
        Wait(1); // it has to be seen first
        for (int presses = 0; presses < 2; presses++) stage.Interface.GoBack();
        Wait(0.3f);
        // Two presses must close the wheel once and raise the trial's first perk from 1 to 2.
        Assert.Equal((1, 2, 1f), (closed, Assert.Single(OwnedNow).Item2, stage.Clock.Scale));
    }

    [Fact]
    public void A_wheel_of_gold_tells_what_it_pays()
    {
        Begin(RunSample.Trial);
        Wait(2);
        float before = GameDataManager.getInstance().m_CoinCollected;
        PopupLuckyWheel.getInstance().Show(GameDataManager.GetPerkForLuckyWheelGold(), onHide: null);
        // A set drops repeated labels, so the count of 2 below means two different amounts on the
        // wheel.
        var told = KitTests.All<LuckyWheelItem>(PopupLuckyWheel.getInstance()).Select(field => field.Below<Label>()!.Text).ToHashSet();
        Wait(1); // it has to be seen first
        for (int presses = 0; presses < 2; presses++) stage.Interface.GoBack();
        Wait(0.3f);
        Assert.Equal(2, told.Count);
        // The payout is the difference in coins, written the way the labels are, and must be one
        // of the amounts shown.
        Assert.Contains(Readable.Coins(GameDataManager.getInstance().m_CoinCollected - before), told);
    }
}
