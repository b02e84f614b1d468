/*
 * Makes a card for every announced back room that passes a filter, with the wings in the order of
 * their enum and the rooms by title. It serves two pages of the panel. With leavesPanel the wings
 * get headings and all popups close before a door opens; without it the panel stays, so that
 * several doors can be tried in a row.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Every <see cref="BackRoom"/> of some wings, with a button for each door.</summary>
sealed class UITestRooms : TestPage
{
    /// <param name="leavesPanel">The panel and whatever else is open make way before a door opens.</param>
    public UITestRooms(Func<Wing, bool> isListed, bool leavesPanel)
    {
        foreach (var wing in Announced.All<BackRoom>().Where(room => isListed(room.Wing)).GroupBy(static room => room.Wing).OrderBy(static wing => wing.Key))
        {
            if (leavesPanel) Add(Heading(wing.Key.ToString()));
            foreach (BackRoom room in wing.OrderBy(static room => room.Title, StringComparer.Ordinal)) Add(Card(room, leavesPanel));
        }
    }

    /// <summary>
    /// Joined delegates run from left to right: MakeWay comes first, or it would close the very
    /// popup that the door has just opened.
    /// </summary>
    static Panel Card(BackRoom room, bool leavesPanel) => new("ui/panel_row")
    {
        Name = room.Title, Stretch = Stretch.Width, Padding = new(14, 10, 14, 16),
        Content =
        [
            new Column(gap: 6)
            {
                Stretch = Stretch.Width,
                Content =
                [
                    new Label(room.Title, Theme.RowTitle) { Stretch = Stretch.Width, Margin = new(6, 0) },
                    Buttons(leavesPanel ? Style.Blue : Style.Orange, room.Doors().Select(door => (door.Title, leavesPanel ? MakeWay + door.Open : door.Open))),
                ],
            },
        ],
    };

    static void MakeWay() => PopupManager.getInstance().HideAll();
}
