/*
 * Describes a challenge as plain data: a day, a quest type with its goal, and the rewards.
 */
namespace Velduran;

/// <summary>A task of a new player's first weeks.</summary>
sealed class DBChallengePeriod : CachableObject
{
    [Key] public int id { get; set; }
    public int quest_id { get; set; }
    public int day { get; set; }
    /// <summary>
    /// The value must be a name of ChallengeQuestType as the enum spells it; lower case is for the
    /// text code alone.
    /// </summary>
    [NameOf(typeof(ChallengeQuestType)), Text("BeginnerChallenge/beginner_challenge_desc_{0:lower}")]
    public string quest_type { get; set; } = "";
    public int quest_goal { get; set; }
    [Json, Pays("ruby", "challenge_token")] public List<ItemRewardDataConfig> rewards { get; set; } = [];
    [Json] public ChallengePeriodConfigData data { get; set; } = new();

    public string getId() => id.ToString();
}

sealed class ChallengePeriodConfigData
{
    /// <summary>
    /// Starts as an empty list, so a row without extra values can be looped over without a null
    /// check.
    /// </summary>
    public List<int> list_value { get; set; } = [];
}
