/*
 * Shows a picture on a round medal plate with a shortened count below it. SetElement and SetMedal
 * only choose the picture path and pass on to Show, which any other picture can use directly.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Something that heroes grow by, on a round plate with how much of it there is.</summary>
sealed class HeroElement : UiNode
{
    readonly Image imgElement = new("ui/lock") { Size = new(50), Anchor = At.Middle };
    readonly Label txtCount = new("", Theme.Amount) { Width = 72, Anchor = At.Bottom, Position = new(0, 6), Align = At.Middle };

    public HeroElement()
    {
        Size = new(72);
        Compose(new Image("Images/Dunmere/Element/hero_medal_bg") { Stretch = Stretch.Both }, imgElement, txtCount);
    }

    public void SetElement(int elementId, int count, bool hide) => Show("Images/Dunmere/Element/element_" + elementId, count, hide);

    public void SetMedal(int medal, bool hide) => Show("Images/Dunmere/Element/medal", medal, hide);

    /// <summary>
    /// The flag hide takes away only the count; the picture and the plate stay.
    /// </summary>
    public void Show(string picture, int count, bool hide = false)
    {
        imgElement.Show(picture);
        (txtCount.Text, txtCount.Active) = (Readable.Short(count), !hide);
    }
}
