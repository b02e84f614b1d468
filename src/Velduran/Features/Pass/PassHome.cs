/*
 * Ties the battle pass to the home screen and sets up sample states of its page. Button gives the
 * home screen its conditions, notice, icon and click; the click passes an internet check before
 * PopupBattlePass opens. Sample maps names to player states, which Show writes into the game data
 * before it opens the page.
 */
namespace Velduran;

/// <summary>The battle pass on the home screen.</summary>
static class PassHome
{
    public static readonly HomeFeature Button = new(HomePlace.Pass)
    {
        Open = ClickBattlePass,
        NeedsServerTime = true,
        IsThere = () => BattlePassUtils.Running != null,
        Notice = () => Badges.NoticeIf(BattlePassUtils.HasUnclaimReward() || BattlePassUtils.HasUnclaimQuest()),
        WebIcon = () => BattlePassUtils.Running?.Config.data.home_icon ?? "",
        SecondsLeft = BattlePassUtils.GetSecondsToSeasonEnd,
        NewDay = BattlePassUtils.CheckAndResetBattlePass,
    };

    public static readonly Sample Sample = Sample.OverHome("pass", () => SamplePlayer.At(1, 3, 5), new()
    {
        ["rewards"] = _ => Show(tokens: 535),
        ["tasks"] = _ => Show(tokens: 535).ShowTab(BattlePassTabType.QuestPanel),
        ["purchase"] = _ => Show(tokens: 535).ClickPurchase(),
        ["premium"] = _ => Show(tokens: 900, isBought: true),
        ["finished"] = _ => Show(tokens: 4000, isBought: true),
        ["spring"] = _ => ShowMonth(4),
        ["summer"] = _ => ShowMonth(7),
        ["autumn"] = _ => ShowMonth(10),
    });

    static void ClickBattlePass()
    {
        // The refusal comes before the page is opened and before the click is logged, so the log
        // counts the visits that got through.
        if (!InternetHelper.CanPlayWithNoInternet(MyFirebase.BP_REQUIRE_INTERNET))
        {
            PopupMessage.ShowNoInternet();
            return;
        }
        PopupBattlePass.getInstance().Show();
        QZGameLog.LogEvent(QZGameLogCode.battle_pass_click_home, BattlePassUtils.Describe());
    }

    static void ShowMonth(int month)
    {
        // The calendar is moved first, because the page reads the running season when it is shown.
        // The 10th of the month in next year is used.
        GameSession.Current.Calendar.Set(new(GameTime.Now.Year + 1, month, 10));
        Show(tokens: 30);
    }

    /// <summary>Of a player who has fought a while, and claimed all but the newest level.</summary>
    static PopupBattlePass Show(int tokens, bool isBought = false)
    {
        DBGameData record = DBHelper.GetGameData()!;
        DBHelper.IncreaseBPToken(record, tokens, "bp_test");
        record.data!.bp_purchase = isBought;
        // The newest reached level is left out, so that something is still there to claim: with 5
        // levels reached, the first 4 are marked.
        foreach (DBBattlePassReward level in BattlePassUtils.Levels.TakeWhile(BattlePassUtils.OnEnableReward).SkipLast(1))
        {
            BattlePassUtils.SetClaimReward(level, BPRewardType.Normal);
            if (isBought) BattlePassUtils.SetClaimReward(level, BPRewardType.Premium);
        }
        // Of the first two daily tasks the second is served first. A task gets its whole goal
        // while no quest waits to be claimed and half of it once one does, so the list can show
        // one finished and one half done.
        foreach (DBBattlePassTask task in BattlePassUtils.GetListPlayerBpTask(BPTaskType.Daily).Take(2).Reverse())
            BattlePassUtils.RecordAddBattlePassQuest(BattlePassUtils.ActionOf(task)!.Value, BattlePassUtils.HasUnclaimQuest() ? task.goal / 2 : task.goal);
        PopupBattlePass.getInstance().Show();
        return PopupBattlePass.getInstance();
    }
}
