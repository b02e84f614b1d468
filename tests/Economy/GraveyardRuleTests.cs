/*
 * Checks the digging game: how floors are made, which tool may strike where, how tools come back
 * with time, and what gates and prizes pay. The constructor sets the calendar, loads the record
 * and fixes the dice, in that order. Most tests lay a small board with Lay, strike through
 * OfflineLogic.UseGraveyardTool and compare board, stock and points. AfterKill.See serves to
 * compare them with the stored record. A board is a list of 36 cells in rows of six, so index 28
 * lies in the fifth row, with 22 above and 34 below.
 */
using static Velduran.CastleGraveyardItemType;
using static Velduran.CastleGraveyardUtils;

namespace Velduran.Tests;

public sealed class GraveyardRuleTests : IDisposable
{
    readonly TemporarySession session = new();
    readonly DBGameData record;

    public GraveyardRuleTests()
    {
        // Set before the record is loaded, so that times taken from then on belong to this clock.
        // Noon leaves room for the hours that the tests go back without leaving the day.
        session.Calendar.Set(new(2027, 3, 10, 12, 0, 0));
        record = OfflineMgr.InitData("");
        Dice.Fix(1);
    }

    DBUserProperty Player => record.data!;

    static HeroMainStatModel Stats => GameSession.Current.Get<HeroMainStatModel>();

    public void Dispose() => session.Dispose();

    /// <summary>A second floor that begins like this; the rest are empty graves. A capital is dug up, "2" takes two blows.</summary>
    internal static CastleGraveyardData Lay(string cells)
    {
        // Sleeping and dug-up enemies both count, since the gate stays shut until the number
        // defeated matches this one.
        var board = new CastleGraveyardData { level = 2, enemyCount = cells.Count(cell => cell is 'e' or 'E') };
        // Blanks are only for reading. The text is filled up with graves to 35 cells and the gate
        // comes last, so it has index 35. A digit is not upper case, so a double grave starts
        // undug.
        foreach (char cell in cells.Replace(" ", "").PadRight(35, 'o') + 'g')
            board.board_data.Add(CastleGraveyardItemData.Create(char.ToLowerInvariant(cell) switch { 'e' => Enemy, 's' or '2' => Soul1, 'g' => Gate, _ => Grave },
                is_dig: char.IsUpper(cell), is_double_grave: cell == '2'));
        // Works out which cells are connected from what is dug; without it the tools would find no
        // way in.
        board.Normalize();
        DBUserProperty player = DBHelper.GetGameData()!.data!;
        RefillTools();
        (player.graveyard_data, player.graveyard_current_level) = (board, 2);
        return board;
    }

    [Fact]
    public void Ten_thousand_floors_hold_what_they_should_and_can_be_crossed()
    {
        int doubles = 0;
        for (int i = 0; i < 10_000; i++)
        {
            // Cycles through levels 1 to 10, a thousand floors each. The board is also given to
            // the player, because GraveyardMove.Next takes no argument and has to find it there.
            CastleGraveyardData board = Player.graveyard_data = GetNewGraveyardData(1 + i % 10);
            List<CastleGraveyardItemData> cells = board.board_data;
            int Count(CastleGraveyardItemType type) => cells.Count(cell => cell.reward_type == type);
            Assert.True(cells is { Count: 36 } and [{ is_connected: true }, .., { reward_type: Gate }] && cells.Count(cell => cell.is_connected) == 1);
            Assert.True(new[] { TNT, Soul1, Soul2, Soul3, Ruby1, Ruby2, HeroMaterial, Gate }.All(type => Count(type) == 1) && Count(Shovel) is >= 1 and <= 3);
            Assert.True(cells.TrueForAll(cell => cell.reward_type is not (Ruby1 or Ruby2) || cell.reward_count is 50 or 100 or 150 or 200));
            // The first floor opens with a fixed lesson: souls, two cells without hero material, a
            // sword and an enemy. That enemy is not counted in enemyCount. Later floors have two
            // or three enemies, all counted, and at most one sword.
            Assert.True(board.level == 1
                ? cells is [{ reward_type: Soul1 }, { reward_type: not HeroMaterial }, { reward_type: not HeroMaterial }, { reward_type: Sword }, { reward_type: Enemy }, ..]
                    && board.enemyCount == 0 && !cells.Exists(cell => cell.is_double_grave)
                : Count(Enemy) is 2 or 3 && board.enemyCount == Count(Enemy) && Count(Sword) <= 1);
            doubles += cells.Count(cell => cell.durable == 2);

            // Without the saves, which the real tools make at every blow.
            for (GraveyardMove move; (move = GraveyardMove.Next()).Tool != Gate; board.UpdateNeighbor(move.Index))
            {
                Assert.Null(CheckTool(move.Tool, board, move.Index));
                cells[move.Index].is_dig = true;
                // A struck enemy turns into loot and is counted by hand, as otherwise Next would
                // find it again and the gate would stay guarded.
                if (move.Tool == Sword) (cells[move.Index].reward_type, board.enemyDefeatCount) = (Soul1, board.enemyDefeatCount + 1);
            }
            Assert.True(CanOpenGate(35).ok);
        }
        // About 15 percent of the cells take two blows. Only the 9,000 floors above level 1 are in
        // the divisor, as the first level has none.
        Assert.InRange(doubles / (9_000 * 36.0), 0.14, 0.16);
    }

