/*
 * Keeps castle progress in dictionaries, two mastery counters and a single slot for the research
 * under way. SetResearchPerk fills that slot, and ApplyCurrentResearch moves its level into
 * research_level and empties it. In the dictionaries read here a missing key counts as 0, and the
 * setters overwrite.
 */
namespace Velduran;

/// <summary>Research, mastery, graveyard and alchemy.</summary>
sealed partial class DBUserProperty
{
    public int GetResearchLevel(string namecode) => research_level.GetValueOrDefault(namecode);
    /// <summary>
    /// Levels below 0 count as 0, so 3, -1 and 2 give 5.
    /// </summary>
    public int GetTotalResearch() => research_level.Values.Sum(level => Math.Max(level, 0));
    public void SetResearchLevel(string namecode, int level) => research_level[namecode] = level;

    /// <summary>
    /// There is one slot: a research still under way is replaced, and its level is lost unless it
    /// was applied before.
    /// </summary>
    public void SetResearchPerk(string namecode, string r_type, int level, DateTime start_time, double research_time) =>
        researching_perk = new()
        {
            namecode = namecode, type = r_type, level = level,
            start_time = start_time, duration = TimeSpan.FromSeconds(research_time),
        };

    /// <summary>The research under way is done: its level counts from now on.</summary>
    public void ApplyCurrentResearch()
    {
        // The time left is not checked here; the caller decides when the research is over. With
        // none under way nothing changes.
        if (researching_perk is not { } perk) return;
        // The level is filed under the perk's type, so that is the key to ask GetResearchLevel
        // for.
        SetResearchLevel(perk.type, perk.level);
        RemoveResearchPerk();
    }

    public void RemoveResearchPerk() => researching_perk = null;

    public int GetMasteryLevel(string namecode) => mastery_level.GetValueOrDefault(namecode);
    public void SetMasteryLevel(string namecode, int level) => mastery_level[namecode] = level;

    public int GetMasteryPoint(string mastery_type) => mastery_type switch
    {
        "common" => mastery_point_common,
        "promotion" => mastery_point_promotion,
        _ => 0,
    };

    public void SetMasteryPoint(int point, string mastery_type)
    {
        // Any other type changes nothing, as it also reads as 0.
        if (mastery_type == "common") mastery_point_common = point;
        else if (mastery_type == "promotion") mastery_point_promotion = point;
    }

    public int GetGraveyardAdsTime(string item) => graveyard_ads_watch.GetValueOrDefault(item);
    public void SetGraveyardAdsTime(string item, int count) => graveyard_ads_watch[item] = count;
    public void ResetGraveyardAdsTime() => graveyard_ads_watch.Clear();
    public int GetGraveyardPurchaseCount(string item) => graveyard_purchase_count.GetValueOrDefault(item);
    public void SetGraveyardPurchaseCount(string item, int count) => graveyard_purchase_count[item] = count;
    public void ResetGraveyardPurchaseCount() => graveyard_purchase_count.Clear();

    public int GetAlchemyFragment(string hero_class) => alchemy_fragments.GetValueOrDefault(hero_class);
    public void SetAlchemyFragment(string hero_class, int count) => alchemy_fragments[hero_class] = count;
    public void AlchemyAssignHero(string slotId, string heroNameCode) => alchemy_assign_heroes[slotId] = heroNameCode;
    public void AlchemyUnlockSlot(string slotId, bool isUnlock) => alchemy_unlock_assign_slots[slotId] = isUnlock;
}
