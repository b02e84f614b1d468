/*
 * Checks the popups that help a player who lacks gold: which ways they offer, what gold costs in
 * rubies and which places they name. Each test writes its remote configuration, if it needs one,
 * into the folder of its own session before it starts the player.
 */
namespace Velduran.Tests;

public sealed class TopUpTests : IDisposable
{
    readonly TemporarySession session = new();

    public void Dispose() => session.Dispose();

    /// <summary>
    /// At level 10 a video covers 5000 gold but not 5001. Then 200 rubies are just enough and 199
    /// are not, which leaves the shop.
    /// </summary>
    [Theory]
    [InlineData(0, 5000, 9999, "btnShop", "the shop is the only way unless told otherwise")]
    [InlineData(1, 5000, 0, "btnAds btnShop", "a video pays what a player of this level may get")]
    [InlineData(1, 5001, 200, "btnRuby", "more costs rubies")]
    [InlineData(1, 5001, 199, "btnShop", "for whoever has them")]
    public void Missing_gold_is_offered_in_the_best_way(int status, int gold, int ruby, string buttons, string why)
    {
        File.WriteAllText(Path.Combine(session.Folder, "remote_config.json"), $$"""{"popup_buy_gold_status": "{{status}}"}""");
        DBGameData player = OfflineMgr.InitData("");
        (player.level, player.ruby) = (10, ruby);
        PopupBuyGold popup = PopupBuyGold.getInstance();
        popup.Show(gold);
        Assert.True(buttons == string.Join(' ', new[] { "btnAds", "btnRuby", "btnShop" }.Where(name => popup.Find(name)!.Active)), why);
    }

    [Fact]
    public void Gold_for_rubies_is_paid_once_and_told()
    {
        File.WriteAllText(Path.Combine(session.Folder, "remote_config.json"), """{"popup_buy_gold_status": "1"}""");
        DBGameData player = OfflineMgr.InitData("");
        (player.level, player.ruby, player.gold) = (0, 100, 0);
        // Lets the stage take a step before the popup is shown.
        GameSession.Current.Stage.Advance(0.02f);
        PopupBuyGold.getInstance().Show(1000);
        var buy = (Button)PopupBuyGold.getInstance().Find("btnRuby")!;
        Assert.Equal("40", buy.Text);
        buy.Click();
        Assert.Equal((60, 1000, false), (player.ruby, player.gold, PopupBuyGold.getInstance().IsShown));
    }

    /// <summary>
    /// The rows fit 25 gold a ruby with 5 as the least: 130 / 25 = 5.2 gives 5, and 150 gives 6.
    /// </summary>
    [Theory]
    [InlineData(1, 5), InlineData(130, 5), InlineData(150, 6), InlineData(1000, 40)]
    public void Rubies_for_gold(int gold, int ruby) => Assert.Equal(ruby, PopupBuyGold.RubyFor(gold));

    [Fact]
    public void Only_places_that_are_open_are_named_for_what_is_missing()
    {
        OfflineMgr.InitData("");
        GameFeaturesUtils.Unlock(GameFeature.Patrol);
        PopupNotEnoughResource popup = PopupNotEnoughResource.getInstance();
        popup.Show(10, RewardType.gold);
        // A closed place must be absent altogether, as the check is for null and not for Active.
        Assert.Equal((true, false), (popup.Find("btnGoPatrol") != null, popup.Find("btnGoShop") != null));
    }
}
