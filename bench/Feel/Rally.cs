/*
 * Builds the battle that other code measures; nothing is timed here. Fill opens a scene with this
 * node in it, and the node's first frame starts Play, which runs on over later frames. It waits
 * for the aim phase, swaps the enemies for its own and then throws the balls.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Feel;

/// <summary>The game with the balls at its fullest: fifteen balls are caught above 36 monsters that never fall.</summary>
sealed class Rally(DizozevGameController game) : Node
{
    const int FirstId = 1000;

    public static void Fill(Stage stage)
    {
        DizozevSample.MakePlayer();
        var scene = new SceneDizOzev();
        scene.Add(new Rally(scene.Game));
        stage.Open(scene);
    }

    protected override void FirstFrame() => Start(Play());

    IEnumerator<Wait> Play()
    {
        game.UpdatePhase(DizozevGameState.StartGame);
        yield return Wait.Until(() => game.CurrentState == DizozevGameState.AimPhase);
        while (game.Board.Enemies.Count > 0) game.Board.Enemies[0].Despawn();
        // Copies, so that the huge hp stays out of the game's own rows; row 3 becomes enemy 1003.
        DBDizozevEnemy[] kinds =
        [
            .. DBHelper.GetListDizozevEnemy().Where(static row => row.enemy_rank == nameof(EnemyRank.Mob))
                .Select(static row => new DBDizozevEnemy { id = FirstId + row.id, name_code = row.name_code, atk_type = row.atk_type, hp = 999_999 }),
        ];
        foreach (int cell in DizozevBoard.CellsOfRows(2, DizozevGameConstants.LastRow)) game.Spawn(kinds[cell % kinds.Length], DizozevBoard.GetBlockPositionByIndex(cell));
        for (int number = 0; number < DizozevGameController.PlayerBulletCount; number++)
        {
            var ball = new DizozevBulletController(game);
            game.bulletGroup.Add(ball.Node);
            ball.Node.Jump(new Vector2(0, 3.5f));
            // Fans the balls out: the first flies at 20 degrees, the fifteenth at 160.
            ball.Throw(Directions.FromDegrees(20 + 10 * number), secondsAgo: 0);
        }
    }
}
