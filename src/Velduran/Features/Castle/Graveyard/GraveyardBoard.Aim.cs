using Microsoft.Xna.Framework;
using Velduran.Engine;
using static Velduran.CastleGraveyardItemType;

namespace Velduran;

// A press that begins on a grave or on a tool acts where it is let go. Until then the graves under the finger are marked.
sealed partial class GraveyardBoard
{
    const float DraggedSize = 108, AboveFinger = 34;

    readonly Image dragged = new("icons/currency/graveyard_shovel") { Size = new(DraggedSize), Active = false };
    TouchArea? pressed;
    int lastUsed = -1;
    (int Cell, CastleGraveyardItemType Tool, bool IsGreen) marked = (-1, None, false);

    public bool IS_ACTIVE_HOVER => pressed != null;

    Finger Finger => Stage.Interface.Finger;

    public void OnPointDown(TouchArea start) => pressed = start;

    /// <summary>A press that ends on the grave where it began is that grave's own click.</summary>
    public void OnPointUp()
    {
        TouchArea? start = pressed;
        pressed = null;
        if (start is { IsAwake: true } && popupGrave.IsShown && CellUnderFinger() is >= 0 and var index && listItem[index] != start) OnClickItem(index);
    }

    protected override void EveryFrame()
    {
        CastleGraveyardItemType tool = popupGrave.current_type;
        int index = IS_ACTIVE_HOVER || Finger.Hovers && !Finger.IsDown && popupGrave.IsOnTop ? CellUnderFinger() : -1;
        bool isGreen = index >= 0 && WouldWork(tool, index);
        if (index != lastUsed) lastUsed = -1;
        // A mouse that only passes by is not told what would be wrong, and leaves what it has just found in sight.
        if (!IS_ACTIVE_HOVER && (!isGreen || index == lastUsed)) index = -1;
        if (marked != (index, tool, isGreen)) Mark(index, tool, isGreen);
        CarryTool(tool);
    }

    bool WouldWork(CastleGraveyardItemType tool, int index) => !popupGrave.IS_AUTO_MINING && (data.board_data[index].reward_type == Gate
        ? CastleGraveyardUtils.CanOpenGate(index).ok
        : CastleGraveyardUtils.CheckTool(tool, data, index) == null);

    void Mark(int index, CastleGraveyardItemType tool, bool isGreen)
    {
        marked = (index, tool, isGreen);
        int[] cells = index < 0 ? [] : isGreen && tool == TNT && data.board_data[index].reward_type != Gate ? [.. data.BlastAround(index)] : [index];
        for (int i = 0; i < listItem.Length; i++) listItem[i].ShowSelectedBoxHover(cells.Contains(i), isGreen);
    }

    /// <summary>The tool comes along once the finger has left what it pressed.</summary>
    void CarryTool(CastleGraveyardItemType tool)
    {
        if (pressed == null) dragged.Active = false;
        else if (!dragged.Active && !IsUnderFinger(pressed))
        {
            dragged.Show(GraveyardFind.IconOf(tool));
            (dragged.Active, dragged.Scale) = (true, new(0.5f));
            dragged.ScaleTo(1, 0.15f, Ease.OutBack).InRealTime();
        }
        if (dragged.Active) dragged.Position = FingerOn(this) - new Vector2(DraggedSize / 2, DraggedSize / 2 + AboveFinger);
    }

    int CellUnderFinger()
    {
        if (!IsUnderFinger(graves)) return -1;
        Vector2 point = FingerOn(graves) / Cell;
        return (int)point.Y * Side + (int)point.X;
    }

    bool IsUnderFinger(UiNode node) => FingerOn(node) is { X: >= 0, Y: >= 0 } point && point.X < node.Width && point.Y < node.Height;

    Vector2 FingerOn(UiNode node) => node.Place.Inverse().Apply(Finger.Place);
}
