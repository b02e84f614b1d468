/*
 * Checks the way from the story into a dungeon, its end and the way back. Enter makes a dungeon,
 * starts it through the running game and waits until the way in is over; Make has its outcome
 * written into the shared list of results. Tests then beat waves, lose, run out of time or run
 * away, and compare the results, the best level and the name of the current chapter. Some start
 * the dungeon themselves, to act while the screen is still dark or to give it another end.
 */
namespace Velduran.Tests;

public sealed class DungeonTests : StoryStage
{
    readonly List<bool> results = [];

    /// <summary>A blessing would give the watching hero his real strength back.</summary>
    public DungeonTests() => DBHelper.ReplaceItems<DBFallenWarriorBoost>([]);

    [Theory]
    [InlineData(GameMode.BossRaid, 5, 60, 60)]
    [InlineData(GameMode.GoldRush, 1, 30, 30)]
    [InlineData(GameMode.FallenWarrior, 6, 0, 20)]
    [InlineData(GameMode.TyrantDragon, 1, 60, 60)]
    [InlineData(GameMode.DungeonChallengeBalrog, 10, 0, 0)]
    internal void A_won_dungeon_opens_its_next_level_and_leads_back_to_the_story(GameMode mode, int waves, float firstClock, float lastClock)
    {
        Begin(1, 2, 3);
        double gold = Player.gold;
        Enter(mode, level: 1);
        // The clock is read once at the start and again in the last wave, since a dungeon may
        // start it late: FallenWarrior has none at first and 20 seconds for its last wave.
        Assert.Equal((waves, firstClock), (Battle.roomModel.m_ListWaveData.Count, Limit));
        BeatWaves(upTo: waves - 1);
        Play(2);
        Assert.Equal(lastClock, Limit);
        BeatSubwave();

        Assert.Equal([true], results);
        // Winning level 1 makes 2 the best level. The gold is the same as before, so the victory
        // itself pays none; the dungeon only reports its result.
        Assert.Equal((2, gold), (Player.data!.GetDungeonBestLevel(mode), Player.gold));
        Play(5);
        Assert.Equal(("chapter 1_2_3", 0), (Chapter, Limit));
    }

    [Theory]
    [InlineData(7, 3, 7, "an old level opens nothing")]
    [InlineData(172, 172, 172, "there is none after the last")]
    public void The_best_level_stays(int best, int level, int afterwards, string why)
    {
        Begin();
        Player.data!.SetDungeonBestLevel(GameMode.GoldRush, best);
        Enter(GameMode.GoldRush, level);
        BeatSubwave();
        // Winning level 3 must not lower a best level of 7, and winning level 172 must not raise
        // it to 173.
        Assert.True(Player.data.GetDungeonBestLevel(GameMode.GoldRush) == afterwards, why);
    }

    [Fact]
    public void Who_is_too_slow_is_back_in_the_story_with_nothing()
    {
        Begin();
        Enter(GameMode.GoldRush, level: 1);
        // Just longer than the clock of 30 seconds, so the defeat comes from the time alone.
        Play(30.1f);
        Assert.Equal([false], results);
        // The result is told at once, but the story is back only after the way out, which needs
        // this time.
        Play(2);
        Assert.Equal(("chapter 1_1_1", 1), (Chapter, Player.data!.GetDungeonBestLevel(GameMode.GoldRush)));
    }

    [Theory]
    [InlineData(GameMode.BossRaid, true), InlineData(GameMode.BossRaid, false), InlineData(GameMode.GoldRush, true)]
    internal void After_a_raid_or_a_rush_everyone_stands(GameMode mode, bool isWon)
    {
        Begin();
        Enter(mode, level: 1);
        Play(1);
        if (!isWon) Battle.hero.DoDie();
        while (results.Count == 0) BeatSubwave();
        // A short moment to come to rest; only then are the places taken that must not change
        // during the next second.
        Play(0.1f);
        float[] places = Places();
        Play(1);
        Assert.Equal(places, Places());

        static float[] Places() => [Battle.hero.Node.Position.X, .. Battle.listAliveEnemy.Select(enemy => enemy.Node.Position.X)];
    }

