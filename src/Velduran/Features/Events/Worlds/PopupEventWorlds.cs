/*
 * Lists the event worlds as rows in a scroll, sorted by EventUtils.CompareEvent. Show fills the
 * rows through UpdateUI, and Recharge fills them again once a paid recharge has been answered, so
 * a row takes its state from the DBEvent it is bound to at each fill. The play button of a row
 * only raises a toast. The sample entries write the state they need first and open a popup after
 * that, since the popup reads the state as it opens.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The event worlds, the open ones first. They have no rooms to fight in, so no player's way leads here.</summary>
sealed class PopupEventWorlds : SingletonPopup<PopupEventWorlds>
{
    public static readonly Sample Sample = Sample.OverHome("eventworlds", () => SamplePlayer.At(1, 3, 5), new()
    {
        ["list"] = _ => getInstance().Show(),
        ["played"] = _ => ShowPlayed(),
        ["refund"] = _ =>
        {
            (GameDataManager.getInstance().m_ReviveRuby, GameDataManager.getInstance().m_ReviveCount) = (60, 2);
            PopupRefundEvent.getInstance().Show();
        },
    });

    public static readonly BackRoom Room = new(Wing.Worlds, "Event worlds", Sample, "list", "refund");

    readonly Column rows = new(Theme.Gap) { Stretch = Stretch.Width };

    public override void Show()
    {
        base.Show();
        UpdateUI();
        // Needs the rows that UpdateUI has just filled. The refill after a recharge does not run
        // this check again.
        foreach (ItemEvent row in rows.Children.OfType<ItemEvent>()) row.CheckAchivement();
    }

    protected override UiNode Build() => new PopupFrame("EventWorlds/title") { FrameHeight = 1090, Content = [new Scroll { Stretch = Stretch.Both, Content = [rows] }] };

    /// <summary>
    /// Order is stable, so events that compare as equal keep the sequence GetListEvents gave them.
    /// </summary>
    void UpdateUI() => rows.Fill(DBHelper.GetListEvents().Order(Comparer<DBEvent>.Create(EventUtils.CompareEvent)), (ItemEvent row, DBEvent dbEvent) =>
    {
        row.ClickPlayAction = static (_, _) => Toast.showToast("EventWorlds/no_rooms");
        row.ClickActionRecharge = world => Recharge(world).Forget();
        row.SetEvent(dbEvent);
    });

    async Task Recharge(DBEvent dbEvent)
    {
        // Without a confirmation it ends here, before OfflineLogic is asked for anything.
        if (!await PopupConfirmRuby.ShowAsync("icons/features/daily_event", new(dbEvent.daily_cap, dbEvent.recharge_price))) return;
        BaseResponse answer = OfflineLogic.RechargeEvent(dbEvent);
        if (answer.success == 0) ErrorMgr.ShowError(answer);
        else Claiming.TellPaid();
        // Runs after a failed answer too, so the rows show what the events hold now.
        UpdateUI();
    }

    /// <summary>All tries of the open world are used up, and one has come to the tenth room.</summary>
    static void ShowPlayed()
    {
        EventUtils.CheckResetEvent();
        foreach (DBEvent world in DBHelper.GetListEvents().Where(static world => !EventUtils.IsExpiredEvent(world)))
        {
            EventUtils.SetAttemp(world, world.daily_cap);
            EventUtils.SetShardRun(world, world.data.maxshe);
            EventUtils.SetEventDiff(world.name_code, EventDifficult.NightMare);
            UserData.SetEventRoomComplete(world.worldId, (int)EventDifficult.NightMare, 10);
        }
        getInstance().Show();
    }
}
