using System.Diagnostics;
using System.Globalization;
using Newtonsoft.Json.Linq;
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>Leads a late player along a road, from opening the game in the morning to what is then in the player's files.</summary>
public abstract class RoadTest : ScreenTest
{
    const float Glance = 0.3f;

    /// <summary>So long a player looks at what has opened by itself, in seconds.</summary>
    const float ClosesAfter = 1.5f;

    /// <summary>A fight may take minutes of the game, and an answer of the server a moment that is not the game's.</summary>
    const float LongestFight = 400;

    /// <summary>What is neither paid nor won may wait so long.</summary>
    const float SavesWithin = 35;

    static readonly TimeSpan longestAnswer = TimeSpan.FromSeconds(10);

    /// <summary>What asks on the way, in a run or a march, gets the first answer.</summary>
    static readonly string[] firstAnswers = ["PopupLuckyWheel/btnContinue", "PopupBlackMarket/btnMoveOn", "PopupAdBoost/btnClose", "PopupChallengeBalrogSpin/btnOk"];

    readonly Dictionary<string, Action> deeds;

    private protected RoadTest() => deeds = new()
    {
        ["(win a chapter)"] = WinChapter,
        ["(a box comes)"] = static () => SceneHome.instance!.flyingBox.Show(new(FlyingBoxType.Cooldown, Amount: 10), opensItself: false),
        ["(throw a ball)"] = ThrowBall,
        ["(bonk moles)"] = BonkMoles,
        ["(type SANDWICH)"] = () => Type("SANDWICH"),
    };

    private protected void Follow(Road road)
    {
        OpenGame(road.Before);
        Dictionary<string, string> before = ReadFiles();
        foreach (string step in road.Steps)
        {
            if (deeds.TryGetValue(step, out Action? deed)) deed();
            else Tap(step);
        }
        string[] missing;
        for (int looks = 0; (missing = road.Missing(before, ReadFiles())) is not []; looks++)
        {
            if (looks == 10) Assert.Fail($"After {road.Taps} the player's files lack {string.Join(", ", missing)}.");
            Play(SavesWithin / 10);
        }
    }

    void OpenGame(Action<DBUserProperty>? before)
    {
        session.Calendar.Set(new(2027, 3, 10, 1, 0, 0));
        File.WriteAllText(Path.Combine(session.Folder, "remote_config.json"), """{"home_ads_ruby": 10}"""); // a button that only a configuration brings
        Dice.Fix(1); // for the tasks of the day
        DBUserProperty player = LatePlayer.Make().data!;
        before?.Invoke(player);
        session.Calendar.Skip(TimeSpan.FromHours(8));
        stage.Open(new SceneSplash());
        Answers.PlayUntil(() => SceneHome.instance != null);
        Answers.PlayUntilTold();
        DBHelper.ForceSaveGameData();
        Dice.Fix(1); // again: how many frames the server took is chance
    }

