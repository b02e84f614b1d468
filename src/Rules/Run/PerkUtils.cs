namespace Velduran;

/// <summary>Draws among perks, and what is said about them.</summary>
static class PerkUtils
{
    /// <summary>None twice, and none whose weight in that world is 0: so there may be fewer than asked for.</summary>
    public static List<PerkModel> RandomPerkByChance(IEnumerable<PerkModel> candidates, int worldId, int takeCount)
    {
        List<PerkModel> pool = [.. candidates.Where(perk => perk.GetPerkChance(worldId) > 0)], drawn = [];
        while (drawn.Count < takeCount && pool.Count > 0)
        {
            int place = Dice.Weighted([.. pool.Select(perk => (float)perk.GetPerkChance(worldId))]);
            drawn.Add(pool[place]);
            pool.RemoveAt(place);
        }
        return drawn;
    }

    /// <summary>The names of texts, for labels.</summary>
    public static string TitleOf(PerkModel perk) => $"Perk/{perk.m_NameCode}_name";

    /// <summary>What it does at this level.</summary>
    public static string TextOf(PerkModel perk, int level) =>
        perk.HasLevels ? $"Perk/{perk.m_NameCode}{Math.Clamp(level, 1, PerkModel.MostLevels)}" : $"Perk/{perk.m_NameCode}";

    /// <summary>The weapons and skills that a passive perk merges with; of the weapons only that of this run.</summary>
    public static List<PerkType> PartnersOf(PerkModel passive)
    {
        GameDataManager run = GameDataManager.getInstance();
        return [.. run.m_ListAllPerks.Where(perk => passive.m_ListUpgrade.Contains(perk.m_PerkName)).SelectMany(perk => perk.m_PerkCondition).Distinct()
            .Where(kind => DBHelper.GetPerkModelByPerkNameType(kind)?.m_Category switch
            {
                PerkCategory.ActiveSkill => true,
                PerkCategory.Weapon => run.OwnsOrOutgrew(kind),
                _ => false,
            })];
    }
}
