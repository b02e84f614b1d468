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

static partial class GlovesUtils
{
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

    static GloveBonusModel BonusOf(DBChallengeBalrogBoost row, int level) =>
        new(row.namecode, level, row.stat, MyUtils.ParseFunc(row.fn_value, "level").Evaluate(level));
}
