/*
 * Tells where an enemy stands from where it is drawn: Node.Position stays the same for a whole
 * crowd, while Seen is moved aside. The second test does the same for speech bubbles and the
 * numbers that must avoid them.
 */
using Microsoft.Xna.Framework;

namespace Velduran.Tests;

/// <summary>Nobody and nothing hides another.</summary>
public sealed class CrowdTests : Battlefield
{
    [Fact]
    public void Enemies_in_one_place_are_seen_apart_and_move_up_when_the_first_falls()
    {
        Game.STAND_STILL = true;
        EnemyController[] three = [Send(3), Send(3), Send(3)];
        Play(1);
        Assert.All(three, enemy => Assert.Equal(new(3, 0), enemy.Node.Position));
        Assert.Equal(3, three[0].Seen.ScenePosition.X);
        foreach (var (front, back) in three.Zip(three[1..]))
        {
            Vector2 apart = back.Seen.ScenePosition - front.Seen.ScenePosition;
            Assert.True(apart.X > 0.7f * front.Looks.Width && Math.Abs(apart.Y) > 0.2f, $"{apart}");
        }
        // The fall of the first frees its place, and the second is drawn there within a second.
        three[0].DoDie();
        Play(1);
        Assert.Equal(3, three[1].Seen.ScenePosition.X, 1e-3);
    }

    [Fact]
    public void One_speaks_at_a_time_and_numbers_keep_clear_of_it()
    {
        EnemyController enemy = Send(3);
        Hero.ShowTextBubble("Left foot, right foot, sword.", 3);
        enemy.ShowTextBubble("My mum said you would be nice.", 3);
        // The later speaker silences the earlier one.
        Assert.Equal((false, true), (Hero.m_BubbleChat.IS_SHOWING, enemy.m_BubbleChat.IS_SHOWING));
        Assert.True(CharacterBubbleChat.KeepClear(new(3, 2.5f)).Y > 4);
        enemy.DoDie();
        // Once the speaker is dead, the same point comes back unchanged.
        Assert.Equal(new(3, 2.5f), CharacterBubbleChat.KeepClear(new(3, 2.5f)));
    }
}
