using Velduran.Engine;

namespace Velduran;

/// <summary>The bag: every single item that is not worn, and below them the material that raises them.</summary>
sealed class PanelListEquipments : UiNode
{
    readonly GearGrid list = new();

    public PanelListEquipments()
    {
        Stretch = Stretch.Both;
        Compose(list);
    }

    protected override void Enabled() =>
        list.Cells.Fill(HeroUtils.GetListEquipments(), static (BasicSlotItem cell, EquipmentModel item) => cell.SetEquipmentModel(item, item.m_Type));
}
