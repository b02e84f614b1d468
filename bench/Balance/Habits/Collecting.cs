/*
 * Takes the collections one by one, gear types first, then skills and pets. Each is enhanced
 * before WearBest compares it, so the choice rests on the new strengths, and what is worn
 * afterwards is noted in the diary. Look answers true only if something was newly put on;
 * enhancing alone does not count.
 */
namespace Velduran.Balance;

/// <summary>Improves gear, skills and pets, and always wears the best.</summary>
sealed class Collecting() : Habit(GameFeature.None, Turn.Train)
{
    static readonly ItemCollection[] all = [.. Enum.GetValues<EquipmentType>().Select(ItemCollection.Of).OfType<ItemCollection>(), ItemCollection.Skills, ItemCollection.Pets];

    public override bool Look(Visit visit)
    {
        bool hasChanged = false;
        foreach (ItemCollection items in all)
        {
            if (items.CanGrowAny()) items.EnhanceAll();
            hasChanged |= WearBest(items);
            foreach (int place in items.Worn.Keys)
                if (items.FeatureOf(place) is { } feature) visit.Diary.Used(feature);
        }
        if (ItemCollection.Skills.Worn.Count > 0) visit.Diary.Used(GameFeature.Skill, GameFeature.Skill1);
        if (ItemCollection.Pets.Worn.Count > 0) visit.Diary.Used(GameFeature.Pet);
        if (SceneHome.instance!.skillController is { CanBeAuto: true, AUTO_SKILL: false } skills) skills.SetAutoSkill(true);
        return hasChanged;
    }

    static bool WearBest(ItemCollection items)
    {
        // Gear offers one name at most, and none when FindBetter finds nothing; the others take as
        // many from the end of LoadOwned as places are open.
        string[] best = items is GearCollection
            ? [.. new[] { items.FindBetter() }.OfType<CollectionModel>().Select(item => item.namecode)]
            : [.. items.LoadOwned().TakeLast(items.CountOpenPlaces()).Select(item => item.namecode)];
        string[] missing = [.. best.Except(items.Worn.Values)];
        foreach (string namecode in missing)
        {
            int place = items.FindFreePlace();
            // With no place free, a worn item outside the best gives way: if a and b are worn and
            // b and c are best, c replaces a.
            if (place < 0) place = items.Worn.First(worn => !best.Contains(worn.Value)).Key;
            items.Equip(place, namecode);
        }
        return missing.Length > 0;
    }
}
