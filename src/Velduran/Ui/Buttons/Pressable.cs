using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Something to tap that gives way under the finger, as buttons do.</summary>
abstract class Pressable(string name = "") : TouchArea(name)
{
    /// <summary>The part that gives way.</summary>
    protected abstract UiNode Look { get; }

    protected override bool LightsUp => true;

    protected override void Pressed(Vector2 point) => Look.GiveWay();

    protected override void Released() => Look.SpringBack();
}
