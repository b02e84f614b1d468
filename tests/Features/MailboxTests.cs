/*
 * Tests the mailbox and the gift codes, from the letters on the screen to the rubies in the
 * record. OpenBox creates a player, adds letters made by Letter and shows the popup; Redeem types
 * a code into its field as a player would. The tests compare Rubies and the order in Listed before
 * and after the taps. Several restart the session or look at the state after a kill, because a
 * gift must be paid once even then.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class MailboxTests : ScreenTest
{
    static double Rubies => DBHelper.GetGameData()!.ruby;

    static int[] Listed => [.. MailUtils.GetMailbox().Select(mail => mail.id)];

    /// <summary>
    /// A letter with rubies becomes a gift letter, one without is plain. Negative days make a
    /// letter that has already expired: days: -1 ended yesterday.
    /// </summary>
    static DBMail Letter(int id, int rubies = 0, double days = 5) => new()
    {
        id = id, title = "Mail/title", email_type = rubies > 0 ? MailUtils.GiftMail : 0, expire_time = GameTime.Now.AddDays(days),
        gift = rubies > 0 ? [new() { item_type = "ruby", amount = rubies }] : [],
    };

    /// <summary>
    /// The order matters: the player's record first, then the letters, then the popup, which lists
    /// what it finds.
    /// </summary>
    void OpenBox(params DBMail[] mails)
    {
        OfflineMgr.InitData("");
        DBHelper.AddNewItems(mails);
        PopupMailBox.getInstance().Show();
        Wait(0.5f);
    }

    /// <summary>
    /// Unlike the tap with two arguments, which only returns whether it hit something, this one
    /// fails on a missing target and gives the screen time to react.
    /// </summary>
    void Tap(string name)
    {
        Assert.True(Tap(stage.Root, name), name);
        Wait(0.5f);
    }

    /// <summary>
    /// The field is emptied first, as it may hold an earlier code. Then each key is typed by itself
    /// and the wait ends in one of two ways: the popup has gone, or a message is shown.
    /// </summary>
    void Redeem(string code)
    {
        PopupGiftCode.getInstance().Show();
        ((TextField)stage.Root.Find("txtName")!).Text = "";
        foreach (char key in code + "\r\r") stage.Interface.Type(key);
        Answers.PlayUntil(() => PopupGiftCode.Existing == null || PopupMessage.Existing is { IsShown: true });
    }

    /// <summary>
    /// Searches the tree downwards and stops at a label, whose own text decides.
    /// </summary>
    static bool Says(Node screen, string words) => screen is Label label ? label.Text.Contains(words) : screen.Children.Any(child => Says(child, words));

    [Fact]
    public void A_new_player_finds_the_welcome_gift_by_its_dot_and_is_paid_once()
    {
        SamplePlayer.At(1, 1, 2).data!.SetNewQuestQueue(3);
        SceneConfig.LoadScene(new SceneHome());
        UpdateTaskMgr.getInstance();
        Answers.PlayUntil(() => MailHome.Mailbox.Waiting != null);
        Assert.True(stage.Root.Find("btnMenu")!.Find("icon_notice")!.Active);
        (int id, double before) = (Listed.Single(), Rubies);

        GameFeaturesUtils.GoToFeature(GameFeature.Mail);
        Wait(0.5f);
        Tap($"mail_{id}");
        // Two taps without a wait between them, like an impatient player's: the gift of 100 must
        // still be paid once.
        Assert.True(Tap(stage.Root, "btnAction"));
        Tap(stage.Root, "btnAction");
        Assert.Equal(before + 100, Rubies);
        Assert.Null(MailHome.Mailbox.Waiting);
        // The restart has to wait until the server knows of the claim; after it, claiming all must
        // find nothing and leave the rubies alone.
        Answers.PlayUntil(() => APIHelper.GetMail().Result().reply!.data!.TrueForAll(mail => mail.is_claimed == 1));

        session.Restart();
        Assert.Equal((0, before + 100), (MailUtils.ClaimAll().success, Rubies));
    }

    [Fact]
    public void What_waits_comes_first_whoever_knows_the_marks_and_what_has_expired_is_gone()
    {
        // Letters 5 and 6 arrive with their marks already set, as if they had been dealt with on
        // another device, and must count as done here too.
        DBMail readElsewhere = Letter(6), claimedElsewhere = Letter(5, rubies: 1);
        (readElsewhere.is_read, claimedElsewhere.is_read, claimedElsewhere.is_claimed) = (1, 1, 1);
        OpenBox(Letter(1), Letter(2, rubies: 1), Letter(3), Letter(4, rubies: 1, days: -1), claimedElsewhere, readElsewhere);
        // Open letters come first and the finished ones after them, each group with the highest id
        // on top. Letter 4 has expired and is missing.
        Assert.Equal([3, 2, 1, 6, 5], Listed);
        Assert.True(Says(stage.Root.Find("mail_3")!, "Mail/title"), "a title is no name of a text");

        Tap("mail_3");
        Tap("btnAction");
        Tap("mail_2");
        // Letter 3 is read and sinks to the finished ones. Letter 2 was opened too, but its gift
        // still waits, so it stays on top.
        Assert.Equal([2, 1, 6, 5, 3], Listed);
    }

    [Fact]
    public void Claim_all_pays_in_one_and_deleted_letters_stay_gone_when_the_server_sends_them_again()
    {
        OpenBox(Letter(1), Letter(2, rubies: 10), Letter(12, rubies: 5), Letter(4, rubies: 100, days: -1));
        double before = Rubies;
        // Nothing has been read yet, so nothing may go. Id 12 stands before 2, which shows that
        // ids are ordered as numbers and not as text.
        Tap("btnDeleteRead");
        Assert.Equal([12, 2, 1], Listed);
        GamePlayerPrefs.SetMailRead(1);
        Tap("btnReceiveAll");
        // 10 + 5 are paid; the 100 of the expired letter must not be among them.
        Assert.Equal((before + 15, false), (Rubies, MailUtils.ShouldNoticeMail()));
        ((TouchArea)stage.Root.Find("btnDeleteRead")!).Click();

        session.Restart();
        // The same two gifts come once more after the restart. They must stay hidden, or they
        // could be claimed again, while letter 1 is still listed.
        DBHelper.AddNewItems<DBMail>([Letter(2, rubies: 10), Letter(12, rubies: 5)]);
        Assert.Equal([1], Listed);
    }

    /// <summary>A game that was killed in between would have neither the letter nor its gift, or a gift that nothing counts.</summary>
    [Fact]
    public void A_gift_is_stored_with_all_that_its_frame_does_before_the_server_counts_it_as_taken()
    {
        OpenBox(Letter(1, rubies: 10));
        double before = Rubies;
        // Earlier work is finished first, so that "nothing under way" below can only mean that the
        // claim itself has not started anything yet.
        BackgroundWork.Finish(TimeSpan.FromSeconds(10));
        DBHelper.BeginFrame();
        MailUtils.Claim(DBHelper.GetMailById(1)!);
        // Between the claim and the save, a killed game must still have its old rubies and the
        // server must not have been told. Only SaveWhatIsDue makes the gift last.
        Assert.Equal((before, false), (AfterKill.See(session, static () => Rubies), BackgroundWork.IsUnderWay));
        DBHelper.SaveWhatIsDue();
        Assert.Equal(before + 10, AfterKill.See(session, static () => Rubies));
    }

    [Fact]
    public void A_gift_that_expires_while_it_is_read_pays_nothing()
    {
        OpenBox(Letter(1, rubies: 10));
        double before = Rubies;
        Tap("mail_1");
        // The letter is valid for five days and is open on the screen when six pass, so the expiry
        // has to be checked at the claim and not just when the list is built.
        session.Calendar.Skip(TimeSpan.FromDays(6));
        Tap("btnAction");
        Assert.Equal((before, false, true), (Rubies, PopupMailContent.getInstance().IsShown, stage.Root.Find("mailEmpty")!.IsAwake));
    }

    [Fact]
    public void A_gift_letter_without_a_gift_shows_no_empty_page()
    {
        DBMail empty = Letter(1);
        // The type says gift but the list of gifts is empty. The letter must still count as
        // claimed, only without a popup of prizes.
        empty.email_type = MailUtils.GiftMail;
        OpenBox(empty);
        Tap("mail_1");
        Tap("btnAction");
        Assert.Equal((true, false), (MailUtils.IsClaimed(empty), PopupChestOpen2.Existing is { IsShown: true }));
    }

    /// <summary>
    /// The third code has spaces around it and must work all the same. The first two are spellings
    /// of one code: whoever has used the second is refused the first as well.
    /// </summary>
    [Theory]
    [InlineData("SANDWICH", 50), InlineData("SANDUICHE", 50), InlineData(" VELDURAN ", 100)]
    public void A_shipped_code_pays_once_also_across_a_restart(string code, int rubies)
    {
        double before = OfflineMgr.InitData("").ruby;
        Answers.PlayUntilTold();
        Redeem(code);
        Assert.Equal(before + rubies, Rubies);

        session.Restart();
        Assert.Equal((ErrorCode.GIFT_CODE_USED, before + rubies), (OfflineLogic.RedeemGiftCode(code.Trim()).Result().error_code, Rubies));
        if (code == "SANDUICHE") Assert.Equal(ErrorCode.GIFT_CODE_USED, OfflineLogic.RedeemGiftCode("SANDWICH").Result().error_code);
    }

    [Theory]
    [InlineData("NONSENSE", "Default/giftcode_not_exist"), InlineData("LOSTCROWN", "ErrorCode/1401")]
    public void A_refused_code_is_told_why_and_stays_in_the_field(string code, string reason)
    {
        OfflineMgr.InitData("");
        Answers.PlayUntilTold();
        // The code is used up here, so the second row meets it as already redeemed, while the
        // first row's code isn't known at all. The two must give different reasons.
        Assert.Equal(1, OfflineLogic.RedeemGiftCode("LOSTCROWN").Result().success);
        Answers.PlayUntilTold();
        Redeem(code);
        Assert.True(Says(PopupMessage.getInstance(), Written.Of(reason)));
        Assert.Equal(code, ((TextField)stage.Root.Find("txtName")!).Text);
    }
}
