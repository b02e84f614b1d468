namespace Velduran;

/// <summary>The rules of helmets.</summary>
static partial class HelmetUtils
{
    public static HelmetModel? GetEquippedHelmet() =>
        DBHelper.GetDBPlayerHelmetByUid(DBHelper.GetGameData()?.data?.GetEquippedHelmetUid() ?? "") is { } worn
            ? DBHelper.GetHelmetModelFromPlayerHelmet(worn) : null;

    /// <summary>The rarest first, and of those the highest.</summary>
    public static List<HelmetModel> GetOwned() =>
        [.. DBHelper.GetListDBPlayerHelmet().OrderByDescending(static row => (row.rarity, row.level)).Select(DBHelper.GetHelmetModelFromPlayerHelmet)];

    /// <summary>Only the worn helmet counts, and of its extra stats those that its rarity has opened.</summary>
    public static void ApplyHelmetStat(HeroMainStatModel stats)
    {
        if (GetEquippedHelmet() is not { } helmet) return;
        stats.helmet.Add(HeroMainStat.ATK, helmet.m_ATK);
        stats.helmet.Add(HeroMainStat.HP, helmet.m_HP);
        foreach (HelmetOptionStat option in helmet.OpenOptions) stats.helmet.Add(option.main_stat, option.value);
    }
}
