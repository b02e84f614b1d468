/*
 * Puts the drawn perks as cards over the paused battle and lets the player take one. Show in the
 * base class draws through LoadPerks and then runs OnSpinStart, UpdateUI and, after a short wait
 * in real time, OnSpinEnd; taps on cards count from then on. A tap marks the cards, closes the
 * rerolls, sends a picture towards the owned perks and, after PickSeconds, hands the perk to
 * OnSelectPerk, which adds it and hides the popup. The subclasses supply the texts and, where
 * needed, another name for reports.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Three cards over the waiting battle, of which the player must take one.</summary>
abstract class PopupPerkChoice<T> : PopupPerk<T> where T : PopupPerkChoice<T>, new()
{
    const float PickSeconds = 0.45f;

    readonly LevelBar level = new() { Width = 584, Position = new(16, 43) };
    readonly Banner lbTitle = new("") { Anchor = At.Top, Position = new(0, 102) };
    readonly OwnedPerks owned = new(slot: 62, showsStars: false) { Anchor = At.Top, Position = new(0, 282) };
    readonly Label lbGuide = new("", Theme.Warm.Sized(24)) { Size = new(600, 60), Anchor = At.Top, Position = new(0, 984), Align = At.Middle };
    readonly Image flying = new("perks/slot") { Size = new(140), Active = false };
    readonly Row cards = new(gap: 14) { Anchor = At.Top, Position = new(0, 490) };
    readonly InfoButton btnPerkDetail = new("btnPerkDetail") { Position = new(571, 323) };
    bool isShowInfo;

    protected abstract string Title { get; }

    /// <summary>Under the cards.</summary>
    protected virtual string Guide => "";

    IEnumerable<ItemPerk> Cards => cards.Children.OfType<ItemPerk>().Where(card => card.Active);

    /// <summary>
    /// The first show and each reroll both draw here; RerollButtons calls MixOffer on the run
    /// before it asks for new cards.
    /// </summary>
    protected override List<PerkModel> LoadPerks() => run.OfferOnce(GameDataManager.GetRandomPerkForLevelUp);

    protected override void PlayPopupSound() => SoundConfig.getInstance().PlaySoundRunLevelUp();

    protected override UiNode Build()
    {
        (layoutBtn.Anchor, layoutBtn.Position) = (At.Top, new(0, 1060));
        btnPerkDetail.OnClick = ClickShowInfos;
        // flying must be a direct child of this page, since FlyToItsPlace measures both ends of
        // the flight in its parent.
        return NightSky(level, lbTitle, owned, btnPerkDetail, cards, lbGuide, layoutBtn, flying);
    }

    protected override void UpdateUI()
    {
        (lbTitle.Text, lbGuide.Text, isShowInfo, flying.Active) = (Title, Guide, false, false);
        level.Show(run.m_Level, part: 1);
        cards.Fill(m_ListPerks.Index(), (ItemPerk card, (int Index, PerkModel Perk) offer) =>
        {
            card.SetPerk(offer.Perk, offer.Index);
            // Assigned rather than added, so a card that is filled again still has one handler.
            card.OnClick = () => OnClickItemPerk(card);
        });
    }

    protected override void ReRoll()
    {
        base.ReRoll();
        // Comes after the base call, so that the report lists the new cards and not the ones given
        // up.
        QZGameLog.LogPerkOffer(QZGameLogCode.reroll_perk, m_ListPerks, layoutBtn.m_CountReRoll);
    }

    protected override void OnSpinStart()
    {
        base.OnSpinStart();
        btnPerkDetail.Active = false;
    }

    protected override void OnSpinEnd()
    {
        base.OnSpinEnd();
        btnPerkDetail.Active = true;
        btnPerkDetail.PopIn(delay: 0);
    }

    void ClickShowInfos()
    {
        isShowInfo = !isShowInfo;
        foreach (ItemPerk card in Cards) card.ShowInfo(isShowInfo);
    }

    void OnClickItemPerk(ItemPerk chosen)
    {
        if (!canClickPerk) return;
        foreach (ItemPerk card in Cards) card.Decide(isChosen: card == chosen);
        // Stops the buttons that are shown and those still due, so that no new reroll is started
        // from them while the pick plays out.
        layoutBtn.Close();
        SoundConfig.getInstance().PlaySoundPerkPick(chosen.m_PerkData.IsSuper);
        FlyToItsPlace(chosen);
        // Waits 0.45 s; the flight takes 0.85 of that, about 0.38 s, and so ends before the popup
        // hides.
        this.Begin().Wait(PickSeconds).Then.Call(() => OnSelectPerk(chosen.m_PerkData)).InRealTime();
    }

    void FlyToItsPlace(ItemPerk card)
    {
        // A supply has no place, nor has a new perk when its row of six is full; the picture then
        // stays away, but the perk is still handed over.
        if (owned.PlaceOf(card.m_PerkData) is not { } place) return;
        var page = (UiNode)flying.Parent!;
        flying.Show(GameDataManager.GetPerkImg(card.m_PerkData.m_PerkName));
        flying.StopMotions();
        (flying.Active, flying.Scale, flying.Position) = (true, Vector2.One, card.Picture.PointIn(page, At.Middle) - flying.Size / 2);
        // Shrinks 140 to about 53, close to the 52 that a slot of 62 leaves inside its margins.
        flying.MoveTo(place.PointIn(page, At.Middle) - flying.Size / 2, PickSeconds * 0.85f, Ease.InQuad).ScaleTo(0.38f, PickSeconds * 0.85f, Ease.InQuad).InRealTime();
    }
}

/// <summary>Before the first wave, for who has the talent.</summary>
sealed class PopupPerkStart : PopupPerkChoice<PopupPerkStart>
{
    protected override string Title => "Talent/StartPerk";

    protected override string Guide => "Default/start_perk";
}

/// <summary>At each level of a run.</summary>
sealed class PopupPerkLevelUp : PopupPerkChoice<PopupPerkLevelUp>
{
    protected override string Title => "Default/choose_skill_level_up";
}

/// <summary>Several in a row before the daily raid.</summary>
sealed class PopupPerkInstant : PopupPerkChoice<PopupPerkInstant>
{
    /// <summary>
    /// The base class passes this to RerollButtons, so the video there is named
    /// reroll_ad_PopupPerkStart.
    /// </summary>
    protected override string m_PopupName => nameof(PopupPerkStart);

    protected override string Title => "Default/choose_skill_level_up";

    protected override string Guide => $"{Text("PerkChoose")} · {Text("PerkChanceLeft").Replace("{value}", $"{run.m_InstantPerkTimes}")}";

    static string Text(string name) => LanguageUtils.GetLocalizeShort(name, LanguageCategory.Perk);
}
