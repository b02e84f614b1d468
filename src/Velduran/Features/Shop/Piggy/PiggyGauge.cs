/*
 * Draws a bar between two ruby counts, with a bubble that follows the bar's end and tells the
 * count reached. SetRubies stores both counts and must come before ShowPart, which reckons with
 * them. ShowPart sets everything anew from its argument, so an animation can call it for each
 * step.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The rubies in the bank, between what it began with and what it holds when full. A bubble rides the end of the bar.</summary>
sealed class PiggyGauge : Panel
{
    const float BarLeft = 26, BarWidth = 394, BubbleWidth = 160;

    readonly FillBar bar = new(Style.Red) { Size = new(BarWidth, 38), Position = new(BarLeft, 84) };
    readonly IconText amount = new("icons/currency/ruby", "", Theme.RowTitle.Sized(26), iconSize: 32) { Anchor = At.Middle, Position = new(0, -6) };
    readonly Label complete = new("Shop/piggy_full", Theme.Gain.Sized(26)) { Anchor = At.Middle, Position = new(0, -6) };
    readonly Label start = new("", Theme.Warm) { Position = new(30, 126) };
    readonly Label goal = new("", Theme.Button.Sized(23).In(Theme.Gold)) { Size = new(108, 32), Position = new(418, 122), Align = At.Middle };
    readonly Image heap = new("banners/ruby_5") { Size = new(100), Position = new(422, 18) };
    readonly UiNode bubble;
    int least, most;

    public PiggyGauge() : base("ui/panel_dark")
    {
        Size = new(532, 166);
        bubble = new() { Size = new(BubbleWidth, 66), Content = [new Image("ui/count_bubble") { Stretch = Stretch.Both }, amount, complete] };
        Compose(bar, heap, start, goal, bubble);
    }

    public void SetRubies(int atStart, int whenFull)
    {
        (least, most) = (atStart, whenFull);
        (start.Text, goal.Text) = (Readable.Number(least), Readable.Number(most));
    }

    public void ShowPart(float part)
    {
        bool isFull = part >= 1;
        (bar.Part, amount.Active, complete.Active, heap.Scale) = (part, !isFull, isFull, new(isFull ? 1.1f : 1));
        // The cast cuts off decimals, so the small addend keeps a float product such as 299.9999
        // from losing a ruby. From 200 to 500, a part of 0.5 gives 350.
        amount.Label.Write($"{least + (int)((most - least) * part + 0.001f):N0}");
        // Centres the bubble on the bar's end but holds it between 12 and 256: half full gives
        // 143, while empty (-54) and full (340) are pulled back to the limits.
        bubble.Position = new(Math.Clamp(BarLeft + BarWidth * part - BubbleWidth / 2, 12, BarLeft + BarWidth - BubbleWidth - 4), 15);
    }
}
