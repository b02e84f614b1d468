namespace Velduran;

/// <summary>The numbers of the player's record, to be typed anew.</summary>
sealed class UITestGameData : TestPage
{
    public UITestGameData()
    {
        foreach (var (heading, values) in TestValue.All.Append(("Login gifts", [LoginDay])).Where(static group => group.Values.Length > 0))
        {
            Add(Heading(heading));
            foreach (TestValue value in values) Add(Editor(value, Refresh));
        }
    }

    /// <summary>Its gifts open first: that begins with the first day.</summary>
    static TestValue LoginDay => new("login_day", "Day", "icons/features/login_7_days", () => DBHelper.GetCurrentLogin7DaysRewardDay(), static day =>
    {
        GameFeaturesUtils.Unlock(GameFeature.Login7Day);
        DBHelper.GetGameData()!.data!.login_7_days_total_day = (int)day;
    });

    static void Refresh()
    {
        SingletonObject<UIHeader>.Existing?.UpdateUI();
        SceneHome.instance?.mainUpgradeController.LoadData();
    }
}
