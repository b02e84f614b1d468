using Newtonsoft.Json;
using Velduran.Engine;

namespace Velduran;

/// <summary>The rules of helmets.</summary>
static class HelmetUtils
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

    /// <summary>A new helmet for any of the heroes, with an extra stat in every place. It is still to be stored.</summary>
    public static DBPlayerHelmet? CreateRandomPlayerHelmet(int level, ItemRarity rarity)
    {
        List<DBHelmet> kinds = DBHelper.GetListDBHelmet();
        List<DBHelmetBonus> bonuses = DBHelper.GetListDBHelmetBonus();
        if (kinds.Count == 0 || bonuses.Count == 0) return null;
        return new()
        {
            uid = Guid.NewGuid().ToString(),
            playerUid = DBHelper.GetPlayerId(),
            namecode = Dice.Pick(kinds).name_code,
            level = level,
            rarity = (int)rarity,
            bonus_stat = Enumerable.Range(0, (int)HelmetModel.HighestRarity + 1).ToDictionary(place => place, _ => Dice.Pick(bonuses).name_code),
        };
    }

    /// <summary>The shares by which a helmet raises the hero's attack and health.</summary>
    public static (double ATK, double HP) GetHelmetMainStat(int level, ItemRarity rarity)
    {
        var curves = GameSession.Current.Get<Curves>();
        return (curves.Attack.Of(rarity).Evaluate(level), curves.Health.Of(rarity).Evaluate(level));
    }

    /// <summary>One curve over the level for each rarity, read once.</summary>
    sealed class Curves
    {
        public Formula[] Attack { get; } = Read("helmet_fn_atk",
        [
            "0.52 + (level - 1) * 0.0257", "0.56 + (level - 1) * 0.0525", "0.6 + (level - 1) * 0.1274", "0.64 + (level - 1) * 0.3765",
            "0.57 + (level - 1) * 1.3738", "0.75 + (level - 1) * 6.2813", "0.83 + (level - 1) * 38.1236",
        ]);

        public Formula[] Health { get; } = Read("helmet_fn_hp",
        [
            "0.1 + (level - 1) * 0.0042", "0.11 + (level - 1) * 0.0058", "0.12 + (level - 1) * 0.0089", "0.13 + (level - 1) * 0.0144",
            "0.13 + (level - 1) * 0.0241", "0.15 + (level - 1) * 0.0438", "0.17 + (level - 1) * 0.0816",
        ]);

        static Formula[] Read(string name, string[] builtIn)
        {
            string configured = DBHelper.GetConfigString(name, "");
            string[]? texts = null;
            try { if (configured != "") texts = Json.Read<string[]>(configured); }
            catch (JsonException wrong) { Log.Error($"The configured {name} is not used", wrong); }
            return [.. (texts is { Length: > 0 } ? texts : builtIn).Select(text => MyUtils.ParseFunc(text, "level"))];
        }
    }
}
