using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Tasks one below the other: what is ready first, what is claimed last. Put it into a <see cref="Scroll"/>.</summary>
/// <param name="tasks">As they stand now; asked again after every claim.</param>
class ClaimList<TRow>(Func<IEnumerable<Claimable>> tasks) : Column(RowGap) where TRow : ClaimRow, new()
{
    const float RowGap = 6, ForSigns = 6, SlideSeconds = 0.2f;

    /// <summary>After a claim, for what else the screen shows.</summary>
    public Action? OnChanged { get; init; }

    /// <summary>After a claim, when its rewards have been shown.</summary>
    public Action? OnRevealed { get; init; }

    IEnumerable<TRow> Rows => Children.OfType<TRow>().Where(static row => row.Active);

    /// <summary>In a scroll that takes the room that is left; the signs on the corners of its rows are not cut off.</summary>
    /// <param name="sticksOut">Its rows are as wide as what stands above it.</param>
    public Scroll InScroll(bool sticksOut = false)
    {
        (Stretch, Padding) = (Stretch.Width, new(ForSigns, ForSigns));
        return new() { Stretch = Stretch.Both, Margin = new(sticksOut ? -ForSigns : 0, 0), Content = [this] };
    }

    public void UpdateUI() => Fill(tasks().OrderBy(static task => task.State), (TRow row, Claimable task) =>
    {
        (row.OnChanged, row.OnRevealed) = (AfterClaim, OnRevealed);
        row.Show(task);
    });

    public void ShowFromTop()
    {
        UpdateUI();
        Above<Scroll>()?.Offset = 0;
    }

    /// <summary>Only the progress: no row moves away under the finger.</summary>
    public void UpdateInPlace()
    {
        foreach (Claimable task in tasks())
            if (Rows.FirstOrDefault(row => row.Name == task.Name) is { } row && row.Shown?.Progress != task.Progress) row.Show(task);
    }

    /// <summary>Rows slide to their new places.</summary>
    public void Reorder()
    {
        List<string> before = [.. Rows.Select(static row => row.Name)];
        UpdateUI();
        foreach (var (place, row) in Rows.Index())
            if (before.IndexOf(row.Name) is >= 0 and var from && from != place) Slide(row, from - place);
    }

    void AfterClaim()
    {
        Reorder();
        OnChanged?.Invoke();
    }

    /// <summary>Quick enough to be there for the next tap of whoever claims row after row.</summary>
    static void Slide(TRow row, int places)
    {
        row.StopMotions();
        row.Position = new(0, places * (ClaimRow.RowHeight + RowGap));
        row.MoveTo(Vector2.Zero, SlideSeconds, Ease.InOutSine).InRealTime();
    }
}
