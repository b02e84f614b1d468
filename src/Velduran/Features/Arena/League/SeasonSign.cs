/*
 * Keeps the season last told by the server and writes its number and countdown. While enabled it
 * asks every 60 real seconds; GetSeason and the end of the countdown may ask in between, and Ask
 * then hands out the request still under way instead of starting a second.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Over and under the cup: which season it is, and how long it lasts. It asks the server once a minute while it is seen.</summary>
sealed class SeasonSign : UiNode
{
    const float AsksEvery = 60;
    /// <summary>
    /// The fourth failure in a row is the first to show an error, and only while the sign is awake.
    /// An answer sets the count back to 0.
    /// </summary>
    const int SilentFailures = 3;

    readonly Label txtSeason = new("", Theme.Warm) { Anchor = At.Top, Position = new(0, 112) };
    readonly IconText txtTimer = new("ui/clock", "", Theme.Amount, iconSize: 26);
    readonly Panel plate;
    RankingSeasonInfo? season;
    Task<RankingSeasonInfo?>? question;
    bool isLastSeason;
    int failures;

    public SeasonSign()
    {
        (Stretch, Height) = (Stretch.Width, LeagueHall.HallHeight);
        txtTimer.Label.Add(new Countdown(() => season?.SecondsLeft() ?? 0) { Format = Describe, OnEnd = Ended });
        plate = new("ui/panel_tooltip") { Height = 44, Anchor = At.Bottom, Position = new(0, -6), Padding = new(26, 0, 28, 3), Align = At.Middle, Active = false, Content = [txtTimer] };
        Compose(txtSeason, plate);
    }

    /// <summary>The season has run out before the player's eyes.</summary>
    public Action? OnEnd { get; init; }

    /// <summary>At once while one is known to run; otherwise the server's word is waited for.</summary>
    public Task<RankingSeasonInfo?> GetSeason() => season?.IsRunning() == true ? Task.FromResult<RankingSeasonInfo?>(season) : Ask();

    public void Show(RankSeasonType shown)
    {
        isLastSeason = shown == RankSeasonType.LastSeason;
        Write();
    }

    protected override void Enabled() => Start(KeepAsking());

    IEnumerator<Wait> KeepAsking()
    {
        while (true)
        {
            Ask().Forget();
            yield return Wait.RealSeconds(AsksEvery);
        }
    }

    Task<RankingSeasonInfo?> Ask() => question is { IsCompleted: false } ? question : question = AskServer();

    async Task<RankingSeasonInfo?> AskServer()
    {
        RankingSeasonInfo? told = await ArenaUtils.GetSeason();
        (season, failures) = (told ?? season, told == null ? failures + 1 : 0);
        if (failures > SilentFailures && IsAwake) ErrorMgr.ShowError(null);
        Write();
        // Gives the caller null on failure, although the sign itself goes on showing the season it
        // knew before.
        return told;
    }

    void Write()
    {
        // Until the first answer there is nothing to write, and the plate stays off.
        if (season == null) return;
        // Last season is one less, but not below 1: season 5 gives 4, season 1 stays 1.
        txtSeason.Text = $"- {Text("Season")} {Math.Max(1, season.season_number - (isLastSeason ? 1 : 0))} -";
        plate.Active = true;
        txtTimer.Label.Get<Countdown>()!.Restart();
    }

    string Describe(double secondsLeft) => !isLastSeason && season?.IsRunning() == true ? $"{Text("season_end_in")} {Readable.Time(secondsLeft)}" : Text("season_end");

    void Ended()
    {
        Ask().Forget();
        OnEnd?.Invoke();
    }

    static string Text(string name) => LanguageUtils.GetLocalizeShort(name, LanguageCategory.Arena);
}
