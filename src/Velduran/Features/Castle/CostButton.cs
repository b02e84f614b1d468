using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>A deed with its price below; gray, and the price red, when the player has too little.</summary>
sealed class CostButton : Button
{
    static readonly Color lacking = new(255, 128, 108);

    readonly IconText cost = new("ui/lock", "", Theme.Button.Sized(22), iconSize: 30);

    public CostButton(string name, string text) : base(name, Style.Green, text)
    {
        Letters = Theme.Button.Sized(26);
        Add(cost);
    }

    public void ShowCost(string icon, string amount, bool isEnough)
    {
        (cost.Icon, cost.Text, IsOff) = (icon, amount, !isEnough);
        cost.Label.Style = cost.Label.Style.In(isEnough ? Color.White : lacking);
    }
}
