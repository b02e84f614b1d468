using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The button of this game: <c>new Button("btnClaim", Style.Green, "Claim") { OnClick = Claim }</c>.
/// What lies on it stands in a column: the text first, then for example a price.
/// </summary>
class Button : Pressable
{
    const string Closed = "ui/btn_disable_long";

    readonly Image face;
    readonly Label label;
    readonly Image icon;
    readonly Row line;
    readonly Column column;
    Style style;
    TextStyle letters = Theme.Button;
    string word = "";
    bool isOff;

    public Button(string name, Style style, string text = "", string icon = "") : base(name)
    {
        this.style = style;
        label = new(text, letters) { Stretch = Stretch.Width }; // so that a long text shrinks instead of running over the edge
        this.icon = new("ui/check") { Size = new(letters.Size * 1.25f) };
        line = new Row(gap: 8) { Content = [this.icon, label] };
        // The lip of the face lies below, so the middle of what is on it is 4 higher.
        column = new Column(gap: 0) { Stretch = Stretch.Both, Align = At.Middle, Padding = new(14, 2, 14, 10), Content = [line] };
        face = new(FaceOf(style)) { Stretch = Stretch.Both };
        Look = new() { Stretch = Stretch.Both, Content = [face, column] };
        Compose(Look);
        Icon = icon;
        Text = text;
        (Width, Height) = (170, 68);
    }

    protected override UiNode Look { get; }

    protected override Node Inside => column;

    public string Text
    {
        get => label.Text;
        set
        {
            string before = word;
            word = value.Contains('/') && char.IsAsciiLetter(value[0]) ? value : ""; // a number is none: prices rise with every tap
            if (IsAwake && word != before) ChangeMeaning();
            label.Text = value;
            label.Active = value != "";
            line.Active = label.Active || icon.Active;
        }
    }

    /// <summary>The name of a picture before the text; none when empty.</summary>
    public string Icon
    {
        set
        {
            icon.Active = value != "";
            if (icon.Active) icon.Show(value);
            line.Active = label.Active || icon.Active;
        }
    }

    public TextStyle Letters
    {
        set
        {
            letters = value;
            icon.Size = new(value.Size * 1.25f);
            ShowState();
        }
    }

    public Style Style
    {
        set
        {
            style = value;
            ShowState();
        }
    }

    /// <summary>Gray; a tap only shakes it and calls <see cref="OnRefused"/>.</summary>
    public bool IsOff
    {
        get => isOff;
        set
        {
            isOff = value;
            ShowState();
        }
    }

    public Action? OnRefused { get; set; }

    public override void Click()
    {
        if (!isOff)
        {
            base.Click();
            return;
        }
        Look.Shake();
        OnRefused?.Invoke();
    }

    protected override bool LightsUp => !isOff;

    void ShowState()
    {
        face.Show(isOff ? Closed : FaceOf(style));
        label.Style = isOff ? letters with { Color = Theme.Pale, Outline = Theme.Plum } : letters;
    }

    protected static string FaceOf(Style style) => style switch
    {
        Style.Green => "ui/btn_green",
        Style.Blue => "ui/btn_blue",
        Style.Yellow => "ui/btn_yellow",
        Style.Orange => "ui/btn_orange",
        Style.Purple => "ui/btn_purple",
        Style.Red => "ui/btn_red",
        Style.Sand => "ui/btn_sand",
        _ => Closed,
    };
}
