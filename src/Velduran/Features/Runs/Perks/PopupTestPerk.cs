/*
 * Shows a long list of perks as cards in a scrolling grid; a tap gives the run one of them, the
 * button gives it all, and the base class then hides the popup.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>For developers: every perk that the run could still gain, and the weapons that its hero does not carry.</summary>
sealed class PopupTestPerk : PopupPerk<PopupTestPerk>
{
    readonly OwnedPerks owned = new(slot: 62, showsStars: true) { Anchor = At.Top, Position = new(0, 212) };
    readonly Grid m_PanelPerks = new(columns: 3, gapX: 14, gapY: 44) { Padding = new(12, 50, 12, 30) };

    protected override string m_PopupName => "PopupPerk";

    /// <summary>
    /// Union drops entries that are equal, and the sort is stable, so within a category the perks
    /// keep the order of the two lists.
    /// </summary>
    protected override List<PerkModel> LoadPerks() =>
        [.. GameDataManager.GetAllPossiblePerk().Union(GameDataManager.GetAllWeaponPerk().Where(CanBeTaken)).OrderBy(perk => perk.m_Category)];

    /// <summary>
    /// layoutBtn is left out of the page, so no rerolls are offered here.
    /// </summary>
    protected override UiNode Build() => NightSky(
        new Banner("Default/choose_skill_level_up") { Anchor = At.Top, Position = new(0, 30) },
        owned,
        new Scroll { Size = new(640, 780), Anchor = At.Top, Position = new(0, 390), Align = At.Top, Content = [m_PanelPerks] },
        new Button("btnClaimAll", Style.Green, "Common/claim_all") { Size = new(270, 80), Anchor = At.Top, Position = new(0, 1182), OnClick = ClaimAllPerks });

    protected override void UpdateUI() => m_PanelPerks.Fill(m_ListPerks.Index(), (ItemPerk card, (int Index, PerkModel Perk) offer) =>
    {
        card.SetPerk(offer.Perk, offer.Index);
        card.OnClick = () => OnSelectPerk(offer.Perk);
    });

    /// <summary>
    /// A weapon that the run owns or has outgrown passes only if CheckIsFullStack holds for it.
    /// </summary>
    bool CanBeTaken(PerkModel weapon) => run.CanAddPerk(weapon) && (GameDataManager.CheckIsFullStack(weapon) || !run.OwnsOrOutgrew(weapon.m_PerkName));
}
