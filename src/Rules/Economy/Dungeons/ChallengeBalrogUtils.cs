namespace Velduran;

/// <summary>What owning so many heroes adds to the gloves of a run, together with all milestones before it.</summary>
/// <param name="bonus_type">What this one adds: <see cref="IncreaseLevel"/> or <see cref="IncreaseGrade"/>.</param>
sealed record ChallengeBalrogBonusModel(string bonus_type = "", int level_require = 0, int bonus_level = 0, int bonus_grade = 0)
{
    public const string IncreaseLevel = nameof(IncreaseLevel), IncreaseGrade = nameof(IncreaseGrade);
}

/// <summary>Who marches against the Ember Lord, and what their number is worth.</summary>
static class ChallengeBalrogUtils
{
    /// <summary>The current hero first.</summary>
    public static List<HeroModel> GetMarchingHeroes()
    {
        string? leader = DBHelper.GetCurrentHero()?.m_NameCode;
        return [.. DBHelper.GetListUnlockedHero().OrderBy(hero => hero.m_NameCode != leader)];
    }

    public static List<ChallengeBalrogBonusModel> GetListBonusModel()
    {
        int levels = 0, grades = 0;
        return DBHelper.GetListDBChallengeBalrogBonus().ConvertAll(row => new ChallengeBalrogBonusModel(row.bonus, row.level,
            levels += row.bonus == ChallengeBalrogBonusModel.IncreaseLevel ? 1 : 0, grades += row.bonus == ChallengeBalrogBonusModel.IncreaseGrade ? 1 : 0));
    }

    /// <summary>The last that so many heroes reach; before the first one that adds nothing.</summary>
    public static ChallengeBalrogBonusModel GetMilestone(int heroes) => GetListBonusModel().FindLast(milestone => milestone.level_require <= heroes) ?? new();
}
