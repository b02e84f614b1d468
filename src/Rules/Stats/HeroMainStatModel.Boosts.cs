namespace Velduran;

// What a battle lends the hero on top of all that he owns.
sealed partial class HeroMainStatModel
{
    readonly Dictionary<HeroMainStat, double> boosts = [];

    /// <summary>Boosts of the same stat add up.</summary>
    public void AddBoost(HeroMainStat stat, double share)
    {
        boosts[stat] = boosts.GetValueOrDefault(stat) + share;
        UpdateStatWithoutNoti(stat);
    }

    public void ClearBoosts()
    {
        HeroMainStat[] boosted = [.. boosts.Keys];
        boosts.Clear();
        if (boosted.Length > 0) UpdateStatWithoutNoti(boosted);
    }

    /// <summary>Bonuses on damage are 0 for many players, so there the share is one of the damage itself.</summary>
    double WithBoost(HeroMainStat stat, double value) => !boosts.TryGetValue(stat, out double share) ? value : stat switch
    {
        HeroMainStat.CritChance => value + share,
        HeroMainStat.SkillDmg or HeroMainStat.BossDmg => (1 + value) * (1 + share) - 1,
        _ => value * (1 + share),
    };
}