    [Fact]
    public void Calling_the_boss_in_the_dark_does_not_cancel_the_way_in()
    {
        Begin();
        Run.StartBattleDungeon(new GoldRushBattle(1));
        // The screen is still darkening. Together with the 0.6 seconds below this makes the 1.1
        // that Enter also waits, so the call for the boss must neither stop nor delay the change.
        Play(0.5f);
        Run.OnClickBossWave();
        Play(0.6f);
        Assert.Equal("GoldRush 1", Chapter);
    }

    [Fact]
    public void The_next_level_takes_the_place_of_the_way_back()
    {
        Begin();
        // The second dungeon is started from within the end of the first, when the way back to the
        // story would be due. Eight seconds leave time for a way back that was not replaced to
        // show itself.
        Run.StartBattleDungeon(new GoldRushBattle(1) { OnDone = _ => Run.StartBattleDungeon(new GoldRushBattle(2)) });
        Play(1.1f);
        BeatSubwave();
        Play(8);
        Assert.Equal("GoldRush 2", Chapter);
    }

    [Theory]
    [InlineData(GameMode.BossRaid, 0)]
    [InlineData(GameMode.DungeonChallengeBalrog, 1)]
    internal void Running_away_ends_only_the_long_march_with_a_result(GameMode mode, int told)
    {
        Begin();
        DungeonBattle dungeon = Enter(mode, level: 1);
        dungeon.RunAway();
        // The second call must add nothing: the march still tells one result, and the raid none.
        dungeon.RunAway();
        Play(2.1f);
        Assert.Equal(("chapter 1_1_1", told), (Chapter, results.Count));
    }

    [Theory]
    [InlineData(GameMode.GoldRush, 2_000_000, 50_000, 0)]
    [InlineData(GameMode.BossRaid, 200_000, 500, 1)]
    [InlineData(GameMode.FallenWarrior, 200_000_000, 50_000, 1)]
    internal void Each_dungeon_has_its_own_measure_of_strength(GameMode mode, double hp, double atk, float speed)
    {
        var enemy = new EnemyModel { m_HP = 100, m_ATK = 10, m_MoveSpeed = 1 };
        // FallenWarrior multiplies plainly: 100 * 2,000,000 life and 10 * 5,000 attack. BossRaid
        // comes to a thousandth of that life and a hundredth of that attack. GoldRush has a
        // hundredth of the life, the full attack, and enemies that stand still.
        Make(mode, 1).Scale(enemy, hpScale: 2_000_000, atkScale: 5_000);
        Assert.Equal((hp, atk, speed), (enemy.m_HP, enemy.m_ATK, enemy.m_MoveSpeed));
    }

    [Fact]
    public void A_dungeon_without_a_room_does_not_leave_the_player_in_the_dark()
    {
        Begin(1, 1, 4);
        Run.StartBattleDungeon(new Walled());
        Play(0.9f);
        // After 0.9 seconds the screen is wholly black and the tutorial is held back. Both must be
        // undone although no room is found, or the player could not go on.
        Assert.Equal((1, false), (Splash.Alpha, Battle.ENABLE_TUT));
        Play(1.5f);
        Assert.Equal(("chapter 1_1_4", 0, false, true), (Chapter, Splash.Alpha, Battle.END_GAME, Battle.ENABLE_TUT));
    }

    /// <summary>
    /// The boss time counts only while its timer is on; otherwise the limit is taken as 0, which
    /// the tests read as no clock.
    /// </summary>
    static float Limit => Battle.BOSS_TIMER ? Battle.m_BossTime : 0;

    static BlackSplash Splash => Battle.Get<BlackSplash>()!;

    DungeonBattle Enter(GameMode mode, int level)
    {
        DungeonBattle dungeon = Make(mode, level);
        Run.StartBattleDungeon(dungeon);
        // Long enough for the dark way in, so that callers find the dungeon's room already in
        // place.
        Play(1.1f);
        return dungeon;
    }

    DungeonBattle Make(GameMode mode, int level)
    {
        DungeonBattle dungeon = DungeonBattle.Of(mode, level);
        dungeon.OnDone = results.Add;
        return dungeon;
    }

    /// <summary>
    /// Names a room that does not exist, so that starting it fails after the screen has gone dark.
    /// </summary>
    sealed class Walled() : DungeonBattle(GameMode.DungeonRescueOperation, level: 1, "nowhere")
    {
        protected override void ApplyLevel(RoomModel room) { }
    }
}
