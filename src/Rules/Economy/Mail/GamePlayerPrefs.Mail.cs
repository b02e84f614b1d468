/*
 * Remembers which mails were read, rewarded or deleted. Read marks go into a list of their own,
 * while the other two are comma-separated ids in the player's game data, saved by their setters.
 * Without game data, the questions about rewards and deletions answer false and their setters do
 * nothing.
 */
namespace Velduran;

/// <summary>
/// What became of each mail. What was read is known on this device; rewards and deletions travel with the progress.
/// </summary>
static partial class GamePlayerPrefs
{
    public static bool IsMailRead(int mailId) => IsInList(MAIL_READ, $"{mailId}");

    public static void SetMailRead(int mailId)
    {
        SetList(MAIL_READ, $"{mailId}");
        APIHelper.ReadMail([mailId]).Forget();
    }

    public static bool IsMailRewardReceive(int mailId) => Progress() is { } player && IsListed(player.mail_rewards, mailId);

    public static void SetMailRewardReceive(int mailId)
    {
        if (Progress() is not { } player) return;
        player.mail_rewards = With(player.mail_rewards, mailId);
        DBHelper.SaveGameData(DBHelper.GetGameData(), false);
        SimpleLog.Log("Mail reward ", player.mail_rewards);
    }

    public static bool IsMailDelete(int mailId) => Progress() is { } player && IsListed(player.mail_delete, mailId);

    public static void SetMailDelete(List<int> mailIds)
    {
        if (Progress() is not { } player) return;
        // The text grows by one id at a time: "3" with the ids 5 and 3 becomes "3,5", as With
        // leaves out what is listed already.
        player.mail_delete = mailIds.Aggregate(player.mail_delete, With);
        DBHelper.DeleteMail(mailIds);
        APIHelper.DeleteMail(mailIds).Forget();
        DBHelper.SaveGameData(DBHelper.GetGameData(), false);
        SimpleLog.Log("Mail delete ", player.mail_delete);
    }

    static DBUserProperty? Progress() => DBHelper.GetGameData() is { } record ? record.data ??= new() : null;

    /// <summary>
    /// Whole ids are compared, so 1 is not found in "12,31".
    /// </summary>
    static bool IsListed(string ids, int mailId) => ids.Split(',').Contains($"{mailId}");

    static string With(string ids, int mailId) => ids == "" ? $"{mailId}" : IsListed(ids, mailId) ? ids : $"{ids},{mailId}";
}
