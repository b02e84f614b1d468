using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Whole popups, put together as a screen does it.</summary>
static class PopupSamples
{
    public static UiNode Build() => Gallery.Page(
        new Ribbon("Popups"),
        Opener("Settings", Settings), Opener("Menu", Menu), Opener("Message", Message));

    public static PopupFrame Settings() => new("Settings")
    {
        Gap = 6,
        Content =
        [
            Switch("Sound", true), Switch("Music", true), Switch("Vibration", false), Switch("Damage numbers", true),
            new ListRow(null, "Language") { Right = new DropField("language", "English", "Português") },
            new ListRow(null, "Frame rate") { Right = new Choice("rate", "30", "60", "120") { Chosen = 1 } },
            new UiNode { Height = 8 },
            new Row(gap: 8)
            {
                Content =
                [
                    new Button("support", Style.Blue, "Support") { Size = new(262, 74) },
                    new Button("privacy", Style.Blue, "Privacy") { Size = new(262, 74) },
                ],
            },
            new UiNode { Height = 4 },
            new Label("Version 1.0.0", Theme.Note),
        ],
    };

    public static PopupFrame Menu()
    {
        var tiles = new Grid(columns: 3, gapX: 12, gapY: 10);
        foreach (var (icon, text, waits) in new[]
                 {
                     ("mail", "Mail", true), ("battle_pass", "Season pass", true), ("arena", "Arena", false), ("collection_book", "Collection", false),
                     ("relic", "Relics", false), ("talent", "Talents", true), ("mastery", "Mastery", false), ("research", "Research", false),
                     ("trait", "Traits", false), ("alchemy", "Alchemy", false), ("ad_rewards", "Free gifts", true), ("gift_code", "Gift code", false),
                 })
        {
            var tile = new Tile("menu_" + icon, "icons/features/" + icon, text);
            tile.ShowNotice(waits);
            tiles.Add(tile);
        }
        return new("Menu") { tiles };
    }

    public static PopupFrame Message() => new("Leave the game?", width: 540, hasClose: false)
    {
        FrameHeight = 336,
        Content =
        [
            new Label("Your progress is saved.", Theme.RowTitle) { Stretch = Stretch.Both, Lines = 3, Align = At.Middle },
            new Row(gap: 16)
            {
                Content =
                [
                    new Button("btnCancel", Style.Gray, "Stay") { Size = new(220, 76), IsBack = true },
                    new Button("btnConfirm", Style.Green, "Leave") { Size = new(220, 76) },
                ],
            },
        ],
    };

    static ListRow Switch(string title, bool isOn) => new(null, title, 78) { Right = new Toggle(title) { IsOn = isOn } };

    static Button Opener(string title, Func<PopupFrame> build)
    {
        var button = new Button("open_" + title, Style.Blue, title) { Width = 280 };
        button.OnClick = () =>
        {
            PopupFrame popup = build();
            popup.OnClose = () => popup.Close(popup.Destroy);
            foreach (string name in (string[])["btnCancel", "btnConfirm"])
                if (popup.Find(name) is Button answer) answer.OnClick = popup.OnClose;
            button.Canvas!.Add(popup);
        };
        return button;
    }
}
