namespace Velduran;

/// <summary>What is offered for videos: where and how often, which heroes, and the ladder of the day.</summary>
static partial class DBHelper
{
    static readonly DayStamp adRewardsDay = new("ad_rewards_last_day");

    public static DBMediation? GetMediation(string placement) => GetItemById<DBMediation>(placement);

    public static List<DBOfferAd> GetListOfferAd() => GetList<DBOfferAd>();

    public static DBOfferAd? GetOfferAd(string name_code) => GetListOfferAd().Find(row => row.name_code == name_code);

    public static List<DBAdRewards> GetDBAdRewards() => GetList<DBAdRewards>();

    /// <summary>True for the first who asks on a new day; the ladder then begins at its foot.</summary>
    public static bool IsNewDailyAdRewards()
    {
        if (GetGameData()?.data is not { } player || !adRewardsDay.Renew()) return false;
        player.ResetAdReward();
        return true;
    }

    public static bool CanShowAdRewardsNoti() => GetDBAdRewards().Count >= GetGameData()?.data?.GetAdRewards().current_level;
}
