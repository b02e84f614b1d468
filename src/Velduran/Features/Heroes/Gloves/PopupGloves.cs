/*
 * Fills the owned-gear popup for gloves: the overrides tell the base class which gloves are worn,
 * how many may be owned, what the material is and which buttons and tools to draw. UpdateUI
 * redraws bonuses, costs and button states for one selected pair, and runs again when the combine
 * toggle changes. Clicks on enhance and dismantle go to OfflineLogic, which decides the outcome.
 * This class only turns the response into a toast, an effect or a refresh through Enhanced and
 * Changed. Both ways of dismantling share one method and differ in the question, the button and
 * the rule handed to it.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>All gloves that the Ember Lord has paid: to wear, to enhance, and to take apart for their thread.</summary>
sealed class PopupGloves : PopupOwnedGear<PopupGloves, GlovesModel>
{
    readonly Toggle combineBonusToggle = new("combineBonusToggle") { IsOn = true };
    readonly CostLine txtEnhanceCost;
    readonly IconText txtDismantleCost;
    readonly Button btnEnhance, btnDismantle, btnDismantleAll;

    public PopupGloves() : base(EquipmentType.gloves, CountType.GlovesMaterial)
    {
        // The toggle changes only how the bonuses are written, so the current selection is simply
        // drawn again; no gloves are touched.
        combineBonusToggle.OnChange = _ => UpdateUI(Selected);
        (btnEnhance, txtEnhanceCost) = NewEnhanceButton("BtnEnhance", OnClickEnhance);
        btnDismantle = NewButton("BtnDismantle", Style.Red, "Loadout/dismantle", OnClickDismantle);
        btnDismantle.Add(txtDismantleCost = new(MaterialIcon, "", Theme.Button.Sized(22), iconSize: 30));
        btnDismantleAll = new("Gloves_BtnDismantleAll", Style.Red, "Loadout/dismantle_all") { Size = new(250, 72), Letters = Theme.Button.Sized(23), OnClick = OnClickDismantleAll };
    }

    protected override string WornUid
    {
        // The uid is read from the player's data, but a change goes through OfflineLogic, so the
        // rule for equipping runs instead of a bare assignment.
        get => Player.GetEquippedGlovesUid();
        set => OfflineLogic.DoEquipGloves(value);
    }

    protected override int Material => Player.gloves_material;

    protected override int MaxCount => DBHelper.GetConfigInt("gloves_max_owned_count", 30);

    protected override UiNode BonusTools => new Row(gap: 10) { Content = [new Label("Loadout/combine", Theme.Note.Sized(20)), combineBonusToggle] };

    protected override Button[] Buttons => [btnEnhance, btnDismantle];

    protected override UiNode[] Foot => [btnDismantleAll];

    protected override GearPromise Promise
    {
        get
        {
            var lord = new LogoAnim("characters/balrog", pointsPerUnit: 100) { Size = new(420, 350) };
            lord.SetRepeatAnim("idle");
            return new(lord, DBHelper.GetListDBGloves().Select(static gloves => GearPiece.PictureOf(EquipmentType.gloves, gloves.namecode)), "Loadout/no_gloves",
                new("Gloves_BtnGoTo", Style.Orange, "Loadout/to_ember_lord") { OnClick = () => LeaveFor(GameFeature.DungeonChallengeBalrog) });
        }
    }

    protected override List<GlovesModel> LoadOwned() => DBHelper.GetListDBPlayerGloves().ConvertAll(DBHelper.GetGlovesModelFromPlayerGloves);

    protected override string UidOf(GlovesModel model) => model.uid;

    protected override GearPiece Describe(GlovesModel model) => GearPiece.Of(model);

    /// <summary>
    /// Dismantling all depends on what is owned and not on what is selected, so that button is set
    /// before the early return. With nothing selected the rest keeps its last state.
    /// </summary>
    protected override void UpdateUI(GlovesModel? selected)
    {
        btnDismantleAll.Active = Owned.Count > 0;
        if (selected == null) return;
        // With the toggle on the list goes through CombineBonus first; with it off each stored
        // bonus is listed as it is.
        var bonuses = combineBonusToggle.IsOn ? GlovesUtils.CombineBonus(selected.m_ListBonus) : selected.m_ListBonus;
        // The stored value is divided by 100 before WriteShare turns it into text, so a change to
        // the unit of the stored bonuses must be matched here.
        Bonuses.Show(bonuses.ConvertAll(static bonus => new GearBonus(bonus.stat.ToString(), ItemEffect.WriteShare(bonus.value / 100))));

        // One status supplies the button state and both amounts. At the highest level the caption
        // turns to "Common/max" and the cost line goes away; when only material is lacking, the
        // caption and cost stay and the button is off.
        GlovesUpgradeStatus status = OfflineLogic.CheckUpgradeGloves(selected);
        bool isAtTop = status.error_code == ErrorCode.GLOVES_LEVEL_MAX;
        (btnEnhance.Text, btnEnhance.IsOff, txtEnhanceCost.Active) = (isAtTop ? "Common/max" : "Loadout/enhance", !status.can_upgrade, !isAtTop);
        txtEnhanceCost.Show(MaterialIcon, Readable.Number(status.material_enhance_cost), status.can_upgrade);
        txtDismantleCost.Text = $"+{Readable.Number(status.material_dismantle_cost)}";
    }

    void OnClickEnhance()
    {
        if (Selected is not { } gloves) return;
        // The status is worked out again at the click, because the one used for drawing may be
        // older than the player's present material.
        EnhanceGlovesResponse response = OfflineLogic.DoEnhanceGloves(gloves, OfflineLogic.CheckUpgradeGloves(gloves));
        // Only the level limit has its own message; any other failure is told as a lack of
        // material.
        if (response.success == 1) Enhanced();
        else Toast.showToast(response.error_code == ErrorCode.GLOVES_LEVEL_MAX ? "Loadout/gloves_at_top" : "Loadout/not_enough_material");
    }

    void OnClickDismantle()
    {
        // The gloves are captured at the click, so the rule gets this very pair after the question
        // is answered, even if Selected has changed by then.
        if (Selected is { } gloves) Dismantle("Loadout/dismantle_question", btnDismantle, () => OfflineLogic.DoDismantleGloves(gloves)).Forget();
    }

    void OnClickDismantleAll() => Dismantle("Loadout/dismantle_all_question", btnDismantleAll, OfflineLogic.DoDismantleAllGloves).Forget();

    /// <summary>
    /// Asks first and runs the rule only after a yes, since || stops at the first true side. A
    /// refusal, or a response whose success is not 1, ends here without effect, sound or refresh.
    /// </summary>
    async Task Dismantle(string question, Button button, Func<BaseResponse> rule)
    {
        if (!await PopupMessage.AskAsync(question, button.Text, yes: "Common/ok", isLoss: true) || rule() is not { success: 1 } done) return;
        // The effect starts from the button that was pressed and counts resourceNeed, which the
        // response carries as the amount to show. Changed comes last, after the effect has been
        // given its starting button.
        CountFXManager.getInstance().StartCountFX(button, CountType.GlovesMaterial, done.resourceNeed);
        SoundConfig.getInstance().PlaySoundClaimReward();
        Changed();
    }
}
