/*
 * Offers one arena fight without an end for others to measure, and plays many real ones to see how
 * they go. Measure opens a session for each kind of player, builds that player, and lets him meet
 * the rivals of 40 lists. It then prints how often the side with more power won and how long the
 * fights took. Whatever has to be waited for, such as an answer, a saved task or the end of a
 * fight, is waited for by stepping the stage in PlayUntil.
 */
using Velduran.Engine;

namespace Velduran.Feel;

/// <summary>The arena: its fullest fight, and whether the powers that it shows say who wins.</summary>
static class Duels
{
    const int Lists = 40;

    /// <summary>Heroes, and levels of attack and health, of attack speed and of luck: when the arena opens, after a week, and late.</summary>
    static readonly (int Heroes, int Trained, int Speed, int Luck)[] players = [(1, 800, 100, 150), (3, 800, 100, 150), (6, 2200, 200, 400), (9, 17_000, 200, 1000)];

    /// <summary>Twelve heroes with twelve skills and ten pets, of whom nobody falls and for whom the time is never up.</summary>
    public static void Fill(Stage stage)
    {
        SamplePlayer.At(1, 10, 10);
        SceneArena scene = DuelSample.Fullest(seconds: 1_000_000);
        scene.m_ArenaController.m_BattleTime = 3600;
        stage.Open(scene);
    }

    public static void Measure()
    {
        foreach (var player in players) Table.InGame(session =>
        {
            // Fixed anew for each kind of player, so that a row of the table does not depend on
            // how many dice the rows before it have thrown.
            Dice.Fix(player.Heroes);
            MakePlayer(session.Stage, player);
            var fights = new List<(bool StrongerWon, float Seconds)>();
            for (int list = 0; list < Lists; list++)
            {
                // One team meets all rivals of a list; the next list gets a newly shuffled one.
                ArenaPlayerData mine = TakeTeam();
                foreach (ArenaCompetitorData rival in Await(session.Stage, APIHelper.GetRandomArenaCompetitorAsync())!)
                    fights.Add(Fight(session.Stage, mine, ArenaPlayerData.GetArenaPlayerDataFromCompetitor(rival)!));
            }
            // Whole numbers, so the fraction is dropped: 2 of 3 fights print as 66 %. At least one
            // fight is needed, here as for the times below.
            Table.Print($"arena with {player.Heroes} of 9 heroes: the stronger wins", $"{100 * fights.Count(fight => fight.StrongerWon) / fights.Count} % of {fights.Count}", "80 %");
            Table.Print("  a fight lasts", $"{fights.Min(fight => fight.Seconds):0} to {fights.Max(fight => fight.Seconds):0}, mostly {fights.Average(fight => fight.Seconds):0} s", "10 to 20 s");
        });
    }

    static void MakePlayer(Stage stage, (int Heroes, int Trained, int Speed, int Luck) player)
    {
        DBUserProperty record = SamplePlayer.At(1, 10, 10).data!;
        foreach (HeroMainStat stat in (HeroMainStat[])[HeroMainStat.ATK, HeroMainStat.HP, HeroMainStat.HPRecovery, HeroMainStat.CritDmg]) record.SetMainUpgradeLevel(stat, player.Trained);
        record.SetMainUpgradeLevel(HeroMainStat.ASPD, player.Speed);
        record.SetMainUpgradeLevel(HeroMainStat.CritChance, player.Luck);
        BalrogSample.Recruit(player.Heroes);
        // Comes after the levels and the recruits, so that the stats loaded here take both in.
        GameDataManager.getInstance().LoadHeroMainStat();
        TaskCreator.UpdateEverything();
        UpdateTaskMgr.getInstance();
        // Teams are taken only after this, when no update task is pending any more and the player
        // is complete.
        PlayUntil(stage, () => DBService.getInstance().GetPendingUpdateTask(UpdateTaskMgr.TASK_RETRY_COUNT).Count == 0);
    }

    /// <summary>Any of the player's heroes in any order.</summary>
    static ArenaPlayerData TakeTeam()
    {
        HeroModel[] heroes = [.. DBHelper.GetListUnlockedHero()];
        Dice.Shuffle<HeroModel>(heroes);
        return ArenaPlayerData.OfPlayer(heroes.Take(ArenaPlayerController.MAX_MEMBER));
    }

    static (bool StrongerWon, float Seconds) Fight(Stage stage, ArenaPlayerData mine, ArenaPlayerData rival)
    {
        var arena = new ArenaController(mine, rival);
        bool hasWon = false;
        arena.Ended += isWin => hasWon = isWin;
        stage.Open(arena);
        PlayUntil(stage, () => arena.END_GAME);
        // The comparison of powers binds more tightly than the equality. With 900 against 1000 and
        // a lost fight, false == false counts as a win of the stronger; with equal powers the
        // player's own team counts as the stronger. The duration is the time allowed less the time
        // left: 60 with 45 left makes 15 seconds.
        return (hasWon == mine.m_Power >= rival.m_Power, arena.m_BattleTime - arena.m_CurrentBattleTime);
    }

    /// <summary>
    /// Keeps the stage running while the task is open, since blocking on it would stop the very
    /// frames that it may need. A failed task is completed too, and then Result throws.
    /// </summary>
    static T Await<T>(Stage stage, Task<T> answer)
    {
        PlayUntil(stage, () => answer.IsCompleted);
        return answer.Result;
    }

    /// <summary>
    /// Has no limit of its own: the condition must come true through the stage's steps of 1/60
    /// second.
    /// </summary>
    static void PlayUntil(Stage stage, Func<bool> happened)
    {
        while (!happened()) stage.Advance(1 / 60f);
    }
}
