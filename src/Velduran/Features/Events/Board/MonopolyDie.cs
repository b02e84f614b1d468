using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The die; its place is the ground under it.</summary>
sealed class MonopolyDie : UiNode
{
    /// <summary>A roll holds its face on the one track, while the die sways on the other.</summary>
    const int FaceTrack = 0, SwayTrack = 1;

    const float LongerThanARoll = 2;

    readonly Skeleton skeleton;

    public MonopolyDie(float pointsPerUnit)
    {
        var figure = new LogoAnim("fair/dice/die", pointsPerUnit) { Size = Vector2.Zero };
        (Size, skeleton) = (Vector2.Zero, figure.Skeleton);
        skeleton.Happened += _ =>
        {
            if (IsRolling) OnLand?.Invoke();
        };
        Compose(figure);
    }

    /// <summary>It hits the ground, and bounces on.</summary>
    public Action? OnLand { get; init; }

    public bool IsRolling { get; private set; }

    public void Roll(int face)
    {
        IsRolling = true;
        skeleton.Stop(SwayTrack, blend: 0);
        skeleton.Play(FaceTrack, $"roll_{face}", blend: 0, done: Rest);
    }

    /// <summary>At once, and without a sound.</summary>
    public void Lie(int face)
    {
        IsRolling = false;
        skeleton.Play(FaceTrack, $"roll_{face}", blend: 0, done: Rest);
        skeleton.Advance(LongerThanARoll);
    }

    void Rest()
    {
        IsRolling = false;
        skeleton.Play(SwayTrack, "idle", loops: true);
    }
}
