using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A line that the player writes: names, gift codes, feedback.</summary>
sealed class TextField : TouchArea
{
    readonly Label shown = new("", Theme.RowTitle.Sized(20).AsTyped()) { Stretch = Stretch.Both, Margin = new(22, 0) };
    readonly string hint;
    string text = "";
    bool isWriting;

    /// <param name="hint">Stands there while it is empty.</param>
    public TextField(string name, string hint) : base(name)
    {
        this.hint = hint;
        Size = new(320, 64);
        Compose(new Panel("ui/input_field") { Stretch = Stretch.Both, Blocks = false }, shown);
        Show();
    }

    public int MostCharacters { get; init; } = 32;

    public string Text
    {
        get => text;
        set
        {
            text = value;
            Show();
        }
    }

    /// <summary>The enter key.</summary>
    public Action? OnEnter { get; set; }

    public override void Click()
    {
        isWriting = true;
        Show();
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

    void StopWriting()
    {
        isWriting = false;
        Show();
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
        shown.Text = text == "" && !isWriting ? hint : isWriting ? text + "|" : text;
        shown.Style = shown.Style.In(text == "" && !isWriting ? Theme.Tan : Theme.Brown);
    }
}
