using Microsoft.Xna.Framework.Audio;

namespace Velduran.Engine;

/// <summary>
/// Something that plays a clip. Time alone decides whether it is playing,
/// so a game without a sound device runs exactly like one with it.
/// </summary>
public sealed class AudioSource(AudioPlayer player)
{
    double end = double.NegativeInfinity;

    public Clip? Clip { get; set; }

    /// <summary>0 to 1.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>1 as recorded, 2 an octave higher and twice as fast; from a half to two.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>Repeats without a gap. Counts from the next <see cref="Play"/> on.</summary>
    public bool Loop { get; set; }

    /// <summary>Tunes make way before it begins, and come back after it. Counts for the sound that has just begun.</summary>
    public bool IsAlone { get; set; }

    public bool IsPlaying => player.Now < end;

    /// <summary>What is heard of it; stays a moment longer than the time says, until the sound has faded.</summary>
    internal Recording? Recording { get; set; }
    internal SoundEffectInstance? Voice { get; set; }

    /// <summary>1, or less for what comes again and again.</summary>
    internal float Softness { get; set; } = 1;

    /// <summary>Seconds of its recording that have passed.</summary>
    internal float HeardFor { get; set; }

    /// <summary>From the beginning.</summary>
    public void Play()
    {
        Stop();
        if (Clip == null) return;
        end = Loop ? double.PositiveInfinity : player.Now + Clip.Length / Pitch;
        player.Began(this);
    }

    public void Stop()
    {
        end = double.NegativeInfinity;
        player.Ended(this);
    }
}
