using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Plays one tutorial at a time, step by step. The steps are rows of <see cref="DBTutorialAction"/>, and
/// <see cref="PopupTutorialMask"/> shows them. A player who goes another way is led back from there, but not for ever.
/// </summary>
static class TutorialMgr
{
    const string RunningKey = "tut_running", PauseReason = "tutorial";
    const int MostDetours = 5;

    static State Now => GameSession.Current.Get<State>();

    public static bool IsTutorialOpened(string tutorial_name_code) => UserData.GetDataInt("tut_" + tutorial_name_code, 0) > 0;

    public static void SetTutorialOpened(string tutorial_name_code) => UserData.SetDataInt("tut_" + tutorial_name_code, 1);

    /// <summary>False while another one is running.</summary>
    public static bool ShowTutorial(string name_code)
    {
        if (Now.Tutorial != null || DBHelper.GetTutorialByNameCode(name_code) is not { } tutorial) return false;
        List<DBTutorialAction> steps = DBHelper.GetTutorialActions(tutorial.tutorialId);
        if (steps.Count == 0) return false;
        (Now.Tutorial, Now.Steps, Now.Detours) = (tutorial, steps, 0);
        UserData.SetDataString(RunningKey, tutorial.name_code);
        QZGameLog.LogTutorialStart(tutorial.tutorialId.ToString());
        ShowAction(0);
        return true;
    }

    /// <summary>Goes on after the game was closed in the middle of a tutorial.</summary>
    public static bool Resume() =>
        UserData.GetDataString(RunningKey, "") is { Length: > 0 } name && !IsTutorialOpened(name) && ShowTutorial(name);

    public static void NextAction()
    {
        if (Now.Tutorial != null) ShowAction(Now.Index + 1);
    }

    /// <summary>The player wants no help.</summary>
    public static void Skip()
    {
        if (Now.Tutorial != null) CloseTutorial();
    }

    /// <summary>
    /// What the step points at is not there, or not any more. The hand goes to the last place on the way there that is in
    /// reach; where there is no way back, the step is left out.
    /// </summary>
    public static void TargetNull()
    {
        State now = Now;
        if (now.Tutorial is not { } tutorial) return;
        Log.Info($"Tutorial {tutorial.name_code}, step {now.Index}: {now.Steps[now.Index].target_name} is not there.");
        int needed = TutorialGoals.PassReached(tutorial.tutorialId, 0), back = now.Index - 1;
        while (back >= needed && (now.Steps[back].action != "click" || TutorialTarget.FindInReach(now.Steps[back], back) == null)) back--;
        if (++now.Detours > MostDetours) CloseTutorial();
        else if (needed > now.Index) ShowAction(needed);
        else ShowAction(back >= needed && TutorialGoals.Has(tutorial.tutorialId) ? back : now.Index + 1);
    }

    public static string GetMessage(DBTutorialAction action) =>
        LanguageUtils.GetLocalizeShort($"tut_{action.tutorialId}_{action.data.show_text}", LanguageCategory.Tutorial);

    static void ShowAction(int index)
    {
        State now = Now;
        int id = now.Tutorial!.tutorialId;
        now.Index = index = TutorialGoals.PassReached(id, index);
        if (index >= now.Steps.Count)
        {
            QZGameLog.LogTutorialComplete(id.ToString(), 0);
            CloseTutorial();
            return;
        }
        DBTutorialAction step = now.Steps[index];
        if (TutorialTarget.IsPageOpen(step))
        {
            ShowAction(index + 1);
            return;
        }
        Prepare(id, index);
        GameSession.Current.Stage.Clock.SetSpeed(PauseReason, step.data.pause_game > 0 ? 0 : 1);
        PopupTutorialMask.getInstance().ShowDelay(step, index);
    }

    /// <summary>What some steps need beyond their row.</summary>
    static void Prepare(int tutorialId, int index)
    {
        switch (tutorialId, index)
        {
            case (1, 2): QZGameLog.LogEvent("tutorial_gear"); break;
            case (4, 3): QZGameLog.LogEvent("tutorial_skill"); break;
            case (11, 3): QZGameLog.LogEvent("tutorial_pet"); break;
            case (26, 3): SceneHome.instance?.ShowDefeat(); break;
        }
    }

    /// <summary>However it ended, it does not come again.</summary>
    static void CloseTutorial()
    {
        SetTutorialOpened(Now.Tutorial!.name_code);
        UserData.ClearKey(RunningKey);
        (Now.Tutorial, Now.Steps) = (null, []);
        GameSession.Current.Stage.Clock.SetSpeed(PauseReason, 1);
        PopupTutorialMask.getInstance().Hide();
    }

    sealed class State
    {
        public DBTutorial? Tutorial;
        public List<DBTutorialAction> Steps = [];
        public int Index, Detours;
    }
}
