/*
 * Declares the home tiles for the trials and the daily event: what each opens and when it shows a
 * notice. The rest is for trying things out: a cheat for the difficulties, and samples that
 * prepare a player and then click the same tiles or open a popup in a trial. Samples inside a
 * trial go through InTrial, which leans on RunSample to start the battle and fill it with perks.
 */
namespace Velduran;

/// <summary>The ways into a run: two tiles of the menu.</summary>
static class RunsHome
{
    /// <summary>
    /// Lock pairs the test with the answer to a tap: while TrialUtils lists no world, the player
    /// gets a toast instead of the list.
    /// </summary>
    public static readonly HomeFeature Trials = new(HomePlace.Trials)
    {
        Open = static () => UITrials.getInstance().Show(),
        Notice = static () => Badges.NoticeIf(TrialUtils.HasPrizeWaiting()),
        Lock = (static () => !TrialUtils.Worlds.Any(), static () => Toast.showToast("Challenge/locked")),
    };

    public static readonly HomeFeature DailyEvent = new(HomePlace.DailyEvent)
    {
        Open = OnClickDailyEvent,
        Notice = static () => Badges.NoticeIf(DailyEventUtils.HasFreePlay()),
        NewDay = DailyEventUtils.CheckNewDay,
    };

    /// <summary>
    /// The cheat flips the flag, so choosing it a second time turns it off again.
    /// </summary>
    public static readonly BackRoom Cheats = BackRoom.OfCheats("Trials", static () => UITrials.getInstance().Show(),
        ("any difficulty", static () => TrialUtils.TEST_CHALLENGE_MODE = !TrialUtils.TEST_CHALLENGE_MODE));

    public static readonly Sample Sample = Sample.OverHome("trials", MakePlayer, new()
    {
        ["first"] = static _ => Trials.Click(),
        ["list"] = static _ => ShowLateList(),
        ["daily"] = static _ => DailyEvent.Click(),
        ["daily used"] = static _ => ShowUsedEvents(),
        ["wheel"] = static _ => InTrial(static () => PopupLuckyWheel.getInstance().Show(GameDataManager.GetPerkForLuckyWheel(), onHide: null)),
        ["gold wheel"] = static _ => InTrial(ShowGoldWheel),
        ["market"] = static _ => InTrial(static () => PopupBlackMarket.getInstance().Show("MerchantOfPerks")),
        ["market of gear"] = static _ => InTrial(static () => PopupBlackMarket.getInstance().Show("Merchant1")),
        ["shop"] = static _ => InTrial(ShowShopOverChoice),
        ["settings"] = static _ => InTrial(static () => PopupSettingInGame.getInstance().Show()),
        ["tokens"] = static _ => ShowTokens(),
    });

    /// <summary>
    /// The names must be keys of Sample, which has to be initialised before this field.
    /// </summary>
    public static readonly BackRoom Room = new(Wing.Shop, "Shops of a run", Sample, "market of gear", "tokens");

    static void OnClickDailyEvent()
    {
        QZGameLog.LogEvent(QZGameLogCode.daily_event_click_home);
        PopupDailyEvent.getInstance().Show();
    }

    static void MakePlayer()
    {
        // Comes first because it sets up the player; level and gold are then written over that
        // record.
        RunSample.MakeWinner();
        DBGameData record = DBHelper.GetGameData()!;
        (record.level, record.gold) = (37, 128_400);
    }

    /// <summary>
    /// Adding delegates chains them in order: GainPerks runs first, then open, and neither runs if
    /// the trial does not start.
    /// </summary>
    static void InTrial(Action open) => RunSample.Play(RunSample.Trial, RunSample.GainPerks + open);

    /// <summary>The room says how much gold there is, so it must be open.</summary>
    static void ShowGoldWheel() =>
        CallFuncDelay.CallFunc(1.5f, realtime: false, static () => PopupLuckyWheel.getInstance().Show(GameDataManager.GetPerkForLuckyWheelGold(), onHide: null));

    static void ShowShopOverChoice()
    {
        PopupPerkLevelUp.getInstance().Show(onHide: null);
        PopupShopIngame.CheckShowPopup();
    }

    static void ShowLateList()
    {
        UserData.SetDataInt(UserData.BEST_WORLD, 4);
        // Trials 1, 2 and 4 count as won, but 2 is left unclaimed, so the list shows a waiting
        // prize beside claimed ones. The records are written before the click, since the list
        // reads them when it opens.
        foreach (int index in (int[])[1, 2, 4])
            DBHelper.GetGameData()!.data!.UpdateChallengeMissions(new() { m_MissionData = DBHelper.GetChallengeMissionModelByIndex(index), m_IsComplete = 1, m_IsClaimed = index == 2 ? 0 : 1 });
        Trials.Click();
    }

    static void ShowUsedEvents()
    {
        // The day is settled before the counters are written, so that a pending change of day
        // cannot come after them and spoil the sample.
        DailyEventUtils.CheckNewDay();
        DBUserProperty player = DBHelper.GetGameData()!.data!;
        (player.gold_mine_play_time, player.boss_raid_play_time) = (0, 1);
        DailyEvent.Click();
    }

    static void ShowTokens()
    {
        PopupShopIngame.CheckShowPopup();
        // The shop has to be open already, because the money panel is looked up among its nodes.
        PopupShopIngame.getInstance().Below<MoneyPanel>()!.ShowShopToken(true);
    }
}
