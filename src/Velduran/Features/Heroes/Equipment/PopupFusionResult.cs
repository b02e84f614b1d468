/*
 * Plays a fusion on the forge and then presents the item it made. Present fills in the texts,
 * hides the outcome, opens the popup and starts the forge, which is given ShowOutcome to call. A
 * tap anywhere on the backdrop goes to GoOn, which hurries the forge while it works and closes the
 * popup afterwards.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Three items become one on the anvil; then it says how much higher that one can rise.</summary>
sealed class PopupFusionResult() : AskingPopup<PopupFusionResult, bool>(PopupOrder.Noti)
{
    const float Side = 176;

    readonly Forge forge = new();
    readonly Banner banner = new("Loadout/fused") { Position = new(60, 140) };
    /// <summary>
    /// Half of 176 to the left centres the slot on Forge.Middle. It starts 176 - 44 = 132 above
    /// that point, so its lowest 44 lie below it.
    /// </summary>
    readonly BasicSlotItem m_ItemResult = new(Side) { showLevelUp = false, IsTouchable = false, Position = Forge.Middle - new Vector2(Side / 2, Side - 44) };
    readonly Label m_LbName = new("", Theme.Title.Sized(36)) { Position = new(40, 340), Size = new(560, 50), Align = At.Middle };
    readonly ValueChange m_LbStatLevel = new("", "", size: 28);
    readonly Panel m_LbStat = new("ui/panel_row") { Position = new(80, 910), Size = new(480, 84), Blocks = false };
    readonly Label m_LbTapToContinue = new("Common/tap_to_continue", Theme.Title.Sized(26)) { Position = new(0, 1050), Width = 640, Align = At.Middle };

    protected override bool WhenClosed => false;

    /// <summary>
    /// The order here is the order in which the parts pop in. The hint to tap is left out because
    /// it appears at once.
    /// </summary>
    UiNode[] Outcome => [m_ItemResult, banner, m_LbName, m_LbStat];

    /// <summary>
    /// The answer carries no news, so callers get a plain Task that tells them only when the popup
    /// is done.
    /// </summary>
    public static Task ShowAsync(EquipmentModel result, IReadOnlyList<EquipmentModel> items) => getInstance().Present(result, items);

    protected override UiNode Build()
    {
        m_LbTapToContinue.Add(new AnimBlink { min_opacity = 0.6f });
        m_LbStat.Add(new Row
        {
            Stretch = Stretch.Both, Padding = new(26, 0, 26, 6),
            Content = [new Label("Equipment/highest_level", Theme.RowTitle.Sized(24)) { Stretch = Stretch.Width }, m_LbStatLevel],
        });
        return new Backdrop(Theme.Night, Theme.Night, rays: 1300, glow: (2000, Theme.Dusk), focus: new(320, 520))
        {
            OnClick = GoOn, Content = [forge, .. Outcome, m_LbTapToContinue],
        };
    }

    Task Present(EquipmentModel result, IReadOnlyList<EquipmentModel> items)
    {
        m_ItemResult.SetEquipmentModel(result, result.m_Type);
        (m_LbName.Text, m_LbName.Style) = ("Equipment/" + result.m_NameCode, m_LbName.Style.In(Rarity.Color((int)result.m_Rarity)));
        // Needs at least one item in the list; the first one stands for all that were used up.
        m_LbStatLevel.WriteNow($"{EquipmentUtils.GetEquipmentMaxLevel(items[0])}");
        m_LbStatLevel.WriteNext($"{EquipmentUtils.GetEquipmentMaxLevel(result)}");
        // The popup is used again and again, so the parts left showing by the last fusion have to
        // go before it opens.
        foreach (UiNode part in Outcome.Append(m_LbTapToContinue)) part.Active = false;
        Task closed = Ask();
        forge.Play(items, result.m_Rarity, ShowOutcome);
        return closed;
    }

    void ShowOutcome()
    {
        SoundConfig.getInstance().PlaySoundUpgradeEquipment();
        m_LbTapToContinue.Active = true;
        foreach ((int place, UiNode part) in Outcome.Index())
        {
            part.Active = true;
            // The four parts get 0, 0.1, 0.2 and 0.3 in turn.
            part.PopIn(0.1f * place);
        }
    }

    void GoOn()
    {
        // The first tap during the work cannot close the popup, so the outcome is not skipped by
        // accident.
        if (forge.IsAtWork) forge.Hurry();
        else Answer(true);
    }
}
