namespace Velduran;

/// <summary>The rules of the collection book.</summary>
static class CollectionBookUtils
{
    /// <summary>All sets as the player has them now.</summary>
    public static IEnumerable<CollectionBookItemModel> GetListCollectionBookModel() =>
        DBHelper.GetListDBCollectionBook().Select(static row => new CollectionBookItemModel(row));

    public static bool CanNotiCollectionBook() => GetListCollectionBookModel().Any(static set => set.can_enhance);

    /// <summary>Every set counts with its own level, also with level 0.</summary>
    public static void ApplyCollectionBookStat(HeroMainStatModel stats)
    {
        foreach (CollectionBookItemModel set in GetListCollectionBookModel())
            if (set.main_stat is { } stat) stats.collection_book.Add(stat, set.stat_value);
    }
}

/// <summary>A set of the book, read from the player's record whenever it is asked.</summary>
readonly struct CollectionBookItemModel(DBCollectionBook row)
{
    public const string Gear = "Gear", Skill = "Skill", Pet = "Pet";

    const int TopLevel = 100;

    public string namecode => row.namecode;

    public string type => row.type;

    public IReadOnlyList<string> items => row.items;

    public HeroMainStat? main_stat => Word.Of<HeroMainStat>(row.stat_type);

    public int level => Player?.GetCollectionBookLevel(namecode) ?? 0;

    /// <summary>The level that it can have: that of the lowest of its things, 0 while one is missing.</summary>
    public int active_level => items.Count == 0 ? 0 : Math.Min(TopLevel, items.Min(LevelOf));

    public bool can_enhance => level < active_level;

    public bool IsFull => level >= TopLevel;

    /// <summary>The level of its next rise, which each of its things must have.</summary>
    public int Goal => can_enhance ? active_level : Math.Min(TopLevel, level + 1);

    public double stat_value => ValueAt(level);

    static DBUserProperty? Player => DBHelper.GetGameData()?.data;

    public double ValueAt(int level) => MyUtils.ParseFunc(row.fn_value, "level").Evaluate(level);

    /// <summary>0 for what is not owned.</summary>
    public int LevelOf(string item) => type switch
    {
        Skill => Player?.GetSkillLevel(item, check_owned: true),
        Pet => Player?.GetPetLevel(item, check_owned: true),
        _ => Player?.GetEquipmentLevel(item, check_owned: true),
    } ?? 0;
}
