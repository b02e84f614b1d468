/*
 * Turns the player's mastery levels into hero stats: a node's value_fn is evaluated at its level
 * and added to the stat that its boost names, in the promotion tree or else the common one.
 */
namespace Velduran;

/// <summary>The rules of the two mastery trees.</summary>
static partial class MasteryUtils
{
    public const string Common = "common", Promotion = "promotion";

    /// <summary>Every node counts with its level.</summary>
    public static void ApplyMasteryStat(HeroMainStatModel stats)
    {
        foreach ((string id, int level) in DBHelper.GetGameData()?.data?.mastery_level ?? [])
        {
            // Nodes missing from the table and boosts that name no stat are passed over.
            if (level < 1 || DBHelper.GetDBMasteryByNamecode(id) is not { } node || Word.Of<HeroMainStat>(node.boost) is not { } stat) continue;
            StatSource tree = node.type == Promotion ? stats.mastery_promotion : stats.mastery_common;
            tree.Add(stat, MyUtils.ParseFunc(node.value_fn, "level").Evaluate(level));
        }
    }
}
