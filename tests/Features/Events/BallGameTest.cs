/*
 * Opens the scene of the ball game for a sample player and gives its tests the means to start a
 * round with a known seed, lay out the board, and play to a state or to the end. Begin comes
 * first, then Arrange or Put where a test wants its own board, then PlayUntil or PlayOut, and
 * TakePrize once the game is over. PlayUntil moves time in steps of frame, which a test may change
 * to try another frame rate.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>A player in the tent of the game with the balls.</summary>
public abstract class BallGameTest : ScreenTest
{
    private protected DizozevGameController game = null!;
    private protected float frame = Clock.StepLength;

    protected BallGameTest()
    {
        DizozevSample.MakePlayer();
        Enter();
    }

    private protected static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    private protected DizozevPlayerController Hero => game.playerController;

    private protected void Enter()
    {
        var scene = new SceneDizOzev();
        stage.Open(scene);
        game = scene.Game;
        Wait(0.1f);
    }

    private protected void Begin(int round = 1, int seed = 1)
    {
        // Seed and level are set before StartGame, so that whatever this phase draws or places
        // already goes by them.
        Dice.Fix(seed);
        game.Level = round;
        game.UpdatePhase(DizozevGameState.StartGame);
        PlayUntil(DizozevGameState.AimPhase);
    }

    /// <summary>Clears the board and sets these monsters of the table on it; the boss stands right of its column.</summary>
    private protected DizozevEnemyController[] Arrange(params (string Name, int Row, int Column)[] monsters)
    {
        while (game.Board.Enemies.Count > 0) game.Board.Enemies[0].Despawn();
        return [.. monsters.Select(monster => Put(RowOf(monster.Name), monster.Row, monster.Column))];
    }

    private protected static DBDizozevEnemy RowOf(string name) => DBHelper.GetListDizozevEnemy().Single(row => row.name_code == name);

    private protected DizozevEnemyController Put(DBDizozevEnemy kind, int row, int column) =>
        game.Spawn(kind, DizozevBoard.GetBlockPositionByCoordinates(row, column) + new Vector2(kind.enemy_rank == "Boss" ? 0.5f : 0, 0));

    private protected void PlayUntil(DizozevGameState state) => PlayUntil(() => game.CurrentState == state);

    /// <summary>
    /// The condition is tested before the stage moves, so one that already holds costs no frame and
    /// eachFrame is not called. The limit of 40 is in seconds of frame time, whatever the frame
    /// rate.
    /// </summary>
    private protected void PlayUntil(Func<bool> isReached, Action? eachFrame = null)
    {
        for (float time = 0; !isReached(); time += frame)
        {
            Assert.True(time < 40, $"stuck in {game.CurrentState} of round {game.Level}");
            stage.Advance(frame);
            eachFrame?.Invoke();
        }
    }

    /// <summary>To the end of a game that has begun; the prize is on the screen then, or about to be.</summary>
    private protected void PlayOut(Func<float> aim, Func<bool> casts, Action? eachFrame = null)
    {
        while (game.IsPlaying)
        {
            if (Hero.CurrentPlayerBullet >= DizozevPlayerController.SkillCost && casts())
            {
                Hero.CastSkill();
                // After a skill no projectile may be active, and 0.6 seconds more must pass,
                // before the state is looked at. eachFrame does not run during this wait.
                PlayUntil(() => !game.bulletGroup.Children.Any(flying => flying.Active));
                PlayFor(0.6f);
            }
            else DizozevSample.Throw(game, aim());
            PlayUntil(() => game.CurrentState == DizozevGameState.AimPhase || !game.IsPlaying, eachFrame);
        }
    }

    private protected void TakePrize()
    {
        PlayUntil(() => PopupMiniEventReward1.getInstance().IsAwake);
        Wait(0.4f);
        Assert.True(Tap(PopupMiniEventReward1.getInstance(), "btnOk"));
        Wait(0.4f);
    }

    /// <summary>Follows one ball for each angle, and takes the one that hurts most, preferably those who are near.</summary>
    private protected float GoodAim() => Enumerable.Range(-19, 39).Select(step => step * 4f).MaxBy(angle =>
    {
        var hits = new List<DizozevEnemyController>();
        // The angles run from -76 to 76 degrees in steps of 4, with 0 straight up.
        var ball = new BallFlight(Hero.Node.Position, Directions.FromDegrees(90 + angle));
        for (int step = 0; step < 100 && !ball.IsBack; step++)
            ball.Fly(stage.Physics, 1, bump => hits.AddRange(bump.Met!.Node.Components.OfType<DizozevEnemyController>()));
        // Each bump counts 200 damage, but no more than the monster has left, and weighs more the
        // lower it stands. A monster with 300 health at height 3 that is bumped twice gives
        // min(300, 400) * (8 - 3) = 1500.
        return hits.CountBy(enemy => enemy).Sum(hit => Math.Min(hit.Key.Heath, hit.Value * 200) * (8 - hit.Key.realPosition.Y));
    });

    void PlayFor(float seconds)
    {
        double end = stage.Clock.Now + seconds;
        PlayUntil(() => stage.Clock.Now >= end);
    }
}
