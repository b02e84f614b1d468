/*
 * The base of the test panel's pages: a column of full width, with static helpers that make
 * headings, rows, switches, button grids and number editors. Subclasses call them while they are
 * constructed, and Line is the row beneath both Switch and Editor. Editor ties a text field to a
 * TestValue, which alone decides what is accepted.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A page of the test panel, and the pieces that they are all made of.</summary>
abstract class TestPage : Column
{
    const float RowHeight = 76;

    protected TestPage() : base(gap: 6) => (Stretch, Padding) = (Stretch.Width, new(0, 4, 0, 12));

    protected static Label Heading(string text) => new(text, Theme.RowTitle.Sized(25).In(Theme.Tan)) { Stretch = Stretch.Width, Margin = new(8, 12, 8, 2) };

    protected static ListRow Line(string title, UiNode right, string icon = "") =>
        new(icon == "" ? null : new Image(icon) { Size = new(48) }, title, RowHeight) { Right = right };

    protected static ListRow Switch(string title, bool isOn, Action<bool> set) => Line(title, new Toggle(title, set) { IsOn = isOn });

    protected static Grid Buttons(Style style, params IEnumerable<(string Title, Action Click)> buttons) => new(columns: 3, gap: 5)
    {
        Stretch = Stretch.Width, Align = At.UpperLeft,
        Content = [.. buttons.Select(button => new Button(button.Title, style, button.Title)
        {
            Stretch = Stretch.Width, Width = float.NaN, Height = 64, Letters = Theme.ButtonSmall.Sized(19), OnClick = button.Click,
        })],
    };

    /// <summary>What is typed counts at the enter key or the button.</summary>
    /// <param name="changed">For whatever shows the number.</param>
    protected static ListRow Editor(TestValue value, Action? changed = null)
    {
        var field = new TextField("edit_" + value.Name, "") { Size = new(176, 58), Text = value.Text, MostCharacters = 19 };
        field.OnEnter = () =>
        {
            field.StopWriting();
            if (value.TrySet(field.Text))
            {
                // Runs only after the value has been taken, so the callback can read the new
                // number back.
                changed?.Invoke();
                Claiming.TellPaid();
            }
            else
            {
                field.Shake();
                Toast.showToast($"It takes a whole number from {value.Least:N0} to {value.Most:N0}", 3, ToastType.Warning);
            }
            // Read back from the value in both cases: a refused entry gives way to the number that
            // still holds.
            field.Text = value.Text;
        };
        // The button copies the field's handler as it is now, so OnEnter has to be assigned before
        // this line, or a click would do nothing.
        var set = new Button("set_" + value.Name, Style.Green, "Set") { Size = new(72, 60), Letters = Theme.ButtonSmall, OnClick = field.OnEnter };
        ListRow line = Line(value.Title, new Row(gap: 4) { field, set }, value.Icon);
        line.Title.Style = Theme.RowTitle.Sized(18); // so that the longest names end before the field
        return line;
    }
}
