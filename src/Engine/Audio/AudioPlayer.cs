using Microsoft.Xna.Framework.Audio;

namespace Velduran.Engine;

/// <summary>Plays the clips of a library by real time, and lets them be heard once it has a sound device.</summary>
public sealed class AudioPlayer(ClipLibrary clips) : Component
{
    readonly List<AudioSource> singles = [];
    readonly List<AudioSource> unheard = [];
    SoundDevice? device;
    Loudspeaker? speaker;

    public ClipLibrary Clips => clips;

    internal double Now => Clock.RealNow;

    /// <summary>From now on sounds are heard while there is a sound device; without one the game goes on in silence.</summary>
    public void OpenDevice() => device = new SoundDevice();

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

    internal void Began(AudioSource source)
    {
        if (speaker != null) speaker.Add(source, Now);
        else if (device != null) unheard.Add(source);
    }

    internal void Ended(AudioSource source)
    {
        speaker?.Remove(source);
        unheard.Remove(source);
    }

    protected override void AfterFrame()
    {
        FollowDevice();
        speaker?.Update(Clock.RealDelta);
    }

    protected override void Destroyed()
    {
        speaker?.Silence();
        clips.Free();
    }

    void FollowDevice()
    {
        try { device?.Follow(Now); }
        catch (Exception error) when (error is NoAudioHardwareException or DllNotFoundException)
        {
            Log.Error("Nothing can be heard", error);
            device = null;
        }
        if (speaker != null || device is not { IsOpen: true }) return;
        speaker = new Loudspeaker();
        foreach (AudioSource source in unheard)
            if (source.IsPlaying) speaker.Add(source, Now);
        unheard.Clear();
    }

    AudioSource FreeSingle()
    {
        foreach (AudioSource source in singles)
            if (!source.IsPlaying && source.Recording == null) return source;
        singles.Add(new AudioSource(this));
        return singles[^1];
    }
}
