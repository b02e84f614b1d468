using Velduran.Engine;

namespace Velduran;

/// <summary>How much the machine has left to give, and what it lets the hands feel.</summary>
interface IDevice
{
    /// <summary>From 0 to 1; 0 when it does not run on a battery.</summary>
    float BatteryLevel { get; }

    /// <summary>In megabytes.</summary>
    (long Total, long Free) Memory { get; }

    void Vibrate();

    /// <summary>A short pulse.</summary>
    void VibrateWeak();
}

sealed class Desktop : IDevice
{
    public float BatteryLevel => Sdl.BatteryLevel;

    public (long Total, long Free) Memory
    {
        get
        {
            GCMemoryInfo known = GC.GetGCMemoryInfo();
            return (known.TotalAvailableMemoryBytes >> 20, known.TotalAvailableMemoryBytes - known.MemoryLoadBytes >> 20);
        }
    }

    public void Vibrate() => Sdl.Rumble(strength: 0.8f, seconds: 0.4f);

    public void VibrateWeak() => Sdl.Rumble(strength: 0.3f, seconds: 0.06f);
}
