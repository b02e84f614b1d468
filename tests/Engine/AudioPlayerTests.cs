/*
 * Checks how long sounds last, which recording is chosen, how music gives way, how loud a mix
 * becomes and what broken files do. Each test hangs a player in a stage and moves time with
 * Advance; there is no device until OpenDevice is called. Opening the device and loading sounds
 * happen on other threads, so tests that depend on them wait in ListenUntil, which keeps the stage
 * running meanwhile.
 */
using Microsoft.Xna.Framework.Audio;
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class AudioPlayerTests : IDisposable
{
    readonly Stage stage = new();
    readonly AudioPlayer player = new(new ClipLibrary(BuiltContent.PathOf("sound")));

    public AudioPlayerTests() => stage.Root.Add(new Node("sound") { player });

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Without_a_device_sounds_last_as_long_as_with_one_also_while_the_game_is_paused()
    {
        Clip clip = player.Clips.Find("SFX_Meteorite")!;
        // Stops the game's clock, yet the sounds below must still come to their end.
        stage.Clock.SetSpeed("pause", 0);
        AudioSource once = player.PlayOnce(clip);
        var fast = new AudioSource(player) { Clip = clip, Pitch = 2 };
        var loop = new AudioSource(player) { Clip = clip, Loop = true };
        fast.Play();
        loop.Play();

        // At 0.6 of the length the sound at double pitch is over, as it lasts only half as long.
        // At 1.1 the plain one is over too, and the loop goes on until it is stopped.
        stage.Advance(clip.Length * 0.6f);
        Assert.Equal((true, false, true), (once.IsPlaying, fast.IsPlaying, loop.IsPlaying));
        stage.Advance(clip.Length * 0.5f);
        Assert.Equal((false, false, true), (once.IsPlaying, fast.IsPlaying, loop.IsPlaying));
        loop.Stop();
        Assert.False(loop.IsPlaying);
    }

    [Fact]
    public void A_clip_never_plays_the_same_recording_twice_running()
    {
        Clip coin = player.Clips.Find("sfx_coin_collect")!;
        Recording[] heard = [.. Enumerable.Range(0, 200).Select(_ => coin.Choose())];
        Assert.Equal(4, heard.Distinct().Count());
        // Pairs each choice with the one after it, so 200 choices give 199 pairs, none of which
        // may hold the same recording twice.
        Assert.DoesNotContain(heard.Zip(heard[1..]), pair => pair.First == pair.Second);
    }

    [Fact]
    public void A_tune_that_is_switched_away_waits_for_its_return_and_every_tune_makes_way_for_a_fanfare()
    {
        player.OpenDevice();
        Clip homeClip = player.Clips.Find("sfx_bgm_home")!, bossClip = player.Clips.Find("sfx_bgm_boss")!;
        var (home, boss) = (homeClip.Recordings[0].Tune!, bossClip.Recordings[0].Tune!);
        var music = new AudioSource(player) { Clip = homeClip, Loop = true };
        music.Play();
        ListenUntil(() => home.IsHeard);
        stage.Advance(1);

        music.Clip = bossClip;
        music.Play();
        ListenUntil(() => boss.IsHeard);
        // The old tune is still heard when the new one begins. A second later it is paused rather
        // than stopped, so that it can go on when it returns.
        Assert.True(home.IsHeard, "no silence between the two");
        stage.Advance(1);
        Assert.Equal((SoundState.Paused, SoundState.Playing), (home.Voice?.State, boss.Voice?.State));

        foreach (string name in (string[])["sfx_click", "sfx_popup_victory"]) // however short it is
        {
            AudioSource fanfare = player.PlayOnce(player.Clips.Find(name)!);
            // Set before the stage advances again. While this sound has its voice, the tune must
            // be paused.
            fanfare.IsAlone = true;
            ListenUntil(() => fanfare.Voice != null);
            Assert.Equal(SoundState.Paused, boss.Voice?.State);
        }

        music.Clip = homeClip;
        music.Play();
        ListenUntil(() => home.IsHeard);
        Assert.Equal((SoundState.Playing, SoundState.Paused), (home.Voice?.State, boss.Voice?.State));
    }

    [Fact]
    public void Many_impacts_at_once_are_turned_down_to_what_a_device_can_play()
    {
        player.OpenDevice();
        // Serves only to find out when the device is open: being a loop, it cannot end before it
        // gets a voice. It is stopped before the mix is measured.
        var first = new AudioSource(player) { Clip = player.Clips.Find("sfx_click"), Loop = true };
        first.Play();
        ListenUntil(() => first.Voice != null); // the device is opened on another thread
        first.Stop();
        string[] names = ["the_light_of_justice_impact", "demolition_grenade", "death_calls_impact", "burn_impact", "death_planets_impact", "piggy_smash"];
        Clip[] clips = [.. names.Select(name => player.Clips.Find($"sfx_{name}")!)];
        foreach (Clip clip in clips) clip.Recordings.Single().Load();
        // All six must be loaded first, so that they start together in the one short step below.
        ListenUntil(() => clips.All(clip => clip.Recordings[0].IsLoaded));

        AudioSource[] sources = [.. clips.Select(clip => player.PlayOnce(clip))];
        stage.Advance(0.01f);
        // At full volume the sum would peak above 1, more than a sample can hold. With the volumes
        // the player chose it must stay between 0.3 and 0.7.
        Assert.InRange(LoudestOf(source => 1), 1.1, 3);
        Assert.InRange(LoudestOf(source => source.Voice!.Volume), 0.3, 0.7);

        double LoudestOf(Func<AudioSource, float> volume)
        {
            const float ReachesAnEar = 0.6f;
            var mix = new float[4410];
            foreach (AudioSource source in sources)
            {
                byte[] wave = File.ReadAllBytes(BuiltContent.PathOf($"sound/{source.Clip!.Name}.wav"));
                // Skips the 44 bytes of the header and reads two bytes for each sample. A sample
                // of 16384 becomes 0.5, then 0.3 after the factor of 0.6, and is added at the
                // given volume.
                for (int n = 0; n < mix.Length; n++) mix[n] += BitConverter.ToInt16(wave, 44 + 2 * n) / 32768f * ReachesAnEar * volume(source);
            }
            return mix.Max(MathF.Abs);
        }
    }

    /// <summary>It once silenced all others.</summary>
    [Fact]
    public void A_sound_for_three_ears_is_silence()
    {
        byte[] wave = File.ReadAllBytes(BuiltContent.PathOf("sound/sfx_click.wav"));
        // Byte 22 of a wave header is the low byte of the number of channels.
        wave[22] = 3;
        string file = Path.GetTempFileName();
        File.WriteAllBytes(file, wave);
        var recording = new Recording(file);
        recording.Load();
        // A recording counts as loaded even when it turns out to be of no use; it just gives no
        // voice.
        ListenUntil(() => recording.IsLoaded);
        File.Delete(file);

        Assert.Null(recording.TakeVoice());
    }

    [Theory]
    [InlineData("", "an empty file")]
    [InlineData("RIFF", "one that was cut short")]
    [InlineData("This file is long enough to be one, but there is no music in it.", "something else")]
    public void A_broken_sound_is_silence(string content, string why)
    {
        string folder = Directory.CreateTempSubdirectory("velduran-").FullName;
        File.WriteAllText(Path.Combine(folder, "broken.wav"), content);
        Clip? clip = new ClipLibrary(folder).Find("broken");
        Directory.Delete(folder, recursive: true);

        Assert.True(clip is { Length: 0 }, why);
        Assert.False(player.PlayOnce(clip).IsPlaying);
        // A broken file gives a clip of length 0, but a missing one gives null, even when its
        // whole folder is gone.
        Assert.Null(new ClipLibrary(folder).Find("broken"));
    }

    /// <summary>Sounds are loaded on another thread.</summary>
    void ListenUntil(Func<bool> isSo)
    {
        // Waits at least 10 seconds in all, 2000 times 5 ms, before it gives up and the assertion
        // fails.
        for (int i = 0; i < 2000 && !isSo(); i++)
        {
            Thread.Sleep(5);
            stage.Advance(0.02f);
        }
        Assert.True(isSo());
    }
}
