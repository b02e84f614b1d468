/*
 * Lets the player pick three helmets of equal rarity, previews the outcome and carries out the
 * fusion. The array picks is the state that everything else is drawn from: taps on the list or on
 * the places change it in OnClickHelmetSlot, and UpdateUI then redraws the cells, places, preview
 * and button. The first pick sets the rarity that the other two must match. A fusion reloads the
 * list, which also empties the picks, then tells the caller through onFused and opens the result
 * popup.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Three helmets of one rarity are picked: the first becomes rarer, the other two are used up.</summary>
sealed class PopupHelmetFusion : SingletonPopup<PopupHelmetFusion>
{
    /// <summary>
    /// Place 0 is the helmet that stays, places 1 and 2 are used up; null means free. While place 0
    /// is empty the others are empty too, because taking the first back clears them all.
    /// </summary>
    readonly HelmetModel?[] picks = new HelmetModel?[3];
    readonly PickPlace[] places = [new("Helmet/stays"), new("Helmet/goes"), new("Helmet/goes")];
    readonly PickPlace result = new("Helmet/result");
    readonly Label txtHelmetName = new("", Theme.Title.Sized(24)) { Stretch = Stretch.Width, Height = 36, Align = At.Middle };
    readonly Label hint = new("Helmet/pick_main", Theme.Note.Sized(22)) { Stretch = Stretch.Both, Lines = 2, Align = At.Middle, Margin = new(40, 0) };
    readonly HelmetGrowth growth = new();
    readonly GearGrid list = new();
    readonly Button btnFuse = new("Fusion_BtnFuse", Style.Purple, "Common/fuse") { Size = new(280, 84), Letters = Theme.Button.Sized(28) };
    /// <summary>
    /// The index in this list is also the number in the cell name, BtnFuseHelmet0 and up.
    /// </summary>
    List<HelmetModel> owned = [];
    Action? onFused;

    HelmetModel? Main => picks[0];

    /// <param name="onFused">Helmets have changed or gone, perhaps the worn one.</param>
    public void Show(Action onFused)
    {
        // The popup is opened first and filled afterwards; loading also drops picks left from an
        // earlier visit.
        Show();
        this.onFused = onFused;
        LoadListPlayerHelmet();
    }

    protected override UiNode Build()
    {
        (btnFuse.OnClick, btnFuse.OnRefused) = (OnClickFuse, static () => Toast.showToast("Helmet/pick_three"));
        // The handler reads picks[number] at the time of the tap, so a place gives back whatever
        // lies in it then; an empty place passes null, which is ignored.
        foreach ((int number, PickPlace place) in places.Index())
            (place.Name, place.OnClick) = ($"FusionPlace{number}", () => OnClickHelmetSlot(picks[number]));
        var anvil = new Row(gap: 10) { Align = At.Middle, Content = [.. places, new Image("ui/arrow_right") { Size = new(40), Position = new(0, -18) }, result] };
        return new PopupFrame("Helmet/fusion")
        {
            FrameHeight = 1160,
            Content =
            [
                new Showcase
                {
                    Stretch = Stretch.Width, Height = 220, RaysAt = new(0.85f, 0.5f),
                    Content = [new Column(gap: 12) { Stretch = Stretch.Both, Padding = new(12, 14), Content = [txtHelmetName, anvil] }],
                },
                new UiNode { Stretch = Stretch.Width, Height = 138, Content = [growth, hint] },
                list, btnFuse,
            ],
        };
    }

    void LoadListPlayerHelmet()
    {
        // The models are loaded anew, so the old picks must go with them: they would point to
        // models no longer in the list, or to helmets already used up.
        owned = HelmetUtils.GetOwned();
        Array.Clear(picks);
        list.Offset = 0;
        UpdateUI();
    }

    /// <summary>A picked helmet is put back, and with the first one all of them.</summary>
    void OnClickHelmetSlot(HelmetModel? helmet)
    {
        if (helmet == null) return;
        // The order of the checks matters: a picked helmet is put back before any rule for new
        // picks is tried. New ones fill the first gap, so with [A, B, C] a tap on B gives [A,
        // null, C], and the next pick lands in place 1.
        int place = Array.IndexOf(picks, helmet), free = Array.IndexOf(picks, null);
        // The first pick sets the rarity for the others, so none of them can stay without it.
        if (place == 0) Array.Clear(picks);
        else if (place > 0) picks[place] = null;
        else if (IsAtTop(helmet)) Toast.showToast("Helmet/rarity_at_top");
        else if (!Fits(helmet)) Toast.showToast("Helmet/same_rarity");
        else if (free < 0) Toast.showToast("Helmet/three_picked");
        else
        {
            picks[free] = helmet;
            places[free].PopIn(0);
            SoundConfig.getInstance().PlaySoundEquip();
        }
        UpdateUI();
    }

    /// <summary>
    /// Before the first pick any helmet below the highest rarity fits; after it, only one of the
    /// same rarity. Cells that do not fit are dimmed but still take taps, so that the toast can
    /// tell why.
    /// </summary>
    bool Fits(HelmetModel helmet) => !IsAtTop(helmet) && (Main == null || helmet.m_Rarity == Main.m_Rarity);

    static bool IsAtTop(HelmetModel helmet) => helmet.m_Rarity >= HelmetModel.HighestRarity;

    void UpdateUI()
    {
        // Assumes a loaded player; without game data this line throws.
        string worn = DBHelper.GetGameData()!.data!.GetEquippedHelmetUid();
        list.Show(EquipmentType.helmet, owned.ConvertAll(GearPiece.Of), (cell, number) =>
        {
            HelmetModel helmet = owned[number];
            cell.ShowEquiped(helmet.m_Uid == worn);
            cell.SetSelected(picks.Contains(helmet));
            (cell.Name, cell.Alpha, cell.OnClick) = ($"BtnFuseHelmet{number}", Fits(helmet) ? 1 : 0.35f, () => OnClickHelmetSlot(helmet));
        });
        // Pairs each place with its pick by index, so both arrays must keep the same length and
        // order.
        foreach ((PickPlace place, HelmetModel? pick) in places.Zip(picks)) place.Show(pick, isWorn: pick?.m_Uid == worn);
        ShowPreviewResult();
        btnFuse.IsOff = picks.Contains(null);
    }

    void ShowPreviewResult()
    {
        // Works on a clone, because raising the rarity on Main itself would alter the owned helmet
        // and the comparison in Fits.
        HelmetModel? rarer = Main?.Clone();
        (growth.Active, hint.Active, txtHelmetName.Text) = (rarer != null, rarer == null, "Helmet/pick_three");
        txtHelmetName.Style = Theme.Warm.Sized(21);
        if (rarer != null)
        {
            // Main is below the highest rarity, since OnClickHelmetSlot refuses the others, so one
            // step up stays in range. Normalize must follow the new rarity and come before growth
            // compares the two.
            rarer.m_Rarity++;
            rarer.Normalize();
            growth.Show(Main!, rarer);
            (txtHelmetName.Text, txtHelmetName.Style) = (GearPiece.Of(rarer).Name, Theme.Title.Sized(26).In(Rarity.Color((int)rarer.m_Rarity)));
        }
        result.Show(rarer, isWorn: false);
    }

    void OnClickFuse()
    {
        // The picks are looked up again as stored helmets, and the list pattern passes only if all
        // three are found. The model in before is kept because the reload below empties picks, and
        // the result popup still needs the old values.
        if (Main is not { } before || Array.ConvertAll(picks, static pick => DBHelper.GetDBPlayerHelmetByUid(pick?.m_Uid ?? "")) is not [{ } main, { } first, { } second]) return;
        HelmetFusionResponse response = OfflineLogic.DoFuseHelmet(main, first, second);
        // Reloads whether or not a helmet came back, so list and picks match the stored state
        // before anyone is told.
        LoadListPlayerHelmet();
        if (response.res_helmet is { } fused)
        {
            // The caller refreshes before the result popup opens over it.
            onFused?.Invoke();
            PopupHelmetFusionResult.getInstance().Show(fused, before, response.exchange_helmet_material);
        }
    }

    /// <summary>Where a picked helmet lies, with what will become of it.</summary>
    sealed class PickPlace : TouchArea
    {
        /// <summary>
        /// Cell and empty picture take no touches themselves, so a tap on either reaches the place
        /// around them.
        /// </summary>
        readonly GearPieceCell cell = new() { Anchor = At.Top, IsTouchable = false };
        readonly BaseSlotItem empty = new(96) { Anchor = At.Top, IsTouchable = false, Alpha = 0.45f };

        public PickPlace(string caption)
        {
            Size = new(104, 138);
            empty.ShowEmpty("Images/Equipment/Icon/helmet");
            Compose(empty, cell, new Label(caption, Theme.Warm.Sized(17)) { Size = new(108, 26), Anchor = At.Bottom, Align = At.Middle });
        }

        public void Show(HelmetModel? helmet, bool isWorn)
        {
            (cell.Active, empty.Active) = (helmet != null, helmet == null);
            // The cell is filled only for a real helmet; without one it is hidden and the empty
            // picture stands in its place.
            if (helmet != null) cell.Show(GearPiece.Of(helmet));
            cell.ShowEquiped(isWorn);
        }
    }
}
