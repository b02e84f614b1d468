using Velduran.Engine;

namespace Velduran;

/// <summary>The hero shows something that can be picked up, and says what it does.</summary>
sealed class CharacterTutorialChat(MoveDirect towards) : CharacterBubbleChat(towards)
{
    static readonly (string Text, string Picture)[] items =
    [
        ("Tutorial_EXP", "icons/currency/exp"), ("Tutorial_Bomb", "effects/bomb"),
        ("Tutorial_Manget", "icons/currency/magnet"), ("Tutorial_Potion", "icons/currency/healing_potion"),
    ];

    /// <summary>Empty for what is unknown.</summary>
    public static string GetTutorialItem(TutorialItem tutItem) =>
        Enum.IsDefined(tutItem) ? LanguageUtils.GetLocalizeShort(items[(int)tutItem].Text, LanguageCategory.Tutorial) : "";

    /// <param name="timeLife">Game seconds; 0 stays until it is hidden.</param>
    public void ShowChatBubble(TutorialItem tutItem, float timeLife)
    {
        Hide();
        if (!Enum.IsDefined(tutItem)) return;
        Icon = ArtStore.Shared.Get(items[(int)tutItem].Picture);
        ShowChatBubble(GetTutorialItem(tutItem), timeLife);
    }
}
