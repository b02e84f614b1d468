/*
 * Lists the gold rush and the boss raid with their remaining plays and prices, and starts the one
 * that is chosen. The popup refreshes both items when it opens and when the countdown to the next
 * day ends. A click on an item asks whether a fight may be left, has OfflineLogic start the event,
 * and on success closes the popups and begins the run.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The two runs that every day brings anew.</summary>
sealed class PopupDailyEvent : SingletonPopup<PopupDailyEvent>
{
    readonly DailyEventItem goldMineMode = new(GameMode.GoldRush, "gold_mine", SceneHome.DoStartGoldRush);
    readonly DailyEventItem bossRaidMode = new(GameMode.BossRaid, "boss_raid", SceneHome.DoStartBossRaid);

    public override void Show()
    {
        base.Show();
        UpdateUI();
    }

    protected override UiNode Build()
    {
        var txtTimeLeft = new IconText("ui/clock", "", Theme.Note.Sized(20), iconSize: 32);
        txtTimeLeft.Label.Add(new Countdown(GameUtils.GetTimeRemainToNextDay) { Text = "DailyEvent/time_remain", OnEnd = UpdateUI });
        return new PopupFrame("DailyEvent/title") { goldMineMode, bossRaidMode, txtTimeLeft };
    }

    /// <summary>
    /// A change of money can alter whether the raid's price is affordable, so its item is written
    /// anew while the popup exists.
    /// </summary>
    protected override void Created() => NotificationCenter.AddObserver(this, GameEvent.UPDATE_MONEY, bossRaidMode.UpdateUI);

    void UpdateUI()
    {
        // Comes first, because the plays left and the prices are read right after it.
        DailyEventUtils.CheckNewDay();
        bossRaidMode.Active = BossRaidUtils.IsOpen;
        goldMineMode.UpdateUI();
        bossRaidMode.UpdateUI();
    }
}

/// <summary>A daily event: its banner, the plays that are left, and what the next one costs.</summary>
sealed class DailyEventItem : Panel
{
    readonly GameMode mode;
    readonly Func<bool> prepareRun;
    readonly Label txtPlayTimes = new("", Theme.RowTitle.Sized(23)) { Stretch = Stretch.Width };
    readonly IconText txtRubyPrice = new("icons/currency/ruby", "", Theme.ButtonSmall, iconSize: 26);
    readonly Button btnPlay = new("btnPlay", Style.Green, "Challenge/play") { Size = new(210, 88), Letters = Theme.Button.Sized(26) };

    /// <param name="name">Also of its texts.</param>
    public DailyEventItem(GameMode mode, string name, Func<bool> prepareRun) : base("ui/panel_row")
    {
        (this.mode, this.prepareRun, Name, Stretch) = (mode, prepareRun, name, Stretch.Width);
        btnPlay.Add(txtRubyPrice);
        (btnPlay.OnClick, btnPlay.OnRefused) = (() => OnClickPlay().Forget(), static () => Toast.showToast("DailyEvent/gold_mine_no_chance"));
        var banner = new FramedPicture($"banners/daily_{name}") { Size = new(508, 216) };
        banner.Add(new Label($"DailyEvent/{name}", Theme.Title) { Position = new(20, 12), Size = new(280, 44) });
        var words = new Column(gap: 0)
        {
            Stretch = Stretch.Width, Align = At.UpperLeft,
            Content = [txtPlayTimes, new Label($"DailyEvent/{name}_desc", Theme.Note) { Stretch = Stretch.Width, Lines = 3 }],
        };
        Compose(new Column(Theme.Gap)
        {
            Stretch = Stretch.Width, Align = At.Middle, Padding = new(12, 12, 12, 18),
            Content = [banner, new Row(Theme.IconGap) { Stretch = Stretch.Width, Height = 104, Padding = new(8, 0, 4, 0), Content = [words, btnPlay] }],
        });
    }

    /// <summary>
    /// The price shows only if a play is left and costs something: one play at price 0 hides it,
    /// and so do no plays at price 50.
    /// </summary>
    public void UpdateUI()
    {
        (int left, int price) = (DailyEventUtils.PlaysLeft(mode), DailyEventUtils.PriceOf(mode));
        txtPlayTimes.Text = $"{LanguageUtils.GetLocalizeShort("gold_mine_count_left", LanguageCategory.DailyEvent)} {left}";
        (btnPlay.IsOff, txtRubyPrice.Active, txtRubyPrice.Text) = (!DailyEventUtils.CanPlay(mode), left > 0 && price > 0, Readable.Number(price));
        // Without game data the comparison is false, and the price is styled as one that cannot be
        // paid.
        txtRubyPrice.Label.Style = txtRubyPrice.Label.Style.AsPrice(DBHelper.GetGameData()?.ruby >= price);
        btnPlay.ShowNotice(DailyEventUtils.IsFree(mode));
    }

    async Task OnClickPlay()
    {
        // Asked before the event is started, so a player who stays in the fight has not used up a
        // play here.
        if (!await InGameBase.MayLeaveFight()) return;
        BaseResponse response = OfflineLogic.StartDailyEvent(mode, prepareRun);
        if (response.ruby_need > 0) ErrorMgr.ShowError(response);
        // On failure the popup stays open and no run begins; what follows relies on the start
        // having succeeded.
        if (response.success == 0) return;
        UIHeader.getInstance().UpdateUI();
        PopupManager.getInstance().HideAll();
        PerkRun.Begin();
    }
}
