using static Velduran.CastleGraveyardItemType;

namespace Velduran;

/// <summary>
/// One step of quick mining, which needs no screen: <c>while (GraveyardMove.Next() is { IsPossible: true } move) move.Make();</c>
/// </summary>
/// <param name="Tool"><see cref="Gate"/> for the step through the gate.</param>
readonly record struct GraveyardMove(CastleGraveyardItemType Tool, int Index)
{
    /// <summary>False when the tool for it has run out, which ends the digging.</summary>
    public bool IsPossible => Tool == Gate ? CastleGraveyardUtils.CanOpenGate(Index).ok : CastleGraveyardUtils.Stock(Tool) > 0;

    /// <summary>Every grave in reading order, then the monsters that guard the gate, then the gate.</summary>
    public static GraveyardMove Next()
    {
        List<CastleGraveyardItemData> cells = CastleGraveyardUtils.EnterBoard().board_data;
        int closed = cells.FindIndex(static cell => cell is { is_dig: false, is_connected: true, reward_type: not Gate });
        if (closed >= 0) return new(Shovel, closed);
        int gate = CastleGraveyardUtils.FindGate(), monster = cells.FindIndex(static cell => cell.IsAwakeEnemy());
        return monster < 0 || CastleGraveyardUtils.CanOpenGate(gate).ok ? new(Gate, gate) : new(Sword, monster);
    }

    public BaseRewardResponse Make() => Tool == Gate ? OfflineLogic.ClaimGraveyardGateReward() : OfflineLogic.UseGraveyardTool(Tool, Index);
}
