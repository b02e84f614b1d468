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
    bool isBoss;

    public FallenEnemy(string name, GamePrefabManager prefabs)
    {
        this.prefabs = prefabs;
        looks = new(name) { Facing = MoveDirect.Left };
        _ = new Node("fallen") { this, looks };
    }

    public void Show(Vector2 scale, bool isBoss)
    {
        this.isBoss = isBoss;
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
        BurstPool bursts = isBoss ? prefabs.m_BossDieFX : prefabs.m_EnemyDieFX;
        bursts.Play(Node.Position + new Vector2(0.3f, 0.35f) * Node.Scale, size: Node.Scale.X);
        Node.Recycle();
    }
}
