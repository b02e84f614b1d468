/*
 * Runs a Killer for three kills with "gifts/calendar" and passes only if it lists no faults.
 */
using Velduran.KillTest;

namespace Velduran.Tests;

public class KillTests
{
    [Fact]
    public void A_killed_game_starts_with_all_that_was_seen_and_nothing_half_done()
    {
        var killer = new Killer();
        killer.Run(kills: 3, ["gifts/calendar"]);
        Assert.Empty(killer.Faults);
    }
}
