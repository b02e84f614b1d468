/*
 * Stores a tutorial with its trigger, and its condition as JSON.
 */
namespace Velduran;

/// <summary>A tutorial and what starts it.</summary>
sealed class DBTutorial : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    [Code, NameOf(typeof(DBTutorialAction))] public int tutorialId { get; set; }
    [NameOf(typeof(GameFeature))] public string name_code { get; set; } = "";
    public string trigger { get; set; } = "";
    [Json] public TutorialData data { get; set; } = new();

    /// <summary>
    /// The cache key is id, whereas steps are looked up by a tutorialId, so the two must not be
    /// swapped.
    /// </summary>
    public string getId() => id.ToString();
}

sealed class TutorialData
{
    public string condition { get; set; } = "";
    public List<int> condition_value { get; set; } = [];
}
