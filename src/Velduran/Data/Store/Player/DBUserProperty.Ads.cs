namespace Velduran;

/// <summary>What watched advertisements brought: the reward track and the favour of the gods.</summary>
sealed partial class DBUserProperty
{
    public DataAdRewards GetAdRewards() => ad_reward_data;
    public void ResetAdReward() => ad_reward_data.current_level = 1;

    /// <summary>The buff of one god, made when first asked for.</summary>
    public FavourData GetFavourData(FavourType type)
    {
        if (!favour_data.TryGetValue(type.ToString(), out FavourData? favour)) favour_data[type.ToString()] = favour = new();
        return favour;
    }

    public int GetFavourLevel(FavourType type) => GetFavourData(type).level;
    public int GetFavourAdsCount(FavourType type) => GetFavourData(type).ads_count;

    /// <summary>A god's buff grows by a level with each goal that is reached exactly, and is full at the last one.</summary>
    public void SetFavourAdsCount(FavourType type, int count)
    {
        FavourData favour = GetFavourData(type);
        favour.ads_count = count;
        IReadOnlyList<DBFavour> levels = DBHelper.GetFavours(type);
        if (levels.Count == 0) return;
        if (count >= levels.Max(row => row.goal)) favour.level = levels.Max(row => row.level);
        else if (levels.FirstOrDefault(row => row.goal == count) is { } reached) favour.level = reached.level + 1;
    }

    public void ResetFavourTime(FavourType type) => GetFavourData(type).timeRemain = TimeSpan.Zero;

    public void AddFavourTimeRemain(FavourType type, double seconds)
    {
        FavourData favour = GetFavourData(type);
        favour.timeRemain += TimeSpan.FromSeconds(seconds);
        favour.last_time_active = DateTime.Now;
    }
}
