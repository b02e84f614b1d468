/*
 * Decides when to ask for a rating, asks, and acts on the answer. TryShow turns the place in the
 * story into a number and, unless CheckShow holds the question back, calls ShowRate, which notes
 * the reached threshold in the preferences. Choosing stars changes the verdict and frees the rate
 * button; ClickRate then records the answer, which makes CheckShow hold back later questions.
 * Thresholds and those already asked are both kept as lists parted by "|".
 */
using System.Globalization;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Asks for stars, once at each of a few chapters and never again after an answer. Five lead to the store, fewer to a few
/// words for the developers.
/// </summary>
sealed class PopupRate : SingletonPopup<PopupRate>
{
    const int MostStars = 5;

    readonly AnimHeroUI hero = new(pointsPerUnit: 100) { Stretch = Stretch.Both };
    readonly Star star = new(MostStars, size: 76) { userCanChange = true };
    readonly Label verdict = new("", Theme.Note.Sized(20)) { Stretch = Stretch.Width, Align = At.Middle, Margin = new(0, 0, 0, 6) };
    readonly Button btnRate = new("btnRate", Style.Green, "Settings/rate") { Size = new(230, 74), OnRefused = static () => Toast.showToast("Settings/rate_0") };
    /// <summary>
    /// The chapter of the latest question. TryShow reads it through Existing, so it holds back
    /// questions only as long as this popup object exists.
    /// </summary>
    int askedAt;

    public IAppReview Review { get; set; } = new NoAppReview();

    /// <summary>True when the question is held back.</summary>
    /// <param name="chapter">World × 100 + level × 10 + chapter.</param>
    public static bool CheckShow(int chapter) => GamePlayerPrefs.GetInt(GamePlayerPrefs.PREF_CLICK_RATE) >= 1 || chapter != 0 && DueAt(chapter) == null;

    public void ShowRate(int chapter)
    {
        base.Show();
        askedAt = chapter;
        star.ChangeStar(0);
        ShowVerdict(0);
        // Adds one threshold per question, so the list grows from 121 to 121|131. DueAt gives null
        // when none is due, and then nothing is written.
        if (DueAt(chapter) is { } threshold) GamePlayerPrefs.SetString(GamePlayerPrefs.PREF_SHOW_RATE, string.Join('|', Asked().Append(threshold)));
    }

    protected override UiNode Build()
    {
        Add(new BattlePause());
        hero.ShowAnimHero("Knight");
        star.OnChosen = OnStars;
        btnRate.OnClick = () => ClickRate().Forget();
        return new PopupFrame("Settings/rate_title", width: 540)
        {
            new Showcase { Stretch = Stretch.Width, Height = 210, Content = [hero] },
            new Label("Settings/rate_question", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 3, Align = At.Middle, Margin = new(8, 6) },
            star,
            verdict,
            new Row(Theme.Gap) { new Button("btnLater", Style.Sand, "Settings/rate_later") { Size = new(230, 74), IsBack = true, OnClick = Hide }, btnRate },
        };
    }

    /// <summary>Whoever is past several thresholds is asked again in a later chapter, not at every calm moment of this one.</summary>
    public static bool TryShow(StoryBattle story)
    {
        int chapter = story.World * 100 + story.Level * 10 + story.Chapter;
        // With the default thresholds and none asked, chapter 135 is asked for 121. A second call
        // at 135 is stopped by askedAt, while 136 is asked for 131; after that 141 is still out of
        // reach. Without an existing popup the first comparison is false and only CheckShow
        // decides.
        if (chapter <= Existing?.askedAt || CheckShow(chapter)) return false;
        getInstance().ShowRate(chapter);
        return true;
    }

    /// <summary>The first threshold that was reached without the question.</summary>
    static int? DueAt(int chapter) =>
        Numbers(DBHelper.GetConfigString("show_rate_chapter", "121|131|141|151")).Except(Asked()).Cast<int?>().FirstOrDefault(threshold => threshold <= chapter);

    static IEnumerable<int> Asked() => Numbers(GamePlayerPrefs.GetString(GamePlayerPrefs.PREF_SHOW_RATE));

    /// <summary>
    /// Empty entries are dropped, so an empty preference means that nothing was asked yet; text
    /// that is no number becomes 0 instead of throwing.
    /// </summary>
    static IEnumerable<int> Numbers(string list) =>
        list.Split('|', StringSplitOptions.RemoveEmptyEntries).Select(static text => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0);

    void OnStars(int count)
    {
        ShowVerdict(count);
        SoundConfig.getInstance().PlaySoundStar();
        if (count == MostStars) hero.ShowAnimHero("Knight", appear: true);
    }

    /// <summary>
    /// The count picks the text, from rate_0 to rate_5. With no stars the button is off, and a tap
    /// on it shows rate_0 as a toast.
    /// </summary>
    void ShowVerdict(int count) => (verdict.Text, btnRate.IsOff) = ($"Settings/rate_{count}", count == 0);

    async Task ClickRate()
    {
        // Saved before anything is opened, so the answer counts even if the mail, the review or
        // the store does not come up.
        GamePlayerPrefs.SetInt(GamePlayerPrefs.PREF_CLICK_RATE, 1);
        // Fewer than five stars lead to a mail, or to the feedback popup if no mail can be opened.
        // Five try the review first, then the store page, and end with a toast of thanks when
        // neither is available.
        if (star.GetNumActive() < MostStars)
        {
            RemovePopup();
            if (!SendEmail()) PopupFeedback.getInstance().Show();
        }
        else if (await Review.Launch()) CallFuncDelay.CallFunc(0.25f, realtime: true, static () => Existing?.RemovePopup());
        else if (!WebPage.Open(MyFirebase.GetRemoteConfigString(MyFirebase.KEY_STORE_URL)))
        {
            RemovePopup();
            SoundConfig.getInstance().PlaySoundClaimReward();
            Toast.showToast("Settings/rate_thanks", 3);
        }
    }

    static bool SendEmail() => WebPage.WriteMail(DBHelper.GetConfigString("mail_feedback", ""), "Feedback game Velduran");
}
