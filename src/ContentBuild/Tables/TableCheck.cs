/*
 * Collects the faults of the packaged tables, the game configuration, the tutorials, the
 * enumerations and the prices in one list, and throws them together as an AggregateException. Run
 * returns normally only when the list is empty, which TablesStep relies on before it writes the
 * database. A row that cannot be read or shaped does not get into the list: its exception leaves
 * tables.Rows at once.
 */
namespace Velduran.ContentBuild;

/// <summary>Checks all rows of all tables, and tells everything that is wrong at once.</summary>
static class TableCheck
{
    const string FeatureTrigger = "unlock_feature_";

    public static void Run(SourceTables tables, ContentCheck check)
    {
        // Tables are checked in parallel, but AsOrdered keeps their faults in the order of
        // Packaged, so the report does not change from run to run.
        var faults = ConfigurationTables.Packaged.AsParallel().AsOrdered()
            .SelectMany(record => tables.Rows(record).SelectMany(row => check.FaultsOf(row.Values, record).Select(row.Fault)).Concat(TakenKeys(tables, record)))
            .ToList();
        foreach (SourceRow row in tables.Rows(typeof(DBGameConfig)))
            faults.AddRange(GameConfigCheck.FaultsOf($"{row.Values["name"]}", $"{row.Values["value"]}").Select(row.Fault));
        faults.AddRange(GameConfigCheck.UnequalTwins(tables.Rows(typeof(DBGameConfig))));
        faults.AddRange(tables.Rows(typeof(DBTutorial)).Where(row => OpensNothing($"{row.Values["trigger"]}")).Select(row => row.Fault("its trigger names no feature")));
        faults.AddRange(tables.Unread.Select(static file => new ContentError(file, "", "is no table that ConfigurationTables lists")));
        faults.AddRange(from words in typeof(ContentRule).Assembly.GetTypes() where words.IsEnum from reason in check.FaultsOf(words) select new ContentError(words.Name, "", reason));
        faults.AddRange(FirstHour.Missing(tables).Select(reason => new ContentError("tables", "", reason)));
        faults.AddRange(new PriceCheck(tables).Faults);
        if (faults.Count > 0) throw new AggregateException(faults);
    }

    /// <summary>
    /// A trigger without the prefix passes; one with it must go on with the word of a GameFeature.
    /// </summary>
    static bool OpensNothing(string trigger) =>
        trigger.StartsWith(FeatureTrigger, StringComparison.Ordinal) && Word.Of<GameFeature>(trigger[FeatureTrigger.Length..]) == null;

    /// <summary>Two rows of one key would replace each other, in the database or in the game's memory.</summary>
    static IEnumerable<ContentError> TakenKeys(SourceTables tables, Type record)
    {
        string? key = new Table(record).Key?.Name;
        var keys = new Dictionary<string, string>();
        var cacheKeys = new Dictionary<string, string>();
        foreach (SourceRow row in tables.Rows(record))
        {
            // A record class without a key skips this check. One row can be reported twice, for
            // its key and for its name in the game.
            if (key != null && Taken(keys, $"{row.Values[key]}") is { } first)
                yield return row.Fault($"{key} {row.Values[key]} is taken by {first}");
            // Only the object itself can tell its name, so the row is read into its record class
            // first; null counts as empty.
            string cacheKey = ((CachableObject)Json.Read(row.Values.ToString(), record)!).getId() ?? "";
            if (cacheKey == "") yield return row.Fault("has no name by which the game could find it");
            else if (Taken(cacheKeys, cacheKey) is { } other) yield return row.Fault($"the name {cacheKey} is taken by {other}");

            // The first row keeps the name: a third row with it is also reported against the
            // first.
            string? Taken(Dictionary<string, string> known, string name) => known.TryAdd(name, row.Place) ? null : known[name];
        }
    }
}
