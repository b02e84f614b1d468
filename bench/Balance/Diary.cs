namespace Velduran.Balance;

/// <summary>Writes a line for every chapter when it is left behind for the first time.</summary>
sealed class Diary(BattleController battle, SensiblePlayer player) : IBattleListener
{
    const int Minute = 60;

    readonly HashSet<string> done = [];
    int kills, losses, deaths, retries;
    double begun;
    bool hasFirstKill;

    public int Kills { get; private set; }
    public double Earned { get; private set; }

    public double LastLossAt { get; private set; }

    static double Now => GameSession.Current.Stage.Clock.Now;

    public void EnemyFell(EnemyController enemy)
    {
        kills++;
        Kills++;
        Earned += battle.roomModel.m_DropGoldScale * 10;
        if (!hasFirstKill) Console.WriteLine($"first kill after {Now:0.0} s");
        hasFirstKill = true;
    }

    public void BattleLost(string reason)
    {
        losses++;
        LastLossAt = Now;
        if (reason == "die") deaths++;
    }

    public void BossAnnounced(EnemyNameCode boss, float seconds) => retries++;

    public void BattleWon()
    {
        string chapter = $"{battle.Mode}";
        if (!done.Add(chapter)) return;
        DBGameData record = DBHelper.GetGameData()!;
        Console.WriteLine($"{done.Count,3} {chapter,-16} minute {Now / Minute,5:0.0}  took {Now - begun,5:0} s  kills {kills,4}  " +
            $"lost {losses,2} ({deaths} died)  bosses {retries,2}  gold a kill {battle.roomModel.m_DropGoldScale * 10,6:0}  " +
            $"ATK {player.Level(HeroMainStat.ATK),3} HP {player.Level(HeroMainStat.HP),3} recovery {player.Level(HeroMainStat.HPRecovery),3} " +
            $"speed {player.Level(HeroMainStat.ASPD),3}  gold {record.gold:0}");
        (kills, losses, deaths, retries, begun) = (0, 0, 0, 0, Now);
    }
}
