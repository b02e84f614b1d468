/*
 * Writes the time at once but the score with a delay: each text that Add sends off carries the
 * score to be written when it lands, so what is shown trails the game by up to a flight. Texts and
 * their motions share an index and are used in turn as a ring, in which nextText is the oldest.
 * Clear readies the board for a round, and ComeToRest closes one.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Score and time of a round. Points fly here from the hole where they were won, and count when they arrive.</summary>
sealed class MoleScoreboard : UiNode
{
    const int FlyTexts = 15;
    const float FlightSeconds = 1, Hurry = 5;

    static readonly Vector2 flySize = new(160, 60), starPlace = new(47, 338);

    readonly Label score = NewLabel("txtScore"), time = NewLabel("txtTime");
    readonly Image clock = new("ui/clock");
    readonly Label[] flyTexts = [.. Enumerable.Range(0, FlyTexts).Select(static _ => new Label("", Theme.Title.Sized(46)) { Size = flySize, Align = At.Middle, Alpha = 0 })];
    readonly Motion[] flights = new Motion[FlyTexts];
    string scoreWord = "", timeWord = "";
    int nextText, wholeSeconds, shownScore;
    float shownTime;

    public MoleScoreboard()
    {
        (Size, IsTouchable) = (Canvas.Reference, false);
        Compose([NewPlate(new("ui/star_on"), score, x: 40, width: 226), NewPlate(clock, time, x: 402, width: 226), .. flyTexts]);
    }

    public void Clear()
    {
        ReadWords();
        // Finishing the flights writes their scores, so the zero has to come after this.
        ComeToRest();
        WriteScore(0);
    }

    public void ShowTime(float seconds)
    {
        shownTime = seconds;
        time.Write($"{timeWord}: <color={(seconds <= Hurry ? "red" : "white")}>{seconds:0.00}</color>");
        // wholeSeconds still holds the value of the last call: from 4.01 to 3.99 it goes from 4 to
        // 3, and the clock pulses once.
        if ((int)seconds < wholeSeconds && seconds < Hurry) clock.Begin().ScaleTo(1.35f, 0.08f).Then.ScaleTo(1, 0.25f).InRealTime();
        wholeSeconds = (int)seconds;
    }

    /// <param name="from">Where the mole's head was.</param>
    public void Add(MoleBlow blow, Vector2 from)
    {
        int points = blow.Mole.Kind.Points;
        if (points != 0) Fly(from, points > 0 ? Theme.Lime : Theme.Red, blow.WithPoints).Write($"{points:+0;-0}");
        // Sent off after the points, so that the doubled score is the later one to be written. A
        // mole worth 0 that does not double sends nothing.
        if (blow.Mole.Doubles) Fly(from + new Vector2(50, -56), Theme.Gold, blow.Score).Write($"×2");
    }

    /// <summary>What still flies arrives at once: from the oldest on, so that the newest score stays.</summary>
    public void ComeToRest()
    {
        time.Write($"{timeWord}: 0.00");
        // With nextText at 4 the order is 4 to 14, then 0 to 3.
        for (int i = 0; i < FlyTexts; i++) flights[(nextText + i) % FlyTexts].Finish();
    }

    /// <summary>
    /// The words are baked into the written texts, so both are written anew from the values last
    /// shown.
    /// </summary>
    protected override void Created() => NotificationCenter.AddObserver(this, GameEvent.EVENT_LOCALIZE_CHANGE, () =>
    {
        ReadWords();
        WriteScore(shownScore);
        ShowTime(shownTime);
    });

    void ReadWords()
    {
        (scoreWord, timeWord) = (Word("score"), Word("time"));

        static string Word(string name) => LanguageUtils.GetLocalizeShort(name, LanguageCategory.MiniEvent);
    }

    Label Fly(Vector2 from, Color color, int newScore)
    {
        // A sixteenth text within one flight meets a slot still in use; its old score must land
        // before the label is taken over.
        flights[nextText].Finish();
        Label text = flyTexts[nextText];
        (text.Position, text.Color, text.Alpha, text.Scale) = (from - flySize / 2, color, 1, new(1.7f));
        flights[nextText] = text.MoveTo(starPlace - flySize / 2, FlightSeconds, Ease.InOutSine).ScaleTo(1, 0.3f).FadeTo(0.6f, FlightSeconds, Ease.InCubic)
            .Call(() => Arrive(text, newScore)).InRealTime();
        nextText = (nextText + 1) % FlyTexts;
        return text;
    }

    void Arrive(Label text, int newScore)
    {
        // The flight fades only to 0.6, so the text has to be hidden here.
        text.Alpha = 0;
        WriteScore(newScore);
        // Two arrivals can be closer together than the pulse lasts. The score takes the color of
        // the text that landed, then returns to white.
        score.StopMotions();
        score.ScaleTo(1.2f, 0.3f).TintTo(text.Color, 0.1f).Then.ScaleTo(1, 0.3f).TintTo(Color.White, 0.3f).InRealTime();
    }

    void WriteScore(int shown)
    {
        shownScore = shown;
        score.Write($"{scoreWord}: <color=#ffe15c>{shown}</color>");
    }

    static Label NewLabel(string name) => new("", Theme.Title.Sized(26)) { Name = name, Size = new(160, 58), Position = new(46, 2), Pivot = At.Left };

    static Panel NewPlate(Image icon, Label label, float x, float width)
    {
        (icon.Size, icon.Position) = (new(62), new(-24, 1));
        return new("ui/panel_tooltip") { Position = new(x, 306), Size = new(width, 66), Content = [icon, label] };
    }
}
