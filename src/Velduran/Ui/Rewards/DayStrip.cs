using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The gifts of seven days, 532 wide: six cards, and the last day on a stage of its own. The goal of each is the number of its
/// day, the progress the number of today. A tap claims a gift, or tells what it is.
/// </summary>
sealed class DayStrip : Column
{
    const int Cards = 6;

    readonly Func<IEnumerable<Claimable>> days;
    readonly DayGift[] gifts;

    /// <param name="days">Asked again after every claim.</param>
    /// <param name="cardHeight">Less where the screen has more to show.</param>
    /// <param name="banner">Behind the last day, in place of its rays.</param>
    public DayStrip(Func<IEnumerable<Claimable>> days, float cardHeight = 196, Image? banner = null) : base(gap: 10)
    {
        this.days = days;
        gifts = [.. Enumerable.Range(0, Cards).Select(_ => new DayCard(cardHeight)), new DayStage(cardHeight + 12, banner)];
        foreach (DayGift gift in gifts) gift.OnClick = () => Tap(gift);
        Compose(new Grid(columns: 3, gapX: 11, gapY: 10) { Content = gifts[..Cards] }, gifts[Cards]);
    }

    /// <summary>After a claim, for what else the screen shows.</summary>
    public Action? OnChanged { get; init; }

    /// <summary>After a claim, when its rewards have been shown.</summary>
    public Action? OnRevealed { get; init; }

    public void UpdateUI()
    {
        List<Claimable> now = [.. days()];
        foreach (var (place, gift) in gifts.Index())
        {
            gift.Active = place < now.Count;
            if (gift.Active) gift.Show(now[place]);
        }
    }

    /// <summary>As a tap on the gift of this day would: it is paid, stamped and then shown. For a button or a timer.</summary>
    /// <param name="instead">Claimed in its place, such as the same gift twice for a video.</param>
    public async Task Claim(int day, Claimable? instead = null)
    {
        if (Array.Find(gifts, each => each.Active && each.Shown.Goal == day) is not { } gift) return;
        BaseRewardResponse? paid = await (instead ?? gift.Shown).TryClaim();
        UpdateUI();
        OnChanged?.Invoke();
        if (paid == null) return;
        float stamping = gift.Stamp();
        PopupLoading.HoldFor(stamping); // a second tap would close the screen, or push this reveal aside with its own
        await CallFuncDelay.RealSeconds(stamping);
        await RewardShower.ShowReward(paid.data);
        OnRevealed?.Invoke();
    }

    void Tap(DayGift gift)
    {
        if (gift.Shown.State == ClaimState.Ready) Claim((int)gift.Shown.Goal).Forget();
        else gift.Shown.ShowPreview(gift);
    }
}
