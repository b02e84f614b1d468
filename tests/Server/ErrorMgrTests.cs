using Velduran.Engine;

namespace Velduran.Tests;

public sealed class ErrorMgrTests : IDisposable
{
    readonly TemporarySession session = new();

    public void Dispose() => session.Dispose();

    [Theory]
    [InlineData(507, 1200, 0, "1200 gold")]
    [InlineData(508, 0, 0, "You do not have enough for that. Chests need keys, and the merchant wants gold. | goes on")]
    [InlineData(501, 0, 50, "50 rubies")]
    [InlineData(99999, 0, 0, "99999 | goes on")]
    [InlineData(4, 0, 0, "You are playing on another device. Please start the game again here.")]
    public void An_error_is_shown_with_what_helps(int code, int gold, int ruby, string expected)
    {
        OfflineMgr.InitData("");
        Stage stage = GameSession.Current.Stage;
        stage.Advance(0.02f);

        string shown = "";
        ErrorMgr.ShowError(new BaseResponse { error_code = code, gold_need = gold, ruby_need = ruby }, () => shown += " | goes on");
        if (PopupBuyGold.Existing is { IsShown: true }) shown = $"{gold} gold";
        else if (PopupBuyRuby.Existing is { IsShown: true }) shown = $"{ruby} rubies";
        else
        {
            PopupMessage message = PopupMessage.getInstance();
            shown = Texts(message).First(text => expected.StartsWith(text));
            ((Button)message.Find("btnRight")!).Click();
            stage.Advance(0.02f);
        }
        Assert.Equal(expected, shown);
    }

    static IEnumerable<string> Texts(Node node) =>
        node.Children.SelectMany(Texts).Concat(node is Label { Text.Length: > 0 } label ? [label.Text] : []);
}
