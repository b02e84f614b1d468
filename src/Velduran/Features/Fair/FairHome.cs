/*
 * Puts the fair and its stalls on the home screen as two HomeFeature entries and answers their
 * clicks. A click on the fair goes by CheckSeasonEvent: an available fair opens the wheel, an
 * ended one pays the refund and tells of it, and any other state tells when the fair starts. A
 * refund can also be told without a click, through the OpensItself entry and TellRefund. Words
 * supplies the fair's texts here and to the fair's popups.
 */
using Microsoft.Xna.Framework;
using static Velduran.SeasonEventManager;

namespace Velduran;

/// <summary>The fair and its stalls on the home screen.</summary>
static class FairHome
{
    /// <summary>
    /// NewDay joins its two calls with a single |, so RefundIfOver runs whatever the login check
    /// returns; with || it could be skipped.
    /// </summary>
    public static readonly HomeFeature Button = new(HomePlace.Fair)
    {
        Open = OnclickSeasonEventBtn,
        NeedsServerTime = true,
        OnOffline = static () => QZGameLog.LogEvent(QZGameLogCode.click_btn_season_event, ("status", "NoInternet")),
        IsThere = CanShowSeasonEventButton,
        Notice = () => Badges.NoticeIf(CheckSeasonEventAvailable() && (HasNewsAtWheel() || DBHelper.HasUnclaimedSeasonEventQuest())),
        Text = () => DBHelper.GetSeasonEventInfo() is { } fair && !IsOurOwn(fair) ? fair._EventName : HomePlace.Fair.Text,
        WebIcon = () => DBHelper.GetSeasonEventInfo()?.Config.data.icon_url ?? "",
        NewDay = () => DBHelper.CheckDailyLoginSeasonEvent() | SeasonEventUtils.RefundIfOver(),
        OpensItself = (HomeTurn.FairRefund, TellRefund),
    };

    public static readonly HomeFeature Stalls = new(HomePlace.FairStalls)
    {
        Open = OnClickSeasonEventOffer,
        NeedsServerTime = true,
        IsThere = () => CheckSeasonEventAvailable() && CheckSeasonOfferAvailable(),
    };

    /// <summary>Of the rays behind what the fair sells.</summary>
    public static readonly Color Glow = new(0xb0, 0x6c, 0xff);

    /// <summary>
    /// Three cases: without a fair a general text, for our own fair the translation found by its
    /// event code, and otherwise the name from its data.
    /// </summary>
    static string EventName => DBHelper.GetSeasonEventInfo() is not { } fair ? Words("new_event") : IsOurOwn(fair) ? Words(fair.Config.event_code) : fair._EventName;

    /// <summary>
    /// Shared by the home button and the wheel's tab, so both notices follow the same rule.
    /// </summary>
    public static bool HasNewsAtWheel() => DBHelper.HasSeasonEventSpinToken() || SeasonEventUtils.CanClaimChest();

    /// <summary>A text of the fair, with these in its gaps.</summary>
    public static string Words(string name, params ReadOnlySpan<object?> values) =>
        string.Format(LanguageUtils.GetLocalizeShort(name, LanguageCategory.SeasonEvent), values);

    public static void OnClickSeasonEventOffer()
    {
        // Logged before the popup is asked for, so a click after the fair has ended is counted
        // too, with its status.
        QZGameLog.LogEvent(QZGameLogCode.season_event_click_offer, SeasonEventUtils.EventCode, ("status", CheckSeasonEvent().ToString()));
        PopupSeasonEventOffer.ShowSeasonEventOffer();
    }

    /// <summary>Its name is known in every language; a server's event is called as it is written.</summary>
    static bool IsOurOwn(SeasonEventConfigModel fair) => fair.Config.event_code == "lantern_fair";

    static void OnclickSeasonEventBtn()
    {
        // Read once, so the status logged below is the one that chose the message, even after
        // TellEnd has refunded. The available case returns before that log.
        SeasonEventStats state = CheckSeasonEvent();
        if (state == SeasonEventStats.Available)
        {
            PopupSeasonEventSpin.getInstance().Show();
            return;
        }
        if (state == SeasonEventStats.End) TellEnd();
        else TellStart();
        QZGameLog.LogEvent(QZGameLogCode.season_event_click_home, SeasonEventUtils.EventCode, ("status", state.ToString()));
    }

    /// <summary>
    /// Without event data there is no start date to name, so the text falls back to the general
    /// one, and EventName fills the title by its own fallback.
    /// </summary>
    static void TellStart() => PopupMessage.Show(
        DBHelper.GetSeasonEventInfo() is { } fair ? Words("coming_soon_desc", EventName, fair._StartDate) : "Default/coming_soon", Words("coming_soon_title", EventName));

    static void TellEnd()
    {
        // The refund is made before the message, because its token count picks the text: above 0
        // names tokens and gold, 0 only says that the fair is over.
        var refund = SeasonEventUtils.Refund(SeasonEventUtils.Enter(), "refund_season_event_end");
        ShopHelper.UpdateMoney();
        PopupMessage.Show(refund.Tokens > 0 ? RefundText(refund) : "SeasonEvent/over_desc", Words("over_title", EventName));
    }

    static bool TellRefund()
    {
        // The pattern turns away both null and a refund of 0 tokens. False then reports that no
        // message was opened.
        if (SeasonEventUtils.TakeUntoldRefund() is not { Tokens: > 0 } refund) return false;
        ShopHelper.UpdateMoney();
        PopupMessage.Show(RefundText(refund), "SeasonEvent/refund_title");
        return true;
    }

    static string RefundText((int Tokens, double Gold) refund) => Words("refund_desc", Readable.Number(refund.Tokens), Readable.Coins(refund.Gold));
}
