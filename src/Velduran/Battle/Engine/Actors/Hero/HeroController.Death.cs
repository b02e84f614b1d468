using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

// Falls, comes back, and cannot fall for a while.
sealed partial class HeroController
{
    const float LongestImmortality = 3, LeastImmortalityAfterPause = 0.5f;

    float m_ImmortalTimeCount, immortalFor;
    Routine? respawn;

    public bool IS_IMMORTAL { get; private set; }

    /// <summary>Immortality lasts as long as it was asked for, not three seconds at most.</summary>
    public bool CAN_NOT_DIE { get; set; }

    /// <summary>He is away, and will be back at <see cref="m_RespawnPos"/>.</summary>
    public bool m_WaitRespawn { get; private set; }

    public Vector2 m_RespawnPos { get; set; }

    /// <summary>He has fallen: before the battle hears of it.</summary>
    public event Action? m_OnDie;

    /// <summary>He has fallen: after the battle has heard of it.</summary>
    public event Action<HeroController>? m_OnHeroDie;

    public void DoDie()
    {
        if (IsDeadOrWon) return;
        IS_ALIVE = CAN_FOCUS = false;
        EndAllThatLasts();
        StopControl();
        m_RigidBody.IsSimulated = false;
        HandleStateChanged(HeroState.Die);
        game.DoSlowMotionEnd();
        game.ShakeCamSmall();
        if (IsPlayers) InGameManager.VibrateDevice();
        if (!IN_ARENA) QZGameLog.LogHeroDie(this);
        m_OnDie?.Invoke();
        NotificationCenter.PostNotification(this, NotificationKey.OnHeroDie);
        m_OnHeroDie?.Invoke(this);
    }

    /// <summary>Takes him away for so many seconds; he comes back with the health that he has then.</summary>
    /// <param name="force">Also when he has fallen; he is immortal at first.</param>
    public void DoRespawn(float timeWait, bool force)
    {
        if (m_CurrentState == HeroState.Die && !force) return;
        EndAllThatLasts();
        HandleStateChanged(HeroState.Idle);
        StopControl();
        m_RigidBody.IsSimulated = Looks.Active = false;
        m_WaitRespawn = true;
        respawn = StartAfter(timeWait, DoRespawnEnd);
        if (game.m_Hero == this) InGameBase.instance?.m_CameraController.StartFollow(Node);
        if (!force) return;
        DoImmortal(float.PositiveInfinity);
        NotificationCenter.PostNotification(this, NotificationKey.OnHeroRevive);
    }

    public void DoRespawnEnd()
    {
        respawn?.Stop();
        (m_WaitRespawn, m_RigidBody.IsSimulated) = (false, true);
        Node.Jump(m_RespawnPos);
        StartControl();
        Looks.Pose(enters: false);
        NotificationCenter.PostNotification(this, NotificationKey.OnHeroRespawn);
    }

    /// <param name="time">Seconds from now.</param>
    public void DoImmortal(float time) => (IS_IMMORTAL, immortalFor, m_ImmortalTimeCount) = (true, time, 0);

    public void DoEndImmortal() => IS_IMMORTAL = false;

    void UpdateImmortal()
    {
        if (!IS_IMMORTAL) return;
        m_ImmortalTimeCount += Clock.StepLength;
        if (m_ImmortalTimeCount >= immortalFor || !CAN_NOT_DIE && m_ImmortalTimeCount > LongestImmortality) DoEndImmortal();
    }

    void EndAllThatLasts()
    {
        StopRoutines();
        StopAttack();
        StopFX();
        EndFreezing();
        DoEndImmortal();
        if (IS_KNOCKING_BACK) DoEndKnockback();
        (m_WaitRespawn, CAN_HITTED_BY_ENVIRONMENT) = (false, true);
    }
}
