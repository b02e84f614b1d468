using Velduran.Engine;

namespace Velduran.Tests;

public sealed class SettingsTests : IDisposable
{
    readonly TemporarySession session = new();
    readonly Stage stage = GameSession.Current.Stage;

    public void Dispose() => session.Dispose();

    void Wait(float seconds)
    {
        for (float time = 0; time < seconds; time += 0.02f) stage.Advance(0.02f);
    }

    void Tap(string name)
    {
        Assert.True(stage.Interface.Finger.Tap((UiNode)stage.Root.Find(name)!), name);
        Wait(0.3f);
    }

    [Fact]
    public void Every_change_works_at_once_and_is_remembered()
    {
        OfflineMgr.InitData("");
        var label = new Label("Home/menu", Theme.Title);
        stage.Scene.Add(new Canvas("home") { label, new Label("Settings/music", Theme.Title) { Name = "music" } });
        PopupSettings.getInstance().Show();
        Wait(0.5f);
        Tap("toggleMusic");
        Tap("frameRate_0");
        Tap("language");
        Tap("language_1");
        Assert.Equal("Música", ((Label)stage.Root.Find("music")!).Text);

        session.Restart();
        Assert.Equal((false, true, 30, "pt"), (GameSetting.getInstance().MUSIC, GameSetting.getInstance().SOUND, GamePlayerPrefs.GetConfigFPS(), GamePlayerPrefs.GetLocalize()));
    }

    [Theory]
    [InlineData("https://example.com/help", true)]
    [InlineData("http://example.com", false)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/usr/bin/true", false)]
    [InlineData("", false)]
    public void Only_safe_pages_open(string address, bool isSafe) => Assert.Equal(isSafe, WebPage.IsSafe(address));
}
