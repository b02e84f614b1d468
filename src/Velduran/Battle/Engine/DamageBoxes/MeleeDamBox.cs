using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The slash of a hero's skill: closed until it is struck, and then it hurts each enemy in it once.</summary>
sealed class MeleeDamBox : SkillDamBox
{
    const float LongestOpen = 2;

    readonly Collider m_AntiBulletCollider;
    int m_DmgInstance;
    float openFor;

    public MeleeDamBox(HeroController hero, ActivePerkStat skill, Vector2 size) : base(hero, skill, size)
    {
        m_AntiBulletCollider = new BoxCollider(size.X, size.Y) { Layer = GameLayer.Reach, Meets = GameLayer.Bullet };
        Node.Add(new Node("parry") { new Parry(), m_AntiBulletCollider });
        Node.Add(m_Effect);
        Node.Active = false;
    }

    public Slash m_Effect { get; } = new();

    /// <summary>It also cuts the shots of enemies out of the air.</summary>
    public bool m_IsAntiBullet { get; init; }

    public bool m_IsDoubleKnockback { get; init; }

    /// <param name="dmgInstance">The number of the attack; several boxes that share one hurt an enemy once between them.</param>
    public void Damage(int dmgInstance, SlashAnim anim, bool isFlipY)
    {
        // Whoever stands in it from the last slash enters anew.
        DisableDmgBox();
        (m_DmgInstance, Struck, m_AntiBulletCollider.IsOn, Node.Active) = (dmgInstance, 0, m_IsAntiBullet, true);
        m_Effect.SpawnFX(anim, isFlipY);
        openFor = LongestOpen;
    }

    public void DisableDmgBox() => Node.Active = false;

    protected override void PhysicsStep()
    {
        if ((openFor -= Clock.StepLength) <= 0 || m_Effect.IsOver) DisableDmgBox();
    }

    /// <summary>It pushes the way that it is struck, wherever in it someone stands.</summary>
    protected override DamModel Finish(DamModel hit) => hit with
    {
        m_DamType = DamType.Melee,
        m_InstanceID = m_DmgInstance,
        m_ImpactDirect = new(Math.Sign(Node.Scale.X), 0),
        m_Knockback = hit.m_Knockback * (m_IsDoubleKnockback ? 2 : 1),
    };

    sealed class Parry : Component, IContactListener
    {
        void IContactListener.Entered(Collider mine, Collider other) => other.Node.Get<E_BulletController>()?.End();
    }
}
