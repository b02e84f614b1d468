/*
 * Puts the stored rows of an "early" and a "late" player into an emptied folder, starts the game
 * through its splash scene and checks what has become of them. FindLost compares the stored
 * belongings with the loaded ones and has to run before PlayCalmly, because playing may change
 * them. PlayCalmly then plays on and counts what opens, and Credit puts into words what is ready
 * to be claimed at the end.
 */
using Newtonsoft.Json.Linq;
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>
/// Players of the first version, which had the story, the summons and the shop: after a quarter of an hour, and after a
/// day. Their rows are as that version has stored them.
/// </summary>
public sealed class OldPlayerTests : IDisposable
{
    /// <summary>
    /// Look is the time in seconds that is played between two looks at the screen, Minutes the
    /// length of the whole play.
    /// </summary>
    const float Look = 1, Minutes = 5;

    /// <summary>
    /// Beginnings of JSON paths, not whole names: "equip" covers each path that starts so, while
    /// the dotted entry picks out a value within quest_queue.
    /// </summary>
    static readonly string[] belongings = ["list_owned", "shard", "equip", "main_upgrade", "summon", "hero", "best", "quest_queue.current_quest_index", "skip_ads_token"];

    readonly TemporarySession session = new();

    static Stage Stage => GameSession.Current.Stage;

    public void Dispose() => session.Dispose();

    [Theory]
    [InlineData("early", "3 daily tasks, 1 chest, 0 steps of the fund, 0 achievements")]
    [InlineData("late", "4 daily tasks, 3 chests, 5 steps of the fund, 2 achievements")]
    public void Everything_is_there_and_what_has_opened_since_comes_calmly(string who, string credited)
    {
        session.Restart(() => Install(who));
        Stage.Open(new SceneSplash());
        Answers.PlayUntil(() => SceneHome.instance != null);
        Assert.Empty(FindLost(who));

        var (reveals, lessons) = PlayCalmly();
        Assert.True(reveals <= 3 && lessons <= 1, $"{reveals} reveals and {lessons} lessons");
        Assert.Empty(GameFeaturesUtils.GetListNewFeatureUnlock());
        Assert.Equal(credited, Credit());
    }

    /// <summary>Closes whatever opens.</summary>
    static (int Reveals, int Lessons) PlayCalmly()
    {
        int reveals = 0;
        HashSet<string> lessons = [];
        for (double end = Stage.Clock.RealNow + Minutes * 60; Stage.Clock.RealNow < end;)
        {
            for (float time = 0; time < Look; time += Clock.StepLength) Stage.Advance(Clock.StepLength);
            // Counted before it is closed below, so a popup that stays is not counted again at the
            // next look. Lessons go into a set for the same reason: one that runs through several
            // looks counts once.
            if (PopupUnlockNewFeature.Existing is { IsShown: true }) reveals++;
            if (UserData.GetDataString("tut_running", "") is { Length: > 0 } lesson) lessons.Add(lesson);
            TutorialMgr.Skip();
            // One step back need not close the popup, so the clock moves on a step after each
            // until it is gone.
            while (PopupUnlockNewFeature.Existing is { IsShown: true })
            {
                Stage.Interface.GoBack();
                Stage.Advance(Clock.StepLength);
            }
            if (PopupManager.getInstance().m_PopupShowCount > 0) Stage.Interface.GoBack();
        }
        return (reveals, lessons.Count);
    }

    static string Credit()
    {
        static int Ready(IEnumerable<Claimable> tasks) => tasks.Count(static task => task.State == ClaimState.Ready);
        int chests = WorldUtils.Chests.Count(AchievementUtils.CheckWorldLevelSuccess);
        return $"{Ready(RookieTasks.OfDay(1))} daily tasks, {chests} chest{(chests > 1 ? "s" : "")}, "
            + $"{DBHelper.GetListDBGrowthFund().Count(GrowthFundUtils.CanClaimAny)} steps of the fund, {Ready(QuestTasks.Achievements())} achievements";
    }

    static IEnumerable<string> FindLost(string who)
    {
        string rows = Read(who + ".sql");
        int from = rows.IndexOf('{');
        // The JSON is cut out of the SQL from the first brace to the first "}'," behind it; the +
        // 1 keeps the closing brace.
        JObject before = JObject.Parse(rows[from..(rows.IndexOf("}',", from) + 1)]), now = JObject.Parse(Json.Write(DBHelper.GetGameData()!.data));
        // Goes through the stored values only, so what has been added since is no loss. A path
        // that no longer exists yields null, which equals no stored value and is reported.
        return before.Descendants().OfType<JValue>()
            .Where(value => belongings.Any(value.Path.StartsWith) && !JToken.DeepEquals(value, now.SelectToken(value.Path)))
            .Select(value => $"{value.Path} was {value} and is {now.SelectToken(value.Path)}");
    }

    void Install(string who)
    {
        // The files of the fresh session go first, so that the start finds just the old player's.
        foreach (string file in Directory.GetFiles(session.Folder)) File.Delete(file);
        File.WriteAllText(Path.Combine(session.Folder, "preferences.json"), Read("preferences.json"));
        using var database = new Database(Path.Combine(session.Folder, DBService.DB_FILE_NAME));
        // The tables come before the rows that fill them. A semicolon within a text does not end a
        // statement unless a line break follows it.
        foreach (string statement in (Read("tables.sql") + Read(who + ".sql")).Split(";\n", StringSplitOptions.RemoveEmptyEntries)) database.Run(statement);
    }

    static string Read(string name) => new StreamReader(typeof(OldPlayerTests).Assembly.GetManifestResourceStream(name)!).ReadToEnd();
}
