namespace Velduran.Balance;

/// <summary>Spends gold as someone would who looks for what helps most: more damage, and health once the hero runs short of it.</summary>
sealed class SensiblePlayer(BattleController battle)
{
    const double ShortOfHealth = 0.5, ForgetsEachLook = 0.05;

    /// <summary>The least part of his health that the hero had left lately.</summary>
    double leastHealth = 1;

    static readonly HeroMainStat[] alwaysOnSale =
        [HeroMainStat.ATK, HeroMainStat.HP, HeroMainStat.HPRecovery, HeroMainStat.ASPD, HeroMainStat.CritDmg, HeroMainStat.CritChance];

    readonly DBGameData player = DBHelper.GetGameData()!;

    public double Spent { get; private set; }

    public void Watch() => leastHealth = Math.Min(leastHealth, battle.hero.m_HeroDataCurrent.m_HP / battle.hero.m_HeroDataCurrent.m_MaxHP);

    /// <summary>Buys as long as the best buy can be paid.</summary>
    public void Spend()
    {
        leastHealth += ForgetsEachLook;
        while (true)
        {
            HeroMainStat best = alwaysOnSale.MaxBy(stat => Gain(stat) / Price(stat));
            double price = Price(best);
            if (price > player.gold) return;
            DBHelper.DecreaseGold(player, price, "main_upgrade");
            Spent += price;
            player.data!.main_upgrade[best] = Level(best) + 1;
            GameDataManager.getInstance().m_HeroMainStat.UpdateStat(best);
        }
    }

    public int Level(HeroMainStat stat) => player.data!.GetMainUpgradeLevel(stat);

    double Price(HeroMainStat stat) => MainUpgrade.Of(stat)!.PriceAt(Level(stat));

    double Value(HeroMainStat stat, int more = 0) => MainUpgrade.Of(stat)!.ValueAt(Level(stat) + more);

    /// <summary>What a health bar twice as long is worth beside twice the damage.</summary>
    double WorthOfHealth => leastHealth < ShortOfHealth ? 1 : 0.15;

    /// <summary>By what part the next level makes the hero better.</summary>
    double Gain(HeroMainStat stat)
    {
        double chance = Value(HeroMainStat.CritChance), extra = Value(HeroMainStat.CritDmg);
        return stat switch
        {
            HeroMainStat.HP or HeroMainStat.HPRecovery => WorthOfHealth * Math.Log(Value(stat, 1) / Value(stat)),
            HeroMainStat.CritChance => Math.Log((1 + Value(stat, 1) * extra) / (1 + chance * extra)),
            HeroMainStat.CritDmg => Math.Log((1 + chance * Value(stat, 1)) / (1 + chance * extra)),
            _ => Math.Log(Value(stat, 1) / Value(stat)),
        };
    }
}
