using Microsoft.Xna.Framework.Audio;

namespace Velduran.Engine;

/// <summary>Plays the clips of a library by real time, and lets them be heard once it has a sound device.</summary>
public sealed class AudioPlayer(ClipLibrary clips) : Component
{
    readonly List<AudioSource> singles = [];
    Loudspeaker? speaker;

    public ClipLibrary Clips => clips;

    internal double Now => Clock.RealNow;

    /// <summary>From now on sounds are heard; without a device the game goes on in silence.</summary>
    public void OpenDevice()
    {
        try
        {
            SoundEffect.Initialize();
            speaker = new Loudspeaker();
        }
        catch (NoAudioHardwareException)
        {
            Log.Warning("No sound device: the game plays silently.");
        }
    }

    /// <summary>Plays a clip to its end. The source is used again afterwards, so nobody should keep it.</summary>
    public AudioSource PlayOnce(Clip clip, float volume = 1)
    {
        AudioSource source = FreeSingle();
        source.Clip = clip;
        source.Volume = volume;
        (source.Pitch, source.IsAlone) = (1, false);
        source.Play();
        return source;
    }

    internal void Began(AudioSource source) => speaker?.Add(source, Now);

    internal void Ended(AudioSource source) => speaker?.Remove(source);

    protected override void AfterFrame() => speaker?.Update(Clock.RealDelta);

    protected override void Destroyed()
    {
        speaker?.Silence();
        clips.Free();
    }

    AudioSource FreeSingle()
    {
        foreach (AudioSource source in singles)
            if (!source.IsPlaying && source.Recording == null) return source;
        singles.Add(new AudioSource(this));
        return singles[^1];
    }
}
