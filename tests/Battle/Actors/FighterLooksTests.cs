/*
 * Checks how animation clips follow one another on a figure's skeleton. HeroAnimHandler maps
 * states to clips and slips in transition clips, which Watch records while time runs;
 * CharacterAnimationController offers a routine that waits for a clip to end. The figure joins the
 * scene in the constructor, before a test starts a clip on it.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class FighterLooksTests : Battlefield
{
    readonly Figure figure = new("Knight");

    public FighterLooksTests() => Stage.Scene.Add(new Node { figure });

    /// <summary>The clips of the next seconds, each once.</summary>
    string Watch(float seconds)
    {
        List<string?> seen = [];
        for (float time = 0; time < seconds; time += 0.02f)
        {
            // Compares with the last entry only, so a clip that returns after another one is
            // listed again. The look comes before the step, which puts the clip already playing
            // first.
            if (seen.LastOrDefault() != figure.Skeleton.Playing(0)) seen.Add(figure.Skeleton.Playing(0));
            Play(0.02f);
        }
        return string.Join(' ', seen);
    }

    [Fact]
    public void Clips_lead_from_one_state_to_the_next_where_there_is_one_between()
    {
        // Transitions are keyed by pairs of clip names, not of states: going from "rest" to "go"
        // looks up idle and run.
        var moves = new HeroAnimHandler(figure)
        {
            statesAndAnimations = { ["rest"] = "idle", ["go"] = "run" },
            transitions = { [("idle", "run")] = "appear", [("attack", "run")] = "hitted" },
        };
        moves.PlayAnimationForState("rest", 0);
        // A state without a clip changes nothing, so idle plays on.
        moves.PlayAnimationForState("fly", 0);
        Assert.Equal("idle", Watch(1));
        moves.PlayAnimationForState("go", 0);
        Assert.Equal("appear run", Watch(2));
        // The one-shot ends by returning to the clip of the current state, and that way back has
        // its own transition, hitted.
        moves.PlayOneShot("attack");
        Assert.Equal("attack hitted run", Watch(3));
    }

    [Fact]
    public void A_blow_is_waited_for_until_it_ends_or_gives_way()
    {
        var moves = new CharacterAnimationController(figure.Skeleton);
        Routine blow = figure.Start(moves.PlayAttackAnimationTillEnd("attack"))!;
        // The same clip in other letter case does not count as giving way, so the wait lasts the
        // full duration.
        moves.PlayAnim("ATTACK");
        Play(figure.Skeleton.Anatomy.DurationOf("attack") - 0.04f);
        Assert.True(blow.IsRunning);
        Play(0.1f);
        Assert.False(blow.IsRunning);

        blow = figure.Start(moves.PlayAttackAnimationTillEnd("die"))!;
        // A different clip replaces the awaited one, which ends the wait at once instead of after
        // the length of "die".
        moves.PlayAnim("run");
        Play(0.04f);
        Assert.False(blow.IsRunning);
    }
}
