using System.Text.RegularExpressions;
using Velduran.Engine;

namespace Velduran;

/// <summary>A text that follows the language like any other, but may be in capitals and has words of its own where no text has its name.</summary>
sealed class LocalizeRichText(string name_code, string fallback, TextStyle style) : Label("", style)
{
    public LanguageCategory category { get; init; } = LanguageCategory.Default;

    public bool isCap { get; init; }

    public void UpdateText()
    {
        string text = LanguageUtils.GetLocalizeString(name_code, fallback, category);
        Set(isCap ? Capitals(text) : text);
    }

    protected override void Created() => NotificationCenter.AddObserver(this, GameEvent.EVENT_LOCALIZE_CHANGE, UpdateText);

    protected override void Enabled() => UpdateText();

    /// <summary>Marks for colours stay as they are.</summary>
    static string Capitals(string text) => Regex.Replace(text, "(<[^>]*>)|[^<]+", static part => part.Groups[1].Success ? part.Value : part.Value.ToUpperInvariant());
}
