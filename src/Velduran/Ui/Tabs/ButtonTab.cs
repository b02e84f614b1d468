namespace Velduran;

/// <summary>One of the buttons of a <see cref="ButtonTabHolder"/>; blue while it is the chosen one.</summary>
sealed class ButtonTab : LockButton
{
    public ButtonTab(string name, int tabId, string text) : base(name, Style.Sand, text) =>
        (this.tabId, Size, Letters) = (tabId, new(86, 72), Theme.Button.Sized(22));

    public int tabId { get; }

    public void SetSelected(bool isSelected) => Style = isSelected ? Style.Blue : Style.Sand;
}
