using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

// Is thrown back by a blow: for a moment or for a short way, whichever is over first.
abstract partial class CharacterBase
{
    const float m_SqrMaxKnockbackRange = 1, m_MaxKnockbackSpeed = 15;

    Vector2 m_KnockbackStart;
    float knockedFor;

    /// <summary>It does not steer itself meanwhile.</summary>
    public bool IS_KNOCKING_BACK { get; private set; }

    public virtual void DoEndKnockback() => (IS_KNOCKING_BACK, m_RigidBody.Velocity) = (false, default);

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
