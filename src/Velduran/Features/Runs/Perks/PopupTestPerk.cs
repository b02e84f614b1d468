using Velduran.Engine;

namespace Velduran;

/// <summary>For developers: every perk that the run could still gain, and the weapons that its hero does not carry.</summary>
sealed class PopupTestPerk : PopupPerk<PopupTestPerk>
{
    const float CardAfterCard = 0.05f;

    readonly OwnedPerks owned = new(slot: 62, showsStars: true) { Anchor = At.Top, Position = new(0, 212) };
    readonly Grid m_PanelPerks = new(columns: 3, gapX: 14, gapY: 44) { Padding = new(12, 50, 12, 30) };

    protected override string m_PopupName => "PopupPerk";

    protected override List<PerkModel> LoadPerks() =>
        [.. GameDataManager.GetAllPossiblePerk().Union(GameDataManager.GetAllWeaponPerk().Where(CanBeTaken)).OrderBy(perk => perk.m_Category)];

    protected override UiNode Build() => new Backdrop(Theme.Night * 0.9f, Theme.Night * 0.96f, rays: 1500, glow: (1300, Theme.Dusk), focus: new(320, 720), raysAlpha: 0.25f)
    {
        Content =
        [
            new Banner("Default/choose_skill_level_up") { Anchor = At.Top, Position = new(0, 30) },
            owned,
            new Scroll { Size = new(640, 890), Anchor = At.Top, Position = new(0, 390), Align = At.Top, Content = [m_PanelPerks] },
        ],
    };

    protected override void UpdateUI() => m_PanelPerks.Fill(m_ListPerks.Index(), (ItemPerk card, (int Index, PerkModel Perk) offer) =>
    {
        card.SetPerk(offer.Perk, offer.Index * CardAfterCard);
        card.OnClick = () => OnSelectPerk(offer.Perk);
    });

    bool CanBeTaken(PerkModel weapon) => run.CanAddPerk(weapon) && !run.m_ListPerks.Exists(perk => perk.m_PerkCondition.Contains(weapon.m_PerkName));
}
