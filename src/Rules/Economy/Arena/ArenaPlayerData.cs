namespace Velduran;

/// <summary>One side of a fight in the arena.</summary>
sealed class ArenaPlayerData
{
    public string m_Name = "";

    /// <summary>By this the server knows who was fought.</summary>
    public string m_CompetitorUid = "";

    public double m_Power, m_Point;
    public bool is_fought;

    /// <summary>By the places of the formation; none in an empty place.</summary>
    public List<HeroModel?> m_ListHeroModel = [];

    /// <summary>Every hero of the side fights with these.</summary>
    public Dictionary<HeroMainStat, double> hero_main_stat = [];

    /// <summary>By their slots. The server tells neither of an opponent, so the player brings none either.</summary>
    public Dictionary<int, string> m_ListPet = [], m_ListSkill = [];

    public IEnumerable<HeroModel> Heroes => m_ListHeroModel.OfType<HeroModel>();

    public bool HasHeroes => Heroes.Any();

    /// <summary>Only what is trained counts in the arena, by the same rule for both sides.</summary>
    /// <param name="slots">The formation.</param>
    public static ArenaPlayerData OfPlayer(IEnumerable<HeroModel?> slots) => new()
    {
        m_Name = DBHelper.GetPlayer()?.username ?? "",
        m_Power = ArenaUtils.Power,
        m_ListHeroModel = [.. slots],
        hero_main_stat = DBHelper.GetGameData()!.data!.main_upgrade
            .ToDictionary(trained => trained.Key, trained => HeroMainStatUtils.CalcBaseMainStatUpgrade(trained.Key, trained.Value)),
    };

    /// <summary>Heroes and stats that this game does not know stay away; none when no hero is left.</summary>
    public static ArenaPlayerData? GetArenaPlayerDataFromCompetitor(ArenaCompetitorData? competitor)
    {
        if (competitor?.hero_name_codes == null) return null;
        var side = new ArenaPlayerData
        {
            m_Name = competitor.username ?? "", m_CompetitorUid = competitor.competitor_uid,
            m_Power = competitor.total_power, m_Point = competitor.total_point, is_fought = competitor.is_fought == 1,
            m_ListHeroModel = [.. competitor.hero_name_codes.Select(HeroOf).OfType<HeroModel>()],
        };
        foreach ((string name, int level) in competitor.main_upgrade ?? [])
            if (Enum.TryParse(name, out HeroMainStat stat)) side.hero_main_stat[stat] = HeroMainStatUtils.CalcBaseMainStatUpgrade(stat, level);
        return side.HasHeroes ? side : null;
    }

    static HeroModel? HeroOf(ArenaCompetitorHero? told)
    {
        if (told?.hero_code == null || DBHelper.GetHeroByNameCode(told.hero_code) is not { } hero) return null;
        (hero.m_IsUnlock, hero.m_Level, hero.m_Promotion) = (true, told.level, told.promotion);
        return hero;
    }
}
