using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What is still seen of an enemy while it already waits for its next life: it topples and bursts.</summary>
sealed class FallenEnemy : Component
{
    const float BurstsAfter = 0.3f, FallSpeed = 2;

    readonly FighterLooks looks;
    readonly BurstPool bursts;
    float age;

    public FallenEnemy(string name, BurstPool bursts)
    {
        this.bursts = bursts;
        looks = new(name) { Facing = MoveDirect.Left };
        _ = new Node("fallen") { this, looks };
    }

    public void Show(Vector2 scale)
    {
        age = 0;
        Node.Scale = scale;
        looks.Depth = Node.Position.Y;
        looks.Reset();
        looks.Fall();
        (looks.Skeleton.Speed, looks.Skeleton.Flash) = (FallSpeed, 1);
    }

    protected override void Animate()
    {
        age += Clock.Delta;
        if (age < BurstsAfter) return;
        bursts.Play(Node.Position + new Vector2(0.3f, 0.35f) * Node.Scale, size: Node.Scale.X);
        Node.Recycle();
    }
}
