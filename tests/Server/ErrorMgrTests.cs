namespace Velduran.Tests;

public sealed class ErrorMgrTests : IDisposable
{
    readonly TemporarySession session = new();

    public void Dispose() => session.Dispose();

    [Theory]
    [InlineData(507, 1200, 0, "1200 gold")]
    [InlineData(508, 0, 0, "NOTICE: You do not have enough for that. Chests need keys, and the merchant wants gold., then goes on")]
    [InlineData(501, 0, 50, "50 rubies")]
    [InlineData(99999, 0, 0, "NOTICE: 99999, then goes on")]
    [InlineData(4, 0, 0, "NOTICE: You are playing on another device. Please start the game again here.")]
    public void An_error_is_shown_with_what_helps(int code, int gold, int ruby, string expected)
    {
        string shown = "";
        var popups = GameSession.Current.Get<ErrorPopups>();
        popups.PopupMessage = (text, title, _, action) =>
        {
            shown = $"{title}: {text}";
            action?.Invoke();
        };
        popups.PopupBuyGold = (missing, _) => shown = $"{missing} gold";
        popups.PopupBuyRuby = (missing, _, _) => shown = $"{missing} rubies";

        ErrorMgr.ShowError(new BaseResponse { error_code = code, gold_need = gold, ruby_need = ruby }, () => shown += ", then goes on");
        Assert.Equal(expected, shown);
    }
}