    /// <summary>
    /// Neighbours come in the order up, down, left, right; a blast goes column by column from the
    /// left, each from top to bottom. At index 5 the right edge must not run on to 6, nor may 6
    /// reach back to 5.
    /// </summary>
    [Theory]
    [InlineData(5, "11 4", "4 10 5 11")]
    [InlineData(6, "0 12 7", "0 6 12 1 7 13")]
    [InlineData(0, "6 1", "0 6 1 7")]
    [InlineData(28, "22 34 27 29", "21 27 33 22 28 34 23 29 35")]
    public void Ways_and_blasts_end_at_the_edge(int index, string neighbours, string blast)
    {
        CastleGraveyardData board = Lay("");
        // A grave that is not dug connects nothing.
        Assert.Empty(board.UpdateNeighbor(index));
        board.board_data[index].is_dig = true;
        Assert.Equal((neighbours, blast), (string.Join(' ', board.UpdateNeighbor(index)), string.Join(' ', board.BlastAround(index))));
    }

    /// <summary>
    /// A shovel takes 600 s and the limit is 60. After 25 minutes 55 becomes 57, and the 5 minutes
    /// already begun leave 300 s. No time to the next is given at or above the limit, or when
    /// research shortens the period to zero. A saved time that lies ahead brings nothing and starts
    /// a full period.
    /// </summary>
    [Theory]
    [InlineData(55, 25, 0, 57, 300, "the begun period is kept")]
    [InlineData(58, 300, 0, 60, null, "no more than the limit")]
    [InlineData(70, 120, 0, 70, null, "rewards above the limit stay")]
    [InlineData(10, 9, 0, 10, 60, "not before the period is over")]
    [InlineData(10, 9, 0.1f, 11, 540, "a tenth faster is 540 s, not 539")]
    [InlineData(10, 600, 1, 10, null, "a period of nothing brings nothing")]
    [InlineData(10, -600, 0, 10, 600, "a clock that was set back")]
    public void Shovels_come_back_by_themselves(int held, int minutesAgo, float faster, int expected, int? secondsToNext, string why)
    {
        Stats.graveyard_shovel_charge_spd_research.value = faster;
        Player.graveyard_shovel = held;
        SaveLastGraveyardActiveItemTime(Shovel, GameTime.Now.AddMinutes(-minutesAgo));
        CheckLoadGraveyardActiveItem(Shovel);
        // The reason is part of both tuples, so that it is printed when the numbers differ.
        Assert.Equal((expected, why), (Player.graveyard_shovel, why));
        // -1 stands for no next shovel and must match exactly; real times may be 3 seconds off.
        Assert.Equal(secondsToNext ?? -1.0, SecondsToNext(Shovel) ?? -1, tolerance: secondsToNext == null ? 0 : 3);
    }

