/*
 * Opens the ball game's scene at a named moment, for viewing without playing up to it. Open hangs
 * an opener in the scene that runs the page's action on its game. Most pages go through Begin,
 * which pays, sets the round, starts the game and waits for the aim phase before it does what the
 * page is about.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The game with the balls at its moments: "--open balls/volley".</summary>
static class DizozevSample
{
    static readonly OrderedDictionary<string, Action<DizozevGameController>> pages = new()
    {
        ["ready"] = static _ => { },
        ["guide"] = static _ => PopupDizozevGuide.getInstance().Show(),
        ["aim"] = static game => Begin(game, round: 1, () => game.playerController.Aim(-52)),
        ["volley"] = static game => Begin(game, round: 1, () => Throw(game, -72)),
        ["skill"] = static game => Begin(game, round: 1, game.playerController.CastSkill),
        ["attack"] = static game => Begin(game, round: 1, () => Besiege(game)),
        ["mini_boss"] = static game => Begin(game, DizozevGameConstants.MINI_BOSS_ROUND, () => Throw(game, 25)),
        ["boss"] = static game => Begin(game, DizozevGameConstants.BOSS_ROUND, () => Throw(game, 4)),
        ["won"] = static game => Begin(game, DizozevGameConstants.BOSS_ROUND, () => Win(game)),
        ["prize"] = static game => Begin(game, round: 12, () => game.EndGame()),
    };

    public static readonly Sample Sample = new("balls", () => pages.Keys, Open) { Player = MakePlayer };

    public static void MakePlayer()
    {
        // The points are set before the scene opens, so that the bar of prizes has something to
        // show.
        SamplePlayer.At(1, 4, 3, GameFeature.DizOzev).data!.mini_event_dizozev_data.total_point = 340;
        // UIDizozev opens the guide when this call returns true, so the visit is used up here to
        // keep the page uncovered.
        MiniEventUtils.TakeFirstVisit(MiniEventType.DizOzev);
    }

    public static void Throw(DizozevGameController game, float angle)
    {
        game.playerController.Aim(angle);
        game.playerController.Shoot();
    }

    static void Win(DizozevGameController game)
    {
        // Needs a boss on the board, which is why the page begins at BOSS_ROUND.
        game.Board.dizozevBoss!.Die();
        game.BeginVolley(0);
    }

    /// <summary>One fighter of each rank stands before the hero.</summary>
    static void Besiege(DizozevGameController game)
    {
        foreach (var (rank, x) in new[] { (EnemyRank.Mob, -2.5f), (EnemyRank.MiniBoss, -0.5f), (EnemyRank.Boss, 2) })
        {
            DBDizozevEnemy row = DBHelper.GetListDizozevEnemy().First(row => row.enemy_rank == rank.ToString() && row.atk_type == nameof(EnemyAttackType.Melee));
            // Only the height comes from the last row; X is replaced, so the three stand at -2.5,
            // -0.5 and 2 whatever the columns are.
            game.Spawn(row, DizozevBoard.GetBlockPositionByCoordinates(DizozevGameConstants.LastRow, 0) with { X = x });
        }
        game.StartAfter(1, () => game.UpdatePhase(DizozevGameState.EnemyAttackPhase));
    }

    static SceneDizOzev Open(string page)
    {
        var scene = new SceneDizOzev();
        // Without a page the scene is left as it starts. An unknown name fails only when the
        // opener runs, at the lookup.
        if (page != "") scene.Add(new Sample.Opener(() => pages[page](scene.Game)));
        return scene;
    }

    static void Begin(DizozevGameController game, int round, Action atTheAim)
    {
        OfflineLogic.PayMiniGame(MiniEventType.DizOzev, MiniGameFare.Token);
        // Set before the phase changes, so that whatever StartGame sets off already sees the
        // wanted round.
        game.Level = round;
        game.UpdatePhase(DizozevGameState.StartGame);
        game.Node.Start(Steps());

        IEnumerator<Wait> Steps()
        {
            // Starting takes a while, and aiming, throwing or casting belongs to the aim phase, so
            // the page's action is held back until then.
            yield return Wait.Until(() => game.CurrentState == DizozevGameState.AimPhase);
            atTheAim();
        }
    }
}
