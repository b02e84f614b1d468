namespace Velduran;

/// <summary>A quest of a day, a week or for life: it is done when its counter has reached its value.</summary>
interface QuestRow : CachableObject
{
    string questId { get; }
    string type { get; }

    /// <summary>The name of the counter.</summary>
    string variable { get; }

    int value { get; }

    List<ItemRewardDataConfig> rewards { get; }
}
