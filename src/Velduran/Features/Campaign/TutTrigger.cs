namespace Velduran;

/// <summary>Where a lesson of the <see cref="InGameTutorialController"/> begins or ends; it fires once in a play.</summary>
sealed class TutTrigger(InGameTutorialController.TutCode m_TutCode, TutTrigger.TriggerPhase m_TriggerPhase) : HeroZone($"Tut_{m_TutCode}_{m_TriggerPhase}")
{
    public enum TriggerPhase { StartTut, EndTut }

    /// <summary>Seconds until the lesson begins.</summary>
    public float m_DelayTime { get; init; }

    /// <summary>It is there in later plays too; otherwise only until the lesson has begun once on this device.</summary>
    public bool CAN_LOOP { get; init; } = true;

    /// <summary>The hero stands until the lesson begins.</summary>
    public bool m_IsLockControl { get; init; }

    bool IsWanted => CAN_LOOP || GamePlayerPrefs.GetInt(KeyOf(m_TutCode)) < 1;

    /// <summary>The preference that remembers a lesson.</summary>
    public static string KeyOf(InGameTutorialController.TutCode code) => $"show_tut_{code}";

    protected override void Created() => m_Collider.IsOn = IsWanted;

    protected override void HeroEntered(HeroController hero)
    {
        if (m_TriggerPhase == TriggerPhase.StartTut)
        {
            if (!IsWanted) return;
            GamePlayerPrefs.SetInt(KeyOf(m_TutCode), 1);
        }
        m_Collider.IsOn = false;
        InGameTutorialController.getInstance().OnTriggerTut(hero, m_TutCode, m_TriggerPhase, m_DelayTime, m_IsLockControl);
    }
}
