namespace Velduran;

enum HeroState { None, Idle, Run, RunShoot, IdleShoot, Hitted, Die, Win, Dance, Walk }

// Is let go and held back, wins, and poses.
sealed partial class HeroController
{
    /// <summary>Idle also while he walks by himself; he runs only where somebody sends him.</summary>
    public HeroState m_CurrentState { get; private set; }

    /// <summary>He may be steered.</summary>
    public bool m_CanControl { get; private set; }

    public event Action? m_OnWin;

    bool IsDeadOrWon => m_CurrentState is HeroState.Die or HeroState.Win;

    /// <summary>Out of the fight until he is reset or respawns.</summary>
    bool IsPosing => IsDeadOrWon || m_CurrentState == HeroState.Dance;

    /// <summary>It wakes no dead: that takes a reset or a respawn.</summary>
    public void StartControl()
    {
        if (m_CurrentState == HeroState.Die) return;
        if (IS_KNOCKING_BACK) DoEndKnockback();
        IS_ALIVE = CAN_FOCUS = m_CanControl = m_CanMove = m_CanHittedMelee = m_CanHittedGun = Looks.Active = true;
        DoIdle(forceIdle: false);
        m_HeroControlEventHandler?.StartControl();
        ShowUIInfo(true);
    }

    public void StopControl()
    {
        if (m_CurrentState == HeroState.Die) return;
        DoIdle(forceIdle: true);
        m_CanControl = false;
        StopFX();
        m_HeroControlEventHandler?.StopControl();
        ShowUIInfo(false);
    }

    public override void DoPause()
    {
        base.DoPause();
        StopControl();
    }

    /// <summary>What was nearly over is over now.</summary>
    public override void DoResume()
    {
        base.DoResume();
        if (m_WaitRespawn) DoRespawnEnd();
        else StartControl();
        if (IS_IMMORTAL && LongestImmortality - m_ImmortalTimeCount <= LeastImmortalityAfterPause) DoEndImmortal();
    }

    /// <summary>Ends a run.</summary>
    /// <param name="forceIdle">Also stops him where he walks by himself, for this step.</param>
    public void DoIdle(bool forceIdle)
    {
        if (!IsPosing && (forceIdle || m_CurrentState != HeroState.Idle)) HandleStateChanged(HeroState.Idle);
    }

    /// <summary>He stands from now on, and nothing hurts him.</summary>
    public void DoWin()
    {
        if (IsDeadOrWon) return;
        StopControl();
        StopAttack();
        HandleStateChanged(HeroState.Win);
        m_OnWin?.Invoke();
    }

    /// <summary>Makes his entrance, and stands to be looked at.</summary>
    public void DoAppearAndDance() => Dance(enters: true);

    public void DoDance() => Dance(enters: false);

    void Dance(bool enters)
    {
        StopAttack();
        HandleStateChanged(HeroState.Dance);
        m_RigidBody.IsSimulated = m_CanControl = false;
        Looks.Pose(enters);
    }

    void HandleStateChanged(HeroState newState)
    {
        m_CurrentState = newState;
        if (newState == HeroState.Run) return;
        m_MoveDirect = MoveDirect.None;
        Stand();
        if (newState == HeroState.Die) Looks.Fall();
    }
}
