namespace Velduran;

/// <summary>The numbers of the player's record, to be typed anew.</summary>
sealed class UITestGameData : TestPage
{
    public UITestGameData()
    {
        foreach (var (heading, values) in TestValue.All.Where(static group => group.Values.Length > 0))
        {
            Add(Heading(heading));
            foreach (TestValue value in values) Add(Editor(value, Refresh));
        }
    }

    static void Refresh()
    {
        SingletonObject<UIHeader>.Existing?.UpdateUI();
        SceneHome.instance?.mainUpgradeController.LoadData();
    }
}
