using Velduran.Engine;

namespace Velduran;

/// <summary>What the player writes: names, gift codes, feedback.</summary>
sealed class TextField : TouchArea
{
    readonly Label shown = new("", Theme.RowTitle.Sized(20).AsTyped()) { Stretch = Stretch.Both, Margin = new(22, 0) };
    readonly Label placeholder = new("", Theme.Note.Sized(20)) { Stretch = Stretch.Both, Margin = new(22, 0), Position = new(12, 0) };
    string text = "";
    bool isWriting;

    /// <param name="hint">Stands there while it is empty.</param>
    public TextField(string name, string hint) : base(name)
    {
        placeholder.Text = hint;
        Size = new(320, 64);
        Compose(new Panel("ui/input_field") { Stretch = Stretch.Both, Blocks = false }, placeholder, shown);
        Show();
    }

    public int MostCharacters { get; init; } = 32;

    /// <summary>With more than one, the text begins at the top and wraps.</summary>
    public int Lines
    {
        init
        {
            shown.Lines = value;
            shown.Align = placeholder.Align = At.UpperLeft;
            shown.Margin = placeholder.Margin = new(22, 18);
        }
    }

    public string Text
    {
        get => text;
        set
        {
            text = value;
            Show();
            OnChanged?.Invoke();
        }
    }

    public Action? OnChanged { get; set; }

    /// <summary>The enter key.</summary>
    public Action? OnEnter { get; set; }

    protected override bool TakesText => true;

    public override void Click() => Focus();

    /// <summary>From now until the next touch, what is typed goes here.</summary>
    public void Focus()
    {
        isWriting = true;
        Show();
    }

    public void StopWriting()
    {
        isWriting = false;
        Show();
    }

    /// <summary>True when something is written; otherwise it shakes, says so and waits for the keys.</summary>
    public bool Insist(string reminder)
    {
        if (!string.IsNullOrWhiteSpace(text)) return true;
        this.Shake();
        Focus();
        Toast.showToast(reminder);
        return false;
    }

    protected override void Enabled()
    {
        Stage.Interface.Typed += Write;
        Stage.Interface.Finger.Pressed += StopWriting;
    }

    protected override void Disabled()
    {
        Stage.Interface.Typed -= Write;
        Stage.Interface.Finger.Pressed -= StopWriting;
        StopWriting();
    }

    void Write(char character)
    {
        if (!isWriting) return;
        if (character == '\r') OnEnter?.Invoke();
        else if (character == '\b') Text = text.Length > 0 ? text[..^1] : text;
        else if (!char.IsControl(character) && text.Length < MostCharacters) Text = text + character;
    }

    void Show()
    {
        placeholder.Active = text == "";
        shown.Set(isWriting ? text + "|" : text);
    }
}
