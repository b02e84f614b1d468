/*
 * Fills one shared bubble with rewards, from an offer or from a plain list, and shows it beside an
 * element. For a spot in the world, an empty node inside the popup plays the part of that element.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Shows what a chest or a milestone holds.</summary>
sealed class PopupTooltipItemReward() : Bubble<PopupTooltipItemReward>(leavesFree: 24)
{
    readonly GachaBoxItem cells = new() { Padding = new(0, 4, 0, 8) };
    readonly UiNode objectCenter = new();

    protected override UiNode Explanation => cells;

    public static void ShowInfo(OfferData rewards, UiNode forObject)
    {
        PopupTooltipItemReward tooltip = getInstance();
        tooltip.cells.ShowOfferData(rewards);
        tooltip.ShowBeside(forObject);
    }

    public static void ShowInfo(IEnumerable<ItemRewardData> rewards, UiNode forObject)
    {
        PopupTooltipItemReward tooltip = getInstance();
        tooltip.cells.ShowRewards(rewards);
        tooltip.ShowBeside(forObject);
    }

    /// <summary>Beside something that stands in the world.</summary>
    public static void ShowInfo(OfferData rewards, Vector2 worldPosition)
    {
        PopupTooltipItemReward tooltip = getInstance();
        ShowInfo(rewards, tooltip.objectCenter);
        // The bubble has been placed once by the node's former position; AfterFrame in the base
        // places it again and so picks up this one.
        tooltip.objectCenter.Position = tooltip.PointOf(worldPosition);
    }

    /// <summary>
    /// The base hides the bubble when its target is not awake, so the node belongs to the popup
    /// itself.
    /// </summary>
    protected override void Created() => Add(objectCenter);
}
