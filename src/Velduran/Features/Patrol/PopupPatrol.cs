/*
 * Shows the running patrol, pays out its loot and leads to the bonus patrol. UpdateUI redraws the
 * whole page and ends in UpdateTime, which handles what changes by the second. While the page is
 * enabled, KeepUp calls one or the other, depending on whether offlineMinutes still matches.
 * OnClickReceive collects, redraws, presents the loot and closes the page. WaitingButton draws the
 * wait on the two buttons at the bottom.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The running patrol: how long it has been out, what it has found, and who walks along.</summary>
sealed class PopupPatrol : SingletonPopup<PopupPatrol>
{
    /// <summary>
    /// Sets both when the picture changes to the open chest and when the chest starts to hop, so
    /// the two stay together.
    /// </summary>
    const int ChestOpensAfterMinutes = 10;
    const float LooksEvery = 0.25f;

    static readonly Vector2 ground = new(18, 16);

    readonly Image chest = new("ui/chest_closed") { Size = new(160), Position = ground };
    readonly Label txtTime = new("", Theme.Button.Sized(21)) { Stretch = Stretch.Width };
    readonly FillBar timeBar = new(Style.Yellow) { Stretch = Stretch.Width, Height = 34 };
    readonly Label txtGold = new("", Theme.Button.Sized(24)) { Stretch = Stretch.Width };
    readonly Label txtPatrolSpeed = new("", Theme.Warm);
    readonly Label hint = new("", Theme.Note.Sized(16)) { Stretch = Stretch.Width, Align = At.Right };
    readonly PatrolLoot loot = new() { ShowsRoom = true };
    readonly Label txtHeroDeployCount = new("", Theme.RowTitle.Sized(20)) { Stretch = Stretch.Width, Margin = new(4, 0) };
    readonly Row assignHeroHolder = new(gap: 8);
    readonly WaitingButton btnObtainBonus = new("btnObtainBonus", Style.Blue, "Patrol/obtain_bonus", "Patrol/next_bonus", letters: 23);
    readonly WaitingButton btnReceive = new("btnReceive", Style.Green, "Default/ok", "Patrol/welcome_back", letters: 29) { Stretch = Stretch.Width };
    readonly Label advice = new("", Theme.Body.Sized(19)) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle, Margin = new(4, 12, 4, 0) };
    /// <summary>
    /// The patrol minutes last drawn by UpdateUI. KeepUp compares against them, and HopWhileFull
    /// reads them for the chest.
    /// </summary>
    int offlineMinutes;

    public override void Show()
    {
        base.Show();
        // The assigned heroes are put in order before UpdateUI reads them for the gold, the share
        // and the slots.
        DBHelper.NormalizePatrolAssignedHero();
        loot.Offset = 0;
        UpdateUI();
    }

    public void UpdateUI()
    {
        // This has to be stored on each full redraw, or KeepUp would find a difference at every
        // look and rebuild the page four times a second.
        offlineMinutes = DBHelper.GetPatrolLevel();
        chest.Show(offlineMinutes < ChestOpensAfterMinutes ? "ui/chest_closed" : "ui/chest_open");
        txtTime.Write($"{Text("Home/collect_for")} <color=#ffce1f>{offlineMinutes}</color> {Text(offlineMinutes == 1 ? "Patrol/minute" : "Favour/minutes").ToLowerInvariant()}");
        txtGold.Set(PatrolLoot.WriteGold(factor: 1));
        txtPatrolSpeed.Write($"{Readable.Coins(DBHelper.GetPatrolSpeed())}/m");
        // Below the longest patrol the hint tells how often gear is found; from there on it says
        // that the limit is reached.
        hint.Set(offlineMinutes < DBHelper.LongestPatrol ? string.Format(Text("Patrol/gear_every"), PatrolUtils.MinutesPerShard) : Text("Patrol/max_time"));
        advice.Text = string.Format(Text("Patrol/bonus_first"), Readable.Coins(PatrolUtils.Gold * PatrolUtils.BonusFactor));
        loot.Show(PatrolUtils.GatherReward());
        UpdateHeroesAssigned();
        UpdateTime();
    }

    protected override UiNode Build()
    {
        (btnObtainBonus.OnClick, btnObtainBonus.OnRefused) = (static () => PopupPatrolBonus.getInstance().Show(), ExplainBonus);
        (btnReceive.OnClick, btnReceive.OnRefused) = (() => OnClickReceive().Forget(), ShowNotReady);
        var account = new Column(gap: 12)
        {
            Stretch = Stretch.Both, Margin = new(194, 0, 18, 0), Align = At.Middle,
            Content =
            [
                new Row(gap: 8) { Stretch = Stretch.Width, Content = [new Image("ui/clock") { Size = new(38) }, txtTime] },
                timeBar,
                new Row(gap: 8) { Stretch = Stretch.Width, Content = [new Image("icons/currency/gold") { Size = new(38) }, txtGold, txtPatrolSpeed] },
            ],
        };
        return new PopupFrame("Patrol/title")
        {
            new Showcase { Stretch = Stretch.Width, Height = 190, RaysAt = new(0.18f, 0.5f), Content = [chest, account] },
            new Row(gap: 8) { Stretch = Stretch.Width, Margin = new(4, 8, 4, -6), Content = [new Label("Patrol/found", Theme.RowTitle.Sized(20)), hint] },
            loot,
            txtHeroDeployCount,
            assignHeroHolder,
            advice,
            new Row(gap: 10) { Stretch = Stretch.Width, Margin = new(0, 10, 0, 0), Content = [btnObtainBonus, btnReceive] },
        };
    }

    protected override void Enabled()
    {
        base.Enabled();
        // Four looks a second keep the clock close to the true time, while gear, gold and heroes
        // are rebuilt just when a minute has passed.
        StartEvery(LooksEvery, KeepUp);
        Start(HopWhileFull());
    }

    void KeepUp()
    {
        if (DBHelper.GetPatrolLevel() != offlineMinutes) UpdateUI();
        else UpdateTime();
    }

    IEnumerator<Wait> HopWhileFull()
    {
        // The first hop comes half a second after the page appears, the later ones 3 seconds
        // apart. The loop has no end of its own.
        for (float pause = 0.5f; ; pause = 3)
        {
            yield return Wait.RealSeconds(pause);
            // The chest rises 12 units and drops back with a bounce. Both moves are reckoned from
            // ground and not from where the chest is, so repeated hops cannot make it drift.
            if (offlineMinutes >= ChestOpensAfterMinutes) chest.MoveTo(ground - new Vector2(0, 12), 0.14f).Then.MoveTo(ground, 0.3f, Ease.OutBounce).InRealTime();
        }
    }

    void UpdateTime()
    {
        // LongestPatrol is in minutes and the bar in seconds. A limit of 480, for instance, would
        // give 28800 seconds, written as 8h.
        const int Longest = DBHelper.LongestPatrol * 60;
        int seconds = (int)DBHelper.GetPatrolTimeSpan().TotalSeconds;
        timeBar.SetValue(seconds, Longest, seconds < Longest ? $"{Readable.Time(seconds)} / {Longest / 3600}h" : Text("Common/max"));
        double untilBonus = DBHelper.GetBonusPatrolTimeRemainInSeconds();
        btnObtainBonus.ShowWait(untilBonus, DBHelper.BetweenPatrolBonuses.TotalSeconds, PatrolUtils.CanClaimBonus);
        // The width follows the wait, and the button's filling has to follow the width; see
        // EveryFrame in WaitingButton.
        btnObtainBonus.Width = untilBonus > 0 ? 170 : 320; // what should be used first has the room
        advice.Active = PatrolUtils.CanClaimBonus;
        btnObtainBonus.ShowNotice(PatrolUtils.CanClaimBonus, NoticeType.Ads);
        int collectWait = GameConfigManager.PATROL_CAN_CLAIM_AFTER_MINUTES * 60;
        // With 5 minutes to wait and 120 seconds gone, 300 - 120 = 180 are left of 300, and the
        // button opens at 300. Past that the first value turns negative, which ShowWait takes as
        // no wait.
        btnReceive.ShowWait(collectWait - seconds, collectWait, seconds >= collectWait);
        btnReceive.ShowNotice(DBHelper.CanGetPatrol());
    }

    void UpdateHeroesAssigned()
    {
        int slots = GameConfigManager.PATROL_MAX_ASSIGN_SLOTS;
        // The slots are numbered from 0. A changed hero changes the gold and the share as well, so
        // a slot calls the full UpdateUI when the choice is done.
        assignHeroHolder.Fill(Enumerable.Range(0, slots), (PatrolAssignHeroSlot place, int slot) =>
        {
            place.onDoneSelectHero = UpdateUI;
            place.SetData(slot);
        });
        double share = DBHelper.GetPatrolAssignHeroBonusPercent();
        string bonus = share > 0 ? $"<color=green>(+{Readable.Percent(share)})</color>" : "";
        txtHeroDeployCount.Write($"{Text("Patrol/hero_deploy")}  {DBHelper.PatrolPosts.Busy.Count()}/{slots} {bonus}");
    }

    /// <summary>With the loot in the bag nothing is left to see here, so the page goes by itself.</summary>
    async Task OnClickReceive()
    {
        // Collect has the last word on whether there is something to pay. Without data the player
        // gets the same message as on a refused click, and the page stays open.
        if (PatrolUtils.Collect().data is not { } paid)
        {
            ShowNotReady();
            return;
        }
        // The page is redrawn from the state after collecting, so the loot to present comes from
        // paid and not from the patrol.
        UpdateUI();
        SceneHome.instance?.CheckNotiFeatures();
        // The page closes after the presentation, because the gold flies off from its loot row.
        await loot.Present(paid);
        Hide();
    }

    static void ShowNotReady() => Toast.showToast("Home/patrol_not_ready", 3);

    static void ExplainBonus()
    {
        // A refused click has two causes. When the bonus time itself is up, something else holds
        // it back and the general message is shown; otherwise the message names the time left.
        if (DBHelper.CanGetBonusPatrol()) ShowNotReady();
        else Toast.showToast(string.Format(Text("Patrol/bonus_ready_in"), Readable.Time(DBHelper.GetBonusPatrolTimeRemainInSeconds())));
    }

    static string Text(string name) => LanguageUtils.GetLocalizeShort(name, category: "");

    /// <summary>Fills with its colour while the time runs, until it can be used.</summary>
    sealed class WaitingButton : Button
    {
        readonly Label below;
        readonly string whenReady;
        readonly float letters;
        /// <summary>
        /// Cuts off the coloured face at the part of the wait that has passed, so that the grey one
        /// shows beside it.
        /// </summary>
        readonly UiNode filled = new() { Clips = true };
        readonly Image colour, empty;
        /// <summary>
        /// Share of the wait that has passed, from 0 to 1 while the time runs; set by ShowWait and
        /// read in EveryFrame.
        /// </summary>
        float part;

        public WaitingButton(string name, Style style, string whenReady, string whileWaiting, float letters) : base(name, style)
        {
            (this.whenReady, this.letters, Height) = (whenReady, letters, 90);
            Add(below = new(whileWaiting, Theme.Amount.In(Theme.Pale)));
            filled.Add(colour = new(FaceOf(style)));
            // The order makes the effect: the grey face goes in at 1 and the coloured one at 2,
            // above it. Swapped, the grey would cover the colour.
            Look.Insert(1, empty = new(FaceOf(style)) { Stretch = Stretch.Both, Color = Theme.Locked });
            Look.Insert(2, filled);
        }

        public void ShowWait(double secondsLeft, double wholeWait, bool isReady)
        {
            // The waiting look hangs on the time left and not on isReady, so a button can be off
            // without showing a clock. The lines below read below.Active and need it set first.
            below.Active = empty.Active = filled.Active = secondsLeft > 0;
            Letters = Theme.Button.Sized(below.Active ? 23 : letters);
            (Text, IsOff) = (below.Active ? Readable.Time(secondsLeft) : whenReady, !isReady);
            // With 180 of 300 seconds left the part is 1 - 180 / 300 = 0.4. When no time is left
            // it may pass 1, but the filling is inactive then.
            part = (float)(1 - secondsLeft / wholeWait);
        }

        /// <summary>
        /// The sizes are taken anew in each frame because the button's width can change. The
        /// coloured face keeps the full size and just its clipping frame shrinks, so the picture is
        /// cut and not squeezed: at 320 wide and a part of 0.4, 128 are seen.
        /// </summary>
        protected override void EveryFrame() => (colour.Size, filled.Size) = (Size, new(Size.X * part, Size.Y));
    }
}
