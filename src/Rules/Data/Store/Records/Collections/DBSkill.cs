/*
 * Holds one skill with its timing, its effect when owned and its values. DBGloves and
 * DBCollectionBook refer to skills by name, while getId answers with the numeric id.
 */
namespace Velduran;

/// <summary>A skill that heroes can learn.</summary>
sealed class DBSkill : CachableObject
{
    [Key] public int id { get; set; }
    [Code, NameOf(typeof(SkillNameCode)), Text("Skill/{0}"), Text("Skill/{0}_desc"), Picture("Images/UI/Skill/{0}")]
    public string namecode { get; set; } = "";
    public string version { get; set; } = "";
    [Range(0, 7)] public int rarity { get; set; }
    [Json] public SkillOwnedEffect owned_effect { get; set; } = new();
    [Json] public SkillData data { get; set; } = new();
    public float cooldown { get; set; }
    public float duration { get; set; }

    public string getId() => id.ToString();
}

sealed class SkillOwnedEffect
{
    public double ATK { get; set; }
}

sealed class SkillData
{
    /// <summary>
    /// Each entry is a formula in the variable level, whereas list_value holds finished numbers
    /// that need no evaluation.
    /// </summary>
    [Formula("level")] public List<string> list_fn_value { get; set; } = [];
    public List<double> list_value { get; set; } = [];
}
