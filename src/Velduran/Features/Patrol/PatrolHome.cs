namespace Velduran;

/// <summary>The patrol's button, and when it reports by itself.</summary>
static class PatrolHome
{
    const string OpensInThisVisit = "patrol_login_force_show", LastOpened = "patrol_last_force_show_time";

    public static readonly HomeFeature Button = new(HomePlace.Patrol)
    {
        Open = Open,
        Notice = static () => Badges.NoticeIf(PatrolUtils.ShouldShowNoti()),
        OnUnlock = static () => PatrolUtils.IsUnlockPatrol(),
        OnStart = static () => UserData.SetDataInt(OpensInThisVisit, 1),
        OpensItself = (HomeTurn.Patrol, static () => CheckAndForceShowPopupPatrol(canForceShowAfterInactive: false)),
    };

    public static readonly BackRoom Cheats = BackRoom.OfCheats("Patrol", static () => GameFeaturesUtils.GoToFeature(GameFeature.Patrol),
        ("+1 hour", static () => DBHelper.AddPatrolTime_Hours(1)), ("+5 minutes", static () => DBHelper.AddPatrolTime_Minutes(5)),
        ("+1 minute", static () => DBHelper.AddPatrolTime_Minutes(1)), ("reset", DBHelper.ResetPatrolProperty), ("reset bonus", DBHelper.ResetQuickPatrol));

    /// <summary>Once in each visit, as soon as it is worth it. False while it stays shut, so that others have their turn.</summary>
    /// <param name="canForceShowAfterInactive">The player comes back to the window: after a long while that is a visit, too.</param>
    public static bool CheckAndForceShowPopupPatrol(bool canForceShowAfterInactive)
    {
        if (!PatrolUtils.IsUnlockPatrol() || !DBHelper.CanGetPatrol()) return false;
        var now = MyTimeManager.GetTimeNow();
        bool isLongAgo = canForceShowAfterInactive && Elapsed.Since(LastOpened, now)?.TotalMinutes >= GameConfigManager.PATROL_FORCE_SHOW_AFTER_MITES;
        if (UserData.GetDataInt(OpensInThisVisit, 0) != 1 && !isLongAgo) return false;
        UserData.SetDate(LastOpened, now.time);
        UserData.SetDataInt(OpensInThisVisit, 0);
        Open();
        return true;
    }

    static void Open()
    {
        if (PatrolUtils.IsUnlockPatrol()) PopupPatrol.getInstance().Show();
    }
}
