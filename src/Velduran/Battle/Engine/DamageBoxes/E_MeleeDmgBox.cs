using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>An enemy's slash: closed until it is struck, and open until that is over.</summary>
sealed class E_MeleeDmgBox : E_DMGBoxCollider
{
    public E_MeleeDmgBox(EnemyController owner, Vector2 size) : base(owner, size)
    {
        Node.Add(m_Effect);
        Node.Active = false;
    }

    public Slash m_Effect { get; } = new();

    /// <summary>False for a slash that always comes from above.</summary>
    public bool m_AffectByFlip { get; init; } = true;

    public void Damage(SlashAnim anim, bool isFlipY)
    {
        Node.Active = true;
        m_Effect.SpawnFX(anim, isFlipY && m_AffectByFlip);
    }

    protected override void PhysicsStep() => Node.Active = !m_Effect.IsOver;
}
