using Velduran.Engine;

namespace Velduran;

/// <summary>Explains in a sentence or two what something is.</summary>
sealed class PopupTooltip() : Bubble<PopupTooltip>(leavesFree: 220)
{
    readonly Label title = new("", Theme.Title.Sized(20)) { Lines = 2, Align = At.Middle };
    readonly Label text = new("", Theme.Warm.Sized(18)) { Lines = 6, Align = At.Middle };

    protected override UiNode Explanation => new Column { Content = [title, text] };

    /// <summary>Nothing is shown for what has no explanation.</summary>
    public static void ShowInfo(string textInfo, UiNode forObject, string name = "")
    {
        if (textInfo == "") return;
        PopupTooltip tooltip = getInstance();
        (tooltip.title.Text, tooltip.title.Active, tooltip.text.Text) = (name, name != "", textInfo);
        tooltip.ShowBeside(forObject);
    }
}
