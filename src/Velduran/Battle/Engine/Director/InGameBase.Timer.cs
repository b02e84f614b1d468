using Velduran.Engine;

namespace Velduran;

// How long the mission has lasted, and what holds it up.
sealed partial class InGameBase
{
    const float Minute = 60;

    float m_Timer;
    bool m_IsFightingBoss, wasPaused;
    DelayedCall nextMinute;

    /// <summary>Seconds of game time, until the mission ends.</summary>
    public float GetTimer() => m_Timer;

    /// <summary>There is no time before the beginning.</summary>
    public void SetTimer(float seconds)
    {
        if (seconds >= 0) m_Timer = seconds;
    }

    /// <summary>A boss comes on a full minute, and no further ones are reported.</summary>
    public void ToFightBossMode()
    {
        m_IsFightingBoss = true;
        RoundingTimer(Minute);
    }

    /// <summary>Up to the next whole second, then down to whole steps of a second to a minute; 0 takes no step.</summary>
    public void RoundingTimer(float step)
    {
        m_Timer = MathF.Ceiling(m_Timer);
        if (step != 0) m_Timer = MathF.Round(m_Timer - m_Timer % Math.Clamp(step, 1, Minute));
    }

    public float GetTimeRoom() => (float)Clock.Now - run.m_TimeStartRoom;

    /// <summary>Since the boss came; nothing while none is fought.</summary>
    public float? SecondsWithBoss => director is { END_GAME: false, CurrentWave.m_WaveType: WaveType.Boss } ? (float)Clock.Now - run.m_TimeBossAppear : null;

    /// <summary>Once a run a video buys double speed; the battle waits while the player decides.</summary>
    public void OnClickSpeedUp() => OfferSpeed().Forget();

    async Task OfferSpeed()
    {
        if (run.m_SpeedUpAdWatched) return;
        game.PauseGame();
        bool isWatched = await PopupSpeedUp.ShowAsync();
        game.ResumeGame();
        if (!isWatched) return;
        run.m_SpeedUpAdWatched = true;
        PerkRun.Current?.Save();
        PopupSettingInGame.Existing?.Hide();
        OfflineLogic.ClaimWatchAdDoubleSpeed();
        UIHeader.getInstance().UpdateX2SpeedFeature();
    }

    /// <summary>After so many seconds, and then every minute, it is reported that the run still goes on.</summary>
    public void TrackMinute(float seconds)
    {
        CancelTrackMinute();
        if (!m_IsFightingBoss) nextMinute = Stage.Timers.After(seconds, TrackMinuteData);
    }

    public void CancelTrackMinute() => Stage.Timers.Cancel(nextMinute);

    /// <summary>Reports with whom and with what the player sets out.</summary>
    public void TrackNewPlaythrough() => GameTracking.TrackStartWorld(PlaythroughReport.Of(run, m_Hero.m_HeroData, DBHelper.GetGameData()!));

    protected override void Destroyed() => CancelTrackMinute();

    void UpdateTimer()
    {
        if (!IS_ENDED_GAME) m_Timer += Clock.Delta;
    }

    /// <summary>Many things stop the battle, each in its own way; the reports only tell whether it stands.</summary>
    void TrackPause()
    {
        if (wasPaused == Clock.IsPaused) return;
        wasPaused = Clock.IsPaused;
        if (!wasPaused) QZGameLog.LogResumeGame();
        else
        {
            QZGameLog.LogPauseGame();
            GameTracking.TrackingRunTime(GetTimeRoom());
        }
    }

    void TrackMinuteData()
    {
        QZGameLog.LogEvent(QZGameLogCode.run_process, ("game_mode", run.m_GameMode.ToString()), ("chapter_id", run.m_CurWorld),
            ("run_id", run.m_RunID), ("minute", (int)MathF.Round(m_Timer / Minute)));
        TrackMinute(Minute);
    }
}
