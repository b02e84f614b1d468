/*
 * Lists the daily and weekly tasks of the battle pass, or a picture and a note once the top level
 * is reached. Each list gets a function instead of fixed tasks and can ask BattlePassUtils anew on
 * every update. LoadMissions chooses between tasks and note and refreshes both lists, while
 * Reorder just moves the rows. Claims and expired countdowns are passed on to the owner through
 * the two callbacks of the constructor.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The tasks of today and of this week, each group under the time that is left for it.</summary>
sealed class BattlePassQuestPanel : Scroll
{
    readonly ClaimList<ClaimRow> daily, weekly;
    readonly Column tasks = new(gap: 2) { Stretch = Stretch.Width, Padding = new(12, 8) };
    /// <summary>
    /// Hidden until LoadMissions finds the player at the top; it then takes the place of the tasks,
    /// so one of the two is visible at a time.
    /// </summary>
    readonly Column rest = new(gap: 20)
    {
        Stretch = Stretch.Width, Padding = new(12, 14), Active = false,
        Content =
        [
            new Showcase { Stretch = Stretch.Width, Height = 300, Content = [new Image("icons/features/battle_pass") { Size = new(190), Anchor = At.Middle }] },
            new Label("BattlePass/tasks_rest", Theme.RowTitle.Sized(24)) { Stretch = Stretch.Width, Margin = new(30, 0), Lines = 3, Align = At.Middle },
        ],
    };

    public BattlePassQuestPanel(Action onChanged, Action onTimeUp)
    {
        Stretch = Stretch.Both;
        daily = new(() => Tasks(BPTaskType.Daily)) { Stretch = Stretch.Width, OnChanged = onChanged };
        weekly = new(() => Tasks(BPTaskType.Weekly)) { Stretch = Stretch.Width, OnChanged = onChanged };
        // The order here is the order on screen: each heading above its list, with an empty space
        // of 28 between the groups. Both countdowns report to the same callback.
        foreach (UiNode part in new[] { Heading(BPTaskType.Daily, onTimeUp), daily, new UiNode { Height = 28 }, Heading(BPTaskType.Weekly, onTimeUp), weekly }) tasks.Add(part);
        Add(new Column { Stretch = Stretch.Width, Content = [tasks, rest] });
    }

    /// <summary>At the top of the pass they would pay nothing.</summary>
    public void LoadMissions()
    {
        (tasks.Active, rest.Active) = (!BattlePassUtils.IsAtTop, BattlePassUtils.IsAtTop);
        daily.UpdateUI();
        weekly.UpdateUI();
    }

    /// <summary>A task that is finished before the player's eyes slides to its new place.</summary>
    public void Reorder()
    {
        daily.Reorder();
        weekly.Reorder();
    }

    /// <summary>
    /// Turns each stored task into the form that ClaimList shows. The text key is built from the
    /// action in lower case, and only the first reward is drawn. GoTo stays null when the task's
    /// action has nowhere to lead, and GoPremium is set just for tasks that need the premium pass,
    /// where it opens the purchase.
    /// </summary>
    static IEnumerable<Claimable> Tasks(BPTaskType type) => BattlePassUtils.GetListPlayerBpTask(type).Select(static task =>
        new Claimable($"task_{task.quest_id}", "BattlePass/bp_desc_" + task.action.ToLowerInvariant(), BattlePassUtils.GetQuestPoint(task), task.goal,
            task.rewards.Take(1).Shown(), () => OfflineLogic.ClaimBPTask(task))
        {
            IsClaimed = BattlePassUtils.IsClaimQuest(task),
            GoTo = BattlePassUtils.ActionOf(task) is { } action ? Go.To(action) : null,
            GoPremium = BattlePassUtils.NeedsPremium(task) ? PopupBattlePass.getInstance().ClickPurchase : null,
        });

    /// <summary>
    /// The countdown hangs on the label and writes the time left for this type into it, so the two
    /// groups run out independently.
    /// </summary>
    static Row Heading(BPTaskType type, Action onTimeUp)
    {
        var txtTimeRemain = new Label("", Theme.Note.Sized(18));
        txtTimeRemain.Add(new Countdown(() => BattlePassUtils.GetSecondsToNewTasks(type)) { Text = "BattlePass/new_tasks_in", OnEnd = onTimeUp });
        return new(Theme.Gap)
        {
            Stretch = Stretch.Width, Height = 66, Padding = new(10, 0),
            Content =
            [
                new Label("BattlePass/bp_type_" + type.ToString().ToLowerInvariant(), Theme.RowTitle.Sized(24)) { Stretch = Stretch.Width },
                new Image("ui/clock") { Size = new(28) }, txtTimeRemain,
            ],
        };
    }
}
