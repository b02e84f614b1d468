using Velduran.Engine;

namespace Velduran;

/// <summary>Shows what a chest or a milestone holds.</summary>
sealed class PopupTooltipItemReward() : Bubble<PopupTooltipItemReward>(leavesFree: 24)
{
    const int MostInARow = 5;

    readonly Grid cells = new(MostInARow, gap: 8) { Padding = new(0, 4, 0, 8) };

    protected override UiNode Explanation => cells;

    public static void ShowInfo(OfferData rewards, UiNode forObject)
    {
        PopupTooltipItemReward tooltip = getInstance();
        tooltip.cells.Fill(rewards.GetListItems(), static (SmallReward cell, ItemRewardData reward) => cell.SetData(reward));
        tooltip.ShowBeside(forObject);
    }

    sealed class SmallReward() : ItemReward(82);
}
