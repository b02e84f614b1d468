/*
 * Follows the question for a rating from the chapter that triggers it to the stars, and from there
 * to written feedback. The thresholds already asked are kept in a preference as numbers joined by
 * bars, which PopupRate.CheckShow reads and ShowRate extends. The feedback test plays against a
 * local server and looks for the text in its database, and a last test covers the mail link.
 */
namespace Velduran.Tests;

public sealed class FeedbackTests : ScreenTest
{
    static bool IsAsking => PopupRate.Existing is { IsShown: true };

    static string Asked => GamePlayerPrefs.GetString(GamePlayerPrefs.PREF_SHOW_RATE);

    /// <summary>
    /// Gives a popup half a second to appear before the tap, and names the button if the tap fails.
    /// </summary>
    void Tap(string name)
    {
        Wait(0.5f);
        Assert.True(Tap(stage.Root, name), name);
    }

    /// <summary>
    /// Thresholds are compared as whole entries: 1210 contains the digits 121, yet 121 is still
    /// asked. When several are open the lowest comes first, so chapter 141 with 121 done asks 131.
    /// </summary>
    [Theory]
    [InlineData("", 120, null), InlineData("", 121, "121"), InlineData("121", 125, null), InlineData("121", 141, "121|131")]
    [InlineData("1210|131", 135, "1210|131|121"), InlineData("121|131|141|151", 611, null)]
    public void Each_threshold_is_asked_once(string before, int chapter, string? after)
    {
        GamePlayerPrefs.SetString(GamePlayerPrefs.PREF_SHOW_RATE, before);
        // CheckShow answers true when there is nothing left to ask at this chapter.
        Assert.Equal(after == null, PopupRate.CheckShow(chapter));
        if (after == null) return;
        PopupRate.getInstance().ShowRate(chapter);
        session.Restart();
        Assert.Equal(after, Asked);
    }

    [Fact]
    public void The_question_waits_until_a_chapter_has_begun_well_and_is_not_repeated_in_it()
    {
        HomeFeatures.Replace();
        SamplePlayer.At(1, 3, 1);
        GamePlayerPrefs.SetInt(GamePlayerPrefs.PREF_CLICK_RATE, 0);
        SceneConfig.LoadScene(new SceneHome());
        Wait(0.5f);
        BattleController battle = InGameBase.instance!.m_BattleController;
        Assert.False(IsAsking);
        PopupSettings.getInstance().Show();
        // A wave is beaten while another popup is open, and the question must not appear on top of
        // it.
        BeatWave();
        Assert.False(IsAsking);
        PopupSettings.getInstance().Hide();

        battle.StartBattle();
        BeatWave();
        Tap("btnLater");
        Assert.True(TutorialMgr.RestLeft > 0);
        battle.StartBattle();
        BeatWave();
        // The same chapter is begun again and a wave beaten, but the list still holds only 121.
        Assert.Equal((false, "121"), (IsAsking, Asked));

        void BeatWave()
        {
            while (battle.current_wave_index == 0)
            {
                Wait(0.1f);
                // Walks a copy of the list, because a death may take the enemy out of it and a
                // list changed during foreach throws.
                foreach (EnemyController enemy in battle.listAliveEnemy.ToList()) enemy.DoDie();
            }
            Wait(1);
        }
    }

    [Theory]
    [InlineData(4, true), InlineData(5, false)]
    public void Stars_count_only_in_their_own_showing_and_an_answer_ends_the_asking(int stars, bool asksWhy)
    {
        PopupRate.getInstance().ShowRate(121);
        Tap("Star_5");
        Tap("btnLater");
        PopupRate.getInstance().ShowRate(131);
        Tap("btnRate");
        // The five stars of the first showing are forgotten in the second: without a new choice
        // the rate button does nothing, and the question stays open.
        Assert.True(IsAsking && !PopupRate.CheckShow(141));

        Tap($"Star_{stars}");
        Tap("btnRate");
        // Four stars lead on to the feedback popup and five do not. Either answer ends the asking
        // for later thresholds too.
        Assert.Equal((false, asksWhy, true), (IsAsking, PopupFeedback.Existing is { IsShown: true }, PopupRate.CheckShow(141)));
    }

    [Fact]
    public void Feedback_that_cannot_be_sent_is_kept_and_reaches_the_server_later()
    {
        OfflineMgr.InitData("");
        Answers.PlayUntilTold();
        string token = APIHelper.GetPlayerToken();
        // Without its token the player cannot send, so the first attempt has to end in a message.
        APIHelper.ClearPlayerToken();
        PopupSettings.getInstance().Show();
        Tap("btnFeedback");
        foreach (char key in "More cats") stage.Interface.Type(key);
        Tap("btnSend");
        Assert.True(PopupMessage.Existing is { IsShown: true });

        APIHelper.SetPlayerToken(token);
        PopupMessage.HidePopup();
        // Nothing is typed again, so this works only if the popup has kept the text.
        Tap("btnSend");
        Answers.PlayUntil(() => PopupFeedback.Existing == null);
        session.Restart();
        using var file = new ServerFile(Path.Combine(session.Folder, "server", "server.db"));
        // Exactly one row: the failed attempt must not leave a second copy.
        Assert.Equal(1, file.Number("select count(*) from ServerRow where kind = 'feedback' and text like '%More cats%'"));
    }

    /// <summary>
    /// Question mark and equals sign are escaped in the recipient, so the text cannot add fields to
    /// the link. Text that is no address gives null.
    /// </summary>
    [Theory]
    [InlineData("help@example.org", "mailto:help@example.org?subject=A%20b"), InlineData("", null), InlineData("/bin/sh", null)]
    [InlineData("a?attach=x@example.org", "mailto:a%3Fattach%3Dx@example.org?subject=A%20b")]
    public void A_mail_link_names_one_recipient_and_nothing_else(string recipient, string? link) => Assert.Equal(link, WebPage.MailLink(recipient, "A b"));
}
