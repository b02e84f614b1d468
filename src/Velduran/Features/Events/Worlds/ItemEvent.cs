/*
 * Draws one event world as a row of a list and offers what the player can do with it. SetEvent
 * fills everything: it stores the event, then lets ShowElement, ShowTries and ShowDifficulty each
 * write their part, and the last of these also fills the rewards, the shard and the achievements.
 * It has to be called again when tries or recharges have changed, since the row does not watch
 * them. Playing and recharging are left to the owner through two actions, while the choice of
 * difficulty and the claiming of achievements are handled here.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>An event world: when it is open, what can be won at the chosen difficulty, and the tries that are left.</summary>
sealed class ItemEvent : Panel
{
    const float CellSize = 60;

    readonly Label title = new("", Theme.RowTitle.Sized(24)) { Stretch = Stretch.Width }, time = new("", Theme.Note);
    readonly Label description = new("", Theme.Note) { Stretch = Stretch.Width };
    readonly Image elementIcon = new("ui/lock") { Size = new(44) };
    readonly Label element = new("", Theme.Body.Sized(17)) { Stretch = Stretch.Width, Lines = 2, Height = 48 };
    readonly Row layoutEnemyVulnerability = new(gap: 8) { Stretch = Stretch.Both };
    readonly Button btnDifficult = new("btnDifficult", Style.Blue) { Size = new(170, 60), Letters = Theme.ButtonSmall };
    readonly Row pRewardHolder = new(gap: 6), achievementHolder = new(gap: 6) { Stretch = Stretch.Width };
    readonly EventShardRun shardRun = new();
    readonly Label tries = new("", Theme.Body) { Stretch = Stretch.Width }, stamina = new("", Theme.Note) { Stretch = Stretch.Width };
    readonly Button btnPlay = new("btnPlay", Style.Orange, "EventWorlds/play");
    readonly Button btnRecharge = new("btnRecharge", Style.Purple, icon: "icons/currency/ruby");
    readonly Image bottomLock = new("ui/lock") { Height = 48, Margin = new(0, 0, 60, 0) };
    /// <summary>
    /// Never null, so the countdown and the clicks need no check before the first SetEvent.
    /// </summary>
    DBEvent _dbEvent = new() { start_date = GameTime.Today };
    EventDifficult _eventDifficult;

    public ItemEvent() : base("ui/panel_row")
    {
        Stretch = Stretch.Width;
        btnDifficult.OnClick = ClickEventDifficult;
        // The fields are read at the click, so the action gets the event and difficulty that are
        // set then, even after the row was given another event.
        btnPlay.OnClick = () => ClickPlayAction?.Invoke(_dbEvent, _eventDifficult);
        btnRecharge.OnClick = () => ClickActionRecharge?.Invoke(_dbEvent);
        // At zero the same event is set again: that swaps the lock for the buttons or back, and
        // gives the countdown its next goal.
        time.Add(new Countdown(SecondsToChange) { Format = WriteTime, OnEnd = () => SetEvent(_dbEvent) });
        layoutEnemyVulnerability.Add(elementIcon);
        layoutEnemyVulnerability.Add(element);
        Compose(new Column(gap: 6)
        {
            Stretch = Stretch.Width, Padding = new(20, 14, 20, 20),
            Content =
            [
                Line(title, new Image("ui/clock") { Size = new(26) }, time), description,
                Line(new UiNode { Stretch = Stretch.Width, Height = 52, Content = [layoutEnemyVulnerability] }, btnDifficult),
                new Panel("ui/panel_dark") { Stretch = Stretch.Width, Padding = 12, Content = [new Row(gap: 6) { Anchor = At.Left, Content = [pRewardHolder, shardRun] }] },
                achievementHolder,
                Line(new Column(gap: 0) { Stretch = Stretch.Width, Content = [tries, stamina] }, btnPlay, btnRecharge, bottomLock),
            ],
        });
    }

    public Action<DBEvent, EventDifficult>? ClickPlayAction { get; set; }

    public Action<DBEvent>? ClickActionRecharge { get; set; }

    public void SetEvent(DBEvent dbEvent)
    {
        // Runs before the tries and recharges are read below, so that a reset shows at once.
        EventUtils.CheckResetEvent();
        (_dbEvent, Name, title.Text, description.Text) = (dbEvent, dbEvent.name_code, "Default/" + dbEvent.name_code, $"Default/{dbEvent.name_code}_desc");
        stamina.Text = Words("EventWorlds/stamina", dbEvent.stamina);
        // Has to follow the assignment of _dbEvent, from which SecondsToChange takes its dates.
        time.Get<Countdown>()!.Restart();
        ShowElement(dbEvent.data);
        ShowTries(EventUtils.GetEventAvailable(dbEvent).isOpen);
        ShowDifficulty(EventUtils.GetEventDiff(dbEvent.name_code));
    }

    /// <summary>After a run: what it has reached is paid a moment later.</summary>
    public void CheckAchivement() => this.Begin().Wait(0.5f).Call(ClaimAchievements).InRealTime();

    static Row Line(params UiNode[] parts) => new(Theme.Gap) { Stretch = Stretch.Width, Content = parts };

    /// <summary>
    /// Even without values the text goes through string.Format, so a literal brace in a translation
    /// must be doubled.
    /// </summary>
    static string Words(string name, params ReadOnlySpan<object?> values) => string.Format(LanguageUtils.GetLocalizeShort(name, category: ""), values);

    double SecondsToChange()
    {
        (bool isOpen, DateTime start, DateTime end) = EventUtils.GetEventAvailable(_dbEvent);
        // An event that ends at 12:00:00 is counted down to 12:00:01, so the end has passed when
        // the countdown asks again whether it is open.
        return GameTime.SecondsTo(isOpen ? end.AddSeconds(1) : start);
    }

    string WriteTime(double seconds) => Words(EventUtils.GetEventAvailable(_dbEvent).isOpen ? "Default/end_in" : "Default/start_in", Readable.Time(seconds));

    void ShowElement(DBEVentData data)
    {
        // Sets and tests in one step: without an effect above zero the element is hidden, and its
        // old icon and text are left as they are.
        if (!(layoutEnemyVulnerability.Active = data.v_effect > 0)) return;
        elementIcon.Show($"Images/Dunmere/Element/element_{data.enemy_v}");
        element.Text = Words("Default/event_hero_type", Words($"Default/element_{data.enemy_v}").ToUpperInvariant(), Readable.Percent(data.v_effect));
    }

    /// <summary>
    /// Shows at most one of three: play while tries are left, recharge when only recharges are, and
    /// the lock when closed. An open event with neither shows none of them and the text for
    /// max_try. With a daily_cap of 3 and 3 from GetAttemp, a max_recharge of 2 and 1 from
    /// GetRecharge, left is 0 and recharges 1, so the recharge button appears.
    /// </summary>
    void ShowTries(bool isOpen)
    {
        int left = _dbEvent.daily_cap - EventUtils.GetAttemp(_dbEvent), recharges = _dbEvent.max_recharge - EventUtils.GetRecharge(_dbEvent);
        (btnPlay.Active, btnRecharge.Active, bottomLock.Active) = (isOpen && left > 0, isOpen && left < 1 && recharges > 0, !isOpen);
        btnRecharge.Text = Readable.Number(_dbEvent.recharge_price);
        tries.Text = !isOpen ? "EventWorlds/closed" : left > 0 ? Words("Default/event_daily_cap", left)
            : recharges > 0 ? Words("Default/recharge_left", recharges) : "EventWorlds/max_try";
        SetBGColor(isOpen ? Color.White : Theme.Pressed);
    }

    void ClickEventDifficult()
    {
        // The event's difficult is the number of its levels: with 3, levels 0 and 1 step up and
        // level 2 goes back to Easy. A level beyond the count goes back to Easy too.
        EventDifficult next = (int)_eventDifficult + 1 < _dbEvent.difficult ? _eventDifficult + 1 : EventDifficult.Easy;
        // Stored because SetEvent reads the choice back, and would otherwise return to the old
        // level on its next call.
        EventUtils.SetEventDiff(_dbEvent.name_code, next);
        ShowDifficulty(next);
    }

    /// <summary>
    /// The field set here is what the play button hands on, so the rewards on show and the run that
    /// starts belong to the same difficulty.
    /// </summary>
    void ShowDifficulty(EventDifficult difficulty)
    {
        (_eventDifficult, btnDifficult.Text) = (difficulty, EventUtils.GetDifficultString(difficulty));
        OfferMgr.Show(EventUtils.GetEventPossibleReward(_dbEvent, difficulty), pRewardHolder, hide_text: true, cellSize: CellSize);
        ShowShard();
        achievementHolder.Fill(EventUtils.GetEventAchievements(_dbEvent, difficulty), static (EventAchievement cell, DBAchievement row) => cell.SetAchievement(row));
    }

    /// <summary>
    /// An event that names no box for shards, or whose box yields none, ends with shard null and
    /// the cell hidden. Only the first shard among the rewards is shown.
    /// </summary>
    void ShowShard()
    {
        OfferData? roll = _dbEvent.data.sh_gacha == "" ? null : GachaManager.OpenGachaBox(_dbEvent.data.sh_gacha);
        ItemRewardData? shard = OfferData.GetListItemRewardData(roll).Find(static reward => reward.type == RewardType.shard);
        shardRun.Active = shard != null;
        // maxshe is both the number written and the limit: at 5, the cell is ticked once
        // GetShardRun gives 5.
        if (shard != null) shardRun.SetShard(shard, _dbEvent.data.maxshe, isUsedUp: EventUtils.GetShardRun(_dbEvent) >= _dbEvent.data.maxshe);
    }

    void ClaimAchievements()
    {
        List<DBAchievement> reached = EventUtils.CheckEventAchievementSuccess(_dbEvent);
        // The ticks wait for the claim: if Tell gives null, no cell changes.
        if (reached.Count == 0 || Claiming.Tell(OfflineLogic.GetEventAchievement(reached)) == null) return;
        // Inactive cells may still hold a row from an earlier filling, so they are passed over. A
        // reached row without a cell here is claimed all the same, only without a show.
        foreach (EventAchievement cell in achievementHolder.Children.OfType<EventAchievement>())
            if (cell.Active && reached.Contains(cell.Achievement)) cell.DoAnimReward();
    }

    /// <summary>A room to reach, and what it pays.</summary>
    sealed class EventAchievement : Row
    {
        readonly ItemReward item = new(CellSize);
        readonly Label title = new("", Theme.Body.Sized(17)) { Stretch = Stretch.Width };

        public EventAchievement() : base(gap: 6)
        {
            Stretch = Stretch.Width;
            Compose(item, title);
        }

        /// <summary>
        /// Kept so that ClaimAchievements can find the cell of a row that was reached.
        /// </summary>
        public DBAchievement Achievement { get; private set; } = new();

        public void SetAchievement(DBAchievement row)
        {
            (Achievement, title.Text) = (row, $"{Words("Default/room")} {row.value}");
            OfferMgr.ShowOneItem(GachaManager.GetBPOffer(row.gachabox), item);
            item.ShowChecked(AchievementUtils.GetAchievementComplete(row.achieveId));
        }

        /// <summary>
        /// Ticks the cell directly, so the row need not be filled again after a claim.
        /// </summary>
        public void DoAnimReward()
        {
            item.ShowChecked(true);
            CountFXManager.getInstance().ShowFXCountRewards(item, item.data);
        }
    }

    /// <summary>The shard that runs can bring, and how many runs a day do.</summary>
    sealed class EventShardRun : UiNode
    {
        readonly ItemReward item = new(CellSize);
        readonly Label limit = new("", Theme.Amount.Sized(15)) { Size = new(CellSize + 8, 20), Anchor = At.Bottom, Position = new(0, 6), Align = At.Middle };

        public EventShardRun()
        {
            Size = new(CellSize);
            Compose(item, limit);
        }

        public void SetShard(ItemRewardData shard, int runs, bool isUsedUp)
        {
            // Changes the caller's own object, not a copy, and does so before SetData hands it to
            // the cell; the limit is written at the bottom instead of a count.
            shard.hide_count = true;
            item.SetData(shard);
            item.ShowChecked(isUsedUp);
            limit.Text = $"{Words("Common/max").ToUpperInvariant()} {runs}";
        }
    }
}
