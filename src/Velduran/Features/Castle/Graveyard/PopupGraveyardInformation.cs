using Velduran.Engine;

namespace Velduran;

/// <summary>How to dig, on two pages.</summary>
sealed class PopupGraveyardInformation : SingletonPopup<PopupGraveyardInformation>
{
    const int LastGuide = 2;

    readonly Image picture = new("banners/graveyard_guide_1") { Size = new(532, 280) };
    readonly Label text = new("", Theme.RowTitle) { Stretch = Stretch.Width, Height = 110, Lines = 3, Align = At.Middle, Margin = new(8, 0) };
    readonly Button btnOk = new("btnOk", Style.Green) { Size = new(240, 80) };
    int currentGuide;

    protected override UiNode Build()
    {
        btnOk.OnClick = OnClickOk;
        return new PopupFrame("Graveyard/title") { picture, text, btnOk };
    }

    public override void Show()
    {
        base.Show();
        ShowGuide(1);
    }

    void OnClickOk()
    {
        if (currentGuide < LastGuide) ShowGuide(currentGuide + 1);
        else Hide();
    }

    void ShowGuide(int page)
    {
        currentGuide = page;
        picture.Show($"banners/graveyard_guide_{page}");
        (text.Text, btnOk.Text) = ($"Graveyard/guide_{page}", page < LastGuide ? "Common/next" : "Common/ok");
    }
}
