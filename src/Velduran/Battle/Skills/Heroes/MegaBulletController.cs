using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A great shot of a fixed damage that goes straight through a whole army, and through whatever else is in the way.</summary>
sealed class MegaBulletController : BulletController
{
    const float UsualSpeed = 20, TooSlow = 10;

    int m_PierceCount;

    public MegaBulletController() => (m_Speed, m_Range, m_IsPiercing) = (UsualSpeed, 40, true);

    public HeroController m_HeroController { get; set; } = null!;
    public double m_Dam { get; set; } = 100;

    /// <summary>The most enemies that one flight hurts.</summary>
    public int m_Pierce { get; set; } = 100;

    public void StartMove(MoveDirect direction) => StartMove(Node.Position + new Vector2((int)direction, 0));

    /// <summary>Through this point and on.</summary>
    public void StartMove(Vector2 point)
    {
        if (m_Speed <= TooSlow) m_Speed = UsualSpeed;
        StartMove(point, default, BulletFlyType.Forward);
    }

    public override void ResetData()
    {
        base.ResetData();
        m_PierceCount = 0;
    }

    protected override void Touch(Collider other)
    {
        other.Node.Get<ShootableObjectController>()?.DoHitted(m_Dam);
        base.Touch(other);
    }

    protected override bool Hit(CharacterBase victim)
    {
        if (!m_HeroController.MayHurt(victim)) return false;
        var hit = new DamModel { m_Dam = m_Dam, m_InstanceID = m_DmgIDInstance };
        if (victim is HeroController) return m_HeroController.IS_ALIVE && victim.DoHitted(hit with { m_DamBySkill = true });
        return m_PierceCount++ < m_Pierce && victim.DoHitted(hit with { m_ImpactDirect = victim.m_HitboxCollider.Centre - Node.Position });
    }
}
