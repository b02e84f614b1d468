/*
 * Calls the league and spending rules directly and writes their answers into a message, changing
 * no rule by it.
 */
namespace Velduran;

/// <summary>Rules that no screen asks: the test panel shows what they answer for this player.</summary>
static class RuleAnswers
{
    public static readonly BackRoom Room = new(Wing.Tools, "What the rules answer", ("endless league", static () => TellLeague().Forget()), ("spending", TellSpending));

    static async Task TellLeague()
    {
        // The ranks are loaded only if the player task succeeds; the message appears either way,
        // with the place that is stored.
        if (await TaskCreatePlayer.Run()) await LeagueUtils.LoadRankEndless();
        var (start, end, name) = LeagueUtils.GetEndlessTimeFrame();
        int rank = GamePlayerPrefs.GetInt(GamePlayerPrefs.RANK_ENDLESS_REWARD);
        // Places count from 1 but rewards from 0: place 3 asks for reward 2.
        string place = rank > 0 ? $"Last place: {rank}, for '{LeagueUtils.GetEndlessReward(rank - 1)}'" : "No place in an ended round";
        PopupMessage.Show($"{name}: {start:yyyy-MM-dd} to {end:yyyy-MM-dd}\nThe first gets '{LeagueUtils.GetEndlessReward(0)}'\n{place}", "Endless league");
    }

    static void TellSpending() => PopupMessage.Show(
        $"Segment {MonetizationManager.GetMonetizationUserSegment()} of 0 to 3\nShould spend rubies: {MonetizationManager.ShouldSpendRuby()}", "Spending");
}
