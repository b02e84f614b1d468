namespace Velduran;

/// <summary>The rules of helmets.</summary>
static partial class HelmetUtils
{
    /// <summary>Only the worn helmet counts, and of its extra stats those that its rarity has opened.</summary>
    public static void ApplyHelmetStat(HeroMainStatModel stats)
    {
        if (DBHelper.GetDBPlayerHelmetByUid(DBHelper.GetGameData()?.data?.GetEquippedHelmetUid() ?? "") is not { } worn) return;
        HelmetModel helmet = DBHelper.GetHelmetModelFromPlayerHelmet(worn);
        stats.helmet.Add(HeroMainStat.ATK, helmet.m_ATK);
        stats.helmet.Add(HeroMainStat.HP, helmet.m_HP);
        foreach (HelmetOptionStat option in helmet.m_ListBonus.TakeWhile(option => option.rarity <= (int)helmet.m_Rarity))
            stats.helmet.Add(option.main_stat, option.value);
    }
}
