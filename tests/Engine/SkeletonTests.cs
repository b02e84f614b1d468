/*
 * Plays clips of the Knight figure on numbered tracks and checks which pose, events and endings
 * come out. The constructor subscribes to the skeleton, so that events and ends of clips land in
 * told in the order they happen, and the tests compare this list, the clip on a track or the
 * position of a named part. Time passes only through Advance, either frame by frame through Play
 * or in one large leap that must give the same kinds of results.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>Played with the real figures; without a window they have everything but pixels.</summary>
public class SkeletonTests
{
    const float Frame = 1 / 60f;

    readonly Skeleton knight = new(ArtStore.Shared.GetFigure("Knight"));
    readonly List<string> told = [];

    public SkeletonTests()
    {
        knight.Happened += happening => told.Add($"event {happening}");
        knight.Completed += clip => told.Add($"end of {clip}");
    }

    Vector2 Hand => knight.PointOf("weapon");

    Vector2 Foot => knight.PointOf("leg_front");

    /// <summary>
    /// Rounds to whole frames, because the float quotient may lie just below the number meant: 0.2
    /// s are 12 frames and must not become 11.
    /// </summary>
    void Play(float seconds)
    {
        for (int i = (int)MathF.Round(seconds / Frame); i > 0; i--) knight.Advance(Frame);
    }

    [Fact]
    public void A_blow_lands_once_tells_its_end_and_lets_the_walk_through()
    {
        knight.Play(9, "run", loops: true);
        knight.Play(15, "attack", done: () => told.Add("done"));
        Play(0.2f);
        Assert.DoesNotContain("event attack", told);
        Play(0.35f);
        // The run below is 0.4 s long and completes a round in the meantime, so its line is
        // filtered out. The attack tells its event, then its end, then calls done, after which
        // track 15 is empty.
        Assert.Equal(["event attack", "end of attack", "done"], told.Where(line => line != "end of run"));
        Assert.Equal(("run", null), (knight.Playing(9), knight.Playing(15)));
    }

    [Fact]
    public void The_legs_run_on_while_a_higher_track_moves_the_arms()
    {
        var calm = new Skeleton(knight.Anatomy);
        // A blend of 0 puts both figures fully into their clips from the first frame. Only then
        // can the legs be compared exactly, frame by frame.
        foreach (Skeleton each in new[] { calm, knight }) each.Play(9, "run", loops: true, blend: 0);
        knight.Play(15, "attack", blend: 0);
        for (int i = 0; i < 15; i++)
        {
            knight.Advance(Frame);
            calm.Advance(Frame);
            Assert.Equal(calm.PointOf("leg_front"), Foot);
        }
        Assert.NotEqual(calm.PointOf("weapon"), Hand);
    }

    /// <summary>
    /// Three seconds outlast the clip, yet track 0 keeps "die" and its pose, whereas an attack on
    /// track 15 above a run leaves its track when it ends.
    /// </summary>
    [Fact]
    public void Only_the_lowest_track_holds_the_last_pose()
    {
        knight.Play(0, "die");
        Play(3);
        Vector2 lying = knight.PointOf("head");
        Assert.Equal("die", knight.Playing(0));
        Assert.Equal(["end of die"], told);
        Assert.True(lying.Y < 0.5f, $"the head lies at {lying}");
    }

    [Fact]
    public void What_is_queued_follows_in_the_time_that_is_left()
    {
        knight.Play(0, "appear");
        knight.Queue(0, "attack");
        knight.Queue(0, "idle", loops: true);
        // One Advance crosses the end of "appear" with 0.3 s to spare. The spare time has to flow
        // into the queued attack, or its event would not be told yet.
        knight.Advance(knight.Anatomy.DurationOf("appear") + 0.3f);
        Assert.Equal(["end of appear", "event attack"], told);
        Play(0.4f);
        Assert.Equal("idle", knight.Playing(0));
    }

    [Fact]
    public void A_queued_end_waits_for_the_round_of_a_loop()
    {
        knight.Play(2, "run", loops: true);
        // The run takes 0.4 s a round: after 0.3 s it still plays, after 0.5 s the round is over
        // and the track empty.
        knight.QueueEnd(2);
        Play(0.3f);
        Assert.Equal("run", knight.Playing(2));
        Play(0.2f);
        Assert.Null(knight.Playing(2));
    }

    [Theory]
    [InlineData(1, 1, 2)]
    [InlineData(2, 1, 5)]
    [InlineData(0.5f, 2, 2)]
    [InlineData(1, 0, 0)]
    public void Speeds_multiply(float ofFigure, float ofTrack, int rounds)
    {
        knight.Speed = ofFigure;
        knight.Play(0, "run", loops: true, speed: ofTrack); // 0.4 s
        // This rounds to 61 frames, or 1.017 s. At double speed that is 2.03 s of a 0.4 s clip, so
        // five rounds; at 0.5 times 2 it is the plain two. The extra frame keeps the count off the
        // edge of a round.
        Play(1.01f);
        Assert.Equal(rounds, told.Count(line => line == "end of run"));
    }

    /// <summary>
    /// The listener replaces the clip while Advance is still at work. Unlike with a queued clip,
    /// the rest of the ten seconds is not spent on the new one, so "hitted" is still playing
    /// afterwards.
    /// </summary>
    [Fact]
    public void A_listener_may_start_the_next_clip()
    {
        knight.Completed += clip => { if (clip == "attack") knight.Play(0, "hitted"); };
        knight.Play(0, "attack");
        knight.Advance(10);
        Assert.Equal("hitted", knight.Playing(0));
        Assert.DoesNotContain("end of hitted", told);
    }

    [Fact]
    public void No_change_of_clips_makes_a_part_jump()
    {
        knight.Play(9, "run", loops: true);
        Vector2 before = Hand;
        float widest = 0;
        string[] clips = ["attack", "hitted", "attack", "skill_1", "hitted"];
        for (int i = 0; i < 300; i++)
        {
            // Changes fall due every 17 frames and alternate between tracks 10 and 11, for
            // instance "attack" on 10 at frame 0 and "hitted" on 11 at frame 17. Track 9 changes
            // every 41 frames, so the two rhythms meet at ever different points of the clips.
            if (i % 17 == 0) knight.Play(10 + i % 2, clips[i / 17 % clips.Length]);
            if (i % 41 == 0) knight.Play(9, i % 2 == 0 ? "idle" : "run", loops: true);
            knight.Advance(Frame);
            widest = Math.Max(widest, Vector2.Distance(before, Hand));
            before = Hand;
        }
        Assert.True(widest < 0.15f, $"the hand jumped by {widest} units in one frame");
    }

    [Fact]
    public void A_skin_takes_over_in_the_middle_of_a_step()
    {
        knight.Play(0, "run", loops: true);
        Play(0.13f);
        Vector2 foot = Foot;
        knight.Become(ArtStore.Shared.GetFigure("Skin_Knight_Gold"));
        // No time has passed between the two readings, so the foot must be at exactly the same
        // point.
        Assert.Equal(foot, Foot);
        Assert.Equal("run", knight.Playing(0));
    }

    [Fact]
    public void A_fight_allocates_nothing()
    {
        // The knight will not do here: its listeners build strings, which would count as garbage.
        var fighter = new Skeleton(knight.Anatomy);
        Assert.Equal(0, Garbage.Of(() => Fight(fighter)));
    }

    /// <summary>
    /// Restarts clips on two upper tracks at different intervals, which at frames 0 and 60
    /// coincide, and asks for a point after each frame, so that starting, blending and reading a
    /// pose are all measured.
    /// </summary>
    static void Fight(Skeleton fighter)
    {
        fighter.Play(9, "run", loops: true);
        for (int i = 0; i < 100; i++)
        {
            if (i % 20 == 0) fighter.Play(10, "hitted");
            if (i % 30 == 0) fighter.Play(15, "attack");
            fighter.Advance(Frame);
            fighter.PointOf("fire");
        }
    }
}
