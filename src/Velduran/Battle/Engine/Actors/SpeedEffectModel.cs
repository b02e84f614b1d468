namespace Velduran;

/// <summary>A change of pace that lasts for a while.</summary>
/// <param name="m_FlatSpeed">World units a second more.</param>
/// <param name="m_RatioSpeed">A part of the usual pace more.</param>
/// <param name="m_Duration">In seconds.</param>
record struct SpeedEffectModel(string m_SpeedEffectID, float m_FlatSpeed, float m_RatioSpeed, float m_Duration)
{
    /// <summary>Seconds left.</summary>
    public float m_CurrentTime { get; private set; } = m_Duration;

    public void UpdateCurrentTime(float passtime) => m_CurrentTime -= passtime;
}
