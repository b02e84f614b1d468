namespace Velduran;

/// <summary>Heroes: all there are, those of the player, and the one in use.</summary>
static partial class DBHelper
{
    const string FirstHero = "Knight";

    static readonly RowsBy<DBHeroConfig, int> heroesById = new(row => row.heroId);
    static readonly RowsBy<DBHeroSkill, int> skillsByHero = new(row => row.hero_ref_id);

    public static List<DBHeroConfig> GetListHeroConfigs() => GetList<DBHeroConfig>();
    public static DBHeroConfig? getHeroConfig(int heroId) => heroesById.First(heroId);
    public static DBHeroConfig? GetHeroConfigByNameCode(string nameCode) => GetItemById<DBHeroConfig>(nameCode);

    public static IReadOnlyList<DBHeroSkill> getListSkills(int heroId) => skillsByHero.All(heroId);

    /// <summary>The name of the picture of a hero's own skill.</summary>
    public static string LoadIconHeroSkill(string skill_name) => "Images/Characters/Heroes/HeroUniqueSkill/" + skill_name;

    public static HeroSkill GetHeroSkillFromDB(DBHeroSkill row) =>
        new(Word.Of<HeroSkill.NameCode>(row.name_code) ?? HeroSkill.NameCode.None, row.cool_down)
        {
            m_Name = row.name,
            m_Desc = row.desc,
            m_Charge = (int)row.charge,
            m_RequireAim = row.require_aim,
            m_RequireJoystick = row.require_joystick,
            m_SkillData = new(row.data),
        };

    /// <summary>One row for each hero; of several the one with the highest level.</summary>
    public static List<DBPlayerHero> GetListPlayerHeroes() =>
        [.. GetList<DBPlayerHero>().GroupBy(row => row.hero_name_code).Select(same => same.MaxBy(row => row.level)!)];

    public static DBPlayerHero? GetDBPlayerHeroById(string heroUId)
    {
        DBPlayerHero? row = GetListPlayerHeroes().Find(row => row.uid == heroUId);
        row?.Normalize();
        return row;
    }

    public static DBPlayerHero? GetDBPlayerHeroByNameCode(string heroNameCode) =>
        GetListPlayerHeroes().Find(row => row.hero_name_code == heroNameCode);

    /// <summary>A hero who has just come to the player. The row is still to be stored.</summary>
    public static DBPlayerHero NewPlayerHero(string hero_name_code) =>
        new() { uid = Guid.NewGuid().ToString(), playerUid = GetPlayerId(), hero_name_code = hero_name_code, level = 1 };

    /// <summary>A hero that is owned already keeps its one row.</summary>
    public static void SavePlayerHero(DBPlayerHero row)
    {
        if (GetDBPlayerHeroByNameCode(row.hero_name_code) is { } owned) row.uid = owned.uid;
        AddNewItem(row);
    }

    /// <summary>These are the player's heroes from now on; an empty list changes nothing.</summary>
    public static void ReplacePlayerHeros(IReadOnlyCollection<DBPlayerHero> heroes)
    {
        if (heroes.Count > 0) ReplaceItems(heroes);
    }

    /// <summary>The hero as it is before the player has it.</summary>
    public static HeroModel GetHeroFromConfig(DBHeroConfig row)
    {
        var hero = new HeroModel
        {
            m_HeroConfigId = row.heroId,
            m_Name = row.hero_name,
            m_NameCode = row.hero_name_code,
            m_Rarity = (ItemRarity)row.rarity,
            m_Class = Word.Of<HeroClass>(row.hero_class) ?? HeroClass.None,
            m_Data = row.data,
            m_CritDmg = 2,
        };
        hero.m_ListSkins.Add(HeroSkin.DefaultOf(hero));
        return hero;
    }

    /// <summary>None for a hero that the game no longer has.</summary>
    public static HeroModel? GetHeroFromPlayerHero(DBPlayerHero? row)
    {
        if (row == null || GetHeroByNameCode(row.hero_name_code) is not { } hero) return null;
        hero.m_PlayerHeroUId = row.uid;
        (hero.m_Level, hero.m_Promotion, hero.m_Exp) = (row.level, row.promotion, row.exp);
        hero.m_IsUnlock = true;
        hero.m_PlayerEquipment = GetPlayerEquipment();
        return hero;
    }

    public static HeroModel? GetHeroFromPlayerHeroId(string uid) => GetHeroFromPlayerHero(GetDBPlayerHeroById(uid));

    /// <summary>Every hero there is, as before the player has it.</summary>
    public static List<HeroModel> GetAllHeroModel() => GetListHeroConfigs().ConvertAll(GetHeroFromConfig);

    public static HeroModel? GetHeroByNameCode(string nameCode) =>
        GetHeroConfigByNameCode(nameCode) is { } row ? GetHeroFromConfig(row) : null;

    /// <summary>All heroes: first the player's, then the others.</summary>
    public static List<HeroModel> GetAllPlayersHeroModels()
    {
        List<HeroModel> heroes = OwnedHeroes();
        var owned = heroes.Select(hero => hero.m_NameCode).ToHashSet();
        heroes.AddRange(GetListHeroConfigs().Where(row => !owned.Contains(row.hero_name_code)).Select(GetHeroFromConfig));
        return heroes;
    }

    public static List<HeroModel> GetListHero() => GetAllPlayersHeroModels();

    /// <summary>The player's heroes. Nobody is without one: whoever has none gets the first.</summary>
    public static List<HeroModel> GetListUnlockedHero()
    {
        if (GetPlayerId() != "" && GetList<DBPlayerHero>().Count == 0) GiveFirstHero();
        return OwnedHeroes();
    }

    public static HeroModel? GetCurrentHero()
    {
        if (GetHeroFromPlayerHeroId(GamePlayerPrefs.GetCurHeroID()) is { } chosen) return chosen;

        List<HeroModel> owned = GetListUnlockedHero();
        string? last = GetGameData()?.data?.current_hero_name_code;
        HeroModel? hero = owned.Find(hero => hero.m_NameCode == last) ?? owned.FirstOrDefault();
        GamePlayerPrefs.SaveCurHeroID(hero?.m_PlayerHeroUId ?? "");
        return hero;
    }

    /// <param name="namecode">Empty for the first of the player's heroes.</param>
    public static void SaveCurrentEquipHero(string namecode)
    {
        if (namecode == "") namecode = GetListUnlockedHero().FirstOrDefault()?.m_NameCode ?? "";
        if (GetGameData()?.data is { } data) data.current_hero_name_code = namecode;
    }

    static List<HeroModel> OwnedHeroes() => [.. GetListPlayerHeroes().Select(GetHeroFromPlayerHero).OfType<HeroModel>()];

    static void GiveFirstHero()
    {
        DBPlayerHero hero = NewPlayerHero(FirstHero);
        GamePlayerPrefs.SaveCurHeroID(hero.uid);
        AddNewItem(hero);
        TaskCreator.AddTaskUpdateHeroId(hero.uid);
    }
}
