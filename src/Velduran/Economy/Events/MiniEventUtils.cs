namespace Velduran;

/// <summary>The rules that all mini events share.</summary>
static class MiniEventUtils
{
    /// <summary>The name under which the player's record and the tables know it.</summary>
    public static string GetMiniEventNameCode(MiniEventType type) => "mini_event_" + type.ToString().ToLowerInvariant();

    /// <summary>A mini event opens with the feature of its name; one without a feature never does.</summary>
    public static bool IsMiniEventUnlock(MiniEventType type) =>
        Word.Of<GameFeature>(type.ToString()) is { } feature && GameFeaturesUtils.IsUnlockedFeature(feature);
}
