using Velduran.Engine;

namespace Velduran;

/// <summary>How something is played, on a few pages with a large picture each.</summary>
abstract class PopupGuide<T>(string title, params (string Picture, string Text)[] pages) : SingletonPopup<T> where T : PopupGuide<T>, new()
{
    readonly Image picture = new(pages[0].Picture) { Size = new(532, 280) };
    readonly Label text = new("", Theme.RowTitle) { Stretch = Stretch.Width, Height = 110, Lines = 3, Align = At.Middle, Margin = new(8, 0) };
    readonly Button btnOk = new("btnOk", Style.Green) { Size = new(240, 80) };
    int currentGuide;

    bool IsAtLast => currentGuide == pages.Length - 1;

    protected override UiNode Build()
    {
        btnOk.OnClick = OnClickOk;
        return new PopupFrame(title) { picture, text, btnOk };
    }

    public override void Show()
    {
        base.Show();
        ShowGuide(0);
    }

    void OnClickOk()
    {
        if (IsAtLast) Hide();
        else ShowGuide(currentGuide + 1);
    }

    void ShowGuide(int page)
    {
        currentGuide = page;
        picture.Show(pages[page].Picture);
        (text.Text, btnOk.Text) = (pages[page].Text, IsAtLast ? "Common/ok" : "Common/next");
    }
}
