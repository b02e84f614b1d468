/*
 * Lays out one item's picture, rarity letter and name, level bar and description at fixed places,
 * over rays in the colour of its rarity. Show fills all of it from the model and must be called
 * again when the item changes, since no model is kept; Celebrate only moves the picture and the
 * bar.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A single item in the light: its rarity, how far it has risen, and what is said of it.</summary>
sealed class ItemShowcase : Showcase
{
    /// <summary>
    /// The icon takes 136 of the slot's 178 points, about 0.76 of its side.
    /// </summary>
    readonly BaseSlotItem slotItem = new(178, iconPart: 136 / 178f) { Position = new(16, 19), IsTouchable = false };
    readonly Image letter = new(Rarity.Letter(0)) { Size = new(29, 40), Position = new(214, 20) };
    readonly Label txtRarity = new("", Theme.Title.Sized(26)) { Position = new(252, 20), Size = new(260, 40) };
    readonly FillBar txtLevel = new(Style.Blue) { Position = new(212, 70), Size = new(300, 36), Letters = Theme.Amount.Sized(19) };
    readonly Label txtDesc = new("", Theme.Warm.Sized(19)) { Position = new(214, 112), Size = new(298, 88), Lines = 3 };

    public ItemShowcase()
    {
        (Stretch, Height, RaysAt) = (Stretch.Width, 216, new(0.2f, 0.5f));
        Compose(slotItem, letter, txtRarity, txtLevel, txtDesc);
    }

    public void Show(EquipmentModel item)
    {
        int rarity = (int)item.m_Rarity, highest = EquipmentUtils.GetEquipmentMaxLevel(item);
        Color color = Rarity.Color(rarity);
        slotItem.Show(BasicSlotItem.PictureOf(item), rarity);
        letter.Show(Rarity.Letter(rarity));
        (txtRarity.Text, txtRarity.Style, RaysColor) = ($"Default/{item.m_Rarity}", txtRarity.Style.In(color), color);
        // The highest level depends on the item, so it is both the bar's end and the number after
        // the slash.
        txtLevel.SetValue(item.m_Level, highest, $"{LanguageUtils.WriteLevel(item.m_Level)}/{highest}");
        // Blue while there are levels left; at the highest level the full bar turns yellow.
        txtLevel.Fill = item.m_Level < highest ? Style.Blue : Style.Yellow;
        txtDesc.Text = $"Equipment/{item.m_NameCode}_desc";
    }

    public void Celebrate()
    {
        slotItem.Swell(1.16f);
        txtLevel.Swell(1.1f);
    }
}
