/*
 * Lists the enabled languages as buttons, filled again at each Show so that the blue one is the
 * language saved at that moment. A tap hands its code to LocalizeText and then hides the popup.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The languages of the game; a tap changes to one at once.</summary>
sealed class PopupLanguage() : SingletonPopup<PopupLanguage>(PopupOrder.TransparentInfo1)
{
    readonly Column listHolder = new(Theme.Gap);

    public override void Show()
    {
        base.Show();
        // The holder is kept between showings, so without this the old buttons would stay above
        // the new ones.
        listHolder.DestroyChildren();
        foreach (string code in Languages.Enabled)
            listHolder.Add(new Button("btnLanguage_" + code, code == GamePlayerPrefs.GetLocalize() ? Style.Blue : Style.Sand, Languages.NameOf(code))
            {
                Size = new(360, 80), OnClick = () => OnClickActionButton(code),
            });
    }

    protected override UiNode Build() => new PopupFrame("Settings/language", width: 520) { listHolder };

    void OnClickActionButton(string code)
    {
        LocalizeText.ChangeTo(code);
        Hide();
    }
}
