using Velduran.Engine;

namespace Velduran;

/// <summary>Plays effects and music as far as the player's switches allow.</summary>
sealed class SoundManager
{
    readonly AudioPlayer player = new(new ClipLibrary(BuiltContent.PathOf("sound")));

    /// <summary>Effects that last until their owner stops them; the switch of the music does not touch them.</summary>
    readonly List<AudioSource> loopedEffects = [];

    IReadOnlyList<Clip> clips = [];
    int currentClipIndex;
    DelayedCall nextPiece;
    bool isMuted;

    public SoundManager()
    {
        GameSession.Current.Stage.Root.Add(new Node("sound") { player });
        Music = new AudioSource(player);
    }

    public AudioSource Music { get; }

    public static SoundManager getInstance() => GameSession.Current.Get<SoundManager>();

    /// <summary>Without this call the game is played in silence, as it is without a window.</summary>
    public void OpenDevice() => player.OpenDevice();

    public Clip? FindClip(string name) => AssetBundleManager.getInstance().LoadAudioAsset(name) ?? player.Clips.Find(name);

    public bool GetSoundOn() => GameSetting.getInstance().SOUND;

    public bool GetMusicOn() => GameSetting.getInstance().MUSIC;

    /// <summary>What plays already follows at the next <see cref="UpdateSoundMusicSetup"/>.</summary>
    public void SetSoundOn(bool on) => GameSetting.getInstance().SaveSetting_Sound(on);

    /// <inheritdoc cref="SetSoundOn"/>
    public void SetMusicOn(bool on) => GameSetting.getInstance().SaveSetting_Music(on);

    public void UpdateSoundMusicSetup()
    {
        if (!GetSoundOn()) StopEffects();
        if (GetMusicOn()) UnMuteLoopSound();
        else MuteLoopSound();
    }

    /// <summary>Nothing is heard, and nothing returned, when effects are off or the same loop plays already.</summary>
    public AudioSource? PlaySound(Clip? clip, bool isLoop, float volume)
    {
        if (clip == null || !GetSoundOn()) return null;
        return isLoop ? PlayLoop(clip, volume) : player.PlayOnce(clip, volume);
    }

    public AudioSource? PlaySound(string soundName, bool isLoop, float volume) =>
        PlaySound(FindClip(Path.GetFileName(soundName)), isLoop, volume);

    /// <summary>The clip follows when its intro has ended.</summary>
    public AudioSource? PlaySoundWithIntro(Clip? clip, Clip? introClip, bool isLoop, float volume)
    {
        if (clip == null || introClip == null) return null;
        CallFuncDelay.CallFunc(introClip.Length, realtime: true, () => PlaySound(clip, isLoop, volume));
        return PlaySound(introClip, isLoop: false, volume);
    }

    public void StopSoundLoop(Clip? clip)
    {
        int index = loopedEffects.FindIndex(effect => effect.Clip == clip);
        if (index < 0) return;
        loopedEffects[index].Stop();
        loopedEffects.RemoveAt(index);
    }

    /// <summary>Replaces the music; with music off it waits to be switched on.</summary>
    public void PlayMusic(Clip? tune, float volume) => Choose(tune == null ? [] : [tune], first: 0, volume);

    /// <summary>Plays the list in its order, from anywhere in it, again and again.</summary>
    public void PlayBGmusicXmas(IReadOnlyList<Clip> clipList, float volume) =>
        Choose(clipList, first: Random.Shared.Next(clipList.Count), volume);

    /// <summary>Silences the music until <see cref="UnMuteLoopSound"/>; what is chosen meanwhile, as by a battle behind a popup, is heard only then.</summary>
    public void MuteLoopSound()
    {
        isMuted = true;
        StopMusic();
    }

    public void UnMuteLoopSound()
    {
        isMuted = false;
        PlayMusicList();
    }

    public void StopAllLoops()
    {
        Choose([], first: 0, volume: 0);
        StopEffects();
    }

    AudioSource? PlayLoop(Clip clip, float volume)
    {
        if (loopedEffects.Exists(effect => effect.Clip == clip)) return null;
        var source = new AudioSource(player) { Clip = clip, Volume = volume, Loop = true };
        loopedEffects.Add(source);
        source.Play();
        return source;
    }

    void Choose(IReadOnlyList<Clip> list, int first, float volume)
    {
        StopMusic();
        (clips, currentClipIndex, Music.Volume) = (list, first, volume);
        PlayMusicList();
    }

    void StopMusic()
    {
        Music.Stop();
        CallFuncDelay.Cancel(nextPiece);
    }

    /// <summary>Goes on with the next piece, unless one is playing.</summary>
    void PlayMusicList()
    {
        if (clips.Count == 0 || Music.IsPlaying || isMuted || !GetMusicOn()) return;
        Music.Clip = clips[currentClipIndex];
        Music.Loop = clips.Count == 1;
        Music.Play();
        currentClipIndex = (currentClipIndex + 1) % clips.Count;
        if (!Music.Loop) nextPiece = CallFuncDelay.CallFunc(Music.Clip.Length, realtime: true, PlayMusicList);
    }

    void StopEffects()
    {
        foreach (AudioSource effect in loopedEffects) effect.Stop();
        loopedEffects.Clear();
    }
}
