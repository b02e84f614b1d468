namespace Velduran;

/// <summary>Which letters lie in the mailbox, and what can be done with them. A mark counts whether the server or this device knows it.</summary>
static class MailUtils
{
    public const int GiftMail = 1;

    public static bool IsGift(DBMail mail) => mail.email_type == GiftMail;

    public static bool IsRead(DBMail mail) => mail.is_read != 0 || GamePlayerPrefs.IsMailRead(mail.id);

    public static bool IsClaimed(DBMail mail) => mail.is_claimed != 0 || GamePlayerPrefs.IsMailRewardReceive(mail.id);

    public static double SecondsLeft(DBMail mail) => MyTimeManager.SecondsTo(mail.expire_time);

    public static bool IsInBox(DBMail mail) => SecondsLeft(mail) > 0 && !GamePlayerPrefs.IsMailDelete(mail.id);

    public static bool HoldsGift(DBMail mail) => IsGift(mail) && !IsClaimed(mail);

    /// <summary>What this version of the game cannot pay waits in its letter for the next.</summary>
    public static bool IsKnown(DBMail mail) => mail.gift.TrueForAll(static item => item.IsKnown);

    /// <summary>Only emptied gifts; a message stays until its time is over.</summary>
    public static bool CanDelete(DBMail mail) => IsGift(mail) && IsClaimed(mail) && IsRead(mail);

    public static bool CanNotice(DBMail mail) => IsInBox(mail) && (HoldsGift(mail) || !IsRead(mail));

    public static bool ShouldNoticeMail() => DBHelper.GetMail().Exists(CanNotice);

    /// <summary>What waits for the player first, and the newest on top.</summary>
    public static List<DBMail> GetMailbox() => [.. DBHelper.GetMail().Where(IsInBox).OrderByDescending(CanNotice).ThenByDescending(static mail => mail.id)];

    /// <summary>False when the server told nothing; the letters on this device are still there.</summary>
    public static async Task<bool> LoadMail()
    {
        if (!APIHelper.IsLoggedIn() || !(await APIHelper.GetMail()).ok) return false;
        DBHelper.ForgetMails(DBHelper.GetMail().Where(static mail => SecondsLeft(mail) <= 0));
        return true;
    }

    public static V2_MailReceiveRewardResponse Claim(DBMail mail)
    {
        V2_MailReceiveRewardResponse paid = OfflineLogic.ReceiveMailReward(mail);
        if (paid.success == 1) TellOnceStored(() => APIHelper.ClaimMail(mail.id)).Forget();
        return paid;
    }

    public static V2_MailReceiveRewardResponse ClaimAll()
    {
        List<DBMail> gifts = GetMailbox().FindAll(HoldsGift);
        if (gifts.Exists(IsKnown)) gifts.RemoveAll(static mail => !IsKnown(mail));
        V2_MailReceiveRewardResponse paid = OfflineLogic.ReceiveMailRewards(gifts);
        if (paid.success == 0) return paid;
        foreach (DBMail mail in gifts.Where(static mail => !IsRead(mail))) GamePlayerPrefs.SetMailRead(mail.id);
        TellOnceStored(() => APIHelper.ClaimMailAll(gifts.ConvertAll(static mail => mail.id))).Forget();
        return paid;
    }

    /// <summary>
    /// The server hears of a gift once it is on the disk, with all else that its frame did: a game that is cut off before finds
    /// it again.
    /// </summary>
    static async Task TellOnceStored(Func<Task> tell)
    {
        await CallFuncDelay.RealSeconds(0);
        if (!GameSession.Current.Progress.HasFailed) await tell();
    }

    /// <summary>Those that cannot be deleted stay.</summary>
    public static void Delete(params IEnumerable<DBMail> mails)
    {
        List<int> ids = [.. mails.Where(CanDelete).Select(static mail => mail.id)];
        if (ids.Count == 0) return;
        GamePlayerPrefs.SetMailDelete(ids);
        DBHelper.ForceSaveGameData();
    }
}
