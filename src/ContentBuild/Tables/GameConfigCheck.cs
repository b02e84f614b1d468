/*
 * Judges configuration values by their names, since one column holds unlock conditions, formulas
 * and plain values alike. FaultsOf takes one name and value: an unlock condition is tested for its
 * feature and numbers, a known formula goes to ContentCheck.FaultsOfFormula with its variables,
 * and an unknown name is only searched for signs of a formula. UnequalTwins needs all rows at
 * once, because it compares curves that stand under two names. Both only report; neither changes a
 * row.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;

namespace Velduran.ContentBuild;

/// <summary>Checks the values of DBGameConfig, whose meaning depends on their names.</summary>
static partial class GameConfigCheck
{
    /// <summary>Beginnings of the names that hold formulas, and the variables that the game gives them.</summary>
    static readonly (string Name, string[] Variables)[] formulas =
    [
        ("gear_owned_effect", ["level", "rarity"]),
        ("gear_equipped_effect_", ["level", "rarity"]),
        ("skill_owned_effect", ["level", "rarity"]),
        ("pet_owned_effect", ["level", "rarity"]),
        ("pet_atk_ratio_", ["level", "rarity"]),
        ("fn_relic_stat_", ["level", "relic_class"]),
        ("fn_relic_enhance_cost_", ["level"]),
        ("main_upgrade_price_", ["level"]),
        ("main_upgrade_value_", ["level"]),
        ("hero_main_stat_gold_obtain", ["sum_bonus_gold_obtain"]),
        ("hero_main_stat_", ["level"]),
        ("gloves_fn_", ["base", "ratio", "level"]),
        ("helmet_fn_", ["level"]),
        ("max_gold_ads", ["player_level"]),
        ("home_ads_ruby", ["player_level"]),
        ("player_level_up_func", ["player_level"]),
        ("calc_next_level_after_2", ["exp", "level"]),
        ("power_calc", ["atk", "hp", "ASPD", "crit_chance", "crit_dmg", "double_shot_chance", "triple_shot_chance", "normal_enemy_damage", "hp_recovery"]),
        ("bonus_dmg_hero_levelup", ["level", "rarity"]),
        ("calc_stats_func", ["base_stat", "level", "evolve"]),
        ("power_scale_boss_raid", ["base_stat", "n"]),
        ("power_enemy_scale_world", ["base_hp", "n"]),
        ("power_enemy_scale_time_", ["base_stat", "n"]),
        ("power_enemy_challenge_mode", ["base_stat"]),
        ("reward_no_clear_chap", ["reward_clear_chap"]),
        ("ruby_reroll", ["count"]),
        ("event_endless_reward_coin_amount", ["wave_count"]),
    ];

    /// <summary>What a level of training gives: the first is told to the player, the second makes the hero's stat.</summary>
    static readonly (string Told, string Given)[] trained =
    [
        ("main_upgrade_value_ASPD", "hero_main_stat_aspd"),
        ("main_upgrade_value_CritDmg", "hero_main_stat_crit_damage"),
        ("main_upgrade_value_CritChance", "hero_main_stat_crit_chance"),
        ("main_upgrade_value_DoubleShotChance", "hero_main_stat_double_shot_chance"),
        ("main_upgrade_value_TripleShotChance", "hero_main_stat_triple_shot_chance"),
        ("main_upgrade_value_ADVATK", "hero_main_stat_advatk"),
        ("main_upgrade_value_NormalEnemyDmg", "hero_main_stat_normal_enemy_damage"),
    ];

    /// <summary>Each curve of a trained stat stands under two names, and must be the same under both.</summary>
    public static IEnumerable<ContentError> UnequalTwins(IReadOnlyList<SourceRow> rows)
    {
        // A pair that is absent on both sides is passed over here. If only one side exists, the
        // fault is put at that row and names the missing twin.
        foreach (var (told, given) in trained)
        {
            SourceRow? one = Find(told), other = Find(given);
            // The fault stands at the second row and gives the place of the first, so both can be
            // found from one message.
            if (one != null && other != null)
            {
                if (!AreEqual($"{one.Values["value"]}", $"{other.Values["value"]}"))
                    yield return other.Fault($"{given} must be the same curve as {told}, {one.Place}");
            }
            else if ((one ?? other) is { } alone)
                yield return alone.Fault($"{alone.Values["name"]} needs the same curve under {(one == null ? told : given)}");
        }

        SourceRow? Find(string name) => rows.FirstOrDefault(row => (string?)row.Values["name"] == name);
    }

    public static IEnumerable<string> FaultsOf(string name, string value)
    {
        // Unlock names are handled first and end the method, so they never reach the formula
        // table. For "Arena_unlock_by_chapter" the first group is "Arena" and the second
        // "chapter".
        if (FeatureGate.Match(name) is { Success: true } gate)
        {
            if (Word.Of<GameFeature>(gate.Groups[1].Value) == null) yield return $"{name}: there is no feature '{gate.Groups[1]}'";
            int places = gate.Groups[2].Value == "chapter" ? 3 : 1;
            // Counts the parts that are whole numbers above 0. For a chapter, "1|2|3" gives the
            // needed three, while "1|2|0" gives two and is reported.
            if (value.Split('|').Count(place => int.TryParse(place, out int number) && number > 0) != places)
                yield return $"{name}: '{value}' is no {(places == 3 ? "chapter (world|level|chapter)" : "quest number")}";
            yield break;
        }

        // The first beginning that fits wins, so a longer name must stand before a shorter one
        // that it starts with: hero_main_stat_gold_obtain comes before hero_main_stat_, or it
        // would be given "level". If none fits, the default tuple has null variables.
        string[]? variables = formulas.FirstOrDefault(known => name.StartsWith(known.Name, StringComparison.Ordinal)).Variables;
        if (variables == null)
        {
            // Keeps a new formula from slipping through unchecked: its name must first be entered
            // in the table with its variables.
            if (LooksLikeFormula.IsMatch(value)) yield return $"{name}: no one says which variables this formula gets";
            yield break;
        }
        // A value that begins with a bracket is a JSON list of formulas, each checked separately.
        // Any other value is checked whole, and FaultsOfFormula splits it at |.
        IEnumerable<string> parts = value.StartsWith('[') ? JArray.Parse(value).Select(part => part.ToString()) : [value];
        foreach (string fault in parts.SelectMany(part => ContentCheck.FaultsOfFormula(part, variables)))
            yield return $"{name}: {fault}";
    }

    /// <summary>However they are written. What is no formula is told elsewhere.</summary>
    static bool AreEqual(string curve, string other)
    {
        string[] variables = ["level"];
        // Counting a faulty curve as equal avoids a second, misleading message about the same row.
        // It also keeps the parsing below from throwing on text that is no formula.
        if (ContentCheck.FaultsOfFormula(curve, variables).Concat(ContentCheck.FaultsOfFormula(other, variables)).Any()) return true;
        Formula one = Formula.Parse(curve, variables), two = Formula.Parse(other, variables);
        // Compares results at five levels, not texts, so "level*2" equals "2*level". The tolerance
        // is relative to the first curve: at a result of 1000 they may differ by 0.000001, at 0
        // not at all.
        return new double[] { 1, 2, 10, 100, 1000 }.All(level => Math.Abs(one.Evaluate(level) - two.Evaluate(level)) <= 1e-9 * Math.Abs(one.Evaluate(level)));
    }

    /// <summary>
    /// The anchors make the whole name count, and the lazy first group stops at the earliest place
    /// where the rest fits.
    /// </summary>
    [GeneratedRegex(@"^(\w+?)_unlock_by_(chapter|quest_queue)$")]
    private static partial Regex FeatureGate { get; }

    /// <summary>
    /// Takes a power sign anywhere, or *, / or + between a lower-case letter, underscore or closing
    /// bracket and something that can be an operand. A minus alone does not count, so a hyphenated
    /// word passes as plain text.
    /// </summary>
    [GeneratedRegex(@"\^|[a-z_)]\s*[*/+]\s*[\d(a-z]")]
    private static partial Regex LooksLikeFormula { get; }
}
