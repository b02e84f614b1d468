/*
 * Holds one world with its kind, its rewards and the index that both identifies it and selects its
 * texts.
 */
namespace Velduran;

/// <summary>A world of the story or of an event.</summary>
sealed class DBWorldConfig : CachableObject
{
    /// <summary>
    /// The type column is plain text that starts empty, and an empty type matches none of these
    /// four.
    /// </summary>
    public const string Story = "story", Endless = "endless", EventEndless = "event_endless", EventStory = "event_story";

    [Key] public int id { get; set; }
    public string name_code { get; set; } = "";
    public string type { get; set; } = "";
    public int version { get; set; }
    /// <summary>
    /// Index 3 leads to the texts Home/WORLD_3 and ChapStory/story_chap_3.
    /// </summary>
    [Text("Home/WORLD_{0}"), Text("ChapStory/story_chap_{0}")] public int index { get; set; }
    [Json] public List<ItemRewardDataConfig> rewards { get; set; } = [];

    public string getId() => index.ToString();
}
