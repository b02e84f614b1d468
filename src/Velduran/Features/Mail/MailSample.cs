/*
 * Sets up the mail windows with made-up letters, one scene for each key of the table. Scenes with
 * letters go through OpenFullBox, which stores four of them and opens the mailbox; Read then opens
 * one letter on top. Letter builds a single entry from text keys, a lifetime in days and its
 * gifts.
 */
namespace Velduran;

/// <summary>A full and an empty mailbox, its letters, and the gift code.</summary>
static class MailSample
{
    /// <summary>
    /// Ids of the stored letters, by which Read and the marks for read and claimed find them.
    /// </summary>
    const int News = 1, Emptied = 2, Prize = 3, Welcome = 4;

    public static readonly Sample Sample = Sample.OverHome("mail", static () => SamplePlayer.At(1, 3, 5), new()
    {
        ["box"] = static _ => OpenFullBox(),
        ["empty"] = static _ => PopupMailBox.getInstance().Show(),
        ["gift"] = static _ => Read(Welcome),
        ["claimed"] = static _ => Read(Emptied),
        ["message"] = static _ => Read(News),
        ["long"] = static _ => Read(Welcome, times: 8),
        ["code"] = static _ => Sample.WithServer(PopupGiftCode.getInstance()),
    });

    static void Read(int id, int times = 1)
    {
        // The box has to be filled first, since the lookup by id below relies on the letter being
        // stored.
        OpenFullBox();
        DBMail mail = DBHelper.GetMailById(id)!;
        // Repeats the text with blank lines between, so eight times gives a page long enough to
        // try the scrolling. Once leaves it as it was.
        mail.content = string.Join("\n\n", Enumerable.Repeat(mail.content, times));
        PopupMailContent.getInstance().Show(mail);
    }

    static void OpenFullBox()
    {
        DBHelper.AddNewItems<DBMail>(
        [
            Letter(News, "Common/txt_welcome_title", "Common/txt_welcome_desc", days: 20),
            Letter(Welcome, "Mail/welcome_title", "Mail/welcome_text", days: 25, (RewardType.ruby, 100), (RewardType.gold, 500)),
            Letter(Prize, "Arena/season_end", "Arena/letter_bronze_1", days: 2.3, (RewardType.arena_token, 200), (RewardType.ruby, 1500), (RewardType.hero_upgrade, 5)),
            Letter(Emptied, "Mail/thanks_title", "Mail/thanks_text", days: 29, (RewardType.ruby, 50)),
        ]);
        // Follows the adding of the letters, and makes this one appear as opened and its gift as
        // taken.
        DBHelper.SetMailRead([Emptied]);
        DBHelper.SetMailClaimed([Emptied]);
        PopupMailBox.getInstance().Show();
    }

    /// <summary>
    /// The gifts decide the type: with at least one it is a gift letter, with none the type is 0.
    /// </summary>
    static DBMail Letter(int id, string title, string text, double days, params (RewardType Type, int Amount)[] gift) => new()
    {
        id = id,
        email_type = gift.Length > 0 ? MailUtils.GiftMail : 0,
        title = LanguageUtils.GetLocalizeShort(title, ""),
        content = LanguageUtils.GetLocalizeShort(text, ""),
        expire_time = GameTime.Now.AddDays(days),
        gift = [.. gift.Select(static item => new ItemRewardDataConfig { item_type = item.Type.ToString(), amount = item.Amount })],
    };
}
