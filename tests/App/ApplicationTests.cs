/*
 * Checks scene changes, the frame rate on a weak machine and the choice of a language. The screen
 * tests drive the game by letting time pass with Wait and by tapping controls. The machine is
 * replaced through ApplicationManager.Device, and the frame rate is caught by a callback instead
 * of being applied.
 */
namespace Velduran.Tests;

/// <summary>What lies around all scenes: the way between them, the machine, the language.</summary>
public sealed class ApplicationTests : ScreenTest
{
    [Fact]
    public void Of_two_scenes_asked_for_at_once_the_first_comes()
    {
        OfflineMgr.InitData("");
        var told = new List<float>();
        string? sceneAtTheEnd = null;
        SceneConfig.SetContinueRequest(true);
        // An unknown name throws at once, and must not count as the first request, since the home
        // scene asked for next still has to come.
        Assert.Throws<ArgumentException>(() => SceneConfig.LoadScene("nowhere", showLoading: true));
        SceneConfig.LoadSceneAsync(SceneConfig.SCENE_HOME, told.Add, () => sceneAtTheEnd = SceneConfig.GetCurScene());
        SceneConfig.LoadScene(SceneConfig.SCENE_SPLASH, showLoading: true);
        bool isLastReleased = false;
        // This request loses to the one for home, yet its callback has to run, because the caller
        // waits for it.
        SceneConfig.LoadSceneAsync(SceneConfig.SCENE_SHOP, progress: null, () => isLastReleased = true);
        Wait(0.5f);

        Assert.Equal((SceneConfig.SCENE_HOME, SceneConfig.SCENE_HOME, false), (sceneAtTheEnd, SceneConfig.GetCurScene(), SceneConfig.m_ContinueRequestExist));
        Assert.Equal((0, 1), (told[0], told[^1]));
        Assert.True(isLastReleased, "its curtain would stay closed for ever");
    }

    [Theory]
    [InlineData(SceneConfig.SCENE_STORY_MODE), InlineData(SceneConfig.SCENE_ARENA)]
    public void Home_can_be_touched_again_after_the_way_back(string from_scene)
    {
        OfflineMgr.InitData("");
        GamePlayerPrefs.SetInt(GamePlayerPrefs.SHOW_WELCOME, 1);
        SceneHome.Open(from_scene);
        Wait(3);
        Assert.True(Tap(SceneHome.instance!, "btnMenu"));
    }

    /// <summary>
    /// Memory turns the rate down at 250 free but not at 251, and battery at 0.1 but not at 0.11. A
    /// battery level of 0 does not count as low and keeps 60.
    /// </summary>
    [Theory]
    [InlineData(0.11f, 251, 60), InlineData(0, 251, 60), InlineData(0.1f, 251, 30), InlineData(1, 250, 30)]
    public void A_machine_at_the_end_of_its_strength_draws_less_often_until_it_has_recovered(float battery, int freeMemory, int frames)
    {
        int drawn = 0;
        ApplicationManager application = ApplicationManager.getInstance();
        (application.Device, application.SetFrameRate) = (new Machine(battery, (8000, freeMemory)), rate => drawn = rate);
        Wait(6);
        // Only the drawn rate drops; the rate the player has configured stays 60.
        Assert.Equal((frames, 60), (drawn, GamePlayerPrefs.GetConfigFPS()));
        application.Device = new Machine(BatteryLevel: 0, (8000, 4000));
        Wait(6);
        Assert.Equal(60, drawn);
    }

    [Fact]
    public void A_tap_in_the_list_of_languages_changes_to_it()
    {
        PopupLanguage popup = PopupLanguage.getInstance();
        popup.Show();
        Wait(0.3f);
        Assert.True(Tap(popup, "btnLanguage_pt"));
        Assert.Equal((false, "pt"), (popup.IsShown, GamePlayerPrefs.GetLocalize()));
    }
}
