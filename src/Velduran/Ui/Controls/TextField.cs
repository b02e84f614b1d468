using Microsoft.Xna.Framework.Input;
using Velduran.Engine;

namespace Velduran;

/// <summary>What the player writes: names, gift codes, feedback.</summary>
sealed class TextField : TouchArea
{
    readonly Label shown = new("", Theme.RowTitle.Sized(20).AsTyped()) { Stretch = Stretch.Both, Margin = new(22, 0) };
    readonly Label placeholder = new("", Theme.Note.Sized(20)) { Stretch = Stretch.Both, Margin = new(22, 0), Position = new(12, 0) };
    string text = "";
    int caret;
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

    /// <summary>With more than one, the text begins at the top and wraps, and the enter key begins the next.</summary>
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
            (text, caret) = (value, value.Length);
            Show();
            OnChanged?.Invoke();
        }
    }

    public Action? OnChanged { get; set; }

    /// <summary>The enter key, where there is only one line.</summary>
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
        Stage.Interface.Edited += Edit;
        Stage.Interface.Pasted += Paste;
        Stage.Interface.Finger.Pressed += StopWriting;
    }

    protected override void Disabled()
    {
        Stage.Interface.Typed -= Write;
        Stage.Interface.Edited -= Edit;
        Stage.Interface.Pasted -= Paste;
        Stage.Interface.Finger.Pressed -= StopWriting;
        StopWriting();
    }

    void Write(char character)
    {
        if (!isWriting) return;
        if (character == '\b') Replace(Math.Max(0, caret - 1), caret, "");
        else if (character != '\r') Insert($"{character}");
        else if (shown.Lines > 1) Insert("\n");
        else OnEnter?.Invoke();
    }

    void Edit(Keys key)
    {
        if (!isWriting) return;
        if (key == Keys.Delete) Replace(caret, Math.Min(caret + 1, text.Length), "");
        else MoveTo(key switch
        {
            Keys.Left => caret - 1,
            Keys.Right => caret + 1,
            Keys.Home => text[..caret].LastIndexOf('\n') + 1,
            Keys.End => text.IndexOf('\n', caret) is >= 0 and var end ? end : text.Length,
            Keys.Up => shown.FindBeside(caret, linesDown: -1),
            Keys.Down => shown.FindBeside(caret, linesDown: 1) - 1, // without the sign for the caret itself
            _ => caret,
        });
    }

    /// <summary>Where there is one line, the breaks between several become blanks.</summary>
    void Paste(string copied)
    {
        if (!isWriting) return;
        string lines = copied.Trim().ReplaceLineEndings("\n");
        Insert(shown.Lines > 1 ? lines : lines.Replace('\n', ' '));
    }

    /// <summary>As much as there is room for. What the game has no letters for is refused here, or nobody could read it later.</summary>
    void Insert(string added)
    {
        string written = string.Concat(added.Where(static character => character == '\n' || !char.IsControl(character)));
        string readable = string.Concat(written.Where(CanShow));
        if (readable.Length < written.Length) Toast.showToast("Common/no_such_letters");
        Replace(caret, caret, readable[..Math.Clamp(MostCharacters - text.Length, 0, readable.Length)]);
    }

    bool CanShow(char character) => character == '\n' || !char.IsSurrogate(character) && shown.Style.Font.Knows(character);

    void Replace(int from, int to, string by)
    {
        if (from == to && by == "") return;
        Text = text[..from] + by + text[to..];
        MoveTo(from + by.Length);
    }

    void MoveTo(int place)
    {
        caret = Math.Clamp(place, 0, text.Length);
        Show();
    }

    void Show()
    {
        placeholder.Active = text == "";
        shown.Set(isWriting ? text.Insert(caret, "|") : text);
    }
}
