using Velduran.Engine;

namespace Velduran;

/// <summary>The scenes of the game, and the way from one to the next.</summary>
static class SceneConfig
{
    public const string SCENE_SPLASH = "SplashScreen", SCENE_HOME = "SceneHome";

    static Stage Stage => GameSession.Current.Stage;

    public static string GetCurScene() => Stage.Scene.Name;

    /// <summary>What was done in the old scene is stored before the new one takes its place.</summary>
    public static void LoadScene(Node scene)
    {
        DBHelper.ForceSaveGameData();
        InGameManager.getInstance().ResumeGame();
        Stage.Open(scene);
    }
}
