using System.Runtime.CompilerServices;
using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>
/// A text that never leaves its box: it breaks into up to <see cref="Lines"/> lines, then its letters shrink.
/// <see cref="UiNode.Align"/> says where in the box it stands.
/// </summary>
public class Label : UiNode
{
    /// <summary>Pixels of the window that letters need to be read, however small it is.</summary>
    const float ReadableLetters = 10;

    readonly TextBlock block;
    string given;
    int lines = 1;

    public Label(string text, TextStyle style)
    {
        block = new(style);
        given = text;
        block.Set(Translated);
        Align = At.Left;
    }

    public string Text
    {
        get => block.Text.ToString();
        set
        {
            given = value;
            Put(Translated);
        }
    }

    /// <inheritdoc cref="TextBlock.Drawn"/>
    public string Drawn => block.Drawn;

    public TextStyle Style
    {
        get => block.Style;
        set
        {
            if (value == block.Style) return;
            block.Style = value;
            LayoutChanged();
        }
    }

    /// <summary>At most so many.</summary>
    public int Lines
    {
        get => lines;
        set => Change(ref lines, value);
    }

    internal TextBlock Block => block;

    /// <inheritdoc cref="TextBlock.FindBeside"/>
    public int FindBeside(int letter, int linesDown) => block.FindBeside(letter, linesDown);

    /// <summary>After a change of the language.</summary>
    public void TranslateAgain()
    {
        if (given != "") block.Set(Translated);
        block.Read(); // the separators of its numbers may be others now
        Arrange();
        LayoutChanged();
    }

    internal void WindowChanged() => LayoutChanged();

    /// <summary>For numbers that change often: makes no string, and nothing at all happens when the text is the same.</summary>
    public void Set(ReadOnlySpan<char> text)
    {
        given = "";
        Put(text);
    }

    /// <summary><c>label.Write($"{seconds:0.0} s")</c> without making a string.</summary>
    public void Write(ref DefaultInterpolatedStringHandler text)
    {
        Set(text.Text);
        text.Clear();
    }

    public override string ToString() => $"Label '{block.Text}'";

    protected override Vector2 Measure(Vector2 room)
    {
        Vector2 wanted = block.Measure(room.X, lines, LeastSize);
        if (IsSettled) Arrange(); // measuring has broken its lines for another box
        return wanted;
    }

    internal override bool CanBeNarrower => !HasFixedWidth;

    protected override void Arrange() => block.Fit(InnerSize, lines, LeastSize);

    protected override void Paint(Painter painter) => block.Draw(painter, InnerCorner, InnerSize, Align);

    float LeastSize => ReadableLetters / (Canvas?.PixelsPerPoint ?? 1);

    string Translated => block.Style.Translate?.Invoke(given) ?? given;

    void Put(ReadOnlySpan<char> text)
    {
        Vector2 before = block.NaturalSize;
        if (!block.Set(text)) return;
        if (lines == 1 && (HasFixedWidth || block.NaturalSize == before)) Arrange();
        else LayoutChanged();
    }
}
