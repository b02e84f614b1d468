/*
 * Shows how many tokens of one event type the player holds; nothing here listens for changes, so
 * the owner calls UpdateUI whenever the count may have moved.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The tokens of a small game; it bumps when one arrives.</summary>
sealed class TokenPill : UiNode
{
    readonly MiniEventType type;
    readonly CurrencyPill pill;

    public TokenPill(MiniEventType type)
    {
        this.type = type;
        Compose(pill = new("tokens", IconOf(type), width: 110) { HasPlus = false });
    }

    /// <summary>"1/2" in place of "1".</summary>
    public bool ShowsMaximum { get; init; }

    /// <summary>
    /// Starts at the largest int, so that the first update cannot pass for an arrival and bump the
    /// pill.
    /// </summary>
    public int Shown { get; private set; } = int.MaxValue;

    public static string IconOf(MiniEventType type) => $"icons/currency/token_{type}";

    public void UpdateUI()
    {
        int tokens = MiniEventUtils.TokensOf(type);
        if (tokens > Shown && IsAwake) pill.Bump();
        Shown = tokens;
        if (ShowsMaximum) pill.Write($"{tokens}/{MiniEventUtils.MaxTokensOf(type)}");
        else pill.Write($"{tokens}");
    }
}
