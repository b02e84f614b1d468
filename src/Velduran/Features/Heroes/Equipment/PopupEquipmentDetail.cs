/*
 * Shows one item with the cost of its next level, and hands the player's choice back through the
 * task from OpenAsync. Equip, unequip and scrap only answer the popup; the caller has to carry
 * them out. Levelling up happens here: Upgrade runs a rule from OfflineLogic, and ShowRisen then
 * shows the item as stored and tells the other screens. SetUpgradeValue works out upgradeCheck for
 * the current item, and the buttons, Upgrade and TellWhatIsMissing all go by it.
 */
using Velduran.Engine;

namespace Velduran;

enum PopupEquipmentAction { None, Equip, UnEquip, Scrap }

/// <summary>One single item. It rises here; whatever else the player chooses is up to whoever asked.</summary>
sealed class PopupEquipmentDetail : AskingPopup<PopupEquipmentDetail, PopupEquipmentAction>
{
    readonly PopupFrame frame = new() { Gap = 10 };
    readonly ItemShowcase showcase = new();
    readonly StatsItem txtMaterial = new(), txtUpgradeRequire = new();
    readonly Label atTheTop = new("", Theme.Note.Sized(21)) { Stretch = Stretch.Width, Height = 142, Lines = 3, Align = At.Middle, Padding = new(30, 0) };
    readonly Button btnUpgrade = NewButton("btnUpgrade", Style.Yellow, "Loadout/level_up"), btnMaxlevel = NewButton("btnMaxlevel", Style.Green, "");
    readonly Button btnEquip = NewButton("btnEquip", Style.Blue, "Common/equip"), btnUnEquip = NewButton("btnUnEquip", Style.Sand, "Common/unequip");
    readonly Button btnScrap = NewButton("btnScrap", Style.Red, "Equipment/scrap");
    EquipmentModel _equipmentModel = new();
    /// <summary>
    /// What the last SetUpgradeValue found. It is out of date as soon as gold, material or the item
    /// changes, so each such change has to lead to another call.
    /// </summary>
    UpgradeEquipmentRequire upgradeCheck = new();

    protected override PopupEquipmentAction WhenClosed => PopupEquipmentAction.None;

    public static Task<PopupEquipmentAction> OpenAsync(EquipmentModel equipmentModel, bool isEquipped)
    {
        PopupEquipmentDetail popup = getInstance();
        (popup.btnEquip.Active, popup.btnUnEquip.Active) = (!isEquipped, isEquipped);
        popup.ShowItem(equipmentModel);
        // Opening an item takes its mark as new away. A row whose mark is already zero is not
        // written again.
        if (DBHelper.GetDBPlayerEquipmentFromDB(equipmentModel.m_Uid) is { onNew: > 0 } row)
        {
            row.onNew = 0;
            DBHelper.AddNewItem(row);
        }
        return popup.Ask();
    }

    protected override UiNode Build()
    {
        // A refused press runs the same method as an accepted one, because Upgrade itself decides
        // between levelling up and telling what is missing.
        btnUpgrade.OnClick = btnUpgrade.OnRefused = () => Upgrade(OfflineLogic.DoUpgradeEquipment);
        btnMaxlevel.OnClick = btnMaxlevel.OnRefused = () => Upgrade(OfflineLogic.DoUpgradeMaxEquipment);
        btnEquip.OnClick = () => Answer(PopupEquipmentAction.Equip);
        btnUnEquip.OnClick = () => Answer(PopupEquipmentAction.UnEquip);
        btnScrap.OnClick = () => Answer(PopupEquipmentAction.Scrap);
        foreach (UiNode part in (UiNode[])[showcase, txtMaterial, txtUpgradeRequire, atTheTop, NewRow(btnUpgrade, btnMaxlevel), NewRow(btnScrap, btnEquip, btnUnEquip)])
            frame.Add(part);
        return frame;
    }

    /// <summary>A battle behind it goes on earning.</summary>
    protected override void Created()
    {
        NotificationCenter.AddObserver(this, GameEvent.EVENT_SHOP_CLOSE, SetUpgradeValue);
        NotificationCenter.AddObserver(this, GameEvent.EVENT_BUY_MORE_GOLD, SetUpgradeValue);
        IngameNotificationCenter.AddObserver(this, GameEvent.EVENT_UI_HEADER_UPDATE, () =>
        {
            // Nothing is lost by skipping this while hidden, as ShowItem works the values out
            // again at the next opening.
            if (IsShown) SetUpgradeValue();
        });
    }

    static Button NewButton(string name, Style style, string text) => new(name, style, text) { Stretch = Stretch.Both };

    static Row NewRow(params Button[] buttons) => new(gap: 10) { Stretch = Stretch.Width, Height = 82, Content = buttons };

    static Style GetTitleBgByRarity(ItemRarity rarity) => rarity switch
    {
        ItemRarity.UnCommon => Style.Green,
        ItemRarity.Rare => Style.Blue,
        ItemRarity.Epic => Style.Purple,
        ItemRarity.Legendary => Style.Yellow,
        ItemRarity.Mythic => Style.Red,
        _ => Style.Gray,
    };

