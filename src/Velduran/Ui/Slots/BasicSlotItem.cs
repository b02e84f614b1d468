namespace Velduran;

/// <summary>One piece of the player's gear, or the empty place for one. An arrow says that its material is complete: red while gold is short.</summary>
class BasicSlotItem : BaseSlotItem
{
    public BasicSlotItem() : this(96) { }

    public BasicSlotItem(float size) : base(size) => OnClick = () => ActionClickEquipment?.Invoke(equipmentModel);

    /// <summary>A copy of what was given.</summary>
    public EquipmentModel? equipmentModel { get; private set; }

    public Action<EquipmentModel?>? ActionClickEquipment { get; set; }

    public bool showLevelUp { get; init; } = true;

    public static string PictureOf(EquipmentModel item) => $"Images/UI/Gear/{item.m_Type}/{item.m_NameCode}";

    /// <param name="defaultType">What belongs here while there is nothing.</param>
    public void SetEquipmentModel(EquipmentModel? model, EquipmentType defaultType)
    {
        equipmentModel = model?.Clone();
        if (model == null)
        {
            ShowEmpty("Images/Equipment/Icon/" + defaultType);
            return;
        }
        Name = "Item" + model.m_NameCode;
        SetItem(PictureOf(model), model.m_Level, (int)model.m_Rarity);
        if (!showLevelUp || DBHelper.GetGameData() is not { } player) return;
        UpgradeEquipmentRequire next = EquipmentUtils.GetUpgradeValue(player, model, DBHelper.GetEquipmentUpgradeByLevel(model.m_Level));
        ShowPowerUp(next.enough_material && next.error_code != ErrorCode.EQUIPMENT_LEVEL_MAX, next.error_code != ErrorCode.EQUIPMENT_NOT_ENOUGH_GOLD);
    }

    public void ShowPowerUp(bool isShow, bool enough_gold)
    {
        SetUpgradeNoti(isShow);
        Arrow.Show(enough_gold ? "ui/arrow_up" : "ui/arrow_up_red");
    }
}
