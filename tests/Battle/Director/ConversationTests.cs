/*
 * Checks who speaks during a battle and when. The constructor equips a pet and begins a story
 * chapter, Speaker tells from the open bubbles who is talking, and Listen lets time run until
 * somebody does. The tests beat waves, let the hero fall or show an announcement, and compare the
 * speakers they hear.
 */
namespace Velduran.Tests;

public sealed class ConversationTests : StoryStage
{
    public ConversationTests()
    {
        Player.data!.SetPetLevel("fox", 1);
        Player.data.equiped_pet[0] = "fox";
        Begin(1, 1, 2);
    }

    /// <summary>
    /// The hero is asked first, then the living enemies. The pet is never asked: it is the answer
    /// when somebody speaks and it is neither of these.
    /// </summary>
    static string Speaker =>
        Battle.hero.m_BubbleChat.IS_SHOWING ? "hero"
        : Battle.listAliveEnemy.Any(static enemy => enemy.m_BubbleChat.IS_SHOWING) ? "enemy"
        : CharacterBubbleChat.IsAnyoneSpeaking ? "pet" : "";

    [Fact]
    public void Someone_has_a_word_for_every_wave_and_for_the_fallen_boss()
    {
        List<string> speakers = [];
        for (int wave = 0; wave < 5; wave++)
        {
            speakers.Add(Listen());
            while (Battle.current_wave_index == wave && !Battle.END_GAME) BeatSubwave();
        }
        // The last Listen runs only here, after the loop, so the sixth entry is the word for the
        // fallen boss.
        Assert.Equal(["hero", "enemy", "pet", "hero", "hero", "hero"], [.. speakers, Listen()]);
    }

    [Fact]
    public void While_the_waves_repeat_they_all_talk()
    {
        BeatWaves(upTo: 4);
        Play(5);
        Battle.hero.DoDie();
        SortedSet<string> speakers = [];
        for (int second = 0; second < 40; second++)
        {
            Play(1);
            speakers.Add(Speaker);
        }
        Assert.Equal(["", "enemy", "hero", "pet"], speakers);
    }

    [Fact]
    public void What_is_said_waits_until_no_announcement_lies_over_it()
    {
        Assert.Equal("hero", Listen());
        UIApplyAdBoost.Show(DBHelper.GetAdBoost("adboost_atk")!, 1, duration: 4);
        // The announcement lasts 4 seconds. The hero's words are still there after 6 and gone
        // after 8, so the time under the announcement was not taken from them.
        Play(6);
        Assert.Equal("hero", Speaker);
        Play(2);
        Assert.NotEqual("hero", Speaker);
    }

    /// <summary>To the first who speaks.</summary>
    string Listen()
    {
        // Gives up after 100 steps of 0.1, ten seconds, and then returns the empty text.
        for (int steps = 0; Speaker == "" && steps < 100; steps++) Play(0.1f);
        return Speaker;
    }
}
