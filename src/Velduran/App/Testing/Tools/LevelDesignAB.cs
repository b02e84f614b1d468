/*
 * Gets the text of a room from a bundle, either a loaded one or the packaged folder, and starts a
 * battle in it. Both ways end in Play, which takes null for a room that was not found and shows
 * the caller's message. Separately, LoadLevelDesign downloads two bundles into the player's data
 * folder; it starts no battle with them.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>For level designers: plays a room of a bundle in place of the story, once.</summary>
static class LevelDesignAB
{
    const int m_Act = 2;
    const float Patience = 15;

    public static readonly BackRoom Room = new(Wing.Tools, "Rooms from bundles",
        ("map of act 2", TestLoadMap), ("packaged level", LoadABFromStreamingAsset), ("fetch designs", static () => Fetch().Forget()));

    /// <summary>One after the other, into "leveldesign" and "leveldesign_share" beside the player's files.</summary>
    /// <returns>What became of it, in words.</returns>
    public static async Task<string> LoadLevelDesign()
    {
        if (ServerAddress.DESIGN_ENDPOINT is not { } host) return $"Nothing was fetched: {ServerAddress.Designs} names no address";
        using var http = new HttpClient();
        // The first failure ends the loop: if "leveldesign" does not come, "leveldesign_share" is
        // not requested.
        foreach (string name in (string[])["leveldesign", "leveldesign_share"])
        {
            // The trailing slash is trimmed so that an address given with or without one leads to
            // the same path.
            var request = new BundleRequest(http, $"{host.ToString().TrimEnd('/')}/assets/StandaloneWindows/{name}", Patience);
            await request.Download(Path.Combine(GameSession.Current.DataFolder, name), CancellationToken.None);
            if (request.Failure != BundleFailure.None) return $"{name} did not come: {request.Failure}";
        }
        return "The level designs have come";
    }

    static async Task Fetch() => Toast.showToast(await LoadLevelDesign(), 4);

    static void TestLoadMap() => Play(AssetBundleManager.getInstance().LoadMap(m_Act), $"No loaded bundle has a map of act {m_Act}");

    static void LoadABFromStreamingAsset()
    {
        // A missing folder leaves the bundle null, and so the text, which Play reports like an
        // unreadable room. The bundle is disposed only when the method ends, after Play has
        // returned.
        string folder = BuiltContent.PathOf("level_1");
        using AssetBundle? bundle = Directory.Exists(folder) ? new(folder) : null;
        Play(bundle?.LoadRoom("Level_1"), "Failed to load AssetBundle!");
    }

    /// <summary>
    /// A perk run is turned away first, before anything is parsed. The text is checked before the
    /// battle scene is looked for, so a bad room is reported even where no battle could start.
    /// </summary>
    static void Play(string? text, string otherwise)
    {
        if (PerkRun.RefusesMeanwhile()) return;
        var room = new RoomModel();
        if (text == null || !room.ApplyData(text)) Toast.showToast(otherwise, 3);
        else if (InGameBase.instance is { } owner) owner.m_BattleController.SpawnBattle(new DesignedBattle(room));
        else Toast.showToast("Go home first");
    }

    /// <summary>
    /// Hands the battle the room that was already parsed. Winning and losing take the same way out:
    /// after BackAfter, SetupBattle is called on the scene, so a lost room is not tried again.
    /// </summary>
    sealed class DesignedBattle(RoomModel room) : BattleMode(GameMode.StoryMode, level: 1)
    {
        const float BackAfter = 3;

        public override RoomModel LoadRoom() => room;

        public override void Win() => LeaveAfter(BackAfter, Battle.inGameBase.SetupBattle);

        public override void Lose(string reason) => Win();
    }
}
