namespace Velduran;

/// <summary>The patrol. Its level is the minutes that it has been on the road, by the server's clock.</summary>
static partial class DBHelper
{
    /// <summary>After so many minutes the patrol finds nothing more.</summary>
    public const int LongestPatrol = 720;

    const int GoldPerMinute = 600, MinutesWorthANotice = 60;
    const double SlownessOfFirstGold = 1.5;

    public static readonly TimeSpan BetweenPatrolBonuses = TimeSpan.FromHours(1);

    public static PatrolData Patrol => GetGameData()?.data is { } player ? player.patrol_data ??= new() : new();

    public static HeroPosts PatrolPosts =>
        new(Patrol.list_assign_heroes, Patrol.list_unlock_assign_slots, GameConfigManager.PATROL_FREE_ASSIGN_SLOTS, GetPatrolBonusPercentByRarity);

    /// <summary>Since the last collection, up to <see cref="LongestPatrol"/>; none while the patrol is locked.</summary>
    public static TimeSpan GetPatrolTimeSpan() => GameFeaturesUtils.IsUnlockedFeature(GameFeature.Patrol)
        ? TimeSpan.FromTicks(Math.Min(Elapsed.Since(ref Patrol.last_receive, MyTimeManager.GetTimeNow()).Ticks, LongestPatrol * TimeSpan.TicksPerMinute))
        : TimeSpan.Zero;

    public static int GetPatrolLevel() => (int)GetPatrolTimeSpan().TotalMinutes;
    public static bool CanGetPatrol() => GetPatrolLevel() >= MinutesWorthANotice;
    public static DateTime GetPatrolTime() => Patrol.last_receive;

    public static TimeSpan GetBonusPatrolTimeSpan() => Elapsed.Since(ref Patrol.last_receive_bonus_patrol, MyTimeManager.GetTimeNow());
    public static double GetBonusPatrolTimeRemainInSeconds() => Math.Max(0, (BetweenPatrolBonuses - GetBonusPatrolTimeSpan()).TotalSeconds);
    public static bool CanGetBonusPatrol() => GetBonusPatrolTimeSpan() >= BetweenPatrolBonuses;
    public static bool IsNewPatrolDay() => MyTimeManager.GetTimeNow().time.Date > Patrol.last_receive_bonus_patrol.Date;

    /// <summary>As if the patrol had left that much earlier.</summary>
    public static void AddPatrolTime_Minutes(int minutes) => MoveBack(ref Patrol.last_receive, minutes);
    public static void AddPatrolTime_Hours(int hours) => AddPatrolTime_Minutes(hours * 60);
    public static void AddBonusPatrolTime_Minutes(int minutes) => MoveBack(ref Patrol.last_receive_bonus_patrol, minutes);
    public static void AddBonusPatrolTime_Hours(int hours) => AddBonusPatrolTime_Minutes(hours * 60);
    public static void ResetPatrolProperty() => Patrol.ResetPatrol();
    public static void ResetQuickPatrol() => Patrol.ResetBonusPatrol();

    /// <summary>The rows of <see cref="PatrolConfig"/>; it does not limit the patrol.</summary>
    public static int GetMaxPatrolLevel() => GetConfigInt("max_patrol_level", 720);
    public static int GetQuickPatrolLevel() => Math.Min(GetConfigInt("quick_patrol_level", 5), GetMaxPatrolLevel());
    public static int GetQuickPatrolLevelUnlock() => GetConfigInt("quick_patrol_unlock_chapter", 4);

    public static List<DBPatrol> GetListDBPatrol() => GetList<DBPatrol>();
    public static DBPatrol? GetDBPatrolById(int id) => GetItemById<DBPatrol>(id.ToString());

    /// <summary>The longest that was reached; else the first, or a blank one.</summary>
    public static DBPatrol GetPatrolByMinute(int minutes) =>
        GetListDBPatrol().Where(row => row.minutes <= minutes).MaxBy(static row => row.minutes) ?? GetListDBPatrol().FirstOrDefault() ?? new();

    /// <summary>The gold that a minute of patrol brings where the player stands in the story.</summary>
    public static double GetPatrolSpeed() => GetPatrolSpeed(GetGameData()?.data?.current_story_mode_chapter ?? new());

    public static double GetGoldPatrolHourly() => GetPatrolSpeed() * 60;
    public static double GetPatrolGoldReward() => GetPatrolSpeed() * GetPatrolLevel();
    public static double GetPatrolAssignHeroBonusGold() => GetPatrolGoldReward() * GetPatrolAssignHeroBonusPercent();

    public static double GetPatrolAssignHeroBonusPercent() => PatrolPosts.Share;
    public static bool IsPatrolSlotUnlock(int slot) => PatrolPosts.IsOpen(slot);
    public static string GetPatrolAssignedHeroBySlot(int slot) => PatrolPosts.HeroOf(slot);
    public static void NormalizePatrolAssignedHero() => PatrolPosts.ClearLostHeroes();

    /// <summary>
    /// What so many minutes of the player's own income are worth. Whatever pays gold counts in them, so that it means as much
    /// in every chapter. In the first ones, where the patrol is still to come, it grows into that step by step.
    /// Defeats take nothing of it, or a card would promise more than is paid.
    /// </summary>
    public static double GetGoldOfMinutes(double minutes)
    {
        DBUserProperty player = GetGameData()?.data ?? new();
        StoryModeChapterData place = player.current_story_mode_chapter, best = player.best_story_mode_chapter;
        if (GetPatrolSpeed(best) > GetPatrolSpeed(place)) place = best; // one that only a newer version knows pays nothing
        double chapters = 1 + GameUtils.CompareStoryModeChapter(1, 1, 1, place.world_id, place.level, place.chapter);
        double grown = Math.Clamp(chapters / GetConfigInt("gold_pack_full_from_chapter", 1), 0, 1);
        return Math.Truncate(GetPatrolSpeed(place) * minutes * Math.Pow(grown, SlownessOfFirstGold));
    }

    /// <summary>A pack of the shop counts in thousandths of an hour.</summary>
    public static double GetGoldOfPack(double thousandths) => GetGoldOfMinutes(thousandths * 60 / 1000);

    /// <summary>The share that a hero of this rarity adds to the patrol's gold.</summary>
    public static float GetPatrolBonusPercentByRarity(ItemRarity rarity) => BonusOfHero("patrol_bonus_", rarity);

    public static float GetAlchemyBonusPercentByRarity(ItemRarity rarity) => BonusOfHero("alchemy_bonus_", rarity);

    static double GetPatrolSpeed(StoryModeChapterData place) =>
        Math.Max(0, GetChapterGoldScale(place.world_id, place.level, place.chapter) * GoldPerMinute);

    static float BonusOfHero(string task, ItemRarity rarity) => rarity < ItemRarity.Legendary ? 0 : GetConfigFloat(task + rarity, rarity switch
    {
        ItemRarity.Legendary => 0.05f,
        ItemRarity.Mythic => 0.1f,
        ItemRarity.Exotic => 0.2f,
        _ => 0.3f,
    });

    static void MoveBack(ref DateTime start, int minutes) => start = start.ToUniversalTime().AddMinutes(-minutes).ToLocalTime();
}
