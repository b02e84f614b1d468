/*
 * Plays a nine-frame comic over the screen and then loads the home scene. ShowIntro reveals the
 * first frame and starts a waiting routine; when its time is up, or when the player taps, PlayFrom
 * replaces that routine and reveals the next frame. The waiting, the taps and the skip button all
 * finish in OnAnimComplete, and isOver keeps that from happening twice. The popup stays up while
 * the home scene loads, and Hide then destroys it.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Why the knight sets out: a comic of two pages without words, which plays by itself or tap by tap and ends at home.</summary>
sealed class PopupStoryIntro : SingletonPopup<PopupStoryIntro>
{
    /// <summary>
    /// The page turn has to agree with Build: frame 5 is frames[4], the first one placed on
    /// secondPage.
    /// </summary>
    const int m_AnimFrame = 9, m_NextPageFrame = 5;
    const float m_TimeShowSkip = 2, PopSeconds = 0.3f, HoldSeconds = 1.5f, TurnSeconds = 0.3f, Gutter = 12, Outline = 6;
    const string Screen = "StoryIntro";

    readonly UiNode[] frames = [.. Enumerable.Range(1, m_AnimFrame).Select(NewFrame)];
    readonly Button m_BtnSkip = new("btnSkip", Style.Sand, "Common/skip") { Size = new(160, 68), Anchor = At.LowerRight, Margin = new(16, 32), IsBack = true };
    Column firstPage = null!, secondPage = null!;
    Routine? playing;
    double m_TimeStart;
    /// <summary>
    /// Once true it stays so: Hide destroys the popup instead of preparing it for another showing.
    /// </summary>
    bool isOver;

    public static readonly Sample Sample = Sample.OverHome("intro", static () => SamplePlayer.At(1, 1, 1), new()
    {
        ["play"] = static _ => getInstance().ShowIntro(),
    });

    public static readonly BackRoom Room = new(Wing.Scenes, "Story intro", Sample);

    /// <summary>The one that is being told, from 1.</summary>
    public int current_frame { get; private set; }

    double SecondsSoFar => MyUtils.GetCurrentTimeInSeconds() - m_TimeStart;

    public void ShowIntro()
    {
        if (IsShown) return;
        Show();
        (m_TimeStart, m_BtnSkip.Active) = (MyUtils.GetCurrentTimeInSeconds(), false);
        PlayFrom(1);
        Start(OfferSkip());
        SoundConfig.getInstance().PlayMusicStoryIntro();
        QZGameLog.LogEvent("tut_show_intro");
        QZGameLog.LogScreen(Screen, SceneConfig.SCENE_SPLASH);
    }

    /// <summary>A tap anywhere: on to the next frame.</summary>
    public void OnClickSkip()
    {
        // The popup still covers the screen while the home scene loads, so taps can arrive after
        // the end.
        if (isOver) return;
        QZGameLog.LogEvent("tut_click_next_intro", ("time_next", SecondsSoFar));
        if (current_frame >= m_AnimFrame) OnAnimComplete();
        else PlayFrom(current_frame + 1);
    }

    public void OnClickSkipAll() => End("tut_click_skip_intro", "time_skip");

    /// <summary>It begins with empty pages each time.</summary>
    public override void Hide()
    {
        base.Hide();
        Destroy();
    }

    protected override UiNode Build()
    {
        // The second page is in place from the start but shows nothing, as its frames have Alpha 0
        // until Reveal fades them in.
        firstPage = NewPage(frames[0], new Row(Gutter) { frames[1], frames[2] }, frames[3]);
        secondPage = NewPage(new Row(Gutter) { frames[4], frames[5] }, frames[6], frames[7], frames[8]);
        m_BtnSkip.OnClick = OnClickSkipAll;
        var paper = new Area(new(0xff, 0xf2, 0xd4), new(0xf9, 0xdf, 0xae))
        {
            Stretch = Stretch.Both,
            Content = [new TouchArea("btnNext") { Stretch = Stretch.Both, OnClick = OnClickSkip }, secondPage, firstPage, m_BtnSkip],
        };
        paper.Add(new BattlePause());
        return paper;
    }

    /// <summary>
    /// Silent, because Reveal already plays a stamp for frame 1.
    /// </summary>
    protected override void PlayPopupSound() { }

    static Column NewPage(params UiNode[] rows) => new(Gutter) { Anchor = At.Middle, Position = new(0, -38), Content = rows };

    static UiNode NewFrame(int number)
    {
        Picture picture = ArtStore.Shared.Get($"banners/story_{number}");
        return new()
        {
            Size = picture.Size, Alpha = 0,
            Content =
            [
                new Cutout((Picture?)null) { Size = picture.Size + new Vector2(Outline), Anchor = At.Middle, Margin = -Outline / 2, Radius = Outline, Color = Theme.Plum },
                new Cutout(picture) { Stretch = Stretch.Both, Margin = Outline / 2, Radius = 1 },
            ],
        };
    }

    void PlayFrom(int frame)
    {
        // Without this a tap would leave the old wait running, and it would later move the story
        // on a second time.
        playing?.Stop();
        Reveal(frame);
        playing = Start(GoOn());
    }

    IEnumerator<Wait> GoOn()
    {
        // Counted from the reveal: 0.3 + 1.5 = 1.8 seconds a frame, so an untouched story takes
        // about 16.2 seconds. Frame 5 spends 0.3 of its share on the page turn.
        yield return Wait.RealSeconds(PopSeconds + HoldSeconds);
        // PlayFrom stops this very routine and starts another, so nothing should follow it here.
        if (current_frame < m_AnimFrame) PlayFrom(current_frame + 1);
        else End("tut_complete_intro", "time_complete");
    }

    IEnumerator<Wait> OfferSkip()
    {
        // Runs beside the story: untouched, frame 2 has come at 1.8 seconds when the button
        // appears at 2.
        yield return Wait.RealSeconds(m_TimeShowSkip);
        m_BtnSkip.Active = true;
        m_BtnSkip.PopIn(0);
    }

    void Reveal(int number)
    {
        current_frame = number;
        bool turnsPage = number == m_NextPageFrame;
        if (turnsPage) firstPage.MoveTo(firstPage.Position with { X = -Size.X }, TurnSeconds, Ease.InQuad).InRealTime().Then.Call(() => firstPage.Active = false);
        UiNode frame = frames[number - 1];
        frame.Scale = new(0.9f);
        // Frame 5 waits until the first page has slid away; the others pop in at once.
        frame.Begin().Wait(turnsPage ? TurnSeconds : 0).ScaleTo(1, PopSeconds, Ease.OutBack).FadeTo(1, PopSeconds / 2).InRealTime();
        if (number is 3 or 5) Rumble(turnsPage ? secondPage : firstPage, turnsPage ? TurnSeconds : 0);

        SoundConfig sounds = SoundConfig.getInstance();
        if (turnsPage) sounds.PlaySoundLetterAway();
        else if (number == 3) sounds.PlaySoundDragonFire();
        else sounds.PlaySoundStamp();
    }

    /// <summary>The dragon and the knight's wrath shake the page.</summary>
    static void Rumble(UiNode page, float delay) =>
        page.Begin().Wait(delay).Count(0, 1, 0.5f, part => page.Rotation = 1.2f * MathF.Sin(part * 28) * (1 - part), Ease.Linear).InRealTime();

    void End(string report, string time)
    {
        if (isOver) return;
        QZGameLog.LogEvent(report, (time, SecondsSoFar));
        OnAnimComplete();
    }

    /// <summary>The last page stays until the home screen is there.</summary>
    void OnAnimComplete()
    {
        isOver = true;
        playing?.Stop();
        QZGameLog.LogScreen(SceneConfig.SCENE_STORY_MODE, Screen);
        SoundConfig.getInstance().StopAllMusic();
        OfflineLogic.CountPlay(GameMode.StoryMode, world: 1);
        DBHelper.SaveSoon();
        // If another scene is already on its way, this request is refused, but Hide still runs
        // when that one has come. It also runs if building the scene throws.
        SceneConfig.LoadSceneAsync(SceneConfig.SCENE_HOME, progress: null, finish: Hide);
    }
}
