using Velduran.Engine;

namespace Velduran;

/// <summary>
/// A bar that points fill, with something to claim at each goal: <c>new ChestBar&lt;GoalChest&gt;(480, ReadChests)</c>. Goals stand
/// evenly, and the fill runs from one to the next. It looks best on "ui/panel_dark".
/// </summary>
/// <typeparam name="TStop"><see cref="GoalChest"/>, <see cref="GoalPrize"/> or <see cref="GoalPin"/>.</typeparam>
sealed class ChestBar<TStop> : UiNode where TStop : GoalStop, new()
{
    const float BarHeight = 28, GrowSeconds = 0.4f;

    readonly Func<IEnumerable<Claimable>> chests;
    readonly GoalStop.Measures measures;
    readonly FillBar bar;
    readonly UiNode stops = new() { Stretch = Stretch.Both };
    readonly float width;

    /// <param name="chests">By rising goal, each with the same progress; asked again after every claim.</param>
    public ChestBar(float width, Func<IEnumerable<Claimable>> chests)
    {
        var first = new TStop();
        (this.width, this.chests, measures) = (width, chests, first.Shape);
        Size = new(width, measures.Height);
        bar = new(measures.Fill) { Size = new(width, BarHeight), Anchor = At.Bottom, Position = new(0, (BarHeight - GoalStop.GoalSize) / 2) };
        stops.Add(first);
        Compose(bar, stops);
    }

    /// <summary>The progress at which it is empty, for a bar that shows one stretch of many.</summary>
    public double EmptyAt { get; set; }

    /// <summary>After a claim, for what else the screen shows.</summary>
    public Action? OnChanged { get; init; }

    /// <summary>After a claim, when its rewards have been shown.</summary>
    public Action? OnRevealed { get; init; }

    /// <param name="grows">Points were just earned: the fill glides on.</param>
    public void UpdateUI(bool grows = false)
    {
        List<Claimable> now = [.. chests()];
        stops.Fill(now.Index(), (TStop stop, (int Index, Claimable Chest) each) =>
        {
            stop.OnClick = () => Take(stop).Forget();
            stop.Position = new(PlaceOf(each.Index, now.Count) - measures.Width / 2, 0);
            stop.Show(each.Chest, each.Index, jumpsAfter: grows ? GrowSeconds : null);
        });
        bar.StopMotions();
        if (grows) bar.GlideTo(PartOf(now), GrowSeconds);
        else bar.Part = PartOf(now);
    }

    float PlaceOf(int index, int count) =>
        index == count - 1 ? width - measures.Tail : float.Lerp(measures.Lead, width - measures.Tail, (float)index / (count - 1));

    float PartOf(List<Claimable> goals)
    {
        int next = goals.FindIndex(static goal => goal.Progress < goal.Goal);
        if (next < 0) return goals.Count > 0 ? 1 : 0;
        var (from, place) = next == 0 ? (EmptyAt, 0) : (goals[next - 1].Goal, PlaceOf(next - 1, goals.Count));
        return float.Lerp(place, PlaceOf(next, goals.Count), (float)((goals[next].Progress - from) / (goals[next].Goal - from))) / width;
    }

    async Task Take(TStop stop)
    {
        if (stop.Shown.State != ClaimState.Ready)
        {
            stop.Shown.ShowPreview(stop);
            return;
        }
        BaseRewardResponse? paid = await stop.Shown.TryClaim();
        UpdateUI();
        OnChanged?.Invoke();
        await RewardShower.ShowReward(paid?.data, stop.ChestToOpen);
        OnRevealed?.Invoke();
    }
}
