/*
 * Shows the current bank and plays the points gained since the player last saw it. Show reads
 * everything afresh and ends in ShowPoints, which compares the points with the number kept in the
 * player's preferences. It is therefore also the way to refresh an open popup: EveryFrame calls it
 * when points have grown, OnTimeUp when the bank's time is over.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The piggy bank. What the bosses have put in since the last look drops in before the player's eyes.</summary>
sealed class PopupPiggyBank : SingletonPopup<PopupPiggyBank>
{
    const float FeedSeconds = 1;

    readonly PopupFrame frame = new() { Gap = 6 };
    readonly PiggyVault vault = new();
    readonly PiggyGauge gauge = new();
    readonly Label message = new("", Theme.RowTitle.Sized(20)) { Stretch = Stretch.Width, Height = 72, Lines = 2, Align = At.Middle, Margin = new(20, 0) };
    readonly Panel timer = new("ui/currency_pill") { Size = new(156, 38), Anchor = At.Middle };
    readonly Button btnBuy = new("btnBuy", Style.Yellow) { Size = new(340, 92), Letters = Theme.Button.Sized(36) };
    /// <summary>
    /// The points last drawn. ShowPoints updates it, so EveryFrame calls Show once for a gain and
    /// not in every frame.
    /// </summary>
    int shownPoints;

    public static void TellOfNewBank() => Toast.showToast("Shop/piggy_left", 3);

    public override void Show()
    {
        // Without an article there is nothing to sell; as Show also refreshes, this closes a popup
        // that is already open.
        if (PiggyBankUtils.Article is not { } bank)
        {
            Hide();
            return;
        }
        base.Show();
        int level = PiggyBankUtils.Level;
        frame.Title = string.Format(LanguageUtils.GetLocalizeShort("piggy_title", LanguageCategory.Shop), level + 1);
        // The bar runs from the reward of this level to that of the next: at level 2, from reward
        // 2 to reward 3.
        gauge.SetRubies(DBHelper.GetPiggyBankReward(level), DBHelper.GetPiggyBankReward(level + 1));
        (btnBuy.Text, btnBuy.IsOff, timer.Active) = (PurchaseStore.GetPriceText(bank), !DBHelper.CanGetPiggyBank(), PiggyBankUtils.IsLeaving);
        // Relies on the button and timer set just above: not full yet, full with time running out,
        // or full without a timer.
        message.Text = btnBuy.IsOff ? "Default/piggybank_desc" : timer.Active ? "Default/piggybank_full_desc" : "Shop/piggy_last_desc";
        ShowPoints(DBHelper.GetGameData()!.data!.piggy_bank_point, DBHelper.GetPiggyBankGoal()!.Value);
    }

    protected override UiNode Build()
    {
        var timeLeft = new Label("", Theme.ButtonSmall.In(Theme.Gold)) { Stretch = Stretch.Both, Align = At.Middle, Margin = new(34, 0, 8, 0) };
        timeLeft.Add(new Countdown(static () => PiggyBankUtils.SecondsLeft) { OnEnd = OnTimeUp });
        timer.Add(new Image("ui/clock") { Size = new(40), Anchor = At.Left, Position = new(-4, -1) });
        timer.Add(timeLeft);
        (btnBuy.OnClick, btnBuy.OnRefused) = (ClickBuy, static () => Toast.showToast("Default/piggy_bank_msg_click_not_full"));
        UiNode[] parts = [vault, message, gauge, new UiNode { Stretch = Stretch.Width, Height = 42, Content = [timer] }, btnBuy];
        foreach (UiNode part in parts) frame.Add(part);
        return frame;
    }

    /// <summary>The battle goes on behind the popup, and may feed the piggy.</summary>
    protected override void EveryFrame()
    {
        if (IsShown && DBHelper.GetGameData()?.data?.piggy_bank_point > shownPoints) Show();
    }

    void ShowPoints(int points, int goal)
    {
        // The stored number can exceed the points once a bank was reset. Stored 30 and now 0 gives
        // 0, so nothing is fed; stored 4 and now 7 feeds 3.
        int before = Math.Min(points, GamePlayerPrefs.GetInt(PiggyBankConfig.ShownPoints));
        // Stored before the motion starts, so closing the popup halfway does not replay the same
        // points.
        GamePlayerPrefs.SetInt(PiggyBankConfig.ShownPoints, shownPoints = points);
        // A count still running would go on writing its own parts over the new ones.
        gauge.StopMotions();
        gauge.ShowPart((float)before / goal);
        vault.Show(isFull: before >= goal);
        if (before == points) return;
        vault.Feed(points - before, FeedSeconds);
        Motion feeding = gauge.Begin().Count((float)before / goal, (float)points / goal, FeedSeconds, gauge.ShowPart, Ease.InOutSine).InRealTime();
        if (points >= goal) feeding.Then.Call(() => vault.Become(isFull: true));
    }

    void OnTimeUp()
    {
        if (!IsShown || !PiggyBankUtils.CheckTime()) return;
        // Show comes first, as it draws the new bank and sets the vault's look; Become then covers
        // the change with its flash.
        Show();
        vault.Become(isFull: false);
        TellOfNewBank();
    }

    void ClickBuy()
    {
        if (PiggyBankUtils.Article is not { } bank) return;
        QZGameLog.LogEvent(QZGameLogCode.piggy_click_buy, PiggyBankUtils.Describe());
        // Smash is run by ShopHelper only after a successful purchase and before the wares are
        // shown, so the popup is gone by then.
        ShopHelper.ClickBuyOffer(bank, "shop", Smash);
    }

    void Smash()
    {
        SoundConfig.getInstance().PlaySoundPiggySmash();
        Hide();
    }
}
