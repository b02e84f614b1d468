using Microsoft.Xna.Framework;

namespace Velduran;

// Marches behind another hero and shoots at whom that one fights.
sealed partial class HeroController
{
    const float SecondsLaterPerUnit = 0.07f;

    /// <summary>Only a companion has one.</summary>
    public HeroController? Leader { get; private set; }

    /// <summary>From now on he keeps this place beside the leader, and nothing can hit or stop at him.</summary>
    public void Accompany(HeroController leader, Vector2 place)
    {
        (Leader, Node.Position, Looks.Depth) = (leader, place, place.Y);
        leader.Node.Add(Node);
        CAN_HITTED = CAN_FOCUS = m_RigidBody.IsSimulated = false;
        ShowUIInfo(false);
    }

    /// <summary>He is carried along: the pace only moves his legs.</summary>
    void FollowLeader(HeroController leader)
    {
        ApplyMoveVelocity(leader.IS_MOVING ? leader.m_RigidBody.Velocity : default);
        // At the start of a fight those further back wait a moment longer, so that they do not all shoot as one.
        if (m_CurrentTarget == null && m_CurrentAtkCooldown <= 0) m_CurrentAtkCooldown = -Node.Position.X * SecondsLaterPerUnit;
        m_CurrentTarget = leader.m_CurrentTarget;
        if (m_CurrentTarget != null || shotsLeft > 0) UpdateAttack();
    }
}