    /// <summary>What the next start would find: the player's record, and the settings of this device.</summary>
    Dictionary<string, string> ReadFiles()
    {
        IEnumerable<KeyValuePair<string, JValue>> record = AfterKill.See(session, static () => PlayerChanges.Values());
        IEnumerable<KeyValuePair<string, JValue>> settings = JObject.Parse(File.ReadAllText(Path.Combine(session.Folder, "preferences.json"))).Properties()
            .Select(static setting => KeyValuePair.Create($"settings.{setting.Name}", (JValue)setting.Value));
        return record.Concat(settings).ToDictionary(static value => value.Key, static value => value.Value.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>As fast as the machine allows, except while the game waits for its server: the answer takes real time.</summary>
    void Play(float seconds)
    {
        if (SingletonObject<PopupLoading>.Existing is { Active: true }) Thread.Sleep(20);
        for (float time = 0; time < seconds; time += Clock.StepLength)
        {
            stage.Advance(Clock.StepLength);
            DBHelper.SaveWhatIsDue();
        }
    }

    void PlayUntil(Func<bool> isSo, Func<string> complaint, Action<float>? meanwhile = null)
    {
        var time = Stopwatch.StartNew();
        for (float played = 0; !isSo(); played += Glance)
        {
            if (played > LongestFight)
            {
                Assert.True(time.Elapsed < longestAnswer, complaint());
                Thread.Sleep(10);
            }
            meanwhile?.Invoke(played);
            Play(Glance);
        }
    }

    /// <summary>As soon as it can be reached.</summary>
    void Tap(string name)
    {
        PlayUntil(() => FindInReach(name) != null, () => $"{name} cannot be tapped: {WhyNot(name)}.", waited => MakeWay(name, waited));
        Assert.True(Finger.Tap(FindInReach(name)!));
        Play(Glance);
    }

    /// <summary>Scrolls to what lies outside a list, closes what has opened by itself, and answers what is asked before the way goes on.</summary>
    void MakeWay(string name, float waited)
    {
        if (Find(name).FirstOrDefault() is { } hidden)
        {
            if (hidden.Above<Scroll>() is { IsMoving: false } list) list.ScrollTo(hidden);
            if (waited > ClosesAfter && hidden.IsUnderPopup() && PopupAdBreak.Existing is not { IsShown: true }) stage.Interface.GoBack();
        }
        else if ((FindInReach(static node => node is ItemPerk) ?? firstAnswers.Select(FindInReach).FirstOrDefault(static answer => answer != null)) is { } answer) Finger.Tap(answer);
    }

    string WhyNot(string name) => Find(name).FirstOrDefault() switch
    {
        null => $"it is not there, but {PopupManager.getInstance().Topmost?.ToString() ?? "the home screen"}, and the game says '{Said}'",
        Button { IsOff: true } => "it is off",
        var hidden => $"above it lies {stage.Interface.Hit(hidden.Place.Apply(hidden.Size / 2))}",
    };

    static string Said => SingletonObject<Toast>.Existing is { Active: true } toast ? toast.Below<Label>()!.Text : "";

    UiNode? FindInReach(string name) => FindInReach(node => IsCalled(node, name));

    UiNode? FindInReach(Func<Node, bool> isMeant) => Seen(stage.Root).Where(isMeant).OfType<UiNode>().FirstOrDefault(static node => node is not Button { IsOff: true } && node.IsInReach());

    IEnumerable<UiNode> Find(string name) => Seen(stage.Root).Where(node => IsCalled(node, name)).OfType<UiNode>();

    static IEnumerable<Node> Seen(Node place) => place.Children.Where(static child => child.Active).SelectMany(static child => Seen(child).Prepend(child));

    /// <summary>By its own name, or with that of another above it: "PopupReward/btnClose".</summary>
    static bool IsCalled(Node node, string name) => node.Name == name
        || node.Name != "" && name.EndsWith("/" + node.Name, StringComparison.Ordinal) && IsBelow(node, name[..^(node.Name.Length + 1)]);

    static bool IsBelow(Node node, string name)
    {
        for (Node? above = node.Parent; above != null; above = above.Parent)
            if (above.Name == name) return true;
        return false;
    }

    void WinChapter()
    {
        BattleController battle = InGameBase.instance!.m_BattleController;
        string here = $"{battle.Mode}";
        PlayUntil(() => $"{battle.Mode}" != here, () => $"{here} is not won.");
    }

    void ThrowBall()
    {
        Play(2);
        Finger.See(new(320, 800), isDown: true);
        Play(Glance);
        Finger.See(new(400, 500), isDown: true);
        Finger.See(new(400, 500), isDown: false);
        Play(10);
    }

    void BonkMoles()
    {
        Play(4);
        for (MoleGame game = PopupWhackAMole.getInstance().Field.Game!; !game.IsOver; Play(0.1f))
            for (int hole = 0; hole < MoleGame.Holes; hole++)
                if (game.StandingIn(hole)?.Kind.Points > 0) Tap($"hole_{hole}");
    }

    void Type(string text)
    {
        foreach (char key in text) stage.Interface.Type(key);
        Play(Glance);
    }
}
