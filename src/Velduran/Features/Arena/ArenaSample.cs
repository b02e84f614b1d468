/*
 * Builds a made-up player and opens the arena's screens on it by name. "league" and "rivals" go
 * through InArena, which first tries to log in and to report one won match, while "rewards" does
 * the same before its popup; the other entries open on the local record alone.
 */
namespace Velduran;

/// <summary>A player with eight heroes, who has fought once this season: "--open arena/rivals".</summary>
static class ArenaSample
{
    public static readonly Sample Sample = Sample.OverHome("arena", MakePlayer, new()
    {
        ["league"] = _ => InArena().Forget(),
        ["rivals"] = _ => InArena(static () => PopupArenaSelectOpponent.getInstance().Show()).Forget(),
        ["review"] = _ => PopupArenaOpponentReview.getInstance().Show(ArenaPlayerData.OfPlayer(ArenaUtils.GetTeam()),
            DuelSample.Side("Nana Boom", 1, "Knight", "Vampire", "Jester", "Bomber", "Engineer", "Witch")),
        ["team"] = _ => PopupArenaReformation.getInstance().Show(onSave: null),
        ["rewards"] = _ => InArena(static () => PopupArenaRewardInfo.getInstance().Show()).Forget(),
        ["shop"] = _ =>
        {
            // Comes before the purchase, which takes the second article and so needs at least two
            // in the daily shop.
            DBHelper.CheckArenaNewTime();
            OfflineLogic.BuyArenaShopItem(DBHelper.GetGameData()!.data!.arena_daily_shop[1]);
            PopupArenaShop.getInstance().Show();
        },
        ["guide"] = _ => PopupArenaGuide.getInstance().Show(),
    });

    public static void MakePlayer()
    {
        DBUserProperty player = SamplePlayer.At(1, 10, 10, GameFeature.SummonGear, GameFeature.SummonSkill, GameFeature.SummonPet, GameFeature.BossRaid,
            GameFeature.GoldRush, GameFeature.BattlePass, GameFeature.Arena).data!;
        string[] heroes = ["Pirate", "Ninja", "Snowy", "Witch", "Bomber", "Engineer", "Jester"];
        OfflineLogic.Pay(new OfferData { ruby = 1000, arena_token = 85, heroes = heroes.ToDictionary(static hero => hero, static _ => 1) }, "sample");
        // Runs before the tickets are set, so the 2 tickets and the access time stand whatever a
        // new day changes.
        GameUtils.CheckNewDay();
        (player.arena_ticket, player.arena_last_access) = (2, GameTime.Now);
    }

    /// <summary>At once, what would take the game a while.</summary>
    public static async Task<bool> MeetServer()
    {
        // Creation comes first, and if it fails no waiting task is run. The tasks then run one
        // after another.
        if (!await TaskCreatePlayer.Run()) return false;
        foreach (DBUpdateTask task in DBService.getInstance().GetPendingUpdateTask(0)) await TaskRunner.Run(task);
        return true;
    }

    static async Task InArena(Action? then = null)
    {
        // Being logged in already skips all of this, so opening a second entry reports no second
        // win. The pattern needs two rivals or more and takes the second; if any step falls short,
        // the leaderboard opens all the same.
        if (!APIHelper.IsLoggedIn() && await MeetServer() && await APIHelper.GetArenaCompetitorAsync() is [_, var rival, ..])
            await APIHelper.SaveArenaMatch(new() { competitor_uid = rival.competitor_uid, is_win = 1, point = 20 });
        PopupArenaLeaderboard.getInstance().Show();
        then?.Invoke();
    }
}
