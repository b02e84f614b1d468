/*
 * Checks the ground that grows under a moving camera and the walls that bound it. Open puts a
 * field, the camera and a walker into one scene and frees the camera to follow in both directions;
 * WalkTo then leads the walker to a goal in small steps, with a check after each if one is given.
 * The tests compare squares, walls and edges with the corners of the camera's view. Those that ask
 * only for the first squares, or for the square of a place, need no camera.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class FieldTests : StoryStage
{
    /// <summary>
    /// The length of a square's side; the expected places are multiples of it.
    /// </summary>
    const float Side = MapControllerGenerate.m_ExpandDistance;

    readonly GameCameraController camera = new();
    readonly Node walker = new();

    [Theory]
    [InlineData(false, false, 9)]
    [InlineData(true, false, 3)]
    [InlineData(true, true, 1)]
    public void The_first_square_has_its_neighbours_where_the_field_may_grow(bool limitX, bool limitY, int squares)
    {
        var field = new MapControllerGenerate(MapExpandType.Infinity) { m_LimitX = limitX, m_LimitY = limitY };
        Stage.Open(field);
        // A free field has three columns and three rows, 9 squares. A limit on x leaves one column
        // of 3, and a limit on both leaves the first square alone.
        Assert.Equal(squares, field.m_AllMapParts.Count);
    }

    [Fact]
    public void Wherever_the_camera_goes_there_is_ground_and_no_square_twice()
    {
        var field = Open(new MapControllerGenerate(MapExpandType.Infinity));
        WalkTo(new(60, -45), () =>
        {
            foreach (Vector2 corner in new[] { camera.GetBottomLeftPos(), camera.GetTopRightPos() })
                Assert.Single(field.m_AllMapParts, part => new Point(part.x, part.y) == field.SearchMapPartFromPos(corner));
        });
        // The name holds column and row, and the place is their product with the side.
        Assert.Equal(new Vector2(2, -1) * Side, field.Find("MapPart_2_-1")!.Position);
    }

    [Theory]
    [InlineData(MapExpandType.Infinity, 15.5f, -6, 2, -1)]
    [InlineData(MapExpandType.Infinity, 14, 3, 1, 0)]
    [InlineData(MapExpandType.OnlyVertical, 15.5f, -6, 0, -1)]
    internal void A_place_lies_in_the_nearest_square(MapExpandType type, float x, float y, int column, int row) =>
        Assert.Equal(new(column, row), new MapControllerGenerate(type).SearchMapPartFromPos(new(x, y)));

    [Fact]
    public void The_walls_of_a_lane_grow_ahead_of_the_camera_and_hold_it()
    {
        var field = Open(new MapControllerGenerate(MapExpandType.OnlyVertical));
        MapArea wall = field.WallAt(Vector2.UnitX)!;
        WalkTo(new(40, 70));
        Assert.InRange(wall.Position.Y + wall.Size.Y / 2 - camera.GetTopRightPos().Y, 0, Side);
        // The walk leads upwards, so only the upper end of the wall grows; the lower end stays
        // where it began.
        Assert.Equal(-1.5f * Side, wall.Position.Y - wall.Size.Y / 2, 0.01f);
        // The walker goes on to x = 40, but the view stops at the outer edge of the wall.
        Assert.Equal(wall.Position.X + wall.Size.X / 2, camera.GetTopRightPos().X, 0.01f);

        Vector2 find = field.GetRandomLocation();
        Assert.Equal(0, find.X, 0.01f);
        Assert.InRange(Math.Abs(find.Y), 15.35f, 30.73f);
    }

    [Fact]
    public void The_hero_cannot_leave_a_walled_square()
    {
        var hero = InGameManager.getInstance().m_Hero = new(new HeroModel { m_NameCode = "Knight", m_MaxHP = 1 });
        Open(new MapControllerGenerate(MapExpandType.Square)).Add(hero.Node);
        Play(10);
        // The walled square reaches one and a half sides from its centre, and ten seconds are
        // enough for the hero to walk to its edge.
        Assert.Equal(1.5f * Side, hero.Node.Position.X, 0.1f);
    }

    [Fact]
    public void A_stretched_field_stays_larger_than_the_view()
    {
        var field = Open(new MapControllerTileSize(4));
        WalkTo(new(-50, 30));
        Vector2 low = field.mainPart.Position - field.mainPart.Size / 2, high = low + field.mainPart.Size;
        Assert.True(low.X <= camera.GetBottomLeftPos().X && high.Y >= camera.GetTopRightPos().Y, $"it reaches from {low} to {high}");
        // The walk goes left and up, so the right and the lower edge stay at 8 and -12 while the
        // other two move with the view.
        Assert.Equal((8, -12), (high.X, low.Y));
    }

    /// <summary>
    /// The camera is set before the scene opens: without a lock and a dead zone it follows upwards
    /// too, and a ratio of 0.5 takes away the lead sideways, so that the view is centred on the
    /// walker.
    /// </summary>
    T Open<T>(T field) where T : OpenField
    {
        (camera.m_CameraFollow.Y.Lock, camera.m_CameraFollow.Y.DeadZone, camera.m_CameraFollow.X.Ratio) = (null, 0, 0.5f);
        Stage.Open(new Node { field, camera.Node, walker });
        camera.StartFollow(walker);
        Play(0.2f);
        return field;
    }

    void WalkTo(Vector2 goal, Action? check = null)
    {
        // A hundred steps of 0.1 seconds, each a hundredth of the way. The camera needs that time
        // to follow, and a check sees the field between the steps as well as at the goal.
        for (int step = 1; step <= 100; step++)
        {
            walker.Position = goal * step / 100;
            Play(0.1f);
            check?.Invoke();
        }
    }
}
