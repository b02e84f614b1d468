/*
 * Shows a grid of features, each a tile that is either locked or leads on to another popup. Open
 * is the way in and checks the quest first; Build wires the tiles, and Show refreshes locks and
 * notices, since these may change between two openings. The arrays entries and tiles run in
 * parallel, so an index means the same feature in both. MenuEntry.IsOpen decides both the lock and
 * what a tap does.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The way to everything that has no place of its own on the home screen.</summary>
sealed class PopupMainMenu : SingletonPopup<PopupMainMenu>
{
    const int Columns = 3, OpensWithQuest = 3;
    const float RowsApart = 0.04f;

    /// <summary>What cannot be opened yet stands there with a lock.</summary>
    static readonly MenuEntry[] entries =
    [
        new(GameFeature.None, "menu_settings", "icons/features/settings", "Settings/title") { Open = static () => PopupSettings.getInstance().ShowSettings(isInGame: false) },
        new(GameFeature.BattlePass, "menu_battle_pass", "icons/features/battle_pass", "GameFeatures/BattlePass"),
        new(GameFeature.Arena, "menu_arena", "icons/features/arena", "GameFeatures/Arena"),
        new(GameFeature.CollectionBook, "menu_collection_book", "icons/features/collection_book", "GameFeatures/CollectionBook"),
        new(GameFeature.Relic, "menu_relic", "icons/features/relic", "GameFeatures/Relic"),
        new(GameFeature.Mastery, "menu_mastery", "icons/features/mastery", "GameFeatures/Mastery"),
        new(GameFeature.Research, "menu_research", "icons/features/research", "GameFeatures/Research"),
        new(GameFeature.Trait, "menu_trait", "icons/features/trait", "GameFeatures/Trait"),
        new(GameFeature.Alchemy, "menu_alchemy", "icons/features/alchemy", "GameFeatures/Alchemy"),
    ];

    readonly Tile[] tiles = [.. entries.Select(static entry => new Tile(entry.Name, entry.Icon, entry.Text))];

    /// <summary>New players have enough to look at.</summary>
    public static void Open()
    {
        // Without a record the left side is null, and null >= 3 is false, so the hint about the
        // quest appears then too. Index 2 is still refused, 3 opens the menu.
        if (DBHelper.GetGameData()?.data?.quest_queue.current_quest_index >= OpensWithQuest) getInstance().Show();
        else GameFeaturesUtils.ShowGameFeatureRequireQuest(OpensWithQuest);
    }

    public override void Show()
    {
        base.Show();
        for (int i = 0; i < entries.Length; i++)
        {
            tiles[i].IsLocked = !entries[i].IsOpen;
            entries[i].ShowNoticeOn(tiles[i], entries[i].IsOpen);
        }
    }

    protected override UiNode Build()
    {
        var grid = new Grid(Columns, gapX: 12, gapY: 10);
        for (int i = 0; i < entries.Length; i++)
        {
            // Each handler needs an entry of its own: the loop's i is one shared variable, which
            // stands at entries.Length once the loop is over.
            MenuEntry entry = entries[i];
            tiles[i].OnClick = () => Click(entry);
            // Whole division gives the row: tiles 0 to 2 start at once, 3 to 5 after 0.04, 6 to 8
            // after 0.08.
            tiles[i].Add(new AnimShowUI(AnimType.Scale) { m_DelayAnim = i / Columns * RowsApart });
            grid.Add(tiles[i]);
        }
        return new PopupFrame("Home/menu") { grid };
    }

    void Click(MenuEntry entry)
    {
        // Asked afresh at the tap, not read from the tile, whose lock dates from the last Show.
        // Past this check Open cannot be null, which the call below relies on.
        if (!entry.IsOpen)
        {
            GameFeaturesUtils.ShowGameFeatureUnlockRequire(entry.Feature);
            return;
        }
        Hide();
        entry.Open!();
    }

    sealed record MenuEntry(GameFeature Feature, string Name, string Icon, string Text) : HomeFeature(Feature, Name, Icon, Text)
    {
        /// <summary>None while it is still being built.</summary>
        public Action? Open { get; init; }

        /// <summary>
        /// Open is tested first, so an entry without it stays locked whatever the player has
        /// unlocked. None belongs to no feature and skips the question to GameFeaturesUtils.
        /// </summary>
        public bool IsOpen => Open != null && (Feature == GameFeature.None || GameFeaturesUtils.IsUnlockedFeature(Feature));
    }
}
