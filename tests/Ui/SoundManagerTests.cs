/*
 * Checks what can be heard: the switches for effects and music, the memory for the chosen tune,
 * looping storms, playlists, muting and the limit on repeated effects. SoundConfig starts the
 * clips by purpose and SoundManager decides whether they sound, so the tests call the one and look
 * at the other. Time passes through session.Play.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class SoundManagerTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom, so the session exists before the two instances
    /// are fetched from it.
    /// </summary>
    readonly TemporarySession session = new();
    readonly SoundManager sounds = SoundManager.getInstance();
    readonly SoundConfig config = SoundConfig.getInstance();

    public void Dispose() => session.Dispose();

    [Fact]
    public void Every_slot_has_its_clip()
    {
        // Collects the names of the empty slots instead of counting them, so a failure tells which
        // clip is missing.
        string[] silent = [.. typeof(SoundConfig).GetProperties()
            .Where(slot => slot.PropertyType == typeof(Clip) && slot.GetValue(config) == null).Select(slot => slot.Name)];
        Assert.Empty(silent);
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void Effects_and_music_obey_their_own_switch(bool sound, bool music)
    {
        sounds.SetSoundOn(sound);
        sounds.SetMusicOn(music);
        // The tests call this after changing a switch, so that the new setting reaches what is
        // playing.
        sounds.UpdateSoundMusicSetup();

        config.PlayMusicBoss();
        config.PlaySoundWintersVerflow();

        Assert.Equal(sound, sounds.PlaySound(config.sfx_click, isLoop: false, volume: 1) != null);
        Assert.Equal(sound, IsBlowing());
        Assert.Equal(music, sounds.Music.IsPlaying);
    }

    [Fact]
    public void Music_comes_back_as_it_was_chosen_last()
    {
        config.PlayMusicHome();
        sounds.SetMusicOn(false);
        sounds.UpdateSoundMusicSetup();
        // The boss tune is chosen while music is off. It must stay silent but be remembered, so
        // that switching on brings this one and not the home tune.
        config.PlayMusicBoss();
        Assert.False(sounds.Music.IsPlaying);

        sounds.SetMusicOn(true);
        sounds.UpdateSoundMusicSetup();
        Assert.True(sounds.Music.IsPlaying);
        Assert.Equal("sfx_bgm_boss", sounds.Music.Clip?.Name);

        config.StopAllMusic();
        // After StopAllMusic nothing is chosen any more, so applying the setup again must not
        // revive the boss tune.
        sounds.UpdateSoundMusicSetup();
        Assert.False(sounds.Music.IsPlaying);
    }

    [Fact]
    public void A_storm_is_heard_at_every_cast_whatever_stopped_the_one_before()
    {
        foreach (Action stop in (Action[])[config.StopSoundWintersVerflow, config.StopAllMusic])
        {
            config.PlaySoundWintersVerflow();
            // A second cast must not start a second loop, since the single stop below has to
            // silence everything. The next round then proves that a storm can start again after
            // the first way of stopping.
            config.PlaySoundWintersVerflow();
            Assert.True(IsBlowing());
            stop();
            Assert.False(IsBlowing());
        }
    }

    [Fact]
    public void A_list_of_tunes_goes_on_by_itself_but_not_while_muted()
    {
        config.sfx_bgm_xmas = [config.sfx_popup_victory!, config.sfx_mission_fail!];
        config.PlayMusicHomeXmas();
        Clip? first = sounds.Music.Clip;
        // Plays just past the end of the first tune, so the list has to have moved on to the other
        // one.
        session.Play(first!.Length + 0.05f);
        Assert.NotEqual(first, sounds.Music.Clip);
        Assert.True(sounds.Music.IsPlaying);

        sounds.MuteLoopSound();
        session.Play(10);
        Assert.False(sounds.Music.IsPlaying);
        config.PlayMusicBoss();
        Assert.False(sounds.Music.IsPlaying, "a boss comes behind the popup that asked for silence");
        // The boss tune was chosen during the silence and begins only now, in place of the list.
        sounds.UnMuteLoopSound();
        Assert.Equal((config.sfx_bgm_boss, true), (sounds.Music.Clip, sounds.Music.IsPlaying));
    }

    [Fact]
    public void Coins_and_shots_do_not_rattle_however_many_there_are()
    {
        sounds.OpenDevice();
        while (double.IsNegative(config.sfx_click!.HeardAt)) // it is opened on another thread
        {
            config.PlaySoundClick();
            session.Play(Clock.StepLength);
        }
        Clock clock = GameSession.Current.Stage.Clock;
        (Action, Clip?, int, int)[] often =
        [
            (config.PlaySoundCoinCollect, config.sfx_coin_collect, 5, 9), (config.PlaySoundCoinOfFight, config.sfx_coin_collect, 1, 2), // one may still ring
            (config.PlaySoundCrossbow, config.sfx_weapon_knight, 1, 1), (config.PlaySoundMagicCoin, config.sfx_magic_coin, 1, 1),
        ];
        foreach (var (play, clip, least, most) in often)
        {
            var heardAt = new HashSet<double>();
            for (double end = clock.RealNow + 1; clock.RealNow < end; session.Play(Clock.StepLength))
            {
                play();
                // The set keeps distinct starting times, so its size counts real starts and not
                // calls. A start from before the loop can add one, which matters for the two rows
                // that share sfx_coin_collect.
                heardAt.Add(clip!.HeardAt);
            }
            Assert.InRange(heardAt.Count, least, most);
        }
    }

    /// <summary>The same loop is never started twice, so a second start tells whether there is a first.</summary>
    bool IsBlowing()
    {
        // With effects off PlaySound gives null as well, which would look like a running loop, so
        // this case is answered first.
        if (!sounds.GetSoundOn()) return false;
        if (sounds.PlaySound(config.sfx_winters_verflow, isLoop: true, volume: 1) == null) return true;
        // The probe has just started the loop itself and must stop it again, or asking would
        // change the answer.
        config.StopSoundWintersVerflow();
        return false;
    }
}
