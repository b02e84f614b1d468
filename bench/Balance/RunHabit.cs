using Velduran.Engine;

namespace Velduran.Balance;

/// <summary>Plays a run to its end: always the first card, and of the merchant what gold buys.</summary>
abstract class RunHabit(HomePlace place) : Habit(place, Turn.Fight)
{
    const double SecondsBetweenTaps = 1.5;

    (Visit Visit, double Since)? playing;
    double nextTap;

    /// <summary>A run is only begun when the visit is long enough for it.</summary>
    protected abstract double LongestRun { get; }

    public sealed override bool Look(Visit visit)
    {
        if (playing != null || visit.SecondsLeft < LongestRun || Battle.END_GAME || !SceneHome.instance!.IsWatching || !Prepare(visit)) return false;
        playing = (visit, visit.Seconds);
        PerkRun.Begin();
        return true;
    }

    public sealed override void Watch()
    {
        if (playing is not var (visit, since) || visit.Seconds < nextTap) return;
        nextTap = visit.Seconds + SecondsBetweenTaps;
        if (visit.SecondsLeft < 2 * SecondsBetweenTaps) PerkRun.Current?.Quit(); // or the next start would ask about it
        if (PerkRun.IsOn)
        {
            if (GameSession.Current.Stage.Root.Children.OfType<Popup>().FirstOrDefault(static popup => popup is IPerkPopup or UIMissionComplete && popup.IsShown) is { } open) Answer(open);
            return;
        }
        playing = null;
        visit.Diary.SpentInDungeon(visit.Seconds - since);
        Ended(visit, visit.Seconds - since);
    }

    /// <summary>True when there is a run to begin.</summary>
    protected abstract bool Prepare(Visit visit);

    protected virtual void Ended(Visit visit, double seconds) { }

    static void Answer(Popup popup)
    {
        if (popup is PopupAdBoost) popup.Hide();
        else if (popup is not PopupBlackMarket market) ((TouchArea?)popup.Find("btnContinue") ?? popup.Below<ItemPerk>())?.Click();
        else if (market.Below<MerchantItem>() is { Lot: { price_unit: "gold" } lot } first && Record.gold >= lot.price && first.Below<Button>() is { IsOff: false } price) price.Click();
        else market.Hide();
    }
}
