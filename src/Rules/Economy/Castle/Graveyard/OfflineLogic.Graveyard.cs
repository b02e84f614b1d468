/*
 * Carries out what the player does in the graveyard: using a tool on a grave, claiming the gate
 * reward and receiving a pack of tools. A tool use is checked first, then the tool is spent, the
 * board changes and becomes a list of GraveChange, and FindsOf turns the opened graves of that
 * list into the reward. Board and stock are changed before Pay is called, so a new refusal has to
 * come before SpendGraveyardTool. The gate replaces the whole board with one for the next floor.
 */
using static Velduran.CastleGraveyardItemType;

namespace Velduran;

/// <summary>What a tool did to one grave. It keeps that moment, because it is shown when the board may have moved on.</summary>
/// <param name="Reached">Its neighbours, if it is open now.</param>
sealed record GraveChange(int Index, CastleGraveyardItemData After, List<int> Reached);

sealed class GraveyardToolResponse : BaseRewardResponse
{
    public List<GraveChange> changes = [];
}

static partial class OfflineLogic
{
    static readonly CastleGraveyardItemType[] monsterLoot = [Soul1, Soul2, Soul3, Ruby1, Ruby2];

    /// <summary>The tool, the graves and what was in them are saved in one piece.</summary>
    public static GraveyardToolResponse UseGraveyardTool(CastleGraveyardItemType tool, int index)
    {
        CastleGraveyardData board = CastleGraveyardUtils.EnterBoard();
        // Runs before the stock is read, so that the check below sees the count as this call
        // leaves it.
        CastleGraveyardUtils.CheckLoadGraveyardActiveItem(tool);
        if (CastleGraveyardUtils.Stock(tool) < 1 || index < 0 || index >= board.board_data.Count || CastleGraveyardUtils.CheckTool(tool, board, index) != null)
            return Refuse<GraveyardToolResponse>();

        // TNT keeps its capitals and other tools are written small, so Shovel gives
        // "graveyard_use_shovel".
        string location = "graveyard_use_" + (tool == TNT ? "TNT" : tool.ToString().ToLowerInvariant());
        SpendGraveyardTool(tool, location);
        // Shovel and sword change one grave. Any other tool that passed CheckTool counts as a
        // blast, where BlastGrave answers null for a grave it leaves alone and OfType drops it.
        List<GraveChange> changes = tool switch
        {
            Shovel => [HitGrave(board, index, strength: 1)],
            Sword => [KillMonster(board, index)],
            _ => [.. board.BlastAround(index).Select(each => BlastGrave(board, each)).OfType<GraveChange>()],
        };
        // Counts once for a tool, however many graves a blast has opened.
        Deed.DigGrave.Count();
        var answer = Pay<GraveyardToolResponse>(FindsOf(changes), location, new() { ["level"] = board.level.ToString() });
        answer.changes = changes;
        if (tool == Shovel) CheckLocalNotiGraveyard();
        return answer;
    }

    /// <summary>A reward and the next floor, in one save.</summary>
    public static ClaimGraveyardGateRewardResponse ClaimGraveyardGateReward()
    {
        if (CastleGraveyardUtils.CanOpenGate(CastleGraveyardUtils.FindGate()) is (false, var code)) return Refuse<ClaimGraveyardGateRewardResponse>(code);
        int floor = Player.graveyard_current_level;
        // The floor is kept in a local, because the level rises before the reward is paid: leaving
        // floor 4 puts the player on 5, while the reward and the tracked level are those of 4.
        OfferData offer = CastleGraveyardUtils.GetGateReward(floor);
        Player.graveyard_current_level = floor + 1;
        Player.graveyard_data = CastleGraveyardUtils.GetNewGraveyardData(floor + 1);
        var answer = Pay<ClaimGraveyardGateRewardResponse>(offer, "graveyard_complete_level", new() { ["level"] = floor.ToString() });
        answer.offerData = offer;
        return answer;
    }

