using Velduran.Engine;

namespace Velduran;

// Some waves, and whole dungeons, must be over in time.
sealed partial class BattleController
{
    public bool BOSS_TIMER { get; private set; }

    /// <summary>Seconds of game time: all, and what is left of them. 0 in a battle that has had no clock yet.</summary>
    public float m_BossTime { get; private set; }

    /// <inheritdoc cref="m_BossTime"/>
    public float m_CurrentBossTime { get; private set; }

    public void StartClock(float seconds)
    {
        BOSS_TIMER = true;
        m_BossTime = m_CurrentBossTime = seconds;
    }

    public void StopClock() => BOSS_TIMER = false;

    void UpdateBossTimer()
    {
        if (!BOSS_TIMER) return;
        m_CurrentBossTime = Math.Max(0, m_CurrentBossTime - Clock.StepLength);
        if (m_CurrentBossTime == 0) DoBattleFail("time");
    }
}
