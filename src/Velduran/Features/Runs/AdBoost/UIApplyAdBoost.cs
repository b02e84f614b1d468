/*
 * Shows a boost's icon, name and description on a banner near the top of the battle. The static
 * Show goes to the one shared instance, where Announce rewrites the icon and both texts before the
 * banner appears, so a later boost replaces what an earlier one had written.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Announces a boost over the battle.</summary>
sealed class UIApplyAdBoost : BattleBanner
{
    readonly BaseSlotItem m_ImgAdBoost = new(76);
    readonly Label lbTitle = new("", Theme.Button.In(Theme.Gold)), lbMsg = new("", Theme.Warm);

    public UIApplyAdBoost() : base(nameof(UIApplyAdBoost))
    {
        Plate = new("ui/panel_tooltip")
        {
            Anchor = At.Top, Position = new(0, 390), Padding = new(16, 14, 28, 14),
            Content = [new Row(Theme.IconGap) { m_ImgAdBoost, new Column(gap: 2) { Align = At.Left, Content = [lbTitle, lbMsg] } }],
        };
    }

    /// <param name="duration">In seconds of the game; with 0 it stays.</param>
    public static void Show(DBAdBoost adBoost, int worldIndex, float duration) => SingletonObject<UIApplyAdBoost>.getInstance().Announce(adBoost, worldIndex, duration);

    void Announce(DBAdBoost boost, int world, float seconds)
    {
        ItemAdBoost.Show(m_ImgAdBoost, boost, world);
        lbTitle.Text = $"{ItemAdBoost.NameOf(boost)} {LanguageUtils.GetLocalizeShort("increase", LanguageCategory.Default)}";
        lbMsg.Text = ItemAdBoost.Describe(boost, world);
        // A perk's banner that is still up is taken away first, so that it does not share the
        // screen with this one.
        UIApplyPerkInGame.ForceHide();
        Appear(seconds);
    }
}
