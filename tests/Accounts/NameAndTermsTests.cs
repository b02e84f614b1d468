/*
 * Checks which player names are refused, what a rename costs and when the terms are asked for. The
 * name rules are called directly in OfflineLogic, while renaming and terms go through the popups.
 * The player's name and rubies are then read through AfterKill.See.
 */
namespace Velduran.Tests;

public sealed class NameAndTermsTests : AccountTest
{
    /// <summary>
    /// The length rule turns between 12 and 13: "Twelveletter" passes with 0, "Thirteenlette" gives
    /// 16. The reserved name is matched by case, so "Guest" gives 18 and "guest" passes.
    /// </summary>
    [Theory]
    [InlineData("", 14), InlineData("Ann", 15), InlineData("Thirteenlette", 16), InlineData("An na", 17), InlineData("<b>Anna", 17)]
    [InlineData("Guest", 18), InlineData("guest", 0), InlineData("João7", 0), InlineData("Twelveletter", 0)]
    public void A_name_that_is_refused_does_not_use_up_the_free_change(string name, int code)
    {
        DBGameData record = OfflineMgr.InitData("");
        Assert.Equal((code, code == 0 ? 1 : 0), (OfflineLogic.CheckName(name).error_code, record.name_change_count));
    }

    [Fact]
    public void A_guest_whom_no_server_knows_is_renamed_once_for_nothing_and_then_for_rubies()
    {
        DBGameData record = SamplePlayer.At(1, 3, 5);
        PopupUserInfo.getInstance().Show();
        Rename("Anna");
        // One ruby short of the price, so the second rename must leave "Anna" in place.
        record.ruby = OfflineLogic.NamePrice - 1;
        Rename("Bert");
        Assert.Equal("Anna", AfterKill.See(session, () => DBHelper.GetPlayer()!.username));

        // Now the price is met exactly. The popup is still open with "Bert" in it, so one more
        // click renames and leaves 0 rubies.
        record.ruby++;
        Click<PopupChangeName>("btnRename");
        Assert.Equal(("Bert", 0), AfterKill.See(session, () => (DBHelper.GetPlayer()!.username, DBHelper.GetGameData()!.ruby)));

        static void Rename(string name)
        {
            Click<PopupUserInfo>("btnChangeName");
            ((TextField)Shown<PopupChangeName>().Find("txtName")!).Text = name;
            Click<PopupChangeName>("btnRename");
        }
    }

    [Fact]
    public void Terms_that_can_be_read_are_accepted_once_and_the_hero_stays_chosen()
    {
        NewPlayer("Ninja", 10);
        GamePlayerPrefs.SaveCurHeroID("Ninja");
        session.Restart(() => File.WriteAllText(Path.Combine(session.Folder, "remote_config.json"), """{"tos_url": "https://example.org/terms"}"""));
        Stage.Open(new SceneSplash());
        Click<PopupTerm>("btnAgree");
        ReachHome();
        Assert.Equal("Ninja", DBHelper.GetCurrentHero()!.m_NameCode);

        // This start has no click on btnAgree, so ReachHome must get through without the terms.
        session.Restart();
        Stage.Open(new SceneSplash());
        ReachHome();
    }
}