    /// <summary>Hands out a pack of tools that was paid for.</summary>
    public static BaseRewardResponse ClaimGraveyardToolPack(CastleGraveyardItemType tool)
    {
        if (!CastleGraveyardUtils.Tools.Contains(tool)) return Refuse<BaseRewardResponse>();
        CountGraveyardTopUp(tool);
        // The amount comes from a config key that ends in the tool's name in small letters;
        // without an entry it is 10 for shovels and 1 for another tool.
        return Pay(BundleOf(tool, DBHelper.GetConfigInt("graveyard_reward_ads_" + tool.ToString().ToLowerInvariant(), tool == Shovel ? 10 : 1)), "graveyard_purchase");
    }

    public static void CountGraveyardTopUp(CastleGraveyardItemType tool) =>
        Player.SetGraveyardPurchaseCount(tool.ToString(), Player.GetGraveyardPurchaseCount(tool.ToString()) + 1);

    /// <summary>Who uses the last one waits a whole period for the next.</summary>
    static void SpendGraveyardTool(CastleGraveyardItemType tool, string location)
    {
        // A ref to the stored count, so the decrement below changes the player's stock itself.
        // TrackSpent comes first because it reports the stock before the spending.
        ref int stock = ref CastleGraveyardUtils.Stock(tool);
        TrackSpent($"{CastleGraveyardItemData.RewardOf(tool)}", location, stock, 1);
        // Only the step from 1 to 0 saves the time; going from 3 to 2 leaves the saved time as it
        // was.
        if (--stock == 0) CastleGraveyardUtils.SaveLastGraveyardActiveItemTime(tool, MyTimeManager.GetTimeNow().time);
        Player.graveyard_total_tools_point += GraveyardEventUseTools.PointsFor(tool);
    }

    static GraveChange HitGrave(CastleGraveyardData board, int index, int strength)
    {
        CastleGraveyardItemData cell = board.board_data[index];
        // Never below 0. A grave of durability 3 hit with strength 1 stays closed at 2; a blast
        // passes the whole durability as strength and opens it at once.
        cell.durable = Math.Max(0, cell.durable - strength);
        (cell.is_dig, cell.is_connected) = (cell.durable == 0, true);
        // Counts hits, not opened graves: three shovels on a grave of durability 3 add 3.
        Player.graveyard_total_mined++;
        // Found is called before UpdateNeighbor, as arguments are evaluated from left to right, so
        // the state of this grave is taken first.
        return new(index, cell.Found(), board.UpdateNeighbor(index));
    }

    /// <summary>A monster that the blast wakes survives it.</summary>
    static GraveChange? BlastGrave(CastleGraveyardData board, int index) => board.board_data[index] switch
    {
        { is_dig: false } cell => HitGrave(board, index, strength: cell.durable),
        { reward_type: Enemy } => KillMonster(board, index),
        _ => null,
    };

    static GraveChange KillMonster(CastleGraveyardData board, int index)
    {
        board.enemyDefeatCount++;
        // The monster's cell is replaced by an open one with loot, which FindsOf then pays out
        // like any other find. No neighbours are reported as reached.
        board.board_data[index] = CastleGraveyardItemData.Create(Dice.Pick(monsterLoot), is_dig: true, is_connected: true);
        return new(index, board.board_data[index].Found(), []);
    }

    /// <summary>
    /// A grave that was hit but is still closed adds nothing, so its content is not paid before the
    /// last hit.
    /// </summary>
    static OfferData FindsOf(List<GraveChange> changes)
    {
        var finds = new OfferData();
        foreach (GraveChange change in changes.Where(static change => change.After.is_dig)) finds.AddOffer(BundleOf(change.After.reward_type, change.After.reward_count));
        return finds;
    }

    /// <summary>
    /// Null for a find that has no reward type, so the result has to be treated as optional.
    /// </summary>
    static OfferData? BundleOf(CastleGraveyardItemType find, int count) =>
        CastleGraveyardItemData.RewardOf(find) is { } type ? new ItemRewardDataConfig { item_type = type.ToString(), amount = count }.ConvertToOfferData() : null;

    /// <summary>Who still holds a full stock needs no reminder of it.</summary>
    static void CheckLocalNotiGraveyard()
    {
        if (CastleGraveyardUtils.GetActiveItemFullTimeInMinutes(Shovel) is > 0 and var minutes) MyLocalNotificationManager.SendNoti_Graveyard(minutes);
    }
}
