using static Velduran.CastleGraveyardItemType;

namespace Velduran;

// The three tools. Each comes back by itself, one in a period, up to a limit that only rewards can pass.
static partial class CastleGraveyardUtils
{
    const int UsualShovelLimit = 60, DaysBeforeFirstVisit = 100;

    public static readonly CastleGraveyardItemType[] Tools = [Shovel, Sword, TNT];

    static DBUserProperty Player => DBHelper.GetGameData()?.data ?? throw new InvalidOperationException("There is no player.");

    static HeroMainStatModel Stats => GameSession.Current.Get<HeroMainStatModel>();

    static DateTime Now => MyTimeManager.GetTimeNow().time;

    public static int GetMaxShovelCount() => UsualShovelLimit + Whole(Stats.graveyard_shovel_limit_total.CalcValue());
    public static int GetMaxSwordCount() => GameConfigManager.CF_GRAVEYARD_MAX_GENERATED_SWORD;
    public static int GetMaxTntCount() => GameConfigManager.CF_GRAVEYARD_MAX_GENERATED_TNT;

    public static int GetShovelRechargeTime() =>
        Whole(GameConfigManager.CF_GRAVEYARD_SHOVEL_RECHARGE_TIME * Math.Clamp(1 - Stats.graveyard_shovel_charge_spd_total.CalcValue(), 0, 1));
    public static int GetSwordRechargeTime() => GameConfigManager.CF_GRAVEYARD_SWORD_RECHARGE_TIME;
    public static int GetTntRechargeTime() => GameConfigManager.CF_GRAVEYARD_TNT_RECHARGE_TIME;

    /// <summary>How many the player holds.</summary>
    public static ref int Stock(CastleGraveyardItemType tool)
    {
        if (tool == Shovel) return ref Player.graveyard_shovel;
        if (tool == Sword) return ref Player.graveyard_sword;
        if (tool == TNT) return ref Player.graveyard_TNT;
        throw new ArgumentOutOfRangeException(nameof(tool), tool, "This is no tool.");
    }

    public static int LimitOf(CastleGraveyardItemType tool) => tool switch { Shovel => GetMaxShovelCount(), Sword => GetMaxSwordCount(), _ => GetMaxTntCount() };

    public static bool IsFull(CastleGraveyardItemType tool) => Stock(tool) >= LimitOf(tool);

    /// <summary>When the wait for the next one began. A new player finds every tool full; an unreadable time counts as now.</summary>
    public static DateTime GetLastGraveyardActiveItemTime(CastleGraveyardItemType tool)
    {
        DateTime now = Now;
        if (!Tools.Contains(tool)) return now;
        string key = KeyOf(tool);
        if (UserData.GetDataString(key, "") == "") UserData.SetDate(key, now.AddDays(-DaysBeforeFirstVisit));
        else if (Elapsed.Since(key, MyTimeManager.GetTimeNow()) == null) UserData.SetDate(key, now);
        return UserData.GetDate(key)!.Value;
    }

    public static void SaveLastGraveyardActiveItemTime(CastleGraveyardItemType tool, DateTime time)
    {
        if (Tools.Contains(tool)) UserData.SetDate(KeyOf(tool), time);
    }

    /// <summary>Hands out what has come back meanwhile; true when that was something. A part of a period is kept for the next.</summary>
    public static bool CheckLoadGraveyardActiveItem(CastleGraveyardItemType tool)
    {
        if (!Tools.Contains(tool) || PeriodOf(tool) is not (> 0 and var period)) return false;
        long periods = SecondsWaited(tool) / period;
        if (periods < 1) return false;
        bool hasRoom = !IsFull(tool);
        if (hasRoom) Stock(tool) = (int)Math.Min(Stock(tool) + periods, LimitOf(tool));
        SaveLastGraveyardActiveItemTime(tool, hasRoom ? GetLastGraveyardActiveItemTime(tool).ToUniversalTime().AddSeconds(periods * period).ToLocalTime() : Now);
        return hasRoom;
    }

    public static void RefillTools()
    {
        foreach (CastleGraveyardItemType tool in Tools) CheckLoadGraveyardActiveItem(tool);
    }

    /// <summary>None while no further one is coming.</summary>
    public static long? SecondsToNext(CastleGraveyardItemType tool) =>
        !IsFull(tool) && PeriodOf(tool) is > 0 and var period ? period - SecondsWaited(tool) % period : null;

    public static int GetActiveItemFullTimeInMinutes(CastleGraveyardItemType tool) =>
        !Tools.Contains(tool) || IsFull(tool) ? 0 : (int)(((long)PeriodOf(tool) * (LimitOf(tool) - Stock(tool)) - SecondsWaited(tool)) / 60);

    /// <summary>Cuts off the fraction. Bonuses are stored in single precision, where a tenth is not quite one.</summary>
    internal static int Whole(double value) => (int)Math.Round(value, 3);

    static int PeriodOf(CastleGraveyardItemType tool) => tool switch { Shovel => GetShovelRechargeTime(), Sword => GetSwordRechargeTime(), _ => GetTntRechargeTime() };

    static long SecondsWaited(CastleGraveyardItemType tool)
    {
        DateTime start = GetLastGraveyardActiveItemTime(tool);
        return (long)Elapsed.Since(ref start, MyTimeManager.GetTimeNow()).TotalSeconds;
    }

    static string KeyOf(CastleGraveyardItemType tool) => tool switch
    {
        Shovel => "last_graveyard_shovel_time",
        Sword => "last_graveyard_sword_time",
        _ => "last_graveyard_tnt_time",
    };
}
