/*
 * Turns a helmet's level and rarity into attack and health shares by evaluating one formula per
 * rarity. The formulas are parsed when Curves is built, from configured JSON lists or else the
 * built-in ones, so later calls only pick and evaluate.
 */
using Newtonsoft.Json;
using Velduran.Engine;

namespace Velduran;

static partial class HelmetUtils
{
    /// <summary>The shares by which a helmet raises the hero's attack and health.</summary>
    public static (double ATK, double HP) GetHelmetMainStat(int level, ItemRarity rarity)
    {
        var curves = GameSession.Current.Get<Curves>();
        // The results are not divided by 100: the first attack curve gives 0.52 + 10 * 0.0257 =
        // 0.777 at level 11.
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
            // A configured list replaces the built-in one whole, never entry by entry; an unset,
            // malformed, null or empty one leaves the built-in formulas in force.
            return [.. (texts is { Length: > 0 } ? texts : builtIn).Select(text => MyUtils.ParseFunc(text, "level"))];
        }
    }
}
