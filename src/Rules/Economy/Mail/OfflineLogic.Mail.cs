/*
 * Pays the gifts of one or several mails as a single reward. The mails are filtered and checked,
 * then marked, and paid last, so that the save in Pay covers the marks as well.
 */
namespace Velduran;

static partial class OfflineLogic
{
    public static V2_MailReceiveRewardResponse ReceiveMailReward(DBMail mail) => ReceiveMailRewards([mail]);

    /// <summary>The gifts of several mails in one. Those that were claimed before, or have expired, give nothing.</summary>
    public static V2_MailReceiveRewardResponse ReceiveMailRewards(List<DBMail> mails)
    {
        List<DBMail> unclaimed = mails.FindAll(mail => !MailUtils.IsClaimed(mail) && MailUtils.IsInBox(mail));
        if (unclaimed.Count == 0) return Refuse<V2_MailReceiveRewardResponse>();
        // One unknown gift refuses the whole list before any mail is marked; ClaimAll therefore
        // drops such mails when a known one is among them.
        if (!unclaimed.TrueForAll(MailUtils.IsKnown)) return Refuse<V2_MailReceiveRewardResponse>(ErrorCode.GIFT_UNKNOWN);
        List<DBMail> withGift = unclaimed.FindAll(mail => mail.gift.Count > 0);
        OfferData gifts = ItemRewardDataConfig.ConvertListRewardConfigToOfferData(withGift.SelectMany(mail => mail.gift));
        // Mails without a gift are marked too, though they add nothing to the reward or the
        // report.
        foreach (DBMail mail in unclaimed) GamePlayerPrefs.SetMailRewardReceive(mail.id);
        DBHelper.SetMailClaimed([.. unclaimed.Select(mail => mail.id)]);
        var paid = Pay(gifts, "mail", new() { ["mail_id"] = string.Join(',', withGift.Select(mail => mail.id)) });
        return new() { success = 1, data = Copy<MailRewardData>(paid.data) };
    }
}
