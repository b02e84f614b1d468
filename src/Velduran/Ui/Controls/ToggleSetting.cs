using Velduran.Engine;

namespace Velduran;

/// <summary>A switch that remembers by itself how it stands on this device.</summary>
/// <param name="defaultValue">What counts as stored before the first tap.</param>
/// <param name="isReverse">It is on while 0 is stored.</param>
sealed class ToggleSetting(string prefKey, int defaultValue = 0, bool isReverse = false) : Toggle("toggle_" + prefKey)
{
    /// <summary>Seen while 1 is stored.</summary>
    public Node? imageToggle { get; init; }

    public override void Click()
    {
        if (prefKey != "")
        {
            GamePlayerPrefs.SetInt(prefKey, IsOn == isReverse ? 1 : 0);
            imageToggle?.Active = IsSet;
        }
        base.Click();
    }

    protected override void Enabled()
    {
        if (prefKey == "") return;
        IsOn = IsSet != isReverse;
        imageToggle?.Active = IsSet;
    }

    bool IsSet => GamePlayerPrefs.GetInt(prefKey, defaultValue) >= 1;
}
