/*
 * Fills the owned-gear popup for helmets and links it to summoning, fusion and the guide. UpdateUI
 * draws the selected helmet, with bonuses that its rarity has not opened yet marked by the rarity
 * they need. The two enhance buttons run through one Enhance method, each with its own rule from
 * OfflineLogic. When a rule fails for want of material, OfferMore opens a popup with ways to get
 * some, and its callbacks lead either away from here or to a reload.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>All helmets of the player: to wear, to enhance, and the ways to more and to rarer ones.</summary>
sealed class PopupHelmet : PopupOwnedGear<PopupHelmet, HelmetModel>
{
    readonly Label madeFor = new("", Theme.Note.Sized(19));
    readonly CostLine txtEnhanceCost, txtMaxLevelCost;
    readonly Button btnEnhance, btnMaxLevel;

    /// <summary>Nothing to fuse, and a greater button for the summon, while there is no helmet.</summary>
    readonly Button btnSummon, btnFuse;

    public PopupHelmet() : base(EquipmentType.helmet, CountType.HelmetMaterial)
    {
        (btnEnhance, txtEnhanceCost) = NewEnhanceButton("BtnEnhance", () => Enhance(OfflineLogic.DoEnhanceHelmet));
        (btnMaxLevel, txtMaxLevelCost) = NewEnhanceButton("BtnMaxLevel", () => Enhance(OfflineLogic.DoEnhanceHelmetMaxLevel));
        btnSummon = NewSummonButton();
        // Fusion uses up helmets that this popup still lists, so Changed is handed over to be
        // called once a fusion has succeeded.
        btnFuse = new("Helmet_BtnFuse", Style.Purple, "Common/fuse") { OnClick = () => PopupHelmetFusion.getInstance().Show(onFused: Changed) };
        (btnSummon.Width, btnFuse.Width) = (156, 140);
        foreach (Button button in (Button[])[btnSummon, btnFuse]) (button.Height, button.Letters) = (72, Theme.Button.Sized(23));
    }

    protected override string WornUid
    {
        // Reading takes the uid from the player's data, while wearing another helmet goes through
        // the rule in OfflineLogic.
        get => Player.GetEquippedHelmetUid();
        set => OfflineLogic.DoEquipHelmet(value);
    }

    protected override int Material => Player.helmet_material;

    protected override int MaxCount => DBHelper.GetConfigInt("helmet_max_owned_count", 150);

    protected override bool ChoosesFirst => true;

    protected override UiNode BonusTools => madeFor;

    protected override Button[] Buttons => [btnEnhance, btnMaxLevel];

    protected override UiNode[] Foot =>
    [
        new InfoButton("Helmet_BtnInfo") { OnClick = static () => PopupHelmetGuide.getInstance().Show() },
        btnSummon, btnFuse,
    ];

    /// <summary>
    /// Makes a summon button of its own, because btnSummon belongs to the foot and is hidden while
    /// no helmet is owned.
    /// </summary>
    protected override GearPromise Promise => new(
        new Image("icons/currency/helmet_summon_material") { Size = new(280) },
        DBHelper.GetListDBHelmet().Select(static helmet => GearPiece.PictureOf(EquipmentType.helmet, helmet.name_code)), "Loadout/no_helmet", NewSummonButton());

    protected override List<HelmetModel> LoadOwned() => HelmetUtils.GetOwned();

    protected override string UidOf(HelmetModel model) => model.m_Uid;

    protected override GearPiece Describe(HelmetModel model) => GearPiece.Of(model);

    protected override void UpdateUI(HelmetModel? selected)
    {
        // Both depend on the number of helmets and not on the selection, so they are set before
        // the early return.
        btnSummon.Active = btnFuse.Active = Owned.Count > 0;
        if (selected == null) return;
        bool isOwnHero = DBHelper.GetCurrentHero()?.m_NameCode == selected.m_HeroNamecode;
        madeFor.Text = Text("made_for", LanguageUtils.GetLocalizeShort(selected.m_HeroNamecode, LanguageCategory.Hero));
        // Green tells that the helmet is made for the hero now in use, tan that it is made for
        // another.
        madeFor.Style = madeFor.Style.In(isOwnHero ? Theme.Green : Theme.Tan);
        // A bonus above the helmet's rarity gets OpensAt, the others null. For a helmet of rarity
        // 2, options of rarity 1 and 2 are open, and one of rarity 3 is shown as opening at rarity
        // 3.
        Bonuses.Show(selected.m_ListBonus.ConvertAll(option =>
            GearBonus.Of(option) with { OpensAt = option.rarity > (int)selected.m_Rarity ? (ItemRarity)option.rarity : null }));

        // Both buttons take their state and costs from this one status. At the highest level
        // btnMaxLevel and the cost of btnEnhance disappear, and btnEnhance stays with the caption
        // "Common/max".
        HelmetUpgradeStatus status = OfflineLogic.CheckUpgradeHelmet(selected);
        bool isAtTop = status.error_code == ErrorCode.HELMET_LEVEL_MAX;
        (btnEnhance.Text, txtEnhanceCost.Active, btnMaxLevel.Active) = (isAtTop ? "Common/max" : "Loadout/enhance", !isAtTop, !isAtTop);
        // The caption names at least the next level: at level 12 a next_max_level of 15 gives 15,
        // but one of 12 gives 13, so the button does not promise the level already reached.
        btnMaxLevel.Text = Text("to_level", Math.Max(status.next_max_level, selected.m_Level + 1));
        btnEnhance.IsOff = btnMaxLevel.IsOff = !status.can_upgrade;
        txtEnhanceCost.Show(MaterialIcon, Readable.Number(status.material_enhance_cost), status.can_upgrade);
        txtMaxLevelCost.Show(MaterialIcon, Readable.Number(status.material_max_level_cost), status.can_upgrade);
    }

    /// <summary>
    /// The localized text is a format string and the value goes into its placeholder, so each text
    /// used here must be written for one argument.
    /// </summary>
    static string Text(string name, object value) => string.Format(LanguageUtils.GetLocalizeShort(name, LanguageCategory.Helmet), value);

    /// <summary>
    /// Shared by the single step and the step to the highest affordable level, which differ only in
    /// the rule. The status is worked out anew at the click, and any failure but the level limit is
    /// answered with the offer of more material.
    /// </summary>
    void Enhance(Func<HelmetModel, HelmetUpgradeStatus, EnhanceHelmetResponse> rule)
    {
        if (Selected is not { } helmet) return;
        EnhanceHelmetResponse response = rule(helmet, OfflineLogic.CheckUpgradeHelmet(helmet));
        if (response.success == 1) Enhanced();
        else if (response.error_code == ErrorCode.HELMET_LEVEL_MAX) Toast.showToast("Loadout/helmet_at_top");
        else OfferMore();
    }

    void OfferMore()
    {
        Toast.showToast("Loadout/not_enough_material");
        // The two endings differ: going to the daily missions must close this popup as well, while
        // a reward received on the spot only needs a Reload to show the new amount.
        PopupNotEnoughResource2.getInstance().ShowNotEnoughResource(new()
        {
            resourceType = RewardType.helmet_material,
            targetGameFeature = nameof(GameFeature.DailyMission),
            purchaseRewardCount = GameConfigManager.NOT_ENOUGH_RESOURCE_HELMET_MATERIAL,
            watchAdRewardCount = GameConfigManager.NOT_ENOUGH_RESOURCE_HELMET_MATERIAL_AD,
        }, onFinishGoto: Leave, onFinishReceiveReward: Reload);
    }

    void Leave()
    {
        // An open tab of the home scene is closed too, since hiding the popup alone would leave it
        // in front; without a home scene this step is skipped.
        SceneHome.instance?.panelBottom.ForceCloseTab();
        Hide();
    }

    Button NewSummonButton() => new("Helmet_BtnSummon", Style.Blue, "Common/summon") { OnClick = () => LeaveFor(GameFeature.SummonHelmet) };
}

sealed class PopupHelmetGuide() : PopupGuide<PopupHelmetGuide>("Helmet/guide",
    ("banners/helmet_guide_1", "Helmet/guide_1"), ("banners/helmet_guide_2", "Helmet/guide_2"), ("banners/helmet_guide_3", "Helmet/guide_3"));
