using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Plays one tutorial at a time, step by step. The steps are rows of <see cref="DBTutorialAction"/>, and
/// <see cref="PopupTutorialMask"/> shows them. A player who goes another way is led back from there, but not for ever.
/// </summary>
static class TutorialMgr
{
    const string UnfinishedKey = "tut_running", PauseReason = "tutorial", FirstLesson = nameof(GameFeature.MainUpgrade);
    const int MostDetours = 5;
    const double MomentOfPlay = 10, ComesBackAfter = 600;

    static State Now => GameSession.Current.Get<State>();

    /// <summary>The name of the running tutorial.</summary>
    public static string? Running => Now.Tutorial?.name_code;

    /// <summary>Seconds for which the player is still left alone after the last one, or after something else that came by itself.</summary>
    public static double RestLeft => Math.Max(0, Now.EndedAt + MomentOfPlay - GameSession.Current.Stage.Clock.RealNow);

    public static void BeginRest() => Now.EndedAt = GameSession.Current.Stage.Clock.RealNow;

    /// <summary>None is running, the last one was a moment ago, and the player has a hand free.</summary>
    public static bool MayBegin => !PopupTutorialMask.m_IsShowing && RestLeft == 0 && ApplicationManager.getInstance().HasAttention;

    /// <summary>Begun and neither learnt nor declined, the last one first.</summary>
    static string[] Unfinished
    {
        get => UserData.GetDataString(UnfinishedKey, "").Split(',', StringSplitOptions.RemoveEmptyEntries);
        set
        {
            if (value.Length > 0) UserData.SetDataString(UnfinishedKey, string.Join(',', value));
            else UserData.ClearKey(UnfinishedKey);
        }
    }

    /// <summary>What the running step asks for is so already.</summary>
    public static bool IsStepDone =>
        Now.Tutorial != null && (TutorialGoals.IsNeedless(Now.Steps[Now.Index].data.step) || TutorialTarget.IsDone(Now.Steps, Now.Index));

    /// <summary>What comes after the running step and its pauses, if that is to be touched.</summary>
    public static UiNode? NextTarget =>
        Now.Steps.Skip(Now.Index + 1).FirstOrDefault(static step => step.action != "wait") is { action: "click" } next ? TutorialTarget.Find(next) : null;

    public static bool IsTutorialOpened(string tutorial_name_code) => DBHelper.IsTutorialOpened(tutorial_name_code);

    public static void SetTutorialOpened(string tutorial_name_code, bool isOpened = true) => DBHelper.SetTutorialOpened(tutorial_name_code, isOpened);

    /// <summary>False while another one is running, after which it comes, and for a while after it came to nothing.</summary>
    /// <param name="onFinish">Runs however it ends.</param>
    public static bool ShowTutorial(string name_code, Action? onStart = null, Action? onFinish = null)
    {
        if (DBHelper.GetTutorialByNameCode(name_code) is not { } tutorial || IsResting(tutorial.name_code)) return false;
        if (Now.Tutorial != null)
        {
            if (Now.Tutorial != tutorial) PutOff(tutorial.name_code);
            return false;
        }
        List<DBTutorialAction> steps = DBHelper.GetTutorialActions(tutorial.tutorialId);
        if (steps.Count == 0 || IsElsewhere(steps[0])) return false;
        (Now.Tutorial, Now.Steps, Now.Detours, Now.HasGap, Now.OnFinish) = (tutorial, steps, 0, false, onFinish ?? TutorialTrigger.SetupTutorialCallback(tutorial.name_code));
        PutOff(tutorial.name_code);
        QZGameLog.LogTutorialStart(tutorial.tutorialId.ToString());
        if (tutorial.name_code == FirstLesson) QZGameLog.LogEvent("tutorial_10", ("loading", (int)MyTimeManager.GetTimeFromOpenGame()));
        onStart?.Invoke();
        ShowAction(0);
        return true;
    }

    /// <summary>Nothing follows the running tutorial any more.</summary>
    public static void ClearCallback() => Now.OnFinish = null;

    /// <summary>The player has gone to another scene, and the tutorial stays behind until <see cref="Resume"/>.</summary>
    public static void UpdateScene()
    {
        if (Now.Tutorial != null && IsElsewhere(Now.Steps[Now.Index])) LeaveOff();
    }

    /// <summary>Goes on after the game or its scene was left in the middle of a tutorial, and some time after one came to nothing.</summary>
    public static bool Resume() => Unfinished.Any(static name => !IsTutorialOpened(name) && ShowTutorial(name));

