/*
 * Keeps six slots in step with what the player wears. LoadData looks up the worn uid for each
 * type, puts the item or nothing into the slot of that type and renews its tap. It runs when the
 * node is enabled and on each change in EquipmentHelper.Changes.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The six places for single items, three on each side of the hero. All heroes wear the same.</summary>
sealed class PlayerEquipmentUI : UiNode
{
    /// <summary>
    /// The order is the layout: the first three stand on the left, the last three on the right.
    /// LoadData pairs them with the slots by index.
    /// </summary>
    static readonly EquipmentType[] places = [EquipmentType.weapon, EquipmentType.helmet, EquipmentType.gloves, EquipmentType.armor, EquipmentType.belt, EquipmentType.boots];

    readonly BasicSlotItem[] slots = [.. places.Select(static _ => new BasicSlotItem(100))];

    public PlayerEquipmentUI()
    {
        Stretch = Stretch.Both;
        Compose(NewColumn(slots[..3], At.Left, 18), NewColumn(slots[3..], At.Right, -18));
    }

    public void LoadData()
    {
        if (!IsAwake) return;
        DBPlayerEquipment worn = DBHelper.GetPlayerEquipment();
        foreach ((EquipmentType type, BasicSlotItem slot) in places.Zip(slots))
        {
            // The old item has to be read before SetEquipmentModel replaces it, or the comparison
            // below would find no change.
            EquipmentModel? before = slot.equipmentModel, item = DBHelper.GetPlayerEquipmentItemByUid(worn.GetItem(type));
            slot.SetEquipmentModel(item, type);
            (slot.Name, slot.OnClick) = ("Slot_" + type, () => OnClickSlot(slot));
            // Only a newly worn item swells. A place that was emptied, or that still holds the
            // same uid, keeps still.
            if (item != null && item.m_Uid != before?.m_Uid) slot.Swell(1.2f);
        }
    }

    public void ShowSlots(bool isShow) => Active = isShow;

    protected override void Created()
    {
        foreach (string change in EquipmentHelper.Changes) NotificationCenter.AddObserver(this, change, LoadData);
    }

    protected override void Enabled() => LoadData();

    static void OnClickSlot(BasicSlotItem slot)
    {
        // Looks at the slot when it is tapped, so it acts on the item that lies there then.
        if (slot.equipmentModel is { } worn) EquipmentHelper.ClickEquipment(worn, isEquiped: true).Forget();
        else PopupTooltip.ShowInfo("Equipment/place_is_free", slot);
    }

    static Column NewColumn(BasicSlotItem[] slots, Vector2 side, float x) => new(gap: 26) { Anchor = side, Position = new(x, 12), Content = slots };
}
