using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Game time stands for as long as its node is seen, whatever makes that vanish. It gives the clock a reason of its own, so
/// no other pause ends with it.
/// </summary>
sealed class BattlePause : Component
{
    protected override void Enabled() => Clock.SetSpeed(Node.Name, 0);

    protected override void Disabled() => Clock.SetSpeed(Node.Name, 1);
}
