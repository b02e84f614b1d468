/*
 * Builds one tile for each home place in the menu and offer areas, and keeps them in a dictionary
 * by place. Build creates the tiles hidden; Show then passes the matching features through
 * ShowTile, which decides what is seen and with which icon, text, lock and notice. SceneHome calls
 * ShowTile again for single entries while the menu is up. A click looks up the feature of its
 * place and runs that feature's own action.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The way to everything that has no button of its own on the home screen, and a tray with all offers.</summary>
sealed class PopupMainMenu : SingletonPopup<PopupMainMenu>
{
    const int Columns = 4, OfferColumns = 3, OpensWithQuest = 3;
    const float RowsApart = 0.04f;

    /// <summary>Signs reach over the corners of their tiles, and the list must not cut them.</summary>
    const float RoomForSigns = 12;

    readonly Dictionary<HomePlace, Tile> tiles = [];
    Scroll list = null!;
    UiNode tray = null!;

    /// <summary>New players have enough to look at.</summary>
    public static bool IsUnlocked => DBHelper.GetGameData()?.data?.quest_queue.current_quest_index >= OpensWithQuest;

    public static void Open()
    {
        // Without game data the comparison with null is false, so the menu counts as locked.
        if (IsUnlocked)
        {
            getInstance().Show();
            getInstance().list.Offset = 0;
        }
        else GameFeaturesUtils.ShowGameFeatureRequireQuest(OpensWithQuest);
    }

    public override void Show()
    {
        base.Show();
        foreach (HomeFeature entry in HomeFeatures.All.Where(static entry => entry.Place is { IsInMenu: true })) ShowTile(entry);
        MailHome.CheckMail().Forget();
    }

    public Tile TileOf(HomePlace place) => tiles[place];

    /// <summary>A locked tile keeps its place; an offer is there only while it can be had.</summary>
    public void ShowTile(HomeFeature entry)
    {
        // The entry needs a place in the menu or offer area: tiles has no key for others and would
        // throw, so callers check IsInMenu first.
        Tile tile = tiles[entry.Place!];
        tile.Active = entry.IsUnlocked ? entry.IsThere() : entry.Place!.Area == HomeArea.Menu;
        // Counted before the early return, so that hiding the last offer also takes the tray away.
        tray.Active = tiles.Any(static each => each.Key.Area == HomeArea.Offers && each.Value.Active);
        if (!tile.Active) return;
        (tile.Icon, tile.Text, tile.IsLocked) = (entry.IconNow, entry.TextNow, !entry.IsUnlocked);
        tile.ShowNotice(entry.Waiting);
    }

    protected override UiNode Build()
    {
        tray = new Panel("ui/panel_dark")
        {
            Stretch = Stretch.Width, Blocks = false, Margin = new(0, 30, 0, 0), Padding = new(15, 38, 15, 16), Active = false,
            Content =
            [
                new Grid(OfferColumns, Theme.Gap) { Stretch = Stretch.Width, Align = At.Top, Content = TilesOf(HomeArea.Offers, OfferColumns) },
                new SmallRibbon("Home/offers") { Anchor = At.Top, Position = new(0, -62) },
            ],
        };
        list = new()
        {
            Stretch = Stretch.Both, Margin = new(-RoomForSigns, -RoomForSigns, -RoomForSigns, -RoomForSigns),
            Content = [new Column { Stretch = Stretch.Width, Padding = new(RoomForSigns, RoomForSigns, RoomForSigns, 0), Content = [MenuTiles(), tray] }],
        };
        return new PopupFrame("Home/menu") { list };
    }

    /// <summary>Those that would not fill a further row share its width.</summary>
    Column MenuTiles()
    {
        Tile[] all = TilesOf(HomeArea.Menu, Columns);
        // Whole rows only: 14 tiles in 4 columns give 12 in the grid, and the 2 left over lie flat
        // with air 20; 3 left over would get 8.
        int inGrid = all.Length / Columns * Columns;
        foreach (Tile tile in all[inGrid..]) tile.LieFlat(air: all.Length - inGrid > 2 ? 8 : 20);
        return new(Theme.Gap)
        {
            Stretch = Stretch.Width,
            Content =
            [
                new Grid(Columns, Theme.Gap) { Stretch = Stretch.Width, Align = At.UpperLeft, Content = all[..inGrid] },
                new Row(Theme.Gap) { Stretch = Stretch.Width, Content = all[inGrid..] },
            ],
        };
    }

    /// <summary>
    /// Also fills tiles, which ShowTile and TileOf rely on.
    /// </summary>
    Tile[] TilesOf(HomeArea area, int columns) => [.. HomePlace.In(area).Select((place, index) =>
    {
        var tile = new Tile(place.Name, place.Icon, place.Text, isGold: area == HomeArea.Offers) { Active = false, OnClick = () => Click(place) };
        // Rows appear one after another: with 3 columns, tiles 0 to 2 have no delay, 3 to 5 have
        // 0.04 and tile 6 has 0.08.
        tile.Add(new AnimShowUI(AnimType.Scale) { m_DelayAnim = index / columns * RowsApart });
        return tiles[place] = tile;
    })];

    void Click(HomePlace place)
    {
        // Looked up at the click, so entries set by HomeFeatures.Replace count too.
        HomeFeature entry = HomeFeatures.At(place);
        if (entry.IsUnlocked) PopupManager.getInstance().MakeWay(this, entry.Click);
        else entry.Click();
    }
}
