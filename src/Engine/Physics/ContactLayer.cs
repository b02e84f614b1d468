namespace Velduran.Engine;

/// <summary>One kind of thing that can be met, such as enemies; the game names its own, numbered 0 to 31.</summary>
public readonly struct ContactLayer
{
    internal const int Most = 32;

    internal readonly int Number;

    public ContactLayer(int number)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(number);
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(number, Most);
        Number = number;
    }

    public static ContactLayers operator |(ContactLayer one, ContactLayer other) => (ContactLayers)one | other;
}

/// <summary>Any number of layers: <c>Enemy | ShootableObject</c>.</summary>
public readonly record struct ContactLayers
{
    uint Bits { get; init; }

    public static ContactLayers None => default;

    internal bool Contains(int number) => (Bits >> number & 1) != 0;

    public static implicit operator ContactLayers(ContactLayer layer) => new() { Bits = 1u << layer.Number };

    public static ContactLayers operator |(ContactLayers one, ContactLayers other) => new() { Bits = one.Bits | other.Bits };
}
