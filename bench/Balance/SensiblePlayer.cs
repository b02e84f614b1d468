namespace Velduran.Balance;

/// <summary>
/// Does the quests, and spends gold as someone would who looks for what helps most: more damage, and health once the hero
/// runs short of it.
/// </summary>
sealed class SensiblePlayer(BattleController battle, Diary diary)
{
    const double ShortOfHealth = 0.5, ForgetsEachLook = 0.05;

    readonly SceneHome home = SceneHome.instance!;
    readonly DBGameData player = DBHelper.GetGameData()!;

    /// <summary>The least part of his health that the hero had left lately.</summary>
    double leastHealth = 1;

    public void Watch() => leastHealth = Math.Min(leastHealth, battle.hero.m_HeroDataCurrent.m_HP / battle.hero.m_HeroDataCurrent.m_MaxHP);

    public void ClaimQuests()
    {
        while (DBHelper.GetCurrentDBQuestQueue() is { } quest && QuestQueueUtils.IsComplete(quest))
        {
            double before = player.gold;
            home.uiQuestQueue.Click();
            if (DBHelper.GetCurrentDBQuestQueue() == quest) return;
            diary.QuestClaimed(quest.index, player.gold - before);
        }
    }

    /// <summary>Whatever waits in the lists of quests and takes no video.</summary>
    public void ClaimTasks()
    {
        List<Claimable> tasks = [];
        if (DailyQuestUtils.Player != null) tasks.AddRange([.. QuestTasks.Daily(), .. QuestTasks.Weekly(), .. QuestTasks.WeeklyChests(), .. QuestTasks.Achievements()]);
        if (Challenge7DaysUtils.Running != null) tasks.AddRange([.. Enumerable.Range(1, DBHelper.GetCurrentDayChallenge()).SelectMany(RookieTasks.OfDay), .. RookieTasks.Milestones()]);
        foreach (Claimable task in tasks.Where(static task => task is { State: ClaimState.Ready, Video: "" })) task.Claim();
    }

    /// <summary>The free track of the pass with its daily tasks, and the chests of the worlds.</summary>
    public void ClaimPassAndChests()
    {
        foreach (DBBattlePassTask task in BattlePassUtils.GetListPlayerBpTask(BPTaskType.Daily)) OfflineLogic.ClaimBPTask(task);
        foreach (DBBattlePassReward level in BattlePassUtils.Levels) OfflineLogic.ClaimBPReward(level, BPRewardType.Normal);
        if (WorldUtils.NextChest is { } chest) OfflineLogic.ReceiveAchievement(chest);
    }

    /// <summary>All the gold that the shop gives away today, also for a video, as soon as it is open.</summary>
    public void TakeFreeGold()
    {
        if (!GameFeaturesUtils.IsUnlockedFeature(GameFeature.Shop)) return;
        foreach (DBShopItem pack in DBHelper.GetListShopItemsByCategory("Gold"))
            while (ShopUtils.GetChestStatus(pack) is var status and ({ price_unit: "free" } or { ads_available: true }))
                diary.FromPacks += OfflineLogic.BuyShopItem(pack, status, watchAds: status.ads_available).data!.gold;
    }

    /// <summary>What the quest asks for comes first. Buys as long as the next wish can be paid.</summary>
    public void Spend()
    {
        leastHealth += ForgetsEachLook;
        while (true)
        {
            MainUpgradeItem[] onSale = [.. home.mainUpgradeController.listUpgradeItems.Where(item => item.btnUpgrade.Active)];
            MainUpgradeItem best = Array.Find(onSale, item => IsAskedFor(item.Stat)) ?? onSale.MaxBy(item => Gain(item.Stat.Stat) / Price(item.Stat.Stat))!;
            double before = player.gold;
            if (!best.DoUpgrade(1)) return;
            diary.Spent += before - player.gold;
        }
    }

    bool IsAskedFor(MainStat stat) =>
        stat.Quest == player.data!.quest_queue.type && DBHelper.GetCurrentDBQuestQueue() is { } quest && !QuestQueueUtils.IsComplete(quest);

    int Level(HeroMainStat stat) => player.data!.GetMainUpgradeLevel(stat);

    double Price(HeroMainStat stat) => DBHelper.GetMainUpgradePriceByLevel(stat, Level(stat) + 1);

    double Value(HeroMainStat stat, int more = 0) => DBHelper.GetMainUpgradeValueByLevel(stat, Level(stat) + more);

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
            HeroMainStat.ATK or HeroMainStat.ASPD => Math.Log(Value(stat, 1) / Value(stat)),
            _ => Math.Log((1 + Value(stat, 1)) / (1 + Value(stat))),
        };
    }
}
