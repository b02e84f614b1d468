/*
 * Shows the unworn items as a sorted grid and the player's material and hero shards as a row of
 * pills beneath. UpdateUI refills both lists and the fuse notice, and runs on each change named in
 * EquipmentHelper.Changes. DealOut does the same and then lets the first cells pop in; it runs
 * when the panel is enabled and when the sort changes. A tap on a cell goes to
 * EquipmentHelper.ClickEquipment, a tap on a pill opens a tooltip.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The bag: every single item that is not worn, and below them the player's material and shards of heroes.</summary>
sealed class PanelListEquipments : UiNode
{
    /// <summary>The first rows come one after the other; the rest lie out of sight.</summary>
    const int CellsInSight = 24;

    /// <summary>
    /// Indexed by the number of an EquipmentSortType, so the order must follow that enum. The
    /// length also sets where ClickSort starts over.
    /// </summary>
    static readonly string[] orderTexts = ["Default/by_rarity", "Default/by_slot", "Default/by_level"];

    readonly Grid listEquipmentItemHolder = new(columns: 6, gapX: 10, gapY: 20) { Width = 598, Anchor = At.Top, Align = At.UpperLeft, Padding = new(10, 14) };
    readonly Row listMaterialHolder = new(gap: 8) { Padding = new(4, 2) };
    readonly Label empty = new("Equipment/bag_empty", Theme.Note.Sized(22)) { Stretch = Stretch.Both, Align = At.Middle, Lines = 2, Margin = new(60, 0) };
    readonly Button btnSort = new("btnSort", Style.Blue, orderTexts[0]) { Size = new(190, 62), Letters = Theme.ButtonSmall, CostsNothing = true };
    readonly Button btnMerge = new("btnMerge", Style.Purple, "Common/fuse") { Size = new(160, 62), Letters = Theme.ButtonSmall };
    EquipmentSortType _sortType;

    public PanelListEquipments()
    {
        Stretch = Stretch.Both;
        (btnSort.OnClick, btnMerge.OnClick) = (ClickSort, static () => PanelFuse.getInstance().Show());
        var title = new Label("Equipment/bag", Theme.RowTitle.Sized(25)) { Stretch = Stretch.Width };
        var items = new Scroll { Stretch = Stretch.Both, Margin = new(-6, 0), Content = [listEquipmentItemHolder] };
        Compose(new Column(gap: 2)
        {
            Stretch = Stretch.Both,
            Content =
            [
                new Row(gap: 8) { Stretch = Stretch.Width, Padding = new(10, 4, 4, 0), Content = [title, btnSort, btnMerge] },
                new UiNode { Stretch = Stretch.Both, Content = [items, empty] },
                new Scroll(isVertical: false) { Stretch = Stretch.Width, Height = 60, Content = [listMaterialHolder] },
            ],
        });
    }

    public void UpdateUI()
    {
        // A call that comes too early is dropped, not kept for later; Enabled asks for a refill of
        // its own.
        if (!IsAwake) return;
        LoadEquipmentList();
        LoadMaterialList();
        btnMerge.ShowNotice(EquipmentUtils.CheckCanFuse());
    }

    protected override void Created()
    {
        foreach (string change in EquipmentHelper.Changes) NotificationCenter.AddObserver(this, change, UpdateUI);
    }

    /// <summary>
    /// Only here and after a new sort do cells pop in; a mere change of data refills them without
    /// movement.
    /// </summary>
    protected override void Enabled() => DealOut();

    void ClickSort()
    {
        // Goes round: with three texts, 0 leads to 1, 1 to 2, and 2 to (2 + 1) % 3 = 0.
        _sortType = (EquipmentSortType)(((int)_sortType + 1) % orderTexts.Length);
        btnSort.Text = orderTexts[(int)_sortType];
        DealOut();
    }

    void DealOut()
    {
        // Must come first, since the cells to animate are picked by whether they are active after
        // the refill. They then get 0.02 more each: 0 for the first, 0.46 for the 24th.
        UpdateUI();
        foreach ((int place, Cell cell) in listEquipmentItemHolder.Children.OfType<Cell>().Where(static cell => cell.Active).Take(CellsInSight).Index())
            cell.PopIn(0.02f * place);
    }

    void LoadEquipmentList()
    {
        List<EquipmentModel> items = EquipmentUtils.Sort(HeroUtils.GetListEquipments(), _sortType);
        empty.Active = items.Count == 0;
        // The place is counted after sorting, so EquipmentItem_0 is whatever comes first now, not
        // one fixed item. The tap is set along with the item so that both speak of the same one.
        listEquipmentItemHolder.Fill(items.Index(), static (Cell cell, (int Place, EquipmentModel Item) each) =>
        {
            cell.SetEquipmentModel(each.Item, each.Item.m_Type);
            (cell.Name, cell.OnClick) = ($"EquipmentItem_{each.Place}", () => EquipmentHelper.ClickEquipment(each.Item, isEquiped: false).Forget());
        });
    }

    void LoadMaterialList()
    {
        // Without game data a new, blank record is read in its place.
        DBUserProperty player = DBHelper.GetGameData()?.data ?? new();
        listMaterialHolder.Fill(Held(player.material, RewardType.material).Concat(Held(player.hero_shards, RewardType.hero)),
            static (EquipmentMaterial pill, ItemRewardData held) => pill.Show(held));

        // Entries of zero or less get no pill: of 5, 0 and 2 held, two are shown.
        static IEnumerable<ItemRewardData> Held(Dictionary<string, int> amounts, RewardType type) =>
            amounts.Where(static held => held.Value > 0).Select(held => new ItemRewardData { type = type, e_name_code = held.Key, count = held.Value });
    }

    /// <summary>
    /// Has a type of its own so that DealOut can pick its cells from the grid's children.
    /// </summary>
    sealed class Cell() : BasicSlotItem(88);
}

/// <summary>How much the player has of one material; a tap tells what it is.</summary>
sealed class EquipmentMaterial : TouchArea
{
    readonly Image imgItem = new("ui/lock") { Size = new(54), Anchor = At.Left };
    readonly Label txtValue = new("", Theme.Amount.Sized(20)) { Stretch = Stretch.Both, Margin = new(54, 0, 12, 2), Align = At.Middle };

    public EquipmentMaterial()
    {
        Size = new(138, 56);
        Compose(new Image("ui/panel_tooltip") { Stretch = Stretch.Both, Margin = new(16, 7, 0, 7) }, imgItem, txtValue);
    }

    protected override bool LightsUp => true;

    /// <summary>
    /// Sets name, picture, amount and tap together, so a pill can be filled again for another
    /// reward.
    /// </summary>
    public void Show(ItemRewardData held)
    {
        Name = "Material_" + held.e_name_code;
        imgItem.Show(RewardLook.Of(held).Picture);
        txtValue.Text = Readable.Short(held.count);
        // All hero shards share one explanation; anything else brings its own. The title is the
        // reward's own name in both cases.
        OnClick = () => PopupTooltip.ShowInfo(held.type == RewardType.hero ? "Equipment/info_hero_shards" : held.GetInfo(), this, held.GetRewardName());
    }
}
