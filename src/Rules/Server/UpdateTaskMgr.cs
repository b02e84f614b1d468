using System.Diagnostics;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Tells the game server what changed, one task at a time and in the order in which it happened. Tasks wait in the
/// database, so that neither a bad connection nor the end of the game loses one.
/// </summary>
sealed class UpdateTaskMgr
{
    /// <summary>A task is tried again after so many failures, then no more.</summary>
    public const int TASK_RETRY_COUNT = 5;

    const float FirstCheck = 5, ShortestInterval = 1, LongestInterval = 120;

    /// <summary>Seconds between two times at which everything is told without pauses, and the record although nothing was bought: the hero fights all the time.</summary>
    const double TellsAllEvery = 120;

    Task<bool?> running = Task.FromResult<bool?>(null);
    int troubles;
    double tellsAllAt;
    Action<bool>? taskResultCallback;

    public UpdateTaskMgr()
    {
        Database.WriteWithNextSave(GiveNewTries);
        CheckAgainIn(FirstCheck);
    }

    static DBService Database => DBService.getInstance();

    /// <summary>
    /// What was given up, while the server had troubles perhaps, gets new tries with each start of the game. Older versions left
    /// many that tell the same.
    /// </summary>
    static void GiveNewTries(DBService database)
    {
        var told = new HashSet<(string, string)>();
        foreach (DBUpdateTask task in Enumerable.Reverse(database.GetPendingUpdateTask(0)))
        {
            if (task.type == TaskConstant.TYPE_OVERRIDE && !told.Add((task.name_code, task.data))) database.DeleteUpdateTask(task);
            else if (task.retry_count > TASK_RETRY_COUNT)
            {
                task.retry_count = 0;
                database.UpdateItem(task);
            }
        }
    }

    static List<DBUpdateTask> GivenUp => Database.GetPendingUpdateTask(0).FindAll(task => task.retry_count > TASK_RETRY_COUNT);

    /// <summary>The first call starts the checks.</summary>
    public static UpdateTaskMgr getInstance() => GameSession.Current.Get<UpdateTaskMgr>();

    public static bool IsOnItsWay(DBUpdateTask task) => GameSession.Current.Get<OnItsWay>().TaskId == task.id;

    /// <summary>Does not wait for the next check. The callback hears of this and every later result, until it is replaced.</summary>
    public void ImmediatelyRunTask(Action<bool>? callback)
    {
        taskResultCallback = callback;
        CheckTask(RunOldest).Forget();
    }

    /// <summary>
    /// All that waits, without pauses; false if the server falls silent, or must not hear it. What was given up while it had
    /// troubles gets another try then: whoever leaves this device could not make up for it.
    /// </summary>
    public async Task<bool> TellEverything()
    {
        while (!running.IsCompleted) await Task.WhenAny(running);
        running = TellAll();
        return await running == true;
    }

    static async Task<bool?> TellAll()
    {
        while (await RunOldest() is { } isTold)
            if (!isTold && !APIHelper.MayTellChanges) return false;
        foreach (DBUpdateTask task in GivenUp) await Run(task);
        return true;
    }

    /// <summary>
    /// Belongs after the last frame: the next device goes on from there. What the server does not take in time waits here, and the player is
    /// asked if he has played elsewhere meanwhile.
    /// </summary>
    public void TellAtEnd(TimeSpan patience)
    {
        NoteRecord();
        Database.EndPlaying();
        if (APIService.getInstance() is { IsInside: true } or { IsReachable: false }) return;
        var time = Stopwatch.StartNew();
        for (Task<bool> told = TellEverything(); !told.IsCompleted && time.Elapsed < patience; Thread.Sleep(1)) GameSession.Current.Stage.RunPosted();
    }

    public void ClearCallback() => taskResultCallback = null;

    void CheckAgainIn(float seconds) => CallFuncDelay.CallFunc(seconds, false, () => CheckAgainAndAgain().Forget());

    /// <summary>A server that gives no token, or no answer, is left alone for twice as long each time. An error ends one turn, never all.</summary>
    async Task CheckAgainAndAgain()
    {
        bool? isTold = false;
        try { isTold = await TellWhatIsDue(); }
        catch (Exception error) { Log.Error("The game server could not be told of a change", error); }
        float interval = Math.Max(ShortestInterval, MyFirebase.GetRemoteConfigInt(MyFirebase.SYNC_DATA_INTERVAL, 2));
        troubles = isTold == false && !APIHelper.HasHeardWhoIsNewer ? troubles + 1 : 0;
        CheckAgainIn(Math.Min(interval * MathF.Pow(2, troubles), Math.Max(interval, LongestInterval)));
    }

