/*
 * Lays out the ways to the other pages and a list of switches over the static flags in Constants.
 * A switch writes its flag and, where something already on the screen depends on it, has that
 * brought into line: the log console, the profiler or the home scene. Two flags with one follower
 * share a method, ShowLog or ShowInterface, and each switch passes the other flag along as it
 * stands at the moment of the click.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The first page: the way to the others, and the switches of the build, which hold until the program ends.</summary>
sealed class UITestMain : TestPage
{
    /// <summary>
    /// Skip(1) leaves out this page itself, which works only as long as Main is the first entry of
    /// PopupTestPanel.Pages.
    /// </summary>
    public UITestMain() => Compose(
        new Grid(columns: 3, gap: 6)
        {
            Stretch = Stretch.Width,
            Content =
            [
                .. PopupTestPanel.Pages.Skip(1).Select(static page => Way(page.Value.Title, page.Value.Icon, () => PopupTestPanel.getInstance().ShowLayoutTest(page.Key))),
                Way("Home", "icons/features/castle", GoHome),
            ],
        },
        Heading("Switches"),
        Switch("Test mode: cheats in the screens", Constants.TEST_MODE, static isOn => ShowLog(isOn, Constants.SHOW_LOG)),
        Switch("Log console (in test mode)", Constants.SHOW_LOG, static isOn => ShowLog(Constants.TEST_MODE, isOn)),
        Switch("Frames a second", Constants.SHOW_FPS, ShowFPS),
        Switch("Enable all features", Constants.ENABLE_ALL_FEATURES, EnableAllFeatures),
        Switch("Hide the battle's interface", Constants.HIDE_BATTLE_UI, static isOn => ShowInterface(!isOn, Constants.SHOW_UI_SKILL_CONTROLLER)),
        Switch("Show the skill bar", Constants.SHOW_UI_SKILL_CONTROLLER, static isOn => ShowInterface(!Constants.HIDE_BATTLE_UI, isOn)),
        Switch("Hide the speech bubbles", Constants.DISABLE_BUBBLE_CHAT, static isOn => Constants.DISABLE_BUBBLE_CHAT = isOn));

    static Button Way(string title, string icon, Action go) => new(title, Style.Blue)
    {
        Stretch = Stretch.Width, Width = float.NaN, Height = 132, OnClick = go,
        Content = [new Image(icon) { Size = new(68) }, new Label(title, Theme.ButtonSmall)],
    };

    static void GoHome()
    {
        PopupManager.getInstance().HideAll();
        SceneConfig.LoadScene(SceneConfig.SCENE_HOME, showLoading: true);
    }

    static void ShowLog(bool isTestMode, bool isWanted)
    {
        (Constants.TEST_MODE, Constants.SHOW_LOG) = (isTestMode, isWanted);
        // Reads both flags, so it comes after they are set. Leaving test mode closes the console
        // but keeps SHOW_LOG, and the console returns with test mode.
        LogConsole.FollowFlags();
    }

    static void ShowFPS(bool isShown)
    {
        Constants.SHOW_FPS = isShown;
        // Switching on starts the counters from zero again; switching off hides the panel without
        // ending the collection.
        if (isShown) MyMiniProfiler.getInstance().StartCollectData();
        else MyMiniProfiler.getInstance().Hide();
    }

    /// <summary>What has opened stays open.</summary>
    static void EnableAllFeatures(bool isOn)
    {
        Constants.ENABLE_ALL_FEATURES = isOn;
        if (!isOn) return;
        // None is a member of the enum but no feature, so it is filtered out before the rest are
        // unlocked.
        GameFeaturesUtils.UnlockUntaught([.. Enum.GetValues<GameFeature>().Where(static feature => feature != GameFeature.None)]);
        DBHelper.SaveSoon();
    }

    /// <summary>
    /// Both parameters say what is visible, while HIDE_BATTLE_UI says the opposite, hence the
    /// negations here and in the callers. Away from the home scene only the flags change.
    /// </summary>
    static void ShowInterface(bool ofBattle, bool ofSkills)
    {
        (Constants.HIDE_BATTLE_UI, Constants.SHOW_UI_SKILL_CONTROLLER) = (!ofBattle, ofSkills);
        SceneHome.instance?.FollowTestFlags();
    }
}
