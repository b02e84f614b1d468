using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

enum PlayTeam { Team_A, Team_B }

enum MoveDirect { Left = -1, None, Right }

/// <summary>A fighter with everything that belongs to it. Its node stands where the feet are.</summary>
abstract class CharacterBase : Component
{
    const float BarAboveHead = 0.12f, NumbersAboveHead = 0.4f, WordsAboveHead = 0.3f;

    protected readonly InGameManager game = InGameManager.getInstance();
    protected readonly DamHistory m_DamHistory = new();

    protected CharacterBase(string name, PlayTeam team, ContactLayer layer)
    {
        m_PlayTeam = team;
        m_TowardDirect = team == PlayTeam.Team_A ? MoveDirect.Right : MoveDirect.Left;
        Looks = new(name) { Facing = m_TowardDirect };
        m_BloodBar = new(team) { Height = Looks.Height + BarAboveHead };
        m_BubbleChat = new(m_TowardDirect) { Height = Looks.Height + WordsAboveHead };
        m_HitboxCollider = new BoxCollider(Looks.Height / 2, Looks.Height) { Layer = layer, Offset = new(0, Looks.Height / 2) };
        _ = new Node(name) { this, m_RigidBody, m_HitboxCollider, m_BloodBar, m_BubbleChat, Looks };
    }

    public PlayTeam m_PlayTeam { get; }
    public MoveDirect m_TowardDirect { get; }
    public FighterLooks Looks { get; }
    public BloodBar m_BloodBar { get; }
    public CharacterBubbleChat m_BubbleChat { get; }
    public Body m_RigidBody { get; } = new();

    /// <summary>Its <see cref="Collider.Centre"/> is what others aim at.</summary>
    public Collider m_HitboxCollider { get; }

    public bool IS_ALIVE { get; protected set; }
    public bool IS_MOVING { get; private set; }

    /// <summary>False for companions, who fight along and are never hurt.</summary>
    public bool CAN_HITTED { get; set; } = true;

    /// <summary>Who can be hit can also be aimed at.</summary>
    public bool CanHitted() => IS_ALIVE && CAN_HITTED;

    /// <summary>Takes a hit; false when it does not count.</summary>
    public abstract bool DoHitted(DamModel hit);

    /// <summary>Takes a shot or a blow; false when it does not count, and the shot flies on.</summary>
    public virtual bool DoHittedByEnemies(DamModel hit) => DoHitted(hit);

    /// <summary>Says something for so many seconds.</summary>
    public void ShowTextBubble(string text, float seconds) => m_BubbleChat.ShowChatBubble(text, seconds);

    /// <summary>Where numbers appear.</summary>
    public Vector2 GetTextFXPosition() => Node.Place.Apply(new(0, Looks.Height + NumbersAboveHead));

    /// <param name="pace">World units a second to the right; 0 stands.</param>
    protected void Walk(float pace)
    {
        m_RigidBody.Velocity = new(pace, 0);
        if (IS_MOVING == (pace != 0)) return;
        IS_MOVING = !IS_MOVING;
        Looks.Move(Math.Abs(pace));
        MovingChanged();
    }

    protected virtual void MovingChanged() { }
}
