/*
 * Shows the castle's grounds with the three buildings, the current hero and one pet. Enabled
 * brings everything up to date, then starts a timer that refreshes the buildings through KeepTrue.
 * A tap runs from the building's onClickItem to OnClickCastleItem, which enters the feature that
 * belongs to its mode.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The castle's grounds: three buildings that are tapped, and the hero on the road between them.</summary>
sealed class UICastle : UiNode
{
    const float FigurePointsPerUnit = 92, LooksEvery = 0.25f;

    readonly CastleItem[] listCastleItem = [new UICastleResearchItem(), new UICastleAlchemyItem(), new UICastleGraveyardItem()];
    readonly AnimHeroUI hero = new(FigurePointsPerUnit) { Position = new(196, 1110) };
    readonly UiNode petPlace = new() { Position = new(106, 1122) };
    /// <summary>
    /// The name code of the pet whose figure stands in petPlace; "" while there is none.
    /// </summary>
    string pet = "";

    public UICastle()
    {
        Stretch = Stretch.Both;
        ArtStore.Shared.Prepare("castle", "parts/castle");
        foreach (CastleItem item in listCastleItem) item.onClickItem = OnClickCastleItem;
        Compose(
            new Cutout("castle/grounds") { Stretch = Stretch.Both },
            new UiNode
            {
                Size = Engine.Canvas.Reference, Anchor = At.Middle,
                Content = [.. listCastleItem, new Image("effects/shadow") { Size = new(120, 30), Position = new(134, 1094) }, petPlace, hero],
            });
    }

    public static void OnClickCastleItem(CastleMode mode)
    {
        // None has no feature to enter, so it is dropped here.
        if (mode != CastleMode.None) CastleHome.Enter(CastleItem.FeatureOf(mode));
    }

    public void UpdateUI()
    {
        foreach (CastleItem item in listCastleItem) item.UpdateUI();
    }

    /// <summary>
    /// Tools are refilled before UpdateUI, so that the signs are written from the counts after the
    /// refill.
    /// </summary>
    protected override void Enabled()
    {
        ArtStore.Shared.Prepare([.. PopupCastleGraveyard.Pages, .. PopupCastleResearch.Pages, .. PopupCastleAlchemy.Pages]);
        CastleGraveyardUtils.RefillTools();
        ShowCompany();
        UpdateUI();
        StartEvery(LooksEvery, KeepTrue);
    }

    /// <summary>Not beneath a popup: a building that opens meanwhile makes its entrance when it can be seen.</summary>
    void KeepTrue()
    {
        if (PopupManager.getInstance().m_PopupShowCount == 0) UpdateUI();
    }

    void ShowCompany()
    {
        if (DBHelper.GetCurrentHero() is { } model) hero.ShowOwnHero(model.m_NameCode);
        // The pet worn in the lowest place wins: with places 0 and 2 taken, the one in 0 is shown.
        // With nothing worn the result is "".
        string first = ItemCollection.Pets.Worn.OrderBy(static place => place.Key).Select(static place => place.Value).FirstOrDefault("");
        // The same pet keeps its figure and its running animation; only a change builds a new one.
        if (first == pet) return;
        pet = first;
        petPlace.DestroyChildren();
        if (pet == "") return;
        var figure = new LogoAnim("Prefabs/UI/Pet/" + pet, FigurePointsPerUnit);
        figure.SetRepeatAnim("idle");
        petPlace.Add(figure);
    }
}
