/*
 * Shows one feature as a plate with a row of pictures above its name; HomeButtons calls Show to
 * refresh it, and a tap goes to the feature's Click.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A button that shows several things at a glance, such as which blessings are running.</summary>
sealed class IconPlate : Pressable
{
    readonly Row icons = new(gap: -1) { Anchor = At.Top, Position = new(0, 7) };

    public IconPlate(HomePlace place) : base(place.Name)
    {
        (Size, CostsNothing) = (new(170, 84), true);
        // The feature is looked up at the tap and not kept, as HomeFeatures.Replace can exchange
        // entries.
        OnClick = () => HomeFeatures.At(place).Click();
        var name = new Label(place.Text, Theme.Warm.Sized(15)) { Anchor = At.Bottom, Position = new(0, -9) };
        Compose(Look = new("ui/panel_tooltip") { Stretch = Stretch.Both, Blocks = false, Content = [icons, name] });
    }

    protected override Panel Look { get; }

    public void Show(HomeFeature entry)
    {
        Active = entry.IsOpen;
        if (!Active) return;
        // A feature without Icons gets a single picture, its current icon.
        string[] pictures = entry.Icons?.Invoke() ?? [entry.IconNow];
        while (icons.Children.Count < pictures.Length) icons.Add(new Image(pictures[0]) { Size = new(50) });
        for (int i = 0; i < pictures.Length; i++) ((Image)icons.Children[i]).Show(pictures[i]);
        this.ShowNotice(entry.Notice());
    }
}
