using Microsoft.Xna.Framework.Audio;

namespace Velduran.Engine;

/// <summary>Makes playing sources heard, and keeps the sum of them pleasant.</summary>
sealed class Loudspeaker
{
    /// <summary>Twenty coins in one moment are no nicer than one, only louder.</summary>
    const double ShortestPause = 0.04;

    const int MostVoices = 32;

    readonly List<AudioSource> heard = [];
    Recording? tune;

    public void Add(AudioSource source, double now)
    {
        Clip clip = source.Clip!;
        bool isCrowded = now - clip.HeardAt < ShortestPause || heard.Count >= MostVoices;
        if (isCrowded && !source.Loop) return;

        clip.HeardAt = now;
        source.Recording = clip.Choose();
        if (source.Recording.IsTune) Replace(source.Recording);
        source.Recording.Load();
        heard.Add(source);
    }

    public void Remove(AudioSource source)
    {
        if (source.Recording != null && heard.Remove(source)) Release(source);
    }

    /// <summary>Starts what has been loaded meanwhile, follows volumes, and takes back the voices of what has faded.</summary>
    public void Update()
    {
        for (int i = heard.Count - 1; i >= 0; i--)
        {
            AudioSource source = heard[i];
            if (source.Voice == null ? source.Recording!.IsLoaded && !Begin(source) : source.Voice.State == SoundState.Stopped)
            {
                heard.RemoveAt(i);
                Release(source);
            }
            else if (source.Voice != null)
            {
                source.Voice.Volume = Math.Clamp(source.Volume, 0, 1);
            }
        }
    }

    public void Silence()
    {
        foreach (AudioSource source in heard) Release(source);
        heard.Clear();
    }

    static bool Begin(AudioSource source)
    {
        if (source.Recording!.TakeVoice() is not { } voice) return false;
        source.Voice = voice;
        voice.IsLooped = source.Loop;
        voice.Volume = Math.Clamp(source.Volume, 0, 1);
        voice.Pitch = Math.Clamp(MathF.Log2(source.Pitch), -1, 1);
        try { voice.Play(); }
        catch (InstancePlayLimitException) { return false; } // other programs may use up the voices of a device
        return true;
    }

    static void Release(AudioSource source)
    {
        if (source.Voice != null) source.Recording!.ReturnVoice(source.Voice);
        (source.Recording, source.Voice) = (null, null);
    }

    /// <summary>Tunes are large: the old one leaves memory when another is chosen.</summary>
    void Replace(Recording chosen)
    {
        if (tune == chosen) return;
        foreach (AudioSource source in heard.Where(source => source.Recording == tune).ToList()) Remove(source);
        tune?.Free();
        tune = chosen;
    }
}
