/*
 * Checks that sounds keep their time without an audio device, that a clip varies its recordings
 * and that a broken file becomes silence. The player hangs on a node of the stage, so
 * stage.Advance is what moves its sources on.
 */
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
        // The game's clock stands still, so sources that followed it would never end.
        stage.Clock.SetSpeed("pause", 0);
        AudioSource once = player.PlayOnce(clip);
        var fast = new AudioSource(player) { Clip = clip, Pitch = 2 };
        var loop = new AudioSource(player) { Clip = clip, Loop = true };
        fast.Play();
        loop.Play();

        // At 0.6 of the length the double pitch has played 1.2 lengths and is over. After another
        // 0.5 the normal one is at 1.1 and over too, while the loop ends only with Stop.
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
        // Pairs each recording with the next one, so no two neighbours may be equal.
        Assert.DoesNotContain(heard.Zip(heard[1..]), pair => pair.First == pair.Second);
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
        // A file that cannot be read gives a clip of length 0, but a name without a file gives
        // null.
        Assert.Null(new ClipLibrary(folder).Find("broken"));
    }
}
