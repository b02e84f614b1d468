/*
 * Plays rounds of the mole game without a screen by calling Advance in small steps, and checks its
 * pace, its kinds of mole, the queen's turn and the score. Watch lets a whole round pass and
 * records who came when; WaitFor stops at the first mole of a wanted kind so that it can be
 * struck. MoleRules reads its rates from the config tables, so a test saves its rows before it
 * creates the rules or the game.
 */
namespace Velduran.Tests;

public sealed class MoleGameTests : ScreenTest
{
    const float Frame = 0.02f;

    public MoleGameTests() => Dice.Fix(7);

    static void Configure(string name, string value) => DBHelper.SaveConfigs<DBGameConfig>([new() { id = 1, name = name, value = value }]);

    static DBMiniEventWhackAMoleHole Row(MoleHoleType type, string rate, int health = 1, int point = 1) =>
        new() { id = (int)type + 1, mode_type = type.ToString(), health = health, point = point, show_time = "9|0.5|0.4", spawn_rate = rate };

    /// <summary>Who came when, in a round that nobody plays.</summary>
    static List<(MoleHoleType Type, float Time)> Watch(bool isSpecial = false, float frame = Frame)
    {
        var game = new MoleGame(new(), isSpecial);
        List<(MoleHoleType, float)> came = [];
        HashSet<int> up = [];
        float time = 0;
        game.CameUp += (hole, mole) =>
        {
            Assert.True(up.Add(hole));
            came.Add((mole.Kind.Type, time));
        };
        game.WentDown += (hole, _) => Assert.True(up.Remove(hole));
        while (!game.IsOver)
        {
            // Time is added before Advance, so a mole is stamped with the end of the frame in
            // which it came.
            time += frame;
            game.Advance(frame);
        }
        Assert.Empty(up);
        Assert.Equal(30, time, tolerance: 0.1);
        return came;
    }

    static int WaitFor(MoleGame game, MoleHoleType type)
    {
        // The holes are searched before time moves on, so a mole that already stands is found at
        // once and is still there when the caller strikes. A round that ends without the kind
        // throws.
        for (; !game.IsOver; game.Advance(Frame))
            for (int hole = 0; hole < MoleGame.Holes; hole++)
                if (game.StandingIn(hole)?.Kind.Type == type) return hole;
        throw new InvalidOperationException($"No {type} came.");
    }

    [Theory]
    [InlineData(0.005f)]
    [InlineData(1 / 30f)]
    [InlineData(1 / 15f)]
    public void Moles_come_faster_in_each_third_at_any_frame_rate(float frame)
    {
        // A round lasts 30 seconds, so dividing by 10 gives thirds 0 to 2. Indexing them works
        // because the moles are listed in order of time.
        int[] thirds = [.. Watch(frame: frame).CountBy(mole => (int)(mole.Time / 10)).Select(third => third.Value)];
        Assert.InRange(thirds[0], 12, 14);
        Assert.InRange(thirds[1], 17, 21);
        Assert.InRange(thirds[2], 23, 28);
    }

    /// <summary>
    /// With 20, games 21 and 41 are hers: the game after each full 20. The very first game is never
    /// special, even with 1, and 0 turns her off.
    /// </summary>
    [Theory]
    [InlineData("20", new[] { 21, 41 }, new[] { 1, 20, 22 })]
    [InlineData("1", new[] { 2, 3 }, new[] { 1 })]
    [InlineData("0", new int[0], new[] { 1, 2 })]
    public void The_queen_has_her_games(string every, int[] hers, int[] others)
    {
        Configure("matches_per_special_mole", every);
        Assert.Equal(hers, hers.Concat(others).Where(MoleRules.IsSpecialGame));
    }

