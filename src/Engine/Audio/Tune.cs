using Microsoft.Xna.Framework.Audio;

namespace Velduran.Engine;

/// <summary>A long recording with a single voice: it comes and goes softly, and goes on where it was.</summary>
sealed class Tune(Recording recording)
{
    const float FadeSeconds = 0.5f;

    float volume;

    /// <summary>From 0, where it waits, to 1.</summary>
    float presence;

    public bool IsHeard => presence > 0;

    internal SoundEffectInstance? Voice { get; private set; }

    /// <param name="source">Who plays it; nobody lets it go.</param>
    public void Fade(AudioSource? source, float seconds)
    {
        if (source != null && !IsUnderWay(source)) return;
        volume = source?.Volume ?? volume;
        presence = Math.Clamp(presence + (source == null ? -seconds : seconds) / FadeSeconds, 0, 1);
        Voice?.Volume = Math.Clamp(presence * volume, 0, 1);
        if (!IsHeard) Voice?.Pause();
    }

    public void Rewind() => Voice?.Stop();

    public void Free()
    {
        if (Voice != null) recording.ReturnVoice(Voice);
        (Voice, presence) = (null, 0);
    }

    bool IsUnderWay(AudioSource source)
    {
        Voice ??= recording.TakeVoice();
        if (Voice == null || Voice.State == SoundState.Playing) return Voice != null;
        Voice.IsLooped = source.Loop;
        Voice.Volume = 0;
        return Loudspeaker.TryPlay(Voice);
    }
}
