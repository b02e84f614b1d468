/*
 * Composes the purse, title ribbon, info button and close button at the top of a page. ShowAmount
 * remembers the last amount, so that the purse bumps when a new one differs. The close button
 * hides the popup in which the header hangs, and the info button stays inactive unless OnInfo is
 * set.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The top of a building's page: what is spent there, its name, and the way out. Nothing beneath the page is drawn.</summary>
sealed class BuildingHeader : Panel
{
    readonly Ribbon ribbon;
    readonly CurrencyPill purse;
    readonly InfoButton info = new("btnInfo") { Anchor = At.UpperRight, Position = new(-92, 18), Active = false };
    /// <summary>
    /// -1 means that nothing is written yet, so the first amount appears without a bump.
    /// </summary>
    long shown = -1;

    public BuildingHeader(string title, Style style, string currency) : base("ui/header_bar")
    {
        (Stretch, Height) = (Stretch.Width, 92);
        purse = new("purse", "icons/currency/" + currency, width: 130) { HasPlus = false, Position = new(26, 22) };
        ribbon = new(title) { Style = style, Width = 322, Anchor = At.Top, Position = new(0, 20) };
        Compose(purse, ribbon, info, new CloseButton { Anchor = At.UpperRight, Position = new(-6, 6), OnClick = () => Above<Popup>()?.Hide() });
    }

    public string Title { set => ribbon.Text = value; }

    public Action OnInfo { init => (info.OnClick, info.Active) = (value, true); }

    public void ShowAmount(long amount)
    {
        if (shown >= 0 && amount != shown && IsAwake) purse.Bump();
        shown = amount;
        purse.Write($"{Readable.Number(amount)}");
    }

    protected override void Created() => Canvas!.HidesTheRest = true;
}
