/*
 * Leads through the pages with one button that goes on and, on the last page, closes. Every
 * opening starts at the first page, and ShowGuide alone changes picture, dots, text and button
 * together. At least one page is needed, since Show reads pages[0] at once.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>How something is played, on a few pages with a large picture each.</summary>
abstract class PopupGuide<T>(string title, params (string Picture, string Text)[] pages) : SingletonPopup<T> where T : PopupGuide<T>, new()
{
    readonly UiNode easel = new();
    readonly Cutout[] dots = [.. pages.Select(static _ => new Cutout((Picture?)null) { Size = new(16), Radius = 8 })];
    readonly Label text = new("", Theme.RowTitle) { Stretch = Stretch.Width, Height = 110, Lines = 3, Align = At.Middle, Margin = new(8, 0) };
    readonly Button btnOk = new("btnOk", Style.Green) { Size = new(240, 80), CostsNothing = true };
    int currentGuide;

    /// <summary>
    /// Pages count from 0: of three, the last is 2.
    /// </summary>
    bool IsAtLast => currentGuide == pages.Length - 1;

    protected override UiNode Build()
    {
        btnOk.OnClick = OnClickOk;
        return new PopupFrame(title) { easel, text, new Row(gap: 12) { Content = dots }, btnOk };
    }

    public override void Show()
    {
        base.Show();
        ShowGuide(0);
    }

    protected virtual UiNode Illustrate(string picture) => new Image(picture) { Size = new(532, 280) };

    void OnClickOk()
    {
        if (IsAtLast) Hide();
        else ShowGuide(currentGuide + 1);
    }

    void ShowGuide(int page)
    {
        // Set before the button's text is chosen below, because IsAtLast reads it.
        currentGuide = page;
        // The easel holds one picture at a time; without this they would pile up page by page.
        easel.DestroyChildren();
        easel.Add(Illustrate(pages[page].Picture));
        for (int dot = 0; dot < dots.Length; dot++) dots[dot].Color = dot == page ? Theme.Brown : Theme.Tan * 0.35f;
        (text.Text, btnOk.Text) = (pages[page].Text, IsAtLast ? "Common/ok" : "Common/next");
    }
}
