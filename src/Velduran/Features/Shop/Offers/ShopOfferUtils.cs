using System.Globalization;

namespace Velduran;

/// <summary>
/// Whom an offer is for and when. Conditions are written as in "usd>=5" and "hero_Knight>=10"; the first one must hold, the
/// second one ends the offer.
/// </summary>
static class ShopOfferUtils
{
    /// <summary>Longer ones first: they are looked for in this order.</summary>
    static readonly string[] compare_op = [">=", "<=", ">", "<", "="];

    static DBUserProperty? Player => DBHelper.GetGameData()?.data;

    /// <summary>By the money spent so far. An empty condition is none.</summary>
    public static bool CheckSpend(string a_cond, string e_cond) => (a_cond == "" || HasSpent(a_cond)) && (e_cond == "" || !HasSpent(e_cond));

    /// <summary>By the level of a hero whom the player owns. Such an offer needs both conditions.</summary>
    public static bool CheckLevel(string a_cond, string e_cond) => HasLevel(a_cond) == true && HasLevel(e_cond) == false;

    /// <summary>For whoever may see the offer: the first time starts its clock.</summary>
    public static bool CheckTimeAvail(DBShopItem item)
    {
        if (StartOf(item) == null) DBHelper.SetOfferStartTime(item.name_code, isFuse: false, DateTime.Now);
        return GetTimeOffer(item).available;
    }

    /// <summary>The hours in which the offer stands; <c>timed</c> when they run right now and have an end to show.</summary>
    public static (bool available, bool timed, DateTime start, DateTime end) GetTimeOffer(DBShopItem item)
    {
        DateTime now = DateTime.Now;
        if (StartOf(item) is not { } start) return (false, false, now, now);
        if (item.data.duration == "") return (true, false, now, now);

        double passed = (now - start).TotalMinutes;
        int duration = MyUtils.ParseTime(item.data.duration), period = MyUtils.ParseTime(item.data.repeat);
        int periods = period > 0 ? (int)passed / period * period : 0;
        bool isOpen = passed - periods < duration;
        return (isOpen, isOpen, start.AddMinutes(periods), start.AddMinutes(periods + duration));
    }

    static DateTime? StartOf(DBShopItem item) => item.data.start_time ?? DBHelper.GetOfferStartTime(isFuse: false, item.name_code);

    static bool HasSpent(string condition)
    {
        (_, string op, string number) = Split(condition);
        float.TryParse(number, NumberStyles.Any, CultureInfo.InvariantCulture, out float amount);
        return Compare(Player?.usd_spent ?? 0, amount, op);
    }

    /// <summary>None when there is no such hero, or the text names none.</summary>
    static bool? HasLevel(string condition)
    {
        (string subject, string op, string number) = Split(condition);
        if (subject.Split('_') is not [_, var hero, ..] || DBHelper.GetDBPlayerHeroByNameCode(hero) is not { } owned) return null;
        int.TryParse(number, CultureInfo.InvariantCulture, out int level);
        return Compare(owned.level, level, op);
    }

    static (string subject, string op, string number) Split(string condition)
    {
        foreach (string op in compare_op)
            if (condition.IndexOf(op, StringComparison.Ordinal) is >= 0 and var at) return (condition[..at], op, condition[(at + op.Length)..]);
        return ("", "", "");
    }

    static bool Compare(float a, float b, string op) => op switch
    {
        ">" => a > b,
        ">=" => a >= b,
        "<" => a < b,
        "<=" => a <= b,
        "=" => a == b,
        _ => false,
    };
}
