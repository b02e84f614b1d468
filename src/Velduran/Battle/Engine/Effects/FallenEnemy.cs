using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What is still seen of an enemy while it already waits for its next life: it topples and bursts.</summary>
sealed class FallenEnemy : Component
{
    /// <summary>The part of its fall after which it bursts: lying, but not yet forgotten.</summary>
    const float Falls = 0.7f;

    const float Pace = 2, BossPace = 0.9f;

    readonly GamePrefabManager prefabs;
    readonly FighterLooks looks;
    float burstsIn;
    bool isBoss, dropsGold;

    public FallenEnemy(string name, GamePrefabManager prefabs)
    {
        this.prefabs = prefabs;
        looks = new(name) { Facing = MoveDirect.Left };
        _ = new Node("fallen") { this, looks };
    }

    public void Show(Vector2 scale, bool isBoss, bool dropsGold)
    {
        (this.isBoss, this.dropsGold) = (isBoss, dropsGold);
        Node.Scale = scale;
        looks.Depth = Node.Position.Y;
        looks.Reset();
        looks.Fall();
        (looks.Skeleton.Speed, looks.Skeleton.Flash) = (isBoss ? BossPace : Pace, 1);
        burstsIn = looks.Skeleton.Anatomy.DurationOf("die") * Falls / looks.Skeleton.Speed;
    }

    protected override void Animate()
    {
        burstsIn -= Clock.Delta;
        if (burstsIn > 0) return;
        Vector2 place = Node.Position + new Vector2(0.3f, 0.35f) * Node.Scale;
        (isBoss ? prefabs.m_BossDieFX : prefabs.m_EnemyDieFX).Play(place, size: Node.Scale.X);
        if (dropsGold) (isBoss ? prefabs.m_BossCoinFX : prefabs.m_EnemyCoinFX).Play(place, size: Node.Scale.X);
        Node.Recycle();
    }
}
