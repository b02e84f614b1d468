/*
 * Plays the ball game without the finger, partly as whole games with random or good aim, partly as
 * single phases on a board laid out by hand. The latter mostly follow one path: Begin starts a
 * round, Arrange or Put replaces the monsters, a phase change, throw or skill sets things going,
 * and PlayUntil stops at the phase whose result is checked. Some tests go below the game and ask
 * BallFlight or DizozevRows directly.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;
using static Velduran.DizozevGameConstants;
using static Velduran.DizozevGameState;

namespace Velduran.Tests;

/// <summary>The rules of the game with the balls.</summary>
public class BallGameTests : BallGameTest
{
    [Fact]
    public void Games_with_any_aim_end_and_no_ball_leaves_the_court_or_enters_a_monster()
    {
        const int Games = 30;
        var buffer = new Collider[1];
        for (int seed = 0; seed < Games; seed++)
        {
            var random = new Random(seed);
            // Every third seed starts one round before the boss, so ten of the thirty games begin
            // close to him.
            Begin(round: seed % 3 == 0 ? BOSS_ROUND - 1 : 1, seed);
            PlayOut(() => random.Next(-90, 91), () => random.Next(5) == 0, eachFrame: () =>
            {
                foreach (Node flying in game.bulletGroup.Children)
                {
                    // The bounds are for balls in free flight; children without a bullet
                    // controller and balls being collected are passed over.
                    if (!flying.Active || flying.Get<DizozevBulletController>() is not { IsBeingCollected: false }) continue;
                    Assert.True(MathF.Abs(flying.Position.X) < HalfWidth && flying.Position.Y is < Ceiling and > BaseLine - 1, $"seed {seed}: out at {flying.Position}");
                    // The radius is 0.01 smaller than the ball's, so touching a monster does not
                    // count as being inside it.
                    Assert.True(stage.Physics.Find(flying.Position, BallFlight.Radius - 0.01f, GameLayer.Enemy, buffer).IsEmpty, $"seed {seed}: inside at {flying.Position}");
                }
            });
            TakePrize();
            Assert.Equal((Ready, 0), (game.CurrentState, game.Board.Enemies.Count));
        }
    }

    /// <summary>
    /// The three runs share seed 4 and differ in frame length, so round, kills and health must come
    /// out exactly equal; Distinct allows the floats no tolerance.
    /// </summary>
    [Fact]
    public void Good_aim_reaches_the_boss_and_the_frame_rate_changes_nothing()
    {
        var results = new List<(int Round, int Kills, float Health)>();
        foreach (int framesASecond in (int[])[7, 30, 97])
        {
            frame = 1f / framesASecond;
            Begin(seed: 4);
            // A cast leaves 9 of the 15 balls, so asking for a full hand prevents a second cast
            // until the hand is full again.
            PlayOut(GoodAim, () => game.Level % 4 == 0 && Hero.CurrentPlayerBullet == 15);
            results.Add((game.Level, game.totalMobKills, Hero.CurrentHealth));
            TakePrize();
        }
        Assert.True(Assert.Single(results.Distinct()).Round >= BOSS_ROUND);
    }

    [Fact]
    public void A_flat_ball_does_not_cross_the_court_for_ever()
    {
        var ball = new BallFlight(new(0, 4), Vector2.UnitX);
        for (int way = 0; way < 100 && !ball.IsBack; way++) ball.Fly(stage.Physics, 1, _ => { });
        Assert.True(ball.IsBack);
    }

    [Fact]
    public void Balls_that_bounce_on_the_head_of_the_boss_find_their_way_down()
    {
        Begin();
        Arrange(("golem1", 4, 2));
        var ball = new DizozevBulletController(game);
        game.bulletGroup.Add(ball.Node);
        ball.Node.Jump(new(0, 3));
        // Thrown straight up, the ball could rise and fall on the same line again and again; it
        // gets 8 seconds to be gone.
        ball.Throw(Vector2.UnitY, secondsAgo: 0);
        Wait(8);
        Assert.True(ball.IsGone);
    }

    [Theory]
    [InlineData(1, 0, "", 24, "the first round fills four rows")]
    [InlineData(7, 0, "", 24, "so does an empty board")]
    [InlineData(10, 0, "", 6, "but not for the mini-boss")]
    [InlineData(5, 6, "", 6, "few")]
    [InlineData(5, 7, "", 5, "some")]
    [InlineData(5, 25, "", 4, "many")]
    [InlineData(21, 7, "golem1", 3, "fewer beside the boss")]
    [InlineData(11, 1, "troll1", 5, "nobody lands on the mini-boss")]
    public void New_monsters_come_by_how_full_the_board_is(int round, int mobs, string inFirstRow, int come, string why)
    {
        // Mobs fill the board from the last row upwards, six to a row, so the seventh stands in
        // column 0 of the row above.
        Arrange([.. Enumerable.Range(0, mobs).Select(mob => ("slime1", LastRow - mob / 6, mob % 6))]);
        if (inFirstRow != "") Put(RowOf(inFirstRow), 1, 2);
        var news = new DizozevRows().GenEnemy(round, game.Board);
        // Both the distinct free cells and the whole list must come to the same number, which
        // rules out two monsters on one cell as well as one on a taken cell.
        Assert.True(come == news.DistinctBy(each => each.Cell).Count(each => game.Board.IsFree(each.Cell)) && come == news.Count, why);
        Assert.Equal(round == MINI_BOSS_ROUND ? 1 : 0, news.Count(each => each.Row.enemy_rank == "MiniBoss"));
    }

    [Theory]
    [InlineData("slime1", "Melee", 3, 0, 4, "a fighter far away only steps nearer")]
    [InlineData("flower1", "Gunner", 3, 35, 4, "a gunner shoots from anywhere")]
    [InlineData("slime1", "Melee", 7, 180, null, "a fighter in the last row strikes once and leaves")]
    [InlineData("flower1", "Gunner", 7, 35, null, "so does a gunner")]
    [InlineData("slime1", "Dancer", 7, 0, null, "one without a way to attack holds nothing up")]
    public void Monsters_attack_and_step_nearer(string name, string attack, int row, float loss, int? nextRow, string why)
    {
        Begin();
        // The orc in the first row costs no health of its own, as the case with a loss of 0 shows,
        // so the loss belongs to the monster under test.
        Arrange(("orc1", 1, 5));
        var kind = new DBDizozevEnemy { id = 99, name_code = name, enemy_rank = "Mob", atk_type = attack, atk = RowOf(name).atk, hp = 100 };
        DizozevEnemyController monster = Put(kind, row, 0);
        game.UpdatePhase(EnemyAttackPhase);
        PlayUntil(AimPhase);
        int? now = game.Board.Enemies.Contains(monster) ? DizozevBoard.GetCoordinatesByPosition(monster.realPosition).Row : null;
        // The kill count of 0 holds for monsters that left as well: going after the last attack is
        // not a kill.
        Assert.True((loss, nextRow, 2, 0) == (DizozevPlayerController.maxHealth - Hero.CurrentHealth, now, game.Level, game.totalMobKills), why);
    }

    [Fact]
    public void The_boss_strikes_from_the_last_row_and_jumps_to_the_only_free_place_where_mobs_wait_behind_it()
    {
        Begin();
        (int Row, int Column)[] free = [(3, 0), (3, 1), (4, 0), (4, 1)];
        Arrange([.. from row in Enumerable.Range(1, 6) from column in Enumerable.Range(0, 6) where !free.Contains((row, column)) select ("orc1", row, column)]);
        DizozevEnemyController boss = Put(RowOf("golem1"), LastRow, 2), behind = game.Board.Mobs.Single(mob => DizozevBoard.GetCoordinatesByPosition(mob.realPosition) == (2, 0));
        game.UpdatePhase(EnemyAttackPhase);
        PlayUntil(SpawnPhase);
        Assert.Equal(DizozevPlayerController.maxHealth - boss.ATK, Hero.CurrentHealth);
        // A cell's index is row * 6 + column, so 24 and 25 lie in row 4, and 18 and 19 in row 3.
        // That is the whole free block of two by two, and the mob at (2, 0), with the boss now in
        // front of it, has to stay.
        Assert.Equal([24, 25, 18, 19], game.Board.GetBossOccupiedIndexes());
        Assert.Equal((2, 0), DizozevBoard.GetCoordinatesByPosition(behind.realPosition));
    }

    [Fact]
    public void A_monster_dies_once_however_many_balls_were_too_much_and_the_hero_follows_the_first_ball()
    {
        Begin();
        // The orc far from the throw keeps the board from being empty once the slime is dead.
        Arrange(("slime1", 6, 3), ("orc1", 1, 0));
        DizozevSample.Throw(game, -15);
        PlayUntil(EnemyMovePhase);
        Assert.Equal(1, game.totalMobKills);
        Assert.InRange(game.playerCurrentCombo, 6, 15);
        Assert.InRange(Hero.Node.Position.X, 0.5f, 1);
    }

    [Fact]
    public void Skills_cost_six_balls_until_the_hand_is_too_small_and_each_of_them_hurts()
    {
        var seen = new HashSet<Type>();
        for (int seed = 0; seen.Count < 3; seed++)
        {
            Begin(seed: seed);
            // The hand goes 15 - 6 = 9, then 9 - 6 = 3. A third cast would need 6, so it stays at
            // 3 and the monsters lose no health.
            foreach (int left in (int[])[9, 3, 3])
            {
                (int had, float before) = (Hero.CurrentPlayerBullet, game.Board.Enemies.Sum(enemy => enemy.Heath));
                Assert.True(Tap(game.UIDizozev, "btnUseSkill"));
                seen.UnionWith(game.bulletGroup.Children.Where(node => node.Active).Select(node => node.Get<DizozevSkillProjectile>()!.GetType()));
                // This tap comes right after the first one and may not cost another six balls.
                Tap(game.UIDizozev, "btnUseSkill");
                Wait(3.5f);
                Assert.Equal((left, AimPhase, had != left), (Hero.CurrentPlayerBullet, game.CurrentState, game.Board.Enemies.Sum(enemy => enemy.Heath) < before));
            }
            game.EndGame();
            TakePrize();
        }
    }

    [Theory]
    [InlineData(3, "an empty board is filled again in the same round")]
    [InlineData(BOSS_ROUND, "without the boss the game is won")]
    public void After_a_skill_the_game_looks_at_the_board(int round, string why)
    {
        Begin(round);
        // Without arguments this just clears the board, so the skill meets nobody and the game has
        // an empty board to judge.
        Arrange();
        Hero.CastSkill();
        PlayUntil(round == BOSS_ROUND ? EndGame : SpawnPhase);
        Assert.True(game.Level == round && game.IsPlaying == (round != BOSS_ROUND), why);
    }

    [Fact]
    public void A_volley_without_balls_ends()
    {
        Begin();
        // No ball is in the air whose return could end the volley, yet the round has to move on to
        // 2.
        game.BeginVolley(0);
        PlayUntil(() => game.Level == 2);
    }
}
