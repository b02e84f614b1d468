/*
 * Shows the fair's quests as claimable rows under the Jester, who attacks when a claim is
 * revealed. Read turns the stored quests into Claimable items, and both the list and the height of
 * its board are worked out from it. The owner calls UpdateUIMissions to refresh them and hears of
 * claims through onChanged.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The fair's tasks, which the Jester hands out. Each returns with a higher goal when it is claimed.</summary>
sealed class FairTasks : UiNode
{
    const float MostInSight = 3.5f;

    readonly ClaimList<RevealingClaimRow> list;
    readonly AnimHeroUI jester = new(pointsPerUnit: 160) { Size = new(300, 320), Origin = At.Bottom, Margin = new(0, 10, 0, -4) };
    readonly Panel board;

    public FairTasks(Action onChanged)
    {
        list = new(Read) { OnChanged = onChanged, OnRevealed = jester.Attack };
        jester.ShowAnimHero("Jester");
        var speech = new Panel("ui/panel_row")
        {
            Size = new(440, 104),
            Content = [new Label("SeasonEvent/tasks_desc", Theme.RowTitle) { Stretch = Stretch.Both, Lines = 2, Align = At.Middle, Margin = new(24, 8, 24, 14) }],
        };
        board = new("ui/panel_dark") { Width = 608, Padding = 8, Content = [list.InScroll()] };
        Compose(new Column(gap: 0) { Stretch = Stretch.Both, Align = At.Bottom, Content = [speech, jester, board] });
    }

    public static IEnumerable<Claimable> Read()
    {
        foreach (DBSeasonEventQuest quest in DBHelper.GetDBSeasonEventQuest())
        {
            // A quest whose type is not recognised gets no row.
            if (SeasonEventUtils.TypeOf(quest) is not { } type) continue;
            // A next goal of 0 marks the row as claimed. The claim action captures this goal, so
            // it asks for the goal that the row showed.
            int goal = SeasonEventUtils.NextGoal(quest);
            yield return new(quest.questId, FairHome.Words("season_event_quest_desc_" + type, Readable.Number(goal)), SeasonEventUtils.Progress(quest), goal,
                quest.rewards.Shown(), () => OfflineLogic.ClaimSeasonEventQuest(type, goal))
            {
                IsClaimed = goal == 0, GoTo = Go.To(type),
            };
        }
    }

    public void UpdateUIMissions()
    {
        // Two quests give a board two rows high; five give 3.5 rows, and the rest is reached by
        // scrolling.
        board.Height = Math.Min(Read().Count(), MostInSight) * (ClaimRow.RowHeight + 6) + 22;
        list.UpdateUI();
    }
}
