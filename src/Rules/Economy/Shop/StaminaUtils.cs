namespace Velduran;

/// <summary>How often a pack of stamina may still be had.</summary>
static class StaminaUtils
{
    /// <summary>Seconds until the next video may be watched; 0 when it may.</summary>
    public static int SecondsToNextAd
    {
        get
        {
            int elapsed = GamePlayerPrefs.CheckLastTime(GamePlayerPrefs.LAST_TIME_STAMINA_ADS);
            return elapsed < 0 ? 0 : Math.Max(0, DBHelper.GetConfigInt("stamina_ads_wait", 5) * 60 - elapsed);
        }
    }

    public static string GetTimeFrameNow() => MyUtils.GetTimeFrameNow(DBHelper.GetConfigInt("stamina_time_frame", -1));

    /// <summary>Purchases that are left in this time frame.</summary>
    public static int GetCount(DBStaminaConfig config)
    {
        int limit = config.price_unit switch { "ruby" => 1000, "ad" => 3, _ => config.count };
        return limit - DBHelper.GetPlayerStamina(config.staminaId, GetTimeFrameNow()).count;
    }
}
