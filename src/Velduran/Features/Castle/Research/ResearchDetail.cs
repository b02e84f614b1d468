/*
 * Shows one research in a panel at the bottom of the library. Show sets the node and the texts,
 * ShowRise plays a gained level, and the page calls ShowProgress repeatedly to renew the countdown
 * and price. ShowTexts chooses one of three states for the lower row: running with a skip button,
 * ready with time and cost, or complete with a stamp. Whether running is active decides both that
 * choice and whether ShowProgress does anything. The buttons only call the actions handed to the
 * constructor.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The chosen node: what it gives now and next, and the button that begins or ends its research.</summary>
sealed class ResearchDetail : Panel
{
    /// <summary>So much of the tree's height lies behind it.</summary>
    public const float Cover = 318;

    /// <summary>Its lower edge lies outside the window.</summary>
    const float Hidden = 30;

    readonly ResearchItem node = new() { IsTouchable = false, Anchor = At.Top, Position = new(0, 8) };
    readonly Label name = new("", Theme.RowTitle.Sized(28)), boost = new("", Theme.Note.Sized(19));
    readonly Label bonusNow = NewBonus(Theme.RowTitle), bonusNext = NewBonus(Theme.Gain);
    readonly Image arrow = new("ui/arrow_right") { Height = 42 };
    readonly IconText nextTime = new("ui/clock", "", Theme.RowTitle.Sized(26), iconSize: 52) { Anchor = At.Middle, Margin = new(0, 0, 262, 0) };
    readonly Label researching = new("", Theme.RowTitle.Sized(19)) { Width = 330, Position = new(4, 2) };
    readonly FillBar progress = new(Style.Blue) { Size = new(302, 40), Position = new(26, 42), Letters = Theme.Button.Sized(21) };
    readonly CostButton start = NewButton("Research_BtnStart", "Research/start"), skip = NewButton("Research_BtnSkip", "Research/skip");
    readonly Stamp maximum = new("ui/max") { Height = 72, Anchor = At.Middle };
    readonly UiNode running;

    public ResearchDetail(Action onStart, Action onSkip) : base("ui/panel")
    {
        (Size, Anchor, Position, Padding) = (new(628, Cover + Hidden), At.Bottom, new(0, Hidden), new(18, 20, 18, Hidden + 22));
        (start.OnClick, start.OnRefused, skip.OnClick, skip.OnRefused) = (onStart, onStart, onSkip, onSkip);
        running = new() { Content = [researching, progress, new Image("ui/clock") { Height = 56, Position = new(0, 30) }] };
        var bonus = new Panel("ui/panel_row")
        {
            Stretch = Stretch.Width, Height = 78, Anchor = At.Bottom,
            Content = [new Row { Stretch = Stretch.Both, Padding = new(30, 0, 30, 6), Content = [bonusNow, arrow, bonusNext] }],
        };
        Compose(
            new Panel("ui/panel_dark") { Size = new(150, 164), Content = [node] },
            new UiNode { Stretch = Stretch.Width, Height = 164, Margin = new(164, 0, 0, 0), Content = [new Column(gap: 2) { Align = At.UpperLeft, Margin = new(4, 6), Content = [name, boost] }, bonus] },
            new UiNode { Stretch = Stretch.Width, Height = 94, Anchor = At.Bottom, Content = [nextTime, running, start, skip, maximum] });
    }

    public void Show(ResearchType type)
    {
        node.SetResearch(type);
        ShowTexts(type);
    }

    /// <summary>The node that it shows has just gained a level.</summary>
    public void ShowRise()
    {
        // Not SetResearch: that would set the level bar at once and leave no old state to animate
        // from.
        node.ShowRise();
        ShowTexts(node.researchType);
        bonusNow.PopIn(delay: 0);
    }

    /// <summary>The time and the price that run down.</summary>
    public void ShowProgress()
    {
        if (!running.Active) return;
        int price = CastleResearchUtils.SkipPrice;
        // Rounded up, so 0.2 seconds still reads as 1 and zero appears only when no time is left.
        progress.SetValue(CastleResearchUtils.PartDone, 1, Readable.Time(Math.Ceiling(CastleResearchUtils.SecondsLeft)));
        skip.ShowCost("icons/currency/ruby", price > 0 ? Readable.Number(price) : "Shop/Free", DBHelper.GetGameData()!.ruby >= price);
    }

    static Label NewBonus(TextStyle letters) => new("", letters.Sized(27)) { Stretch = Stretch.Width, Align = At.Middle };

    static CostButton NewButton(string name, string text) => new(name, text) { Size = new(244, 94), Anchor = At.Right };

    /// <summary>
    /// Anything but "percent" is written as a whole number: 4.6 becomes "+5".
    /// </summary>
    static string WriteBonus(DBResearch kind, float value) => kind.value_type == "percent" ? ItemEffect.WriteShare(value) : $"+{value:0}";

    void ShowTexts(ResearchType type)
    {
        IReadOnlyList<DBResearch> levels = CastleResearchUtils.LevelsOf(type);
        // Level 1 lies at index 0, so level 3 reads index 2. Level 0 asks for index -1, for which
        // ElementAtOrDefault gives null, and the bonus is then written as 0.
        DBResearch? reached = levels.ElementAtOrDefault(CastleResearchUtils.LevelOf(type) - 1), next = CastleResearchUtils.NextLevelOf(type);
        name.Text = $"Research/{type}";
        boost.Text = levels.Count > 0 ? $"Research/research_{levels[0].boost}_desc" : "";
        bonusNow.Text = levels.Count > 0 ? WriteBonus(levels[0], reached?.value ?? 0) : "";
        arrow.Active = bonusNext.Active = next != null;
        // Set before the next lines, which read running.Active. A running research hides both the
        // start button and the stamp.
        running.Active = skip.Active = CastleResearchUtils.Running == type;
        nextTime.Active = start.Active = next != null && !running.Active;
        // Also true for a kind without levels, if it has no next one.
        maximum.Active = next == null && !running.Active;
        researching.Text = PopupCastleResearch.WriteResearching(type);
        if (next != null) ShowNext(type, next);
        // Comes last, since it returns early unless running has been made active above; a new
        // choice then shows its time without waiting for the next look.
        ShowProgress();
    }

    void ShowNext(ResearchType type, DBResearch next)
    {
        bool isUnlocked = CastleResearchUtils.IsResearchUnlock(type);
        bonusNext.Text = WriteBonus(next, next.value);
        nextTime.Text = Readable.Time(Math.Ceiling(CastleResearchUtils.SecondsFor(next)));
        start.ShowCost("icons/currency/research_material", Readable.Number(next.cost), DBHelper.GetGameData()!.data!.research_material >= next.cost);
        // Added after ShowCost with |= so that a button already off for lack of souls stays off. A
        // lock, or any research under way, turns it off as well.
        start.IsOff |= !isUnlocked || CastleResearchUtils.Running != null;
        start.Icon = isUnlocked ? "" : "ui/lock";
    }
}
