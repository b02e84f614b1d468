/*
 * Lets the open offers share one gold button. HomeButtons passes each refreshed feature to Show,
 * which stores it in its Turn and decides what is seen, while EveryFrame changes the offer when
 * its time is up; both work on shown and nextFlip. An offer that holds goes before the rotation
 * until a tap releases it in Open.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The gold button on which offers take turns, with a dot for each. One that insists keeps it until it is tapped.</summary>
sealed class OfferButton : UiNode
{
    const float TurnSeconds = 6, HalfFlip = 0.12f;

    readonly Turn[] turns = [.. HomePlace.All.Where(static place => place.ShortText != null).Select(static place => new Turn(place))];
    readonly RoundButton button = new("btnOffers", HomePlace.Offer.Icon) { Face = "ui/btn_round_gold" };
    readonly Row dots = new(gap: 1) { Anchor = At.Bottom, Position = new(0, 19) };
    Turn? shown;
    double nextFlip;

    public OfferButton()
    {
        foreach (Turn turn in turns) dots.Add(turn.Dot);
        button.OnClick = Open;
        Compose(button, dots);
        Active = false;
    }

    /// <summary>The one that is to be seen instead of whatever is next.</summary>
    Turn? Holding => shown is { Holds: true } ? shown : Array.Find(turns, static turn => turn.Holds);

    public void Show(HomeFeature entry)
    {
        Turn turn = Array.Find(turns, turn => turn.Place == entry.Place)!;
        turn.Look(entry);
        Active = turns.Any(static turn => turn.IsOpen);
        dots.Active = turns.Count(static turn => turn.IsOpen) > 1;
        // If no open offer is on show, one appears at once, without a flip. A refresh of the shown
        // one only redraws it, and another that holds makes the flip due at the next frame.
        if (shown is not { IsOpen: true }) Become(Holding ?? Next());
        else if (turn == shown) Dress(turn);
        else if (turn == Holding) nextFlip = 0;
    }

    protected override void Enabled() => nextFlip = Clock.RealNow + TurnSeconds;

    protected override void EveryFrame()
    {
        // A press leaves nextFlip as it is, so an overdue flip comes as soon as the finger is up.
        if (Clock.RealNow < nextFlip || button.IsPressed) return;
        nextFlip = Clock.RealNow + TurnSeconds;
        if ((Holding ?? Next()) == shown) return;
        button.Begin().Count(1, 0, HalfFlip, Squeeze, Ease.InCubic).Then.Call(TurnOver).Then.Count(0, 1, HalfFlip, Squeeze, Ease.OutBack).InRealTime();
    }

    void Squeeze(float width) => button.Scale = new(width, 1);

    /// <summary>A finger that came down meanwhile gets what it was aimed at.</summary>
    void TurnOver()
    {
        if (!button.IsPressed) Become(Holding ?? Next());
    }

    Turn? Next()
    {
        // IndexOf gives -1 for null, so the search then starts at 0. With three turns and the
        // second shown, from is 2 and the order is 2, 0, 1: the shown one comes last and stays if
        // no other is open.
        int from = Array.IndexOf(turns, shown) + 1;
        return turns.Skip(from).Concat(turns.Take(from)).FirstOrDefault(static turn => turn.IsOpen);
    }

    void Become(Turn? next)
    {
        shown = next;
        foreach (Turn turn in turns) turn.Dot.Show(turn == next ? "ui/dot_on" : "ui/dot_off");
        if (next != null) Dress(next);
    }

    void Dress(Turn turn)
    {
        (button.Icon, button.Text) = (turn.Entry!.IconNow, turn.Place.ShortText!);
        button.ShowNotice(turn.Entry.Waiting);
    }

    void Open()
    {
        if (shown == null) return;
        shown.Holds = false;
        nextFlip = Clock.RealNow + TurnSeconds;
        shown.Entry!.Click();
    }

    sealed class Turn(HomePlace place)
    {
        bool insisted;

        public HomePlace Place => place;
        public Image Dot { get; } = new("ui/dot_off") { Size = new(11), Active = false };
        public HomeFeature? Entry { get; private set; }
        public bool IsOpen => Dot.Active;
        public bool Holds { get; set; }

        public void Look(HomeFeature entry)
        {
            (Entry, Dot.Active) = (entry, entry.IsOpen);
            bool insists = IsOpen && entry.Insists();
            // Only a change touches Holds. After a tap has cleared it, a condition that stays true
            // does not hold again; it must turn false and then true.
            if (insists != insisted) Holds = insisted = insists;
        }
    }
}
