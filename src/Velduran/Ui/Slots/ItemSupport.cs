using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

enum SupportDataDisplayType { Normal, Better, Worse }

/// <summary>One stat of an item, as it compares with that of another.</summary>
/// <param name="type">"gear" or "weapon".</param>
sealed record ItemSupportData(string key, float value, string type, int hero_class)
{
    public SupportDataDisplayType displayType { get; init; }
}

/// <summary>A stat of an item over a bar of how far it could go; its value is green or red beside a worse or better item.</summary>
sealed class ItemSupport : Column
{
    readonly Label txtTitle = new("", Theme.Body) { Stretch = Stretch.Width }, txtValue = new("", Theme.RowTitle);
    readonly FillBar fillBar = new(Style.Blue) { Stretch = Stretch.Width, Height = 22, Active = false };

    public ItemSupport() : base(gap: 2)
    {
        Stretch = Stretch.Width;
        Compose(new Row { Stretch = Stretch.Width, Padding = new(6, 0), Content = [txtTitle, txtValue] }, fillBar);
    }

    /// <summary>Gear gives shares, but for attack and health.</summary>
    public void SetValue(string title, float value, string gearType)
    {
        string key = title.ToLowerInvariant();
        decimal rounded = Math.Round((decimal)value, 2);
        txtTitle.Text = LanguageUtils.GetLocalizeShort(key);
        txtValue.Text = FormattableString.Invariant(gearType == "gear" && key is not ("attack" or "dmg" or "hp") ? $"{rounded * 100:0}%" : (FormattableString)$"{rounded:0.##}");
    }

    /// <param name="colour">Of the bar.</param>
    public void SetValue(ItemSupportData data, Color colour)
    {
        SetValue(data.key, data.value, data.type);
        fillBar.Active = true;
        fillBar.SetValue(data.value, ItemUtils.GetMaxStat(data.type, data.hero_class, data.key), text: "");
        fillBar.setFillColor(colour);
        txtValue.Style = Theme.RowTitle.In(data.displayType switch
        {
            SupportDataDisplayType.Better => Theme.Green,
            SupportDataDisplayType.Worse => Theme.Red,
            _ => Theme.Brown,
        });
    }
}
