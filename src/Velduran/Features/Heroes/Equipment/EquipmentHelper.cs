namespace Velduran;

/// <summary>What follows a tap on a single item, wherever it lies, and who hears of it.</summary>
static class EquipmentHelper
{
    /// <summary>After each of these, whatever shows items or material reads them again.</summary>
    public static readonly string[] Changes =
    [
        GameEvent.EVENT_RELOAD_EQUIPMENT, GameEvent.EVENT_RELOAD_EQUIPMENT_ID, GameEvent.EVENT_RELOAD_MATERIAL, GameEvent.EVENT_POPUP_DETAIL_CLOSE,
        GameEvent.EVENT_RELOAD_HERO, GameEvent.EVENT_SHOP_CLOSE, GameEvent.EVENT_BUY_MORE_GOLD,
    ];

    public static async Task ClickEquipment(EquipmentModel tapped, bool isEquiped)
    {
        PopupEquipmentAction choice = await PopupEquipmentDetail.OpenAsync(tapped, isEquiped);
        NotificationCenter.PostNotification(null, GameEvent.EVENT_POPUP_DETAIL_CLOSE);

        // It may have risen meanwhile.
        if (choice == PopupEquipmentAction.None || DBHelper.GetPlayerEquipmentItemByUid(tapped.m_Uid) is not { } item) return;
        if (choice == PopupEquipmentAction.Scrap) await Scrap(item);
        else Wear(item, isWorn: choice == PopupEquipmentAction.Equip);
    }

    /// <summary>Items have come, gone or changed their places.</summary>
    public static void TellChange()
    {
        OfferFuseMgr.CheckFuseItem();
        UIHeader.getInstance().UpdateUI();
        NotificationCenter.PostNotification(null, GameEvent.EVENT_RELOAD_EQUIPMENT);
        SceneHome.instance?.CheckNotiFeatures();
    }

    public static void LogUpgrade(string type, EquipmentModel item) =>
        QZGameLog.LogEvent("item_upgrade", ("upgrade_type", type), ("item_name", item.m_NameCode), ("item_level", item.m_Level), ("item_rarity", (int)item.m_Rarity));

    static void Wear(EquipmentModel item, bool isWorn)
    {
        if ((isWorn ? OfflineLogic.DoEquipItem(item) : OfflineLogic.DoUnEquipItem(item)).success != 1) return;
        SoundConfig.getInstance().PlaySoundEquip();
        TellChange();
    }

    static async Task Scrap(EquipmentModel item)
    {
        if (!await PopupEquipmentScrap.OpenAsync(item) || OfflineLogic.DoScrap(item).data is not { } paid) return;
        TellChange();
        await RewardShower.ShowReward(paid);
    }
}
