using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The weapon in a hero's hand: whatever it touches takes his plain damage, once for each swing.</summary>
sealed class WeaponDamBox(HeroController m_HeroController, Vector2 size) : DamBox(size, GameLayer.Fighters | GameLayer.ShootableObject)
{
    int m_InstanceID;

    /// <summary>How its hits are shown; they deal no more for it.</summary>
    public bool m_IsCrit { get; set; }

    /// <summary>The next swing begins.</summary>
    public void Refresh() => m_InstanceID = game.GenDamInstanceID();

    public override void Entered(Collider mine, Collider other)
    {
        double dam = m_HeroController.m_HeroDataCurrent.m_Dmg;
        other.Node.Get<ShootableObjectController>()?.DoHitted(dam);
        if (m_HeroController.Opponent(other) is not { } victim || (victim is HeroController && !m_HeroController.IS_ALIVE)) return;
        victim.DoHitted(new()
        {
            m_Dam = dam, m_DamType = DamType.Melee, m_InstanceID = m_InstanceID, m_ImpactDirect = -WayTo(other),
            m_IsCrit = m_IsCrit, m_DamBySkill = true,
        });
    }

    protected override void Created() => Refresh();
}
