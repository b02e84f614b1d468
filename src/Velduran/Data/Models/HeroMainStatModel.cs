namespace Velduran;

/// <summary>The hero's stats, summed up from everything that the player has. The session holds the one that counts.</summary>
sealed partial class HeroMainStatModel
{
    public readonly Dictionary<HeroMainStat, double> hero_main_stat = [];

    public double GetHeroMainStat(HeroMainStat stat) => hero_main_stat.GetValueOrDefault(stat);
}
