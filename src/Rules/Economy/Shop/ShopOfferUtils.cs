using System.Globalization;

namespace Velduran;

/// <summary>
/// Whom an offer is for and when. Conditions are written as in "usd>=5" and "hero_Knight>=10"; the first one must hold, the
/// second one ends the offer.
/// </summary>
static class ShopOfferUtils
{
    public const string HomeOffers = "HomeOffers";

    /// <summary>Longer ones first: they are looked for in this order.</summary>
    static readonly string[] compare_op = [">=", "<=", ">", "<", "="];

    static DBUserProperty? Player => DBHelper.GetGameData()?.data;

    /// <summary>By the money spent so far. An empty condition is none.</summary>
    public static bool CheckSpend(string a_cond, string e_cond) => (a_cond == "" || HasSpent(a_cond)) && (e_cond == "" || !HasSpent(e_cond));

    /// <summary>By the level of a hero whom the player owns. Such an offer needs both conditions.</summary>
    public static bool CheckLevel(string a_cond, string e_cond) => HasLevel(a_cond) == true && HasLevel(e_cond) == false;

    /// <summary>From one achievement until another.</summary>
    public static bool CheckAchievement(string a_cond, string e_cond) =>
        AchievementUtils.CheckAchievementSuccess(a_cond) && !AchievementUtils.CheckAchievementSuccess(e_cond);

    public static bool IsHeroOffer(DBShopItem item) => DBHelper.GetListGachaBox(item.box).Any(static line => line.item == nameof(BoxItem.Hero));

    /// <summary>For whoever may see the offer: the first time starts its clock.</summary>
    /// <param name="fuseItemKey">An offer that completes a pair has a clock for each pair.</param>
    public static bool CheckTimeAvail(DBShopItem item, string fuseItemKey = "")
    {
        (bool isFuse, string key) = ClockOf(item, fuseItemKey);
        if (StartOf(item, fuseItemKey) == null) DBHelper.SetOfferStartTime(key, isFuse, GameTime.Now);
        return GetTimeOffer(item, fuseItemKey).available;
    }

    /// <summary>The hours in which the offer stands; <c>timed</c> when they run right now and have an end to show.</summary>
    public static (bool available, bool timed, DateTime start, DateTime end) GetTimeOffer(DBShopItem item, string fuseItemKey = "")
    {
        DateTime now = GameTime.Now;
        if (StartOf(item, fuseItemKey)?.ToUniversalTime() is not { } start) return (false, false, now, now);
        if (item.data.duration == "") return (true, false, now, now);

        double passed = (GameTime.UtcNow - start).TotalMinutes;
        int duration = MyUtils.ParseTime(item.data.duration), period = MyUtils.ParseTime(item.data.repeat);
        int periods = period > 0 ? (int)passed / period * period : 0;
        bool isOpen = passed - periods < duration;
        return (isOpen, isOpen, start.AddMinutes(periods).ToLocalTime(), start.AddMinutes(periods + duration).ToLocalTime());
    }

    static (bool isFuse, string key) ClockOf(DBShopItem item, string fuseItemKey) =>
        item.cond_type == "Fuse" && fuseItemKey != "" ? (true, fuseItemKey) : (false, item.name_code);

    static DateTime? StartOf(DBShopItem item, string fuseItemKey)
    {
        if (item.data.start_time is { } planned) return planned;
        (bool isFuse, string key) = ClockOf(item, fuseItemKey);
        if (DBHelper.GetOfferStartTime(isFuse, key) is not { } seen) return null;
        if (Elapsed.Since(ref seen) == TimeSpan.Zero) DBHelper.SetOfferStartTime(key, isFuse, seen);
        return seen;
    }

    static bool HasSpent(string condition)
    {
        (_, string op, string number) = Split(condition);
        float.TryParse(number, NumberStyles.Any, CultureInfo.InvariantCulture, out float amount);
        return Compare(Player?.usd_spent ?? 0, amount, op);
    }

    /// <summary>None when there is no such hero, or the text names none.</summary>
    static bool? HasLevel(string condition)
    {
        (string tag, string hero, int level, string op) = ParseLevel(condition);
        return tag == "" || DBHelper.GetDBPlayerHeroByNameCode(hero) is not { } owned ? null : Compare(owned.level, level, op);
    }

    static (string tag, string hero, int level, string op) ParseLevel(string condition)
    {
        (string subject, string op, string number) = Split(condition);
        int.TryParse(number, CultureInfo.InvariantCulture, out int level);
        return subject.Split('_') is [var tag, var hero, ..] ? (tag, hero, level, op) : ("", "", 0, "");
    }

    static (string subject, string op, string number) Split(string condition)
    {
        foreach (string op in compare_op)
            if (condition.IndexOf(op, StringComparison.Ordinal) is >= 0 and var at) return (condition[..at], op, condition[(at + op.Length)..]);
        return ("", "", "");
    }

    public static bool Compare(float a, float b, string op) => op switch
    {
        ">" => a > b,
        ">=" => a >= b,
        "<" => a < b,
        "<=" => a <= b,
        "=" => a == b,
        _ => false,
    };
}
