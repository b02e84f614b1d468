using Velduran.Engine;

namespace Velduran;

/// <summary>How long the fair still runs. Its popup closes with the fair that it was opened for, also when the next begins at once.</summary>
sealed class FairClock : Row
{
    /// <param name="text">Of the fair; it stands before the time.</param>
    public FairClock(string text, TextStyle letters) : base(gap: 8)
    {
        var time = new Label("", letters);
        time.Add(new Countdown(DBHelper.GetSeasonEventTimeRemainInSeconds)
        {
            Format = seconds => seconds > 0 ? FairHome.Words(text) + Readable.Time(seconds) : FairHome.Words("last_day"),
        });
        Compose(new Image("ui/clock") { Size = new(30) }, time);
    }

    protected override void Enabled() => Start(CheckEventRemainTime(DBHelper.GetSeasonEventInfo()?._EventCode));

    IEnumerator<Wait> CheckEventRemainTime(string? openedFor)
    {
        Popup popup = Above<Popup>()!;
        while (popup.IsShown)
        {
            yield return Wait.RealSeconds(1);
            if (!popup.IsShown || SeasonEventManager.CheckSeasonEventAvailable() && DBHelper.GetSeasonEventInfo()?._EventCode == openedFor) continue;
            popup.Hide(); // a turning wheel refuses, and is asked again
            if (!popup.IsShown) Toast.showToast("SeasonEvent/season_event_ended");
        }
    }
}
