namespace Velduran;

static partial class DBHelper
{
    const int GoldPerMinute = 600;

    /// <summary>The gold that a minute of patrol brings where the player stands in the story. Other rewards are counted in it, too.</summary>
    public static double GetPatrolSpeed()
    {
        StoryModeChapterData place = GetGameData()?.data?.current_story_mode_chapter ?? new();
        return Math.Max(0, GetChapterGoldScale(place.world_id, place.level, place.chapter) * GoldPerMinute);
    }

    public static double GetGoldPatrolHourly() => GetPatrolSpeed() * 60;

    /// <summary>
    /// A pack of the shop counts in thousandths of an hour of patrol. In the first chapters, where quests and kills pay
    /// little, it grows into that step by step.
    /// </summary>
    public static double GetGoldOfPack(double thousandths)
    {
        StoryModeChapterData place = GetGameData()?.data?.current_story_mode_chapter ?? new();
        double chapters = 1 + GameUtils.CompareStoryModeChapter(1, 1, 1, place.world_id, place.level, place.chapter);
        double grown = Math.Clamp(chapters / GetConfigInt("gold_pack_full_from_chapter", 1), 0, 1);
        return Math.Truncate(GetGoldPatrolHourly() * thousandths / 1000 * grown);
    }

    /// <summary>The share that a hero of this rarity adds to the patrol's gold.</summary>
    public static float GetPatrolBonusPercentByRarity(ItemRarity rarity) => BonusOfHero("patrol_bonus_", rarity);

    public static float GetAlchemyBonusPercentByRarity(ItemRarity rarity) => BonusOfHero("alchemy_bonus_", rarity);

    static float BonusOfHero(string task, ItemRarity rarity) => rarity < ItemRarity.Legendary ? 0 : GetConfigFloat(task + rarity, rarity switch
    {
        ItemRarity.Legendary => 0.05f,
        ItemRarity.Mythic => 0.1f,
        ItemRarity.Exotic => 0.2f,
        _ => 0.3f,
    });
}
