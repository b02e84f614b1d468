using Microsoft.Xna.Framework;

namespace Velduran;

// What enemies aim at: the hero, or what only seems to be him.
sealed partial class InGameManager
{
    readonly List<ZombieTargetAttack> m_ListForcedIllusion = [];

    /// <summary>An illusion has come or gone.</summary>
    public event Action? m_OnNotifyChangeTarget;

    /// <summary>It aims at the hero, if there is one.</summary>
    public void ChangeTargetAttack(EnemyController enemy)
    {
        if (m_Hero != null) enemy.m_TargetAttack = m_Hero.m_ZombieTargetAttack;
    }

    /// <summary>The nearest illusion, of equally near ones the latest; none when there is none.</summary>
    public ZombieTargetAttack? FindTargetAttack(EnemyController enemy)
    {
        ZombieTargetAttack? nearest = null;
        float least = float.PositiveInfinity;
        foreach (ZombieTargetAttack illusion in m_ListForcedIllusion)
        {
            float distance = Vector2.DistanceSquared(illusion.m_BoxCollider.Node.ScenePosition, enemy.Node.ScenePosition);
            if (distance <= least) (nearest, least) = (illusion, distance);
        }
        return nearest;
    }

    public void AddHeroForcedIllusion(ZombieTargetAttack illusion)
    {
        if (!m_ListForcedIllusion.Contains(illusion)) m_ListForcedIllusion.Add(illusion);
    }

    public void RemoveHeroForcedIllusion(ZombieTargetAttack illusion) => m_ListForcedIllusion.Remove(illusion);

    public void NotifyChangeEnemiesTarget() => m_OnNotifyChangeTarget?.Invoke();
}
