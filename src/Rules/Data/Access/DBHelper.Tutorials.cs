namespace Velduran;

/// <summary>Tutorials and their steps.</summary>
static partial class DBHelper
{
    static readonly RowsBy<DBTutorial, string>
        tutorialsByCode = new(row => row.name_code, StringComparer.OrdinalIgnoreCase),
        tutorialsByTrigger = new(row => row.trigger, StringComparer.OrdinalIgnoreCase);
    static readonly RowsBy<DBTutorialAction, int> tutorialSteps = new(row => row.tutorialId);

    public static DBTutorial? GetTutorialByNameCode(string name_code) => tutorialsByCode.First(name_code);
    public static DBTutorial? GetTutorialByTrigger(string trigger) => tutorialsByTrigger.First(trigger);

    /// <summary>The steps in the order in which they play.</summary>
    public static List<DBTutorialAction> GetTutorialActions(int tutorialId) => [.. tutorialSteps.All(tutorialId).OrderBy(step => step.id)];

    /// <summary>It was learnt, or the player wanted none of it.</summary>
    public static bool IsTutorialOpened(string name_code) => UserData.GetDataInt("tut_" + name_code, 0) > 0;

    public static void SetTutorialOpened(string name_code, bool isOpened) => UserData.SetDataInt("tut_" + name_code, isOpened ? 1 : 0);
}
