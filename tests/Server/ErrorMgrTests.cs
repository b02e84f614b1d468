/*
 * Checks what ErrorMgr makes of an error code: an offer of gold or rubies, or a message, and the
 * words in it. The first test shows an error and looks which popup is open; a message is also
 * confirmed, to learn whether the callback runs. The second stores error rows and asks for the
 * text alone.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class ErrorMgrTests : IDisposable
{
    readonly TemporarySession session = new();

    public void Dispose() => session.Dispose();

    [Theory]
    [InlineData(507, 1200, 0, "1200 gold")]
    [InlineData(508, 0, 0, "ErrorCode/508 | goes on")]
    [InlineData(501, 0, 50, "50 rubies")]
    [InlineData(99999, 0, 0, "99999 | goes on")]
    [InlineData(4, 0, 0, "ErrorCode/4")]
    public void An_error_is_shown_with_what_helps(int code, int gold, int ruby, string expected)
    {
        if (expected.StartsWith("ErrorCode/")) expected = expected.Replace($"ErrorCode/{code}", Written.Of($"ErrorCode/{code}"));
        OfflineMgr.InitData("");
        Stage stage = GameSession.Current.Stage;
        stage.Advance(0.02f);

        string shown = "";
        // The callback appends to shown, so the text of the message must be assigned before the
        // button is clicked. Code 508 ends as its text plus " | goes on", code 4 as the bare text,
        // because there the callback must not run.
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

    [Theory]
    [InlineData("pt", 4321, "O castelo dorme.")]
    [InlineData("en", 4321, "The castle sleeps.")]
    [InlineData("en", 4, null)]
    public void A_server_brings_the_words_for_its_own_errors(string language, int code, string? expected)
    {
        GamePlayerPrefs.SaveLocalize(language);
        // Code 4321 gets its words from its row, translated if there is a translation; for code 4
        // the game's own text wins over "Elsewhere."
        DBHelper.SaveConfigs<DBErrorCode>(
        [
            new() { id = 1, error_code = 4321, msg = "The castle sleeps.", languages = new() { ["pt"] = "O castelo dorme." } },
            new() { id = 2, error_code = 4, msg = "Elsewhere." },
        ]);
        Assert.Equal(expected ?? Written.Of($"ErrorCode/{code}"), ErrorMgr.getErrorCodeString(code));
    }

    /// <summary>
    /// Empty labels are left out because any string starts with an empty one, and First would pick
    /// it.
    /// </summary>
    static IEnumerable<string> Texts(Node node) =>
        node.Children.SelectMany(Texts).Concat(node is Label { Text.Length: > 0 } label ? [label.Text] : []);
}
