namespace Velduran;

/// <summary>Every <see cref="HomeFeature"/> of the game.</summary>
static class HomeFeatures
{
    static readonly HomeFeature[] announced = Announced.All<HomeFeature>();

    public static IReadOnlyList<HomeFeature> All => GameSession.Current.Get<Replaced>().Entries ?? announced;

    public static IEnumerable<HomeFeature> Unlocked => All.Where(static entry => entry.IsUnlocked);

    public static IEnumerable<(HomeTurn Turn, Func<bool> TryOpen)> OpeningThemselves =>
        Unlocked.Select(static entry => entry.OpensItself).OfType<(HomeTurn Turn, Func<bool>)>().OrderBy(static each => each.Turn);

    public static HomeFeature At(HomePlace place) => All.First(entry => entry.Place == place);

    /// <summary>Asks everything that begins anew with a day; true when something did.</summary>
    public static bool CheckNewDay()
    {
        bool isNew = StartupCheck.CheckNewDay() | GameUtils.CheckNewDay();
        foreach (HomeFeature entry in Unlocked) entry.Safely(() => isNew |= entry.NewDay?.Invoke() ?? false);
        return isNew;
    }

    /// <summary>For samples and tests, before the home screen is built: in this session there are only these, and nothing in the places of the others.</summary>
    public static void Replace(params IEnumerable<HomeFeature> entries)
    {
        HomeFeature[] kept = [.. entries];
        IEnumerable<HomePlace> emptied = HomePlace.All.Except(kept.Select(static entry => entry.Place).OfType<HomePlace>());
        GameSession.Current.Get<Replaced>().Entries = [.. kept, .. emptied.Select(static place => new HomeFeature(place) { IsThere = static () => false })];
    }

    sealed class Replaced
    {
        public HomeFeature[]? Entries;
    }
}
