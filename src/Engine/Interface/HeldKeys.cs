using Microsoft.Xna.Framework.Input;

namespace Velduran.Engine;

public enum KeyDevice { Keyboard, Mouse, Pad }

/// <summary>A key of the keyboard, or a button of the mouse or of the first game pad.</summary>
public readonly record struct Key(KeyDevice Device, int Number)
{
    public static readonly Key MouseLeft = new(KeyDevice.Mouse, 0), MouseRight = new(KeyDevice.Mouse, 1), MouseMiddle = new(KeyDevice.Mouse, 2);

    public static Key Pad(int button) => new(KeyDevice.Pad, button);

    public static implicit operator Key(Keys key) => new(KeyDevice.Keyboard, (int)key);

    public override string ToString() => Device == KeyDevice.Keyboard ? ((Keys)Number).ToString() : $"{Device}{Number}";
}

/// <summary>Which keys are held in this frame, and which have changed since the last.</summary>
public sealed class HeldKeys
{
    List<Key> seen = [], held = [], before = [];

    public IReadOnlyList<Key> Held => held;

    public bool AnyWentDown
    {
        get
        {
            foreach (Key key in held)
                if (!before.Contains(key)) return true;
            return false;
        }
    }

    /// <summary>Held in the next frame; what is not seen again before each frame is let go.</summary>
    public void See(Key key) => seen.Add(key);

    public bool WentDown(params ReadOnlySpan<Key> anyOf) => IsOnlyIn(held, before, anyOf);

    public bool WentUp(params ReadOnlySpan<Key> anyOf) => IsOnlyIn(before, held, anyOf);

    internal void Act()
    {
        (before, held, seen) = (held, seen, before);
        seen.Clear();
    }

    static bool IsOnlyIn(List<Key> one, List<Key> other, ReadOnlySpan<Key> anyOf)
    {
        foreach (Key key in anyOf)
            if (one.Contains(key) && !other.Contains(key)) return true;
        return false;
    }
}
