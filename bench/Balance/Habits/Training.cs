namespace Velduran.Balance;

/// <summary>Spends gold as someone would who looks for what helps most: more damage, and health once the hero runs short of it.</summary>
sealed class Training() : Habit(GameFeature.None, Turn.Train)
{
    const double ShortOfHealth = 0.5, ForgetsEachLook = 0.05;

    /// <summary>The least part of his health that the hero had left lately.</summary>
    double leastHealth = 1;

    /// <summary>What a health bar twice as long is worth beside twice the damage.</summary>
    double WorthOfHealth => leastHealth < ShortOfHealth ? 1 : 0.15;

    public override void Watch()
    {
        if (Battle.hero?.m_HeroDataCurrent is { } hero) leastHealth = Math.Min(leastHealth, hero.m_HP / hero.m_MaxHP);
    }

    /// <summary>What the quest asks for comes first. Buys as long as the next wish can be paid.</summary>
    public override bool Look(Visit visit)
    {
        leastHealth += ForgetsEachLook;
        bool hasTrained = Repeat(() =>
        {
            MainUpgradeItem[] onSale = [.. SceneHome.instance!.mainUpgradeController.listUpgradeItems.Where(item => item.btnUpgrade.Active && !item.IsMax)];
            return (Array.Find(onSale, item => IsAskedFor(item.Stat)) ?? onSale.MaxBy(item => Gain(item.Stat.Stat) / Price(item.Stat.Stat))!).DoUpgrade(1);
        });
        if (visit.Appointment.Day > 1 && Battle.m_LoopNormalWave) OfflineLogic.OfferGoldBox(Price(HeroMainStat.ATK)); // a tap too many
        if (hasTrained) visit.Diary.Used(GameFeature.MainUpgrade);
        return hasTrained;
    }

    static bool IsAskedFor(MainStat stat) => stat.Stat == Deed.StatOf(Player.quest_queue.type) && OpenQuest != null;

    static int Level(HeroMainStat stat) => Player.GetMainUpgradeLevel(stat);

    static double Price(HeroMainStat stat) => DBHelper.GetMainUpgradePriceByLevel(stat, Level(stat) + 1);

    static double Value(HeroMainStat stat, int more = 0) => DBHelper.GetMainUpgradeValueByLevel(stat, Level(stat) + more);

    /// <summary>By what part the next level makes the hero better.</summary>
    double Gain(HeroMainStat stat)
    {
        double chance = Value(HeroMainStat.CritChance), extra = Value(HeroMainStat.CritDmg);
        return stat switch
        {
            HeroMainStat.HP or HeroMainStat.HPRecovery => WorthOfHealth * Math.Log(Value(stat, 1) / Value(stat)),
            HeroMainStat.CritChance => Math.Log((1 + Value(stat, 1) * extra) / (1 + chance * extra)),
            HeroMainStat.CritDmg => Math.Log((1 + chance * Value(stat, 1)) / (1 + chance * extra)),
            HeroMainStat.ATK or HeroMainStat.ASPD => Math.Log(Value(stat, 1) / Value(stat)),
            _ => Math.Log((1 + Value(stat, 1)) / (1 + Value(stat))),
        };
    }
}
