/*
 * Lets the player pick matching items, previews what they would become, and fuses them, or fuses
 * many at once. The picks live in _listFuseSlotEquipment alone; slots, preview, list, guide and
 * buttons are drawn from it by OnListChange, which has to follow each change of the picks. Taps in
 * the list and on the slots both arrive at OnSelectItem. The two fuse buttons let OfflineLogic
 * change the record, then reset the picks, tell the rest of the game and show the result.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>All single items of the player, the worn ones too: three that are alike are picked, and become a rarer one.</summary>
sealed class PanelFuse : SingletonPopup<PanelFuse>
{
    readonly ListFuseSlotEquipment _listFuseSlotEquipment = new();
    readonly BasicSlotItem[] listFuseSlot = [.. Enumerable.Range(0, EquipmentUtils.ItemsToFuse).Select(static _ => new BasicSlotItem(104) { showLevelUp = false })];
    readonly BasicSlotItem result_equipment = new(116) { showLevelUp = false, IsTouchable = false, Anchor = At.Top, Position = new(0, 18) };
    readonly Label txtGuide = new("", Theme.RowTitle.Sized(22)) { Stretch = Stretch.Width, Height = 40, Align = At.Middle };
    readonly GearGrid itemList = new();
    readonly Button btnFuse = new("btnFuse", Style.Purple, "Common/fuse") { Size = new(260, 84), Letters = Theme.Button.Sized(28) };
    readonly Button btnMergeAll = new("btnMergeAll", Style.Yellow, "Equipment/fuse_all") { Size = new(260, 84) };

    public override void Show()
    {
        base.Show();
        // The popup is a single instance that is shown again and again, so scroll position and
        // picks from the last visit are cleared here.
        itemList.Offset = 0;
        Reset();
    }

    public void OnSelectItem(EquipmentModel? model)
    {
        if (model == null) return;
        // Locked means that the item cannot be fused at all, that it does not match the picks, or
        // that the places are full. A picked item is never locked, so it can still be put back.
        if (_listFuseSlotEquipment.GetItemStatus(model) == ItemFuseStatus.OnLock)
        {
            // For an item that could be fused in another selection, the guide text already says
            // what to do now; otherwise the toast says that it can rise no further.
            Toast.showToast(EquipmentUtils.CanBeFused(model) ? txtGuide.Text : "Equipment/rarest_already");
            return;
        }
        _listFuseSlotEquipment.UpdateSelectEquipment(model);
        OnListChange();
        SoundConfig.getInstance().PlaySoundEquip();
        // After the update the item has a place only if it was added. The swell comes after
        // OnListChange, when the slot already shows the item; one just put back gives -1 and moves
        // nothing.
        if (_listFuseSlotEquipment.isSelected(model) is >= 0 and var place) listFuseSlot[place].Swell(1.25f);
    }

    protected override UiNode Build()
    {
        (btnFuse.OnClick, btnFuse.OnRefused) = (() => ClickFuse().Forget(), () => txtGuide.Swell(1.15f));
        btnMergeAll.OnClick = ClickFuseAll;
        // A slot reports its item to the same handler as the list, and since that item is picked,
        // the tap takes it out.
        foreach (BasicSlotItem slot in listFuseSlot) slot.ActionClickEquipment = OnSelectItem;
        return new PopupFrame("Equipment/forge")
        {
            FrameHeight = 1160,
            Content =
            [
                new Showcase
                {
                    Stretch = Stretch.Width, Height = 400, RaysAt = new(0.5f, 0.2f),
                    Content =
                    [
                        new Image("forge/anvil") { Width = 236, Anchor = At.Top, Position = new(0, 126) }, result_equipment,
                        new Row(gap: 14) { Anchor = At.Bottom, Position = new(0, -24), Content = [listFuseSlot[0], Plus(), listFuseSlot[1], Plus(), listFuseSlot[2]] },
                    ],
                },
                txtGuide, itemList, new Row(gap: 10) { Content = [btnMergeAll, btnFuse] },
            ],
        };

        static Label Plus() => new("+", Theme.Title.Sized(36).In(Theme.Gold));
    }

    void Reset()
    {
        _listFuseSlotEquipment.Clear();
        OnListChange();
    }

    void OnListChange()
    {
        // The owned items are read from the record each time, so after a fusion the used ones are
        // gone and the new one is in the list.
        List<EquipmentModel> owned = EquipmentUtils.Sort(DBHelper.GetListPlayerEquipmentItems(), EquipmentSortType.ERarity), picked = _listFuseSlotEquipment.Picked;
        ShowListItem(owned);
        foreach ((int place, BasicSlotItem slot) in listFuseSlot.Index()) ShowOrAsk(slot, _listFuseSlotEquipment[place], $"FuseSlot{place}");
        // The preview appears from the first pick on, not just when the places are full, as the
        // picks are alike anyway.
        ShowOrAsk(result_equipment, picked.Count > 0 ? EquipmentUtils.GetFused(picked) : null, "FuseResult");

        // The guide below reads IsOff, so this is set first. No pick asks to select, one or two
        // ask for more, and three invite to fuse.
        btnFuse.IsOff = !_listFuseSlotEquipment.isListFull();
        txtGuide.Text = !btnFuse.IsOff ? "Default/fuse_start" : picked.Count > 0 ? "Default/fuse_select_more" : "Default/fuse_select";
        // Only items up to Rare count here, so fusing all is not offered on the strength of rarer
        // ones, which have to be picked by hand.
        btnMergeAll.Active = OfflineLogic.CanFuseListEquipment(owned.Where(static item => item.m_Rarity <= ItemRarity.Rare));

        static void ShowOrAsk(BasicSlotItem slot, EquipmentModel? item, string name)
        {
            // An empty place stays visible at half strength, and its name is set anew on each call
            // so that it can be found by place.
            slot.SetEquipmentModel(item, EquipmentType.weapon);
            (slot.Name, slot.Alpha) = (name, item == null ? 0.5f : 1);
        }
    }

    void ShowListItem(List<EquipmentModel> owned)
    {
        // Read once for the whole list instead of once for each cell.
        DBPlayerEquipment worn = DBHelper.GetPlayerEquipment();
        itemList.Cells.Fill(owned.Index(), (ItemFuseWrapper cell, (int Place, EquipmentModel Item) each) =>
        {
            cell.SetEquipmentModel(each.Item, each.Item.m_Type);
            cell.ShowEquiped(HeroUtils.IsEquipped(each.Item.m_Uid, worn));
            // One pick can lock or free many other items, which is why each cell gets its status
            // again after every change.
            cell.SetStatus(_listFuseSlotEquipment.GetItemStatus(each.Item));
            (cell.Name, cell.ActionClickEquipment) = ($"FuseItem_{each.Place}", OnSelectItem);
        });
    }

    async Task ClickFuse()
    {
        // Picked builds a new list, so these items outlive the Reset below and can still be shown
        // in the result popup.
        List<EquipmentModel> picked = _listFuseSlotEquipment.Picked;
        FuseData? made = OfflineLogic.DoFuse(picked).data;
        // Runs even if the fusion failed, which leaves the places empty and the list in step with
        // the record.
        Reset();
        if (DBHelper.GetPlayerEquipmentFromDB(made?.new_item) is not { } fused) return;
        EquipmentHelper.LogUpgrade("fuse", fused);
        EquipmentHelper.TellChange();
        await PopupFusionResult.ShowAsync(fused, picked);
        // Gold is shown only after the result popup has been awaited, so that the two do not
        // overlap.
        if (made!.gold > 0) await RewardShower.ShowReward(made);
    }

    void ClickFuseAll()
    {
        FuseAllData? made = OfflineLogic.DoFuseAll().data;
        // Picks are dropped before the outcome is checked, since the items they point to may have
        // been used up.
        Reset();
        if (made == null) return;
        EquipmentHelper.TellChange();
        PopupFusionAll.getInstance().Show(made);
    }

    sealed class ItemFuseWrapper : BasicSlotItem
    {
        const float Side = 96;

        /// <summary>
        /// A dark veil over the whole cell, without a picture of its own, that marks an item which
        /// cannot be picked now.
        /// </summary>
        readonly Cutout statusFilter = new((Picture?)null) { Size = new(Side), Radius = 20, Color = Theme.Plum * 0.6f };

        public ItemFuseWrapper() : base(Side)
        {
            (Height, showLevelUp) = (Side, false); // the gold under a picked one must not move its row
            // Added after the base class has built its own content, so that the veil lies on top
            // of it.
            Compose(statusFilter);
        }

        public void SetStatus(ItemFuseStatus status)
        {
            // Both marks are set on each call, because a cell may be filled again with another
            // item and must not keep the old state.
            SetSelected(status == ItemFuseStatus.OnCheck);
            statusFilter.Active = status == ItemFuseStatus.OnLock;
        }
    }
}
