using Velduran.Engine;

namespace Velduran;

/// <summary>How much the machine has left to give.</summary>
interface IDevice
{
    /// <summary>From 0 to 1; 0 when it does not run on a battery.</summary>
    float BatteryLevel { get; }

    /// <summary>In megabytes.</summary>
    (long Total, long Free) Memory { get; }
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
}
