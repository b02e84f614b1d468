using Velduran.KillTest;

namespace Velduran.Tests;

public class KillTests
{
    [Fact]
    public void A_killed_game_starts_with_what_the_player_had_seen() => Assert.Null(Killer.Run(rounds: 5));
}
