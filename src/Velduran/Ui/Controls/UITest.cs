using Velduran.Engine;

namespace Velduran;

/// <summary>A developer's shortcuts through a screen's waiting. Only in <see cref="Constants.TEST_MODE"/> are they there.</summary>
/// <param name="onChanged">After each, for the screen to show what it did.</param>
sealed class UITest(Action onChanged, params (string Text, Action Cheat)[] cheats) : Row(gap: 4)
{
    /// <summary>At every opening of the screen: the mode is switched while the game runs.</summary>
    public void UpdateUI()
    {
        (Active, Stretch) = (Constants.TEST_MODE, Stretch.Width);
        if (!Active || Children.Count > 0) return;
        foreach (var (text, cheat) in cheats)
            Add(new Button("btnTest" + text, Style.Sand, text) { Stretch = Stretch.Width, Height = 56, Letters = Theme.ButtonSmall, OnClick = cheat + DBHelper.SaveSoon + onChanged });
    }
}
