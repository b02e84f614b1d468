using Velduran.Engine;

namespace Velduran;

/// <summary>Every stat of the hero in battle that anything has raised yet.</summary>
sealed class LoadoutHeroStat : Scroll
{
    readonly Column rows = new(gap: 6) { Stretch = Stretch.Width, Padding = new(0, 4) };

    public LoadoutHeroStat()
    {
        Stretch = Stretch.Both;
        Compose(rows);
    }

    protected override void Enabled() =>
        rows.Fill(GameDataManager.getInstance().m_HeroMainStat.hero_main_stat.Where(static stat => stat.Value != 0),
            static (StatsItem row, KeyValuePair<HeroMainStat, double> stat) => row.SetStat(stat.Key, stat.Value));
}
