/*
 * Looks across several tables for rows that the game needs from the start, and yields one sentence
 * for each that is missing. The local functions do the reading: Column turns a column into texts,
 * and Gaps compares such texts with a run of numbers. Nothing is changed, and the checks do not
 * depend on each other.
 */
namespace Velduran.ContentBuild;

/// <summary>What a new player meets must be there: without these rows the game would stop, or a door would open on nothing.</summary>
static class FirstHour
{
    const int HighestHeroLevel = 200, QuestsThatOpenFeatures = 44;

    static readonly string[] neededValues = ["gear_owned_effect", "pet_owned_effect", "skill_owned_effect", "max_world"];
    static readonly string[] favours = ["FavourOfMidas", "FavourOfKratos", "FavourOfHestia", "VipFavour"];

    public static IEnumerable<string> Missing(SourceTables tables)
    {
        HashSet<string> values = [.. Column(typeof(DBGameConfig), "name")];
        // Part of the list follows from the content: equipment of rank 3 asks for
        // gear_equipped_effect_3, so a new rank in DBEquipment or DBPet also needs its value in
        // DBGameConfig.
        IEnumerable<string> needed =
        [
            .. neededValues,
            .. Column(typeof(DBEquipment), "rank").Distinct().Select(rank => $"gear_equipped_effect_{rank}"),
            .. Column(typeof(DBPet), "rank").Distinct().Select(rank => $"pet_atk_ratio_{rank}"),
        ];
        foreach (string name in needed.Where(name => !values.Contains(name))) yield return $"DBGameConfig needs a value '{name}'";

        if (!tables.Names(typeof(DBHeroConfig)).Contains("Knight")) yield return "DBHeroConfig needs the Knight, with whom everyone starts";
        foreach (string level in Gaps(typeof(DBHeroUpgrade), "level", HighestHeroLevel)) yield return $"DBHeroUpgrade lacks level {level}";
        foreach (string index in Gaps(typeof(DBQuestQueue), "index", QuestsThatOpenFeatures)) yield return $"DBQuestQueue lacks quest {index}";
        // Here the order of the rows matters, not the index column. An empty table gives null and
        // is reported too.
        if (Column(typeof(DBQuestQueue), "quest_type").FirstOrDefault() != nameof(QuestQueueType.DefeatEnemy))
            yield return "the first row of DBQuestQueue must be DefeatEnemy: a new player starts with it";

        foreach (string favour in favours.Except(Column(typeof(DBFavour), "favour_type"))) yield return $"DBFavour needs level 1 of {favour}";
        Type[] filled = [typeof(DBWorldConfig), typeof(DBSummon), typeof(DBSkill), typeof(DBShopItem), typeof(DBPlayerLevel), typeof(DBDungeon)];
        foreach (Type table in filled.Where(table => tables.Rows(table).Count == 0)) yield return $"{table.Name} must not be empty";

        // A column that a row leaves out reads as "0", which never fills a gap because Gaps counts
        // from 1.
        IEnumerable<string> Column(Type table, string column) => tables.Rows(table).Select(row => row.Values[column]?.ToString() ?? "0");
        // Compares as text: with a last number of 3 and rows 1 and 3, it yields "2". Numbers above
        // the last are ignored.
        IEnumerable<string> Gaps(Type table, string column, int last) =>
            Enumerable.Range(1, last).Select(number => $"{number}").Except(Column(table, column));
    }
}
