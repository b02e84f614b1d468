using static Velduran.CastleGraveyardItemType;

namespace Velduran;

enum GraveyardEventType { UseTools, Other }

/// <summary>Why a tool does nothing on a grave.</summary>
enum GraveRefusal { NotConnected, AlreadyDug, NoMonster }

/// <summary>The rules of the graveyard: the floor that is being dug, where a tool works, and when the gate opens.</summary>
static class CastleGraveyardUtils
{
    const string GateRewards = "Graveyard_Gate_Rewards";
    const int UsualShovelLimit = 60, DaysBeforeFirstVisit = 100;

    public static readonly CastleGraveyardItemType[] Tools = [Shovel, Sword, TNT];

    /// <summary>The player's own, changed in place. Whoever digs lays it out (<see cref="EnterBoard"/>); until then it is empty.</summary>
    public static CastleGraveyardData Board => Player.graveyard_data ?? new();

    /// <summary>Lays out the first board, and another for one that has no way out.</summary>
    public static CastleGraveyardData EnterBoard() =>
        Player.graveyard_data is { IsWhole: true } board ? board : Player.graveyard_data = GetNewGraveyardData(Player.graveyard_current_level);

    public static CastleGraveyardData GetNewGraveyardData(int level)
    {
        var board = new CastleGraveyardData { level = level };
        board.GenMap();
        return board;
    }

    public static void NormalizeGraveyardBoard() => EnterBoard().Normalize();

    /// <summary>None where the tool works. Whether the player has one is another question.</summary>
    public static GraveRefusal? CheckTool(CastleGraveyardItemType tool, CastleGraveyardData board, int index) => tool switch
    {
        _ when !board.board_data[index].is_connected => GraveRefusal.NotConnected,
        Sword when !board.board_data[index].IsAwakeEnemy() => GraveRefusal.NoMonster,
        Shovel when board.board_data[index].is_dig => GraveRefusal.AlreadyDug,
        TNT when board.BlastAround(index).All(each => board.board_data[each] is { reward_type: Gate } or { is_dig: true, reward_type: not Enemy }) => GraveRefusal.AlreadyDug,
        _ => null,
    };

    /// <summary>It has to be reached, not dug up.</summary>
    public static (bool ok, int code) CanOpenGate(int gateIndex)
    {
        if (Player.graveyard_data is not { } board) return (false, ErrorCode.GRAVEYARD_NO_BOARD);
        if (board.board_data.ElementAtOrDefault(gateIndex) is not { reward_type: Gate } gate) return (false, ErrorCode.GRAVEYARD_NO_GATE);
        if (!gate.is_connected) return (false, ErrorCode.GRAVEYARD_GATE_NOT_CONNECTED);
        bool isGuarded = GameConfigManager.CF_GRAVEYARD_KILL_ALL_ENEMY && board.enemyDefeatCount < board.enemyCount;
        return isGuarded ? (false, ErrorCode.GRAVEYARD_GATE_GUARDED) : (true, 0);
    }

    /// <summary>-1 without a board.</summary>
    public static int FindGate() => Player.graveyard_data?.board_data.FindIndex(static cell => cell.reward_type == Gate) ?? -1;

    /// <summary>After the last reward they begin again.</summary>
    public static OfferData GetGateReward(int floor) => ItemRewardDataConfig.ConvertListRewardConfigToOfferData(
        DBHelper.GetListGraveyardRewardByCategory(GateRewards) is { Count: > 0 } rows ? rows[floor % rows.Count].rewards : []);

    /// <summary>Empty on a floor where no monster has to go.</summary>
    public static string GetEnemyKillInString() =>
        Player.graveyard_data is { enemyCount: > 0 } board ? $"{board.enemyDefeatCount}/{board.enemyCount}" : "";

    public static string GetGraveyardEventName(GraveyardEventType type) => $"GraveyardEvent_{type}";

    /// <summary>No further shovel would come, or a prize waits.</summary>
    public static bool ShouldShowNoti() => IsFull(Shovel) || GraveyardEventUseTools.CanClaim();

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

    static DBUserProperty Player => DBHelper.GetGameData()?.data ?? throw new InvalidOperationException("There is no player.");

    static HeroMainStatModel Stats => GameSession.Current.Get<HeroMainStatModel>();

    static DateTime Now => MyTimeManager.GetTimeNow().time;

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
