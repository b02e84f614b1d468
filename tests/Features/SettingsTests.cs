/*
 * Checks the settings popup: that its changes act at once and last, that it hides what does not
 * apply, and that it holds the battle only where it should. The tests open popups on a bare stage,
 * tap or point at their nodes, and read the result from the stage clock, the stored preferences or
 * the nodes themselves. The pause tests watch stage.Clock.IsPaused, which the popups share with
 * InGameManager.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class SettingsTests : ScreenTest
{
    /// <summary>
    /// Searches the whole stage, where the base's Tap takes a screen, and fails with the node's
    /// name if the tap does not land. The wait lets the change take effect.
    /// </summary>
    void Tap(string name)
    {
        Assert.True(Tap(stage.Root, name), name);
        Wait(0.3f);
    }

    [Fact]
    public void Every_change_works_at_once_and_is_remembered()
    {
        OfflineMgr.InitData("");
        var label = new Label("Home/menu", Theme.Title);
        // The labels are on the stage before the language changes, so "Música" proves that texts
        // already shown are translated anew.
        stage.Scene.Add(new Canvas("home") { label, new Label("Settings/music", Theme.Title) { Name = "music" } });
        PopupSettings.getInstance().Show();
        Wait(0.5f);
        Tap("toggleMusic");
        Tap("frameRate_0");
        Tap("language");
        Tap("language_1");
        Assert.Equal("Música", ((Label)stage.Root.Find("music")!).Text);

        session.Restart();
        // Read after a restart, so the values come from storage. Sound was never touched and must
        // still be on.
        Assert.Equal((false, true, 30, "pt"), (GameSetting.getInstance().MUSIC, GameSetting.getInstance().SOUND, GamePlayerPrefs.GetConfigFPS(), GamePlayerPrefs.GetLocalize()));
        // The default given is 1, so a 0 can only come from a stored value.
        Assert.Equal(0, GamePlayerPrefs.GetInt("setting_FPS_MODE", 1));
    }

    [Theory]
    [InlineData("Guest", false), InlineData("48213", true)]
    public void Only_a_real_player_number_is_shown(string game_id, bool isShown)
    {
        OfflineMgr.InitData("");
        DBPlayer player = DBHelper.GetPlayer()!;
        (player.username, player.game_id) = ("Mira", game_id);
        DBHelper.SavePlayer(player);
        PopupUserInfo.getInstance().Show();
        Assert.Equal(isShown, PopupUserInfo.getInstance().Find("btnCopyID")!.IsAwake);
    }

    [Fact]
    public void Nothing_is_offered_that_this_device_cannot_do()
    {
        PopupSettings settings = PopupSettings.getInstance();
        settings.Show();
        Assert.All(["toggleNotification", "btnSupport", "btnPrivacy"], name => Assert.False(settings.Find(name)!.IsAwake, name));
    }

    [Fact]
    public void A_button_is_lit_while_the_mouse_points_at_it()
    {
        PopupSettings settings = PopupSettings.getInstance();
        settings.Show();
        Wait(0.5f);
        var close = (UiNode)settings.Find("btnClose")!;
        // Points are in the button's own coordinates, and Place.Apply turns them into stage ones.
        // The middle lights it only while the mouse hovers, and a point one whole size up and left
        // of its corner does not.
        foreach (var (place, hovers, isLit) in new[] { (close.Size / 2, true, true), (close.Size / 2, false, false), (close.Size / 2, true, true), (-close.Size, true, false) })
        {
            Finger.Hovers = hovers;
            Finger.See(close.Place.Apply(place), isDown: false);
            Wait(0.02f);
            Assert.Equal(isLit, close.IsLit);
        }
    }

    [Theory]
    [InlineData(true, "from the header over the battle")]
    [InlineData(false, "from the menu")]
    public void The_battle_may_wait_while_they_are_open(bool isInGame, string why)
    {
        PopupSettings.getInstance().ShowSettings(isInGame);
        double opened = stage.Clock.Now;
        Wait(0.5f);
        // Reads as (Now == opened) == isInGame: opened from the battle, the clock must not have
        // moved in half a second; opened from the menu, it must have.
        Assert.True(stage.Clock.Now == opened == isInGame, why);

        Tap("btnClose");
        Assert.False(stage.Clock.IsPaused);
    }

    [Fact]
    public void The_battle_waits_for_the_menus_way_to_them_the_welcome_and_the_question_for_stars()
    {
        foreach (Action open in (Action[])[SettingsHome.Tile.Open!, () => PopupWelcome.ShowOnce(), () => PopupRate.getInstance().ShowRate(121)])
        {
            open();
            Assert.True(stage.Clock.IsPaused);
            PopupManager.getInstance().HideAll();
            Wait(0.5f);
            // Each pause has to be over before the next round, or the following check would pass
            // on the former popup's pause.
            Assert.False(stage.Clock.IsPaused);
        }
    }

    [Fact]
    public void Their_pause_lasts_as_long_as_they_are_open_and_ends_no_other()
    {
        InGameManager game = InGameManager.getInstance();
        PopupSettings settings = PopupSettings.getInstance();
        settings.ShowSettings(isInGame: true);
        // The game never paused by itself here, so its resume must leave the popup's pause alone.
        game.ResumeGame();
        Assert.True(stage.Clock.IsPaused, "somebody else's pause has ended");

        // Now both hold a pause at once; hiding the popup may give back only its own.
        game.PauseGame();
        settings.Hide();
        Assert.True(stage.Clock.IsPaused, "somebody else's pause goes on");

        game.ResumeGame();
        settings.ShowSettings(isInGame: true);
        // Shown a second time without a Hide between, and in the other mode. One Hide must still
        // release the pause taken by the first.
        settings.ShowSettings(isInGame: false);
        settings.Hide();
        Assert.False(stage.Clock.IsPaused, "opened twice");

        settings.ShowSettings(isInGame: true);
        // Goes away without Hide, so the pause has to be released on this path as well.
        settings.Destroy();
        Assert.False(stage.Clock.IsPaused, "destroyed while open");
    }

    /// <summary>
    /// Of these addresses only the https one passes; plain http, a file address, a bare path and
    /// the empty text are refused.
    /// </summary>
    [Theory]
    [InlineData("https://example.com/help", true)]
    [InlineData("http://example.com", false)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/usr/bin/true", false)]
    [InlineData("", false)]
    public void Only_safe_pages_open(string address, bool isSafe) => Assert.Equal(isSafe, WebPage.IsSafe(address));
}
