using static Velduran.CastleGraveyardItemType;

namespace Velduran;

enum GraveyardEventType { UseTools, Other }

/// <summary>Why a tool does nothing on a grave.</summary>
enum GraveRefusal { NotConnected, AlreadyDug, NoMonster }

/// <summary>The rules of the graveyard: the floor that is being dug, where a tool works, and when the gate opens.</summary>
static partial class CastleGraveyardUtils
{
    const string GateRewards = "Graveyard_Gate_Rewards";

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
}
