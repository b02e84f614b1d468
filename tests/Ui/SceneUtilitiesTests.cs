/*
 * Checks the scene helpers: conversion between coordinates, scaling animations, clearing of
 * children, pooling, frame statistics and the random picture. The constructor puts one box on a
 * canvas in a window of 320 by 640, and the tests that need a visible node use these two. Time
 * passes only through Wait, so the animated and delayed cases step to a moment just before and
 * just after the expected change.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class SceneUtilitiesTests : ScreenTest
{
    readonly UiNode box = new("box") { Size = new(100, 40), Anchor = At.LowerRight, Position = new(-20, -10) };
    readonly Canvas canvas = new("test");

    public SceneUtilitiesTests()
    {
        stage.Interface.Window = new(320, 640);
        canvas.Add(box);
        stage.Scene.Add(canvas);
    }

    [Fact]
    public void Boxes_pixels_and_the_world_are_told_apart_in_a_small_window()
    {
        // The window shows the interface at half size, so the box of 100 by 40 covers 50 by 20
        // pixels. Its right edge lies at 320 - 10 and its lower edge at 640 - 5.
        Assert.Equal(new Rectangle(260, 615, 50, 20), MyUtils.RectTransformToScreenSpace(box));
        // These points are in interface units, not pixels. There the box begins at (520, 1230), so
        // its corner is inside and x = 519 is just outside.
        Assert.Equal([true, false], new Vector2[] { new(520, 1230), new(519, 1250) }.Select(point => MyUtils.CheckPoinInsideRectTransform(point, box)));

        box.Position = MyUtils.ScreenPointToAnchoredPosition(canvas, box, new(100, 200));
        Assert.Equal(new Point(100, 200), MyUtils.RectTransformToScreenSpace(box).Center);

        stage.Scene.Add(new Node { new Camera { VisibleWidth = 10 } });
        // Ten units across 320 pixels make 32 pixels a unit. The upper right corner is thus 5 to
        // the right of the centre and 10 above it, with y pointing up.
        Assert.Equal(new Vector2(5, 10), MyUtils.GetWorldPosition(new(320, 0)));
    }

    [Fact]
    public void Something_pops_up_after_its_delay_and_goes_without_being_switched_off()
    {
        box.Active = false;
        MyUtils.AnimShowByScale(box, delayTime: 0.5f, targetScale: 2);
        Wait(0.4f);
        Assert.Equal((true, 0), (box.Active, box.Scale.X));
        Wait(0.3f);
        // The scale shoots past its target of 2 before it settles there.
        Assert.True(box.Scale.X > 2);
        Wait(0.2f);
        Assert.Equal(2, box.Scale.X);

        MyUtils.AnimHideByScale(box);
        Wait(0.4f);
        Assert.Equal((true, 0), (box.Active, box.Scale.X));
    }

    [Fact]
    public void Clearing_spares_what_is_named_switched_off_or_of_another_kind()
    {
        var parent = new Node { new Node("kept") { new Node("coin") { new Sprite("effects/coin") } }, new Node("off") { Active = false }, new Node("other") };
        stage.Scene.Add(parent);

        // The node that holds the sprite goes, not only the sprite, while its parent and the
        // siblings stay.
        MyUtils.RemoveAllChildrenObject<Sprite>();
        Assert.Equal((3, null), (parent.Children.Count, parent.Find("coin")));
        MyUtils.RemoveAllChildrenObject(parent, "kept");
        Assert.Equal(["kept", "off"], parent.Children.Select(child => child.Name));
    }

    [Fact]
    public void A_named_pool_outlives_the_scene_counts_real_time_and_ignores_late_returns()
    {
        Pooling pools = Pooling.Instance;
        pools.Register("spark", () => new Node());
        Assert.Null(pools.SpawnObject("unheard of"));

        Node spark = pools.SpawnObject("spark")!;
        Pooling.ReturnObject(spark, 0.1f);
        stage.Open(new Node());
        // With the clock's speed at zero, the return after 0.1 s can only happen if it counts real
        // time.
        stage.Clock.SetSpeed("pause", 0);
        Wait(0.2f);
        Assert.Same(spark, pools.SpawnObject("spark", isEnable: false, new(3, 4)));
        Assert.Equal((false, new Vector2(3, 4)), (spark.Active, spark.Position));

        // The delayed return belongs to an earlier use of the node. By the time it is due, the
        // node has been returned at once and spawned again, and must not be taken from its new
        // user.
        Pooling.ReturnObject(spark, 0.1f);
        Pooling.ReturnObject(spark);
        pools.SpawnObject("spark");
        Wait(0.2f);
        Assert.True(spark.IsAwake);
    }

    /// <summary>
    /// The rates lie close to the limits of 30, 40 and 50. Only the lowest two classes have a
    /// counter, and a frame counts in one of them at most.
    /// </summary>
    [Theory]
    [InlineData(29.9f, "Bad", 1, 0)]
    [InlineData(39.9f, "Warning", 0, 1)]
    [InlineData(49.9f, "Medium", 0, 0)]
    [InlineData(50.1f, "Good", 0, 0)]
    public void Slow_frames_are_counted_but_not_those_of_a_pause(float rate, string status, int low, int warning)
    {
        MyMiniProfiler profiler = MyMiniProfiler.getInstance();
        profiler.StartCollectData();
        // This paused frame of a whole second would count as slow if pauses were not left out.
        profiler.UpdateFPS(1, isPaused: true);
        profiler.UpdateFPS(1 / rate, isPaused: false);
        Assert.Equal((status, low, warning), (profiler.m_Status.ToString(), profiler.m_CountLowFPS, profiler.m_CountWarningFPS));
    }

    [Fact]
    public void A_random_picture_goes_on_changing_while_the_game_is_paused()
    {
        var image = new RandomImage("ui/lock", "ui/plus", "ui/minus") { m_Duration = 0.02f };
        canvas.Add(image);
        stage.Clock.SetSpeed("pause", 0);
        HashSet<string> seen = [];
        // The choice is random, so many looks are taken to let all three pictures turn up.
        for (int frame = 0; frame < 200; frame++, Wait(0.02f)) seen.Add(image.Picture.Name);
        Assert.Equal(3, seen.Count);
    }
}
