/*
 * Shows the fused helmet with its growth and open bonuses, and holds back the returned material
 * until the popup is closed. Show stores the amount and fills the parts; Hide, which the ok button
 * also calls, hands the amount to RewardShower after the popup has gone.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The helmet that a fusion has made rarer; afterwards the ingots that came back are shown.</summary>
sealed class PopupHelmetFusionResult : SingletonPopup<PopupHelmetFusionResult>
{
    const float BonusLineHeight = 66, TrayEdges = 16;

    readonly PopupFrame frame = new("Helmet/fused");
    readonly GearStage stage = new();
    readonly HelmetGrowth growth = new();
    readonly PanelGearBonus bonuses = new();
    /// <summary>
    /// Waits between Show and Hide; 0 means there is nothing to show.
    /// </summary>
    int exchange_material;

    public void Show(HelmetModel new_model, HelmetModel old_model, int exchange_material)
    {
        Show();
        this.exchange_material = exchange_material;
        stage.Show(GearPiece.Of(new_model));
        growth.Show(old_model, new_model);
        // Lists only the open options, and marks as new those whose rarity equals the one just
        // reached.
        List<GearBonus> open = [.. new_model.OpenOptions.Select(option => GearBonus.Of(option) with { IsNew = option.rarity == (int)new_model.m_Rarity })];
        bonuses.Show(open);
        // Two bonuses share a line and an odd one takes a line of its own: 3 give (3 + 1) / 2 = 2
        // lines and 2 * 66 + 16 = 148. With none, one line is kept, which gives 82.
        bonuses.Height = Math.Max(1, (open.Count + 1) / 2) * BonusLineHeight + TrayEdges;
        stage.Celebrate();
    }

    public override void Hide()
    {
        base.Hide();
        if (exchange_material > 0) RewardShower.ShowReward(new() { helmet_material = exchange_material }).Forget();
        // Cleared so that a second Hide does not show the same material again.
        exchange_material = 0;
    }

    protected override UiNode Build()
    {
        foreach (UiNode part in (UiNode[])[stage, growth, bonuses, new Button("btnOk", Style.Green, "Common/ok") { Size = new(240, 80), CostsNothing = true, OnClick = Hide }])
            frame.Add(part);
        return frame;
    }

    protected override void PlayPopupSound() => SoundConfig.getInstance().PlaySoundHelmetFuse();
}
