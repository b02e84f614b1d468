using Velduran.Engine;

namespace Velduran.Feel;

/// <summary>A game of its own to measure in, and lines that stand below each other.</summary>
static class Table
{
    public static void Print(string what, string value, string aim) => Console.WriteLine($"{what,-46} {value,-22} aim {aim}");

    public static void InGame(Action<GameSession> measure)
    {
        string folder = Directory.CreateTempSubdirectory("velduran-feel-").FullName;
        using (var session = new GameSession(folder)) measure(session);
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>The home screen with its battle, as full as asked for.</summary>
    public static void Fill(Stage stage, bool crowded)
    {
        Constants.DISABLE_TUTORIAL = true;
        if (DBHelper.GetGameData() == null) OfflineMgr.InitData("");
        Screens.Open(stage, "home");
        if (crowded) stage.Scene.Add(new Node("crowd") { new Crowd() });
    }
}
