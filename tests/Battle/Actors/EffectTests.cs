/*
 * Checks effects that accompany a fight: shadows, blinks, clones, chains of blasts, marks, sounds,
 * hats, ink and small loops. Each is put into the scene, time is played to just before and just
 * after a change, and position, scale, alpha or Active is compared. Several tests start an effect
 * again or take its target away, because effects and enemies are used more than once. STAND_STILL
 * is set for all of them, and the chest test clears it.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class EffectTests : Battlefield
{
    public EffectTests() => Game.STAND_STILL = true;

    T Put<T>(T thing) where T : Node
    {
        Stage.Scene.Add(thing);
        return thing;
    }

    /// <summary>
    /// The size is 1 - 0.2 * height, held between 0.3 and 1: height 2 gives 0.6, and 9 stops at
    /// 0.3. The other kind keeps no such scale and has vanished at height 2.5.
    /// </summary>
    [Theory]
    [InlineData(-1, 1, true)]
    [InlineData(2, 0.6f, true)]
    [InlineData(2.5f, 0.5f, false)]
    [InlineData(9, 0.3f, false)]
    public void A_shadow_shrinks_or_goes_with_the_height(float height, float size, bool isSeen)
    {
        Node jumper = Put(new Node { Position = new(3, height) });
        FollowedShadow shrinking = Put(new FollowedShadow { m_Target = jumper }), going = Put(new FollowedShadow { m_Target = jumper, m_ScaleWhenJump = false });
        Play(0.02f);
        // The shadow lies on the ground below the jumper, at y 0 whatever the height.
        Assert.Equal((new Vector2(3, 0), size, isSeen), (shrinking.Position, MathF.Round(shrinking.Scale.X, 2), going.Look.Alpha == 1));
        jumper.Destroy();
        Play(0.02f);
        Assert.False(shrinking.Active);
    }

    [Fact]
    public void A_blink_runs_its_way_and_lingers()
    {
        FXBlink blink = Put(new FXBlink());
        blink.StartEffect(new(5, 1), direct: -1, speed: 10, time: 0.2f);
        Play(0.38f);
        // 10 units a second for 0.2 s to the left lead from x 5 to 3. It stays there about as long
        // again before it goes.
        Assert.Equal((new Vector2(3, 1), -1, true), (blink.Position, blink.Scale.X, blink.Active));
        Play(0.04f);
        Assert.False(blink.Active);
    }

    [Fact]
    public void A_clone_stays_until_it_has_melted_unless_it_is_needed_again()
    {
        FXMelt clone = Put(new FXMelt());
        clone.StartFX(default, 1);
        clone.EndEffect();
        Play(0.5f);
        // Starting it during the melt must cancel that melt, or the clone would be gone within the
        // next 3 s. The second EndEffect begins a new one from the start.
        clone.StartFX(default, 1);
        Play(3);
        clone.EndEffect();
        Play(0.5f);
        Assert.True(clone.Active);
        Play(1);
        Assert.False(clone.Active);
    }

    [Fact]
    public void A_chain_spreads_its_blasts_over_its_time_and_ends_with_the_last()
    {
        var chain = new FXBoomSeri(new(0, 0), new(1, 0), new(2, 0), new(3, 0)) { m_LastBoomFX = new(4, 0) };
        Put(new Node { chain });
        Dictionary<float, double> firstSeen = [];
        chain.DoBoom();
        while (Stage.Clock.Now < 3)
        {
            Play(0.02f);
            // The x of a blast tells which one it is, and TryAdd keeps the first time it was seen.
            foreach (Node blast in Blasts()) firstSeen.TryAdd(blast.Position.X, Stage.Clock.Now);
        }
        // The keys come in the order in which they were added, so this checks the order of the
        // blasts too.
        Assert.Equal([0, 1, 2, 3, 4], firstSeen.Keys);
        // The expected time is x / 2, which spreads five blasts over 2 s. The last one must be
        // nearly exact, while the others may stray by 0.23 s.
        Assert.All(firstSeen, blast => Assert.Equal(blast.Key / 2, blast.Value, tolerance: blast.Key == 4 ? 0.03 : 0.23));
        Assert.Empty(Blasts());

        // Finished blasts stay in the pool as inactive nodes, so only active ones count; before
        // the pool exists there are none.
        IEnumerable<Node> Blasts() => Stage.Scene.Find("pools")?.Children.Where(node => node.Active && node.Get<Burst>() != null) ?? [];
    }

    [Fact]
    public void A_hit_mark_follows_one_life_of_an_enemy()
    {
        HitMarkTarget mark = Put(new HitMarkTarget());
        EnemyController enemy = Send(20);
        mark.SetTarget(enemy);
        enemy.Node.Jump(new(25, 0));
        Play(0.1f);
        Assert.Equal((true, 25), (mark.Active, mark.Position.X));

        enemy.DoDie();
        // The pool hands out the same object for the next enemy. The mark must notice that the
        // life it followed is over and not jump to x 30.
        Assert.Same(enemy, Send(30));
        Play(0.02f);
        Assert.False(mark.Active);

        enemy.Expire(animDie: true);
        // An enemy that is expiring is no target any more, so the mark does not appear.
        mark.SetTarget(enemy);
        Assert.False(mark.Active);
    }

    [Fact]
    public void Crosshairs_follow_until_their_target_is_gone()
    {
        AimTargetController aim = Put(new AimTargetController());
        Node target = Put(new Node());
        aim.SetTarget(target);
        aim.Show();
        target.Position = new(2, 3);
        Play(0.02f);
        Assert.Equal((target.Position, Vector2.One), (aim.Position, aim.Scale));
        target.Destroy();
        Play(0.02f);
        // These crosshairs hide by shrinking to nothing.
        Assert.Equal(Vector2.Zero, aim.Scale);
    }

    [Fact]
    public void A_sound_waits_for_its_moment()
    {
        FighterLooks orc = Put(new FighterLooks("orc1"));
        // Both wait for a named event of the figure. A swing has "attack" but no "step", so the
        // second sound is never made.
        HandleEventWithAudio blow = new("attack", SoundConfig.getInstance().sfx_axe) { basePitch = 1.5f }, step = new("step", SoundConfig.getInstance().sfx_axe);
        orc.Add(blow);
        orc.Add(step);
        orc.Swing(speed: 1);
        Play(0.1f);
        Assert.Null(blow.audioSource);
        Play(0.3f);
        // The pitch may stray a little from the base of 1.5.
        Assert.InRange(blow.audioSource!.Pitch, 1.4f, 1.6f);
        Assert.Null(step.audioSource);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_chest_walks_up_never_attacks_and_can_be_broken(bool isGunner)
    {
        // The constructor has stopped the battle's movement, and this chest has to walk.
        Game.STAND_STILL = false;
        var stats = new EnemyModel { m_HP = 1e6, m_ATK = 40, m_MoveSpeed = 2, m_EnemyAtkType = isGunner ? EnemyAttackType.Gunner : EnemyAttackType.Melee };
        EnemyController chest = GamePrefabManager.getInstance().SpawnChest(stats, new(6, 0));
        Play(8);
        // It reaches the Attack state like any enemy, yet the hero takes nothing.
        Assert.Equal((EnemyState.Attack, 0), (chest.m_CurrentState, Hero.m_OriginDamReceive));
        // As much damage as its full health, so it falls whatever it has lost before. It is then
        // reported like any fallen enemy.
        chest.DoHitted(Hit(1e6));
        Assert.Equal([chest], Fallen);
    }

    [Fact]
    public void A_hat_goes_with_its_wearer_and_does_not_last_without_one()
    {
        FighterLooks orc = Put(new FighterLooks("orc1"));
        ZombieHat hat = new("effects/worn_helmet") { Position = new(0, 0.5f) }, lost = Put(new ZombieHat("effects/worn_helmet"));
        orc.Add(hat);
        orc.Depth = -1;
        orc.Fall();
        // Time for the orc to lie down and for the hat without a wearer to go.
        Play(1);
        Assert.Equal((BattleLayer.Fighters, orc.Get<Figure>()!.Order), (hat.Look.Layer, hat.Look.Order));
        Vector2 fromHead = hat.ScenePosition - orc.Skeleton.PointOf("head");
        // The hat sits 0.5 above the head. When the orc lies on its back that offset has turned by
        // a quarter, from (0, 0.5) to (-0.5, 0).
        Assert.Equal(-0.5f, fromHead.X, tolerance: 0.05f);
        Assert.True(lost.IsGone);
    }

    /// <summary>
    /// A skin that has no drawing leaves the skeleton with the figure it was made with.
    /// </summary>
    [Theory]
    [InlineData("orc2", "characters/orc2")]
    [InlineData("nobody", "characters/orc1")]
    public void An_enemy_takes_on_a_skin_that_is_drawn(string skin, string seen)
    {
        var orc = new Skeleton(ArtStore.Shared.GetFigure("orc1"));
        new EnemyEquipManager(orc).SetSkin(skin);
        Assert.Equal(seen, orc.Anatomy.Name);
    }

    [Theory]
    [InlineData(true, "weak strong")]
    [InlineData(false, "")]
    public void A_hit_and_a_death_are_felt_by_whoever_wants_it(bool isWanted, string felt)
    {
        var device = new Machine(1, (8000, 4000));
        ApplicationManager.getInstance().Device = device;
        GameSetting.getInstance().SaveSetting_Vibration(isWanted);
        // Takes away the chance that a hit misses, which would cost a vibration.
        Hero.m_HeroDataCurrent.m_EvasionRate = -1;
        Hero.DoHitted(Hit(10));
        Hero.DoHittedByEnemies(Hit(10));
        // More than his 1000 health, so this one kills. Three hits give two vibrations.
        Hero.DoHittedByEnemies(Hit(5000));
        Assert.Equal(felt, string.Join(' ', device.Vibrations));
    }

    [Fact]
    public void Ink_holds_fades_and_can_be_started_again()
    {
        var camera = new GameCameraController();
        // Without an overlay this has to pass quietly.
        camera.DoInk();
        ScreenOverlayEffect ink = camera._ScreenOverlayEffect = new();
        Put(new Canvas("ink") { ink });
        Assert.Equal(0, ink.Alpha);
        for (int round = 0; round < 2; round++)
        {
            // The second round begins in the middle of the first one's fade and must be back at
            // full ink, with its whole time ahead.
            camera.DoInk();
            Play(1.48f);
            Assert.Equal(1, ink.Alpha);
            Play(0.4f);
            Assert.Equal(0.5f, ink.Alpha, tolerance: 0.06f);
        }
        Play(0.44f);
        Assert.Equal(0, ink.Alpha);
    }

    [Fact]
    public void A_bubble_rests_a_second_and_first_shrinks()
    {
        Node bubble = Put(new Node { new BubbleEffect() });
        bubble.Scale = new(2);
        Play(0.98f);
        Assert.Equal(2, bubble.Scale.X);
        // The shrinking is relative to the node's own scale of 2, which has to be restored exactly
        // at the end.
        Play(0.08f);
        Assert.InRange(bubble.Scale.X, 1.7f, 1.9f);
        Play(0.36f);
        Assert.Equal(2, bubble.Scale.X);
    }

    [Fact]
    public void Bob_and_twinkle_go_on_in_a_pause_and_only_the_bob_begins_again()
    {
        var look = new Sprite("effects/star");
        Node star = Put(new Node { look, new FloatingEffect(), new TwinklingEffect() });
        Game.PauseGame();
        Play(1.5f);
        Assert.Equal((0.25f, 0.5f), Seen());
        star.Active = false;
        // Switching the node off puts height and alpha back to where they began.
        Assert.Equal((0, 1), Seen());
        star.Active = true;
        Play(3);
        // The height counts anew from the moment the star is switched on: 0.25 after 1.5 s, 0.5
        // after 3 s.
        Assert.Equal((0.5f, 1), Seen());

        (float, float) Seen() => (MathF.Round(star.Position.Y, 2), MathF.Round(look.Alpha, 2));
    }

    [Fact]
    public void An_orbit_goes_clockwise_in_game_time_and_along_with_its_pivot()
    {
        Node planet = Put(new Node()), moon = Put(new Node { new RotateAroundPointEffect(planet) });
        moon.Position = new(2, 0);
        Play(0.1f);
        (planet.Position, Game.IS_X2_SPEED) = (new(10, 0), true);
        Play(0.2f);
        // 0.1 s at normal speed and 0.2 s at double speed make 0.5 s of game time, a quarter turn.
        // From (2, 0) clockwise that is (0, -2), and the pivot at (10, 0) makes it (10, -2).
        Assert.InRange(Vector2.Distance(new(10, -2), moon.Position), 0, 0.01f);
    }
}
