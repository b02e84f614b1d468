namespace Velduran;

/// <summary>Where a tip is shown, once on a device.</summary>
/// <param name="m_TipCode">Names the tutorial that has its words, and the preference that counts how often it was shown.</param>
sealed class TipTrigger(string m_TipCode) : HeroZone($"TipTrigger_{m_TipCode}")
{
    /// <summary>Seconds.</summary>
    public float m_TimeShow { get; init; } = 5;

    /// <summary>In every play.</summary>
    public bool FORCE_SHOW { get; init; }

    protected override void HeroEntered(HeroController hero)
    {
        Active = false;
        int shown = GamePlayerPrefs.GetInt(m_TipCode);
        if (shown > 0 && !FORCE_SHOW) return;
        GamePlayerPrefs.SetInt(m_TipCode, shown + 1);
        if (InGameTutorialController.GetTutString(m_TipCode) is not "" and var tip) GuideText.ShowGuide(tip, m_TimeShow);
    }
}
