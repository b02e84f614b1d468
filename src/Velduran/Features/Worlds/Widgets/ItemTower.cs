using Velduran.Engine;

namespace Velduran;

/// <summary>The card of a tower: its floors, its element and its price in keys, of which nobody has any.</summary>
sealed class ItemTower : ListRow
{
    public ItemTower(DBTower tower) : base(PictureOf(tower), "Default/" + tower.name_code, height: 140)
    {
        Below = new Label(string.Format(LanguageUtils.GetLocalizeShort("tower_floors", LanguageCategory.Default), tower.floor), Theme.Note);
        Right = new Button("btnTower", Style.Orange, $"{MyUtils.FormatPriceColor("0", isOk: false)}/{tower.price}", "Images/Dunmere/Common/key_" + tower.price_unit)
        {
            Width = 130, Letters = Theme.Button.AsPrice(isAffordable: false), OnClick = static () => Toast.showToast("Default/not_enough_keys", 1.5f),
        };
    }

    static Image PictureOf(DBTower tower) => new("Images/Tower/" + tower.name_code)
    {
        Size = new(112), Content = [new Image($"Images/Dunmere/Element/element_{tower.data.enemy_v}") { Size = new(44), Anchor = At.LowerRight }],
    };
}
