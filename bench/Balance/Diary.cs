namespace Velduran.Balance;

/// <summary>A chapter that was won for the first time.</summary>
/// <param name="Seconds">Since the one before it was won.</param>
/// <param name="Damage">The hero's, a second, without skills and pets.</param>
sealed record Chapter(
    string Name, double Minute, double Seconds, int Kills, int Losses, int Deaths, double GoldOfKill, double Gold, int Quest,
    double Ruby, double Damage, int ATK, int HP, int Recovery, int Speed);

/// <summary>What one player lives through, and where the gold comes from and goes to.</summary>
sealed class Diary(BattleController battle) : IBattleListener
{
    readonly DBGameData record = DBHelper.GetGameData()!;
    readonly double start = DBHelper.GetGameData()!.gold;
    readonly HashSet<string> won = [];
    int kills, losses, deaths;
    double begun, fromKills, fromQuests;

    public List<Chapter> Chapters { get; } = [];

    /// <summary>What the player had in hand when a quest came up.</summary>
    public Dictionary<int, double> RubiesAtQuest { get; } = [];

    public double FirstKillAt { get; private set; }
    public double LastLossAt { get; private set; }
    public int TotalKills { get; private set; }
    public double FromPacks { get; set; }
    public double Spent { get; set; }

    /// <summary>Gold that nobody can account for; there must not be any.</summary>
    public double Unexplained { get; private set; }

    /// <summary>How long the player has been in the last chapter when the time is up.</summary>
    public double UnfinishedSeconds { get; private set; }

    static double Now => GameSession.Current.Stage.Clock.RealNow;

    public void EnemyFell(EnemyController enemy)
    {
        if (TotalKills++ == 0) FirstKillAt = Now;
        kills++;
        fromKills += battle.roomModel.m_DropGoldScale * 10;
    }

    public void BattleLost(string reason)
    {
        losses++;
        LastLossAt = Now;
        if (reason == "die") deaths++;
    }

    public void BattleWon()
    {
        if (!won.Add($"{battle.Mode}")) return;
        DBUserProperty player = record.data!;
        Chapters.Add(new(
            $"{battle.Mode}"["chapter ".Length..], Now / 60, Now - begun, kills, losses, deaths, battle.roomModel.m_DropGoldScale * 10, record.gold,
            player.quest_queue.current_quest_index, record.ruby, DamageASecond(), player.GetMainUpgradeLevel(HeroMainStat.ATK),
            player.GetMainUpgradeLevel(HeroMainStat.HP), player.GetMainUpgradeLevel(HeroMainStat.HPRecovery), player.GetMainUpgradeLevel(HeroMainStat.ASPD)));
        (kills, losses, deaths, begun) = (0, 0, 0, Now);
    }

    public void QuestClaimed(int index, double gold)
    {
        fromQuests += gold;
        RubiesAtQuest[index + 1] = record.ruby;
    }

    public void Close()
    {
        double consolation = InGameBase.instance!.IS_ENDED_GAME ? 50 : 0;
        Unexplained = record.gold - (start + fromKills + fromQuests + FromPacks + consolation - Spent);
        UnfinishedSeconds = Now - begun;
    }

    static double DamageASecond()
    {
        HeroMainStatModel stats = GameDataManager.getInstance().m_HeroMainStat;
        return stats.GetHeroMainStat(HeroMainStat.ATK) * stats.GetHeroMainStat(HeroMainStat.ASPD)
            * (1 + stats.GetHeroMainStat(HeroMainStat.CritChance) * stats.GetHeroMainStat(HeroMainStat.CritDmg))
            * (1 + stats.GetHeroMainStat(HeroMainStat.DoubleShotChance));
    }
}
