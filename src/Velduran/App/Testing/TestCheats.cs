/*
 * Holds the back rooms whose doors unlock collections, reset data or try out single functions.
 * Their wing decides where UITestRooms lists them: Cheats on a page that stays open, Tools on the
 * one that closes the popups first. A cheat therefore has to close by itself whatever would show
 * old data. Grants go through Reveal, which pays an offer and then displays what was paid.
 */
namespace Velduran;

/// <summary>The shortcuts of the test panel that belong to no one feature.</summary>
static class TestCheats
{
    const string TestBox = "CmpBoxW5";

    public static readonly BackRoom Collections = new(Wing.Cheats, "All of a collection",
        Unlocking("weapons", static () => OfflineLogic.UnlockAllGear(EquipmentType.weapon)), Unlocking("armour", static () => OfflineLogic.UnlockAllGear(EquipmentType.armor)),
        Unlocking("skills", OfflineLogic.UnlockAllSkills), Unlocking("pets", OfflineLogic.UnlockAllPets), Unlocking("heroes", OfflineLogic.UnlockAllHeroes));

    public static readonly BackRoom Resets = new(Wing.Cheats, "Begin anew", ("the fair", OnClickResetEventData), ("login gifts", OnClickResetLogin7DayData));

    public static readonly BackRoom Developer = new(Wing.Tools, "Developer buttons",
        ("time frame", ClickTest), ("reward box", static () => Reveal(GachaManager.OpenGachaBox(TestBox), "test")),
        ("weekly gift", static () => PopupWeeklyGift.getInstance().Show()), ("gold and gear", static () => TestAddGold.AddGold(10_000)),
        ("ad debugger", static () => Toast.showToast("The ad debugger is not available on this device")));

    /// <summary>Grants it, and shows what came.</summary>
    public static void Reveal(OfferData? offer, string location)
    {
        // When Tell returns null there is nothing to display. The shower isn't awaited, so the
        // caller goes on while it plays.
        if (Claiming.Tell(OfflineLogic.Pay(offer, location)) is { } paid) RewardShower.ShowReward(paid.data).Forget();
    }

    /// <summary>Whatever lists them is closed, and lists them anew when it opens.</summary>
    static (string, Action) Unlocking(string what, Action unlock) => (what, () =>
    {
        // The unlocking comes before the closing and TellPaid, so whatever reads the record after
        // them finds the new pieces.
        unlock();
        if (SceneHome.instance is { m_CurHomeSubScreen: HomeSubScreen.Loadout or HomeSubScreen.Pet } home) home.panelBottom.ForceCloseTab();
        // The test panel is spared, because the tester pressed the button on it and may want the
        // next one.
        PopupManager.getInstance().HideAll(but: PopupTestPanel.Existing);
        Claiming.TellPaid();
        Toast.showToast($"All {what} unlocked");
    }
    );

    static void OnClickResetEventData()
    {
        // The Cheats page doesn't make way by itself, so the popups are closed here, before the
        // data beneath them is reset and the scene is left.
        PopupManager.getInstance().HideAll();
        DBHelper.ResetSeasonEventData();
        // Goes back to ×1 before the splash scene loads; the speed tabs read the same value when
        // they are next built.
        TestTimeScale.SetupTimeScale(1);
        UIHeader.ForceHide();
        SceneConfig.LoadSceneWithLoadingScreen(SceneConfig.SCENE_SPLASH);
    }

    static void OnClickResetLogin7DayData()
    {
        OfflineLogic.ResetLogin7Days();
        Claiming.TellPaid();
        Toast.showToast("The login gifts begin anew");
    }

    static void ClickTest()
    {
        string frame = GameTime.GetTimeFrameNowString(10);
        SimpleLog.Log("Test");
        SimpleLog.Log("Time frame now", frame);
        Toast.showToast($"Time frame now: {frame}", 4);
    }
}

/// <summary>Tries a grant of gold, rubies and single pieces of gear.</summary>
static class TestAddGold
{
    public static void AddGold(int gold)
    {
        // Has to hold at least one row, since Piece takes the first; an empty list throws there.
        List<DBEquipment> listGachaBox = DBHelper.GetListEquipment();
        EquipmentItem Piece() => new() { e_name_code = listGachaBox[0].name_code, level = 20, rarity = (ItemRarity)4, key = "test", flevel = "test" };
        // Piece is called twice to get two separate objects, alike in every field, instead of one
        // object listed twice.
        TestCheats.Reveal(new() { gold = gold, ruby = 100, equipments = [Piece(), Piece()] }, "test_button");
        foreach (DBEquipment row in listGachaBox) SimpleLog.LogWarning(row.name_code);
    }
}
