using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Bats that come from all sides and circle around one place.</summary>
sealed class BatSwarm : Node
{
    const int Bats = 7;

    public BatSwarm() : base("swarm")
    {
        for (int i = 0; i < Bats; i++) Add(new Node("bat") { new Circling(i / (float)Bats) });
    }

    /// <summary>Flies in loops that never look the same, from far away to its place at first.</summary>
    sealed class Circling(float part) : Component
    {
        const float Size = 0.65f, ArrivalSeconds = 0.5f;

        readonly Figure bat = new("effects/bat") { Layer = BattleLayer.Effects };
        float time;

        protected override void Created()
        {
            Node.Add(bat);
            bat.Skeleton.Play(0, "run", loops: true, speed: 1.5f + part);
        }

        protected override void Enabled() => time = 0;

        protected override void EveryFrame()
        {
            time += Clock.Delta;
            float angle = (part + time * (0.9f + 0.3f * part)) * MathF.Tau, far = 1 + 3 * Math.Max(0, 1 - time / ArrivalSeconds);
            Node.Position = new Vector2(MathF.Cos(angle) * 1.1f, MathF.Sin(angle * 1.5f + part * 4) * 0.6f + 0.35f) * far;
            Node.Scale = new(MathF.Sin(angle) < 0 ? Size : -Size, Size);
        }
    }
}
