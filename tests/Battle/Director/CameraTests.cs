/*
 * Checks how the battle camera shows, follows, zooms and shakes. The constructor opens a scene
 * with the camera and a target that it follows, so a test moves the target or gives the camera an
 * order, lets time run with Play, and only then reads positions and widths. The shakes are asked
 * for through the game manager but read from the camera that the constructor put into the scene.
 * The last test opens a scene of its own over that one, with a fitting camera and a backdrop.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class CameraTests : StoryStage
{
    readonly GameCameraController camera = new();
    readonly Node target = new();

    public CameraTests()
    {
        Stage.Open(new Node { camera.Node, target });
        camera.StartFollow(target);
    }

    Vector2 Place => camera.Node.Position;

    [Theory]
    [InlineData(640, 1280)]
    [InlineData(1080, 2400)]
    [InlineData(1920, 1080)]
    public void It_knows_what_the_window_shows(int width, int height)
    {
        Stage.Interface.Window = new(width, height);
        Play(0.02f);
        Affine toWindow = Stage.World.Camera!.ToWindow(Stage.Interface.Window);
        Vector2 low = camera.GetBottomLeftPos(), high = camera.GetTopRightPos(), step = new(0.01f);
        // Up is positive in the world and negative in the window, so the lower left corner of the
        // view must land on (0, height) and the upper right one on (width, 0). Rounding to whole
        // pixels takes away the float error.
        Assert.Equal((new Point(0, height), new Point(width, 0)), (Vector2.Round(toWindow.Apply(low)).ToPoint(), Vector2.Round(toWindow.Apply(high)).ToPoint()));

        Assert.True(camera.CheckPointInsideCamera(high - step) && camera.CheckPointInsideCamera(camera.GetPosInsideCamera()));
        // An offset of 1 narrows the area: the point 0.01 inside the corner, accepted above, now
        // counts as outside.
        Assert.False(camera.CheckPointInsideCamera(high + step) || camera.CheckPointInsideCamera(high - step, disOffset: 1));
        // The answer is 1 below the low edge, 2 beyond the high one and 0 between them; a point
        // exactly on an edge is still inside.
        Assert.Equal([1, 0, 2], new[] { low - step, low, high + step }.Select(camera.CheckPointOutsideCameraHorizontal));
        Assert.Equal([1, 0, 2], new[] { low - step, high, high + step }.Select(camera.CheckPointOutsideCameraVertical));
    }

    [Fact]
    public void It_follows_sideways_holds_its_height_and_keeps_to_its_limit()
    {
        target.Position = new(20, 9);
        Play(2);
        // The camera looks 2.4 ahead of its target, so 20 becomes 22.4, while the target's height
        // of 9 leaves it at 0.
        Assert.Equal((22.4f, 0), (MathF.Round(Place.X, 1), Place.Y));
        camera.SetCamLimitToCurPos();
        // The target goes back to the start, and only the limit just set keeps the camera at 22.4
        // instead of 2.4.
        target.Position = Vector2.Zero;
        Play(2);
        Assert.Equal(22.4f, Place.X, 0.01f);
    }

    [Fact]
    public void It_rests_while_the_target_stays_in_the_dead_zone()
    {
        camera.m_CameraFollow.X.DeadZone = 0.5f;
        // Each step goes on from where the last one left the camera. 2.9 is too near to 0 to move
        // it, 5 is far enough, 7 is again too near to 5, and -1 pulls it back.
        foreach ((float walkedTo, float looksAt) in new[] { (0f, 0f), (2.9f, 0), (5, 5), (7, 5), (-1, -1) })
        {
            target.Position = new(walkedTo, 0);
            Play(2);
            Assert.Equal(looksAt + 2.4f, Place.X, 0.11f);
        }
    }

    [Fact]
    public void A_zoom_goes_on_in_a_pause_and_gives_way_to_the_next()
    {
        InGameManager.getInstance().PauseGame();
        camera.SetCameraSize(17, speedZoom: 5);
        Play(0.5f);
        // At a speed of 5 half a second adds 2.5, which makes 14.5 from a start near 12. After 1.1
        // seconds the sum would pass 17, so the width has to stop there.
        Assert.Equal(14.5f, Stage.World.Camera!.VisibleWidth, 0.2f);
        Play(0.6f);
        Assert.Equal(17, camera.m_WidthToView);
        camera.SetCameraSize(30, speedZoom: 5);
        // The later order replaces the one still running. From 17 the first would have reached 22
        // within the second, and at a speed of 5 the way down to 10 would take 1.4 seconds, so
        // speed 0 cannot mean that pace.
        camera.SetCameraSize(10, speedZoom: 0);
        Play(1);
        Assert.Equal(10, camera.m_WidthToView);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_shake_stays_near_and_ends_where_it_began(bool isWanted)
    {
        GameSetting.getInstance().SaveSetting_Vibration(isWanted);
        InGameManager.getInstance().ShakeCam(0.5f, 3, 20);
        // A shake that comes during another is ignored; if this one took over, the picture would
        // leave the range checked below.
        InGameManager.getInstance().ShakeCam(50, 300, 20);
        Assert.Equal(isWanted, camera.m_CamShake._isShaking);
        for (int step = 0; step < 20; step++)
        {
            Play(0.02f);
            // 0.71 is just above the diagonal of 0.5 sideways and 0.5 upwards, about 0.707.
            Assert.InRange(camera.m_CamShake.ShakeAxis.Position.Length(), 0, 0.71f);
        }
        Assert.Equal((false, Vector2.Zero), (camera.m_CamShake._isShaking, camera.m_CamShake.ShakeAxis.Position));

        InGameManager.getInstance().ShakeCam(0.5f, 3, 20);
        Assert.False(camera.m_CamShake._isShaking); // the picture rests for the second
        // With the 0.4 seconds of the loop this makes 1.02 since the first shake, just past the
        // rest of one second.
        Play(0.62f);
        InGameManager.getInstance().ShakeCam(0.5f, 3, 20);
        Assert.Equal(isWanted, camera.m_CamShake._isShaking);
    }

    [Fact]
    public void A_glide_ends_exactly_at_its_goal()
    {
        camera.m_CamShake.Move(3, 4);
        Play(0.3f);
        Assert.True(camera.m_CamShake.IsMoving);
        Play(0.2f);
        // The comparison has no tolerance, so the last step must set the goal itself and not
        // merely come near it.
        Assert.Equal((false, new Vector2(3, 4)), (camera.m_CamShake.IsMoving, camera.m_CamShake.Node.Position));
    }

    [Theory]
    [InlineData(1080, 2400, 8.97f, 19.94f)]
    [InlineData(1536, 2048, 11.98f, 15.975f)]
    public void A_fitted_view_shows_at_least_its_reference(int width, int height, float seenWidth, float seenHeight)
    {
        Stage.Interface.Window = new(width, height);
        var eye = new Camera();
        var fit = new FitCamera(eye);
        var backdrop = new Node { new SpriteFitCamera(fit) };
        Stage.Open(new Node { eye, fit, backdrop });
        Play(0.02f);
        // The seen size keeps the proportions of the window: 8.97 / 19.94 is 0.45, as is 1080 /
        // 2400. The backdrop is scaled to that same size in both directions.
        Assert.Equal(seenWidth, eye.VisibleWidth, 0.01f);
        Assert.InRange(Vector2.Distance(new(seenWidth, seenHeight), backdrop.Scale), 0, 0.02f);
    }
}
