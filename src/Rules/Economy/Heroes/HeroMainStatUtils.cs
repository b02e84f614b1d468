namespace Velduran;

/// <summary>The stats of another player, of whom only the levels are known. They are the same on every device, whatever its tables say.</summary>
static class HeroMainStatUtils
{
    public static double CalcBaseMainStatUpgrade(HeroMainStat stat, int level) => stat switch
    {
        HeroMainStat.ATK => 10f * level,
        HeroMainStat.HP => 10f * level + 100,
        HeroMainStat.HPRecovery => 0.7f * level + 6.3f,
        HeroMainStat.ASPD => 0.01f * (level - 1) + 1,
        HeroMainStat.CritDmg => 0.01f * (level - 1) / 100 + 0.012f,
        HeroMainStat.CritChance => 0.1f * (level - 1) / 100 + 0.001f,
        HeroMainStat.DoubleShotChance or HeroMainStat.TripleShotChance => 0.1f * (level - 1) / 100,
        HeroMainStat.ADVATK => (5f * level - 5) / 100,
        HeroMainStat.NormalEnemyDmg => (2f * level - 2) / 100,
        _ => 0,
    };
}
