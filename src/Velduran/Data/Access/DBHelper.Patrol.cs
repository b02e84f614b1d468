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
