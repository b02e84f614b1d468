/*
 * Builds a framed list with one row for each pair of icon and text, in the order given to the
 * constructor.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>How something grows, in a few sentences with a picture each.</summary>
abstract class PopupInformation<T>(string title, params (string Icon, string Text)[] lines) : SingletonPopup<T> where T : PopupInformation<T>, new()
{
    protected override UiNode Build() => new PopupFrame(title, width: 570) { Gap = 8, Content = lines.Select(NewLine) };

    /// <summary>
    /// Subclasses override this to draw something other than a plain image; the icon string is
    /// passed on just as it was given.
    /// </summary>
    protected virtual UiNode PictureOf(string icon) => new Image(icon) { Size = new(60) };

    UiNode NewLine((string Icon, string Text) line) => new Panel("ui/panel_row")
    {
        Stretch = Stretch.Width, Height = 108,
        Content =
        [
            new Row(Theme.IconGap)
            {
                Stretch = Stretch.Both, Padding = new(18, 4, 18, 10),
                Content = [PictureOf(line.Icon), new Label(line.Text, Theme.Body) { Stretch = Stretch.Width, Lines = 3 }],
            },
        ],
    };
}
