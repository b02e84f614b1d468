/*
 * Shows a scrolling list of worlds, each a panel with its trial cards side by side, below a short
 * explanation. Show refills the list at each opening, fades the worlds in one after another and
 * then scrolls to where something waits. Each chapter keeps the trials it was filled with, and the
 * search for the scroll target reads them, so UpdateUI has to run before it.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The trials of every world that the player has left behind.</summary>
sealed class UITrials : SingletonPopup<UITrials>
{
    /// <summary>
    /// Seconds between the starts of two neighbours. A fade lasts twice as long, so they overlap:
    /// the third world begins at 0.2 s and is done at 0.4 s.
    /// </summary>
    const float CardAfterCard = 0.1f;

    readonly Column challengeHolder = new(Theme.Gap) { Stretch = Stretch.Width };
    readonly Scroll scroll = new() { Stretch = Stretch.Both };

    /// <summary>
    /// Inactive chapters are passed over, so they neither cost a pause in the fading nor become a
    /// target for scrolling.
    /// </summary>
    IEnumerable<ChallengeModeChapter> Chapters => challengeHolder.Children.OfType<ChallengeModeChapter>().Where(static chapter => chapter.Active);

    public override void Show()
    {
        base.Show();
        UpdateUI();
        foreach ((int index, ChallengeModeChapter chapter) in Chapters.Index())
        {
            // A fade from an earlier opening may still be running and would work against the new
            // one on the same alpha.
            chapter.StopMotions();
            chapter.Alpha = 0;
            chapter.Begin().Wait(index * CardAfterCard).FadeTo(1, 2 * CardAfterCard).InRealTime();
        }
        Start(ScrollToWhatWaits());
    }

    public void UpdateUI() => challengeHolder.Fill(TrialUtils.Worlds, static (ChallengeModeChapter chapter, int world) => chapter.SetChallenge(world));

    protected override UiNode Build()
    {
        scroll.Add(challengeHolder);
        return new PopupFrame("Challenge/title") { new ChallengeRule("rule"), scroll };
    }

    /// <summary>A prize comes before a fight. The cards know their places only after the first picture.</summary>
    IEnumerator<Wait> ScrollToWhatWaits()
    {
        yield return Wait.RealSeconds(0.05f);
        // A prize in a later world beats an open trial in an earlier one: with world 1 open and
        // world 3 won, it scrolls to 3. With neither, the list stays where it is.
        if ((FirstWith(TrialState.Won) ?? FirstWith(TrialState.Open)) is { } chapter) scroll.ScrollTo(chapter);

        ChallengeModeChapter? FirstWith(TrialState state) => Chapters.FirstOrDefault(each => each.listDataChallenge.Any(trial => TrialUtils.StateOf(trial) == state));
    }
}

/// <summary>Says in two lines how the trials go.</summary>
sealed class ChallengeRule : Row
{
    /// <summary>
    /// The term selects both texts: "rule" reads Challenge/rule_Title and Challenge/rule_Desc.
    /// </summary>
    public ChallengeRule(string term) : base(Theme.IconGap)
    {
        (Stretch, Height, Padding) = (Stretch.Width, 96, new(6, 0));
        Compose(new Image("icons/features/trials") { Size = new(80) }, new Column(gap: 0)
        {
            Stretch = Stretch.Width, Align = At.UpperLeft,
            Content = [new Label($"Challenge/{term}_Title", Theme.RowTitle), new Label($"Challenge/{term}_Desc", Theme.Note) { Stretch = Stretch.Width, Lines = 2 }],
        });
    }
}

/// <summary>A world, and its trials side by side.</summary>
sealed class ChallengeModeChapter : Panel
{
    const float InnerWidth = 508;

    readonly ItemWorld itemWorld = new(InnerWidth, pictureHeight: 228) { IsTouchable = false };
    readonly Row listPlay = new(Theme.Gap);

    public ChallengeModeChapter() : base("ui/panel_row")
    {
        Stretch = Stretch.Width;
        Compose(new Column(Theme.Gap) { Stretch = Stretch.Width, Align = At.Middle, Padding = new(12, 12, 12, 20), Content = [itemWorld, listPlay] });
    }

    /// <summary>
    /// Empty until SetChallenge has run, so a search through the chapters finds nothing instead of
    /// meeting null.
    /// </summary>
    public IReadOnlyList<DBChallengeMode> listDataChallenge { get; private set; } = [];

    public void SetChallenge(int world)
    {
        if (DBHelper.GetWorldByIndex(world) is { } config) itemWorld.SetWorldAndName(config);
        // Stored in the same step as it is shown, so the search for what waits judges the very
        // trials on the cards.
        listPlay.Fill(listDataChallenge = DBHelper.GetlistChallengeByChapter(world), static (ChallengePlayItem item, DBChallengeMode trial) => item.SetChallengeMode(trial));
    }
}
