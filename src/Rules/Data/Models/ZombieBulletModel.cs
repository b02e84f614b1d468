namespace Velduran;

/// <summary>One shot of a monster: how it flies, and what it does where it arrives.</summary>
sealed class ZombieBulletModel
{
    public float m_BulletSpeed, m_BulletRange, m_Dam, m_KnockBack;
    public float m_BulletAccelerate, m_BulletGravityScale, m_AngleVelocity, m_BulletAngleAccurency, m_ReflectCount, m_Phase1;
    public bool m_CollideWithGround, m_BoomAtImpact, m_GroundReflect, m_Homing, m_Piercing, m_Removable, m_IgnoreGround, m_BeLaser;
    public FireType m_FireType;

    /// <summary>Every shot flies and hurts.</summary>
    public void Normalize()
    {
        if (m_Dam <= 0) m_Dam = 100;
        if (m_BulletRange <= 0) m_BulletRange = 6;
        if (m_BulletSpeed <= 0) m_BulletSpeed = 6;
    }

    public ZombieBulletModel Clone()
    {
        var copy = (ZombieBulletModel)MemberwiseClone();
        copy.Normalize();
        return copy;
    }
}
