/*
 * Checks the dice, the moves and the prizes of the board game. Configure and LayBoard save the
 * settings and the slots that MonopolyUtils and OfflineLogic.RollMonopolyDice then work with. The
 * tests on chance count thousands of rolls, while the tests on moves pass a face and compare the
 * way, the points, the wallet and the rubies.
 */
namespace Velduran.Tests;

public sealed class MonopolyTests : ScreenTest
{
    public MonopolyTests()
    {
        SamplePlayer.At(1, 3, 6);
        // This does not hold the die at 1: the tests below still expect the faces to spread by
        // their weights.
        Dice.Fix(1);
    }

    static DBGameData Record => DBHelper.GetGameData()!;

    static MonopolyData Today => Record.data!.mini_event_monopoly_data;

    static void Configure(params (string Name, string Value)[] values) =>
        DBHelper.SaveConfigs<DBGameConfig>([.. values.Select((each, id) => new DBGameConfig { id = id, name = each.Name, value = each.Value })]);

    static void LayBoard(Func<int, MonopolySlotType> typeOf, int slots = 20) =>
        DBHelper.SaveConfigs<DBMiniEventMonopolySpin>([.. Enumerable.Range(0, slots).Select(slot => new DBMiniEventMonopolySpin { id = slot, slot_type = typeOf(slot).ToString() })]);

    /// <summary>
    /// Position in the list is the face, and missing weights count as 0. The share of a seventh
    /// weight comes out as face 1.
    /// </summary>
    [Theory]
    [InlineData("0.4|0.3|0.2|0.05|0.03|0.02", new[] { 40, 30, 20, 5, 3, 2 })]
    [InlineData("0|0.29|0.57|0.14", new[] { 0, 29, 57, 14, 0, 0 })]
    [InlineData("0|0|0|0|0|0.5|0.5", new[] { 50, 0, 0, 0, 0, 50 })]
    public void The_faces_come_by_their_weights(string weights, int[] percent)
    {
        Configure(("mini_game_monopoly_dice_rate", weights));
        // A lookup gives an empty group for a face that never came, so it counts as 0. 200,000
        // rolls divided by 2000 are percent.
        ILookup<int, int> faces = Enumerable.Range(0, 200_000).ToLookup(_ => MonopolyUtils.GetRandomDiceNumber());
        Assert.Equal(percent, Enumerable.Range(1, 6).Select(face => (int)Math.Round(faces[face].Count() / 2000.0)));
    }

    /// <summary>
    /// From slot 9 a 1 reaches the jackpot on slot 10. Half the rolls are a 1 and a chance of 0.2
    /// keeps a fifth of them, which makes 10 percent. With 1 as the only face there is no way past,
    /// so it stands even at chance 0.
    /// </summary>
    [Theory]
    [InlineData("0", "0.5|0.5", 0)]
    [InlineData("0.2", "0.5|0.5", 10)]
    [InlineData("1", "0.5|0.5", 50)]
    [InlineData("0", "1", 100)]
    public void A_jackpot_is_reached_only_by_its_chance_or_where_no_face_leads_past_it(string chance, string weights, int percent)
    {
        Configure(("monopoly_jackpot_rate", chance), ("mini_game_monopoly_dice_rate", weights));
        Assert.Equal(percent, Enumerable.Range(0, 4000).Count(_ => MonopolyUtils.RollFrom(9) == 1) / 40.0, tolerance: percent % 100 == 0 ? 0 : 2);
    }

    /// <summary>
    /// The board is a ring of 20: 18 + 3 ends on 1. Slots 7 and 14 send the piece one further step,
    /// back to 6 at rate 0 and forward to 15 at rate 2. That step adds nothing to the dice points,
    /// which grow by the face alone.
    /// </summary>
    [Theory]
    [InlineData(18, 3, "0", new[] { 1 }, 30)]
    [InlineData(4, 3, "0", new[] { 7, 6 }, 50)]
    [InlineData(18, 2, "0", new[] { 0 }, 0)]
    [InlineData(8, 2, "0", new[] { 10 }, 1000)]
    [InlineData(12, 2, "2", new[] { 14, 15 }, 0)]
    public void A_roll_is_saved_with_its_way_and_its_prize(int start, int face, string forward, int[] way, int rubies)
    {
        Configure(("monopoly_special_rate", forward));
        Today.current_slot = start;
        double before = Record.ruby;
        Assert.Equal(way, OfflineLogic.RollMonopolyDice(MiniGameFare.Token, face).Way.Select(move => move.Slot));
        Assert.Equal((way[^1], face, 1, before + rubies),
            AfterKill.See(session, () => (Today.current_slot, Today.total_dice_point, MiniEventUtils.TokensOf(MiniEventType.Monopoly), Record.ruby)));
    }

    [Fact]
    public void Odd_boards_and_settings_end_a_roll_all_the_same()
    {
        LayBoard(_ => MonopolySlotType.Special);
        Configure(("monopoly_special_rate", "0"));
        // Every slot sends the piece back, past 0 to 19, yet the way must come to an end.
        Assert.Equal([1, 0, 19], OfflineLogic.RollMonopolyDice(MiniGameFare.Video, 1).Way.Take(3).Select(move => move.Slot));

        ExpectError("holds no rates");
        Configure(("monopoly_special_rate", "often"), ("mini_game_monopoly_dice_rate", "0|x"));
        // The board is still all special, so a single step shows that a rate that is no number
        // moves the piece no further.
        Assert.True(OfflineLogic.RollMonopolyDice(MiniGameFare.Video) is { Face: 1, Way.Count: 1 });

        LayBoard(_ => MonopolySlotType.Reward, slots: 19);
        // A board of 19 slots is refused before a token is taken. The rolls above were paid by
        // video, so both tokens are still there.
        Assert.Equal((0, 2), (OfflineLogic.RollMonopolyDice(MiniGameFare.Token).success, MiniEventUtils.TokensOf(MiniEventType.Monopoly)));
    }
}
