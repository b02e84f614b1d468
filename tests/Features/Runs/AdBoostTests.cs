/*
 * Checks the boost a player can win on a reel: the draw by weight, the rooms that offer it, and
 * the popup that gives it. The draw and the room check are called directly on AdBoostManager,
 * while the popup test taps its way through the spin and the claim and reads the game clock around
 * them.
 */
namespace Velduran.Tests;

public sealed class AdBoostTests : ScreenTest
{
    public AdBoostTests() => SamplePlayer.At(1, 3, 5);

    static DBGameData Record => DBHelper.GetGameData()!;

    [Theory]
    [InlineData(30, "", "adboost_atk")]
    [InlineData(31, "", "adboost_hp")]
    [InlineData(60, "adboost_atk", "adboost_atk")]
    [InlineData(100, "", "adboost_life")]
    public void A_draw_walks_through_the_weights(int draw, string favoured, string boost) =>
        Assert.Equal(boost, AdBoostManager.BoostAt(draw, favoured)?.name_code);

    [Theory]
    [InlineData(3, 1, 10_000, true, "a box of its own")]
    [InlineData(2, 1, 10_000, false, "the player is too low")]
    [InlineData(3, 2, 10_000, false, "the box holds something else too")]
    [InlineData(3, 1, 0, false, "no chance")]
    public void A_room_offers_one_by_its_box(int level, int lines, int chance, bool offers, string why)
    {
        Record.level = level;
        // Gives the box as many rows as `lines`, with one boxId and separate ids, so two lines
        // make a box that is not the boost's alone.
        DBHelper.SaveConfigs<DBGachaBox>([.. Enumerable.Range(90_000, lines).Select(id => new DBGachaBox { id = id, boxId = "AdBoost1", item = "AdBoostReward", chance = chance })]);
        Assert.True(offers == (AdBoostManager.CanShowAdBoost(new() { gachabox = ["AdBoost1"] }) != null), why);
    }

    [Theory]
    [InlineData("adboost_life", 1)]
    [InlineData("adboost_atk", 0)]
    public void The_battle_waits_for_the_reel_and_only_lives_are_kept(string name, int lives)
    {
        (int before, int closed) = (Record.revive, 0);
        Record.data!.skip_ads_token = 1;
        PopupAdBoost popup = PopupAdBoost.getInstance();
        popup.Show(1, DBHelper.GetAdBoost(name)!, () => closed++);
        Wait(0.5f);
        // Read while the popup is open. After the spin and four more seconds of Wait it must be
        // unchanged: the reel runs while game time stands still.
        double gameTime = stage.Clock.Now;
        Assert.True(Tap(popup, "btnSpin"));
        Wait(4);
        Assert.Equal((gameTime, true), (stage.Clock.Now, InGameManager.getInstance().IS_SHOWING_POPUP_PERK));
        Assert.True(Tap(popup, "btnClaim"));
        Wait(0.5f);
        Assert.Equal((before + lives, 1, true), (Record.revive, closed, stage.Clock.Now > gameTime));
        Assert.False(InGameManager.getInstance().IS_SHOWING_POPUP_PERK);
    }
}
