namespace Velduran;

/// <summary>What has to happen before a feature opens, and the words that say so.</summary>
abstract class FeatureGate
{
    /// <summary>False for what opens at something that happens in front of the player, not as soon as it could.</summary>
    public bool OpensByItself { get; init; } = true;

    /// <summary>What must hold as well, although nobody is told.</summary>
    public Func<bool> Also { get; init; } = static () => true;

    public abstract bool IsPassed(GameFeature feature, DBUserProperty player);

    /// <summary>Shown to whoever taps on the locked feature.</summary>
    public abstract string Requirement(GameFeature feature);

    protected static string Text(string name) => LanguageUtils.GetLocalizeShort(name, LanguageCategory.GameFeatures);
}

/// <summary>Open from the start.</summary>
sealed class OpenGate : FeatureGate
{
    public override bool IsPassed(GameFeature feature, DBUserProperty player) => true;

    public override string Requirement(GameFeature feature) => "";
}

/// <summary>The quests of the home screen lead to it. Configuration: "Shop_unlock_by_quest_queue" = 12.</summary>
sealed class QuestGate(int standard) : FeatureGate
{
    public override bool IsPassed(GameFeature feature, DBUserProperty player) =>
        player.quest_queue.current_quest_index >= QuestOf(feature);

    public override string Requirement(GameFeature feature) => Requirement(QuestOf(feature));

    public static string Requirement(int quest) => string.Format(Text("gamefeature_require_quest"), quest);

    int QuestOf(GameFeature feature) => DBHelper.GetConfigInt($"{feature}_unlock_by_quest_queue", standard);
}

/// <summary>The story leads past it. Configuration: "Patrol_unlock_by_chapter" = 1|2|2, for world, level and chapter.</summary>
sealed class ChapterGate(int world, int level, int chapter) : FeatureGate
{
    /// <summary>Another feature that must be open too.</summary>
    public GameFeature After { get; init; } = GameFeature.None;

    /// <summary>Its text "gamefeature_require_AdRewards" names the chapter, not the one for all.</summary>
    public bool HasOwnWords { get; init; }

    /// <summary>Having begun the chapter is enough when this is so; otherwise it must be won.</summary>
    public Func<DBUserProperty, bool> CountsTries { get; init; } = static _ => false;

    public override bool IsPassed(GameFeature feature, DBUserProperty player)
    {
        if (After != GameFeature.None && !player.IsUnlockedFeature(After)) return false;
        var (world, level, chapter) = ChapterOf(feature);
        return GameUtils.IsClearStoryModeChapter(world, level, chapter)
            || CountsTries(player) && GameUtils.IsTryStoryModeChapter(world, level, chapter);
    }

    /// <summary>One thing at a time: the other feature comes first.</summary>
    public override string Requirement(GameFeature feature)
    {
        if (After != GameFeature.None && !GameFeaturesUtils.IsUnlockedFeature(After)) return GameFeaturesUtils.GetRequirement(After);
        var (world, level, chapter) = ChapterOf(feature);
        return Requirement(world, level, chapter, HasOwnWords ? $"{feature}" : "chapter");
    }

    public static string Requirement(int world, int level, int chapter, string words = "chapter") =>
        string.Format(Text("gamefeature_require_" + words), GameUtils.GetStoryModeChapterName(world, level, chapter));

    /// <summary>A value that is none leaves the feature where it was.</summary>
    public (int world, int level, int chapter) ChapterOf(GameFeature feature) =>
        GameUtils.ReadChapter(DBHelper.GetConfigString($"{feature}_unlock_by_chapter", "")) ?? (world, level, chapter);
}

/// <summary>Something of its own, told by the text "gamefeature_require_Relic".</summary>
sealed class OwnGate(Func<DBUserProperty, bool> isPassed) : FeatureGate
{
    public override bool IsPassed(GameFeature feature, DBUserProperty player) => isPassed(player);

    public override string Requirement(GameFeature feature) => RequirementOf(feature);

    public static string RequirementOf(GameFeature feature) => Text($"gamefeature_require_{feature}");
}

/// <summary>Any one of some other features leads to it.</summary>
sealed class FeaturesGate(params GameFeature[] others) : FeatureGate
{
    public override bool IsPassed(GameFeature feature, DBUserProperty player) => others.Any(player.IsUnlockedFeature);

    public override string Requirement(GameFeature feature) => GameFeaturesUtils.GetRequirement(others[0]);
}
