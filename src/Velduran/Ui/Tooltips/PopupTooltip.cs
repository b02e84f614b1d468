using Velduran.Engine;

namespace Velduran;

/// <summary>Explains in a sentence or two what something is.</summary>
sealed class PopupTooltip() : Bubble<PopupTooltip>(leavesFree: 220)
{
    readonly Label text = new("", Theme.Warm.Sized(18)) { Lines = 6, Align = At.Middle };

    protected override UiNode Explanation => text;

    /// <summary>Nothing is shown for what has no explanation.</summary>
    public static void ShowInfo(string textInfo, UiNode forObject)
    {
        if (textInfo == "") return;
        PopupTooltip tooltip = getInstance();
        tooltip.text.Text = textInfo;
        tooltip.ShowBeside(forObject);
    }
}
