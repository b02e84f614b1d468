/*
 * Ties the piggy bank to the home screen: its button, its turn to open by itself, its cheats and
 * its samples. A tap and the automatic turn both end in Open, which settles the state of the bank
 * before the popup reads it. Only the way through OnClickPiggyBank is logged as a click.
 */
namespace Velduran;

/// <summary>The piggy bank on the home screen.</summary>
static class PiggyHome
{
    /// <summary>
    /// NewDay leaves CheckTime alone while the popup is shown, because the popup's own countdown
    /// calls it and needs its answer to redraw.
    /// </summary>
    public static readonly HomeFeature Button = new(HomePlace.PiggyBank)
    {
        Open = OnClickPiggyBank,
        IsThere = static () => PiggyBankUtils.Article != null,
        Notice = static () => Badges.NoticeIf(PiggyBankUtils.IsWorthALook),
        Insists = static () => PiggyBankUtils.IsNews,
        NewDay = static () => PopupPiggyBank.Existing is not { IsShown: true } && PiggyBankUtils.CheckTime(),
        OpensItself = (HomeTurn.PiggyBank, HomeOpenPiggyBank),
    };

    public static readonly BackRoom Cheats = BackRoom.OfCheats("Piggy bank", static () => PopupPiggyBank.getInstance().Show(),
        ("+1 point", DBHelper.AddPiggybankPoint), ("reset", DBHelper.ResetPiggyBank));

    public static readonly Sample Sample = Sample.OverHome("piggy", static () => SamplePlayer.At(1, 3, 5, GameFeature.PiggyBank), new()
    {
        ["filling"] = static _ => Show(level: 2, bosses: 13),
        ["empty"] = static _ => Show(level: 0, bosses: 0),
        ["full"] = static _ => Show(level: 2, bosses: 99),
        ["last"] = static _ => Show(level: 5, bosses: 99),
    });

    static void OnClickPiggyBank()
    {
        Open();
        QZGameLog.LogEvent(QZGameLogCode.piggy_click_home, PiggyBankUtils.Describe());
    }

    /// <summary>Each bank tells once that it is full.</summary>
    static bool HomeOpenPiggyBank()
    {
        if (!PiggyBankUtils.IsNews || PiggyBankUtils.Article == null) return false;
        Open();
        return true;
    }

    static void Open()
    {
        // CountOpening runs only if CheckTime answers false. Both come before Show, so the popup
        // draws the bank as they leave it, and the toast follows once it is open.
        bool hasLeft = PiggyBankUtils.CheckTime() || PiggyBankUtils.CountOpening();
        PopupPiggyBank.getInstance().Show();
        if (hasLeft) PopupPiggyBank.TellOfNewBank();
    }

    static void Show(int level, int bosses)
    {
        // Without the reset, points of an earlier sample would add to these.
        DBHelper.ResetPiggyBank();
        DBHelper.GetGameData()!.data!.piggy_bank_level = level;
        for (int boss = 0; boss < bosses; boss++) DBHelper.AddPiggybankPoint();
        OnClickPiggyBank();
    }
}
