namespace Velduran;

/// <summary>The menu's way into the arena, and the way from there onto the sand and back.</summary>
static class ArenaHome
{
    public static readonly HomeFeature Tile = new(HomePlace.Arena)
    {
        NeedsServerTime = true,
        Open = static () => PopupArenaLeaderboard.getInstance().Show(),
        GoOn = static _ => PopupArenaLeaderboard.getInstance().OnClickChallenge().Forget(),
        Notice = static () => Badges.NoticeIf(ArenaUtils.ShouldShowArenaNoti()),
        NewDay = static () => ArenaUtils.CheckArenaTicket() | DBHelper.CheckArenaNewTime(),
    };

    /// <summary>For a ticket, which comes back if the fight does not begin. Afterwards the player stands before the rivals again.</summary>
    public static async Task Fight(ArenaPlayerData player, ArenaPlayerData opponent)
    {
        if (!player.HasHeroes || !opponent.HasHeroes) Toast.showToast("Arena/empty_team");
        else if (!await InGameBase.MayLeaveFight()) return;
        else if (!OfflineLogic.SpendArenaTicket()) Toast.showToast("Arena/not_enough_arena_ticket");
        else await ComeBack(opponent, await SceneArena.Fight(player, opponent));
    }

    /// <summary>If not, the player is told why.</summary>
    public static bool IsOpen(RankingSeasonInfo? season)
    {
        if (season?.IsRunning() == true) return true;
        Toast.showToast(season == null ? ErrorMgr.getErrorCodeString(ErrorCode.NO_REPLY) : "Arena/season_closed");
        return false;
    }

    static async Task ComeBack(ArenaPlayerData opponent, ArenaOutcome outcome)
    {
        opponent.is_fought = outcome != ArenaOutcome.NotStarted;
        if (outcome == ArenaOutcome.NotStarted)
        {
            OfflineLogic.ReturnStake();
            PopupManager.getInstance().HideAll();
            Toast.showToast("Arena/not_started", duration: 3);
            return;
        }

        // Asked any earlier, a slow server would send board and rivals as they were before the fight.
        bool isReported = await PopupLoading.While(SceneArena.Report);
        if (!isReported && outcome != ArenaOutcome.Left) await PopupMessage.AskAsync("Arena/not_reported", "Default/notice", yes: "Common/ok", no: "");
        if (SceneHome.instance == null) return;
        PopupArenaLeaderboard.getInstance().Show();
        PopupArenaSelectOpponent.getInstance().ShowAgain();
    }
}
