namespace Velduran;

enum BPTaskType { Daily, Weekly }

// The tasks that are drawn for each day and week, and what they count.
static partial class BattlePassUtils
{
    static readonly RowsBy<DBBattlePassTask, (int season, BattlePassQuestVariable? action)> tasksByAction = new(row => (row.season, ActionOf(row)));

    /// <summary>Those that the player has drawn.</summary>
    public static List<DBBattlePassTask> GetListPlayerBpTask(BPTaskType type) => [.. AllTasks(type).Where(static task => StateOf(task) != null)];

    public static BPTaskType TypeOf(DBBattlePassTask task) =>
        task.type.Equals(nameof(BPTaskType.Weekly), StringComparison.OrdinalIgnoreCase) ? BPTaskType.Weekly : BPTaskType.Daily;

    public static BattlePassQuestVariable? ActionOf(DBBattlePassTask task) =>
        Enum.TryParse(task.action, ignoreCase: true, out BattlePassQuestVariable action) ? action : null;

    public static int GetQuestPoint(DBBattlePassTask task) => StateOf(task)?.Point ?? 0;

    public static bool IsClaimQuest(DBBattlePassTask task) => StateOf(task) is { IsClaimed: > 0 };

    /// <summary>Weekly tasks count for everybody, but pay only those who have bought the pass.</summary>
    public static bool NeedsPremium(DBBattlePassTask task) => TypeOf(task) == BPTaskType.Weekly && !IsPurchasedBP();

    /// <summary>At the top of the pass there is nothing left for its tasks to pay.</summary>
    public static bool CanClaimQuest(DBBattlePassTask task) =>
        task.season == Running?.Config.season && !IsAtTop && StateOf(task) is { IsComplete: > 0, IsClaimed: 0 } && !NeedsPremium(task)
        && OfflineLogic.Pays(task.rewards, task.action);

    public static bool HasUnclaimQuest() => AllTasks(BPTaskType.Daily).Any(CanClaimQuest) || AllTasks(BPTaskType.Weekly).Any(CanClaimQuest);

    public static void SetClaimQuest(DBBattlePassTask task) => StateOf(task)?.IsClaimed = 1;

    /// <summary>Points for every drawn task that asks for this. Each kill comes here, so nothing is made or searched.</summary>
    public static void RecordAddBattlePassQuest(BattlePassQuestVariable variable, int addPoint) => Record(variable, addPoint, isAdded: true);

    public static void RecordSetBattlePassQuest(BattlePassQuestVariable variable, int point) => Record(variable, point, isAdded: false);

    static void Record(BattlePassQuestVariable variable, int points, bool isAdded)
    {
        if (Player == null || Running is not { } season) return;
        IReadOnlyList<DBBattlePassTask> tasks = tasksByAction.All((season.Config.season, variable));
        for (int i = 0; i < tasks.Count; i++)
        {
            if (StateOf(tasks[i]) is not { } state) continue;
            state.Point = isAdded ? state.Point + points : points;
            state.IsComplete = state.Point >= tasks[i].goal ? 1 : 0;
        }
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_UPDATE_BATTLE_PASS_QUEST);
    }

    static bool CheckAndRestDailyTask(DBUserProperty player) => Renew(BPTaskType.Daily, ref player.bp_current_day, GetBattlePassCurrentDay());

    static bool CheckAndResetWeeklyTask(DBUserProperty player) => Renew(BPTaskType.Weekly, ref player.bp_current_week, GetBattlePassCurrentWeek());

    /// <summary>A clock that was set back brings no new tasks, but the next midnight does.</summary>
    static bool Renew(BPTaskType type, ref int last, int now)
    {
        bool isDue = last < now || Drawn(type) is { Count: 0 } && AllTasks(type).Count > 0;
        last = now;
        if (isDue) DrawTasks(type);
        return isDue;
    }

    static void DrawTasks(BPTaskType type)
    {
        if (Drawn(type) is not { } drawn) return;
        int count = type == BPTaskType.Daily ? DBHelper.GetConfigInt("num_bp_daily_task", 3) : DBHelper.GetConfigInt("num_bp_weekly_task", 2);
        DBBattlePassTask[] tasks = [.. AllTasks(type)];
        Dice.Shuffle(tasks.AsSpan());
        drawn.Clear();
        foreach (DBBattlePassTask task in tasks.Take(count)) drawn[$"BpTask-{task.quest_id}"] = new() { QuestId = task.quest_id };
    }

    static List<DBBattlePassTask> AllTasks(BPTaskType type) =>
        Running is { } season ? DBHelper.GetListDBBattlePassTaskForType(season.Config.season, type.ToString()) : [];

    static Dictionary<string, PlayerBattlePassTaskData>? Drawn(BPTaskType type) => type == BPTaskType.Weekly ? Player?.bp_weekly_task : Player?.bp_daily_tasks;

    /// <summary>None for a task that the player has not drawn.</summary>
    static PlayerBattlePassTaskData? StateOf(DBBattlePassTask task)
    {
        if (Drawn(TypeOf(task)) is not { } drawn) return null;
        foreach (PlayerBattlePassTaskData state in drawn.Values)
            if (state.QuestId == task.quest_id) return state;
        return null;
    }
}
