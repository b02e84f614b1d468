using Velduran.Engine;

namespace Velduran;

/// <summary>Shows what a chest or a milestone holds.</summary>
sealed class PopupTooltipItemReward() : Bubble<PopupTooltipItemReward>(leavesFree: 24)
{
    readonly GachaBoxItem cells = new() { Padding = new(0, 4, 0, 8) };

    protected override UiNode Explanation => cells;

    public static void ShowInfo(OfferData rewards, UiNode forObject)
    {
        PopupTooltipItemReward tooltip = getInstance();
        tooltip.cells.ShowOfferData(rewards);
        tooltip.ShowBeside(forObject);
    }
}
