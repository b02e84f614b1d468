namespace Velduran;

enum ItemFuseStatus { Default, OnCheck, OnLock }

/// <summary>The three places of a fusion, and which items may go there.</summary>
sealed class ListFuseSlotEquipment
{
    readonly EquipmentModel?[] listSelectedEquipments = new EquipmentModel?[EquipmentUtils.ItemsToFuse];

    public EquipmentModel? this[int place] => listSelectedEquipments[place];

    public List<EquipmentModel> Picked => [.. listSelectedEquipments.OfType<EquipmentModel>()];

    public bool isListFull() => !listSelectedEquipments.Contains(null);

    /// <summary>Its place, or -1.</summary>
    public int isSelected(EquipmentModel model) => Array.FindIndex(listSelectedEquipments, picked => picked?.m_Uid == model.m_Uid);

    public void Clear() => Array.Clear(listSelectedEquipments);

    /// <summary>A picked item is put back; another one takes the first free place, if it may.</summary>
    public void UpdateSelectEquipment(EquipmentModel model)
    {
        ItemFuseStatus status = GetItemStatus(model);
        if (status == ItemFuseStatus.OnCheck) listSelectedEquipments[isSelected(model)] = null;
        if (status == ItemFuseStatus.Default) listSelectedEquipments[Array.IndexOf(listSelectedEquipments, null)] = model;
    }

    public ItemFuseStatus GetItemStatus(EquipmentModel model) =>
        isSelected(model) >= 0 ? ItemFuseStatus.OnCheck
        : !isListFull() && EquipmentUtils.CanBeFused(model) && Picked.TrueForAll(picked => EquipmentUtils.AreAlike(picked, model)) ? ItemFuseStatus.Default
        : ItemFuseStatus.OnLock;
}