    [Fact]
    public void A_new_player_has_all_tools_and_an_unreadable_time_brings_none()
    {
        (Player.graveyard_sword, Player.graveyard_TNT, Stats.graveyard_shovel_limit_research.value) = (0, 0, 10);
        UserData.SetDataString("last_graveyard_tnt_time", "yesterday");
        RefillTools();
        // 60 shovels plus 10 from research, and 3 swords. The unreadable time brings no TNT now.
        Assert.Equal((70, 3, 0), (Player.graveyard_shovel, Player.graveyard_sword, Player.graveyard_TNT));

        Player.graveyard_shovel = 67;
        SaveLastGraveyardActiveItemTime(Shovel, GameTime.Now.AddSeconds(-100));
        // Three shovels are missing: 3 * 600 - 100 = 1700 s, which is 28 whole minutes.
        Assert.Equal(28, GetActiveItemFullTimeInMinutes(Shovel));
        session.Calendar.Skip(TimeSpan.FromHours(1));
        // The unreadable time has been replaced by a valid one, so an hour later the TNT arrives.
        Assert.True(CheckLoadGraveyardActiveItem(TNT));
    }

    /// <summary>
    /// Soul1 gives 30. A quarter more is 37.5 and is cut to 37. 0.7f lies just below 0.7, yet the
    /// product must not slip from 51 to 50.
    /// </summary>
    [Theory]
    [InlineData(0.25f, 37)]
    [InlineData(0.7f, 51)]
    public void Research_brings_more_souls(float bonus, int souls)
    {
        Stats.graveyard_soul_obtain_research.value = bonus;
        Assert.Equal(souls, CastleGraveyardItemData.GetRewardCount(Soul1));
    }

    [Fact]
    public void A_double_grave_takes_two_shovels_and_pays_with_the_second()
    {
        CastleGraveyardData board = Lay("2");
        Player.SetNewQuestQueue(110);
        OfflineLogic.UseGraveyardTool(Shovel, 0);
        // The first blow opens nothing and pays nothing, but it costs a shovel and counts for
        // points and quest like the second, as the last assertion shows.
        Assert.Equal((false, false, 0), (board.board_data[0].is_dig, board.board_data[1].is_connected, Player.research_material));
        OfflineLogic.UseGraveyardTool(Shovel, 0);
        Assert.Equal((true, true, 30), (board.board_data[0].is_dig, board.board_data[1].is_connected, Player.research_material));
        Assert.Equal((58, 2, 2), (Player.graveyard_shovel, Player.graveyard_total_tools_point, Player.quest_queue.current_progress));
    }

    [Fact]
    public void What_is_refused_costs_nothing()
    {
        // The refusals are: a dug grave, an awake enemy for the shovel, an unreached cell, an
        // index beyond the board, a sword against a grave or a sleeping enemy, and TNT out of
        // reach. Index 1 is right for the sword, so the last refusal is due to the empty stock
        // alone.
        Lay("OEe");
        (CastleGraveyardItemType Tool, int Index)[] refused = [(Shovel, 0), (Shovel, 1), (Shovel, 20), (Shovel, 36), (Sword, 0), (Sword, 2), (TNT, 20)];
        Assert.All(refused, move => Assert.Equal("", PlayerChanges.Of(() => OfflineLogic.UseGraveyardTool(move.Tool, move.Index))));
        Player.graveyard_sword = 0;
        Assert.Equal("", PlayerChanges.Of(() => OfflineLogic.UseGraveyardTool(Sword, 1)));
    }

    [Fact]
    public void A_blast_is_on_the_disk_in_one_piece_and_only_wakes_who_slept()
    {
        // The blast around 1 covers 0, 1, 2, 6, 7 and 8. The awake enemy falls, the sleeper at 7
        // only wakes, and the double grave at 2 opens at once.
        Lay("OE2ooo oesooo");
        session.Calendar.Skip(TimeSpan.FromMinutes(50));
        GraveyardToolResponse answer = OfflineLogic.UseGraveyardTool(TNT, 1);
        CastleGraveyardItemData loot = answer.changes.Single(change => change.Index == 1).After;
        // Two cells of Soul1 pay 30 each. What the enemy leaves may be souls or rubies, so both
        // stocks are added up.
        Assert.Equal(60 + loot.reward_count, answer.data!.research_material + answer.data.ruby);
        // The hour starts at the blast. The 50 minutes before it do not count, because the TNT was
        // in stock all that time.
        Assert.InRange(SecondsToNext(TNT)!.Value, 3595, 3600);

        var (stored, rubies) = AfterKill.See(session, () => (DBHelper.GetGameData()!.data!, DBHelper.GetGameData()!.ruby));
        List<CastleGraveyardItemData> cells = stored.graveyard_data!.board_data;
        Assert.Equal((0, 4, 3, 1), (stored.graveyard_TNT, stored.graveyard_total_mined, stored.graveyard_total_tools_point, stored.graveyard_data.enemyDefeatCount));
        Assert.Equal((Player.research_material, record.ruby), (stored.research_material, rubies));
        Assert.True(cells[7].IsAwakeEnemy());
        // Among the opened cells 13 touches only the enemy's at 7, so a woken enemy blocks no way.
        Assert.Equal([3, 9, 12, 13, 14], Enumerable.Range(0, 36).Where(i => cells[i] is { is_connected: true, is_dig: false }));
    }

