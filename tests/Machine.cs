namespace Velduran.Tests;

/// <summary>A device with so much battery and so many megabytes.</summary>
sealed record Machine(float BatteryLevel, (long Total, long Free) Memory) : IDevice;
