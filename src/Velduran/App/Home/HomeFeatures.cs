namespace Velduran;

/// <summary>Every <see cref="HomeFeature"/> of the game.</summary>
static class HomeFeatures
{
    static readonly HomeFeature[] announced = Announced.All<HomeFeature>();

    public static IReadOnlyList<HomeFeature> All => GameSession.Current.Get<Replaced>().Entries ?? announced;

    public static IEnumerable<HomeFeature> Unlocked => All.Where(static entry => entry.IsUnlocked);

    public static IEnumerable<(HomeTurn Turn, Func<bool> TryOpen)> OpeningThemselves =>
        Unlocked.Select(static entry => entry.OpensItself).OfType<(HomeTurn Turn, Func<bool>)>().OrderBy(static each => each.Turn);

    /// <summary>None while it is still being built.</summary>
    public static HomeFeature? At(HomePlace place)
    {
        IReadOnlyList<HomeFeature> entries = All;
        for (int i = 0; i < entries.Count; i++)
            if (entries[i].Place == place) return entries[i];
        return null;
    }

    /// <summary>Asks everything that begins anew with a day; true when something did.</summary>
    public static bool CheckNewDay()
    {
        bool isNew = StartupCheck.CheckNewDay() | GameUtils.CheckNewDay();
        foreach (HomeFeature entry in Unlocked) isNew |= entry.NewDay?.Invoke() ?? false;
        return isNew;
    }

    /// <summary>For samples and tests, before the home screen is built: in this session there are only these.</summary>
    public static void Replace(params IEnumerable<HomeFeature> entries) => GameSession.Current.Get<Replaced>().Entries = [.. entries];

    sealed class Replaced
    {
        public HomeFeature[]? Entries;
    }
}
