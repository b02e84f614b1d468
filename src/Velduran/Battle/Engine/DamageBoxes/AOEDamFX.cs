/*
 * Deals a blast's damage to what stands around it: the inherited DoBoom calls Began at once and
 * CheckDamAOE 0.15 seconds later, unless EndMove comes first.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>An explosion on the hero's side: it hurts all enemies around, and breaks what can be broken.</summary>
sealed class AOEDamFX(Spray[] looks) : AreaDamage(looks)
{
    const float LingerSeconds = 1;

    readonly Collider[] checkAOEColliders = new Collider[100];

    public override void EndMove()
    {
        base.EndMove();
        // Has to follow the base call, which stops pending routines and would cancel this one too;
        // a new DoBoom within that second also cancels it.
        StartAfter(LingerSeconds, Node.Recycle);
    }

    protected override void Began()
    {
        if (REQUIRE_SHAKE_CAM) game.ShakeCamBig();
    }

    protected override void CheckDamAOE(Vector2 centre)
    {
        // One instance number serves the whole blast; only the direction differs for each enemy.
        var hit = new DamModel { m_Dam = m_Dmg, m_InstanceID = game.GenDamInstanceID() };
        foreach (Collider found in Stage.Physics.Find(centre, m_AOERange, GameLayer.Enemy, checkAOEColliders))
            found.Node.Get<EnemyController>()?.DoHitted(hit with { m_ImpactDirect = found.Centre - centre });
        foreach (Collider found in Stage.Physics.Find(centre, m_AOERange, GameLayer.ShootableObject, checkAOEColliders))
            found.Node.Get<ShootableObjectController>()?.DoHitted(m_Dmg);
    }
}
