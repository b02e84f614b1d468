/*
 * Spends what a player holds in a fixed order: summons until none is chosen or granted, then
 * enhances and equips each of four collections, then levels the hero. Summoning comes first so
 * that new items can be worn in the same call.
 */
namespace Velduran.Balance;

/// <summary>Turns rubies and material into strength: summons what the quest asks for, and always wears the best.</summary>
sealed class Collector
{
    const int Items = 11;

    static DBGameData Record => DBHelper.GetGameData()!;

    static int Price => GameConfigManager.CF_PRICE_SUMMON_11;

    public void Collect()
    {
        // The choice is made anew after each summon, since that may complete the quest or use up
        // the rubies.
        while (ChooseSummon() is { } type && SummonUtils.Summon(type, Items, Price).success > 0) { }

        foreach (ItemCollection items in (ItemCollection[])[ItemCollection.Weapons, ItemCollection.Armor, ItemCollection.Skills, ItemCollection.Pets])
        {
            if (items.CanGrowAny()) items.EnhanceAll();
            WearBest(items);
        }
        RaiseHero();
        if (SceneHome.instance!.skillController is { CanBeAuto: true, AUTO_SKILL: false } skills) skills.SetAutoSkill(true);
    }

    /// <summary>What the quest asks for; otherwise whatever is rarest, as long as the next such quest can still be paid.</summary>
    static SummonType? ChooseSummon()
    {
        if (DBHelper.GetCurrentDBQuestQueue() is { } quest && !QuestQueueUtils.IsComplete(quest)
            && QuestQueueUtils.GetFeature(quest) is { } feature && SummonUtils.KindOf(feature) is { } asked && SummonUtils.IsUnlocked(asked))
            return asked;
        // With exactly two prices in hand one is spent and one is kept.
        if (Record.ruby < 2 * Price || !SummonUtils.ForRubies.All(SummonUtils.IsUnlocked)) return null;
        return SummonUtils.ForRubies.MinBy(type => Record.data!.GetSummonTotalPoint(type.ToString()));
    }

    static void WearBest(ItemCollection items)
    {
        // Gear has one candidate, or none when nothing better is found. The others take the end of
        // LoadOwned, so they rely on its order.
        string[] best = items is GearCollection
            ? [.. new[] { items.FindBetter() }.OfType<CollectionModel>().Select(item => item.namecode)]
            : [.. items.LoadOwned().TakeLast(items.CountOpenPlaces()).Select(item => item.namecode)];
        foreach (string namecode in best.Except(items.Worn.Values).ToArray())
        {
            int place = items.FindFreePlace();
            // A negative place means that none is free, so an item that is not among the best
            // gives up its own.
            if (place < 0) place = items.Worn.First(worn => !best.Contains(worn.Value)).Key;
            items.Equip(place, namecode);
        }
    }

    static void RaiseHero()
    {
        HeroModel hero;
        // The hero is read again before each attempt, and the first refused level ends the loop.
        do hero = GameDataManager.getInstance().m_CurHero!;
        while (HeroUtils.LevelUp(hero, HeroUtils.CountMaterialForLevel(OfflineLogic.CheckLevelUpStatus(hero))));
    }
}