    /// <summary>
    /// Turns the held amount red only when it falls short: 40 of 100 is red, 100 of 100 is not.
    /// </summary>
    static string HeldOfNeeded(double held, int needed) =>
        held < needed ? $"<color=#d42a36>{Readable.Number(held)}</color>/{Readable.Number(needed)}" : $"{Readable.Number(held)}/{Readable.Number(needed)}";

    void ShowItem(EquipmentModel item)
    {
        // Has to be set before SetUpgradeValue, which reads level, type and cost from this field.
        _equipmentModel = item;
        (frame.Title, frame.RibbonStyle) = ("Equipment/" + item.m_NameCode, GetTitleBgByRarity(item.m_Rarity));
        showcase.Show(item);
        SetUpgradeValue();
    }

    void SetUpgradeValue()
    {
        DBGameData player = DBHelper.GetGameData()!;
        // Looked up by the level the item has now; its material and price are what the next step
        // costs.
        DBEquipmentUpgrade next = DBHelper.GetEquipmentUpgradeByLevel(_equipmentModel.m_Level);
        upgradeCheck = EquipmentUtils.GetUpgradeValue(player, _equipmentModel, next);
        string type = _equipmentModel.GetTypeString();
        txtMaterial.SetStat("Images/Equipment/Icon/ic_" + type, "Default/m_" + type, HeldOfNeeded(upgradeCheck.current_material, next.material));
        // Floored so that the text never promises too much: 99.7 gold against a price of 100 reads
        // 99/100, in red.
        txtUpgradeRequire.SetStat("icons/currency/gold", "Default/gold", HeldOfNeeded(Math.Floor(player.gold), next.price));

        // At the highest level the note takes the place of both cost lines. It points to fusing if
        // the item can be fused, and otherwise gives the text for that error code.
        atTheTop.Active = upgradeCheck.error_code == ErrorCode.EQUIPMENT_LEVEL_MAX;
        atTheTop.Text = EquipmentUtils.CanBeFused(_equipmentModel) ? "Equipment/fuse_to_go_on" : $"ErrorCode/{ErrorCode.EQUIPMENT_LEVEL_MAX}";
        txtMaterial.Active = txtUpgradeRequire.Active = !atTheTop.Active;
        btnUpgrade.IsOff = btnMaxlevel.IsOff = !upgradeCheck.can_upgrade;
        // The number of levels is added only when at least one can be had; otherwise the button
        // just carries the word.
        btnMaxlevel.Text = LanguageUtils.GetLocalizeShort("max", LanguageCategory.Common) + (upgradeCheck.can_upgrade ? $" +{upgradeCheck.maxlevelup}" : "");
    }

    /// <summary>
    /// Serves both buttons, which differ only in the rule they pass. After a success the item is
    /// read again by its uid, so what is shown is what was stored.
    /// </summary>
    void Upgrade(Func<UpgradeEquipmentRequire, EquipmentModel, BaseResponse> rule)
    {
        if (!upgradeCheck.can_upgrade) TellWhatIsMissing();
        else if (rule(upgradeCheck, _equipmentModel).success == 1) ShowRisen(DBHelper.GetPlayerEquipmentItemByUid(_equipmentModel.m_Uid)!);
    }

    void ShowRisen(EquipmentModel item)
    {
        // Must come before ShowItem, which replaces _equipmentModel and with it the level from
        // before.
        PopupUpgradeEquipmentResult.getInstance().Show(item, levelBefore: _equipmentModel.m_Level).Forget();
        ShowItem(item);
        showcase.Celebrate();
        SoundConfig.getInstance().PlaySoundUpgradeEquipment();
        UIHeader.getInstance().UpdateUI();
        EquipmentHelper.LogUpgrade("level_up", item);
        NotificationCenter.PostNotification(this, GameEvent.EVENT_RELOAD_EQUIPMENT_ID, new Dictionary<string, object> { ["uid"] = item.m_Uid });
        NotificationCenter.PostNotification(this, GameEvent.EVENT_RELOAD_MATERIAL);
    }

    /// <summary>
    /// Names one obstacle at a time: the highest level first, then gold, then material. Who lacks
    /// both gold and material hears of gold; with 12 of 30 material, 18 are reported missing.
    /// </summary>
    void TellWhatIsMissing()
    {
        if (upgradeCheck.error_code == ErrorCode.EQUIPMENT_LEVEL_MAX) Toast.showToast(ErrorMgr.getErrorCodeString(upgradeCheck.error_code));
        else if (upgradeCheck.gold_need > 0) ErrorMgr.ShowError(new() { error_code = upgradeCheck.error_code, gold_need = upgradeCheck.gold_need }, buyGoldCallback: MakeWayForShop);
        else PopupNotEnoughResource.getInstance().ShowMaterial(upgradeCheck.need_material - upgradeCheck.current_material, _equipmentModel.m_Type);
    }

    void MakeWayForShop(BuyGoldResult way)
    {
        // Any other way of getting gold leaves the item open, and EVENT_BUY_MORE_GOLD then
        // refreshes the cost.
        if (way == BuyGoldResult.Shop) Hide();
    }
}
