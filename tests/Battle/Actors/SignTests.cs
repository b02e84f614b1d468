/*
 * Checks the signs that accompany a fight: health bars, arrows to unseen enemies, lasting damage
 * and things set on the ground. Put gives a component a node in the scene, so that it takes part
 * when Play runs time. Some tests need a live enemy from Send, and the arrow test needs a camera
 * as well.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class SignTests : Battlefield
{
    T Put<T>(T component) where T : Component
    {
        Stage.Scene.Add(new Node { component });
        return component;
    }

    [Theory]
    [InlineData(true, 0.2f, 0.4f, "a loss is seen for a moment")]
    [InlineData(true, 1, 1, "a gain is there at once")]
    [InlineData(false, 1, 0.8f, "the other kind shows gains")]
    [InlineData(false, 0.2f, 0.2f, "and no losses")]
    public void A_bar_trails_one_way(bool showsLosses, float value, float halfway, string why)
    {
        BloodBar bar = Put(new BloodBar(PlayTeam.Team_A) { m_IsDecrease = showsLosses });
        // Sets the start without a trail. A loss to 0.2 then shows 0.4 after 0.1 seconds and is
        // complete within 0.3, while a gain on the same bar skips the way.
        bar.SetValue(0.6, trails: false);
        bar.SetValue(value, trails: true);
        Play(0.1f);
        Assert.True(Math.Abs(bar.Trail - halfway) < 0.01f, why);
        Play(0.2f);
        Assert.Equal(value, bar.Trail);
    }

    [Theory]
    [InlineData(EnemyRank.Boss, true)]
    [InlineData(EnemyRank.Mob, false)]
    internal void Only_a_boss_tells_its_health(EnemyRank rank, bool tells)
    {
        EnemyController enemy = Send(3, rank: rank);
        // Lets the enemy appear first. The hit then brings up the bar for either rank, and only
        // the boss adds its health figure.
        Play(0.1f);
        enemy.DoHitted(Hit(10));
        Assert.Equal((true, tells), (enemy.m_BloodBar.IsShown, enemy.m_BloodBar.m_ShowHp));
    }

    [Theory]
    [InlineData(20, 5, 0)]
    [InlineData(-20, -5, 180)]
    [InlineData(5.9f, null, 0)]
    public void An_arrow_points_at_an_enemy_out_of_sight(float enemyX, int? arrowX, float degrees)
    {
        // The window's size is set before the camera is made, as it bears on what is in sight: 5.9
        // still is, and 20 gets an arrow at 5.
        Stage.Interface.Window = new(540, 1080);
        Stage.Scene.Add(new GameCameraController().Node);
        EnemyPos marker = Put(new EnemyPos());
        EnemyController enemy = Send(enemyX);
        marker.SetEnemy(enemy);
        Play(0.1f);
        // A hidden arrow is compared as null, so its leftover position does not matter.
        Assert.Equal((arrowX, degrees), (marker.IsShown ? (int?)MathF.Round(marker.Node.Position.X) : null, marker.Node.Rotation));

        enemy.DoDie();
        Play(0.1f);
        Assert.False(marker.IsShown);
    }

    [Fact]
    public void Lasting_damage_ticks_and_spares_the_next_enemy_from_the_pool()
    {
        var fire = new DamFX(SkillStreams.Embers);
        Stage.Scene.Add(fire.Node);
        var burn = new DamEffectModel(DamEffect.None, m_EffectTime: 1.2f, m_EffectValue: 0.2f, m_Value: 100);
        EnemyController enemy = Send(50);
        Play(0.1f);
        fire.StartDamFX(enemy, burn);
        Play(2);
        // 100 * 0.2 = 20 a tick; the loss of 60 fits three ticks within 1.2 seconds, after which
        // the effect ends by itself.
        Assert.Equal((190, false), (Math.Round(enemy.m_HP), fire.IS_ACTIVE));

        fire.StartDamFX(enemy, burn);
        enemy.DoDie();
        // The pool returns the same object at once, still referred to by the burning effect. The
        // new life must keep its full 250.
        Assert.Same(enemy, Send(50));
        Play(2);
        Assert.Equal(250, enemy.m_HP);
    }

    [Theory]
    [InlineData(10, 0.5f)]
    [InlineData(35, 35)]
    public void Things_find_the_ground_when_it_is_near(float from, float to)
    {
        // Two units high and centred on -1, the ground has its top at 0, so a thing with height
        // 0.5 comes to rest at 0.5. From 35 the ground is too far and the thing stays put.
        Put(new BoxCollider(100, 2) { Layer = GameLayer.Ground, Offset = new(0, -1) });
        CastPosToGround thing = Put(new CastPosToGround { m_Height = 0.5f });
        thing.Node.Position = new Vector2(3, from);
        thing.SetPosToGround();
        Assert.Equal(to, thing.Node.Position.Y, 0.001f);
    }
}
