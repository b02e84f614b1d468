/*
 * Runs mail, gift codes and tutorials through DBHelper, with a new session for each test because
 * xUnit builds the class anew for each one. The session field is initialized before the
 * constructor body runs, so OfflineMgr.InitData already works inside that session. Dispose ends it
 * after the test.
 */
namespace Velduran.Tests;

public sealed class MailTests : IDisposable
{
    readonly TemporarySession session = new();

    public MailTests() => OfflineMgr.InitData("");

    public void Dispose() => session.Dispose();

    [Fact]
    public void Mails_keep_their_marks_and_deleted_ones_leave_the_box()
    {
        DBHelper.AddNewItems<DBMail>([new() { id = 5 }, new() { id = 6 }]);
        // Id 99 has no mail: marking it, or deleting it further down, must neither fail nor add a
        // row.
        DBHelper.SetMailRead([5, 99]);
        DBHelper.SetMailClaimed([6]);
        DBHelper.PersitGameData();
        session.Restart();
        Assert.Equal([(5, 1, 0), (6, 0, 1)], DBHelper.GetMail().Select(mail => (mail.id, mail.is_read, mail.is_claimed)));

        DBHelper.DeleteMail([5, 99]);
        Assert.Equal(6, Assert.Single(DBHelper.GetMail()).id);
        Assert.Null(DBHelper.GetMailById(5));
    }

    [Fact]
    public void A_gift_code_counts_as_new_until_it_is_stored()
    {
        DBPlayerGiftCode code = DBHelper.GetPlayerGiftCode("HELLO");
        Assert.Equal((false, DBHelper.GetPlayerId()), (code.is_receive, code.playerUid));
        // Two lookups of an unstored code give different uids, so a lookup stores nothing by
        // itself.
        Assert.NotEqual(code.uid, DBHelper.GetPlayerGiftCode("HELLO").uid);
        code.is_receive = true;
        DBHelper.AddNewItem(code);
        Assert.True(DBHelper.GetPlayerGiftCode("HELLO").is_receive);
    }

    [Fact]
    public void Tutorials_are_found_in_any_letter_case_and_play_in_order()
    {
        DBHelper.SaveConfigs<DBTutorial>([new() { id = 1, tutorialId = 4, name_code = "Summon", trigger = "unlock_Summon" }]);
        // Stored as 7, 3, 5 so that the expected 3, 5, 7 can't come from insertion order.
        DBHelper.SaveConfigs<DBTutorialAction>([.. from id in new[] { 7, 3, 5 } select new DBTutorialAction { id = id, tutorialId = 4 }]);
        Assert.Equal(4, DBHelper.GetTutorialByNameCode("summon")!.tutorialId);
        Assert.Equal(4, DBHelper.GetTutorialByTrigger("unlock_summon")!.tutorialId);
        Assert.Equal([3, 5, 7], DBHelper.GetTutorialActions(4).Select(step => step.id));
    }
}
