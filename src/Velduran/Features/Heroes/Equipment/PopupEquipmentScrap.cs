/*
 * Shows an item and the reward OfflineLogic.GetScrapReward names for it, then waits for a yes or
 * no. OpenAsync refills the one shared popup and returns the task from Ask. Nothing is taken apart
 * here: the caller has to do that when the answer is true.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Asks before a single item is taken apart for good, and shows what that brings.</summary>
sealed class PopupEquipmentScrap : AskingPopup<PopupEquipmentScrap, bool>
{
    /// <summary>
    /// Only a picture of the item here, so it takes no touches and carries no level-up sign.
    /// </summary>
    readonly BasicSlotItem slotItem = new(128) { showLevelUp = false, IsTouchable = false };
    readonly Label txtName = new("", Theme.Title.Sized(26)) { Stretch = Stretch.Width, Height = 36, Align = At.Middle };
    readonly GachaBoxItem gachaBoxItem = new(columns: 4, cellSize: 100) { Align = At.Top, Margin = new(0, 0, 0, 14) };

    /// <summary>
    /// Closing without an answer counts as no, so an item is given up only by pressing the scrap
    /// button.
    /// </summary>
    protected override bool WhenClosed => false;

    public static Task<bool> OpenAsync(EquipmentModel equipmentModel)
    {
        PopupEquipmentScrap popup = getInstance();
        popup.slotItem.SetEquipmentModel(equipmentModel, equipmentModel.m_Type);
        (popup.txtName.Text, popup.txtName.Style) = ("Equipment/" + equipmentModel.m_NameCode, popup.txtName.Style.In(Rarity.Color((int)equipmentModel.m_Rarity)));
        // Worked out at each opening, since the popup may still hold the reward of the item
        // before.
        popup.gachaBoxItem.ShowOfferData(OfflineLogic.GetScrapReward(equipmentModel));
        return popup.Ask();
    }

    /// <summary>
    /// Name, slot and reward box are fields because OpenAsync refills them; the rest stays as
    /// built. Cancel merely hides the popup and leaves the answer to WhenClosed.
    /// </summary>
    protected override UiNode Build() => new PopupFrame("Equipment/scrap", width: 560)
    {
        Gap = 12,
        Content =
        [
            new Showcase { Stretch = Stretch.Width, Height = 220, Content = [new Column(gap: 10) { Stretch = Stretch.Both, Padding = new(16, 12), Content = [txtName, slotItem] }] },
            new Label("Equipment/scrap_brings", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle },
            gachaBoxItem,
            new Row(gap: 12)
            {
                Content =
                [
                    new Button("btnCancel", Style.Sand, "Common/cancel") { Size = new(220, 78), OnClick = Hide },
                    new Button("btnScrap", Style.Red, "Equipment/scrap") { Size = new(220, 78), OnClick = () => Answer(true) },
                ],
            },
        ],
    };
}
