/*
 * Shows the journal's quests as a list of claims, with a count and a bar above it. Quests turns
 * each record into a Claimable through TaskOf, and the list gets the method itself rather than a
 * finished list. The count is written when the popup is shown and again through OnChanged when the
 * list reports a change.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A chain of long quests about the castle and the Knight. The open one stands at the top, the locked ones wait below it.</summary>
sealed class PopupGrowthJournal : SingletonPopup<PopupGrowthJournal>
{
    /// <summary>
    /// The usual notice asks for tokens and chests, so the journal puts its own question in its
    /// place.
    /// </summary>
    public static readonly HubEntry Entry = new(MiniEventType.GrowthJournal, "banners/GrowthJournal", static () => getInstance().Show())
    {
        Notice = MiniEventUtils.HasGrowthJournalReward,
    };

    readonly Label txtQuestCount = new("", Theme.Title.Sized(22)) { Position = new(20, 16), Size = new(236, 36) };
    readonly FillBar written = new(Style.Yellow) { Position = new(18, 58), Size = new(196, 26) };
    readonly ClaimList<MarkedClaimRow> quests;

    public PopupGrowthJournal() => quests = new(Quests) { OnChanged = ShowCount };

    /// <summary>
    /// Serves both as the number of claimed quests and as the id of the last one, which holds as
    /// long as ids run from 1 without gaps and are claimed in order.
    /// </summary>
    static int Claimed => DBHelper.GetGameData()!.data!.claimed_growth_journal_quest;

    public static IEnumerable<Claimable> Quests() => DBHelper.GetListDBGrowthJournal().Select(TaskOf);

    public override void Show()
    {
        base.Show();
        quests.ShowFromTop();
        ShowCount();
    }

    protected override UiNode Build() => new PopupFrame("GrowthJournal/title")
    {
        FrameHeight = 1010, Gap = 6, RibbonStyle = Style.Green,
        Content =
        [
            new UiNode
            {
                Size = new(532, 122),
                Content =
                [
                    new FramedPicture("banners/GrowthJournal") { Stretch = Stretch.Both },
                    txtQuestCount, written,
                ],
            },
            new Label("GrowthJournal/desc", Theme.Note) { Stretch = Stretch.Width, Align = At.Middle },
            quests.InScroll(sticksOut: true),
        ],
    };

    void ShowCount()
    {
        int all = DBHelper.GetListDBGrowthJournal().Count;
        txtQuestCount.Write($"{LanguageUtils.GetLocalizeShort("quest_complete", LanguageCategory.Default)}: {Claimed}/{all}");
        // The bar gets no text, as the label above it already has the numbers.
        written.SetValue(Claimed, all, "");
    }

    static Claimable TaskOf(DBGrowthJournal quest)
    {
        // A type that is no known word counts as None instead of failing.
        GrowthJournalVariable variable = Word.Of<GrowthJournalVariable>(quest.quest_type) ?? GrowthJournalVariable.None;
        return new($"quest_{quest.quest_id}", Describe(quest), DBHelper.GetGrowthJournalQuestPoint(variable), quest.goal, quest.rewards.Shown(),
            () => OfflineLogic.ClaimGrowthJournalQuest(quest))
        {
            IsClaimed = DBHelper.IsGrowthJournalQuestClaimed(quest.quest_id),
            IsLocked = quest.quest_id > Claimed + 1,
            GoTo = Go.To(variable),
        };
    }

    /// <summary>
    /// Without a translation the English pattern is used; either way the goal takes the place of
    /// {0}.
    /// </summary>
    static string Describe(DBGrowthJournal quest) => string.Format(
        LanguageUtils.GetLocalizeString("growth_journal_quest_desc_" + quest.quest_type, "Complete {0} " + quest.quest_type, LanguageCategory.GrowthJournal), quest.goal);
}
