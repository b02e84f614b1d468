/*
 * Shows one medal's picture, name and description; Show(medal) opens the popup first and then
 * fills the nodes that Build has put into the frame.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>What a medal that is still locked is given for.</summary>
sealed class PopupMedalInfo : SingletonPopup<PopupMedalInfo>
{
    /// <summary>
    /// Kept as a field, unlike a frame made inside Build, because its title changes with each
    /// medal.
    /// </summary>
    readonly PopupFrame frame = new(width: 540) { Gap = 12 };
    readonly Image imgMedal = new("icons/features/ranking") { Size = new(136), Anchor = At.Middle };
    readonly Label txtDesc = new("", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 4, Align = At.Middle, Margin = new(8, 4) };

    public void Show(PlayerMedalModel medal)
    {
        Show();
        (frame.Title, txtDesc.Text) = (medal.name, medal.desc);
        imgMedal.Show("Images/Medals/" + medal.name_code);
    }

    protected override UiNode Build()
    {
        frame.Add(new Showcase { Stretch = Stretch.Width, Height = 180, Content = [imgMedal] });
        frame.Add(txtDesc);
        return frame;
    }
}
