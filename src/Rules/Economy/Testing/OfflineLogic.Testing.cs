namespace Velduran;

// What the test panel does to the player, for nothing.
static partial class OfflineLogic
{
    /// <summary>Whoever types it as a gift code becomes a tester. Empty: nobody can.</summary>
    public const string TesterPhraseSetting = "setting_tester_phrase";

    /// <summary>True for the testers' phrase, letter for letter.</summary>
    public static bool TryBecomeTester(string code)
    {
        if (code == "" || code != GamePlayerPrefs.GetString(TesterPhraseSetting, "Harlow Sails Onward")) return false;
        Player.is_tester = 1;
        Keep();
        return true;
    }

    public static void UnlockAllGear(EquipmentType type) =>
        OwnAll(Player.list_owned_equipment, DBHelper.GetEquipmentByType(type.ToString()).Select(static row => row.name_code));

    public static void UnlockAllSkills() => OwnAll(Player.list_owned_skill, DBHelper.GetListDBSkill().Select(static row => row.namecode));

    public static void UnlockAllPets() => OwnAll(Player.list_owned_pet, DBHelper.GetListDBPet().Select(static row => row.namecode));

    public static void UnlockAllHeroes()
    {
        foreach (DBHeroConfig hero in DBHelper.GetListHeroConfigs().Where(static hero => DBHelper.GetDBPlayerHeroByNameCode(hero.hero_name_code) == null))
            KeepHero(DBHelper.NewPlayerHero(hero.hero_name_code));
    }

    /// <summary>The level of an owned hero, up to that which the last promotion allows.</summary>
    public static TestValue LevelOfHero(string nameCode) => new("hero_level", "Level", "icons/currency/hero_material",
        () => DBHelper.GetDBPlayerHeroByNameCode(nameCode)!.level,
        level =>
        {
            DBPlayerHero row = DBHelper.GetDBPlayerHeroByNameCode(nameCode)!;
            row.level = (int)level;
            KeepHero(row);
        })
    { Least = 1, Most = DBHelper.GetHeroMaxLevel(new() { m_Promotion = HighestPromotion }) };

    public static void ResetLogin7Days()
    {
        Player.login_7_days_total_day = 0;
        Player.listRewardedLogin7Day.Clear();
        Keep();
    }

    static void OwnAll(Dictionary<string, int> owned, IEnumerable<string> names)
    {
        foreach (string name in names) owned.TryAdd(name, 1);
        HeroStats.UpdateAllStat();
        Keep();
    }
}
