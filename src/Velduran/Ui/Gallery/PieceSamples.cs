/*
 * Builds two gallery pages, one of buttons and bars and one of inputs and texts. Buttons and
 * Inputs are separate entry points that share no state. Pieces that must be changed by a method
 * call after construction come from Round, Filled and Pill, which create, set and return one
 * control. The others are written directly in the page expression with object initializers.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Buttons, bars, badges, and everything that the player sets.</summary>
static class PieceSamples
{
    /// <summary>
    /// Collects the button styles in a grid first, then lists the larger variants and the bars in
    /// the order in which they appear on the page. Most clicks do nothing here, since the looks are
    /// what is on trial.
    /// </summary>
    public static UiNode Buttons()
    {
        var colors = new Grid(columns: 3, gap: 10);
        // The loop goes over the enum itself, so a new Style value gets its button here without a
        // change. The name is built from the style as well, so the names stay distinct.
        foreach (Style style in Enum.GetValues<Style>())
            colors.Add(new Button("btn" + style, style, style.ToString()) { Width = 180, OnClick = () => { } });
        colors.Add(new Button("btnOff", Style.Green, "Closed") { Width = 180, IsOff = true });
        var tooDear = new Row(gap: 8);
        // These styles are listed by hand, unlike above, and a new Style has to be added here to
        // be seen with a price that the player cannot pay.
        foreach (Style style in (Style[])[Style.Green, Style.Blue, Style.Yellow, Style.Orange, Style.Purple])
            tooDear.Add(new Button("btnTooDear" + style, style, "600", "icons/currency/ruby") { Width = 112, Letters = Theme.ButtonSmall.AsPrice(isAffordable: false) });
        // The notice is set by a method and not by a property, so this button needs a variable
        // before it joins the grid.
        var waiting = new Button("btnNotice", Style.Orange, "Enhance") { Width = 180 };
        waiting.ShowNotice();
        colors.Add(waiting);

        return Gallery.Page(
            new Ribbon("Buttons"),
            colors,
            Gallery.Heading("With a price, a second line, an icon"),
            new Row(gap: 10)
            {
                Content =
                [
                    new Button("btnPrice", Style.Yellow, "3.2K", "icons/currency/gold") { Height = 73 },
                    new Button("btnFight", Style.Orange, "Fight boss", "ui/boss_skull") { Size = new(190, 76), Letters = Theme.Button.Sized(20) },
                    new Button("btnFree", Style.Green, "3/3", "ui/ad") { Height = 76 },
                ],
            },
            new Row(gap: 10)
            {
                Content =
                [
                    new Button("btnSummon", Style.Purple, "Summon 35") { Size = new(280, 108), Letters = Theme.Button.Sized(27), Content = [new IconText("icons/currency/ruby", "1,500", Theme.Button.Sized(24))] },
                    new Button("btnLevel", Style.Orange, "Level up") { Size = new(280, 94), Letters = Theme.Button.Sized(27), Content = [new IconText("icons/currency/hero_upgrade", "96/80", Theme.ButtonSmall)] },
                ],
            },
            tooDear,
            new Row(gap: 24) { Content = [Round("quest", "Quests", true), Round("patrol", "Patrol"), Round("ranking", "Ranking"), Round("special_event", "Events"), new CloseButton()] },
            Gallery.Heading("Bars"),
            Filled(Style.Green, 27, 40), Filled(Style.Blue, 2, 50), Filled(Style.Yellow, 36800, 52000, 40), Filled(Style.Red, 12, 20, 26),
            new Showcase { Size = new(420, 90), Align = At.Middle, Content = [new Row(gap: 60) { Content = [Pill("gold", $"128.4K"), Pill("ruby", $"2,350")] }] });
    }

    /// <summary>
    /// Puts one input of each kind into a titled row, then the tabs and the text styles. The inputs
    /// keep their own state, and apart from the slider none of them is connected to anything on the
    /// page.
    /// </summary>
    public static UiNode Inputs()
    {
        // The label is made before the slider because the slider's handler captures it. Both then
        // go into the same Volume row, the label below and the slider at the right.
        var counted = new Label("", Theme.Body);
        // Initializers run from left to right, so setting 0.6 happens before OnChange is attached
        // and does not itself write to the label. A later change to 0.75 writes "75 %".
        var slider = new Slider { Value = 0.6f, OnChange = value => counted.Write($"{value * 100:0} %") };
        return Gallery.Page(
            new Ribbon("Inputs"),
            new ListRow(null, "On", 78) { Right = new Toggle { IsOn = true } },
            new ListRow(null, "Off", 78) { Right = new Toggle() },
            new ListRow(null, "Language") { Right = new DropField("language", "English", "Português", "Français", "Deutsch", "Español", "Italiano", "Polski") },
            new ListRow(null, "Frame rate") { Right = new ButtonTabHolder("rate", "30", "60") },
            new ListRow(null, "Volume") { Below = counted, Right = slider },
            new ListRow(null, "Name") { Right = new TextField("name", "Write a name") },
            new TabController("Summon", "Rubies", "Offers")
            {
                Height = 300, Stretch = Stretch.Width,
                Pages =
                [
                    new Label("The first page", Theme.Body), new Label("The second page", Theme.Body), new Label("The third page", Theme.Body),
                ],
            },
            Gallery.Heading("Texts"),
            new Label("Title 30", Theme.Title), new Label("Button 25", Theme.Button), new Label("Amount 18", Theme.Amount), new Label("Warm 18", Theme.Warm),
            new Label("Row title 21", Theme.RowTitle), new Label("Body 18 with <color=green>+12 %</color> and <color=#d04a3a>-3 %</color>", Theme.Body),
            new Label("Note 17", Theme.Note),
            new Label("A long explanation breaks into lines where its box ends, and only when there are too many of them its letters become smaller.", Theme.Body)
            { Stretch = Stretch.Width, Lines = 4 });
    }

    /// <summary>
    /// ShowNotice is called with false too, so the button's notice is stated in both cases and does
    /// not depend on its default.
    /// </summary>
    static RoundButton Round(string icon, string text, bool waits = false)
    {
        var button = new RoundButton("btn_" + icon, "icons/features/" + icon, text);
        button.ShowNotice(waits);
        return button;
    }

    /// <summary>
    /// Takes the raw amount and the limit and leaves the share to the bar: 27 of 40 is 67.5
    /// percent, 2 of 50 is 4 percent and shows an almost empty bar. The width is fixed, so bars of
    /// different height still line up.
    /// </summary>
    static FillBar Filled(Style fill, int value, int of, float height = 30)
    {
        var bar = new FillBar(fill) { Width = 412, Height = height };
        bar.SetValue(value, of);
        return bar;
    }

    /// <summary>
    /// The parameter is the handler of an interpolated string, so callers must write $"2,350" even
    /// without a hole in it; a plain string does not convert. The text is then built straight into
    /// the handler instead of into a string first.
    /// </summary>
    static CurrencyPill Pill(string currency, System.Runtime.CompilerServices.DefaultInterpolatedStringHandler amount)
    {
        var pill = new CurrencyPill("pill_" + currency, "icons/currency/" + currency, 140);
        // The handler is a struct with a buffer, so it is passed by reference to work on this one
        // and not on a copy. It should be written once and not used afterwards.
        pill.Write(ref amount);
        return pill;
    }
}
