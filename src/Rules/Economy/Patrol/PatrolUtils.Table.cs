/*
 * Builds one reward row for each level up to the configured maximum. Base numbers come from five
 * columns, each read from the configuration with a built-in text to fall back on. Formulas then
 * scale them by the player's best world, except for equipment, which is taken as it stands.
 */
namespace Velduran;

// The table of rewards by level that the configuration describes. The patrol itself pays by the chapter.
static partial class PatrolUtils
{
    /// <summary>
    /// World 1 leaves the base as it is; in world 3 a base of 3000 gold becomes 3000 + 3000 * 2 *
    /// 0.1 = 3600.
    /// </summary>
    const string
        fn_gold = "gold + (gold*(world-1)*0.1)", fn_exp = "exp + (exp*(world-1)*0.1)", fn_material = "material", fn_hero_material = "hero_material";

    static readonly string
        default_patrol_gold = Column(static level => 3000 * level),
        default_patrol_exp = Column(static level => 1200 * level) + "|",
        default_patrol_material = Column(static level => level),
        default_patrol_equipment = Column(static level => level is 16 or 20 or 24 ? 1 : 0),
        default_patrol_hero_material = Column(static level => level);

    public static List<int> GetListPatrolGold() => ReadColumn("patrol_base_gold", default_patrol_gold);
    public static List<int> GetListPatrolExp() => ReadColumn("patrol_base_exp", default_patrol_exp);
    public static List<int> GetListPatrolMaterial() => ReadColumn("patrol_base_material", default_patrol_material);
    public static List<int> GetListPatrolEquipment() => ReadColumn("patrol_base_equipment", default_patrol_equipment);
    public static List<int> GetListPatrolHeroMaterial() => ReadColumn("patrol_base_hero_material", default_patrol_hero_material);

    /// <summary>A column that is shorter than the table repeats its last entry.</summary>
    public static PatrolConfig GetPatrolConfig()
    {
        var table = new PatrolConfig { quick_patrol_level = DBHelper.GetQuickPatrolLevel(), max_patrol_level = DBHelper.GetMaxPatrolLevel() };
        List<int> gold = GetListPatrolGold(), exp = GetListPatrolExp(), material = GetListPatrolMaterial(),
            equipment = GetListPatrolEquipment(), heroMaterial = GetListPatrolHeroMaterial();
        // Evaluate gets its values by position, so they must follow the order of the names given
        // here.
        Formula goldOf = MyUtils.ParseConfigFunc("fn_patrol_gold", fn_gold, "gold", "world"),
            expOf = MyUtils.ParseConfigFunc("fn_patrol_exp", fn_exp, "exp", "world"),
            materialOf = MyUtils.ParseConfigFunc("fn_patrol_material", fn_material, "material", "world"),
            heroMaterialOf = MyUtils.ParseConfigFunc("fn_patrol_hero_material", fn_hero_material, "hero_material");
        int world = UserData.GetBestWorld();
        // Row 0 is level 1, which is how PatrolConfig.GetPatrolReward finds it.
        for (int row = 0; row < table.max_patrol_level; row++)
        {
            // A column needs at least one entry, or the index would be -1. With the built-in ones,
            // level 30 reads the entry of level 24: 72000 gold and one piece of equipment.
            int In(List<int> column) => column[Math.Min(row, column.Count - 1)];
            // The casts cut off fractions.
            table.list_config.Add(new(
                (int)goldOf.Evaluate(In(gold), world), (int)expOf.Evaluate(In(exp), world), (int)materialOf.Evaluate(In(material), world),
                In(equipment), (int)heroMaterialOf.Evaluate(In(heroMaterial))));
        }
        return table;
    }

    static string Column(Func<int, int> entryOf) => string.Join('|', Enumerable.Range(1, 24).Select(entryOf));

    static List<int> ReadColumn(string name, string builtIn) => [.. DBHelper.GetConfigNumbers<int>(name, builtIn)];
}
