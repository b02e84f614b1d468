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
        ["mini_boss"] = static game => Begin(game, DizozevGameConstants.MINI_BOSS_ROUND, () => Throw(game, 25)),
        ["boss"] = static game => Begin(game, DizozevGameConstants.BOSS_ROUND, () => Throw(game, 18)),
        ["prize"] = static game => Begin(game, round: 12, () => game.EndGame()),
    };

    public static readonly Sample Sample = new("balls", () => pages.Keys, Open) { Player = MakePlayer };

    public static void MakePlayer()
    {
        SamplePlayer.At(1, 4, 3, GameFeature.DizOzev).data!.mini_event_dizozev_data.total_point = 340;
        UserData.SetDataInt(UIDizozev.FirstVisitKey, 1);
    }

    public static void Throw(DizozevGameController game, float angle)
    {
        game.playerController.Aim(angle);
        game.playerController.Shoot();
    }

    static SceneDizOzev Open(string page)
    {
        var scene = new SceneDizOzev();
        if (page != "") scene.Add(new Sample.Opener(() => pages[page](scene.Game)));
        return scene;
    }

    static void Begin(DizozevGameController game, int round, Action atTheAim)
    {
        game.Level = round;
        game.UpdatePhase(DizozevGameState.StartGame);
        game.Node.Start(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Until(() => game.CurrentState == DizozevGameState.AimPhase);
            atTheAim();
        }
    }
}