    /// <summary>
    /// Each speed stands for a level of 10 seconds. Two speeds end the moles at 20, with the queen
    /// from 10 on. Four speeds put the last level at 30, when the round is over, so she does not
    /// come.
    /// </summary>
    [Theory]
    [InlineData("1|1|1", 20, 30)]
    [InlineData("1|1", 10, 20)]
    [InlineData("1|1|1|1", null, 30)]
    public void The_queen_is_the_first_mole_of_the_last_level(string speeds, int? queenFrom, int molesUntil)
    {
        Configure("whackamole_spawn_speed", speeds);
        var came = Watch(isSpecial: true);
        // A comparison with null is false, so for the row without a queen both sides are empty.
        Assert.Equal(came.Where(mole => mole.Time >= queenFrom).Take(1), came.Where(mole => mole.Type == MoleHoleType.Special));
        Assert.InRange(came[^1].Time, molesUntil - 1.2, molesUntil);
    }

    /// <summary>
    /// 0.47 and 0.53 add up to 1 and must leave no gap for the plain mole, while 0.1 and 0.1 leave
    /// it 0.8. In level 2, the last, it comes even though hats have a rate of 1.
    /// </summary>
    [Theory]
    [InlineData("0.47|0.47|0.47", "0.53|0.53|0.53", 1, false, "the chances fill the hundred")]
    [InlineData("0.1|0.1|0.1", "0.1|0.1|0.1", 0, true, "the plain mole takes the rest")]
    [InlineData("0|0|0", "1|1|1", 2, true, "and the last level")]
    public void Chance_picks_the_kind(string bombs, string hats, int level, bool plainComes, string why)
    {
        DBHelper.SaveConfigs<DBMiniEventWhackAMoleHole>([Row(MoleHoleType.Normal, ""), Row(MoleHoleType.Boom, bombs), Row(MoleHoleType.Hat, hats)]);
        var rules = new MoleRules();
        Assert.True(plainComes == Enumerable.Range(0, 2000).Any(_ => rules.GetRandomMoleByLevel(level)!.Type == MoleHoleType.Normal), why);
    }

    [Fact]
    public void Blows_score_when_a_mole_is_knocked_out()
    {
        const string Often = "0.33|0.33|0.33|0";
        DBHelper.SaveConfigs<DBMiniEventWhackAMoleHole>(
            [Row(MoleHoleType.Boom, Often, point: -15), Row(MoleHoleType.Hat, Often, health: 2, point: 10), Row(MoleHoleType.Gold, Often, point: 5)]);
        var game = new MoleGame(new(), isSpecial: false);
        Assert.Equal(0, game.HitRate);

        int hole = WaitFor(game, MoleHoleType.Hat);
        Assert.True(game.Strike(hole) is { Mole.HasLostHat: true, Score: 0 });
        Assert.Equal(10, game.Strike(hole)?.Score);
        Assert.Null(game.Strike(hole));
        // The bomb's -15 would take the score from 10 to -5, but it stops at 0.
        Assert.Equal(0, game.Strike(WaitFor(game, MoleHoleType.Boom))?.Score);
        // Gold adds its 5 points and then doubles the whole score: 0 + 5 gives 10, and next 10 + 5
        // gives 15, doubled to 30.
        Assert.Equal(10, game.Strike(WaitFor(game, MoleHoleType.Gold))?.Score);
        Assert.True(game.Strike(WaitFor(game, MoleHoleType.Gold)) is { WithPoints: 15, Score: 30 });
        // Six strikes were made, counting the one at the empty hole. The knock-outs by kind below
        // also add up to 4.
        Assert.Equal(4 / 6f, game.HitRate);
        Assert.Equal([0, 1, 1, 2, 0], Enum.GetValues<MoleHoleType>().Select(game.KnockOutsOf));
    }

    /// <summary>
    /// The tier is the one with the highest goal that the score has reached: 99 stays at 50,
    /// exactly 100 is enough for 100, and anything far above ends at 400.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(99, 50)]
    [InlineData(100, 100)]
    [InlineData(9000, 400)]
    public void The_score_chooses_its_tier(int score, int goal) => Assert.Equal(goal, MoleRules.TierOf(score)!.goal);
}
