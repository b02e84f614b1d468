using static Velduran.Routes;

namespace Velduran;

/// <summary>Letters and gift codes.</summary>
static partial class APIHelper
{
    /// <summary>New letters join those on this device.</summary>
    public static async Task<Answer<V2_GetMailResponse>> GetMail()
    {
        var answer = await Server.Post<V2_GetMailResponse>(API_V2_GET_MAIL, null);
        if (answer is not { ok: true, reply.data: { } mails }) return answer;
        foreach (DBMail mail in mails) mail.expire_time = mail.expire_time.ToLocalTime(); // the database keeps no time zone
        DBHelper.AddNewItems(mails);
        return answer;
    }

    public static Task<Answer<BaseResponse>> ReadMail(List<int> mail_ids) => Tell(API_V2_READ_MAIL, new { email_ids = mail_ids });
    public static Task<Answer<BaseResponse>> ClaimMail(int mail_id) => Tell(API_V2_CLAIM_MAIL_REWARD, new { email_id = mail_id });
    public static Task<Answer<BaseResponse>> ClaimMailAll(List<int> mail_ids) => Tell(API_V2_CLAIM_ALL_MAIL, new { email_ids = mail_ids });
    public static Task<Answer<BaseResponse>> DeleteMail(List<int> mail_ids) => Tell(API_V2_DELETE_MAIL, new { email_ids = mail_ids });

    /// <summary>What the code pays; granting it is up to the economy.</summary>
    public static Task<Answer<V2_GetGiftCodeResponse>> V2_GetGiftCode(string name_code) =>
        Server.Post<V2_GetGiftCodeResponse>(API_V2_GET_GIFT_CODE, new { giftcode = name_code });

    /// <summary>A gift that went into progress which is about to be replaced can be claimed again.</summary>
    static async Task<Answer<BaseResponse>> Tell(string route, object mails) =>
        await MeetServer() ? await Server.Post<BaseResponse>(route, mails) : Answer<BaseResponse>.None;
}