    Task<bool?> TellWhatIsDue()
    {
        double now = GameSession.Current.Stage.Clock.RealNow;
        if (now < tellsAllAt || APIService.getInstance().IsInside) return CheckTask(RunOldest);
        tellsAllAt = now + TellsAllEvery;
        NoteRecord();
        return CheckTask(TellAll);
    }

    /// <summary>Another device may be playing beside this one, so a login goes first. A save that was replaced has nothing new to tell.</summary>
    static void NoteRecord()
    {
        APIHelper.DoubtWhoIsNewer();
        if (!Database.IsReplaced) DBHelper.ForceSaveGameData();
    }

    /// <summary>None when nothing waits, or another task is on its way.</summary>
    async Task<bool?> CheckTask(Func<Task<bool?>> tell)
    {
        if (!running.IsCompleted) return null;
        bool? result = false;
        try { if (APIService.getInstance().IsReachable) result = await (running = tell()); }
        finally { if (result is { } ok) taskResultCallback?.Invoke(ok); }
        return result;
    }

    /// <summary>None when nothing waits.</summary>
    static async Task<bool?> RunOldest()
    {
        DBService database = Database; // not that of the next session, if this one ends meanwhile
        List<DBUpdateTask> waiting = await BackgroundWork.Run(() => Task.FromResult(database.GetPendingUpdateTask(TASK_RETRY_COUNT)));
        if (waiting is not [var oldest, ..]) return null;
        if (!APIHelper.MayTellChanges) return await APIHelper.MeetServer() ? await RunOldest() : false; // there may be more to tell by then

        // The record says how far the server has everything, so it comes last.
        DBUpdateTask task = waiting.Find(static other => other.name_code != TaskConstant.TASK_UPDATE_GAME_DATA) ?? oldest;
        if (!TaskRunner.CanRun(task))
        {
            SetTaskFailed(task);
            return false;
        }
        return await Run(task);
    }

    /// <summary>A younger one waits that will tell the same thing, as it is then.</summary>
    static bool IsRepeated(DBUpdateTask task) => task.type == TaskConstant.TYPE_OVERRIDE
        && Database.GetPendingTaskByNameCode(task.name_code, task.type, task.data, 0).Exists(other => other.id > task.id);

    static async Task<bool> Run(DBUpdateTask task)
    {
        OnItsWay onItsWay = GameSession.Current.Get<OnItsWay>();
        Answer<BaseResponse> answer = default;
        string player = DBHelper.GetPlayerId();
        onItsWay.TaskId = task.id;
        try { answer = await TaskRunner.Run(task); }
        finally
        {
            onItsWay.TaskId = null;
            if (answer.ok || player == DBHelper.GetPlayerId()) OnTaskComplete(task, answer); // else a sign-in has overtaken it
        }
        if (ErrorCode.EndsToken(answer.error_code)) await APIHelper.MeetServer(); // with the new one it hears the rest
        return answer.ok;
    }

    static void OnTaskComplete(DBUpdateTask task, Answer<BaseResponse> answer)
    {
        SimpleLog.Log("task complete", task.name_code, answer.ok);
        if (answer.error_code == ErrorCode.NO_REPLY) APIHelper.DoubtWhoIsNewer();
        if (answer.ok && task.name_code == TaskConstant.TASK_UPDATE_GAME_DATA) GameStart.NoteTold();
        if (answer.ok && task.name_code == TaskConstant.TASK_UPDATE_PURCHASE_REWARD) DBHelper.KeepGoodCopySoon(); // from now on only the server knows of that letter
        if (answer.ok || IsRepeated(task)) Database.DeleteUpdateTask(task);
        else IncreaseRetry(task);
    }

    static void IncreaseRetry(DBUpdateTask task)
    {
        task.retry_count++;
        Database.UpdateItem(task);
    }

    /// <summary>Another version of the game wrote it; it stays for whoever looks into the file.</summary>
    static void SetTaskFailed(DBUpdateTask task)
    {
        Log.Warning($"No task runner: {task.name_code}");
        task.status = TaskConstant.TASK_STATUS_FAILED;
        Database.UpdateItem(task);
    }

    sealed class OnItsWay
    {
        public int? TaskId;
    }
}
