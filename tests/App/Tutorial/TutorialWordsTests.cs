/*
 * Compares the tutorial table with its enums: Except leaves the steps and goals that no row
 * mentions, and that remainder has to be empty.
 */
namespace Velduran.Tests;

public sealed class TutorialWordsTests
{
    [Fact]
    public void EveryStepThatTheGameKnowsByNameHasItsRow()
    {
        using var session = new TemporarySession();
        List<DBTutorialActionData> rows = DBHelper.GetList<DBTutorialAction>().ConvertAll(static row => row.data);
        Assert.Empty(Enum.GetValues<TutorialStep>().Except(rows.Select(static row => row.step)));
        Assert.Empty(Enum.GetValues<TutorialGoal>().Except(rows.Select(static row => row.goal)));
    }
}
