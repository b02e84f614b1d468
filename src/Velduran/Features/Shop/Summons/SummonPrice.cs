using Velduran.Engine;

namespace Velduran;

/// <summary>So many items for so much. What the player cannot pay is red and still answers: a tap says where to get more.</summary>
sealed class SummonPrice : Button
{
    readonly Label count = new("", Theme.Button.Sized(21).In(Theme.Cream)), price = new("", Theme.Button.Sized(22));

    public SummonPrice(string name, Style style, string currency) : base(name, style) =>
        Add(new Row(gap: 7) { Content = [count, new Image("icons/currency/" + currency) { Size = new(30) }, price] });

    public bool IsAffordable { get; private set; }

    public void Show(int items, int cost, double held)
    {
        IsAffordable = held >= cost;
        count.Write($"×{items}");
        price.Write($"{cost:N0}");
        price.Style = price.Style.AsPrice(IsAffordable);
    }
}
