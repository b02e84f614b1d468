/*
 * Checks the basic controls of the interface: buttons, toggles, drop fields, text fields, lists
 * and labels. They are put on a canvas in the running scene and used through Finger or
 * stage.Interface as a player would, and their callbacks write into told, so that one list shows
 * what was called and in which order. The last test opens the pages of the gallery in several
 * window sizes and measures their buttons.
 */
using Microsoft.Xna.Framework.Input;
using Velduran.Engine;

namespace Velduran.Tests;

public class KitTests : ScreenTest
{
    readonly Canvas canvas = new("test");
    readonly List<string> told = [];

    public KitTests() => stage.Scene.Add(canvas);

    [Fact]
    public void A_gray_button_only_refuses()
    {
        var button = new Button("buy", Style.Yellow, "3.2K") { OnClick = () => told.Add("bought"), OnRefused = () => told.Add("refused") };
        canvas.Add(button);
        Finger.Tap(button);
        // A button that is off still takes the tap, but passes it to OnRefused instead of OnClick.
        button.IsOff = true;
        Finger.Tap(button);
        Assert.Equal(["bought", "refused"], told);
    }

    [Fact]
    public void Only_the_player_changes_values_aloud()
    {
        var toggle = new Toggle("toggle", isOn => told.Add($"toggle {isOn}")) { IsOn = true };
        var field = new DropField("field", "English", "Português") { Position = new(0, 100), OnChoose = index => told.Add($"field {index}") };
        canvas.Add(toggle);
        canvas.Add(field);
        // Values set by code call nothing back, so told stays empty until the first tap.
        field.Chosen = 1;
        field.Chosen = 0;
        Assert.Empty(told);

        Assert.True(Finger.Tap(toggle) && Finger.Tap(field));
        // The tap on the field opens its choices, which need a moment before they can be tapped.
        // Each is named after the field and its index.
        Wait(0.3f);
        Assert.True(Finger.Tap((UiNode)canvas.Find("field_1")!));
        Assert.Equal(["toggle False", "field 1"], told);
        Assert.Null(canvas.Find("field_1"));
    }

    /// <summary>
    /// In the keys, &lt; is Left, ^ Home, $ End, × Delete, - Up and _ Down; text in brackets is
    /// pasted at once, and the rest is typed. "Hey &lt;&lt;d" goes back over the space and the y,
    /// so the d lands behind "He". With 11 of 12 characters used, only the 6 of a pasted 67890
    /// fits. Home goes to the start of the current line, and Up and Down keep the column.
    /// </summary>
    [Theory]
    [InlineData(1, "Hey <<d", "Hedy ", "arrows")]
    [InlineData(1, "bc^a$d^×", "bcd", "Home, End and Delete")]
    [InlineData(1, "a[ 1\n2\r\n3 ]b", "a1 2 3b", "pasted lines become one")]
    [InlineData(1, "12345678901[67890]", "123456789016", "too much is cut")]
    [InlineData(1, "a日b[日本語 \ud83d\ude00c]", "ab c", "what has no letters is refused")]
    [InlineData(9, "ab\rcd^-x", "xab\ncd", "lines, and the way up")]
    [InlineData(9, "ab\rcd<<<<_y", "ab\ncyd", "and down")]
    public void A_field_is_written_as_everywhere(int lines, string keys, string written, string why)
    {
        var field = new TextField("field", "") { Size = new(400, 300), MostCharacters = 12, Lines = lines };
        canvas.Add(field);
        Finger.Tap(field);
        string pasted = "";
        bool isCopied = false;
        foreach (char key in keys)
        {
            Wait(0.02f);
            if (key is '[' or ']')
            {
                if (key == ']') stage.Interface.Paste(pasted);
                // Gathering starts at the opening bracket and ends at the closing one, which has
                // just pasted what was gathered.
                isCopied = key == '[';
            }
            else if (isCopied) pasted += key;
            else if ("<^$×-_".IndexOf(key) is >= 0 and var number) stage.Interface.Edit(((Keys[])[Keys.Left, Keys.Home, Keys.End, Keys.Delete, Keys.Up, Keys.Down])[number]);
            else stage.Interface.Type(key);
        }
        Assert.True(field.Text == written, $"{why}: {field.Text}");
    }

    [Fact]
    public void Lists_use_their_views_again()
    {
        var list = new Column();
        canvas.Add(list);
        void Show(params string[] names) => list.Fill(names, (HeroFrame view, string name) => view.Name = name);
        Show("a", "b", "c");
        Node first = list.Children[0];
        // Views that are no longer needed are switched off and stay in the list, so three children
        // remain, and the second is switched on again for "y".
        Show("x");
        Assert.Same(first, list.Children[0]);
        Assert.Equal(["x"], list.Children.Where(view => view.Active).Select(view => view.Name));
        Show("x", "y");
        Assert.Equal(3, list.Children.Count);
        Assert.Equal("y", list.Children[1].Name);
        Assert.True(list.Children[1].Active);
    }

    [Fact]
    public void Texts_have_names_and_follow_the_language()
    {
        var label = new Label("Settings/title", Theme.Title);
        Assert.Equal("Settings", label.Text);
        GamePlayerPrefs.SaveLocalize("pt");
        // Looks the label's name up again in the language that was just saved.
        label.TranslateAgain();
        Assert.Equal("Ajustes", label.Text);
        // Written text replaces the name, so there is nothing left to translate and it must stay
        // as it is.
        label.Write($"{27}/{40}");
        label.TranslateAgain();
        Assert.Equal("27/40", label.Text);
    }

    [Fact]
    public void A_number_counts_to_its_goal_and_only_in_sight()
    {
        var label = new CountingLabel(Theme.Title);
        // The label is not on a canvas yet, so it jumps to its goal and does not call back.
        label.CountTo(5, 1, () => told.Add("never"));
        Assert.Equal("5", label.Text);
        canvas.Add(label);
        label.CountTo(105, 1, () => told.Add("there"));
        // About half the way from 5 to 105 should be done, near 55; the wide range leaves room for
        // frames and for the curve of the movement.
        Wait(0.52f);
        Assert.InRange(int.Parse(label.Text), 40, 70);
        Wait(0.6f);
        Assert.Equal("105", label.Text);
        Assert.Equal(["there"], told);
    }

    [Fact]
    public void Every_page_of_the_gallery_fits_every_window()
    {
        foreach (var (page, _) in Gallery.Pages)
            foreach (int height in (int[])[960, 1080, 1200])
            {
                // The window is set before the page is built, so that the page is laid out for
                // this height.
                stage.Interface.Window = new(540, height);
                stage.Open(Gallery.Build(Gallery.Pages, page));
                Wait(0.1f);
                foreach (Button button in All<Button>(stage.Scene))
                    Assert.True(button.Size.X >= 58 && button.Size.Y >= 58, $"{button} on {page} is {button.Size}");
            }
    }

    /// <summary>
    /// Goes through the whole tree, children before their parent. Only a node's own Active is
    /// asked, so those below an inactive parent are still found.
    /// </summary>
    internal static IEnumerable<T> All<T>(Node node) where T : Node =>
        node.Children.SelectMany(child => All<T>(child).Concat(child is T found && child.Active ? [found] : []));
}
