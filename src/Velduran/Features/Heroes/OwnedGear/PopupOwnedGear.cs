using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Gear of which every piece is one of its own: the chosen piece in full, what can be done with it, and all that the
/// player has. A kind adds its bonuses, its buttons and what lies at the foot.
/// </summary>
/// <param name="type">Names title, cells and buttons, which tutorials look for.</param>
/// <param name="material">What enhances it.</param>
abstract class PopupOwnedGear<T, TModel>(EquipmentType type, CountType material) : SingletonPopup<T>
    where T : PopupOwnedGear<T, TModel>, new() where TModel : class
{
    readonly GearStage stage = new();
    readonly AnimHeroUI bareHero = new(pointsPerUnit: 200) { Size = new(320, 340) };
    readonly StatsItem skillStatItem = new();
    readonly GearGrid list = new();
    readonly Label txtCount = new("", Theme.Note.Sized(20));
    readonly IconText txtMaterial = new($"icons/currency/{type}_material", "", Theme.RowTitle.Sized(26), iconSize: 52);
    UiNode upperPart = null!, details = null!, nothingChosen = null!, nothingOwned = null!, collection = null!;
    Button btnEquip = null!;
    string selectedUid = "";

    protected static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    protected List<TModel> Owned { get; private set; } = [];

    protected TModel? Selected => Owned.Find(model => UidOf(model) == selectedUid);

    protected PanelGearBonus Bonuses { get; } = new() { Height = 148 };

    protected string MaterialIcon => $"icons/currency/{type}_material";

    /// <summary>Empty while none is worn.</summary>
    protected abstract string WornUid { get; set; }

    protected abstract int Material { get; }

    /// <summary>Only shown: nothing is refused beyond it.</summary>
    protected abstract int MaxCount { get; }

    /// <summary>Beside the heading of the bonuses.</summary>
    protected abstract UiNode BonusTools { get; }

    /// <summary>Beside the one that puts the piece on.</summary>
    protected abstract Button[] Buttons { get; }

    /// <summary>Beside the material.</summary>
    protected abstract UiNode[] Foot { get; }

    /// <summary>Instead of everything above it, while the player has no piece.</summary>
    protected abstract GearPromise Promise { get; }

    /// <summary>While neither a worn nor a chosen piece is there, the first stands in the light.</summary>
    protected virtual bool ChoosesFirst => false;

    string Kind => StringCase.FirstCharToUpper(type.ToString());

    /// <summary>Begins with what is worn.</summary>
    public override void Show()
    {
        base.Show();
        selectedUid = WornUid;
        Reload();
        list.Offset = 0;
        CountFXManager.getInstance().SetTargetTransform(txtMaterial.Below<Image>()!, material);
    }

    /// <summary>In the order in which they are listed.</summary>
    protected abstract List<TModel> LoadOwned();

    protected abstract string UidOf(TModel model);

    protected abstract GearPiece Describe(TModel model);

    /// <summary>Fills in bonuses and buttons; none while nothing is chosen.</summary>
    protected abstract void UpdateUI(TModel? selected);

    protected override UiNode Build()
    {
        btnEquip = NewButton("BtnEquip", Style.Blue, "Common/equip", OnClickEquip);
        details = new Column(gap: 6)
        {
            Stretch = Stretch.Both,
            Content =
            [
                stage, skillStatItem, new SectionHead("Loadout/bonuses", BonusTools) { Height = 50 }, Bonuses,
                new Row(gap: 10) { Stretch = Stretch.Width, Height = 92, Margin = new(0, 4, 0, 0), Content = [btnEquip, .. Buttons] },
            ],
        };
        var hint = new Label(ChoosesFirst ? "" : $"Loadout/choose_{type}", Theme.Warm.Sized(24)) { Stretch = Stretch.Width, Lines = 3, Align = At.Middle };
        nothingChosen = new Showcase
        {
            Stretch = Stretch.Both, RaysAt = new(0.5f, 0.4f),
            Content = [new Column(gap: 24) { Stretch = Stretch.Both, Align = At.Middle, Padding = new(48, 0), Content = [bareHero, hint] }],
        };
        nothingOwned = Promise;
        var frame = new PopupFrame($"Loadout/{type}")
        {
            FrameHeight = 1160,
            Content =
            [
                upperPart = new() { Height = 600, Content = [details, nothingChosen, nothingOwned] },
                collection = new Column(gap: Theme.Gap) { Stretch = Stretch.Both, Content = [new SectionHead("Loadout/collection", txtCount), list] },
                new Row(gap: 10) { Stretch = Stretch.Width, Height = 76, Padding = new(8, 0, 0, 0), Content = [txtMaterial, new UiNode { Stretch = Stretch.Width }, .. Foot] },
            ],
        };
        frame.Below<CloseButton>()!.Name = $"{Kind}_BtnClose";
        return frame;
    }

    protected Button NewButton(string name, Style style, string text, Action click) =>
        new($"{Kind}_{name}", style, text) { Stretch = Stretch.Both, Letters = Theme.Button.Sized(23), OnClick = click };

    /// <summary>It is also asked while it is gray, so that the rule can say what is missing.</summary>
    protected (Button Button, CostLine Cost) NewEnhanceButton(string name, Action enhance)
    {
        Button button = NewButton(name, Style.Orange, "Loadout/enhance", enhance);
        var cost = new CostLine();
        button.Add(cost);
        button.OnRefused = enhance;
        return (button, cost);
    }

    /// <summary>To where there are more.</summary>
    protected void LeaveFor(GameFeature feature)
    {
        Hide();
        GameFeaturesUtils.GoToFeature(feature);
    }

    /// <summary>After anything was done to a piece: the loadout follows at once.</summary>
    protected void Changed()
    {
        Reload();
        NotificationCenter.PostNotification(this, GameEvent.EVENT_RELOAD_COLLECTION);
    }

    protected void Enhanced()
    {
        Changed();
        SoundConfig.getInstance().PlaySoundEnhance();
        stage.Celebrate();
    }

    protected void Reload()
    {
        Owned = LoadOwned();
        txtCount.Text = $"{Owned.Count}/{MaxCount}";
        txtMaterial.Text = Readable.Short(Material);
        collection.Active = Owned.Count > 0;
        upperPart.Stretch = collection.Active ? Stretch.Width : Stretch.Both;
        if (Selected == null) selectedUid = WornUid == "" && ChoosesFirst && Owned.Count > 0 ? UidOf(Owned[0]) : WornUid;
        Select(selectedUid);
    }

    void Select(string uid)
    {
        selectedUid = uid;
        ShowCells();
        TModel? selected = Selected;
        (details.Active, nothingChosen.Active, nothingOwned.Active) = (selected != null, selected == null && Owned.Count > 0, Owned.Count == 0);
        if (selected != null) ShowDetails(Describe(selected));
        else bareHero.ShowOwnHero(Player.current_hero_name_code);
        UpdateUI(selected);
    }

    void ShowCells()
    {
        string worn = WornUid;
        List<GearPiece> pieces = Owned.ConvertAll(Describe);
        list.Show(type, pieces, (cell, number) =>
        {
            string uid = pieces[number].Uid;
            cell.ShowEquiped(uid == worn);
            cell.SetSelected(uid == selectedUid);
            (cell.Name, cell.OnClick) = ($"BtnSelect{Kind}{number}", () => Select(uid));
        });
    }

    void ShowDetails(GearPiece piece)
    {
        stage.Show(piece);
        skillStatItem.SetStat(piece.SkillIcon, piece.SkillDamage, ItemEffect.WriteShare(piece.SkillBoost));
        (btnEquip.Text, btnEquip.Style) = piece.Uid == WornUid ? ("Common/unequip", Style.Sand) : ("Common/equip", Style.Blue);
    }

    void OnClickEquip()
    {
        WornUid = selectedUid == WornUid ? "" : selectedUid;
        SoundConfig.getInstance().PlaySoundEquip();
        Changed();
    }
}
