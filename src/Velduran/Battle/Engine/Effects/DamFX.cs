using Velduran.Engine;

namespace Velduran;

/// <summary>Something that clings to an enemy and hurts it twice a second, the first time at once.</summary>
sealed class DamFX : Component
{
    const float Tick = 0.5f;

    readonly Stream m_FX;

    /// <param name="looks">What rises from the enemy meanwhile.</param>
    public DamFX(Spray looks) => _ = new Node("lasting damage") { this, (m_FX = new(looks) { Layer = BattleLayer.Effects, Flows = false }) };

    public bool IS_ACTIVE => m_FX.Flows;

    /// <summary>Takes the place of what it did before.</summary>
    public void StartDamFX(EnemyController enemy, DamEffectModel dmgEffect)
    {
        StopRoutines();
        m_FX.Flows = true;
        Start(Hurt(enemy, dmgEffect.m_Value * dmgEffect.m_EffectValue, dmgEffect.m_EffectTime));
    }

    public void EndFX()
    {
        StopRoutines();
        m_FX.Flows = false;
    }

    protected override void Disabled() => EndFX();

    /// <summary>The enemy that comes out of the pool next is another one, and is spared.</summary>
    IEnumerator<Wait> Hurt(EnemyController enemy, double dam, float seconds)
    {
        int life = enemy.Uses;
        for (float elapsed = 0; elapsed < seconds && enemy.Uses == life; elapsed += Tick)
        {
            enemy.DoHitted(new() { m_Dam = dam, m_InstanceID = InGameManager.getInstance().GenDamInstanceID() });
            yield return Wait.Seconds(Tick);
        }
        EndFX();
    }
}
