/*
 * Draws the player's arena team over a banner, with tickets, rubies and the time to the next
 * ticket above it. The constructor builds a fixed set of figures; ShowTeam dresses them and
 * ShowPurse writes the amounts, so each can be called again by itself when its part changes.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The player's team on the sand, under the tickets and the wait for the next one.</summary>
sealed class ArenaTeamBanner : UiNode
{
    readonly CurrencyPill txtTicket = new("tickets", ArenaIcons.Ticket, width: 116) { HasPlus = false, Position = new(32, 14) };
    readonly CurrencyPill rubies = new("rubies", "icons/currency/ruby", width: 140) { HasPlus = false, Anchor = At.UpperRight, Position = new(-14, 14) };
    readonly AnimHeroUI[] heroes = [.. Enumerable.Range(0, DBHelper.ArenaTeamSize).Select(static _ => new AnimHeroUI(pointsPerUnit: 68) { Size = new(82, 130) })];
    readonly Panel recharge;

    public ArenaTeamBanner()
    {
        Size = new(532, 250);
        var txtTicketRechargeTime = new Label("", Theme.Amount.Sized(17));
        // Takes a function and not a number, so the time left can be asked for anew.
        txtTicketRechargeTime.Add(new Countdown(static () => ArenaUtils.SecondsToNextTicket) { Text = "Arena/next_ticket" });
        recharge = new("ui/panel_tooltip") { Height = 40, Position = new(154, 16), Padding = new(14, 0, 14, 3), Align = At.Middle, Content = [txtTicketRechargeTime] };
        Compose(
            new FramedPicture("banners/arena") { Stretch = Stretch.Both },
            new Row { Anchor = At.Bottom, Position = new(0, -12), Content = [.. heroes.Reverse()] },
            txtTicket, recharge, rubies);
    }

    /// <summary>The front row stands at the right, where they all look.</summary>
    public void ShowTeam(IReadOnlyList<HeroModel?> team)
    {
        // Figures and team are paired by index up to the shorter of the two, so an empty place
        // needs a null entry, which hides its figure. The row was filled in reverse, which puts
        // index 0 at the far right.
        foreach ((AnimHeroUI figure, HeroModel? hero) in heroes.Zip(team))
        {
            figure.Active = hero != null;
            if (hero != null) figure.ShowAnimHero(hero.m_NameCode);
        }
    }

    public void ShowPurse()
    {
        DBGameData record = DBHelper.GetGameData()!;
        txtTicket.Write($"{record.data!.arena_ticket}/{DBHelper.GetDailyArenaTicketConfig()}");
        rubies.Write($"{Readable.Number(record.ruby)}");
        // With full tickets there is no next one to wait for, so the countdown goes.
        recharge.Active = !ArenaUtils.AreTicketsFull;
    }
}
