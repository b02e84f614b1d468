namespace Velduran;

// Experience and coins of a run. Levels come one at a time: a notice, DoLevelUp, whatever the listener does, CheckLevelUp.
sealed partial class GameDataManager
{
    const float NoticeAfter = 0.25f;

    static readonly ConfigFormula endlessCoins = new("event_endless_reward_coin_amount", "(-1/(1+0.04*wave_count*wave_count))* 8+8", "wave_count");

    /// <summary>A delayed notice of an earlier number is not given.</summary>
    int noticeNumber;

    public int m_EventEndless_CurWave, m_EventEndlessDifficultyID;

    public Action<float>? m_OnUpdateCoin;
    public Action? m_OnUpdateEXP;

    /// <summary>There is enough for the level after this one.</summary>
    public Action<int>? m_OnLevelUp;

    bool IsLevelDue => m_InGameEXP >= m_EXPToLevelUp && m_Level < m_MaxIngameLevel;

    public void CollectInGameEXP(float exp)
    {
        m_InGameEXP += exp;
        if (!isLevelingUp) CheckLevelUp();
        m_OnUpdateEXP?.Invoke();
    }

    /// <summary>After so many seconds of game time, and never during a choice.</summary>
    public void CollectInGameEXP(float exp, float delay) => Later(delay, realtime: false, () =>
    {
        if (Field is { IS_SHOWING_POPUP_PERK: true }) CollectInGameEXP(exp, NoticeAfter);
        else CollectInGameEXP(exp);
    });

    /// <summary>What is left over counts for the next level.</summary>
    public void DoLevelUp()
    {
        m_InGameEXP -= m_EXPToLevelUp;
        m_EXPToLevelUp = DBHelper.GetEXPIngameOfLevel(GetNormalizedIngameLevel(++m_Level + 1));
        GameTracking.TrackCoreLevel(DBHelper.GetGameData(), m_Level);
        QZGameLog.LogLevelUpInGame(Field?.SecondsWithBoss);
        Later(NoticeAfter, realtime: true, () => m_OnUpdateEXP?.Invoke());
    }

    public void CheckLevelUp()
    {
        isLevelingUp = IsLevelDue;
        if (isLevelingUp) Later(NoticeAfter, realtime: false, () => m_OnLevelUp?.Invoke(m_Level));
    }

    public float CalcEXPPercent()
    {
        if (m_EXPToLevelUp <= 0) m_EXPToLevelUp = 1;
        return m_InGameEXP / m_EXPToLevelUp;
    }

    public void CollectCoin(float coinValue)
    {
        m_CoinCollected += coinValue;
        m_OnUpdateCoin?.Invoke(m_CoinCollected);
    }

    /// <summary>For the wave of an endless event that was just passed.</summary>
    public void CollectEventEndlessCoin()
    {
        if (m_EventEndless_CurWave <= 1) return;
        float coins = Math.Max(1, (float)endlessCoins.Evaluate(m_EventEndless_CurWave - 1));
        _EventItemCollected += MathF.Round(coins * (DBHelper.GetConfigFloat("event_endless_reward_item_rate", 1.5f) + m_EventEndlessDifficultyID));
        CollectCoin(MathF.Round(coins));
    }

    /// <summary>Those that are on their way never arrive.</summary>
    public void DropNotices() => noticeNumber++;

    void Later(float seconds, bool realtime, Action notice)
    {
        int mine = noticeNumber;
        CallFuncDelay.CallFunc(seconds, realtime, () => { if (mine == noticeNumber) notice(); });
    }
}
