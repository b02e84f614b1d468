using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

// Walks by himself, runs where he is sent, and is knocked back.
sealed partial class HeroController
{
    /// <summary>World units to both sides of its middle.</summary>
    const float RoadSide = 0.3f;

    const float SparedSeconds = 0.5f, Lift = 0.5f;
    const float m_SqrRangeMagnetItem = 0.65f;

    /// <summary>Where he runs, with length 1.</summary>
    Vector2 heading;

    /// <summary>None while he stands.</summary>
    public MoveDirect m_MoveDirect { get; private set; }

    public bool m_CanMove { get; set; }

    /// <summary>There is no road to keep to.</summary>
    public bool IsInOpenField { get; set; }

    /// <summary>His size, as far as picking things up goes.</summary>
    public float m_Scale { get; set; } = 1;

    /// <summary>Somebody steers him off, or lets go.</summary>
    public event Action? m_OnStartMove, m_OnMoveEnd;

    public event Action? m_OnTowardDirectChange;

    /// <summary>With controls that are not automatic he goes nowhere by himself.</summary>
    public HeroControlEventHandler? m_HeroControlEventHandler { get; private set; }

    bool IsSteered => m_HeroControlEventHandler is { IS_AUTO: false };

    public void SetHeroControl(HeroControlEventHandler handler)
    {
        m_HeroControlEventHandler = handler;
        if (!handler.IS_AUTO && m_CooldownBar == null) AddCooldownBar();
        handler.ResetControl();
        handler.ResetCallback();
        handler.SetHero(this);
        (handler.ActionMove, handler.ActionMoveEnd) = (() => DoStartControlMove(handler.m_AxisVector), DoEndControlMove);
    }

    public float GetMagnetRange() => m_SqrRangeMagnetItem * m_Scale;

    public bool CheckCanMove() => m_CanMove && !IS_KNOCKING_BACK && !IsPosing;

    /// <summary>Runs there, past everyone and out of the player's hands, until he is told to idle.</summary>
    public void DoAutoMove(MoveDirect moveDirect)
    {
        if (IsPosing) return;
        m_CanControl = false;
        Run(new((int)moveDirect, 0));
    }

    /// <summary>Is steered along the road.</summary>
    public void DoStartMove(MoveDirect moveDirect) => DoStartControlMove(new((int)moveDirect, 0));

    /// <summary>Is steered, also across the road.</summary>
    public void DoStartControlMove(Vector2 direction)
    {
        if (!m_CanControl || !CheckCanMove()) return;
        Run(direction.ToUnit());
        m_OnStartMove?.Invoke();
    }

    /// <summary>Whoever steered him has let go.</summary>
    public void DoEndControlMove()
    {
        if (!m_CanControl || !CheckCanMove()) return;
        m_OnMoveEnd?.Invoke();
        DoIdle(forceIdle: false);
    }

    /// <param name="HorizontalOnly">True pushes flat along the ground, the way it is told; false to that side and up.</param>
    public void DoKnockBack(float knockBackForce, Vector2 direct, bool HorizontalOnly)
    {
        if (IS_KNOCKING_BACK || IsPosing) return;
        m_CanControl = m_CanMove = CAN_HITTED_BY_ENVIRONMENT = false;
        DoIdle(forceIdle: false);
        Vector2 force = direct.ToUnit() * knockBackForce * GameConfigManager.CF_KNOCKBACK_FORCE;
        StartKnockback(HorizontalOnly ? force : force with { Y = Math.Abs(force.X * Lift) });
        StartAfter(SparedSeconds, () => CAN_HITTED_BY_ENVIRONMENT = true);
    }

    public override void DoEndKnockback()
    {
        base.DoEndKnockback();
        m_CanControl = m_CanMove = true;
    }

    protected override void MovingChanged() =>
        NotificationCenter.PostNotification(this, IS_MOVING ? NotificationKey.OnHeroStartMove : NotificationKey.OnHeroStopMove);

    void Run(Vector2 direction)
    {
        heading = direction;
        HandleStateChanged(HeroState.Run);
    }

    void UpdateMoving()
    {
        Vector2 way = CheckCanMove() && !game.STAND_STILL ? WantedWay() : default;
        m_MoveDirect = (MoveDirect)Math.Sign(way.X);
        ApplyMoveVelocity(way * m_HeroDataCurrent.m_MoveSpeed * (1 + m_HeroDataCurrent.m_MoveSpeedBonus));
        KeepToTheRoad();
        UpdateDirectToward();
    }

    /// <summary>Also once a battle is won: the hero walks on until the next one begins.</summary>
    Vector2 WantedWay()
    {
        if (m_CurrentState == HeroState.Run) return heading;
        return m_CurrentTarget != null || IsSteered ? default : new((int)Forward, 0);
    }

    void KeepToTheRoad()
    {
        float across = m_RigidBody.Velocity.Y;
        if (across == 0 || IsInOpenField) return;
        if (Node.Position.Y * Math.Sign(across) >= RoadSide) m_RigidBody.Velocity = m_RigidBody.Velocity with { Y = 0 };
        Looks.Depth = Node.Position.Y;
    }

    /// <summary>He looks where he runs. Steered by hand he may have monsters behind him, so he turns to his target when he stands.</summary>
    void UpdateDirectToward()
    {
        MoveDirect side = m_MoveDirect;
        if (side == MoveDirect.None && IsSteered && m_CurrentTarget is { } target) side = (MoveDirect)Math.Sign(target.Node.Position.X - Node.Position.X);
        if (side == MoveDirect.None || side == m_TowardDirect) return;
        Face(side);
        m_OnTowardDirectChange?.Invoke();
    }
}
