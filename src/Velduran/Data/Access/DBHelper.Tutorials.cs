/*
 * Finds tutorials by name code or trigger, ignoring case, and their steps by tutorial, through
 * RowsBy indexes grouped from the table's rows.
 */
namespace Velduran;

/// <summary>Tutorials and their steps.</summary>
static partial class DBHelper
{
    static readonly RowsBy<DBTutorial, string>
        tutorialsByCode = new(row => row.name_code, StringComparer.OrdinalIgnoreCase),
        tutorialsByTrigger = new(row => row.trigger, StringComparer.OrdinalIgnoreCase);
    static readonly RowsBy<DBTutorialAction, int> tutorialSteps = new(row => row.tutorialId);

    /// <summary>
    /// Null when no row has the code; of several that share it, the first in table order wins.
    /// </summary>
    public static DBTutorial? GetTutorialByNameCode(string name_code) => tutorialsByCode.First(name_code);
    public static DBTutorial? GetTutorialByTrigger(string trigger) => tutorialsByTrigger.First(trigger);

    /// <summary>The steps in the order in which they play.</summary>
    public static List<DBTutorialAction> GetTutorialActions(int tutorialId) => [.. tutorialSteps.All(tutorialId).OrderBy(step => step.id)];
}
