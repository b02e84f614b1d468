/*
 * Checks that the story intro ends at home with one play counted, whether it runs by itself, is
 * tapped through or is skipped, and that with its flag on a second start does not tell it again.
 * Both tests restart the session, so the final state is read back from the stored save.
 */
namespace Velduran.Tests;

/// <summary>
/// The flag is static, so these tests belong to a collection, whose tests xUnit runs one after the
/// other.
/// </summary>
[Collection(nameof(ChangesTheProgram))]
public sealed class StoryIntroTests : ScreenTest
{
    static (int, int) Plays => (Player.play_story_mode_count, Player.GetGamePlayCount(GameMode.StoryMode, 1).m_PlayCount);

    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    [Theory]
    [InlineData(0, false, "by itself")]
    [InlineData(1, false, "by itself after a tap on the first page")]
    [InlineData(12, false, "by more taps than there are frames")]
    [InlineData(0, true, "by skipping twice")]
    public void It_ends_at_home_with_one_play_counted(int taps, bool skips, string how)
    {
        OfflineMgr.InitData("");
        PopupStoryIntro intro = PopupStoryIntro.getInstance();
        intro.ShowIntro();
        Wait(1.9f);
        Assert.Equal((2, false), (intro.current_frame, intro.Find("btnSkip")!.Active));
        Wait(0.6f);
        for (int i = 0; i < taps; i++) Assert.True(Tap(intro, "btnNext"));
        for (int i = 0; i < 2 && skips; i++) Assert.True(Tap(intro, "btnSkip"));
        // The play must count when the intro ends and not before: 0 or 1 tap leaves pages to run,
        // so Plays is not yet (1, 1), while 12 taps or two skips finish it at once.
        bool endsAtOnce = skips || taps > 8;
        Assert.True(endsAtOnce == (Plays == (1, 1)), how);

        if (!endsAtOnce) Wait(14);
        Answers.PlayUntil(static () => SceneHome.instance != null);
        Assert.Null(PopupStoryIntro.Existing);
        session.Restart();
        Assert.Equal((1, 1), Plays);
    }

    [Fact]
    public void With_its_flag_only_the_first_start_tells_it()
    {
        Constants.ENABLE_INTRO_STORY = true;
        try
        {
            stage.Open(new SceneSplash());
            Answers.PlayUntil(static () => PopupStoryIntro.Existing != null);
            Assert.Equal((0, 0), Plays);
            PopupStoryIntro.getInstance().OnClickSkipAll();
            session.Restart();
            GameSession.Current.Stage.Open(new SceneSplash());
            // Waiting for either outcome lets a repeated intro fail the assertion below instead of
            // keeping the wait going.
            Answers.PlayUntil(static () => SceneHome.instance != null || PopupStoryIntro.Existing != null);
            Assert.Null(PopupStoryIntro.Existing);
        }
        finally { Constants.ENABLE_INTRO_STORY = false; }
    }
}
