/*
 * Tests the test base itself: each deed is played inside a nested ScreenTest, which is then
 * disposed by hand, and the exception from Dispose is compared with the expected complaint. A null
 * complaint means that the deed must pass in silence.
 */
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>What goes wrong behind a screen ends nothing, so a test would stay green unless it listens to the log.</summary>
public sealed class ScreenTestTests
{
    static readonly Dictionary<string, Action> deeds = new()
    {
        ["a handler throws after a wait"] = static async () => await FailLater(),
        ["forgotten work throws"] = static () => FailLater().Forget(),
        ["a label names no text"] = static () => Show("Shop/no_such_text", "Shop/no_such_text"),
        ["code names no text"] = static () => LanguageUtils.GetLocalizeShort("no_such_text", LanguageCategory.Shop),
        ["a slash is no name"] = static () => Show("3/5", "and/or", "Shop/ Forge"),
        ["a text has a stand-in"] = static () => LanguageUtils.GetLocalizeString("no_such_text", "Buy", LanguageCategory.Shop),
    };

    [Theory]
    [InlineData("a handler throws after a wait", "too late")]
    [InlineData("forgotten work throws", "too late")]
    [InlineData("a label names no text", "Shop/no_such_text")]
    [InlineData("code names no text", "Shop/no_such_text")]
    [InlineData("a slash is no name", null)]
    [InlineData("a text has a stand-in", null)]
    public void A_complaint_fails_the_test_and_is_told_once(string deed, string? complaint)
    {
        var test = new AnyScreenTest();
        test.Play(deeds[deed]);
        Exception? failure = Record.Exception(test.Dispose);
        // The complaint must occur exactly once in the message, although the label deed shows the
        // same missing text twice.
        if (complaint == null) Assert.Null(failure);
        else Assert.Equal(1, failure?.Message.AsSpan().Count(complaint));
    }

    static async Task FailLater()
    {
        await CallFuncDelay.RealSeconds(0.1f);
        throw new InvalidOperationException("too late");
    }

    static void Show(params string[] texts)
    {
        foreach (string text in texts) GameSession.Current.Stage.Root.Add(new Label(text, Theme.Title));
    }

    sealed class AnyScreenTest : ScreenTest
    {
        public void Play(Action deed)
        {
            deed();
            // This must last longer than the 0.1 s in FailLater, or the test would be disposed
            // before anything is thrown.
            Wait(0.3f);
        }
    }
}
