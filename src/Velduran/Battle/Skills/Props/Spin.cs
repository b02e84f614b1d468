using Velduran.Engine;

namespace Velduran;

/// <summary>Turns its node all the time.</summary>
/// <param name="speed">Degrees a second, counter-clockwise.</param>
sealed class Spin(float speed) : Component
{
    protected override void Enabled() => Node.Rotation = 0;

    protected override void EveryFrame() => Node.Rotation += speed * Clock.Delta;
}
