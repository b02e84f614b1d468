using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Tasks one below the other: what is ready first, what is claimed last. Put it into a <see cref="Scroll"/>.</summary>
/// <param name="tasks">As they stand now; asked again after every claim.</param>
class ClaimList<TRow>(Func<IEnumerable<Claimable>> tasks) : Column(RowGap) where TRow : ClaimRow, new()
{
    const float RowGap = 6, Pause = 0.25f, SlideSeconds = 0.35f;

    /// <summary>After a claim, for what else the screen shows.</summary>
    public Action? OnChanged { get; init; }

    IEnumerable<TRow> Rows => Children.OfType<TRow>().Where(static row => row.Active);

    public void UpdateUI() => Fill(tasks().OrderBy(static task => task.State), (TRow row, Claimable task) =>
    {
        row.OnChanged = AfterClaim;
        row.Show(task);
    });

    void AfterClaim()
    {
        List<string> before = [.. Rows.Select(static row => row.Name)];
        UpdateUI();
        foreach (var (place, row) in Rows.Index())
            if (before.IndexOf(row.Name) is >= 0 and var from && from != place) Slide(row, from - place);
        OnChanged?.Invoke();
    }

    /// <summary>The pause keeps the second tap of a double click off the row that moves up.</summary>
    static void Slide(TRow row, int places)
    {
        row.StopMotions();
        row.Position = new(0, places * (ClaimRow.RowHeight + RowGap));
        row.Begin().Wait(Pause).MoveTo(Vector2.Zero, SlideSeconds, Ease.InOutSine).InRealTime();
    }
}
