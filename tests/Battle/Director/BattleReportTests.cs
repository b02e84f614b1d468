/*
 * Tests which reports a battle sends, and when, by playing on the story stage and then reading the
 * session's reports as JSON. A test begins a battle, brings about a victory, defeat, pause or long
 * run, and compares the events in the order they were sent.
 */
using Newtonsoft.Json.Linq;

namespace Velduran.Tests;

public sealed class BattleReportTests : StoryStage
{
    [Fact]
    public void Every_battle_is_reported_from_its_start_to_its_end()
    {
        Begin(1, 1, 3);
        BeatWaves(upTo: 4);
        while (Battle.listAliveEnemy.Count == 0) Play(0.02f);
        // The hero falls before he has touched the boss, which is why boss_hp is 100.00 below. The
        // boss is then called again and beaten.
        Battle.hero.DoDie();
        Play(2.1f);
        InGameBase.instance!.OnClickBossWave();
        BeatSubwave();

        JObject[] reports = session.Reports();
        // The fifth value goes from 0 over 4 to 5 as waves are beaten, and the ninth from 1 to 2
        // with the second try. Events without run_info show their result instead, and
        // level_complete has neither.
        Assert.Equal(
        [
            "mission_start StoryMode | 1 | 1 | 3 | 0 | 5 | Knight | 1 | 1 | normal ",
            "mission_end StoryMode | 1 | 1 | 3 | 4 | 5 | Knight | 1 | 1 | boss ",
            "tutorial_13 0",
            "mission_start StoryMode | 1 | 1 | 3 | 4 | 5 | Knight | 1 | 2 | only_boss ",
            "mission_end StoryMode | 1 | 1 | 3 | 5 | 5 | Knight | 1 | 2 | boss ",
            "level_complete ", "tutorial_13 1",
        ], reports.Where(report => $"{report["event"]}".Split('_')[0] is "mission" or "level" or "tutorial")
            .Select(report => $"{report["event"]} {report["run_info"] ?? report["result"]}"));

        JObject lost = reports.First(report => $"{report["event"]}" == "mission_end");
        Assert.Equal(("100.00", "lose", "die", "0_0", "1_1_1_1_1_1"), ($"{lost["boss_hp"]}", $"{lost["result"]}", $"{lost["lose_reason"]}",
            $"{lost["skill_pet"]}", $"{lost["atk_hp_hpre_aspd_crc_crd"]}"));
        string[] waves = $"{lost["time_round"]}".Split('|');
        // There is one time for each of the five waves. The boss's is 0.0, as that wave was lost.
        Assert.Equal((5, "0.0"), (waves.Length, waves[4]));
        Assert.All(waves[..4], seconds => Assert.True(double.Parse(seconds) >= 5));
    }

    [Fact]
    public void What_the_kills_of_a_battle_paid_is_reported_once_as_a_sum()
    {
        Begin(1, 1, 3);
        double before = Player.gold;
        BeatWaves(upTo: 4);
        BeatSubwave();
        double earned = Player.gold - before;
        JObject report = Assert.Single(session.Reports(), report => $"{report["location"]}" == "story_mode_kill_enemy");
        // The sum must match what the purse gained, to one decimal, and come in a single report
        // although many were killed.
        Assert.Equal(earned, (double)report["amount"]!, 1);
    }

    [Fact]
    public void A_long_run_is_reported_every_minute_until_the_boss()
    {
        Begin();
        Run.TrackNewPlaythrough();
        Run.SetTimer(85);
        Run.TrackMinute(4);
        Play(65);
        Run.ToFightBossMode();
        Play(130);

        JObject[] reports = session.Reports();
        // The 130 seconds after the call of the boss hold two more full minutes, yet the list must
        // end at 3.
        Assert.Equal([1, 2, 3], reports.Where(report => $"{report["event"]}" == "run_process").Select(report => (int)report["minute"]!));
        JObject start = Assert.Single(reports, report => $"{report["event"]}" == "game_play_pve");
        Assert.Equal(("Knight", "0 | 0 | 0"), ($"{start["hero"]}", $"{start["dmg"]}"));
    }

    [Fact]
    public void A_pause_is_reported_once_however_many_want_it()
    {
        Begin();
        InGameManager.getInstance().PauseGame();
        Play(1);
        Stage.Clock.SetSpeed("popup", 0);
        // The popup still holds the clock at 0, so this is no resumption yet. It is reported when
        // the popup lets go as well, and the second hold adds no pause of its own.
        InGameManager.getInstance().ResumeGame();
        Play(1);
        Stage.Clock.SetSpeed("popup", 1);
        Play(1);
        Assert.Equal(["session_pause", "session_resume"], session.Reports().Select(report => $"{report["event"]}").Where(name => name.StartsWith("session_")));
    }
}
