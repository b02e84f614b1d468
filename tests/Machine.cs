namespace Velduran.Tests;

/// <summary>A device with so much battery and so many megabytes.</summary>
sealed record Machine(float BatteryLevel, (long Total, long Free) Memory) : IDevice
{
    public List<string> Vibrations { get; } = [];

    public void Vibrate() => Vibrations.Add("strong");

    public void VibrateWeak() => Vibrations.Add("weak");
}
