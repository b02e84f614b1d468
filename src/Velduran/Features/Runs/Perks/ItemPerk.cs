/*
 * Draws the card of one perk and moves it as it is offered, chosen or passed over. SetPerk fills
 * it through UpdateUI and lets it rise, ShowInfo only swaps the text, and Decide ends the offer.
 * The owned level is read from the run at the time of drawing, so a card has to be set before its
 * perk is gained to show the step that the perk would bring. The motions act on the inner node
 * look, which leaves the position and scale of the card itself to its owner.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The card of a perk on offer: what it would do at its next level, and what it would merge with.</summary>
sealed class ItemPerk : TouchArea
{
    public static readonly Vector2 CardSize = new(196, 480);

    /// <summary>
    /// The text has 150 to itself. With partners it keeps 150 - 76 = 74, and they begin at 242 + 74
    /// = 316.
    /// </summary>
    const float TextTop = 242, TextRoom = 150, PartnersRoom = 76, RiseBy = 90, RiseSeconds = 0.3f, CardAfterCard = 0.05f;

    readonly Image m_PerkBG = new("perks/card_active") { Stretch = Stretch.Both };
    readonly Image picture = new("perks/slot") { Size = new(140), Anchor = At.Top, Position = new(0, 66) };
    readonly Image glow = new("effects/glow") { Size = new(380, 760), Anchor = At.Middle, Color = Theme.Gold * 0.6f };
    readonly Image crest = new("perks/crest_super") { Anchor = At.Top, Position = new(0, -48) };
    readonly Stamp m_NewPerkText = new("ui/new") { Width = 76, Anchor = At.UpperRight, Position = new(4, -26) };
    readonly Label m_LbPerkName = new("", Theme.ButtonSmall) { Size = new(156, 48), Anchor = At.Top, Position = new(0, 15), Lines = 2, Align = At.Middle };
    readonly Label m_LbPerkInfo = new("", Theme.Body.Sized(19)) { Width = 156, Anchor = At.Top, Position = new(0, TextTop), Align = At.Middle };
    readonly PerkStars stars = new(32) { Anchor = At.Bottom, Position = new(0, -34) };
    readonly Row partners = new(gap: 4);
    readonly UiNode look, m_EvoContainer;
    bool showsInfo;

    public ItemPerk()
    {
        m_EvoContainer = new Column(gap: 2)
        {
            Anchor = At.Top, Position = new(0, TextTop + TextRoom - PartnersRoom), Align = At.Middle,
            Content = [new Label("Perk/works_with", Theme.Note.Sized(15)), partners],
        };
        look = new() { Size = CardSize, Content = [glow, m_PerkBG, picture, m_LbPerkName, m_LbPerkInfo, m_EvoContainer, stars, crest, m_NewPerkText] };
        Size = CardSize;
        Compose(look);
    }

    /// <summary>
    /// A clone, so the card keeps what was offered even if the model it was given changes.
    /// </summary>
    public PerkModel m_PerkData { get; private set; } = new();

    /// <summary>For whatever flies from it.</summary>
    public UiNode Picture => picture;

    static GameDataManager Run => GameDataManager.getInstance();

    /// <summary>
    /// What the run owns, not what the offered model says; 0 for a perk it does not have.
    /// </summary>
    int Stack => Run.Owned(m_PerkData.m_PerkName)?.currentStacking ?? 0;

    /// <param name="place">Among the cards of its offer, which rise into sight one after the other.</param>
    public void SetPerk(PerkModel perk, int place = 0)
    {
        (m_PerkData, Name, IsTouchable, showsInfo) = (perk.Clone(), perk.m_NameCode, true, false);
        UpdateUI();
        // A card can be set again, and a motion left from Decide would work against the starting
        // values below.
        look.StopMotions();
        (look.Position, look.Alpha, look.Scale, look.Color) = (new(0, RiseBy), 0, Vector2.One, Color.White);
        // Each place waits 0.05 seconds longer, so the third card (place 2) starts after 0.1. It
        // is fully visible after 0.15 seconds, halfway through its rise.
        look.Begin().Wait(place * CardAfterCard).MoveTo(Vector2.Zero, RiseSeconds, Ease.OutBack).FadeTo(1, RiseSeconds / 2).InRealTime();
    }

    /// <summary>What the perk is, in place of what its next level brings.</summary>
    public void ShowInfo(bool isShow)
    {
        showsInfo = isShow;
        ShowText();
    }

    /// <summary>The choice is made, for this card or against it.</summary>
    public void Decide(bool isChosen)
    {
        IsTouchable = false;
        // The choice may fall while the card still rises. Stopping alone would leave it low and
        // half transparent, so the next line puts it where the rise would have ended.
        look.StopMotions();
        (look.Position, look.Alpha) = (Vector2.Zero, 1);
        look.ScaleTo(isChosen ? 1.08f : 0.94f, 0.2f, Ease.OutBack).TintTo(isChosen ? Color.White : Theme.Locked, 0.15f).InRealTime();
        if (isChosen) stars.Light();
    }

    protected override bool LightsUp => true;

    void UpdateUI()
    {
        PerkModel perk = m_PerkData;
        m_PerkBG.Show(perk.IsSuper ? "perks/card_super" : perk.IsActiveKind ? "perks/card_active" : "perks/card_passive");
        picture.Show(GameDataManager.GetPerkImg(perk.m_PerkName));
        m_LbPerkName.Text = PerkUtils.TitleOf(perk);
        crest.Active = glow.Active = perk.IsSuper;
        // Perks without levels are not marked as new, even when the run does not own them.
        m_NewPerkText.Active = perk.HasLevels && Stack == 0;
        stars.Show(perk, Stack, Run.m_PerkLvUpPerAttempt);
        // Comes before ShowText, which counts the partners to know how much room the text has.
        ShowPartners();
        ShowText();
    }

    /// <summary>Those that the run has beat like a heart.</summary>
    void ShowPartners()
    {
        // Emptied before the return below, so that a card set again for another kind of perk does
        // not keep the old partners.
        partners.DestroyChildren();
        if (m_PerkData.m_Category != PerkCategory.PassiveSkill) return;
        foreach (PerkType kind in PerkUtils.PartnersOf(m_PerkData))
        {
            var icon = new PerkImage(52);
            partners.Add(icon);
            icon.SetImage(kind);
            // One beat takes 2 seconds: half up, half back and one at rest.
            if (Run.OwnsOrOutgrew(kind)) icon.ScaleTo(1.2f, 0.5f).Then.ScaleTo(1, 0.5f).Then.Wait(1).Repeat().InRealTime();
        }
    }

    void ShowText()
    {
        // The info text takes the whole room, so the partners give way to it even when there are
        // some.
        m_EvoContainer.Active = !showsInfo && partners.Children.Count > 0;
        (m_LbPerkInfo.Height, m_LbPerkInfo.Lines) = m_EvoContainer.Active ? (TextRoom - PartnersRoom, 3) : (TextRoom, 7);
        // The level is the one the perk would have once taken: owned at 2 with 1 level per
        // attempt, the text is that of level 3.
        m_LbPerkInfo.Text = showsInfo ? $"Default/{m_PerkData.m_NameCode}" : PerkUtils.TextOf(m_PerkData, Stack + Run.m_PerkLvUpPerAttempt);
    }
}
