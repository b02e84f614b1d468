using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Lets its node wobble now and then, like a bubble that was touched.</summary>
sealed class BubbleEffect : Component
{
    const float ShortestWobble = 0.3f;

    Vector2 _DefaultScale;
    float _TimeCountDown, _TimeAni;

    /// <summary>Seconds of rest between two wobbles.</summary>
    public float _MaxCountDown { get; init; } = 1;

    protected override void FirstFrame() => _DefaultScale = Node.Scale;

    protected override void PhysicsStep()
    {
        if (_TimeCountDown <= _MaxCountDown) _TimeCountDown += Clock.StepLength;
        else Wobble();
    }

    void Wobble()
    {
        _TimeAni += Clock.StepLength;
        float swell = MathF.Sin((_TimeAni + MathF.PI) * 33) / (3 * MathF.Pow(100, 2 * _TimeAni));
        if (_TimeAni > ShortestWobble && swell < 0) swell = _TimeAni = _TimeCountDown = 0;
        Node.Scale = _DefaultScale + new Vector2(swell);
    }
}
