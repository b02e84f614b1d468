/*
 * Changes the player's balances and keeps the running totals in step. Each method does nothing
 * without game data, then updates the balance, then any total that depends on it, and last calls
 * Report, which needs the new balance because it works out the old one from it. Amounts are passed
 * as positive numbers in both directions; the decreasing methods turn the sign themselves. Only
 * the ruby methods ask for a save here, so after the others saving is up to the caller.
 */
using System.Globalization;

namespace Velduran;

/// <summary>
/// Every change of a currency, with the totals that go with it. None of these refuses: whoever spends has looked at the
/// balance before. <c>location</c> says where in the game it happened.
/// </summary>
static partial class DBHelper
{
    public static void IncreaseGold(DBGameData? gameData, double value_change, string location, Dictionary<string, string>? customData = null)
    {
        if (gameData?.data is not { } data) return;
        gameData.gold = gameData.gold.Plus(value_change);
        // Earned gold also counts for the season, and spending does not take it back. total_gold
        // is left as it is here; DecreaseGold and RankingUtils.UpdateOwnTotals work it out anew.
        data.gold_this_season = data.gold_this_season.Plus(value_change);
        Report("gold", location, value_change, gameData.gold, customData);
    }

    public static void DecreaseGold(DBGameData? gameData, double value_change, string location, Dictionary<string, string>? customData = null)
    {
        if (gameData?.data is not { } data) return;
        gameData.gold = gameData.gold.Plus(-value_change);
        data.gold_spent = data.gold_spent.Plus(value_change);
        // Must follow both changes above, as it adds what is left to what was spent. With 100 gold
        // and 40 spent before, paying 30 leaves 70 and 70, so the total stays 140.
        gameData.total_gold = gameData.gold.Plus(data.gold_spent);
        QZGameLog.Set(UserProperty.GOLD_SPENT, data.gold_spent);
        QZGameLog.Set(UserProperty.GOLD, gameData.gold);
        Report("gold", location, -value_change, gameData.gold, customData);
    }

    public static void IncreaseRuby(DBGameData? gameData, int value_change, string location, Dictionary<string, string>? customData = null)
    {
        if (gameData?.data == null) return;
        gameData.ruby += value_change;
        QZGameLog.Set(UserProperty.RUBY, gameData.ruby);
        SaveSoon();
        Report("ruby", location, value_change, gameData.ruby, customData);
    }

    public static void DecreaseRuby(DBGameData? gameData, int value_change, string location, Dictionary<string, string>? customData = null)
    {
        if (gameData?.data is not { } data) return;
        gameData.ruby -= value_change;
        data.ruby_spent = data.ruby_spent.Plus(value_change);
        QZGameLog.Set(UserProperty.RUBY_SPENT, data.ruby_spent);
        QZGameLog.Set(UserProperty.RUBY, gameData.ruby);
        // Counts the amount, not the purchase: spending 50 ruby adds 50.
        Deed.SpendRuby.Count(value_change);
        SaveSoon();
        Report("ruby", location, -value_change, gameData.ruby, customData);
    }

    public static void IncreaseMiniEventToken(DBGameData? gameData, MiniEventType type, int valueChange, string location,
        Dictionary<string, string>? customData = null)
    {
        // An event for which the player has no entry is passed over without a report.
        if (gameData?.data?.mini_event_data.GetValueOrDefault(MiniEventUtils.GetMiniEventNameCode(type)) is not { } miniEvent) return;
        miniEvent.mini_event_token = miniEvent.mini_event_token.Plus(valueChange);
        Report("key", location, valueChange, miniEvent.mini_event_token, customData);
    }

    /// <summary>
    /// The negative amount reaches Report as it is and is tracked there as a spending: from 5
    /// tokens, spending 2 gives a change of -2 and 3 afterwards.
    /// </summary>
    public static void DecreaseMiniEventToken(DBGameData? gameData, MiniEventType type, int valueChange, string location,
        Dictionary<string, string>? customData = null) => IncreaseMiniEventToken(gameData, type, -valueChange, location, customData);

    public static void IncreaseSkipAdsToken(DBGameData? gameData, int value_change, string location, Dictionary<string, string>? customData = null)
    {
        if (gameData?.data is not { } data) return;
        data.skip_ads_token = data.skip_ads_token.Plus(value_change);
        Report("skip_ads_token", location, value_change, data.skip_ads_token, customData);
        // Sent last, so that whoever listens already finds the new number of tokens.
        NotificationCenter.PostNotification(null, NotificationKey.OnRewardedVideoStateChange);
    }

    public static void DecreaseSkipAdsToken(DBGameData? gameData, int value_change, string location, Dictionary<string, string>? customData = null)
    {
        if (gameData?.data is not { } data) return;
        data.skip_ads_token -= value_change;
        // What was used is summed on its own, since the balance alone cannot tell it once new
        // tokens come in.
        data.skip_ads_token_used = data.skip_ads_token_used.Plus(value_change);
        Report("skip_ads_token", location, -value_change, data.skip_ads_token, customData);
    }

    /// <summary>A part of a material that is left over is lost.</summary>
    public static void DecreaseHeroUpgrade(DBGameData? gameData, double value_change, string location, Dictionary<string, string>? customData = null)
    {
        if (gameData?.data is not { } data) return;
        // The cast cuts towards zero: 10 less 2.5 is 7.5, and 7 is kept.
        data.hero_upgrade = (int)(data.hero_upgrade - value_change);
        Report("hero_upgrade", location, -value_change, data.hero_upgrade, customData);
    }

    /// <summary>Tells the developers about a change; <paramref name="change"/> below 0 is a spending.</summary>
    static void Report(string asset, string location, double change, double after, Dictionary<string, string>? customData)
    {
        // The balance before is after minus change: 70 after a change of -30 gives 100. The
        // tracker gets the amount without its sign, and a change of 0 goes the way of an increase.
        if (change < 0) GameTracking.TrackAssetChangeElementDecrease(asset, location, after - change, -change);
        else GameTracking.TrackAssetChangeElementIncrease(asset, location, after - change, change);
        if (!Constants.TEST_MODE) return;
        // Works on a copy, so the caller's dictionary stays unchanged. Where customData uses one
        // of these keys, the value set here wins.
        SimpleLog.LogObject(new Dictionary<string, string>(customData ?? [])
        {
            ["asset_type"] = asset,
            ["location"] = location,
            ["change_type"] = change < 0 ? "spent" : "earn",
            ["change_value"] = Text(Math.Abs(change)),
            ["change_after"] = Text(after),
            ["change_before"] = Text(after - change),
        });

        // At most two decimals, with a point whatever the language of the device: 12.5 becomes
        // "12.5" and 3 becomes "3".
        static string Text(double amount) => amount.ToString("0.##", CultureInfo.InvariantCulture);
    }
}
