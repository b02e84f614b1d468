using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

enum PlayTeam { Team_A, Team_B }

enum MoveDirect { Left = -1, None, Right }

/// <summary>A fighter with everything that belongs to it. Its node stands where the feet are.</summary>
abstract class CharacterBase : Component
{
    const float BarAboveHead = 0.12f, NumbersAboveHead = 0.4f, WordsAboveHead = 0.3f;
    const float m_SqrMaxKnockbackRange = 1, m_MaxKnockbackSpeed = 15;

    protected readonly InGameManager game = InGameManager.getInstance();
    protected readonly DamHistory m_DamHistory = new();
    Vector2 m_KnockbackStart;
    float knockedFor;

    protected CharacterBase(string name, PlayTeam team, ContactLayer layer)
    {
        m_PlayTeam = team;
        m_TowardDirect = Forward;
        Looks = new(name) { Facing = m_TowardDirect };
        m_BloodBar = new(team) { Height = Looks.Height + BarAboveHead };
        m_BubbleChat = new(m_TowardDirect) { Height = Looks.Height + WordsAboveHead };
        m_HitboxCollider = new BoxCollider(Looks.Height / 2, Looks.Height) { Layer = layer, Offset = new(0, Looks.Height / 2) };
        Seen = new("seen") { m_BloodBar, m_BubbleChat, Looks };
        _ = new Node(name) { this, m_RigidBody, m_HitboxCollider, Seen };
    }

    public PlayTeam m_PlayTeam { get; }

    /// <summary>Where its opponents come from.</summary>
    public MoveDirect Forward => m_PlayTeam == PlayTeam.Team_A ? MoveDirect.Right : MoveDirect.Left;

    /// <summary>Where it looks.</summary>
    public MoveDirect m_TowardDirect { get; private set; }

    /// <summary>Carries all that is seen of it, and may stand a little aside.</summary>
    public Node Seen { get; }

    public FighterLooks Looks { get; }
    public BloodBar m_BloodBar { get; }
    public CharacterBubbleChat m_BubbleChat { get; }
    public Body m_RigidBody { get; } = new();

    /// <summary>Its <see cref="Collider.Centre"/> is what others aim at.</summary>
    public Collider m_HitboxCollider { get; }

    public bool IS_ALIVE { get; protected set; }
    public bool IS_MOVING { get; private set; }
    public bool IS_ATTACKING { get; protected set; }
    public bool IS_PAUSE { get; private set; }

    /// <summary>It does not steer itself meanwhile.</summary>
    public bool IS_KNOCKING_BACK { get; private set; }

    /// <summary>May be chosen as a target.</summary>
    public bool CAN_FOCUS { get; set; }

    /// <summary>False for companions, who fight along and are never hurt.</summary>
    public bool CAN_HITTED { get; set; } = true;

    /// <summary>False for a moment after the hero was knocked back.</summary>
    public bool CAN_HITTED_BY_ENVIRONMENT { get; protected set; } = true;

    public bool IS_INVULNERABLE { get; set; }

    public virtual bool CanHitted() => IS_ALIVE && CAN_HITTED && CAN_HITTED_BY_ENVIRONMENT && !IS_INVULNERABLE;

    /// <summary>Takes a hit; false when it does not count.</summary>
    public abstract bool DoHitted(DamModel hit);

    /// <summary>Takes a shot or a blow; false when it does not count, and the shot flies on.</summary>
    public virtual bool DoHittedByEnemies(DamModel hit) => DoHitted(hit);

    /// <summary>Stands and does nothing, even while time goes on for others.</summary>
    public virtual void DoPause()
    {
        IS_PAUSE = true;
        m_RigidBody.Velocity = default;
    }

    public virtual void DoResume() => IS_PAUSE = false;

    /// <summary>Says something for so many seconds.</summary>
    public void ShowTextBubble(string text, float seconds) => m_BubbleChat.ShowChatBubble(text, seconds);

    /// <summary>Where numbers appear.</summary>
    public Vector2 GetTextFXPosition() => Seen.Place.Apply(new(0, Looks.Height + NumbersAboveHead));

    public void ShowShadow() => Looks.HasShadow = true;

    public void HideShadow() => Looks.HasShadow = false;

    public virtual void DoEndKnockback() => (IS_KNOCKING_BACK, m_RigidBody.Velocity) = (false, default);

    /// <summary>Nothing that held it in its last life still does.</summary>
    protected void ResetFighter()
    {
        IS_PAUSE = IS_ATTACKING = IS_KNOCKING_BACK = false;
        m_DamHistory.ResetData();
        m_BubbleChat.Hide();
        ShowShadow();
        Face(Forward);
    }

    protected void Face(MoveDirect side) => Looks.Facing = m_TowardDirect = side;

    /// <param name="velocity">World units a second; none stands. Who is knocked back flies on.</param>
    protected void ApplyMoveVelocity(Vector2 velocity)
    {
        if (!IS_KNOCKING_BACK) m_RigidBody.Velocity = velocity;
        if (IS_MOVING == (velocity != default)) return;
        IS_MOVING = !IS_MOVING;
        Looks.Move(velocity.Length());
        MovingChanged();
    }

    protected void Stand() => ApplyMoveVelocity(default);

    protected virtual void MovingChanged() { }

    protected void StartKnockback(Vector2 force)
    {
        Stand();
        (IS_KNOCKING_BACK, m_KnockbackStart, knockedFor) = (true, Node.Position, WeaponConstants.TIME_KNOCK_BACK);
        m_RigidBody.Push(force);
        if (m_RigidBody.Velocity.Length() > m_MaxKnockbackSpeed) m_RigidBody.Velocity = m_RigidBody.Velocity.ToUnit() * m_MaxKnockbackSpeed;
    }

    /// <summary>Once a step.</summary>
    protected void UpdateKnockback()
    {
        if (!IS_KNOCKING_BACK) return;
        if (knockedFor <= 0 || Vector2.DistanceSquared(Node.Position, m_KnockbackStart) >= m_SqrMaxKnockbackRange) DoEndKnockback();
        knockedFor -= Clock.StepLength;
    }
}
