namespace Velduran;

static partial class OfflineLogic
{
    /// <summary>The game server knows what a code is worth; this device remembers that it was used.</summary>
    public static async Task<RedeemGiftCodeResponse> RedeemGiftCode(string code)
    {
        var answer = await APIHelper.V2_GetGiftCode(code);
        if (!answer.ok) return Refuse<RedeemGiftCodeResponse>(answer.error_code);

        // One gift may have a word in each language, and is still one gift.
        if (answer.reply?.data?.giftcode is { Length: > 0 } name) code = name;
        DBPlayerGiftCode used = DBHelper.GetPlayerGiftCode(code);
        if (used.is_receive) return Refuse<RedeemGiftCodeResponse>(ErrorCode.GIFT_CODE_USED);
        used.is_receive = true;
        DBHelper.AddNewItem(used);
        TaskCreator.AddUpdatePlayerGiftCode(used);
        var paid = Pay(answer.reply?.data?.reward, "gift_code", new() { ["gift_code"] = code });
        return new() { success = 1, data = Copy<RedeemGiftCodeData>(paid.data) };
    }
}
