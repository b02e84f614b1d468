namespace Velduran;

/// <summary>What watched advertisements brought: the reward track and the favour of the gods.</summary>
sealed partial class DBUserProperty
{
    public DataAdRewards GetAdRewards() => ad_reward_data;
    public void ResetAdReward() => ad_reward_data.current_level = 1;
    public void ResetBigAdReward() => ad_reward_data.current_level_big_reward = 1;
    public void ResetAdWatchCounter() => ad_reward_data.ad_watched_today = 0;

    public void ResetAdRewardData()
    {
        ResetAdReward();
        ResetBigAdReward();
        ResetAdWatchCounter();
    }

    /// <summary>The buff of one god, made when first asked for.</summary>
    public FavourData GetFavourData(FavourType type)
    {
        if (!favour_data.TryGetValue(type.ToString(), out FavourData? favour)) favour_data[type.ToString()] = favour = new();
        return favour;
    }

    public int GetFavourLevel(FavourType type) => GetFavourData(type).level;
    public int GetFavourAdsCount(FavourType type) => GetFavourData(type).ads_count;
    public bool IsFirstTimeGetFavour(FavourType type) => GetFavourData(type).first_time;
    public int GetVipLevel() => DBHelper.GetVipFavourByAdsCount(ad_watched)?.level ?? 0;

    public void SetFavourAdsCount(FavourType type, int count)
    {
        GetFavourData(type).ads_count = count;
        UpdateFavourLevel(type);
    }

    /// <summary>A god's buff grows by a level with each goal that is reached exactly, and is full at the last one.</summary>
    public void UpdateFavourLevel(FavourType type)
    {
        FavourData favour = GetFavourData(type);
        int? reached = favour.ads_count >= DBHelper.GetFavourMaxGoalByType(type)
            ? DBHelper.GetFavourMaxLevelByType(type)
            : DBHelper.GetFavourByGoal(type, favour.ads_count)?.level + 1;
        favour.level = reached ?? favour.level;
    }

    public void ResetFavourTime(FavourType type) => GetFavourData(type).timeRemain = TimeSpan.Zero;

    public void AddFavourTimeRemain(FavourType type, double seconds)
    {
        FavourData favour = GetFavourData(type);
        favour.timeRemain += TimeSpan.FromSeconds(seconds);
        favour.last_time_active = GameTime.Now;
    }
}
