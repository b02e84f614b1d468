/*
 * Turns taps on cells into tool blows or a way down, and plays what came of them. OnClickItem
 * refuses the tap, passes it to the gate, or goes through ApplyTool to UseTool, where OfflineLogic
 * settles the result before a routine starts to show it. PlayBlow and PlayBlast end in Reveal,
 * which brings the cells, the gate and the popup up to date. The busyUntil time holds back further
 * taps meanwhile, and the data field is shared with the aiming half of the class. SetBoard has to
 * supply the real board before cells are used.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;
using static Velduran.CastleGraveyardItemType;

namespace Velduran;

/// <summary>The six by six graves. A tap is settled and saved at once; what is seen afterwards only catches up.</summary>
sealed partial class GraveyardBoard : UiNode
{
    const int Side = CastleGraveyardData.Side;
    const float Cell = GraveyardGameplayItem.Side, Rim = 24;
    const float BusySeconds = 0.5f, BlastSpreads = 0.07f, LeaveSeconds = 0.25f, RowsApart = 0.04f, RiseSeconds = 0.3f, GateRewardAfter = 0.9f;

    readonly PopupCastleGraveyard popupGrave;
    readonly GraveyardGameplayItem[] listItem;
    readonly UiNode ground, graves;
    /// <summary>
    /// Shifted by the same rim as the graves, so a point from MiddleOf fits both. It lies outside
    /// ground and therefore does not shake in a quake.
    /// </summary>
    readonly GraveyardItemFX itemFX = new() { Position = new(Rim) };
    CastleGraveyardData data = new();
    /// <summary>
    /// Measured on Clock.RealNow, like the real-time waits and motions it has to outlast.
    /// </summary>
    double busyUntil;

    public GraveyardBoard(PopupCastleGraveyard popup)
    {
        popupGrave = popup;
        listItem = [.. Enumerable.Range(0, Side * Side).Select(index => new GraveyardGameplayItem(index, this))];
        graves = new() { Size = new(Side * Cell), Position = new(Rim), Content = listItem };
        ground = new() { Content = [new Image("graveyard/board"), graves] };
        Compose(ground, itemFX, dragged);
    }

    /// <summary>A tool is at work, or the floor changes.</summary>
    public bool IS_ACTIVE_ITEM => Clock.RealNow < busyUntil;

    /// <summary>Also the finds have had their moment, and the finger holds nothing.</summary>
    public bool IsAtRest => Clock.RealNow > busyUntil + BusySeconds && !IS_ACTIVE_HOVER;

    public void SetBoard(CastleGraveyardData board)
    {
        // A routine still running would reveal changes of the former board on the new one.
        StopRoutines();
        (data, graves.Clips) = (board, false);
        for (int i = 0; i < listItem.Length; i++) listItem[i].SetGrave(board.board_data[i], board.level);
    }

    public void OnClickItem(int index)
    {
        // During auto mining a tap only flashes red, without a toast; this comes before the busy
        // check, so the tap is not called too early either.
        if (popupGrave.IS_AUTO_MINING) listItem[index].ShowSelectedBox(green: false);
        else if (IS_ACTIVE_ITEM) Refuse(index, "busy", ToastType.Warning);
        else if (data.board_data[index].reward_type == Gate) OnClickGate(index);
        else ApplyTool(popupGrave.current_type, index);
    }

    /// <summary>
    /// Checks neither busyUntil nor auto mining; OnClickItem does so for taps, and another caller
    /// has to keep its own pace.
    /// </summary>
    public void UseTool(CastleGraveyardItemType tool, int index)
    {
        GraveyardToolResponse answer = OfflineLogic.UseGraveyardTool(tool, index);
        if (answer.success == 0)
        {
            // A failed use starts no animation and no busy time, so the next tap is taken at once.
            popupGrave.TellMissing(tool);
            return;
        }
        (busyUntil, lastUsed) = (Clock.RealNow + BusySeconds, index);
        // The stock is shown as spent right away, while the finds wait for Reveal.
        popupGrave.UpdateTools();
        // Only TNT may change several cells; with another tool the first change is the one played,
        // so a successful answer must hold at least one.
        Start(tool == TNT ? PlayBlast(index, answer.changes) : PlayBlow(tool, answer.changes[0]));
    }

    public void OnNextLevel()
    {
        ClaimGraveyardGateRewardResponse answer = OfflineLogic.ClaimGraveyardGateReward();
        if (answer.success == 0) return;
        // The descent takes 0.25 + 6 * 0.04 + 0.3 = 0.79 seconds, so at 0.9 the new floor stands
        // before taps count again and the reward appears.
        busyUntil = Clock.RealNow + GateRewardAfter;
        // The rings of a blast can outlast its 0.5 busy seconds, and a late one would dig into the
        // new floor.
        StopRoutines();
        Start(PlayDescent());
        CallFuncDelay.CallFunc(GateRewardAfter, realtime: true, () => RewardShower.ShowReward(answer.data).Forget());
    }

    /// <summary>
    /// Index 8 is column 2, row 1, and so gives (192, 96). The division must stay one of integers;
    /// CellUnderFinger does the reverse.
    /// </summary>
    public static Vector2 CornerOf(int index) => new Vector2(index % Side, index / Side) * Cell;

    static Vector2 MiddleOf(int index) => CornerOf(index) + new Vector2(Cell / 2);

    void OnClickGate(int index)
    {
        var (ok, code) = CastleGraveyardUtils.CanOpenGate(index);
        if (ok)
        {
            OnNextLevel();
            return;
        }
        if (code == ErrorCode.GRAVEYARD_GATE_GUARDED) Toast.showToast("Graveyard/graveyard_not_kill_all_enemy");
        // A gate that stays shut shows its floor's reward whatever the reason, with the toast
        // added only when it is guarded.
        PopupTooltipItemReward.ShowInfo(CastleGraveyardUtils.GetGateReward(data.level), listItem[index]);
    }

    void ApplyTool(CastleGraveyardItemType tool, int index)
    {
        GraveRefusal? refusal = CastleGraveyardUtils.CheckTool(tool, data, index);
        if (refusal == null)
        {
            listItem[index].ShowSelectedBox(green: true);
            UseTool(tool, index);
        }
        if (data.board_data[index].reward_type == Enemy && tool != Sword) Refuse(index, "use_sword");
        else if (refusal != null) Refuse(index, refusal switch { GraveRefusal.NotConnected => "not_connected", GraveRefusal.NoMonster => "sword_only_monster", _ => "already_dug" });
    }

    void Refuse(int index, string why, ToastType type = ToastType.Info)
    {
        listItem[index].ShowSelectedBox(green: false);
        Toast.showToast("Graveyard/" + why, type: type);
    }

    /// <summary>
    /// A sword's find shows 0.2 + 0.3 seconds after the swing begins, just as BusySeconds runs out;
    /// a shovel's shows after 0.3.
    /// </summary>
    IEnumerator<Wait> PlayBlow(CastleGraveyardItemType tool, GraveChange change)
    {
        Vector2 middle = MiddleOf(change.Index);
        itemFX.Swing(tool, middle);
        yield return Wait.RealSeconds(GraveyardItemFX.HitsAfter);
        listItem[change.Index].TakeBlow();
        if (tool == Sword) itemFX.Cut(middle);
        else itemFX.Strike(middle, opens: change.After.is_dig);
        Quake(tool == Sword ? new(5, 0) : new(0, change.After.is_dig ? 3 : 2), 0.18f);
        yield return Wait.RealSeconds(tool == Sword ? 0.3f : 0.1f);
        Reveal(change);
    }

    /// <summary>The finds pop from the middle outwards.</summary>
    IEnumerator<Wait> PlayBlast(int index, List<GraveChange> changes)
    {
        itemFX.LightFuse(MiddleOf(index));
        yield return Wait.RealSeconds(GraveyardItemFX.FuseSeconds);
        itemFX.Explode(MiddleOf(index));
        Quake(new(8, 6), 0.45f);
        // Cells are grouped by squared distance from the middle: 0 for the cell itself, 96 * 96 =
        // 9216 for those beside it, 18432 for the diagonal ones. Whole numbers compare exactly, so
        // equally distant cells pop together.
        foreach (var ring in changes.GroupBy(change => Vector2.DistanceSquared(CornerOf(change.Index), CornerOf(index))).OrderBy(static ring => ring.Key))
        {
            foreach (GraveChange change in ring) Reveal(change);
            yield return Wait.RealSeconds(BlastSpreads);
        }
    }

    /// <summary>The old floor slides away upwards, and the next rises row by row.</summary>
    IEnumerator<Wait> PlayDescent()
    {
        SoundConfig.getInstance().PlaySoundGraveGate();
        (data, graves.Clips) = (CastleGraveyardUtils.Board, true);
        for (int i = 0; i < listItem.Length; i++) listItem[i].MoveTo(CornerOf(i) - new Vector2(0, Side * Cell), LeaveSeconds, Ease.InQuad).InRealTime();
        yield return Wait.RealSeconds(LeaveSeconds);
        // The popup changes over only when the old floor is out of sight.
        popupGrave.UpdateUI();
        for (int i = 0; i < listItem.Length; i++)
        {
            // SetGrave stops the leaving motion and puts the cell back home, so it has to come
            // before the shift downwards.
            listItem[i].SetGrave(data.board_data[i], data.level);
            listItem[i].Position += new Vector2(0, Side * Cell);
            // The integer division gives the row: cells 0 to 5 rise at once, cells 30 to 35 after
            // 0.2 seconds.
            listItem[i].Begin().Wait(i / Side * RowsApart).MoveTo(CornerOf(i), RiseSeconds, Ease.OutCubic).InRealTime();
        }
        yield return Wait.RealSeconds(Side * RowsApart + RiseSeconds);
        graves.Clips = false;
    }

    void Reveal(GraveChange change)
    {
        listItem[change.Index].Dig(change.After);
        // Digging can open a way to neighbours, whose shadows lift with it.
        foreach (int neighbour in change.Reached) listItem[neighbour].Connect();
        // Any change may meet the gate's condition, so the gate is asked again after each one.
        listItem[CastleGraveyardUtils.FindGate()].UpdateGate();
        popupGrave.UpdateUI();
    }

    void Quake(Vector2 strength, float seconds)
    {
        // Only one quake may move the ground at a time. Its strength falls with 1 - part and
        // reaches zero at the end, which leaves the ground exactly in its place.
        ground.StopMotions();
        ground.Begin().Count(0, 1, seconds, part => ground.Position = strength * (1 - part) * new Vector2(MathF.Sin(part * seconds * 70), MathF.Cos(part * seconds * 55)), Ease.Linear).InRealTime();
    }
}
