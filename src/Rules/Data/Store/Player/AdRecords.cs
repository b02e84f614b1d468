namespace Velduran;

/// <summary>The steps of the rewards for watching advertisements.</summary>
sealed class DataAdRewards
{
    public int current_level = 1;
    public int ad_watched_today;
    public int current_level_big_reward = 1;
}

/// <summary>One god's buff.</summary>
sealed class FavourData
{
    public bool first_time = true;
    public int level = 1;
    public int ads_count;
    public TimeSpan timeRemain;
    public DateTime last_time_active = GameTime.Now;
}
