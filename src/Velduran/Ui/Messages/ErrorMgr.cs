namespace Velduran;

/// <summary>
/// Tells the player why something was not done: in words, or, when gold or rubies are missing, with the popup that has
/// them.
/// </summary>
static class ErrorMgr
{
    const string Title = "Default/notice";

    /// <param name="callback">Runs when the player has read the message, or left the popup that sells rubies.</param>
    /// <param name="isIngame">What the player was about to buy must stay open while they get rubies.</param>
    public static void ShowError(BaseResponse? response, Action? callback = null, Action<BuyGoldResult>? buyGoldCallback = null, bool isIngame = false)
    {
        int code = response?.error_code ?? ErrorCode.NO_REPLY;
        if (ShouldBuyGold(code) && response is { gold_need: > 0 and var gold }) PopupBuyGold.getInstance().Show(gold, buyGoldCallback);
        else if (ShouldBuyRuby(code) && response is { ruby_need: > 0 and var ruby }) PopupBuyRuby.getInstance().Show(ruby, isIngame, callback);
        else PopupMessage.Show(getErrorCodeString(code), Title, onClickMiddle: ShouldLogout(code) ? null : callback);
    }

    public static void ShowErrorCode(int error_code) => PopupMessage.Show(getErrorCodeString(error_code), Title);

    /// <summary>Trying again is no use to a player whom the server has signed out.</summary>
    public static void ShowWithRetry(BaseResponse? response, Action? retryCallBack, Action? okCallBack)
    {
        int code = response?.error_code ?? ErrorCode.NO_REPLY;
        if (ShouldLogout(code)) ShowError(response, okCallBack);
        else PopupMessage.Show2Btns(getErrorCodeString(code), Title, "Default/exit", okCallBack, "Default/retry", retryCallBack);
    }

    /// <summary>A server brings the texts of codes that the game does not know. A code without a text is its own text.</summary>
    public static string getErrorCodeString(int error_code)
    {
        string code = error_code.ToString();
        return DBHelper.GetError(error_code)?.TextIn(GamePlayerPrefs.GetLocalize()) is { Length: > 0 } told
            ? LanguageUtils.GetLocalizeString(code, told, LanguageCategory.ErrorCode)
            : LanguageUtils.GetLocalizeShort(code, LanguageCategory.ErrorCode);
    }

    public static bool ShouldBuyGold(int error_code) => error_code is 7 or 32 or 507 or 508 or 802;
    public static bool ShouldBuyRuby(int error_code) => error_code is 26 or 305 or 501 or 509 or 804 or 806 or 902 or 1205 or 1301;
    public static bool ShouldLogout(int error_code) => error_code is 1 or 3 or 4 or 5;
}