    [Theory]
    [InlineData(35, "no gate")]
    [InlineData(3, "a grave is missing")]
    public void A_floor_that_nobody_could_leave_is_replaced(int missing, string why)
    {
        CastleGraveyardData broken = Lay("E");
        // Broken only after Lay, which normalizes the board itself.
        if (missing == 35) broken.board_data[35].reward_type = Grave;
        else broken.board_data.RemoveAt(missing);
        NormalizeGraveyardBoard();
        Assert.True(Player.graveyard_data is { level: 2, IsWhole: true }, why);
    }

    [Fact]
    public void The_gate_pays_once_when_it_is_reached_and_unguarded()
    {
        Assert.Equal(2905, OfflineLogic.ClaimGraveyardGateReward().error_code);
        CastleGraveyardData board = Lay("E");
        // The refusals differ: 2905 without a board, 2903 for a cell that is no gate, 2904 for a
        // gate not reached, 2906 while an enemy is left.
        Assert.Equal((2903, 2904), (CanOpenGate(0).code, OfflineLogic.ClaimGraveyardGateReward().error_code));
        board.board_data[35].is_connected = true;
        Assert.Equal(2906, OfflineLogic.ClaimGraveyardGateReward().error_code);
        OfflineLogic.UseGraveyardTool(Sword, 0);

        // Taken after the sword has struck, as the enemy may leave souls that are not part of the
        // 200.
        long souls = Player.research_material;
        // Evaluated from left to right: the second claim already meets the new floor, whose gate
        // nobody has reached.
        Assert.Equal((1, 0), (OfflineLogic.ClaimGraveyardGateReward().success, OfflineLogic.ClaimGraveyardGateReward().success));
        DBUserProperty stored = AfterKill.See(session, () => DBHelper.GetGameData()!.data!);
        Assert.Equal((souls + 200, 3, Json.Write(Board)), (stored.research_material, stored.graveyard_data!.level, Json.Write(stored.graveyard_data)));
    }

    [Fact]
    public void Prizes_for_tools_come_round_and_keep_the_points_that_are_over()
    {
        (Player.graveyard_total_tools_point, Player.graveyard_event_usetools_reward_index) = (130, 4);
        // The prizes have the indexes 0 to 4, so after the last comes the first: 4, 0, 1. The two
        // cost 120 points together, and the 10 that remain are too few for a third.
        Assert.NotEmpty(GraveyardEventUseTools.GetReward().data!.shards);
        Assert.Equal(100, GraveyardEventUseTools.GetReward().data!.research_material);
        Assert.Equal(2902, GraveyardEventUseTools.GetReward().error_code);
        Assert.Equal((10, 1, 100), AfterKill.See(session, () => DBHelper.GetGameData()!.data! is var stored
            ? (stored.graveyard_total_tools_point, stored.graveyard_event_usetools_reward_index, stored.research_material) : default));

        // An index outside the list is refused with a code of its own instead of an exception.
        Player.graveyard_event_usetools_reward_index = 9;
        Assert.Equal(2901, GraveyardEventUseTools.GetReward().error_code);
    }

    [Fact]
    public void Top_ups_are_counted_until_midnight()
    {
        Assert.True(DBHelper.CheckNewDayGraveyard());
        OfflineLogic.ClaimGraveyardToolPack(Shovel);
        Assert.Equal((false, 1), (DBHelper.CheckNewDayGraveyard(), Player.GetGraveyardPurchaseCount("Shovel")));
        session.Calendar.Skip(TimeSpan.FromDays(1));
        // The order within the tuple matters: the check for a new day clears the count that is
        // read after it.
        Assert.Equal((true, 0), (DBHelper.CheckNewDayGraveyard(), Player.GetGraveyardPurchaseCount("Shovel")));
    }
}
