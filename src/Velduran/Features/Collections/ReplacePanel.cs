/*
 * Covers a collection with a preview of the item that needs a place, its name, three bobbing
 * arrows and a cancel button. It is built inactive; Show fills in the item, switches the panel on
 * and fades it in. Cancel calls the panel's own Click, so it takes the same way as a tap on the
 * panel.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Lies over a collection while the player chooses above it what makes room; a tap on it means: nothing.</summary>
sealed class ReplacePanel : TouchArea
{
    readonly ItemCollection items;
    readonly BaseSlotItem preview;
    readonly Label name = new("", Theme.Title.Sized(28));

    public ReplacePanel(ItemCollection items) : base("replace")
    {
        this.items = items;
        // Not touchable itself, so that a tap on the picture can count as one on the panel.
        preview = new(176, items.IconPart) { IsTouchable = false };
        (Stretch, Active) = (Stretch.Both, false);
        var cancel = new Button("btnCancel", Style.Sand, "Common/cancel") { Size = new(260, 84), Letters = Theme.Button.Sized(27), IsBack = true, OnClick = Click };
        Compose(new Showcase
        {
            Stretch = Stretch.Both, RaysAt = new(0.5f, 0.48f),
            Content =
            [
                new Column(gap: 26)
                {
                    Stretch = Stretch.Both, Align = At.Middle,
                    Content =
                    [
                        new Row(gap: 120) { Arrow(), Arrow(), Arrow() },
                        new Label("Loadout/choose_place", Theme.Title.Sized(27)) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle, Margin = new(30, 0, 30, 16) },
                        preview, name, cancel,
                    ],
                },
            ],
        });
    }

    public void Show(CollectionModel item)
    {
        preview.SetItem(items.PictureOf(item), item.m_Level, (int)item.m_Rarity);
        (name.Text, name.Style) = (items.TextOf(item), name.Style.In(Rarity.Color((int)item.m_Rarity)));
        Active = true;
        // A fade left from an earlier Show would go on changing Alpha beside the new one, so it is
        // stopped before Alpha goes back to 0.
        this.StopMotions();
        Alpha = 0;
        this.FadeTo(1, 0.12f).InRealTime();
    }

    /// <summary>To the places above, which wobble.</summary>
    static Image Arrow()
    {
        var arrow = new Image("ui/arrow_up") { Size = new(60) };
        arrow.Add(new FloatingEffect { amplitude = 14, period = 0.9f });
        return arrow;
    }
}
