namespace Velduran;

/// <summary>The mailbox, and the gift codes that were used.</summary>
static partial class DBHelper
{
    public static List<DBMail> GetMail() => GetList<DBMail>();
    public static DBMail? GetMailById(int id) => GetItemById<DBMail>(id.ToString());

    public static void SetMailRead(List<int> list_ids) => Mark(list_ids, mail => mail.is_read = 1);
    public static void SetMailClaimed(List<int> list_ids) => Mark(list_ids, mail => mail.is_claimed = 1);

    /// <summary>Takes mails out of the box for now. For good they are hidden by the list in the player's record.</summary>
    public static void DeleteMail(List<int> list_ids)
    {
        lock (Database.Gate) Rows<DBMail>().DeleteIds(list_ids.Select(id => id.ToString()));
    }

    /// <summary>Those whose time is over. One that still waits on the server comes again.</summary>
    public static void ForgetMails(IEnumerable<DBMail> mails) =>
        Delete<DBMail>([.. mails.Select(static mail => mail.getId())], static (database, gone) => database.DeleteMails(gone));

    /// <summary>A new row, which is not stored, for a code that was never used.</summary>
    public static DBPlayerGiftCode GetPlayerGiftCode(string name_code) => GetItemById<DBPlayerGiftCode>(name_code)
        ?? new() { uid = Guid.NewGuid().ToString(), playerUid = GetPlayerId(), name_code = name_code };

    static void Mark(List<int> ids, Action<DBMail> mark)
    {
        List<DBMail> mails = [.. ids.Select(GetMailById).OfType<DBMail>()];
        mails.ForEach(mark);
        AddNewItems(mails);
    }
}
