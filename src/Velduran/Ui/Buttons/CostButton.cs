using Velduran.Engine;

namespace Velduran;

/// <summary>A deed with its price below; gray, and the price red, when the player has too little.</summary>
sealed class CostButton : Button
{
    readonly CostLine cost = new();

    public CostButton(string name, string text) : base(name, Style.Green, text)
    {
        Letters = Theme.Button.Sized(26);
        Add(cost);
    }

    public void ShowCost(string icon, string amount, bool isEnough)
    {
        cost.Show(icon, amount, isEnough);
        IsOff = !isEnough;
    }
}

/// <summary>The price on a button, red when the player has too little.</summary>
sealed class CostLine : UiNode
{
    readonly IconText cost = new("ui/lock", "", Theme.Button.Sized(22), iconSize: 30);

    public CostLine() => Compose(cost);

    public void Show(string icon, string amount, bool isEnough)
    {
        (cost.Icon, cost.Text) = (icon, amount);
        cost.Label.Style = cost.Label.Style.AsPrice(isEnough);
    }
}
