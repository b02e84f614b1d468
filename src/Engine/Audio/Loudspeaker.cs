using Microsoft.Xna.Framework.Audio;

namespace Velduran.Engine;

/// <summary>Makes playing sources heard, and keeps the sum of them pleasant.</summary>
sealed class Loudspeaker
{
    const int MostVoices = 32;

    /// <summary>Of all effects together; the rest is left to the music.</summary>
    const float HighestPeak = 0.65f;

    /// <summary>What comes again sooner is softer, so that a row of shots is hardly louder than one.</summary>
    const double FullVolumeAfter = 0.5;

    /// <summary>Seconds at the end of what plays alone into which the music comes back.</summary>
    const float LastTones = 0.8f;

    readonly List<AudioSource> effects = [];
    readonly List<Tune> tunes = [];
    AudioSource? music;

    public void Add(AudioSource source, double now)
    {
        Clip clip = source.Clip!;
        double pause = now - clip.HeardAt;
        bool isCrowded = pause < clip.ShortestPause || effects.Count >= MostVoices;
        if (isCrowded && !source.Loop) return;

        clip.HeardAt = now;
        source.Recording = clip.Choose();
        source.Recording.Load();
        if (source.Recording.Tune is { } tune)
        {
            Choose(source, tune);
            return;
        }
        source.Softness = source.Loop ? 1 : (float)Math.Sqrt(Math.Min(1, pause / FullVolumeAfter));
        effects.Add(source);
    }

    public void Remove(AudioSource source)
    {
        if (source == music) (music, source.Recording) = (null, null);
        else if (effects.Remove(source)) Release(source);
    }

    /// <summary>Starts what has been loaded meanwhile, follows volumes, and takes back the voices of what has faded.</summary>
    public void Update(float seconds)
    {
        FadeTunes(seconds);
        float room = FindRoom(seconds);
        for (int i = effects.Count - 1; i >= 0; i--)
        {
            AudioSource source = effects[i];
            if (source.Voice == null && !IsDue(source)) continue;
            if (source.Voice == null ? Begin(source, room) : source.Voice.State != SoundState.Stopped || source.Loop && TryPlay(source.Voice))
            {
                source.Voice!.Volume = room * VolumeOf(source);
                continue;
            }
            effects.RemoveAt(i);
            Release(source);
        }
    }

    public void Silence()
    {
        foreach (AudioSource source in effects) Release(source);
        foreach (Tune tune in tunes) tune.Free();
        effects.Clear();
        tunes.Clear();
    }

    /// <summary>Other programs may use up the voices of a device.</summary>
    public static bool TryPlay(SoundEffectInstance voice)
    {
        try { voice.Play(); }
        catch (InstancePlayLimitException) { return false; }
        return true;
    }

    void Choose(AudioSource source, Tune tune)
    {
        if (music != null) Remove(music);
        music = source;
        if (!tunes.Contains(tune)) tunes.Add(tune);
        if (!source.Loop) tune.Rewind();
    }

    /// <summary>The old tune is heard until the new one is loaded, and every tune makes way for whoever plays alone.</summary>
    void FadeTunes(float seconds)
    {
        if (music is { IsPlaying: false }) Remove(music);
        if (music is { Recording.IsLoaded: false }) return;
        bool makesWay = effects.Exists(static effect => effect.IsAlone && (effect.Voice == null || effect.HeardFor < effect.Recording!.Length - LastTones));
        foreach (Tune tune in tunes) tune.Fade(!makesWay && tune == music?.Recording!.Tune ? music : null, seconds);
    }

    bool IsDue(AudioSource source) =>
        source.Recording!.IsLoaded && !(source.IsAlone && tunes.Exists(static tune => tune.IsHeard));

    /// <summary>By how much all effects are turned down so that their peaks never add up to more than can be played.</summary>
    float FindRoom(float seconds)
    {
        float peaks = 0;
        foreach (AudioSource source in effects)
        {
            if (source.Voice != null) source.HeardFor += seconds * source.Pitch;
            else if (!IsDue(source)) continue;
            peaks += VolumeOf(source) * source.Recording!.PeakAfter(source.HeardFor);
        }
        return Math.Min(1, HighestPeak / peaks);
    }

    static bool Begin(AudioSource source, float room)
    {
        if (source.Recording!.TakeVoice() is not { } voice) return false;
        source.Voice = voice;
        voice.IsLooped = source.Loop;
        voice.Volume = room * VolumeOf(source);
        voice.Pitch = Math.Clamp(MathF.Log2(source.Pitch), -1, 1);
        return TryPlay(voice);
    }

    static float VolumeOf(AudioSource source) => Math.Clamp(source.Volume * source.Softness, 0, 1);

    static void Release(AudioSource source)
    {
        if (source.Voice != null) source.Recording!.ReturnVoice(source.Voice);
        (source.Recording, source.Voice, source.HeardFor) = (null, null, 0);
    }
}
