using System.Globalization;

namespace Velduran;

// What the relics of the chosen set do in battle.
static partial class RelicUtils
{
    const int PetsForNecklace = 4;

    /// <summary>The level of a relic that is worn; 0 for every other.</summary>
    public static int WornLevel(RelicNamecode relic)
    {
        DBUserProperty? player = Player;
        string namecode = relic.ToString();
        return player?.GetCurrentRelicLoadout()?.equipped_relic.ContainsValue(namecode) == true ? player.GetRelicLevel(namecode) : 0;
    }

    /// <summary>How much a relic does while it is worn; 0 for every other.</summary>
    /// <param name="index">Some do two things.</param>
    public static double WornValue(RelicNamecode relic, int index = 0)
    {
        int level = WornLevel(relic);
        return level > 0 && DBHelper.GetDBRelicByNamecode(relic.ToString())?.skill_data is { } skill ? ValueOf(skill, level, index) : 0;
    }

    /// <summary>What the necklace adds to the attack: enough rare pets at once wake it, also where they must stay behind.</summary>
    public static double CheckRelicAncientNecklace(IEnumerable<string> pets) =>
        pets.Count(static namecode => DBHelper.GetDBPetByNamecode(namecode)?.rarity > (int)ItemRarity.Legendary) >= PetsForNecklace
            ? WornValue(RelicNamecode.ancient_necklace) : 0;

    static double ValueOf(RelicSkillData skill, int level, int index)
    {
        double value = MyUtils.ParseFunc(skill.fn_value.Split('|').ElementAtOrDefault(index) ?? "", "level").Evaluate(level);
        return double.TryParse(skill.max_value.Split('|').ElementAtOrDefault(index), CultureInfo.InvariantCulture, out double most) && most > 0
            ? Math.Min(value, most) : value;
    }
}