    /// <summary>The running step begins once more, as soon as the player has time for it.</summary>
    public static void Repeat()
    {
        if (Now.Tutorial != null) ShowAction(Now.Index);
    }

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
        int needed = TutorialGoals.PassReached(now.Steps, 0), back = now.Index - 1;
        while (back >= needed && (now.Steps[back].action != "click" || TutorialTarget.FindInReach(now.Steps[back]) == null)) back--;
        bool leadsBack = back >= needed && TutorialGoals.AreIn(now.Steps);
        now.HasGap |= !leadsBack;
        if (++now.Detours > MostDetours) CloseTutorial(isLearnt: TutorialGoals.AreReached(now.Steps));
        else if (needed > now.Index) ShowAction(needed);
        else ShowAction(leadsBack ? back : now.Index + 1);
    }

    public static string GetMessage(DBTutorialAction action) =>
        LanguageUtils.GetLocalizeShort($"tut_{action.tutorialId}_{action.data.show_text}", LanguageCategory.Tutorial);

    static bool IsElsewhere(DBTutorialAction step) => step.scene != "" && step.scene != SceneConfig.GetCurScene();

    static void ShowAction(int index)
    {
        State now = Now;
        now.Index = index = TutorialGoals.PassReached(now.Steps, index);
        if (index >= now.Steps.Count)
        {
            QZGameLog.LogTutorialComplete(now.Tutorial!.tutorialId.ToString(), 0);
            CloseTutorial(isLearnt: !now.HasGap || TutorialGoals.AreReached(now.Steps));
            return;
        }
        DBTutorialAction step = now.Steps[index];
        PopupTutorialMask mask = PopupTutorialMask.getInstance();
        if ((step.action == "speak" || OpensByItself(step.data.step)) && mask.IsInterrupted)
        {
            mask.StepAside();
            return;
        }
        mask.IsLeading |= OpensByItself(step.data.step);
        Prepare(step.data.step);
        if (IsStepDone)
        {
            ShowAction(index + 1);
            return;
        }
        if (step.target_name == "BtnAutoSkill") SceneHome.instance?.SetShowUISkill(true);
        GameSession.Current.Stage.Clock.SetSpeed(PauseReason, step.data.pause_game > 0 ? 0 : 1);
        mask.ShowDelay(step);
    }

    /// <summary>It takes the player somewhere without a tap of his.</summary>
    static bool OpensByItself(TutorialStep step) => step is TutorialStep.OpenLoadout or TutorialStep.CloseDefeat or TutorialStep.SummonHelmet;

    /// <summary>What some steps need beyond their row.</summary>
    static void Prepare(TutorialStep step)
    {
        switch (step)
        {
            case TutorialStep.SummonGear: LogFirstSummon("tutorial_gear"); break;
            case TutorialStep.SummonSkill: LogFirstSummon("tutorial_skill"); break;
            case TutorialStep.SummonPet: LogFirstSummon("tutorial_pet"); break;
            case TutorialStep.OpenLoadout: GameFeaturesUtils.GoToFeature(GameFeature.Loadout); break;
            case TutorialStep.CloseDefeat: SceneHome.instance?.ShowDefeat(); break;
            case TutorialStep.AttackBoss: SceneHome.instance?.uiBattleStatus.CheckNotiAttackBoss(); break;
            case TutorialStep.OpenGear: SceneHome.instance?.panelBottom.Below<UILoadout>()?.ShowTab(GameFeature.Loadout); break;
            case TutorialStep.SummonHelmet: UIShop.Open(ShopCategory.Summon); break;
        }
    }

    static void LogFirstSummon(string eventName)
    {
        if (DBHelper.GetGameData()?.data?.current_story_mode_chapter is { } place) QZGameLog.LogEvent(eventName, ("chapter", $"{place.level}-{place.chapter}"));
    }

    /// <param name="isLearnt">It does not come again then. So does none that the player has declined.</param>
    static void CloseTutorial(bool isLearnt = true)
    {
        string closed = Now.Tutorial!.name_code;
        if (isLearnt)
        {
            SetTutorialOpened(closed);
            Unfinished = [.. Unfinished.Where(name => name != closed)];
        }
        else Now.EndedOf[closed] = GameSession.Current.Stage.Clock.RealNow;
        BeginRest();
        Action? onFinish = Now.OnFinish;
        LeaveOff();
        onFinish?.Invoke();
        SceneHome.instance?.StartHomeChecks();
    }

    /// <summary>It is not forgotten until it is learnt.</summary>
    static void PutOff(string name_code) => Unfinished = [name_code, .. Unfinished.Where(name => name != name_code)];

    static bool IsResting(string name) =>
        Now.EndedOf.TryGetValue(name, out double ended) && GameSession.Current.Stage.Clock.RealNow < ended + ComesBackAfter;

    static void LeaveOff()
    {
        (Now.Tutorial, Now.Steps, Now.OnFinish) = (null, [], null);
        GameSession.Current.Stage.Clock.SetSpeed(PauseReason, 1);
        PopupTutorialMask.getInstance().Hide();
    }

    sealed class State
    {
        public DBTutorial? Tutorial;
        public List<DBTutorialAction> Steps = [];
        public int Index, Detours;
        public bool HasGap; // a step was left out
        public readonly Dictionary<string, double> EndedOf = [];
        public double EndedAt = double.NegativeInfinity;
        public Action? OnFinish;
    }
}
