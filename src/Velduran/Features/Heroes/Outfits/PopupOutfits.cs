/*
 * Lists the outfits of the player's heroes as tiles under a panel for the selected one. Everything
 * runs through Select: opening, tapping a tile and the SKIN_UPDATE event all call it, and it
 * builds the list afresh, marks the tile and hands the outfit to the panel. An outfit is known by
 * its look, the name of its figure, and selected remembers that look between calls.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>All that heroes can wear, beginning with the one who fights. An outfit changes the looks and nothing else.</summary>
sealed class PopupOutfits : SingletonPopup<PopupOutfits>
{
    readonly HeroSkinInfo info = new();
    readonly Label owned = new("", Theme.Note.Sized(20));
    readonly Grid tiles = new(columns: 4, gapX: 16, gapY: 22) { Padding = new(10, 12, 10, 16) };
    string selected = "";

    /// <summary>Where a tutorial can point.</summary>
    public ItemHeroSkin? FirstWon => tiles.Children.OfType<ItemHeroSkin>().FirstOrDefault(static tile => tile.Outfit is { Skin: not null, IsOwned: true });

    static string Fighting => DBHelper.GetCurrentHero()?.m_NameCode ?? "";

    public override void Show()
    {
        base.Show();
        // Each opening starts from what the fighting hero wears, not from the last selection.
        Select(DBHelper.GetLookOf(Fighting));
    }

    public void Select(string look)
    {
        selected = look;
        string fighting = Fighting;
        // True sorts above false, so the fighting hero comes first; the sort is stable and leaves
        // the others in their order.
        List<Outfit> outfits = [.. DBHelper.GetAllPlayersHeroModels().OrderByDescending(hero => hero.m_NameCode == fighting).SelectMany(hero => OutfitsOf(hero, fighting))];
        tiles.Fill(outfits, (ItemHeroSkin tile, Outfit outfit) =>
        {
            tile.SetHeroSkin(outfit);
            tile.SetSelected(outfit.Look == look);
            tile.ShowNotice(DBHelper.ShouldShowSkinNoti(outfit.Look));
            tile.OnClick = () => Select(outfit.Look);
        });
        // Own clothes count on neither side: with three skins listed and one of them owned it
        // reads "1/3".
        owned.Write($"{outfits.Count(static outfit => outfit is { Skin: not null, IsOwned: true })}/{outfits.Count(static outfit => outfit.Skin != null)}");
        // If no listed outfit has this look, the panel keeps the one it showed before.
        if (outfits.Find(outfit => outfit.Look == look) is { } shown) info.UpdateInfo(shown);
    }

    protected override UiNode Build() => new PopupFrame("Hero/outfits")
    {
        Gap = 10,
        Content =
        [
            info,
            new SectionHead("Loadout/collection", owned),
            new Scroll { Stretch = Stretch.Both, Content = [tiles] },
        ],
    };

    /// <summary>
    /// Selecting the same look again redraws tiles, count and panel after a purchase without moving
    /// the player's choice.
    /// </summary>
    protected override void Created() => NotificationCenter.AddObserver(this, GameEvent.SKIN_UPDATE, () => Select(selected));

    /// <summary>A hero's own clothes are listed while it fights, or could change into others.</summary>
    static IEnumerable<Outfit> OutfitsOf(HeroModel hero, string fighting)
    {
        IReadOnlyList<DBSkin> skins = DBHelper.GetListSkinForHeros(hero.m_NameCode);
        // The && binds first: a hero who does not fight must be unlocked and have a skin. A locked
        // one lists its skins only, and one without skins nothing.
        if (hero.m_NameCode == fighting || hero.m_IsUnlock && skins.Count > 0) yield return new(hero, null);
        foreach (DBSkin skin in skins) yield return new(hero, skin);
    }
}
