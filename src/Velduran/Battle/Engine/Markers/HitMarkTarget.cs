using Velduran.Engine;

namespace Velduran;

/// <summary>A mark that stays on an enemy for this life of it, upright however that turns.</summary>
sealed class HitMarkTarget : Node
{
    const float FarSize = 2, AppearSeconds = 0.25f, BeatSize = 1.15f, BeatSeconds = 0.4f;

    /// <summary>An enemy may be back from its pool in the frame in which it died.</summary>
    int life;

    public HitMarkTarget() : base("hit mark")
    {
        Add(new Sprite("effects/hit_mark") { Layer = BattleLayer.Effects, Order = 2 });
        Active = false;
    }

    public EnemyController? m_Target { get; private set; }

    /// <summary>None, or a dead one, hides it.</summary>
    public void SetTarget(EnemyController? target)
    {
        this.StopMotions();
        m_Target = target is { IS_ALIVE: true } ? target : null;
        Active = m_Target != null;
        if (m_Target == null) return;
        (life, Scale) = (m_Target.Uses, new(FarSize));
        Follow(m_Target);
        this.ScaleTo(1, AppearSeconds, Ease.OutBack).Call(() => this.ScaleTo(BeatSize, BeatSeconds, Ease.InOutSine).Repeat(swings: true));
    }

    protected override void AfterFrame()
    {
        if (m_Target is { IS_ALIVE: true } enemy && enemy.Uses == life) Follow(enemy);
        else SetTarget(null);
    }

    void Follow(EnemyController enemy) => ScenePosition = enemy.Seen.DrawnPlace.Apply(enemy.m_HitboxCollider.Offset);
}
