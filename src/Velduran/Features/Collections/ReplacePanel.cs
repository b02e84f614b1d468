using Velduran.Engine;

namespace Velduran;

/// <summary>Lies over a collection while the player chooses what makes room; a tap on it means: nothing.</summary>
sealed class ReplacePanel : TouchArea
{
    readonly ItemCollection items;
    readonly BaseSlotItem preview;

    public ReplacePanel(ItemCollection items) : base("replace")
    {
        this.items = items;
        preview = new(150, items.IconPart) { IsTouchable = false };
        (Stretch, Active) = (Stretch.Both, false);
        Compose(
            new Cutout((Picture?)null) { Stretch = Stretch.Both, Margin = new(-4, 0), Radius = 18, Color = Theme.Night * 0.88f },
            new Column(gap: 24) { Anchor = At.Middle, Content = [preview, new Label("Loadout/choose_place", Theme.Title.Sized(26)) { Margin = new(20, 0) }] });
    }

    protected override bool BackPressed()
    {
        Click();
        return true;
    }

    public void Show(CollectionModel item)
    {
        preview.Show(items.PictureOf(item), (int)item.m_Rarity);
        Active = true;
        this.StopMotions();
        Alpha = 0;
        this.FadeTo(1, 0.12f).InRealTime();
    }
}
