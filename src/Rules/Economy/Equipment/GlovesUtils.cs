namespace Velduran;

/// <summary>Something that the Ember Lord's wheel can add to a pair of gloves.</summary>
/// <param name="level">That of the gloves, for which the value holds.</param>
/// <param name="stat">Names a <see cref="HeroMainStat"/>, or is <see cref="GradeIncrease"/>.</param>
/// <param name="value_type">1 for a percentage, 0 for a plain number.</param>
/// <param name="special">1 makes the value stand out.</param>
sealed record GloveBonusModel(string namecode, int level, string stat, double value, int value_type = 1, int special = 0)
{
    public const string GradeIncrease = nameof(GradeIncrease);

    public bool RaisesGrade => stat == GradeIncrease;

    /// <summary>"+44%".</summary>
    public string Amount => special == 1 ? $"+<color=yellow>{Number}</color>" : $"+{Number}";

    string Number => value_type == 1 ? $"{value:0}%" : $"{value:0}";
}

/// <summary>The rules of gloves.</summary>
static class GlovesUtils
{
    static readonly ConfigFormula
        attack = new("gloves_fn_atk", "base * ratio^(level - 1 + (level - 1)/6)", "base", "ratio", "level"),
        health = new("gloves_fn_hp", "base * ratio^(level - 1)", "base", "ratio", "level");

    /// <summary>Only the worn pair counts. Its extra stats are percentages.</summary>
    public static void ApplyGlovesStat(HeroMainStatModel stats)
    {
        stats.gloves_skill_boost = default;
        if (DBHelper.GetDBPlayerGlovesByUid(DBHelper.GetGameData()?.data?.GetEquippedGlovesUid() ?? "") is not { } worn) return;
        GlovesModel gloves = DBHelper.GetGlovesModelFromPlayerGloves(worn);
        stats.gloves.Add(HeroMainStat.ATK, gloves.m_ATK);
        stats.gloves.Add(HeroMainStat.HP, gloves.m_HP);
        stats.gloves_skill_boost = (Word.Of<SkillNameCode>(gloves.m_SkillNameBoost), gloves.m_SkillBoostValue);
        foreach ((HeroMainStat stat, double value) in gloves.m_ListBonus) stats.gloves.Add(stat, value / 100);
    }

    public static GloveBonusModel? GetGloveBonusModel(string namecode, int level) =>
        DBHelper.GetDBChallengeBalrogBoostByNamecode(namecode) is { } row ? BonusOf(row, level) : null;

    public static List<GloveBonusModel> GetAllGloveBonusModelByLevel(int level) =>
        DBHelper.GetListDBChallengeBalrogBoost().ConvertAll(row => BonusOf(row, level) with { value_type = row.stat == GloveBonusModel.GradeIncrease ? 0 : 1 });

    /// <summary>"Attack +44%".</summary>
    public static string GetGloveBonusDesc(GloveBonusModel model) =>
        $"{LanguageUtils.GetLocalizeShort(model.RaisesGrade ? "Grade" : model.stat, LanguageCategory.Stats)} {model.Amount}";

    /// <summary>One sum for each stat, in the order in which they first appear.</summary>
    public static List<(HeroMainStat stat, double value)> CombineBonus(IEnumerable<(HeroMainStat stat, double value)> bonuses) =>
        [.. bonuses.GroupBy(static bonus => bonus.stat).Select(static same => (same.Key, same.Sum(static bonus => bonus.value)))];

    public static IEnumerable<GloveBonusModel> CombineBonus(IEnumerable<GloveBonusModel> won) =>
        won.GroupBy(static bonus => bonus.stat).Select(static same => same.First() with { value = same.Sum(static bonus => bonus.value) });

    /// <summary>A new pair of a rarity, which is still to be stored; none when gloves of that rarity do not exist.</summary>
    public static DBPlayerGloves? CreatePlayerGloves(int level, ItemRarity rarity, List<(string stat, double value)> listBonus) =>
        DBHelper.GetListDBGlovesByRarity((int)rarity) is not { Count: > 0 } kinds ? null : new()
        {
            uid = Guid.NewGuid().ToString(),
            playerUid = DBHelper.GetPlayerId(),
            name_code = Dice.Pick(kinds).namecode,
            level = level,
            rarity = (int)rarity,
            bonus_stat = [.. listBonus],
        };

    /// <summary>The shares by which a pair of gloves raises the hero's attack and health.</summary>
    /// <param name="level">The level and the enhance level together.</param>
    public static (double ATK, double HP) GetGlovesMainStat(int level, ItemRarity rarity)
    {
        var start = GameSession.Current.Get<Start>();
        return (attack.Evaluate(start.Attack.Of(rarity), start.Ratio, level) / 100,
            health.Evaluate(start.Health.Of(rarity), start.Ratio, level) / 100);
    }

    static GloveBonusModel BonusOf(DBChallengeBalrogBoost row, int level) =>
        new(row.namecode, level, row.stat, MyUtils.ParseFunc(row.fn_value, "level").Evaluate(level));

    /// <summary>Where each rarity starts, and how fast all grow; read once.</summary>
    sealed class Start
    {
        public double Ratio { get; } = DBHelper.GetConfigFloat("gloves_ratio_value", 1.0667989f);
        public double[] Attack { get; } = DBHelper.GetConfigNumbers<double>("gloves_base_atk", "123|131|140|149|158|175");
        public double[] Health { get; } = DBHelper.GetConfigNumbers<double>("gloves_base_hp", "11|11|12|13|14|15");
    }
}
