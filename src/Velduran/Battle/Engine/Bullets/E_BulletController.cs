namespace Velduran;

/// <summary>An enemy's shot. It deals what the enemy could when it fired: that may be someone else by now.</summary>
sealed class E_BulletController : BulletController
{
    public double m_ATK { get; set; }

    protected override bool Hit(CharacterBase victim) => victim.CanHitted() && victim.DoHittedByEnemies(new()
    {
        m_Dam = m_ATK * m_DmgRatio, m_InstanceID = m_DmgIDInstance,
    });
}
