namespace Velduran;

/// <summary>The levels of the gods' buffs.</summary>
static partial class DBHelper
{
    static readonly RowsBy<DBFavour, string> favours = new(row => row.favour_type, StringComparer.OrdinalIgnoreCase);

    public static IReadOnlyList<DBFavour> GetListFavourByType(FavourType type) => favours.All("FavourOf" + type);
    public static DBFavour? GetFavourByGoal(FavourType type, int goal) => GetListFavourByType(type).FirstOrDefault(row => row.goal == goal);

    /// <summary>A level that has no row, such as 0, has no goal and no effect.</summary>
    public static DBFavour GetFavourByLevel(FavourType type, int level) =>
        GetListFavourByType(type).FirstOrDefault(row => row.level == level) ?? new() { favour_type = type.ToString() };

    public static (HeroMainStat? Stat, double Value) GetEffectByTypeAndLevel(FavourType type, int level)
    {
        FavourStatEffect effect = GetFavourByLevel(type, level).value;
        return type switch
        {
            FavourType.midas => (HeroMainStat.GoldObtain, effect.GoldObtain),
            FavourType.kratos => (HeroMainStat.ATK, effect.ATK),
            FavourType.hestia => (HeroMainStat.SkillCooldown, effect.FavourSkillCooldown),
            _ => (null, 0),
        };
    }

    public static TimeSpan GetFavourTimeRemain(FavourType type) => GetGameData()!.data!.GetFavourData(type).timeRemain;
    public static bool IsReadyClaimFavour(FavourType type) => GetFavourTimeRemain(type) <= TimeSpan.Zero;
    public static bool IsFirstTimeFavour(FavourType type) => GetGameData()!.data!.IsFirstTimeGetFavour(type);

    /// <summary>None for a god without levels.</summary>
    public static int? GetFavourMaxLevelByType(FavourType type) => GetListFavourByType(type).MaxBy(row => row.level)?.level;
    public static int? GetFavourMaxGoalByType(FavourType type) => GetListFavourByType(type).MaxBy(row => row.goal)?.goal;

    /// <summary>The VIP level that so many videos are on the way to; the last one once all are reached.</summary>
    public static DBFavour? GetVipFavourByAdsCount(int adsCount)
    {
        IReadOnlyList<DBFavour> ladder = favours.All("VipFavour");
        return ladder.FirstOrDefault(row => row.goal > adsCount) ?? ladder.MaxBy(row => row.goal);
    }
}
