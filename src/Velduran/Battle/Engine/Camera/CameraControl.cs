using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What a camera does besides following: its node glides aside, and <see cref="ShakeAxis"/> on it jolts and comes back.</summary>
sealed class CameraControl : Component
{
    const float MoveSpeed = 10, SnapDistance = 0.25f;

    /// <summary>Real seconds from one shake to the next. Where many strike at once the whole picture would flicker without end.</summary>
    const float ShakesEvery = 1;

    Vector2 nextJolt, goal;
    float intensity, shakeSpeed, glideSpeed;
    int joltsLeft;
    double shakesAgainAt;

    public CameraControl() => _ = new Node("glide") { this, ShakeAxis };

    public Node ShakeAxis { get; } = new("shake");

    public bool _isShaking => joltsLeft > 0;

    public bool IsMoving { get; private set; }

    /// <summary>
    /// Dropped while another goes on, and soon after it unless this one is stronger, as the fall of a boss is. Whoever wants
    /// no vibration gets no shake either.
    /// </summary>
    /// <param name="intensity">World units to each side.</param>
    /// <param name="shakes">The last of several is the way back.</param>
    /// <param name="speed">World units a second.</param>
    public void Shake(float intensity, int shakes, float speed)
    {
        bool isTooSoon = Clock.RealNow < shakesAgainAt && intensity <= this.intensity;
        if (_isShaking || isTooSoon || !GameSetting.getInstance().VIBRATION) return;
        shakesAgainAt = Clock.RealNow + ShakesEvery;
        (this.intensity, shakeSpeed, joltsLeft) = (intensity, speed, Math.Max(1, shakes));
        nextJolt = Anywhere.Around(intensity, intensity);
    }

    /// <summary>Glides so far from where it is.</summary>
    /// <param name="speed">World units a second; 0 for the usual pace.</param>
    public void Move(float x, float y, float speed = 0) =>
        (goal, glideSpeed, IsMoving) = (Node.Position + new Vector2(x, y), speed > 0 ? speed : MoveSpeed, true);

    public void SetPosition(Vector2 position) => Node.Position = position;

    protected override void EveryFrame()
    {
        if (IsMoving && Approach(Node, goal, glideSpeed, SnapDistance)) (Node.Position, IsMoving) = (goal, false);
        if (!_isShaking || !Approach(ShakeAxis, nextJolt, shakeSpeed, intensity / 5)) return;

        joltsLeft--;
        nextJolt = joltsLeft > 1 ? Anywhere.Around(intensity, intensity) : Vector2.Zero;
        if (joltsLeft == 0) ShakeAxis.Position = Vector2.Zero;
    }

    /// <summary>True once it is near.</summary>
    bool Approach(Node axis, Vector2 place, float speed, float near)
    {
        Vector2 way = place - axis.Position;
        float distance = way.Length(), step = speed * Clock.Delta;
        axis.Position = distance <= step ? place : axis.Position + way / distance * step;
        return distance - step <= near;
    }
}
