/*
 * Shows each DBStaminaConfig as an ItemStamina row and plays the owner that such a row needs. Taps
 * for rubies or money only bring a toast, while a video goes through Watch, which records the try
 * and fills the list again.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Lists the packs of stamina. Nothing spends any, so nothing is taken or given; a video only uses up its try.</summary>
sealed class StaminaSample : SingletonPopup<StaminaSample>
{
    readonly Column rows = new(Theme.Gap) { Stretch = Stretch.Width };

    public static readonly Sample Sample = Sample.OverHome("stamina", static () => SamplePlayer.At(1, 3, 5).ruby = 640, new()
    {
        ["rows"] = static _ => getInstance().Show(),
    });

    /// <summary>
    /// Reads Sample, so it must stay below it: static fields are set in textual order.
    /// </summary>
    public static readonly BackRoom Room = new(Wing.Shop, "Stamina rows", Sample);

    public override void Show()
    {
        base.Show();
        ShowPacks();
    }

    protected override UiNode Build() => new PopupFrame("Stamina/title") { rows };

    static void Decline() => Toast.showToast("Stamina/only_shown");

    void ShowPacks() => rows.Fill(DBHelper.GetList<DBStaminaConfig>(), (ItemStamina row, DBStaminaConfig pack) =>
    {
        (row.WatchAdAction, row.BuyRubyAction, row.PurchaseAction) = (watched => Watch(watched).Forget(), static (_, _) => Decline(), static _ => Decline());
        row.SetConfig(pack);
    });

    async Task Watch(DBStaminaConfig pack)
    {
        // On false nothing is recorded, so the try is kept.
        if (!await QZAdUtils.ShowAdsAsync("stamina", use_skip_ads_token: false)) return;
        DBPlayerStamina tries = DBHelper.GetPlayerStamina(pack.staminaId, StaminaUtils.GetTimeFrameNow());
        tries.count++;
        DBHelper.AddNewItem(tries);
        GamePlayerPrefs.SetLastTimeNow(GamePlayerPrefs.LAST_TIME_STAMINA_ADS);
        // Comes last because SetConfig makes each row read its tries and its wait afresh.
        ShowPacks();
    }
}
