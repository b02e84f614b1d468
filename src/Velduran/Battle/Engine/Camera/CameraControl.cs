using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Shakes its node around its place, one jolt after the other, and brings it back.</summary>
sealed class CameraControl : Component
{
    Vector2 next;
    float intensity, speed;
    int joltsLeft;

    /// <summary>Does nothing while one goes on: shakes of many hits must not add up to a standstill.</summary>
    /// <param name="intensity">World units to each side.</param>
    /// <param name="speed">World units a second.</param>
    public void Shake(float intensity, int shakes, float speed)
    {
        if (joltsLeft > 0) return;
        (this.intensity, this.speed, joltsLeft) = (intensity, speed, shakes);
        next = Anywhere.Around(intensity, intensity);
    }

    protected override void EveryFrame()
    {
        if (joltsLeft <= 0) return;
        Vector2 way = next - Node.Position;
        float distance = way.Length(), step = speed * Clock.Delta;
        Node.Position = distance <= step ? next : Node.Position + way / distance * step;
        if ((next - Node.Position).Length() > intensity / 5) return;

        joltsLeft--;
        next = joltsLeft > 1 ? Anywhere.Around(intensity, intensity) : Vector2.Zero;
        if (joltsLeft == 0) Node.Position = Vector2.Zero;
    }
}
