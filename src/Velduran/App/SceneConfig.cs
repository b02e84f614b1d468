using Velduran.Engine;

namespace Velduran;

/// <summary>The scenes of the game, and the way from one to the next.</summary>
static class SceneConfig
{
    public const string
        SCENE_SPLASH = "SplashScreen",
        SCENE_CHECK_ASSETS = "SceneCheckAssets",
        SCENE_HOME = "SceneHome",
        SCENE_EQUIPMENT = "SceneEquipment",
        SCENE_UPGRADE = "SceneUpgrade",
        SCENE_CHEST = "SceneChest",
        SCENE_INVENTORY = "SceneInventory",
        SCENE_SHOP = "SceneShop",
        SCENE_WORLD = "SceneWorld",
        SCENE_LOGIN = "SceneLogin",
        SCENE_STORY_MODE = "StoryMode",
        SCENE_BOSS_RAID_MODE = "BossRaidMode",
        SCENE_EVENT = "SceneEvent",
        SCENE_PUN_BALL = "SceneDizOzev",
        SCENE_ARENA = "SceneArena",
        SCENE_LEADER_BOARD = "SceneLeaderboard";

    /// <param name="Pages">Art that is seen at the first moment.</param>
    sealed record Plan(string[] Pages, Func<Node> Build);

    /// <summary>A scene can be loaded by its name once it has a line here.</summary>
    static readonly Dictionary<string, Plan> plans = new()
    {
        [SCENE_SPLASH] = new(SplashLand.Pages, static () => new SceneSplash()),
        [SCENE_LOGIN] = new(SplashLand.Pages, static () => new SceneLogin()),
        [SCENE_HOME] = new(SceneHome.Pages, static () => new SceneHome()),
        [SCENE_EQUIPMENT] = new(SceneHome.Pages, static () => new SceneEquipment()),
        [SCENE_SHOP] = new(SceneHome.Pages, static () => new SceneShop()),
        [SCENE_PUN_BALL] = new(SceneDizOzev.Pages, static () => new SceneDizOzev()),
        [SCENE_ARENA] = new(SceneArena.Pages, SceneArena.Build),
    };

    static Stage Stage => GameSession.Current.Stage;

    static Loader Loads => SingletonObject<Loader>.getInstance();

    /// <summary>The next scene is asked to go on with the battle that was stored.</summary>
    public static bool m_ContinueRequestExist => Loads.ContinueRequest;

    public static void SetContinueRequest(bool isWanted) => Loads.ContinueRequest = isWanted;

    public static bool IsLoading => Loads.IsBusy;

    public static string GetCurScene() => Stage.Scene.Name;

    /// <summary>At once. What was done in the old scene is stored before the new one takes its place.</summary>
    public static void LoadScene(Node scene)
    {
        DBHelper.ForceSaveGameData();
        Open(scene);
    }

    /// <summary>As soon as its art is there; until then nothing can be touched.</summary>
    /// <param name="showLoading">Says so at once, not only when it takes long.</param>
    /// <param name="then">Done there.</param>
    public static void LoadScene(string sceneName, bool showLoading, Action? then = null)
    {
        if (!Loads.Begin(PlanOf(sceneName), progress: null, finish: PopupLoading.Hide + then)) return;
        PopupLoading.ShowWithMsg("Common/loading", showLoading);
        DBHelper.ForceSaveGameData();
    }

    /// <param name="progress">Hears how far it is, from 0 to 1.</param>
    public static void LoadSceneAsync(string sceneName, Action<float>? progress, Action? finish)
    {
        if (Loads.Begin(PlanOf(sceneName), progress, (() => SetContinueRequest(false)) + finish)) DBHelper.ForceSaveGameData();
    }

    /// <summary>Behind the logo and a tip, where the player is to see that something begins anew.</summary>
    public static void LoadSceneWithLoadingScreen(string sceneName)
    {
        _ = PlanOf(sceneName); // refused before anything is covered
        ScreenLoading.LoadScene(sceneName);
        DBHelper.ForceSaveGameData();
    }

    /// <summary>Stores nothing.</summary>
    public static void LoadSceneAsyncSimple(string sceneName, Action? finish) => Loads.Begin(PlanOf(sceneName), progress: null, finish);

    static Plan PlanOf(string sceneName) => plans.GetValueOrDefault(sceneName) ?? throw new ArgumentException($"There is no scene '{sceneName}'.");

    static void Open(Node scene)
    {
        InGameManager.getInstance().ResumeGame();
        Stage.Open(scene);
        TutorialMgr.UpdateScene();
    }

    /// <summary>Outlives the scene that asked it.</summary>
    sealed class Loader : Node
    {
        Plan? loading;
        Action<float>? progress;
        Action? finish;

        public bool ContinueRequest { get; set; }

        public bool IsBusy => loading != null;

        /// <summary>False while another scene is on its way: the first wish counts, and whoever waits is released when that one has come.</summary>
        public bool Begin(Plan plan, Action<float>? progress, Action? finish)
        {
            PopupManager.getInstance().ForgetWayBack();
            this.finish += finish;
            if (loading != null) return false;
            (loading, this.progress) = (plan, progress);
            ArtStore.Shared.Prepare(plan.Pages);
            progress?.Invoke(0);
            return true;
        }

        protected override void EveryFrame()
        {
            if (loading is not { } plan) return;
            float part = (float)plan.Pages.Count(ArtStore.Shared.IsUnpacked) / plan.Pages.Length;
            progress?.Invoke(part);
            if (part < 1) return;

            Action? then = finish;
            (loading, progress, finish) = (null, null, null);
            try
            {
                ArtStore.Shared.LoadNow(plan.Pages);
                Open(plan.Build());
            }
            finally { then?.Invoke(); }
        }
    }
}
