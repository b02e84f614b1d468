namespace Velduran;

/// <summary>The rules of relics.</summary>
static partial class RelicUtils
{
    const int FirstLateLevel = 100;

    static readonly ConfigFormula
        effect = new("fn_relic_stat_0", "(0.44013 + 0.02216428 * (level - 1)) * 1.5 ^ relic_class", "level", "relic_class"),
        lateEffect = new("fn_relic_stat_2", "(180 * 1.022077105 ^ (level - 100)) * 1.07 ^ relic_class", "level", "relic_class");

    static DBUserProperty? Player => DBHelper.GetGameData()?.data;

    /// <summary>At the level that the player has brought it to, 1 before it is found; none for an unknown name.</summary>
    public static RelicModel? GetRelicModel(string namecode) => DBHelper.GetDBRelicByNamecode(namecode) is { } row ? GetRelicModel(row) : null;

    /// <summary>All of a class, found or not.</summary>
    public static List<RelicModel> GetRelicModels(RelicClass relic_class) => [.. DBHelper.getListDBRelicByClass((int)relic_class).Select(GetRelicModel)];

    /// <summary>What the relic does while it is worn, in words.</summary>
    public static string GetRelicDesc(RelicModel relic)
    {
        RelicSkillData skill = relic.Config.skill_data;
        object[] values = [.. skill.fn_value.Split('|').Select((_, index) => Write(ValueOf(skill, relic.level, index)))];
        return string.Format(LanguageUtils.GetLocalizeShort(relic.namecode + "_desc", LanguageCategory.Relic), values);

        string Write(double value) => skill.value_type switch
        {
            "percent" => Readable.Short(Math.Round(value * 100)),
            "flat" => $"{value:0}",
            _ => $"{value:0.00}",
        };
    }

    /// <summary>Every relic that the player has raises attack and health alike; some raise one stat more while they are worn.</summary>
    public static void ApplyRelicStat(HeroMainStatModel stats)
    {
        stats.atk_relic.value = stats.hp_relic.value = Player?.GetSumRelicOwnedEffect() ?? 0;
        foreach ((RelicNamecode relic, MainStatModel source) in stats.worn_relics) source.value = WornValue(relic);
    }

    /// <summary>A relic was found, raised or put on: the stats, the running battle and the screens follow at once.</summary>
    public static void TellChange()
    {
        GameSession.Current.Get<HeroMainStatModel>().UpdateRelicStat();
        NotificationCenter.PostNotification(null, GameEvent.EVENT_RELOAD_RELIC);
    }

    public static double EffectOf(string namecode, int level) =>
        DBHelper.GetDBRelicByNamecode(namecode) is { } relic ? (level < FirstLateLevel ? effect : lateEffect).Evaluate(level, relic.relic_class) : 0;

    static RelicModel GetRelicModel(DBRelic row) => new(row, Player?.GetRelicLevel(row.namecode) ?? 1);
}
